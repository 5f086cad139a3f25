/*
 * Runs hostAutoInterstitial at a game's exit with a real policy over a store in memory, a fixed
 * clock and a fake preloaded ad. Each test compares three things: the decision returned at once,
 * the reports that were tracked and what happened to the ad or the store.
 */
import { AdsPolicy } from './adsPolicy';
import { hostAutoInterstitial, type HostInterstitialContext } from './hostInterstitials';
import type { InterstitialHandle, InterstitialResult } from './interstitials';

const NOON = new Date(2026, 2, 7, 12).getTime();

const stored = new Map<string, string>();
const store = {
  get: (key: string) => stored.get(key),
  set: (key: string, text: string) => void stored.set(key, text),
};

beforeEach(() => stored.clear());

function hostContext(more: Partial<HostInterstitialContext> = {}) {
  // Only the shown flag and the reason are kept, as pairs.
  const reports: unknown[] = [];
  const context: HostInterstitialContext = {
    gameKey: 'king',
    os: 'android',
    policy: new AdsPolicy(store, 'treatment', () => NOON, 'king'),
    enabled: true,
    showInterstitial: async () => ({ shown: true }),
    track: (_event, props: Record<string, unknown> = {}) =>
      void reports.push([props.shown, props.reason]),
    now: () => NOON,
    ...more,
  };
  return { context, reports };
}

/**
 * Stands in for a handle that has finished loading or has failed to; its show answers with the
 * given result.
 */
const exitAd = (loaded: boolean, result: InterstitialResult = { shown: true }) => ({
  loaded,
  ready: Promise.resolve(loaded),
  dispose: jest.fn(),
  show: jest.fn<Promise<InterstitialResult>, Parameters<InterstitialHandle['show']>>(
    async () => result,
  ),
});

// No levels are stored, and the exit still gets as far as not_ready, because the level gate
// doesn't apply there.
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
  // The ad is disposed of when interstitials are off or it isn't loaded. In a browser or after too
  // short a game it is left as it was.
  expect(ad.dispose).toHaveBeenCalledTimes(['brand_off', 'not_ready'].includes(reason) ? 1 : 0);
});

test('an interstitial at exit is shown without waiting, and only one that was seen counts', async () => {
  const unseen = hostContext({ exitAd: exitAd(true, { shown: false, reason: 'not_opened' }) });
  expect(hostAutoInterstitial('exit', 60, unseen.context)).toEqual({ allow: true, reason: 'ok' });
  // The decision is out before the ad has answered, so nothing is reported yet.
  expect(unseen.reports).toEqual([]);
  // Gives the awaited show and the report after it their turns.
  await Promise.resolve();
  await Promise.resolve();
  expect(unseen.reports).toEqual([[false, 'exit:not_opened']]);
  // An ad that never opened doesn't start the pause between interstitials.
  expect(stored.size).toBe(0);

  const ad = exitAd(true);
  const seen = hostContext({ exitAd: ad });
  hostAutoInterstitial('exit', 60, seen.context);
  await Promise.resolve();
  await Promise.resolve();
  expect(seen.reports).toEqual([[true, 'exit:shown']]);
  // The session is made of the game, the trigger and the time in base 36.
  expect(ad.show).toHaveBeenCalledWith({
    session: `king:exit_${NOON.toString(36)}`,
    abGroup: 'treatment',
  });
  // This key is read by the policies of all games.
  expect(stored.get('ads.interstitial.lastShownAt')).toBe(String(NOON));
});
