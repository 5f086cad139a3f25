import { scriptValue } from '@/screens/arcade/game/bridge/pageScript';

/**
 * How much of its top a page leaves free: the app finds out whether it does so by itself, and tells it where
 * something of the app's own lies there. @uncalled
 */
export const SAFE_AREA_VAR_PREFIX = '--nupa-safe-';
export const CONTENT_SAFE_AREA_VAR_PREFIX = '--nupa-content-safe-';
export const SAFE_TOP_VAR = `${CONTENT_SAFE_AREA_VAR_PREFIX}top`;
export const SAFE_TOP_USAGE_NEEDLE = `var(${SAFE_TOP_VAR}`;
export const SAFE_TOP_ACK_TYPE = 'nupa:safeTopAck';
export const SAFE_TOP_BOX_ATTR = 'data-talvo-safe-box';
export const SAFE_TOP_SCAN_DELAY_MS = 1000;

/** Whether any of the style texts makes use of the safe top. */
export const detectSafeTopHonored = (texts: readonly string[]): boolean =>
  texts.some((text) => text.replace(/\s+/g, '').includes(SAFE_TOP_USAGE_NEEDLE));

/** Whether the attribute's first measure, its top, is one. */
export function detectSafeTopBoxed(value: unknown): boolean {
  const top = typeof value === 'string' ? parseFloat(value) : NaN;
  return Number.isFinite(top) && top > 0;
}

/** Tells the page, before its content, how much of its top is taken. */
export const buildSafeTopJs = (top: number): string => `(function(){
function tell(){
  var root=document.documentElement;
  if(root)root.style.setProperty('${SAFE_TOP_VAR}','${top}px');
  return root;
}
if(!tell())document.addEventListener('readystatechange',tell);
})();true;`;

/**
 * Reports once for each document. It has no interface to recognise an earlier run by, so it leaves a
 * mark on the document.
 */
export const SAFE_TOP_ACK_INJECTION_JS = `(function(){try{
if(document.__talvoSafeTopProbe)return;
document.__talvoSafeTopProbe=true;
var sent=false;
function acknowledge(via){
  var channel=window.ReactNativeWebView;
  if(sent||!channel||typeof channel.postMessage!=='function')return;
  sent=true;
  try{channel.postMessage(JSON.stringify({type:'${SAFE_TOP_ACK_TYPE}',honored:via!==null,via:via}));}
  catch(e){}
}
function uses(text){
  return String(text||'').replace(/\\s+/g,'').indexOf(${scriptValue(SAFE_TOP_USAGE_NEEDLE)})!==-1;
}
function sheetUses(sheet){
  var rules=null;
  try{rules=sheet.cssRules;}catch(e){}
  if(!rules)return uses(sheet.ownerNode&&sheet.ownerNode.textContent);
  return Array.prototype.some.call(rules,function(rule){return uses(rule.cssText);});
}
function elementUses(element){
  return element!==document.documentElement&&uses(element.getAttribute('style'));
}
function isBoxed(){
  var top=parseFloat(document.documentElement.getAttribute('${SAFE_TOP_BOX_ATTR}'));
  return isFinite(top)&&top>0;
}
function look(){
  if(sent)return;
  var some=Array.prototype.some,via=null;
  try{
    if(some.call(document.styleSheets,sheetUses)||
      some.call(document.querySelectorAll('[style]'),elementUses))via='css';
    else if(isBoxed())via='box';
  }catch(e){}
  acknowledge(via);
}
function lookSoon(){setTimeout(look,${SAFE_TOP_SCAN_DELAY_MS});}
if(document.readyState==='complete')lookSoon();
else window.addEventListener('load',lookSoon);
var channel=window.ReactNativeWebView;
if(!channel||typeof channel.postMessage!=='function')return;
var send=channel.postMessage;
channel.postMessage=function(text){
  try{
    if(String(text).indexOf('safeTop')!==-1){
      var message=JSON.parse(text);
      if(message&&message.safeTop===true)acknowledge('declare');
    }
  }catch(e){}
  return send.call(channel,text);
};
}catch(e){}})();`;
