/*
 * Carries reward requests from a game page to the app and the outcomes back. A message is parsed
 * into an RvHookCall and handed to askReward; later buildRvHookGrantJs makes the script that fires
 * the grant event and calls the page's callbacks. Callbacks aren't tied to one request: each hears
 * every grant and has to tell them apart by hook and contentId. Older pages speak of moments,
 * which are mapped to hooks on the way in and back to moments on the way out.
 */
import { isRvHookKind, type RvHookKind } from '@/data/rewards/rvHookPolicy';

import type { PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { FIRE_EVENT_JS, installScript, scriptValue } from '@/screens/arcade/game/bridge/pageScript';

/** A game page asks for a reward at a moment of play, and hears whether it was granted. */
export const RV_HOOK_TYPE = 'rv_hook';
export const RV_MOMENT_TYPE = 'rv_moment';

const MAX_NAME_LENGTH = 64;
/**
 * One letter or digit and up to 63 further characters, 64 in all: 'lv-1:a.b_c' passes, '_a'
 * doesn't.
 */
const CONTENT_ID = /^[A-Za-z0-9][A-Za-z0-9_.:-]{0,63}$/;

export type RvHookCall = {
  kind: RvHookKind;
  contentId?: string;
  contentName?: string;
  score?: number;
  coins?: number;
  /** Whether the page spoke of a moment, as older pages do. */
  legacy: boolean;
};

/** The hooks that older pages know as moments. */
const MOMENTS = [
  ['fail', 'revive'],
  ['settle', 'double_reward'],
] as const;

/**
 * 'settle' gives 'double_reward'. 'revive' gives null, because it names a hook and not a moment.
 */
export const legacyKind = (moment: unknown): RvHookKind | null =>
  MOMENTS.find(([name]) => name === moment)?.[1] ?? null;

export function parseRvHookMessage({ mark, fields }: PageMessage): RvHookCall | null {
  const { hook, moment, contentId, contentName, score, coins } = fields;
  const legacy = mark === RV_MOMENT_TYPE;
  // Any other mark makes this false, which the next check refuses along with unknown names.
  const kind = legacy ? legacyKind(moment) : mark === RV_HOOK_TYPE && hook;
  if (!isRvHookKind(kind)) return null;

  // From here on nothing fails the call: each optional field is checked by itself and left out if
  // it breaks its rule.
  const call: RvHookCall = { kind, legacy };
  if (typeof contentId === 'string' && CONTENT_ID.test(contentId)) call.contentId = contentId;
  // Only the length is limited, so the name may hold any characters, or none.
  if (typeof contentName === 'string' && contentName.length <= MAX_NAME_LENGTH) {
    call.contentName = contentName;
  }
  // The type alone isn't enough, since 1e999 in JSON parses to Infinity.
  if (typeof score === 'number' && Number.isFinite(score)) call.score = score;
  if (typeof coins === 'number' && Number.isFinite(coins)) call.coins = coins;
  return call;
}

export function handleRewardMessage(
  message: PageMessage,
  { askReward }: { askReward: (call: RvHookCall) => void },
): void {
  const call = parseRvHookMessage(message);
  // A message that can't be read is dropped, and the page hears nothing.
  if (call) askReward(call);
}

/** Tells the page of the outcome; `contentId` is the one that the page asked with. */
export function buildRvHookGrantJs(
  hook: RvHookKind,
  granted: boolean,
  amount: number,
  contentId?: string | null,
): string {
  // A missing id becomes null, so the field is there in every receipt.
  const receipt = { hook, granted, amount, contentId: contentId ?? null };
  // Only 'revive' and 'double_reward' have a moment; for the other hooks the moment's part of the
  // script stays empty.
  const moment = MOMENTS.find(([, kind]) => kind === hook)?.[0];
  return `(function(){${FIRE_EVENT_JS}
var receipt=${scriptValue(receipt)};
fire('rvhookgrant',receipt);
try{if(window.__rvHooks&&window.__rvHooks._grant)window.__rvHooks._grant(receipt);}catch(e){}
${moment ? momentGrantJs({ moment, granted, coins: amount }) : ''}})();true;`;
}

/**
 * Works only inside the script of buildRvHookGrantJs, which defines fire. The amount goes out as
 * coins here, so a refused revive is told as moment 'fail' with 0 coins.
 */
const momentGrantJs = (grant: { moment: string; granted: boolean; coins: number }): string =>
  `var grant=${scriptValue(grant)};
fire('rvmomentgrant',grant);
try{if(typeof window.__rvMomentsOnGrant==='function')window.__rvMomentsOnGrant(grant);}catch(e){}
`;

// Unlike the other interfaces it also writes what it posts to the page's console.
export const RV_HOOK_INJECTION_JS = installScript(
  'window.__rvHooks',
  '[RVHOOK] ',
  `var callbacks=[];
function ask(hook){return function(details){
  var from=details||{},message={type:'${RV_HOOK_TYPE}',hook:hook};
  if(typeof from.contentId==='string')message.contentId=from.contentId;
  if(typeof from.contentName==='string')message.contentName=from.contentName;
  if(typeof from.score==='number')message.score=from.score;
  if(typeof from.coins==='number')message.coins=from.coins;
  post(message);
  if(window.ReactNativeWebView)console.log('[RVHOOK] '+JSON.stringify(message));
};}
window.__rvHooks={
  version:1,
  revive:ask('revive'),
  doubleReward:ask('double_reward'),
  unlock:ask('unlock'),
  dailyGift:ask('daily_gift'),
  rematchBuff:ask('rematch_buff'),
  onGrant:function(callback){if(typeof callback==='function')callbacks.push(callback);},
  _grant:function(receipt){callEach(callbacks,receipt);}
};
if(!window.__rvMoments)window.__rvMoments={
  version:1,fail:window.__rvHooks.revive,settle:window.__rvHooks.doubleReward
};
fire('rvhooksready');`,
);
