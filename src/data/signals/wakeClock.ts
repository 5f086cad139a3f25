/** The clock by which waking a remote agent is timed: hidden time should not count against it. */
type WakeClock = () => number;

let foregroundClock: WakeClock | null = null;

export const wakeForegroundClock = (): WakeClock | null => foregroundClock;

export function setWakeForegroundClock(next: WakeClock | null): void {
  foregroundClock = next;
}
