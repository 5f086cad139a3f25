/*
 * Checks which game a link, an ad or a campaign opens, once for a fresh install and once for the
 * running app. Each group mounts its hook alone, feeds it through fake links, a fake attribution
 * SDK and the key-value store, and looks at onOpen, the tracked events and the stored flags. Time
 * is faked, so waiting happens only through pass. Unmounting and calling start again plays the
 * next launch, as the store keeps its content within a test.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Image } from 'react-native';

import { initAdjustAttribution } from '@/data/attribution/adjustAttribution';
import { GENERATED_ENV } from '@/data/build/env';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeGameByKey } from '@/data/games/arcadeGameByKey';
import { fakeGame } from '@/data/games/fakeGame';
import { landingOnlyGames, liveFeedFresh } from '@/data/games/liveGames';
import { installLandingLinks } from '@/data/landing/landingLinks';
import { countLaunch } from '@/data/storage/countLaunch';
import { KV_KEYS, kvDelete, kvGet, kvSetJson } from '@/data/storage/kv';
import { track } from '@/data/telemetry/telemetry';
import { fakeAttribution, makeFakeAttributionSdk } from '@/platform/fakes/attributionSdk';
import { fakeLinks, openFakeLink } from '@/platform/fakes/links';

import { initialRootState, nextRootState, type RootState } from '../rootState';
import { useFirstOpenLanding } from './useFirstOpenLanding';
import { useLandingRouting } from './useLandingRouting';

// The rest of the brand stays real; only the Android token is replaced.
jest.mock('@/data/build/brand.gen', () => ({
  ...jest.requireActual('@/data/build/brand.gen'),
  ADJUST_APP_TOKEN_ANDROID: 'abcdefgh1234',
}));
jest.mock('@/data/telemetry/telemetry', () => ({ track: jest.fn(), flushTelemetry: jest.fn() }));
jest.mock('@/data/games/gamePreload', () => ({ prefetchLandingGame: jest.fn() }));
// Lookups by key in the live list find nothing, so a game found by key in these tests must come
// from somewhere else.
jest.mock('@/data/games/liveGames', () => ({
  landingOnlyGames: jest.fn(() => []),
  liveFeedFresh: jest.fn(() => false),
  liveGameByKey: () => undefined,
}));

const serpent = fakeGame('neon-serpent', { landingKeys: ['serpent'] });
const stack = fakeGame('sky-stack', { landingKeys: ['stack'] });
/**
 * Left out of the listed games on purpose: it can be reached only through landingOnlyGames.
 */
const crown = fakeGame('crown-run', { landingKeys: ['crown'] });
const listed = [serpent, stack];

const onOpen = jest.fn();
/**
 * Does nothing until the first start, so it can be called at any time.
 */
let uninstall = () => {};
/**
 * The timers run inside act, so state that they set is rendered before the test goes on.
 */
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
/**
 * The properties of the landing events alone, in order; other tracked events are dropped.
 */
const openings = () =>
  jest
    .mocked(track)
    .mock.calls.flatMap(([name, props]) => (name === 'arcade_landing_open' ? [props] : []));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  jest.spyOn(console, 'log').mockImplementation(() => {});
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
  // clearAllMocks forgets calls but keeps return values. Without these two lines, a test that made
  // the feed fresh would change the ones after it.
  jest.mocked(landingOnlyGames).mockReturnValue([crown]);
  jest.mocked(liveFeedFresh).mockReturnValue(false);
  fakeLinks.launchAddress = null;
  // These records outlive a test. Left in place, an earlier landing would count as decided and the
  // next test would open nothing.
  kvDelete(KV_KEYS.arcadeLandingDone);
  kvDelete(KV_KEYS.arcadeUndecided);
  kvDelete(KV_KEYS.adjustDeferredLink);
});
afterEach(() => {
  uninstall();
  jest.useRealTimers();
});

describe('the first open of an install', () => {
  // Removes the previous link handling before installing it anew, so that two installations never
  // listen at once. A test sets the launch address before it calls this.
  const start = (games: ArcadeGame[]) => {
    uninstall();
    uninstall = installLandingLinks();
    return renderHook(
      (props: { games: ArcadeGame[]; atStart: boolean }) =>
        useFirstOpenLanding({ ...props, onOpen }),
      { initialProps: { games, atStart: true } },
    );
  };
  const isDone = () => kvGet(KV_KEYS.arcadeLandingDone) === '1';

  // One fake SDK serves the whole group, since attribution is initialised just once. Its
  // reportLink delivers the ad's own link.
  const ads = makeFakeAttributionSdk();
  const followAd = () => act(async () => ads.reportLink('vzk://arcade?landing=stack'));
  beforeAll(() => {
    fakeAttribution.sdk = ads.sdk;
    initAdjustAttribution();
  });

  test('the link that launched the app opens its game, once', async () => {
    fakeLinks.launchAddress = 'vzk://arcade?landing=serpent';
    const home = await start(listed);
    expect(onOpen.mock.calls).toEqual([[serpent]]);
    expect(openings()).toEqual([{ slug: 'neon-serpent', field: 'param', key: 'serpent' }]);
    await home.unmount();
    // The launch address is still set, so only the stored decision keeps the game from opening a
    // second time.
    await start(listed);
    await pass(2000);
    expect(onOpen).toHaveBeenCalledTimes(1);
  });

  test('a game that only links reach is kept for the screen that shows it', async () => {
    fakeLinks.launchAddress = 'vzk://arcade?l=crown';
    await start(listed);
    expect(onOpen).toHaveBeenCalledWith(crown);
    // The game is not in the list and the live lookup is mocked to find nothing, so it is found
    // only because the hook pinned it before opening.
    expect(arcadeGameByKey(crown.key)).toBe(crown);
  });

  // With neither link nor campaign the hook waits until its time is up. The two steps pin the
  // limit at exactly 2000 ms.
  test('without any hint nothing opens, and the time is up after two seconds', async () => {
    await start(listed);
    await pass(1999);
    expect(isDone()).toBe(false);
    await pass(1);
    expect(isDone()).toBe(true);
    expect(onOpen).not.toHaveBeenCalled();
  });

  test('an unknown link waits for a fresh list', async () => {
    fakeLinks.launchAddress = 'vzk://arcade?l=newest';
    const home = await start(listed);
    await pass(1000);
    expect(isDone()).toBe(false);
    const newest = fakeGame('newest');
    // A changed mock doesn't run the hook again; the new games array in the rerender does.
    jest.mocked(liveFeedFresh).mockReturnValue(true);
    await home.rerender({ games: [...listed, newest], atStart: true });
    expect(onOpen).toHaveBeenCalledWith(newest);
  });

  // After 5000 ms the first open is over, but the landing is still undecided, because the hook
  // returns before noting a choice while the player is at the start and no link is known. That is
  // what lets the late link through.
  test("an ad's own link, which comes late, opens its game once, as long as nothing is chosen", async () => {
    const home = await start(listed);
    await pass(5000);
    await followAd();
    expect(onOpen.mock.calls).toEqual([[stack]]);
    expect(openings()).toEqual([{ slug: 'sky-stack', field: 'param', key: 'stack' }]);
    await home.unmount();
    await start(listed);
    await followAd();
    expect(onOpen).toHaveBeenCalledTimes(1);
  });

  test('such a link opens nothing over what the player has chosen', async () => {
    const home = await start(listed);
    // Leaving the start notes the choice for good, so coming back to it doesn't make room for the
    // ad's link again.
    await home.rerender({ games: listed, atStart: false });
    await home.rerender({ games: listed, atStart: true });
    await followAd();
    expect(onOpen).not.toHaveBeenCalled();
  });

  // The key "stack" is found in "Summer STACK", whatever the case of the letters.
  test('the campaign names the game', async () => {
    kvSetJson('adjustAttribution.v1', { v: 1, attribution: { campaign: 'Summer STACK' } });
    await start(listed);
    await pass(0);
    expect(openings()).toEqual([{ slug: 'sky-stack', field: 'campaign', key: 'stack' }]);
    // beforeEach doesn't delete this record, so the test has to.
    kvDelete('adjustAttribution.v1');
  });

  test("a campaign that becomes known late doesn't replace what the player has chosen", async () => {
    const home = await start(listed);
    await home.rerender({ games: listed, atStart: false });
    // Done without any time passing: once the player has left the start there is nothing to wait
    // for.
    expect(isDone()).toBe(true);
    kvSetJson('adjustAttribution.v1', { v: 1, attribution: { campaign: 'Summer STACK' } });
    await home.unmount();
    await start(listed);
    await pass(2000);
    expect(onOpen).not.toHaveBeenCalled();
    kvDelete('adjustAttribution.v1');
  });

  // The first launch runs out of time with an empty list and leaves the landing undecided. The
  // ad's link then arrives while no hook is mounted and must be kept for the next launch.
  test("an ad's link waits for the list that knows its game, and for the next launch", async () => {
    const home = await start([]);
    await pass(2000);
    await home.unmount();
    countLaunch(KV_KEYS.vzkSessions);
    countLaunch(KV_KEYS.vzkSessions);
    await followAd();
    const next = await start([]);
    // No time limit runs after the first open, so even 5000 ms with an empty list don't use up the
    // link.
    await pass(5000);
    expect(onOpen).not.toHaveBeenCalled();
    await next.rerender({ games: listed, atStart: true });
    expect(onOpen.mock.calls).toEqual([[stack]]);
  });

  // The counted launches put the first open in the past, so the stored campaign is no longer asked
  // for and, without a link, nothing opens.
  test('the next launch goes by its link alone', async () => {
    countLaunch(KV_KEYS.vzkSessions);
    countLaunch(KV_KEYS.vzkSessions);
    kvSetJson('adjustAttribution.v1', { v: 1, attribution: { campaign: 'Summer STACK' } });
    await start(listed);
    await pass(2000);
    expect(onOpen).not.toHaveBeenCalled();
    kvDelete('adjustAttribution.v1');
  });
});

describe('a link into the running app', () => {
  const home = initialRootState('home');
  // Goes through the real state transition, so the tests don't depend on how the root state is
  // built.
  const playing = (game: ArcadeGame): RootState => nextRootState(home, { kind: 'opened', game });
  const start = (state: RootState) => {
    uninstall();
    uninstall = installLandingLinks();
    return renderHook(
      (props: { games: ArcadeGame[]; state: RootState }) => useLandingRouting({ ...props, onOpen }),
      { initialProps: { games: listed, state } },
    );
  };
  // Arrives after the hook is mounted, unlike a launch address.
  const follow = (slug: string) => act(async () => openFakeLink(`vzk://arcade?landing=${slug}`));

  test('opens its game, and again when it comes again', async () => {
    const root = await start(home);
    await follow('stack');
    // The copied array has the same games but a new identity, so effects that depend on the list
    // run again. A link that has been followed must not open its game a second time then.
    await root.rerender({ games: [...listed], state: playing(stack) });
    await root.rerender({ games: [...listed], state: home });
    expect(onOpen.mock.calls).toEqual([[stack]]);
    await follow('stack');
    expect(onOpen).toHaveBeenCalledTimes(2);
    expect(openings()[0]).toMatchObject({ slug: 'sky-stack', field: 'param_resume' });
  });

  // The game is already open, yet onOpen is still called, and the landing is tracked once.
  test('leads back to the game that it names', async () => {
    await start(playing(stack));
    await follow('stack');
    expect(onOpen.mock.calls).toEqual([[stack]]);
    expect(openings()).toHaveLength(1);
    expect(track).toHaveBeenCalledWith(
      'landing_playable',
      expect.objectContaining({ via: 'already_playing' }),
    );
  });

  // An old list may just not know the game yet, so a miss counts only when the feed is fresh.
  test('is held while the list is old, and given up for good with a fresh one', async () => {
    const root = await start(home);
    await follow('nothere');
    expect(track).not.toHaveBeenCalledWith('landing_abandon', expect.anything());
    jest.mocked(liveFeedFresh).mockReturnValue(true);
    await root.rerender({ games: [...listed], state: home });
    expect(track).toHaveBeenCalledWith(
      'landing_abandon',
      expect.objectContaining({ reason: 'route_miss' }),
    );
    // The game turns up after all, but the link has been given up and stays so.
    await root.rerender({ games: [fakeGame('nothere')], state: home });
    expect(onOpen).not.toHaveBeenCalled();
  });

  test('is given up when the player opens another game meanwhile', async () => {
    const root = await start(home);
    await follow('newest');
    // Opening another game drops the waiting link, so the list that finally has its game doesn't
    // pull the player away.
    await root.rerender({ games: listed, state: playing(stack) });
    await root.rerender({ games: [...listed, fakeGame('newest')], state: playing(stack) });
    expect(onOpen).not.toHaveBeenCalled();
  });
});
