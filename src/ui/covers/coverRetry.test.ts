/*
 * Walks one cover through the retry steps by hand, without timers, until no try is left.
 */
import {
  beginRetry,
  canRetry,
  initialCoverLoad,
  nextRetryDelay,
  onCoverError,
  onCoverLoaded,
  retryDelayMs,
} from './coverRetry';

test('a failing cover is tried five more times, ever later', () => {
  const delays: (number | null)[] = [];
  let cover = onCoverError(initialCoverLoad);
  while (canRetry(cover)) {
    delays.push(nextRetryDelay(cover));
    cover = onCoverError(beginRetry(cover));
  }
  // The last wait is 1000 * 2 ** 4.
  expect(delays).toEqual([1000, 2000, 4000, 8000, 16000]);
  expect(nextRetryDelay(cover)).toBeNull();
  // Below the first, above the last, and not whole.
  expect([0, 6, 2.5].map(retryDelayMs)).toEqual([null, null, null]);
  // Identity matters here, not equality.
  expect(onCoverError(cover)).toBe(cover);
  expect(onCoverLoaded(cover)).toBe(initialCoverLoad);
});
