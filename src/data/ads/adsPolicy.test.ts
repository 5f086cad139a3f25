/*
 * Checks the pacing rules against a store held in memory and a clock that the tests move by hand.
 * Policies made by policyOf share that store, so two of them with different game keys show which
 * limits hold across games and which belong to one game or one policy object.
 */
import { abGroupFor, AdsPolicy, observeGamePixel, type AdsGroup } from './adsPolicy';

/**
 * Built from local time, since the daily cap goes by the local day; month 2 is March.
 */
const NOON = new Date(2026, 2, 7, 12).getTime();

const stored = new Map<string, string>();
const store = {
  get: (key: string) => stored.get(key),
  set: (k: string, v: string) => void stored.set(k, v),
};
let now = NOON;
const policyOf = (gameKey = 'king', group: AdsGroup = 'treatment') =>
  new AdsPolicy(store, group, () => now, gameKey);

beforeEach(() => {
  stored.clear();
  now = NOON;
});

const endLevels = (policy: AdsPolicy, times: number) => {
  for (let n = 0; n < times; n += 1) policy.observeGameEvent('level_end');
};

test('an interstitial needs five ended levels and a pause since that of any game', () => {
  // Pins the hash: another experiment name or hash function could move players between groups.
  expect(abGroupFor('abc')).toBe('control');
  expect(policyOf('king', 'control').decideInterstitial()).toEqual({
    allow: false,
    reason: 'ab_control',
  });
  const policy = policyOf();
  endLevels(policy, 4);
  expect(policy.decideInterstitial()).toEqual({ allow: false, reason: 'level_gate' });
  endLevels(policy, 1);
  expect(policy.decideInterstitial()).toEqual({ allow: true });

  // Another game's interstitial starts the pause for this one too.
  policyOf('other').recordInterstitialShown();
  // One millisecond short of the 90,000 is still refused; exactly 90,000 is enough.
  now += 89_999;
  expect(policy.decideInterstitial()).toEqual({ allow: false, reason: 'cooldown' });
  now += 1;
  expect(policy.decideInterstitial()).toEqual({ allow: true });

  policyOf('other').recordInterstitialShown();
  // The clock is set back a day, so the last showing lies in the future. That must not block ads
  // until the clock catches up.
  now -= 86_400_000;
  expect(policy.decideInterstitial()).toEqual({ allow: true });

  // A dismissed rewarded ad also holds interstitials back until the next level starts.
  policy.recordRewarded(false);
  expect(policy.decideInterstitial()).toEqual({ allow: false, reason: 'rewarded_this_round' });
  policy.observeGameEvent('level_start');
  expect(policy.decideInterstitial()).toEqual({ allow: true });
});

test('five earned rewarded ads are enough for a day', () => {
  const policy = policyOf();
  for (let n = 0; n < 5; n += 1) {
    expect(policyOf('other').canShowRewarded()).toBe(true);
    // Dismissed ads don't use up the cap: ten are recorded here and five count.
    policy.recordRewarded(false);
    policy.recordRewarded(true);
  }
  expect(policyOf('other').canShowRewarded()).toBe(false);
  expect(stored.get('ads.rewarded.daily')).toBe('{"day":"2026-03-07","n":5}');
  // Midnight of the next day; the stored count is still there but its day no longer matches.
  now = new Date(2026, 2, 8).getTime();
  expect(policy.canShowRewarded()).toBe(true);
});

test('damaged counts start again', () => {
  stored.set('ads.levelEnds.king', 'x');
  stored.set('ads.interstitial.lastShownAt', 'x');
  // The day is right but the count is a string, so it is read as 0.
  stored.set('ads.rewarded.daily', '{"day":"2026-03-07","n":"5"}');
  const policy = policyOf();
  endLevels(policy, 1);
  expect(stored.get('ads.levelEnds.king')).toBe('1');
  expect(policy.decideInterstitialIgnoringLevel()).toEqual({ allow: true });
  expect(policy.rewardedViewsToday()).toBe(0);
});

// A lost level counts as ended; a start doesn't, and a pixel of the whole game is ignored.
test.each([
  ['Level', 'Lose', true, 1],
  ['Round', 'Start', false, 0],
  ['Game', 'Win', false, 0],
])('the pixel %s/%s', (eventSubType, eventAction, hasEnded, levels) => {
  const policy = policyOf();
  expect(observeGamePixel(policy, { eventSubType, eventAction })).toBe(hasEnded);
  expect(policy.observedLevel).toBe(levels);
});
