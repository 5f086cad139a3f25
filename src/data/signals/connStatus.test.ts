/*
 * Runs the fold on fake timers and compares the statuses it reports with the activity record that
 * its events also feed. That record outlives each test, so the tests rely on the "connected" that
 * ended the break before.
 */
import { currentConnActivity } from './connActivity';
import { createConnStatusFold } from './connStatus';

// Must come before a fold is made: it takes the global setTimeout as it stands at that moment.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

function start() {
  const seen: string[] = [];
  const onCatchUp = jest.fn();
  const fold = createConnStatusFold({
    onStatus: ({ status, degraded }) => seen.push(degraded ? `${status}, degraded` : status),
    onCatchUp,
  });
  return { fold, seen, onCatchUp };
}

// One millisecond decides: at 3499 the timer is still pending and gets cancelled, at 3500 it has
// fired. Catching up is due either way.
test.each([
  [3499, ['ready']],
  [3500, ['ready', 'connecting', 'ready']],
])('a break of %d ms', (breakMs, expected) => {
  const { fold, seen, onCatchUp } = start();
  fold.onEvent({ type: 'connected' });
  fold.onEvent({ type: 'down' });
  jest.advanceTimersByTime(breakMs);
  fold.onEvent({ type: 'connected', recovered: true });
  jest.runAllTimers();
  expect(seen).toEqual(expected);
  expect(onCatchUp).toHaveBeenCalledTimes(1);
});

test('retries count up, and a struggling connection says so until it is ready', () => {
  const { fold, seen } = start();
  fold.onEvent({ type: 'down' });
  const { downSinceMs } = currentConnActivity();
  fold.set('connecting');
  jest.advanceTimersByTime(100);
  // 3.7 is cut to 3, and the next retry, which brings no number, makes it 4. The 100 ms in between
  // must not move the start of the break.
  fold.onEvent({ type: 'retry', attempt: 3.7 });
  fold.onEvent({ type: 'retry', degraded: true });
  expect(currentConnActivity()).toMatchObject({ attempt: 4, degraded: true, downSinceMs });
  fold.onEvent({ type: 'connected' });
  expect(currentConnActivity()).toMatchObject({ attempt: 0, degraded: false, downSinceMs: 0 });
  expect(seen).toEqual(['connecting', 'connecting, degraded', 'ready']);
});

test('a disposed fold leaves no timer behind', () => {
  const { fold, seen } = start();
  fold.onEvent({ type: 'connected' });
  fold.onEvent({ type: 'down' });
  fold.dispose();
  jest.runAllTimers();
  // Had the timer survived, "connecting" would follow here.
  expect(seen).toEqual(['ready']);
});
