/*
 * Decides at a game's end or exit whether to show an interstitial, starts it and reports the
 * outcome. hostAutoInterstitial returns its decision at once, while the showing runs on in the
 * background and records itself with the policy only if the ad was seen. Each call leads to one
 * report: straight away for a refusal, after the ad is over for a showing. An exit uses only the
 * ad that was loaded beforehand; a game's end loads one on the spot.
 */
import { clock } from '@/data/clock';
import type { track } from '@/data/telemetry/telemetry';

import type { AdCoords } from './adImpressions';
import {
  refuse,
  type AdsPolicy,
  type InterstitialDecision,
  type InterstitialRefusal,
} from './adsPolicy';
import type { InterstitialHandle, InterstitialResult } from './interstitials';

/** Interstitials that the app shows by itself, when a game ends or is left. */

export const EXIT_MIN_PLAY_SECS = 60;

export type HostInterstitialContext = {
  gameKey: string;
  os: 'android' | 'ios' | 'web';
  policy: AdsPolicy;
  /** Whether the brand shows interstitials. */
  enabled: boolean;
  showInterstitial(coords: AdCoords): Promise<InterstitialResult>;
  /** Preloaded while the game ran. */
  exitAd?: InterstitialHandle | null;
  track: typeof track;
  /**
   * Used for the exit's pause and the session name. The policy records a showing by its own clock,
   * so the two should tell the same time.
   */
  now?: () => number;
};

type HostInterstitialDecision = InterstitialDecision<
  InterstitialRefusal | 'unavailable' | 'brand_off' | 'not_ready'
>;

export function decideExitInterstitial(
  policy: AdsPolicy,
  playedSecs: number,
  now?: () => number,
): InterstitialDecision {
  if (policy.group === 'control') return refuse('ab_control');
  // Written as a negation so that NaN is refused too; 59 seconds are too few and 60 are enough.
  if (!(playedSecs >= EXIT_MIN_PLAY_SECS)) return refuse('short_session');
  const decision = policy.decideInterstitialIgnoringLevel(now);
  return decision.allow ? { allow: true, reason: 'ok' } : decision;
}

/** Shows an interstitial if one is due, without making the caller wait for it. */
export function hostAutoInterstitial(
  trigger: 'exit' | 'game_end',
  playedSecs: number,
  context: HostInterstitialContext,
): HostInterstitialDecision {
  const { gameKey, policy, exitAd, now = clock.now } = context;

  function report(shown: boolean, outcome: string): void {
    try {
      context.track('ads_interstitial_decision', {
        game: gameKey,
        ab_group: policy.group,
        shown,
        reason: `${trigger}:${outcome}`,
        level: policy.observedLevel,
      });
    } catch {
      // The game goes on, told of or not.
    }
  }
  // The type parameter keeps the exact reason, so the result fits the decision type.
  function refuseAndReport<Refusal extends string>(reason: Refusal) {
    report(false, reason);
    return refuse(reason);
  }
  async function showAndReport(show: HostInterstitialContext['showInterstitial']): Promise<void> {
    const session = `${gameKey}:${trigger}_${now().toString(36)}`;
    const result = await show({ session, abGroup: policy.group });
    // Recording an unseen ad would start the 90-second pause for nothing.
    if (result.shown) policy.recordInterstitialShown();
    report(result.shown, result.shown ? 'shown' : result.reason);
  }

  if (context.os === 'web') return refuseAndReport('unavailable');
  if (!context.enabled) {
    // The preloaded ad won't be used, so it is given up here.
    exitAd?.dispose();
    return refuseAndReport('brand_off');
  }
  const isExit = trigger === 'exit';
  // The level gate holds only at a game's end; an exit asks for a minimum of play instead.
  const decision = isExit
    ? decideExitInterstitial(policy, playedSecs, now)
    : policy.decideInterstitial();
  if (!decision.allow) return refuseAndReport(decision.reason);
  // Loading now would keep the leaving player waiting, so an ad that isn't ready is dropped.
  if (isExit && !exitAd?.loaded) {
    exitAd?.dispose();
    return refuseAndReport('not_ready');
  }
  // An async function runs at once up to its first await, so exitAd.show has been called before
  // this returns. The caller may then dispose of the handle without losing the ad.
  void showAndReport((coords) =>
    isExit && exitAd ? exitAd.show(coords) : context.showInterstitial(coords),
  );
  // Says that a showing was started; whether the ad was seen is known only from the later report.
  return { allow: true, reason: 'ok' };
}
