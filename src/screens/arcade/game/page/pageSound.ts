import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';

import { currentAppState, subscribeAppState } from '@/platform/appState';
import type { WebPageControl } from '@/platform/webView';

/**
 * Lets the app silence a page, whatever the page does meanwhile, and give back exactly what it stopped.
 *
 * While it is silent, the page believes that it plays. Music that it starts or takes up again is heard when
 * the silence ends; the short sounds of that time are gone for good, and so are its vibrations.
 */
export const AUDIO_HOOK_JS = `(function(){try{
if(window.__vzkAC)return;
var contexts=window.__vzkAC=[],playing=[],stopped=[],silent=false;
var Context=window.AudioContext||window.webkitAudioContext;
function ignore(){}
function attempt(work){try{var result=work();if(result&&result.catch)result.catch(ignore);}catch(e){}}
function replace(owner,name,make){
  var original=owner&&owner[name];
  if(original)owner[name]=make(original);
  return original;
}

if(Context){
  var contextMembers=Context.prototype;
  var resume=replace(contextMembers,'resume',function(original){return function(){
    this.__vzkOff=false;
    return silent?Promise.resolve():original.apply(this,arguments);
  };});
  var suspend=replace(contextMembers,'suspend',function(original){return function(){
    this.__vzkOff=true;
    return original.apply(this,arguments);
  };});
  var NewContext=function(){
    var context=Reflect.construct(Context,arguments,new.target||NewContext);
    contexts.push(context);
    if(silent)attempt(function(){return suspend.call(context);});
    return context;
  };
  NewContext.prototype=contextMembers;
  try{Object.setPrototypeOf(NewContext,Context);}catch(e){}
  ['AudioContext','webkitAudioContext'].forEach(function(name){if(window[name])window[name]=NewContext;});
  // A stopped context collects what is started in it, and would play it all at once.
  var muteNode=function(isShort){return function(original){return function(){
    var result=original.apply(this,arguments);
    if(silent&&isShort(this)&&contexts.indexOf(this.context)>=0)this.disconnect();
    return result;
  };};};
  var source=window.AudioBufferSourceNode,node=window.AudioScheduledSourceNode;
  replace(source&&source.prototype,'start',muteNode(function(sound){return !sound.loop;}));
  replace(node&&node.prototype,'stop',muteNode(function(){return true;}));
}

replace(window.navigator,'vibrate',function(original){return function(){
  return silent||original.apply(navigator,arguments);
};});

var media=window.HTMLMediaElement&&window.HTMLMediaElement.prototype;
function without(list,one){return list.filter(function(other){return other!==one;});}
function isPlaying(element){return !element.paused;}
var pause=replace(media,'pause',function(original){return function(){
  stopped=without(stopped,this);
  return original.apply(this,arguments);
};});
var play=replace(media,'play',function(original){return function(){
  if(silent){
    var goesOn=this.loop||(this.currentTime>0&&!this.ended);
    if(goesOn)stopped=without(stopped,this).concat(this);
    return Promise.resolve();
  }
  playing=playing.filter(isPlaying);
  playing=without(playing,this).concat(this);
  return original.apply(this,arguments);
};});
function stop(element){
  if(!isPlaying(element))return;
  pause.call(element);
  stopped=without(stopped,element).concat(element);
}
// An element may also play by itself.
document.addEventListener('play',function(event){if(silent)stop(event.target);},true);

window.__vzkSilence=function(on){
  if(on===silent)return;
  silent=window.__vzkIsSilent=on;
  contexts=window.__vzkAC=contexts.filter(function(context){return context.state!=='closed';});
  contexts.forEach(function(context){
    if(!context.__vzkOff)attempt(function(){return (on?suspend:resume).call(context);});
  });
  if(on){
    playing.concat(Array.prototype.slice.call(document.querySelectorAll('audio,video'))).forEach(stop);
    playing=[];
    return;
  }
  stopped.splice(0).forEach(function(element){attempt(function(){return element.play();});});
};
}catch(e){}})();`;

const silenceJs = (on: boolean) => `if(window.__vzkSilence)window.__vzkSilence(${on});true;`;

export const PARK_JS = silenceJs(true);
export const UNPARK_JS = silenceJs(false);

/**
 * Keeps a page silent while `silent`, and while the app is in the background, where a web view plays on.
 * Each of its documents begins as `silent` says, by its script.
 */
export function usePageSilence(page: RefObject<WebPageControl | null>, silent: boolean) {
  const told = useRef(silent);
  const hasBeenSilent = useRef(silent);

  const tell = (isNew = false, appState = currentAppState()) => {
    const wanted = silent || appState === 'background' || appState === 'inactive';
    hasBeenSilent.current ||= wanted;
    if (wanted === told.current && !(isNew && hasBeenSilent.current)) return;
    if (page.current?.injectJavaScript(wanted ? PARK_JS : UNPARK_JS)) told.current = wanted;
  };
  const tellNow = useEffectEvent(tell);
  useEffect(() => tellNow(), [silent]);
  // Not by way of a render, which the background might hold up.
  useEffect(() => subscribeAppState((state) => tellNow(false, state)), []);

  return {
    /** The page speaks. What it could not hear before, it hears now. */
    noteLife: () => tell(),
    /** Some document has loaded, which may have begun before the last change. */
    noteDocument: () => tell(true),
  };
}
