/*
 * Connects a game page with the app in both directions. The script from `buildGameInjectJs` posts
 * the page's calls as tagged texts; `handleGameMessage` claims such texts, `parseGameCall` checks
 * their shape, and the session turns the call into a pixel or counts a drop. The other way,
 * `buildLevelNextJs` makes a script aimed at `_deliver`, which exists in the page once the first
 * script has run.
 */
import type { GameBridgeSession, GameCall, GamePixel } from './gamePixels';
import {
  answerScript,
  installScript,
  readPageMessage,
  scriptValue,
} from '@/screens/arcade/game/bridge/pageScript';

/** A game page tells how play goes, and can be told to go on to its next level. */
export const GAME_TAG = 'talvo.arcade.game.v1';
export const LEVEL_NEXT_OP = 'level.next';
/** The buttons for the next level in pages that register no callback. */
export const LEVEL_NEXT_SELECTORS = ['#ovNext', '#btnNext', '#btnAgain'];

const MAX_LENGTH = 2048;
const MAX_ARGUMENTS = 4;

/**
 * Checks the shape alone: an unknown op still passes and is counted later by the session as
 * `bad_op`. The tag is compared as a whole, because a longer tag may contain this one.
 */
export function parseGameCall(text: string): GameCall | null {
  const message = readPageMessage(text, GAME_TAG, MAX_LENGTH);
  if (message?.tag !== GAME_TAG) return null;
  const { op, a } = message;
  return typeof op === 'string' && Array.isArray(a) && a.length <= MAX_ARGUMENTS ? { op, a } : null;
}

/** Takes every text with the tag, valid or not. */
export function handleGameMessage(
  text: string,
  session: GameBridgeSession,
  onPixel: (pixel: GamePixel) => void,
): boolean {
  if (!text.includes(GAME_TAG)) return false;
  const call = parseGameCall(text);
  const pixel = call ? session.toPixel(call) : session.drop('bad_shape');
  try {
    if (pixel) onPixel(pixel);
  } catch {
    // A pixel is never worth a failure.
  }
  return true;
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
 * A callback given to `onNext` replaces the one before, and while there is one no button is
 * pressed. Without it the selectors are tried in order until one element with a box on screen is
 * clicked; a selector that throws counts as not found. The body does not declare `post` and
 * `callEach` and needs both in scope.
 */
export const buildGameInjectJs = (): string =>
  installScript(
    'window.__VELMORA__&&window.__VELMORA__.game',
    '[GAME] ',
    `var next=null;
function tell(op,args){post({tag:'${GAME_TAG}',op:op,a:args});}
var velmora=window.__VELMORA__=window.__VELMORA__||{};
velmora.game={
  v:1,
  round:{
    start:function(id){tell('round.start',[id]);},
    end:function(id,result){tell('round.end',[id,result]);}
  },
  level:{
    start:function(id){tell('level.start',[id]);},
    end:function(id,result){tell('level.end',[id,result]);},
    onNext:function(callback){if(typeof callback==='function')next=callback;}
  },
  score:function(id,value){tell('score',[id,value]);},
  milestone:function(name){tell('milestone',[name]);},
  economy:function(kind,change){tell('economy',[kind,change]);},
  ad:function(place,action){tell('ad',[place,action]);},
  ui:function(name,action){tell('ui',[name,action]);},
  error:function(code){tell('error',[code]);},
  experiments:function(layers){tell('experiments',[layers]);},
  exposure:function(layer,arm){tell('exposure',[layer,arm]);},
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
