/*
 * Builds the script that measures a page from within. Each round counts document mutations, long
 * frames and animation frames until the window has passed, then disconnects its observers and
 * posts one payload with the next `seq`. A round doesn't start while another runs or the page is
 * hidden. An observer that can't be set up doesn't stop the round; the first such failure travels
 * in the payload as the probe error. Time counts as visible only if the page is visible at the
 * frame that ends it.
 */
import { scriptValue } from '@/screens/arcade/game/bridge/pageScript';

import { FRAME_HEALTH_MARKER, FRAME_HEALTH_WIRE_VERSION } from './frameHealthSample';

export type FrameHealthProbeConfig = {
  /**
   * Sent back in each payload, so that the receiver can tell its own probe from another.
   */
  nonce: string;
  slug: string;
  /**
   * In milliseconds; the script rounds it and raises it to 500 if it is less. A round ends at the
   * first frame past it, so the reported `win_ms` can be longer.
   */
  winMs: number;
  /**
   * In milliseconds from one start to the next; with 0 or less the script measures just once.
   */
  everyMs: number;
};

/** The smallest window that the page script itself accepts. */
const MIN_SCRIPT_WIN_MS = 500;

/** Measures in the page, at once and then at an interval, and posts each result. */
export const buildFrameHealthProbeScript = (config: FrameHealthProbeConfig): string => `
(function(){try{
var MARKER=${scriptValue(FRAME_HEALTH_MARKER)},NONCE=${scriptValue(config.nonce)},SLUG=${scriptValue(config.slug)};
var WIN=${Math.max(MIN_SCRIPT_WIN_MS, Math.round(config.winMs))},EVERY=${Math.round(config.everyMs)};
var seq=0,running=false;

function post(payload){try{
  var text=JSON.stringify(payload),channel=window.ReactNativeWebView;
  if(channel&&typeof channel.postMessage==='function')channel.postMessage(text);
  else if(window.parent!==window)window.parent.postMessage(text,'*');
}catch(e){}}

function measure(){
  if(running||document.visibilityState!=='visible')return;
  running=true;
  var frames=0,mutations=0,longFrames=0,blocked=0,supported=false,failure=null,observers=[];
  function setUp(work){try{work();}catch(e){
    if(!failure)failure={name:String((e&&e.name)||'Error'),message:String((e&&e.message)||'').slice(0,200)};
  }}
  setUp(function(){
    var observer=new MutationObserver(function(records){mutations+=records.length;});
    observers.push(observer);
    observer.observe(document,{childList:true,subtree:true,attributes:true,characterData:true});
  });
  setUp(function(){
    var types=window.PerformanceObserver&&PerformanceObserver.supportedEntryTypes;
    if(!types||types.indexOf('long-animation-frame')<0)return;
    var observer=new PerformanceObserver(function(list){
      list.getEntries().forEach(function(entry){longFrames++;blocked+=entry.blockingDuration||0;});
    });
    observers.push(observer);
    observer.observe({type:'long-animation-frame'});
    supported=true;
  });

  var start=performance.now(),last=start,visible=0;
  function frame(){try{
    var now=performance.now();
    if(document.visibilityState==='visible')visible+=now-last;
    last=now;
    frames++;
    if(now-start<WIN)requestAnimationFrame(frame);
    else finish(now-start);
  }catch(e){running=false;}}
  function finish(duration){
    observers.forEach(function(observer){try{observer.disconnect();}catch(e){}});
    running=false;
    var payload={v:${FRAME_HEALTH_WIRE_VERSION},type:MARKER,nonce:NONCE,seq:seq++,slug:SLUG,
      win_ms:Math.round(duration),frames:frames,mut:mutations,loaf_count:longFrames,
      loaf_ms:Math.round(blocked),loaf_supported:supported,
      visible_ratio:duration>0?Math.min(1,visible/duration):0};
    if(failure){payload.probe_err_name=failure.name;payload.probe_err_msg=failure.message;}
    post(payload);
  }
  requestAnimationFrame(frame);
}

measure();
if(EVERY>0)setInterval(measure,EVERY);
}catch(e){}})();true;`;
