import { Alarm } from './Alarm';
import type { ClientTimers } from './clientOptions';
import { planRetry, type Retry } from './reconnectDelays';

const HELD_AFTER_MS = 30_000;

/** Counts the tries to come back. Only a link that has held for a while ends the count. */
export class RetryPace {
  private attempt = 0;
  private readonly heldAlarm: Alarm;

  constructor(
    timers: ClientTimers,
    private readonly rand?: () => number,
  ) {
    this.heldAlarm = new Alarm(timers);
  }

  next(): Retry {
    this.heldAlarm.clear();
    const retry = planRetry(this.attempt, this.rand);
    this.attempt += 1;
    return retry;
  }

  linkIsUp(): void {
    this.heldAlarm.set(() => this.restart(), HELD_AFTER_MS);
  }

  restart(): void {
    this.heldAlarm.clear();
    this.attempt = 0;
  }
}
