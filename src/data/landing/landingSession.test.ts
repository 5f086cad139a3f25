/*
 * Drives the landing session through its exported calls under a fake clock and judges it by the
 * telemetry it sends. A mocked fetch turns each request into a record of its query parameters. The
 * session outlives a test, so the setup clears what the one before left.
 */
import { GENERATED_ENV } from '@/data/build/env';
import { installAppLifecycle } from '@/data/signals/appLifecycle';
import { resetNativeColdStartCache } from '@/data/telemetry/coldStart';
import { setFakeAppState } from '@/platform/fakes/appState';
import { fakeProcessMarks } from '@/platform/fakes/processMarks';

import {
  activeLandingFor,
  endLandingsInBackground,
  installLandingSession,
  landingAlreadyPlaying,
  landingBegin,
  landingCover,
  landingExit,
  landingFirstFrame,
  landingGamePlayable,
  landingPrefetchEnd,
  landingPrefetchStart,
  landingProbePlayable,
  landingRouted,
  landingWebviewNav,
  resumeState,
  withLandingParams,
} from './landingSession';

const GAME = 'live-a';
const START_MS = 1_700_000_000_000;
/**
 * Values come from a query, so numbers and flags are compared as text.
 */
let pixels: Record<string, string>[] = [];

beforeEach(() => {
  jest.useFakeTimers({ now: START_MS });
  Object.assign(GENERATED_ENV, { pixelEndpoint: 'https://pixel.test/p' });
  // Nothing is awaited before the push, so a pixel is in the list as soon as fetch is called.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (input) => {
    pixels.push(Object.fromEntries(new URL(String(input)).searchParams));
    return new Response();
  });
  // Whatever this call reports about an earlier landing lands in the list, so the list is emptied
  // after it and not before.
  landingAlreadyPlaying();
  pixels = [];
});
afterEach(() => {
  fakeProcessMarks.current = null;
  // The process marks are read once and kept; without the reset a later test would see those of an
  // earlier one.
  resetNativeColdStartCache();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const wait = (ms: number) => jest.advanceTimersByTime(ms);
const reports = (action: string) => pixels.filter(({ eventAction }) => eventAction === action);

/**
 * Takes a landing through link and route, after which it belongs to the given game.
 */
function landOn(game: string) {
  landingBegin('a', 'hot');
  landingRouted('a', game, 'param_resume');
}

test('tells every stage once, with the time since the one before', () => {
  landingBegin('a', 'hot');
  landingPrefetchStart(GAME);
  wait(10);
  landingRouted('a', GAME, 'param_resume');
  // The landing belongs to another game, so this adds no stage.
  landingCover('live-b');
  landingCover(GAME);
  landingWebviewNav(GAME);
  wait(90);
  landingPrefetchEnd(GAME, { ok: true, source: 'manifest', urls: 2, bytes: 9 });
  // Stamped 50 ms after the start, but prefetch_end came at 100. The stage is therefore reported
  // at 100 with a segment of 0, and the repeat below adds nothing.
  landingFirstFrame(GAME, 'raf', START_MS + 50);
  landingFirstFrame(GAME, 'raf');
  expect(reports('Stage').map((p) => [p.stage, p.t_ms, p.seg_ms, p.Nums])).toEqual([
    ['link', '0', '0', '0'],
    ['prefetch_start', '0', '0', '0'],
    ['route', '10', '10', '10'],
    ['cover', '10', '0', '0'],
    ['webview_nav', '10', '0', '0'],
    ['prefetch_end', '100', '90', '90'],
    // Not before the stage that came last.
    ['first_frame', '100', '0', '0'],
  ]);
});

test('what the game says within three seconds goes before what its page looks like', () => {
  landOn(GAME);
  wait(500);
  landingProbePlayable(GAME, 'center_canvas');
  wait(2000);
  // The probe's finding from 500 ms is still held back when the game speaks at 2500. The one
  // report takes its time from the game and, as the game names no criterion, that of the probe.
  landingGamePlayable(GAME, '');
  wait(200_000);
  const common = { probe_ttp_ms: '500', criterion: 'center_canvas', late: 'false' };
  expect(reports('Playable')).toEqual([
    expect.objectContaining({ ...common, via: 'game', ttp_ms: '2500', param4: 'b3_2-3s' }),
  ]);

  landOn(GAME);
  // The three seconds run from this call, not from the time it is given. The report goes out at
  // 3000 ms, yet its ttp_ms is the 500 that the probe named.
  landingProbePlayable(GAME, 'center_canvas', Date.now() + 500);
  wait(2999);
  expect(reports('Playable')).toHaveLength(1);
  wait(1);
  expect(reports('Playable')[1]).toMatchObject({ ...common, via: 'probe', ttp_ms: '500' });
  expect(reports('Abandon')).toEqual([]);
});

// The extra times count from the time-out at 20 s. A silent landing is kept for 120 s more, so it
// ends 140 s after its link.
test.each([
  ['playable at 25 s', 5000, () => landingGamePlayable(GAME, 'x'), ['true']],
  ['left at 30 s', 10_000, () => landingExit(GAME), []],
  ['silent', 119_999, () => {}, []],
])('a landing that timed out and is then %s', (_name, laterMs, end, late) => {
  landOn(GAME);
  wait(19_999);
  expect(reports('Abandon')).toEqual([]);
  wait(1);
  expect(reports('Abandon')).toMatchObject([{ reason: 'timeout', stage: 'route' }]);
  wait(laterMs);
  expect(activeLandingFor(GAME)).not.toBeNull();
  end();
  wait(1);
  expect(activeLandingFor(GAME)).toBeNull();
  // The landing is over by now, so this must not add a playable report.
  landingGamePlayable(GAME, '');
  expect(reports('Playable').map((pixel) => pixel.late)).toEqual(late);
  // The time-out stays the one abandon report, even when the player leaves afterwards.
  expect(reports('Abandon')).toHaveLength(1);
});

test('another link, and leaving the app, end the landing', () => {
  // Undone at the end of the test, so that these listeners do not act in later ones.
  const undos = [installLandingSession(), endLandingsInBackground(), installAppLifecycle()];
  landOn(GAME);
  // The second link ends the first landing as "replaced"; going to the background then ends the
  // second.
  landOn('live-b');
  setFakeAppState('background');
  expect(reports('Abandon').map(({ reason }) => reason)).toEqual(['replaced', 'background']);

  setFakeAppState('active');
  // The limit itself still counts as warm: 3000 ms after the return is "warm", 3001 is "hot".
  wait(3000);
  expect(resumeState()).toBe('warm');
  wait(1);
  expect(resumeState()).toBe('hot');
  undos.forEach((undo) => undo());
});

// The process start is the zero only for a cold landing, when it lies before the link by less than
// 120,000 ms. Otherwise the link is the zero and link_ms is 0.
test.each([
  ['cold_reopen', 119_999, 'process_start', '119999'],
  ['cold_reopen', 120_000, 'link', '0'],
  ['cold_reopen', -1, 'link', '0'],
  ['hot', 10, 'link', '0'],
] as const)(
  'a %s link %i ms after the process began counts from "%s"',
  (state, ageMs, zero, linkMs) => {
    // An age of -1 puts the process start 1 ms after the link.
    const nativeStartEpochMs = START_MS - ageMs;
    // The marks are read once, and tell only of what is past.
    jest.setSystemTime(Math.max(START_MS, nativeStartEpochMs));
    fakeProcessMarks.current = { nativeStartEpochMs, zeroPoint: 'process_start' };
    // The link time is passed in, since the clock may already stand 1 ms later.
    landingBegin('a', state, START_MS);
    expect(reports('Stage')).toMatchObject([{ zero_point: zero, link_ms: linkMs }]);
  },
);

test('a measuring that fails is reported and harms nobody', () => {
  // Beginning a landing draws a random number, so this makes it fail midway. The error must come
  // out as a pixel and not reach the caller.
  jest.spyOn(Math, 'random').mockImplementationOnce(() => {
    throw new RangeError('no chance');
  });
  landingBegin('a', 'hot');
  expect(pixels.map((p) => [p.where, p.err_name, p.err_msg])).toEqual([
    ['begin', 'RangeError', 'no chance'],
  ]);
});

test('the page is told its landing before the fragment, and never twice', () => {
  landOn(GAME);
  const landing = activeLandingFor(GAME);
  if (!landing) throw new Error('there is no landing');
  const address = withLandingParams('https://play-a.gw.test/?a=1#top', landing);
  const told = `lsid=${landing.sid}&lt0=${START_MS}&lst=hot`;
  expect(address).toBe(`https://play-a.gw.test/?a=1&${told}#top`);
  // An address that already names a landing stays as it is, even for another session id.
  expect(withLandingParams(address, { ...landing, sid: 'other' })).toBe(address);
  expect(activeLandingFor('live-b')).toBeNull();
});
