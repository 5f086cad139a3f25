/*
 * Carries a game page's calls to telemetry and to the ads, and the app's wish for the next level
 * to the page. The script from `buildGameInjectJs` posts calls; `handleGameMessage` has them
 * parsed, lets the session make pixels of them, sends these and shows them to the ad policy.
 * `buildLevelNextJs` answers through `_deliver`, so it depends on that script being in the page.
 */
import { observeGamePixel } from '@/data/ads/adsPolicy';
import { sendPixel } from '@/data/telemetry/pixel';
import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { answerScript, installScript, scriptValue } from '@/screens/arcade/game/bridge/pageScript';
import type { GameAds } from '@/screens/arcade/game/rewards/gameAds';

import { gamePixelArgs, type GameBridgeSession, type GameCall } from './gamePixels';

/** A game page tells how play goes, and can be told to go on to its next level. */
export const GAME_TAG = 'talvo.arcade.game.v1';
export const LEVEL_NEXT_OP = 'level.next';
/** The buttons for the next level in pages that register no callback. */
export const LEVEL_NEXT_SELECTORS = ['#ovNext', '#btnNext', '#btnAgain'];

const MAX_LENGTH = 2048;
const MAX_ARGUMENTS = 4;

/**
 * A message without usable fields falls back to an empty object, so it fails the test of `op` like
 * any other malformed one. Whether the op is known is left to the session.
 */
export function parseGameCall(message: PageMessage): GameCall | null {
  const { op, a } = ownFields(message, GAME_TAG, MAX_LENGTH) ?? {};
  return typeof op === 'string' && Array.isArray(a) && a.length <= MAX_ARGUMENTS ? { op, a } : null;
}

export function handleGameMessage(
  message: PageMessage,
  { bridge, ads }: { bridge: GameBridgeSession; ads: GameAds },
): void {
  const call = parseGameCall(message);
  const pixel = call ? bridge.toPixel(call) : bridge.drop('bad_shape');
  // Dropped calls and repeated exposures end here, so the ad policy sees only pixels that were
  // also sent.
  if (!pixel) return;
  sendPixel(...gamePixelArgs(pixel));
  // The policy's answer decides whether the round ends for the ads; the page's own `round.end` is
  // not looked at here.
  if (observeGamePixel(ads.policy, pixel)) ads.endRound();
}

export function buildLevelNextJs(): string {
  const message = { tag: GAME_TAG, op: LEVEL_NEXT_OP };
  return answerScript(
    'window.__VELMORA__&&window.__VELMORA__.game',
    '_deliver',
    [message],
    message,
  );
}

/**
 * Keeps an existing `__VELMORA__` and its other members but replaces its `game`. For the next
 * level, a registered callback comes before the buttons; these are tried in order until one with a
 * box on screen is clicked. The body takes `tell` and `callEach` from the scope it is placed in.
 */
export const buildGameInjectJs = (): string =>
  installScript(
    'window.__VELMORA__&&window.__VELMORA__.game',
    '[GAME] ',
    `var next=null;
function call(op,args){tell({tag:'${GAME_TAG}',op:op,a:args});}
var velmora=window.__VELMORA__=window.__VELMORA__||{};
velmora.game={
  v:1,
  round:{
    start:function(id){call('round.start',[id]);},
    end:function(id,result){call('round.end',[id,result]);}
  },
  level:{
    start:function(id){call('level.start',[id]);},
    end:function(id,result){call('level.end',[id,result]);},
    onNext:function(callback){if(typeof callback==='function')next=callback;}
  },
  score:function(id,value){call('score',[id,value]);},
  milestone:function(name){call('milestone',[name]);},
  economy:function(kind,change){call('economy',[kind,change]);},
  ad:function(place,action){call('ad',[place,action]);},
  ui:function(name,action){call('ui',[name,action]);},
  error:function(code){call('error',[code]);},
  experiments:function(layers){call('experiments',[layers]);},
  exposure:function(layer,arm){call('exposure',[layer,arm]);},
  _deliver:function(message){
    if(!message||message.op!=='${LEVEL_NEXT_OP}')return;
    if(next){callEach([next]);return;}
    ${scriptValue(LEVEL_NEXT_SELECTORS)}.some(function(selector){try{
      var button=document.querySelector(selector);
      if(!button||button.getClientRects().length===0)return false;
      button.click();
      return true;
    }catch(e){return false;}});
  }
};`,
  );
