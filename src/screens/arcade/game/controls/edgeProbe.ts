import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { scriptValue } from '@/screens/arcade/game/bridge/pageScript';

/** Finds out what a page has at the screen's edges, where the dock's handle sits. */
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

export type EdgeProbe = ReturnType<typeof makeEdgeProbe>;

/** One page's probe. Each question has one answer: a page that tells more would move the dock about. */
export function makeEdgeProbe() {
  let isAsked = false;
  return {
    ask(place: Parameters<typeof edgeProbeRects>[0], send: (script: string) => void): void {
      isAsked = true;
      send(buildEdgeProbeJs(edgeProbeRects(place)));
    },
    takeAnswer(message: PageMessage): EdgeOccupancy | null {
      const answer = isAsked ? parseEdgeOccupancy(message) : null;
      if (answer) isAsked = false;
      return answer;
    },
  };
}

export function parseEdgeOccupancy(message: PageMessage): EdgeOccupancy | null {
  const answer = ownFields(message, EDGE_OCCUPANCY_TYPE);
  return answer && { left: answer.left === true, right: answer.right === true };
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
