import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { clock } from '@/data/clock';

/** Decides when a page can be seen: when its load has ended, or when it has been long and something is drawn. */
const PATIENCE_MS = 12_000;

export const CONTENT_DRAWN_TYPE = 'vzk:contentDrawn';

/**
 * Tells of the first picture or text in the page, or in a frame that fills it: those are not among the page's own.
 * What a frame of another origin shows can't be known, only that it has come.
 */
export const CONTENT_DRAWN_JS = `(function(){try{
if(window.__vzkDrawn)return;
function hasDrawn(owner){
  return owner.performance.getEntriesByName('first-contentful-paint').length>0;
}
function isDrawnIn(frame){
  if(frame.clientWidth*2<innerWidth||frame.clientHeight*2<innerHeight)return false;
  try{return hasDrawn(frame.contentWindow);}catch(e){return true;}
}
window.__vzkDrawn=setInterval(function(){
  if(!hasDrawn(window)&&!Array.prototype.some.call(document.querySelectorAll('iframe'),isDrawnIn))return;
  clearInterval(window.__vzkDrawn);
  window.ReactNativeWebView.postMessage('{"type":"${CONTENT_DRAWN_TYPE}"}');
},500);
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
