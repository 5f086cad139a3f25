import { clock } from '@/data/clock';

import type { FailPhase } from './remoteControlFailure';
import { startWakeStopwatch, type WakeStopwatch } from './wakeStopwatch';

/** How long, and how often, a request is repeated while its desk wakes up or is busy. */

export const WAKE_POLL_DEFAULT_HINT_MS = 1000;
export const WAKE_POLL_MIN_INTERVAL_MS = 200;
export const WAKE_POLL_BACKOFF_CAP_MS = 30_000;
export const WAKE_POLL_MAX_ATTEMPTS = 450;
export const WAKE_POLL_TOTAL_BUDGET_MS = 90_000;

export function wakePollDelayMs(attempt: number, hintMs?: number, rand = clock.random): number {
  const hasHint = hintMs !== undefined && Number.isFinite(hintMs) && hintMs > 0;
  const base = hasHint ? Math.max(hintMs, WAKE_POLL_MIN_INTERVAL_MS) : WAKE_POLL_DEFAULT_HINT_MS;
  const doublings = Number.isFinite(attempt) ? Math.max(0, Math.floor(attempt)) : 0;
  const ceiling = Math.min(WAKE_POLL_BACKOFF_CAP_MS, base * 2 ** doublings);
  return base + rand() * Math.max(0, ceiling - base);
}

export const wakePollExhausted = (attempts: number, elapsedMs: number, nextDelayMs = 0): boolean =>
  attempts >= WAKE_POLL_MAX_ATTEMPTS || elapsedMs + nextDelayMs > WAKE_POLL_TOTAL_BUDGET_MS;

export type WakePollLastState = {
  status: 'instance-waking' | 'in_flight' | 'accepted';
  unresponsive?: true;
  phase?: FailPhase;
};

export type WakePollBudget = {
  exhausted: true;
  /** The waits done. */
  attempts: number;
  elapsedMs: number;
  wallElapsedMs: number;
  clock: WakeStopwatch['source'];
};

/** The desk did not take the request in time. It may still do so. */
export class RemoteControlWakingTimeoutError extends Error {
  override readonly name = 'RemoteControlWakingTimeoutError';

  constructor(
    readonly last: WakePollLastState,
    readonly budget: WakePollBudget,
  ) {
    super('remote-control instance waking timeout');
  }
}

/** One budget of waits. */
export function startWakePoll() {
  const stopwatch = startWakeStopwatch();
  let attempts = 0;

  function giveUp(last: WakePollLastState): never {
    throw new RemoteControlWakingTimeoutError(last, {
      exhausted: true,
      attempts,
      elapsedMs: stopwatch.elapsedMs(),
      wallElapsedMs: stopwatch.wallMs(),
      clock: stopwatch.source,
    });
  }

  return {
    startedAtWallMs: stopwatch.startedAtWallMs,
    giveUp,
    /** Rejects instead when the budget does not allow the wait. */
    async wait(last: WakePollLastState, hintMs: number): Promise<void> {
      const delayMs = wakePollDelayMs(attempts, hintMs);
      if (wakePollExhausted(attempts, stopwatch.elapsedMs(), delayMs)) giveUp(last);
      attempts += 1;
      await new Promise((resolve) => setTimeout(resolve, delayMs));
    },
  };
}
