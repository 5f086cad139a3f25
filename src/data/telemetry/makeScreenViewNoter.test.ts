/*
 * Checks screen views, open marks and paint reports against a mocked track function, with only the
 * clock and the route name set by hand. The marks live in a map shared by the whole module, so it
 * is emptied before each test.
 */
import { makeScreenViewNoter } from './makeScreenViewNoter';
import { hasOpenStart, markOpenStart, resetOpenClock, takeOpenMs } from './openClock';
import { OPEN_PHASES, reportOpenPaint, SCREEN_OPEN_SURFACE, trackOpenPaint } from './openPaint';
import { track } from './telemetry';

jest.mock('./telemetry', () => ({ track: jest.fn() }));

const events = () => jest.mocked(track).mock.calls.splice(0);

beforeEach(() => {
  jest.useFakeTimers();
  resetOpenClock();
});
afterEach(() => void jest.useRealTimers());

test('each new screen is reported with the one before it and the time spent there', () => {
  let route: string | undefined;
  const note = makeScreenViewNoter(() => route);
  const show = (name: string, afterMs: number) => {
    jest.advanceTimersByTime(afterMs);
    route = name;
    note();
  };
  // No route is known yet, so this call reports nothing and the first real screen has no
  // predecessor.
  note();
  show('Arcade', 0);
  show('Arcade', 700);
  show('Account', 800);
  show('Arcade', 2500);
  // Arcade's dwell time is 700 + 800 = 1500: showing the same screen again neither reports it nor
  // restarts its time.
  expect(events()).toEqual([
    ['screen_view', { screen: 'Arcade' }],
    ['screen_view', { screen: 'Account', from_screen: 'Arcade', dwell_ms: 1500 }],
    ['screen_view', { screen: 'Arcade', from_screen: 'Account', dwell_ms: 2500 }],
  ]);
  expect(hasOpenStart(SCREEN_OPEN_SURFACE, 'Arcade')).toBe(true);
});

test('a mark is taken once, by its own key, within a minute', () => {
  const take = (key: string, afterMs: number) => {
    markOpenStart('search', { key: 'a', atMs: 1000 });
    return takeOpenMs('search', { key, nowMs: 1000 + afterMs });
  };
  // The limit of a minute is inclusive; one millisecond more, a negative span or another key gives
  // nothing.
  expect([take('a', 60_000), take('a', 60_001), take('a', -1), take('b', 5)]).toEqual([
    60_000,
    undefined,
    undefined,
    undefined,
  ]);
  // The last take asked for the wrong key, yet it removed the mark.
  expect(hasOpenStart('search')).toBe(false);
});

test('a paint is reported with its rounded duration, after a sign-in under two names', () => {
  markOpenStart('post_login', { atMs: 1000 });
  const paint = { surface: 'post_login', phase: OPEN_PHASES.postLoginPaint, nowMs: 1012.5 };
  expect([reportOpenPaint(paint), reportOpenPaint(paint)]).toEqual([true, false]);
  expect(trackOpenPaint({ phase: 'x', durationMs: NaN })).toBe(false);
  expect(events()).toEqual([
    ['startup_phase', { phase: 'session_ready_paint', duration_ms: 13 }],
    ['startup_phase', { phase: 'post_login_paint', duration_ms: 13 }],
  ]);
});
