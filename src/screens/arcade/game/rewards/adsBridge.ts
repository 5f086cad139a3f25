/*
 * Answers the ad requests that a game page posts. A parsed request first passes the context's
 * request limit, then takes the rewarded or the interstitial path; each looks for a refusal, shows
 * an ad only if there is none, and injects the result into the page as a script. The policy holds
 * the limits between requests, so it has to be told what became of an ad before the page is
 * answered. The injected page script keeps callbacks by request id until their result arrives.
 */
import type { AdCoords } from '@/data/ads/adImpressions';
import { isAdPlacement, type AdPlacement } from '@/data/ads/adPlacements';
import type { AdsPolicy } from '@/data/ads/adsPolicy';
import type { InterstitialResult } from '@/data/ads/interstitials';
import type { RewardedAdResult } from '@/data/ads/rewardedAds';
import type { track } from '@/data/telemetry/telemetry';

import { TEXT_OF_JS } from '@/screens/arcade/game/bridge/pageArguments';
import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { answerScript, installScript } from '@/screens/arcade/game/bridge/pageScript';

/** A game page asks for ads. Every valid request gets exactly one answer, under its own id. */
export const ADS_TAG = 'talvo.arcade.ads.v1';

/**
 * A longer message is refused whole, and none of its fields are read.
 */
const MAX_LENGTH = 2048;
/**
 * The page may choose this id, and it ends up in the ad's session and in the answer script, so
 * 'a_-9' passes while 'a b' and an empty id don't.
 */
const REQ_ID = /^[A-Za-z0-9_-]{1,64}$/;

export type AdsRequest =
  | { op: 'requestRewarded'; placement: AdPlacement; reqId: string }
  | { op: 'requestInterstitial'; reqId: string };

/**
 * A rewarded result has a reason only when nothing was earned; an interstitial result has one in
 * either case, 'shown' on success.
 */
export type AdsResult =
  | { reqId: string; placement: AdPlacement; earned: boolean; amount: number; reason?: string }
  | { reqId: string; shown: boolean; reason: string };

export type AdsBridgeContext = {
  /** Whether the build gives no rewards for ads at all. */
  hidden: boolean;
  /** Whether the page has asked no more than a player can. */
  takeRequest(): boolean;
  gameKey: string;
  os: 'android' | 'ios' | 'web';
  policy: AdsPolicy;
  /** Whether the brand shows interstitials. */
  interstitialEnabled: boolean;
  /**
   * This and showInterstitial may reject or throw: the bridge turns either into 'show_failed'.
   */
  showRewarded(placement: AdPlacement, coords: AdCoords): Promise<RewardedAdResult>;
  showInterstitial(coords: AdCoords): Promise<InterstitialResult>;
  inject(script: string): void;
  track: typeof track;
};

/**
 * Copies only the checked fields into a new object, so whatever else the page sent goes no
 * further.
 */
export function parseAdsRequest(message: PageMessage): AdsRequest | null {
  // A foreign tag or an oversized message leaves the empty object, whose missing reqId fails the
  // next check.
  const { op, reqId, placement } = ownFields(message, ADS_TAG, MAX_LENGTH) ?? {};
  if (typeof reqId !== 'string' || !REQ_ID.test(reqId)) return null;
  if (op === 'requestInterstitial') return { op, reqId };
  return op === 'requestRewarded' && isAdPlacement(placement) ? { op, placement, reqId } : null;
}

/**
 * On the page, _result removes the waiting callback before calling it, so a repeated answer under
 * one id would reach only the page's event listeners. The last argument is the acknowledgement,
 * which carries the same result under the op 'result'.
 */
export const adsResultJs = (result: AdsResult): string =>
  answerScript('window.__ADS__', '_result', [result], { tag: ADS_TAG, op: 'result', ...result });

export function handleAdsMessage(message: PageMessage, context: AdsBridgeContext): void {
  const request = parseAdsRequest(message);
  if (!request) return;
  // Asked after parsing, so an invalid message uses up nothing. A request over the limit is
  // answered without touching the policy or the telemetry.
  if (!context.takeRequest()) {
    answer(context, refusalOf(request));
    return;
  }
  const { gameKey, policy } = context;
  // Request 'mine_1' in game 'live-a' gets the session 'live-a:mine_1'.
  const coords = { session: `${gameKey}:${request.reqId}`, abGroup: policy.group };
  // Neither path is awaited, so a further request can be handled while an ad is still up.
  if (request.op === 'requestRewarded') void answerRewarded(request, coords, context);
  else void answerInterstitial(request.reqId, coords, context);
}

/**
 * The refusal needs the shape that belongs to the op, because the page's callback reads either
 * earned or shown.
 */
function refusalOf(request: AdsRequest): AdsResult {
  const { reqId } = request;
  const reason = 'unavailable';
  return request.op === 'requestRewarded'
    ? { reqId, placement: request.placement, earned: false, amount: 0, reason }
    : { reqId, shown: false, reason };
}

function answer(context: AdsBridgeContext, result: AdsResult): void {
  try {
    context.inject(adsResultJs(result));
  } catch {
    // The page has gone.
  }
}

// --- rewarded ads

type RewardedOutcome = { earned: boolean; amount: number; reason?: string };

async function answerRewarded(
  { placement, reqId }: { placement: AdPlacement; reqId: string },
  coords: AdCoords,
  context: AdsBridgeContext,
): Promise<void> {
  const refusal = rewardedRefusal(context);
  const outcome = refusal
    ? { earned: false, amount: 0, reason: refusal }
    : await earnReward(placement, coords, context);
  answer(context, { reqId, placement, ...outcome });
}

/**
 * The first match wins: a hidden build on the web says 'ads_offline', and the policy is asked only
 * when an ad could be shown at all.
 */
function rewardedRefusal({ hidden, os, policy }: AdsBridgeContext): string | null {
  if (hidden) return 'ads_offline';
  if (os === 'web') return 'unavailable';
  return policy.canShowRewarded() ? null : 'daily_cap';
}

async function earnReward(
  placement: AdPlacement,
  coords: AdCoords,
  { policy, showRewarded }: AdsBridgeContext,
): Promise<RewardedOutcome> {
  const result = await settled(() => showRewarded(placement, coords), {
    kind: 'unavailable',
    reason: 'show_failed',
  });
  // Returns before anything is recorded, so an ad that never came up leaves the policy as it was.
  if (result.kind === 'unavailable') return { earned: false, amount: 0, reason: result.reason };
  const earned = result.kind === 'earned';
  // A dismissed ad is reported too, as false, and doesn't use up one of the day's rewards.
  policy.recordRewarded(earned);
  return earned ? { earned, amount: result.amount } : { earned, amount: 0, reason: 'dismissed' };
}

// --- interstitials

async function answerInterstitial(
  reqId: string,
  coords: AdCoords,
  context: AdsBridgeContext,
): Promise<void> {
  const { gameKey, policy } = context;
  const refusal = interstitialRefusal(context);
  // One string carries the whole outcome: a refusal, the ad's own reason for failing, or 'shown',
  // which alone counts as success.
  const reason = refusal ?? (await showNow(coords, context));
  const shown = reason === 'shown';
  try {
    // Refusals are tracked as well as shown ads, each once, with the level read after the ad has
    // ended.
    context.track('ads_interstitial_decision', {
      game: gameKey,
      ab_group: policy.group,
      shown,
      reason,
      level: policy.observedLevel,
    });
  } catch {
    // The page gets its answer, told of or not.
  }
  answer(context, { reqId, shown, reason });
}

function interstitialRefusal({ os, interstitialEnabled, policy }: AdsBridgeContext): string | null {
  if (os === 'web') return 'unavailable';
  if (!interstitialEnabled) return 'brand_off';
  const decision = policy.decideInterstitial();
  return decision.allow ? null : decision.reason;
}

async function showNow(
  coords: AdCoords,
  { policy, showInterstitial }: AdsBridgeContext,
): Promise<string> {
  const result = await settled(() => showInterstitial(coords), {
    shown: false,
    reason: 'show_failed',
  });
  if (!result.shown) return result.reason;
  // Recorded only for an ad that was shown; a failed one must not hold back the next.
  policy.recordInterstitialShown();
  return 'shown';
}

/** What the ad service answers; should it fail after all, what stands for that. */
async function settled<T>(show: () => Promise<T>, failure: T): Promise<T> {
  try {
    // The await matters: without it a rejection would pass this try by and the failure value would
    // never be used. Since show is called in here, a synchronous throw is caught as well.
    return await show();
  } catch {
    return failure;
  }
}

// --- the page's side

export const buildAdsInject = (): string =>
  installScript(
    'window.__ADS__',
    '[ADS] ',
    `${TEXT_OF_JS}
var waiting={},count=0;
function newId(kind){count+=1;return kind+count+'_'+Date.now().toString(36);}
window.__ADS__={
  requestRewarded:function(placement,callback){
    var reqId=newId('r');
    if(typeof callback==='function')waiting['$'+reqId]=callback;
    post({tag:'${ADS_TAG}',op:'requestRewarded',placement:textOf(placement),reqId:reqId});
    return reqId;
  },
  requestInterstitial:function(reqId,callback){
    if(typeof reqId==='function'){callback=reqId;reqId='';}
    if(typeof reqId!=='string'||!reqId)reqId=newId('i');
    if(typeof callback==='function')waiting['$'+reqId]=callback;
    post({tag:'${ADS_TAG}',op:'requestInterstitial',reqId:reqId});
    return reqId;
  },
  _result:function(result){
    var key='$'+(result&&result.reqId),callback=waiting[key];
    delete waiting[key];
    if(callback)callEach([callback],result);
    fire('talvo:ads:result',result);
  }
};`,
  );
