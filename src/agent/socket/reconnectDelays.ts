import { clock } from '@/data/clock';

/** How long the socket clients wait before each new try: ever longer at first, then at a slow, steady pace. */

export const RECONNECT_BACKOFF_CAP_MS = 30_000;
export const DEGRADED_AFTER_ATTEMPTS = 8;

const BACKOFF_START_MS = 1000;
const DEGRADED_MIN_MS = 15_000;

export function reconnectBackoffDelayMs(attempt: number, rand = clock.random): number {
  const windowMs = BACKOFF_START_MS * 2 ** Math.min(attempt, 15);
  return Math.floor(rand() * Math.min(RECONNECT_BACKOFF_CAP_MS, windowMs));
}

export const degradedRetryDelayMs = (rand = clock.random): number =>
  Math.floor(DEGRADED_MIN_MS + rand() * DEGRADED_MIN_MS);

export type Retry = { attempt: number; delayMs: number; degraded: boolean };

/** The first try comes at once. */
export function planRetry(attempt: number, rand?: () => number): Retry {
  const degraded = attempt >= DEGRADED_AFTER_ATTEMPTS;
  if (degraded) return { attempt, delayMs: degradedRetryDelayMs(rand), degraded };
  return { attempt, delayMs: attempt === 0 ? 0 : reconnectBackoffDelayMs(attempt, rand), degraded };
}
