/*
 * Measures an interval on the best clock at hand: an installed foreground clock, else a monotonic
 * one, else the wall clock. The choice is made once at the start and kept for later reads, and a
 * tally shared by the module counts the starts by source until it is reset. Wall time is measured
 * alongside, whatever the source.
 */
import { clock } from '@/data/clock';
import { setWakeForegroundClock, wakeForegroundClock } from '@/data/signals/wakeClock';

/** Times how long a desk takes to wake, if possible without the time that the app spends hidden. */

type Source = 'foreground' | 'monotonic' | 'wall';

export type WakeStopwatch = {
  source: Source;
  startedAtWallMs: number;
  elapsedMs: () => number;
  wallMs: () => number;
};

const NONE_STARTED: Readonly<Record<Source, number>> = { foreground: 0, monotonic: 0, wall: 0 };

let started = { ...NONE_STARTED };

/** How many stopwatches ran on each clock. */
export const wakeClockStats = (): Record<Source, number> => ({ ...started });

export function resetWakeClock(): void {
  setWakeForegroundClock(null);
  started = { ...NONE_STARTED };
}

function bestSource(): Source {
  if (wakeForegroundClock()) return 'foreground';
  return Number.isFinite(globalThis.performance?.now?.()) ? 'monotonic' : 'wall';
}

function readForeground(): number | undefined {
  try {
    const ms = wakeForegroundClock()?.();
    return Number.isFinite(ms) ? ms : undefined;
  } catch {
    return undefined;
  }
}

function read(source: Source): number {
  if (source === 'wall') return clock.now();
  // A foreground clock that throws or gives no finite number is replaced by the monotonic clock
  // for that read.
  return (source === 'foreground' ? readForeground() : undefined) ?? clock.monotonic();
}

export function startWakeStopwatch(): WakeStopwatch {
  const source = bestSource();
  started[source] += 1;
  const startedAtWallMs = clock.now();
  const startedAt = read(source);
  return {
    source,
    startedAtWallMs,
    // Clamped, so a clock that steps back gives no negative time: start 500, read 480 gives 0.
    elapsedMs: () => Math.max(0, read(source) - startedAt),
    wallMs: () => Math.max(0, clock.now() - startedAtWallMs),
  };
}
