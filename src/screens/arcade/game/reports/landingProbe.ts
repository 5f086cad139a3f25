/*
 * Finds out from inside a game's page when it first draws and when it looks playable, and passes
 * both on to the landing session. `buildLandingInjectJs` makes the script that watches and posts;
 * `handleLandingMessage` reads its reports through `parseLandingMessage`.
 */
import { clock } from '@/data/clock';
import {
  landingFirstFrame,
  landingProbePlayable,
  type LandingContext,
} from '@/data/landing/landingSession';

import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { scriptValue } from '@/screens/arcade/game/bridge/pageScript';

/** Watches a game's page during a landing and tells when something shows, and when it looks playable. */
export const LANDING_TAG = 'talvo.landing.v1';

const MAX_LENGTH = 512;
const CRITERION_MAX_LENGTH = 40;
const POLL_MS = 50;
const GIVE_UP_MS = 30_000;

/** The generic sign of a game that can be played: a canvas or a frame in the middle, and no loader over it. */
const CRITERION = 'center_canvas';
/**
 * Gives four selectors, from `[class*="loading"]` to `[id*="splash"]`; they match the words
 * anywhere in the value.
 */
const LOADER = ['class', 'id']
  .flatMap((name) => ['loading', 'splash'].map((word) => `[${name}*="${word}"]`))
  .join(',');

/**
 * The context stored on `window` marks the landing, so a second run with the same `sid` does
 * nothing. Two nested frame callbacks put the report after the first frame has had its turn. A
 * loader counts while it has an `offsetParent` and is wider than half the page: 201 of 400, but
 * not 200. The poll ends at the first success or after the time limit, also when the clock is set
 * back far enough.
 */
export const buildLandingInjectJs = (context: LandingContext): string => `(function(){try{
if(window.__VZK_LANDING__&&window.__VZK_LANDING__.sid===${scriptValue(context.sid)})return;
window.__VZK_LANDING__=${scriptValue(context)};
function post(op,crit){try{
  var channel=window.ReactNativeWebView;
  if(channel)channel.postMessage(JSON.stringify({tag:'${LANDING_TAG}',op:op,t:Date.now(),crit:crit}));
}catch(e){}}
function watchFirstFrame(){try{
  requestAnimationFrame(function(){requestAnimationFrame(function(){post('first_frame');});});
}catch(e){}}
if(document.readyState==='loading')document.addEventListener('DOMContentLoaded',watchFirstFrame);
else watchFirstFrame();
function looksPlayable(){try{
  var center=document.elementFromPoint(innerWidth/2,innerHeight/2);
  if(!center||!/^(canvas|iframe)$/i.test(center.tagName))return false;
  var loader=document.querySelector(${scriptValue(LOADER)});
  return !(loader&&loader.offsetParent&&loader.offsetWidth>innerWidth/2);
}catch(e){return false;}}
var start=Date.now();
var poll=setInterval(function(){
  var playable=looksPlayable();
  if(playable)post('playable','${CRITERION}');
  if(playable||Math.abs(Date.now()-start)>${GIVE_UP_MS})clearInterval(poll);
},${POLL_MS});
}catch(e){}})();true;`;

type LandingMessage = { op: string; t: number; crit: string };

/**
 * Null without the fields or a text `op`; the other two are mended instead, the time from the
 * app's clock and the criterion by cutting it to 40 characters.
 */
export function parseLandingMessage(message: PageMessage): LandingMessage | null {
  const { op, t, crit } = ownFields(message, LANDING_TAG, MAX_LENGTH) ?? {};
  if (typeof op !== 'string') return null;
  return {
    op,
    t: typeof t === 'number' && Number.isFinite(t) ? t : clock.now(),
    crit: typeof crit === 'string' ? crit.slice(0, CRITERION_MAX_LENGTH) : '',
  };
}

export function handleLandingMessage(
  message: PageMessage,
  { gameKey, onPlayable }: { gameKey: string; onPlayable: () => void },
): void {
  const report = parseLandingMessage(message);
  // Any op other than these two is ignored without a trace.
  if (report?.op === 'first_frame') landingFirstFrame(gameKey, 'raf', report.t);
  if (report?.op !== 'playable') return;
  landingProbePlayable(gameKey, report.crit, report.t);
  onPlayable();
}
