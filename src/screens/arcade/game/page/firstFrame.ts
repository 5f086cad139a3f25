import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { clock } from '@/data/clock';

/** Decides when a page can be seen: when its load has ended, or when it has been long and something is drawn. */
const PATIENCE_MS = 12_000;

export const CONTENT_DRAWN_TYPE = 'vzk:contentDrawn';

/** Tells of the first picture or text in the page. */
export const CONTENT_DRAWN_JS = `(function(){try{
if(window.__vzkDrawn)return;
window.__vzkDrawn=new PerformanceObserver(function(list,observer){
  if(!list.getEntriesByName('first-contentful-paint').length)return;
  observer.disconnect();
  window.ReactNativeWebView.postMessage('{"type":"${CONTENT_DRAWN_TYPE}"}');
});
window.__vzkDrawn.observe({type:'paint',buffered:true});
}catch(e){}})();`;

export const firstFrameGate = (last: string, url: string): { fire: boolean; next: string } =>
  url === '' || url === last ? { fire: false, next: last } : { fire: true, next: url };

/** Calls back once for each address. */
export function useFirstFrame(url: string, onFirstFrame?: (url: string) => void) {
  const [openedAtMs] = useState(clock.monotonic);
  const [isDrawn, setDrawn] = useState(false);
  const lastUrl = useRef('');

  const show = () => {
    const { fire, next } = firstFrameGate(lastUrl.current, url);
    lastUrl.current = next;
    if (fire) onFirstFrame?.(url);
  };
  const showUnfinished = useEffectEvent(show);
  useEffect(() => {
    if (!isDrawn) return;
    const leftMs = Math.max(0, openedAtMs + PATIENCE_MS - clock.monotonic());
    const timer = setTimeout(() => showUnfinished(), leftMs);
    return () => clearTimeout(timer);
  }, [isDrawn, openedAtMs]);

  return { endLoad: show, noteDrawn: () => setDrawn(true) };
}
