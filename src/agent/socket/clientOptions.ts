import { clock } from '@/data/clock';

/** What the socket clients take from their owner: time and callbacks. */

export type Timer = ReturnType<typeof setTimeout>;

export type ClientTimers = {
  setTimeout: (run: () => void, ms: number) => Timer;
  clearTimeout: (timer: Timer) => void;
  now: () => number;
};

const PLATFORM_TIMERS: ClientTimers = {
  setTimeout: (run, ms) => setTimeout(run, ms),
  clearTimeout: (timer) => clearTimeout(timer),
  now: () => clock.now(),
};

/** Calls each operation on its own: a browser's timers fail as methods of another record. */
export function clientTimers(given = PLATFORM_TIMERS): ClientTimers {
  const { setTimeout: arm, clearTimeout: disarm, now } = given;
  return {
    setTimeout: (run, ms) => arm(run, ms),
    clearTimeout: (timer) => disarm(timer),
    now: () => now(),
  };
}

/** Hands an event to the owner, whose failures are its own concern. */
export function tellOwner<Event extends unknown[]>(
  callback: ((...event: Event) => void) | undefined,
  ...event: Event
): void {
  try {
    callback?.(...event);
  } catch {
    // Its own concern.
  }
}
