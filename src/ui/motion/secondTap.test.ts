/*
 * Plays taps against a mocked clock to see which are ignored once something new has come up.
 */
import { clock } from '@/data/clock';

import { isSecondTap, noteNewView, REST_MS } from './secondTap';

type Tap = [atMs: number, x: number, ignored: boolean];

afterEach(() => jest.restoreAllMocks());

test.each<[string, Tap[]]>([
  [
    'a quick second tap and a third',
    [
      [150, 10, true],
      [300, 12, true],
    ],
  ],
  ['a tap elsewhere', [[150, 90, false]]],
  [
    'a tap after a rest',
    [
      [400, 10, false],
      [500, 10, false],
    ],
  ],
])('after a tap has opened something: %s', (_, taps) => {
  const now = jest.spyOn(clock, 'monotonic').mockReturnValue(10_000);
  // The module keeps its state between cases, and the clock jumps back here. The distant place of
  // this tap is what clears a rest still demanded by the case before.
  isSecondTap(500, 500);
  now.mockReturnValue(20_000);
  expect(isSecondTap(0, 0)).toBe(false);
  noteNewView();
  // A gap of exactly 400 already counts as a rest.
  for (const [atMs, x, ignored] of taps) {
    now.mockReturnValue(20_000 + atMs);
    expect(isSecondTap(x, 0)).toBe(ignored);
  }
});

test('a button that pays hears nothing before the thumb has rested', () => {
  const now = jest.spyOn(clock, 'monotonic').mockReturnValue(40_000);
  isSecondTap(0, 0);
  noteNewView(REST_MS);
  // The shorter demand must not lower the longer one.
  noteNewView();
  // Ignored taps restart the rest: the gaps are 600, 600 and 700, and only the last is long
  // enough.
  const taps = [600, 1200, 1900].map((afterMs) => {
    now.mockReturnValue(40_000 + afterMs);
    return isSecondTap(0, 0);
  });
  expect(taps).toEqual([true, true, false]);
});

test('two quick taps on what stays count both', () => {
  jest.spyOn(clock, 'monotonic').mockReturnValue(30_000);
  expect([isSecondTap(0, 0), isSecondTap(0, 0)]).toEqual([false, false]);
});
