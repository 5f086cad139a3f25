/*
 * Drives the lifecycle with a fake app state and fake timers, and compares the edges that its
 * listeners hear. The setup collects an undo function from each subscription and from the
 * installation, and tests push further ones onto the same list. Running them all after each test
 * keeps listeners from reaching into the next one.
 */
import { setFakeAppState } from '@/platform/fakes/appState';

import {
  installAppLifecycle,
  onBackgroundEnter,
  onForegroundReturn,
  type ForegroundReturnInfo,
} from './appLifecycle';
import {
  backgroundEpoch,
  foregroundClockMs,
  isAppHidden,
  noteBackgroundEnter,
  resetBackgroundEpoch,
} from './backgroundEpoch';
import { wakeForegroundClock } from './wakeClock';

let edges: ('background' | ForegroundReturnInfo)[];
let undo: (() => void)[];

beforeEach(() => {
  jest.useFakeTimers();
  resetBackgroundEpoch();
  edges = [];
  undo = [
    onBackgroundEnter(() => {
      // Subscribed first on purpose: the edges recorded below also show that a throwing listener
      // does not keep the later ones from hearing.
      throw new Error('broken listener');
    }),
    onBackgroundEnter(() => edges.push('background')),
    onForegroundReturn((info) => edges.push(info)),
    installAppLifecycle(),
  ];
});

afterEach(() => {
  undo.forEach((step) => step());
  jest.useRealTimers();
});

/** Each step is a state, or the milliseconds until the next one. */
const run = (...steps: (string | number)[]) =>
  steps.forEach((step) =>
    typeof step === 'number' ? jest.advanceTimersByTime(step) : setFakeAppState(step),
  );

// The limit itself counts as long: 29,999 ms is short, 30,000 ms is not. In the last row the
// repeated `background` and the `inactive` don't restart the count, so 3 × 500 gives 1500, and the
// second `active` adds no edge.
test.each<[(string | number)[], typeof edges]>([
  [['active', 'inactive', 'active'], []],
  [
    ['background', 29_999, 'active'],
    ['background', { hiddenMs: 29_999, kind: 'short' }],
  ],
  [
    ['background', 30_000, 'active'],
    ['background', { hiddenMs: 30_000, kind: 'long' }],
  ],
  [
    ['background', 500, 'background', 500, 'inactive', 500, 'active', 'active'],
    ['background', { hiddenMs: 1500, kind: 'short' }],
  ],
])('%j', (steps, expected) => {
  run(...steps);
  expect(edges).toEqual(expected);
});

test('the foreground clock stands still while the app is hidden', () => {
  undo.push(onBackgroundEnter(() => noteBackgroundEnter()));
  const start = foregroundClockMs();
  run(1000, 'background', 5000);
  expect(isAppHidden()).toBe(true);
  expect(foregroundClockMs() - start).toBeCloseTo(1000);
  run(5000, 'active', 200);
  // 1000 ms before hiding and 200 ms after the return make 1200; the 10,000 hidden ones don't
  // count.
  expect(wakeForegroundClock()?.()).toBeCloseTo(start + 1200);
  expect([backgroundEpoch(), isAppHidden()]).toEqual([1, false]);
});

test('nothing is heard after the uninstaller has run', () => {
  // The last entry is the uninstaller of the lifecycle. The listeners stay subscribed, so the
  // silence is its doing.
  undo.pop()?.();
  run('background', 'active');
  expect(edges).toEqual([]);
});

test('a connection is closed in the background, and opened again for who is signed in', () => {
  let token = '';
  const connection = {
    readToken: () => token,
    close: jest.fn(),
    connectWithToken: jest.fn().mockRejectedValue(new Error('offline')),
  };
  undo.push(installAppLifecycle(connection));
  run('background', 'active');
  expect(connection.connectWithToken).not.toHaveBeenCalled();
  token = 'token';
  run('background', 'active');
  // Both trips close the connection, but the first return finds an empty token and opens nothing.
  // The rejected attempt must not surface as an error.
  expect(connection.close).toHaveBeenCalledTimes(2);
  expect(connection.connectWithToken.mock.calls).toEqual([['token']]);
});
