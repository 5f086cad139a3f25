/*
 * Checks how a failure turns into a class, a text and a way out, and how long to wait before
 * another attempt. Facts are wrapped in a `RequestFailure` and taken through the same steps as
 * `remedyForError`, one by one. The waiting tests pass in their own time and random numbers where
 * these would change the result. Only the sleep test replaces the timers, and it puts the real
 * ones back at its end.
 */
import { RAW_MESSAGES } from '@/data/locale/agentCatalog';

import {
  abortableSleep,
  dependencyRetryDelayMs,
  nextDependencyWaitMs,
  parseRetryAfterMs,
} from './authDependency';
import {
  classifyFailure,
  failureFactsOf,
  remedyFor,
  remedyForError,
  transientMessageKeyFor,
} from './failureRemedy';
import { ArchiveFailure, archiveFailureFactsOf, RequestFailure } from './requestFailure';

// Several rows hold facts that contradict each other, to pin down which one wins. The last column
// is checked for every class, not just for transient.
test.each([
  [{ reason: 'no-session', status: 503 }, {}, 'forbidden', 'transientAlive'],
  [{ status: 429 }, { deskOffline: true }, 'precondition', 'transientAlive'],
  [{ status: 403 }, { offline: true }, 'transient', 'transientLink'],
  [{ reason: 'transport' }, {}, 'transient', 'transientLink'],
  [{ reason: 'timeout' }, {}, 'transient', 'transientNoFacts'],
  [{ status: 402 }, {}, 'limit', 'transientAlive'],
  [{ status: 500, code: 'rate_limited' }, {}, 'limit', 'transientAlive'],
  [{ status: 503, code: 'auth_dependency_unavailable' }, {}, 'transient', 'transientAlive'],
  [{ code: 'constructor' }, {}, 'transient', 'transientNoFacts'],
] as const)('%j with %j is %s', (facts, context, kind, message) => {
  const found = failureFactsOf(new RequestFailure('x', facts), context);
  expect(classifyFailure(found)).toBe(kind);
  expect(transientMessageKeyFor(found)).toBe(`dm.detail.fail.${message}`);
  const { messageKey, ctaKey } = remedyFor(kind);
  // A key without an English text would fail here.
  for (const key of [messageKey, ctaKey, transientMessageKeyFor(found)]) {
    expect(RAW_MESSAGES.en[key]).toBeTruthy();
  }
});

test('any error has a remedy', () => {
  expect(remedyForError(new TypeError('x'))).toMatchObject({ route: 'retry', retryable: true });
  expect(archiveFailureFactsOf(new TypeError('x'))).toEqual({ stage: 'patch' });
  const failure = new ArchiveFailure('x', { stage: 'confirm', status: 200 });
  expect(archiveFailureFactsOf(failure)).toEqual({ stage: 'confirm', status: 200 });
});

/**
 * A fixed present makes the date rows exact: ten seconds ahead gives 10,000, and a date gone by
 * gives 0, not a negative wait.
 */
const NOW = Date.parse('2026-01-01T00:00:00Z');

test.each([
  ['0', 0],
  [' 7 ', 7000],
  ['45', 30_000],
  ['9'.repeat(400), 30_000],
  ['1.5', undefined],
  ['-3', undefined],
  ['soon', undefined],
  [null, undefined],
  ['Thu, 01 Jan 2026 00:00:10 GMT', 10_000],
  ['Wed, 31 Dec 2025 00:00:00 GMT', 0],
])('Retry-After %j waits %j ms', (header, waitMs) => {
  expect(parseRetryAfterMs(header, NOW)).toBe(waitMs);
});

test('waits grow up to a limit, and end with the budget', () => {
  // Nearly the largest random number shows the upper end of the jitter. A step of 1000 adds
  // floor(0.9999 * 100) = 99; one of 30,000 adds 999, as jitter is capped at 1000. Attempts -1 and
  // 9 use the first and last step.
  const mostOf = (attempt: number, hintMs?: number) =>
    dependencyRetryDelayMs(attempt, hintMs, () => 0.9999);
  expect([-1, 0, 3, 5, 9].map((attempt) => mostOf(attempt))).toEqual([
    1099, 1099, 8799, 30_999, 30_999,
  ]);
  // The hint of 12,000 is longer than the first step of 1000 and replaces it.
  expect(mostOf(0, 12_000)).toBe(12_999);
  // Of 45,000 only 5000 are left, which cuts the step of 30,000 short whatever the jitter.
  expect(nextDependencyWaitMs(5, undefined, 40_000)).toBe(5000);
  expect(nextDependencyWaitMs(0, undefined, 45_000)).toBeUndefined();
});

test('a sleep can be cancelled, and leaves no timer then', async () => {
  jest.useFakeTimers();
  const cancel = new AbortController();
  const sleeps = [abortableSleep(1000), abortableSleep(2000, cancel.signal)];
  await jest.advanceTimersByTimeAsync(1000);
  cancel.abort();
  // The second sleep still had 1000 ms to go, so its timer is gone only because cancelling cleared
  // it.
  expect(jest.getTimerCount()).toBe(0);
  // The third sleep gets a signal that is already aborted and must end without a timer, as the
  // fake clock no longer moves.
  expect(await Promise.all([...sleeps, abortableSleep(1, cancel.signal)])).toEqual([
    true,
    false,
    false,
  ]);
  jest.useRealTimers();
});
