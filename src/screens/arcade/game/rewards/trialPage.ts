/*
 * Builds the script that is put into a promoted game's page, the short scripts with which the app
 * steers it, and the parser for what it sends back. The configuration is written to the window
 * first, and the wrapper reads it once when it installs itself. After the first frame the count
 * starts by itself or waits for RV_TRIAL_BEGIN_JS; it ends with trial_end, or early and without
 * that message through RV_TRIAL_CONTINUE_JS. Messages reach the app as JSON through the web view's
 * postMessage, and parseRvTrialMessage picks out the trial's own.
 */
import type { PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { scriptValue } from '@/screens/arcade/game/bridge/pageScript';
import { rvColors } from '@/ui/theme/rvColors';

/**
 * A promoted game's page is played for some seconds and knows nothing of it. What this puts into the page
 * counts down over it, and tells the app of the first frame, the first touch and the end.
 */

export type RvTrialConfig = {
  /**
   * Counted in ticks of one second. The trial_ms of the end is worked out from this, 15 giving
   * 15000, and is not measured.
   */
  seconds: number;
  /**
   * Set as textContent, so markup in it would show as plain text. An empty string also replaces
   * the wrapper's default.
   */
  ctaText: string;
  continueText: string;
  /** Whether the page begins by itself, and offers at the end what the app offers otherwise. */
  autoStart: boolean;
  showCta: boolean;
};

/**
 * Has to match the types that WRAPPER_JS sends: one that is missing here is parsed to null.
 */
const MESSAGE_TYPES = [
  'first_frame',
  'first_input',
  'trial_end',
  'cta_click',
  'trial_continue',
] as const;

type RvTrialMessage = { type: (typeof MESSAGE_TYPES)[number]; [field: string]: unknown };

/** Only the type is checked; whoever reads another field checks that. */
export function parseRvTrialMessage({ fields }: PageMessage): RvTrialMessage | null {
  // Yields the listed literal and not the field, which gives the result its narrow type without a
  // cast.
  const type = MESSAGE_TYPES.find((known) => known === fields.type);
  return type ? { ...fields, type } : null;
}

/**
 * Does nothing before the wrapper is installed, and nothing once a count has begun.
 */
export const RV_TRIAL_BEGIN_JS = 'if(window.__rvTrialBegin)window.__rvTrialBegin();true;';
/**
 * Also stops a running countdown and removes badge and bar, so no trial_end follows.
 */
export const RV_TRIAL_CONTINUE_JS = 'if(window.__rvTrialContinue)window.__rvTrialContinue();true;';

/** The badge stands in the line of the app's own controls, which grow with the screen. */
const STYLE = `#__rv_trial_root{position:fixed;inset:0;z-index:2147483000;pointer-events:none;
font:700 15px system-ui,sans-serif;color:${rvColors.text}}
#__rv_badge{position:absolute;top:clamp(21.8px,6.22vw,29.4px);transform:translateY(-50%);
right:12px;min-width:44px;padding:9px 12px;box-sizing:border-box;
border-radius:99px;text-align:center;background:${rvColors.panel};font-variant-numeric:tabular-nums}
#__rv_cta{position:absolute;left:0;right:0;bottom:0;display:none;flex-direction:column;gap:10px;
padding:16px;background:${rvColors.endScrim};pointer-events:auto}
#__rv_cta button{width:100%;min-height:48px;border:0;border-radius:12px;font:inherit;
color:${rvColors.text};background:${rvColors.btnGhost}}
#__rv_cta #__rv_cta_btn{color:${rvColors.greenInkOn};background:${rvColors.green}}`;

/**
 * The installed flag makes a second injection return before it adds listeners or frames, and
 * begunAt does the same for a second countdown. Each input listener removes all three, with the
 * same capture flag they were added with, so first_input is sent once. The root takes no touches,
 * which leaves the game playable beneath the badge; only the bar takes them. The game's state is
 * read at the end alone, and anything but win or lose becomes cutoff. Without a body nothing is
 * built, yet counting and messages go on, because show skips elements it can't find.
 */
const WRAPPER_JS = `(function(){
if(window.__rvTrialWrapperInstalled)return;
window.__rvTrialWrapperInstalled=true;
var config={seconds:15,ctaText:'Get the full game',continueText:'Keep playing',autoStart:true,showCta:true};
var given=window.__rvTrialConfig||{};
Object.keys(given).forEach(function(name){config[name]=given[name];});
var installedAt=performance.now(),begunAt=null,countdown=null,parts=[];
function since(start){return Math.round(performance.now()-start);}

var bridge=window.__rvBridge=window.__rvBridge||{postMessage:function(message){
  var text;
  try{text=JSON.stringify(message);}catch(e){text=String(message);}
  try{if(window.ReactNativeWebView)window.ReactNativeWebView.postMessage(text);}catch(e){}
  try{console.log('[RVBRIDGE] '+text);}catch(e){}
}};
function send(message){try{bridge.postMessage(message);}catch(e){}}

var INPUTS=['pointerdown','touchstart','keydown'];
function hearInput(){
  INPUTS.forEach(function(name){window.removeEventListener(name,hearInput,true);});
  send({type:'first_input',t_ms:since(begunAt===null?installedAt:begunAt)});
}
INPUTS.forEach(function(name){window.addEventListener(name,hearInput,{capture:true,passive:true});});

function add(parent,tag,id,text){
  var element=document.createElement(tag);
  element.id=id;
  if(text!==undefined)element.textContent=text;
  parent.appendChild(element);
  return element;
}
function show(id,change){var element=document.getElementById(id);if(element)change(element);}
function build(){
  if(!document.body)return;
  var root=add(document.body,'div','__rv_trial_root');
  parts=[add(document.head||document.body,'style','__rv_trial_style',${scriptValue(STYLE)}),root];
  add(root,'div','__rv_badge',config.seconds+'s');
  var bar=add(root,'div','__rv_cta');
  add(bar,'button','__rv_cta_btn',config.ctaText).onclick=function(){
    send({type:'cta_click',via:'trial_overlay',t_ms:since(installedAt)});
  };
  add(bar,'button','__rv_continue_btn',config.continueText).onclick=function(){window.__rvTrialContinue();};
}
function count(seconds){
  show('__rv_badge',function(badge){badge.textContent=Math.max(0,seconds)+'s';});
}
function end(){
  clearInterval(countdown);
  var state=window.__rvGameState;
  if(state!=='win'&&state!=='lose')state='cutoff';
  send({type:'trial_end',end_state:state,trial_ms:config.seconds*1000});
  count(0);
  if(config.showCta)show('__rv_cta',function(bar){bar.style.display='flex';});
}
window.__rvTrialBegin=function(){
  if(begunAt!==null)return;
  begunAt=performance.now();
  build();
  var left=config.seconds;
  countdown=setInterval(function(){
    left-=1;
    count(left);
    if(left<=0)end();
  },1000);
};
window.__rvTrialContinue=function(){
  send({type:'trial_continue',t_ms:since(installedAt)});
  clearInterval(countdown);
  parts.splice(0).forEach(function(part){part.remove();});
};

function noteFirstFrame(){requestAnimationFrame(function(){requestAnimationFrame(function(){
  send({type:'first_frame',t_ms:since(installedAt)});
  if(config.autoStart)window.__rvTrialBegin();
});});}
if(document.readyState==='loading')document.addEventListener('DOMContentLoaded',noteFirstFrame);
else noteFirstFrame();
})()`;

/** Runs before the page's content; late or twice does no harm. */
export const buildTrialInjection = (config: RvTrialConfig): string =>
  `window.__rvTrialConfig=${scriptValue(config)};${WRAPPER_JS};true;`;
