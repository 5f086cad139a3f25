import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { clock } from '@/data/clock';

/** Decides when a page can be seen: when its load has ended, or when it has been long and something is drawn. */
const PATIENCE_MS = 12_000;

export const CONTENT_DRAWN_TYPE = 'vzk:contentDrawn';

/**
 * Tells of the first picture or text in the page. What frames, workers and plain boxes draw is not among the page's
 * own pictures: there, a canvas or a painted box that fills half of it has to do. What a frame of another origin shows
 * can't be known, only that it has come.
 */
export const CONTENT_DRAWN_JS = `(function(){try{
if(window.__vzkDrawn)return;
function isDrawnIn(owner){
  function has(paint){return owner.performance.getEntriesByName(paint).length>0;}
  if(has('first-contentful-paint'))return true;
  var elements=owner.document.querySelectorAll(has('first-paint')?'body *':'canvas,iframe');
  return Array.prototype.some.call(elements,function(element){
    if(element.clientWidth*2<innerWidth||element.clientHeight*2<innerHeight)return false;
    if(element.tagName!=='IFRAME')return true;
    try{return isDrawnIn(element.contentWindow);}catch(e){return true;}
  });
}
window.__vzkDrawn=setInterval(function(){
  if(!isDrawnIn(window))return;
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
