/*
 * Checks the arithmetic of the swipe without gestures or rendering, mostly at the values where a
 * decision flips. A release is followed as the hook does it: offset to progress, progress and
 * velocity to a decision, and the way left to a duration. The last test covers the conditions
 * under which the swipe is on at all.
 */
import { androidSwipeBackEnabled } from './androidSwipeBack';
import {
  armCompensatedDelta,
  armModeForStart,
  interiorIntentLocked,
  settleDurationMs,
  shouldCompleteSwipeBack,
  swipeBackProgress,
} from './swipeGeometry';

// The width is 400. An offset of 200 is exactly half and completes, while a velocity of exactly
// 0.2 does not. At 60 with 1.2 the way left is 340, and 340 / 1.2 gives 283 ms; 120 / 0.2 would be
// 600 and is capped at 540. Past half, even a backward flick completes.
test.each([
  // offset, velocity, completes, milliseconds left
  [180, 0.1, false, 540],
  [200, 0, true, 540],
  [60, 1.2, true, 283],
  [120, 0.2, false, 540],
  [240, -2, true, 80],
  [100, -2, false, 50],
])('a release at %d with %d points per ms', (offset, velocity, completes, ms) => {
  const progress = swipeBackProgress(offset, 400, 'left');
  expect(shouldCompleteSwipeBack(progress, velocity, 'left')).toBe(completes);
  expect(settleDurationMs(completes ? 400 - offset : offset, velocity)).toBe(ms);
});

test('short ways settle at once', () => {
  expect(settleDurationMs(-5, 0)).toBe(0);
  expect(settleDurationMs(-300, -1)).toBe(300);
});

// From the right edge, leftward movement counts as positive: -50 of 400 is 0.125. A width of 0
// gives 0 instead of a division by zero.
test('both edges measure toward home', () => {
  expect(swipeBackProgress(-50, 400, 'right')).toBe(0.125);
  expect(swipeBackProgress(50, 0, 'left')).toBe(0);
  expect(shouldCompleteSwipeBack(0, -0.3, 'right')).toBe(true);
  expect(armModeForStart(360, 400, 'right', 'android')).toBe('edge');
  expect(armModeForStart(200, 400, 'right', 'android')).toBe('reject');
  expect(armModeForStart(200, 400, 'left', 'ios')).toBe('interior');
});

// The ratio limit is inclusive: 15 / 10 is 1.5 and locks, 14 / 10 does not. Below 10 points
// nothing locks, however level the drag.
test.each([
  [15, 10, true],
  [14, 10, false],
  [9, 0, false],
  [10, 0, true],
])('a drag by %d, %d shows intent: %p', (dx, dy, locked) => {
  expect(interiorIntentLocked(dx, dy, 'left')).toBe(locked);
  expect(interiorIntentLocked(-dx, dy, 'right')).toBe(locked);
});

test('what arming took is added back', () => {
  expect([0, 7, -7, NaN].map(armCompensatedDelta)).toEqual([0, 12, -12, 0]);
});

// Each condition is changed alone, so none can hide behind another.
test('anything in the way turns the swipe off', () => {
  const free = { canGoBack: true, playerVisible: false, voiceHolding: false, sheetOpen: false };
  expect(androidSwipeBackEnabled('android', free)).toBe(true);
  expect(androidSwipeBackEnabled('ios', free)).toBe(false);
  for (const change of [
    { canGoBack: false },
    { playerVisible: true },
    { voiceHolding: true },
    { sheetOpen: true },
  ]) {
    expect(androidSwipeBackEnabled('android', { ...free, ...change })).toBe(false);
  }
});
