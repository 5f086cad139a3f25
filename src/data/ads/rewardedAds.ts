/*
 * Shows one rewarded ad per call and boils the SDK's events down to a single result. Once the
 * placement and the SDK's start have passed, one promise spans the ad's whole life: hear takes the
 * events, and its endings go through end, directly or by way of fail. The ad, the reward and the
 * timer belong to that one call, so two calls share none of them.
 */
import { fieldsOf } from '@/data/http/jsonFields';
import type { Ad, AdEvent } from '@/platform/ads';

import { normalizeAdCoords, reportPaidImpression, type AdCoords } from './adImpressions';
import { isAdPlacement } from './adPlacements';
import { rewardedUnitId } from './adUnits';
import { AD_LOAD_TIMEOUT_MS, initAds, type AdsInitFailure } from './initAds';

export type AdFailure = AdsInitFailure | 'load_failed' | 'load_timeout' | 'no_fill' | 'show_failed';

export type RewardedAdResult =
  | { kind: 'earned'; amount: number; type: string }
  | { kind: 'dismissed' }
  | { kind: 'unavailable'; reason: AdFailure | 'bad_placement' | 'stale' };

/** Loads one ad and shows it at once, if the caller still wants it. Never rejects. */
export async function showRewarded(
  placement: string,
  coords: AdCoords = {},
  { stillWanted = () => true }: { stillWanted?: () => boolean } = {},
): Promise<RewardedAdResult> {
  if (!isAdPlacement(placement)) return { kind: 'unavailable', reason: 'bad_placement' };
  const init = await initAds();
  if (!init.ok) return { kind: 'unavailable', reason: init.reason };

  const unitId = rewardedUnitId(placement);
  const paidAd = {
    placement,
    unitId,
    kind: 'rewarded',
    coords: normalizeAdCoords(coords),
  } as const;

  return new Promise((resolve) => {
    // Still undefined while createRewarded runs, so an ending during that call has nothing to
    // release.
    let ad: Ad | undefined;
    let reward: RewardedAdResult | undefined;
    // Limits loading only. The loaded event clears it, or a long ad would be ended while it is
    // being watched.
    const timer = setTimeout(() => fail('load_timeout'), AD_LOAD_TIMEOUT_MS);

    // Can run again, say when a closed event follows a failed show. The promise keeps the first
    // result.
    function end(result: RewardedAdResult): void {
      clearTimeout(timer);
      ad?.release();
      // What was earned counts, however the ad ended.
      resolve(reward ?? result);
    }
    const fail = (reason: AdFailure | 'stale') => end({ kind: 'unavailable', reason });

    function hear(event: AdEvent): void {
      switch (event.type) {
        case 'loaded':
          clearTimeout(timer);
          // Asked only now, because the caller may have moved on during the load.
          if (stillWanted()) ad?.show().catch(() => fail('show_failed'));
          else fail('stale');
          break;
        case 'earned':
          // Only noted here; the caller gets it when the ad ends.
          reward = readReward(event.reward);
          break;
        case 'paid':
          reportPaidImpression(paidAd, event.payment);
          break;
        case 'failed':
          fail('no_fill');
          break;
        case 'closed':
          end({ kind: 'dismissed' });
      }
    }

    try {
      ad = init.sdk.createRewarded(unitId, hear);
      ad.load();
    } catch {
      fail('load_failed');
    }
  });
}

/**
 * A malformed reward still counts as earned, with amount 0 or an empty type in place of what can't
 * be read.
 */
function readReward(reward: unknown): RewardedAdResult {
  const { amount, type } = fieldsOf(reward);
  return {
    kind: 'earned',
    amount: typeof amount === 'number' ? amount : 0,
    type: typeof type === 'string' ? type : '',
  };
}
