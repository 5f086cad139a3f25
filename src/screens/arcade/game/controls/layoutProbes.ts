import { readPageMessage, scriptValue } from '@/screens/arcade/game/bridge/pageScript';

/** Two looks into a running page: whether it keeps clear of the status bar, and what lies at its edges. */

// --- the safe top

export const SAFE_AREA_VAR_PREFIX = '--nupa-safe-';
export const CONTENT_SAFE_AREA_VAR_PREFIX = '--nupa-content-safe-';
export const SAFE_TOP_VAR = `${CONTENT_SAFE_AREA_VAR_PREFIX}top`;
export const SAFE_TOP_USAGE_NEEDLE = `var(${SAFE_TOP_VAR}`;
export const SAFE_TOP_ACK_TYPE = 'nupa:safeTopAck';
export const SAFE_TOP_BOX_ATTR = 'data-talvo-safe-box';
export const SAFE_TOP_SCAN_DELAY_MS = 1000;

const SAFE_TOP_WAYS = ['css', 'declare', 'box'] as const;

export type SafeTopAck = { honored: boolean; via: (typeof SAFE_TOP_WAYS)[number] | null };

export function parseSafeTopAck(text: string): SafeTopAck | null {
  const message = readPageMessage(text, SAFE_TOP_ACK_TYPE);
  if (message?.type !== SAFE_TOP_ACK_TYPE) return null;
  const honored = message.honored === true;
  const via = SAFE_TOP_WAYS.find((way) => honored && way === message.via);
  return { honored, via: via ?? null };
}

/** Whether any of the style texts makes use of the safe top. */
export const detectSafeTopHonored = (texts: readonly string[]): boolean =>
  texts.some((text) => text.replace(/\s+/g, '').includes(SAFE_TOP_USAGE_NEEDLE));

/** Whether the attribute's first measure, its top, is one. */
export function detectSafeTopBoxed(value: unknown): boolean {
  const top = typeof value === 'string' ? parseFloat(value) : NaN;
  return Number.isFinite(top) && top > 0;
}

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

// --- the edges, where the dock's handle sits

export const EDGE_OCCUPANCY_TYPE = 'nupa:edgeOccupancy';
export const EDGE_PROBE_DELAY_MS = 1000;

/** In layout points, which are the page's pixels. */
export type EdgeRect = { x: number; y: number; w: number; h: number };
type EdgeRects = { left: EdgeRect; right: EdgeRect };
/** Whether something of the page that can be pressed lies there. */
export type EdgeOccupancy = { left: boolean; right: boolean };

export function edgeProbeRects(place: {
  screenW: number;
  handleY: number;
  handleH: number;
  reach: number;
  /** Where the page begins. */
  stageTop: number;
}): EdgeRects {
  const w = Math.max(1, place.reach);
  const h = Math.max(1, place.handleH);
  const y = Math.max(0, place.handleY - place.stageTop);
  return { left: { x: 0, y, w, h }, right: { x: Math.max(0, place.screenW - w), y, w, h } };
}

export function parseEdgeOccupancy(text: string): EdgeOccupancy | null {
  const message = readPageMessage(text, EDGE_OCCUPANCY_TYPE);
  if (message?.type !== EDGE_OCCUPANCY_TYPE) return null;
  return { left: message.left === true, right: message.right === true };
}

/** The dock leaves the left side only for a free right one. */
export const dockSideFor = (occupancy?: EdgeOccupancy | null): 'left' | 'right' =>
  occupancy?.left && !occupancy.right ? 'right' : 'left';

/** Run in the loaded page: reports at once. */
export const buildEdgeProbeJs = ({ left, right }: EdgeRects): string => `(function(){try{
var tags=['BUTTON','A','INPUT','SELECT','TEXTAREA','SUMMARY'];
var roles=['button','link','tab','menuitem'];
function canBePressed(element){try{
  return tags.indexOf(element.tagName.toUpperCase())!==-1||
    roles.indexOf(element.getAttribute('role'))!==-1||
    element.hasAttribute('onclick')||
    parseInt(element.getAttribute('tabindex'),10)>=0||
    getComputedStyle(element).cursor==='pointer';
}catch(e){return false;}}
function isTaken(x,y){try{
  var element=document.elementFromPoint(x,y);
  for(var i=0;i<7&&element&&element!==document.body&&element!==document.documentElement;i++){
    if(canBePressed(element))return true;
    element=element.parentElement;
  }
}catch(e){}return false;}
function isOccupied(rect){
  return [0.25,0.75].some(function(across){return [0.15,0.5,0.85].some(function(down){
    return isTaken(rect.x+rect.w*across,rect.y+rect.h*down);
  });});
}
window.ReactNativeWebView.postMessage(JSON.stringify({
  type:'${EDGE_OCCUPANCY_TYPE}',
  left:isOccupied(${scriptValue(left)}),
  right:isOccupied(${scriptValue(right)})
}));
}catch(e){}})();true;`;
