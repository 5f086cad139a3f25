import {
  abGroupFor,
  AdsPolicy,
  hostAutoInterstitial,
  observeGamePixel,
  type AdsGroup,
  type HostInterstitialContext,
} from './adsPolicy';
import type { InterstitialHandle, InterstitialResult } from './interstitials';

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

  policyOf('other').recordInterstitialShown();
  now += 89_999;
  expect(policy.decideInterstitial()).toEqual({ allow: false, reason: 'cooldown' });
  now += 1;
  expect(policy.decideInterstitial()).toEqual({ allow: true });

  policy.recordRewarded(false);
  expect(policy.decideInterstitial()).toEqual({ allow: false, reason: 'rewarded_this_round' });
  policy.observeGameEvent('level_start');
  expect(policy.decideInterstitial()).toEqual({ allow: true });
});

test('five earned rewarded ads are enough for a day', () => {
  const policy = policyOf();
  for (let n = 0; n < 5; n += 1) {
    expect(policyOf('other').canShowRewarded()).toBe(true);
    policy.recordRewarded(false);
    policy.recordRewarded(true);
  }
  expect(policyOf('other').canShowRewarded()).toBe(false);
  expect(stored.get('ads.rewarded.daily')).toBe('{"day":"2026-03-07","n":5}');
  now = new Date(2026, 2, 8).getTime();
  expect(policy.canShowRewarded()).toBe(true);
});

test('damaged counts start again', () => {
  stored.set('ads.levelEnds.king', 'x');
  stored.set('ads.interstitial.lastShownAt', 'x');
  stored.set('ads.rewarded.daily', '{"day":"2026-03-07","n":"5"}');
  const policy = policyOf();
  endLevels(policy, 1);
  expect(stored.get('ads.levelEnds.king')).toBe('1');
  expect(policy.decideInterstitialIgnoringLevel()).toEqual({ allow: true });
  expect(policy.rewardedViewsToday()).toBe(0);
});

test.each([
  ['Level', 'Lose', true, 1],
  ['Round', 'Start', false, 0],
  ['Game', 'Win', false, 0],
])('the pixel %s/%s', (eventSubType, eventAction, hasEnded, levels) => {
  const policy = policyOf();
  expect(observeGamePixel(policy, { eventSubType, eventAction })).toBe(hasEnded);
  expect(policy.observedLevel).toBe(levels);
});

function hostContext(more: Partial<HostInterstitialContext> = {}) {
  const reports: unknown[] = [];
  const context: HostInterstitialContext = {
    gameKey: 'king',
    os: 'android',
    policy: policyOf(),
    enabled: true,
    showInterstitial: async () => ({ shown: true }),
    track: (_event, props) => void reports.push([props?.shown, props?.reason]),
    now: () => now,
    ...more,
  };
  return { context, reports };
}

const exitAd = (loaded: boolean, result: InterstitialResult = { shown: true }) => ({
  loaded,
  ready: Promise.resolve(loaded),
  dispose: jest.fn(),
  show: jest.fn<Promise<InterstitialResult>, Parameters<InterstitialHandle['show']>>(
    async () => result,
  ),
});

test.each<[string, number, Partial<HostInterstitialContext>, string]>([
  ['a brand without interstitials', 60, { enabled: false }, 'brand_off'],
  ['a browser', 60, { os: 'web' }, 'unavailable'],
  ['too short a game', 59, {}, 'short_session'],
  ['no ad at hand', 60, {}, 'not_ready'],
])('no interstitial at exit: %s', (_why, seconds, more, reason) => {
  const ad = exitAd(false);
  const { context, reports } = hostContext({ exitAd: ad, ...more });
  expect(hostAutoInterstitial('exit', seconds, context)).toEqual({ allow: false, reason });
  expect(reports).toEqual([[false, `exit:${reason}`]]);
  expect(ad.dispose).toHaveBeenCalledTimes(['brand_off', 'not_ready'].includes(reason) ? 1 : 0);
});

test('an interstitial at exit is shown without waiting, and only one that was seen counts', async () => {
  const unseen = hostContext({ exitAd: exitAd(true, { shown: false, reason: 'not_opened' }) });
  expect(hostAutoInterstitial('exit', 60, unseen.context)).toEqual({ allow: true, reason: 'ok' });
  expect(unseen.reports).toEqual([]);
  await Promise.resolve();
  await Promise.resolve();
  expect(unseen.reports).toEqual([[false, 'exit:not_opened']]);
  expect(stored.size).toBe(0);

  const ad = exitAd(true);
  const seen = hostContext({ exitAd: ad });
  hostAutoInterstitial('exit', 60, seen.context);
  await Promise.resolve();
  await Promise.resolve();
  expect(seen.reports).toEqual([[true, 'exit:shown']]);
  expect(ad.show).toHaveBeenCalledWith({
    session: `king:exit_${NOON.toString(36)}`,
    abGroup: 'treatment',
  });
  expect(stored.get('ads.interstitial.lastShownAt')).toBe(String(NOON));
});
