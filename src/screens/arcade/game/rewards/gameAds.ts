import type { AdCoords } from '@/data/ads/adImpressions';
import type { AdPlacement } from '@/data/ads/adPlacements';
import { abGroupFor, AD_EARN_GEMS_HIDDEN, AdsPolicy } from '@/data/ads/adsPolicy';
import { EXIT_MIN_PLAY_SECS, hostAutoInterstitial } from '@/data/ads/hostInterstitials';
import {
  preloadInterstitial,
  showInterstitial,
  type InterstitialHandle,
  type InterstitialResult,
} from '@/data/ads/interstitials';
import { showRewarded, type RewardedAdResult } from '@/data/ads/rewardedAds';
import { brandFeatures } from '@/data/build/brands';
import { pushDeviceId } from '@/data/push/pushDeviceId';
import { kvGet, kvSet } from '@/data/storage/kv';
import { track } from '@/data/telemetry/telemetry';

import { makeFront } from '@/screens/arcade/front';
import { makeInsistenceLimit } from '@/screens/arcade/game/bridge/insistence';
import { makeRequestLimit } from '@/screens/arcade/game/bridge/requestLimit';

import type { AdsBridgeContext } from './adsBridge';

const EXIT_AD_DELAY_MS = (EXIT_MIN_PLAY_SECS / 2) * 1000;

export type GameAds = ReturnType<typeof makeGameAds>;

/** The ads of one open game: those that its page asks for, and those that the app shows by itself. */
export function makeGameAds(gameKey: string, front = makeFront()) {
  const policy = new AdsPolicy(
    { get: kvGet, set: kvSet },
    abGroupFor(pushDeviceId()),
    undefined,
    gameKey,
  );
  const insistence = makeInsistenceLimit();
  let isRewarding = false;
  let isOpen = true;
  let exitAd: InterstitialHandle | null = null;
  let giveFrontBack = () => {};

  const isWanted = () => isOpen && front.layer() === 'game';

  /**
   * An ad may take half a minute to load, and must not open over what the player went on to. While it is
   * shown, nothing else comes up.
   */
  async function overGame<Result>(show: (options: { stillWanted(): boolean }) => Promise<Result>) {
    let giveBack = () => {};
    function stillWanted(): boolean {
      if (!isWanted()) return false;
      giveBack = giveFrontBack = front.ask('ad');
      return true;
    }
    try {
      return await show({ stillWanted });
    } finally {
      giveBack();
    }
  }

  /** One ad at a time: those that a page asks for ahead would follow on one another. */
  async function reward(placement: AdPlacement, coords: AdCoords): Promise<RewardedAdResult> {
    if (isRewarding || !isWanted() || !insistence.take()) {
      return { kind: 'unavailable', reason: 'stale' };
    }
    isRewarding = true;
    try {
      const result = await overGame((options) => showRewarded(placement, coords, options));
      if (result.kind === 'dismissed') insistence.noteDecline();
      return result;
    } finally {
      isRewarding = false;
    }
  }

  async function interrupt(coords: AdCoords): Promise<InterstitialResult> {
    if (!isWanted()) return { shown: false, reason: 'stale' };
    return overGame((options) => showInterstitial(coords, options));
  }

  const context: Omit<AdsBridgeContext, 'inject'> = {
    hidden: AD_EARN_GEMS_HIDDEN,
    takeRequest: makeRequestLimit(),
    gameKey,
    os: 'android',
    policy,
    interstitialEnabled: brandFeatures.arcadeInterstitial,
    showRewarded: reward,
    showInterstitial: interrupt,
    track,
  };

  function showOwn(trigger: 'exit' | 'game_end', playedSecs: number): void {
    const enabled = context.interstitialEnabled;
    hostAutoInterstitial(trigger, playedSecs, { ...context, enabled, exitAd });
  }

  function close(): void {
    isOpen = false;
    // An ad that never told of its end must not lie over the next game.
    giveFrontBack();
    exitAd?.dispose();
    exitAd = null;
  }

  return {
    context,
    policy,
    /** Prepares an ad for the way out. The result ends all that is still to come. */
    open(): () => void {
      isOpen = true;
      const isDue = context.interstitialEnabled && policy.group === 'treatment';
      const timer = isDue
        ? setTimeout(() => (exitAd ??= preloadInterstitial()), EXIT_AD_DELAY_MS)
        : undefined;
      return () => {
        clearTimeout(timer);
        close();
      };
    },
    endRound: () => showOwn('game_end', 0),
    leave: (playedSecs: number) => showOwn('exit', playedSecs),
    close,
  };
}
