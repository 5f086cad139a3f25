import type { ClientTimers, Timer } from './clientOptions';

/** A platform's timer rings at once when asked for more. */
const MAX_TIMER_MS = 2 ** 31 - 1;

/** One timer, which rings once after it was last set. */
export class Alarm {
  private timer: Timer | null = null;

  constructor(private readonly timers: ClientTimers) {}

  get isSet(): boolean {
    return this.timer !== null;
  }

  set(run: () => void, ms: number): void {
    this.clear();
    this.timer = this.timers.setTimeout(
      () => {
        this.timer = null;
        run();
      },
      Math.min(ms, MAX_TIMER_MS),
    );
  }

  clear(): void {
    if (this.timer !== null) this.timers.clearTimeout(this.timer);
    this.timer = null;
  }
}
