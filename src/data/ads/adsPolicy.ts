/*
 * Decides whether an interstitial or a rewarded ad may come now. Game events and shown ads are
 * written down through observeGameEvent, observeGamePixel and the record methods, and the decide
 * and canShow methods read them back. Level ends are stored per game, while the last interstitial
 * and the day's earned ads are stored once for all games; only rewardedThisRound lives in the
 * object. Deciding changes nothing, so a caller must record a showing itself or the limits won't
 * move.
 */
import { ageMs, clock } from '@/data/clock';
import { fnv1a32 } from '@/data/experiments/bucketing';
import { isRecord, parseJson } from '@/data/http/jsonFields';
import { localDay } from '@/data/localDay';
import { KV_KEYS } from '@/data/storage/kvKeys';
import type { PixelKey } from '@/data/telemetry/eventDef';

/** How often ads may come: across all games and launches, except for what holds for one round. */

export const INTERSTITIAL_EXPERIMENT = 'iaa_interstitial_v1';
export const INTERSTITIAL_MIN_LEVEL = 5;
export const INTERSTITIAL_MIN_INTERVAL_MS = 90_000;
export const REWARDED_DAILY_CAP = 5;

/** Whether the build gives no rewards for ads at all. */
export const AD_EARN_GEMS_HIDDEN: boolean = false;

export type AdsGroup = 'control' | 'treatment';

export type InterstitialRefusal =
  'ab_control' | 'level_gate' | 'cooldown' | 'rewarded_this_round' | 'short_session';

/**
 * Callers with refusals of their own can widen the type parameter.
 */
export type InterstitialDecision<Refusal = InterstitialRefusal> =
  { allow: true; reason?: 'ok' } | { allow: false; reason: Refusal };

export type AdsPolicyStore = {
  get(key: string): string | undefined;
  set(key: string, text: string): void;
};

/**
 * The same id lands in the same group each time, and another experiment name shuffles the groups
 * anew.
 */
export const abGroupFor = (id: string, experiment = INTERSTITIAL_EXPERIMENT): AdsGroup =>
  fnv1a32(`${experiment}:${id}`) % 2 === 1 ? 'control' : 'treatment';

/**
 * The const assertion keeps allow as the literal false, by which the decision type is told apart.
 */
export const refuse = <Refusal>(reason: Refusal) => ({ allow: false, reason }) as const;

/** The pacing of one open game page. */
export class AdsPolicy {
  private readonly levelKey: string;
  /** Also after a rewarded ad that was dismissed. */
  private rewardedThisRound = false;

  constructor(
    private readonly store: AdsPolicyStore,
    readonly group: AdsGroup,
    private readonly now: () => number = clock.now,
    gameKey = '_',
  ) {
    this.levelKey = `${KV_KEYS.adsLevelEndsPrefix}.${gameKey}`;
  }

  observeGameEvent(name: string): void {
    // A new level lifts the block that a rewarded ad set in the round before.
    if (name === 'level_start') this.rewardedThisRound = false;
    if (name === 'level_end') this.store.set(this.levelKey, String(this.observedLevel + 1));
  }

  /** How many levels of the game have ended on this device. */
  get observedLevel(): number {
    // A missing or damaged count becomes NaN and is read as 0; '3.7' gives 3 and '-2' gives 0.
    const stored = Number(this.store.get(this.levelKey));
    return Number.isFinite(stored) ? Math.max(0, Math.floor(stored)) : 0;
  }

  decideInterstitial(): InterstitialDecision {
    if (this.group === 'control') return refuse('ab_control');
    // Four ended levels refuse and the fifth opens the gate.
    if (this.observedLevel < INTERSTITIAL_MIN_LEVEL) return refuse('level_gate');
    return this.decideInterstitialIgnoringLevel();
  }

  decideInterstitialIgnoringLevel(now = this.now): InterstitialDecision {
    // Checked here as well, because callers may come straight to this method.
    if (this.group === 'control') return refuse('ab_control');
    const lastShownAt = Number(this.store.get(KV_KEYS.adsLastInterstitial));
    // A missing or damaged time counts as no earlier interstitial, so it can't block ads.
    const isKnown = Number.isFinite(lastShownAt) && lastShownAt > 0;
    if (isKnown && ageMs(lastShownAt, now()) < INTERSTITIAL_MIN_INTERVAL_MS)
      return refuse('cooldown');
    return this.rewardedThisRound ? refuse('rewarded_this_round') : { allow: true };
  }

  recordInterstitialShown(): void {
    this.store.set(KV_KEYS.adsLastInterstitial, String(this.now()));
  }

  /** The rewarded ads of today that were earned. */
  readDaily(): { day: string; n: number } {
    const day = localDay(this.now());
    const stored = parseJson(this.store.get(KV_KEYS.adsRewardedToday) ?? '');
    const isToday = isRecord(stored) && stored.day === day;
    // Yesterday's count, a negative one or one that isn't a number starts again at 0.
    const n = isToday && typeof stored.n === 'number' && stored.n >= 0 ? stored.n : 0;
    return { day, n };
  }

  /**
   * An arrow property keeps its this when it is handed over as a plain callback.
   */
  rewardedViewsToday = (): number => this.readDaily().n;

  canShowRewarded = (): boolean => this.rewardedViewsToday() < REWARDED_DAILY_CAP;

  recordRewarded(earned: boolean): void {
    // Set before the early return, so that a dismissed ad holds back interstitials too.
    this.rewardedThisRound = true;
    if (!earned) return;
    // Read again at the moment of writing: the first ad earned after midnight is stored as 1 under
    // the new day.
    const { day, n } = this.readDaily();
    this.store.set(KV_KEYS.adsRewardedToday, JSON.stringify({ day, n: n + 1 }));
  }
}

/** Lets the policy hear of a round or a level; true when one has ended. */
export function observeGamePixel(
  policy: AdsPolicy,
  { eventSubType, eventAction }: Pick<PixelKey, 'eventSubType' | 'eventAction'>,
): boolean {
  // Rounds and levels feed the same counter, so a won round moves the level gate as well.
  if (eventSubType !== 'Round' && eventSubType !== 'Level') return false;
  const hasEnded = ['Win', 'Lose', 'Quit'].includes(eventAction);
  if (hasEnded) policy.observeGameEvent('level_end');
  if (eventAction === 'Start') policy.observeGameEvent('level_start');
  return hasEnded;
}
