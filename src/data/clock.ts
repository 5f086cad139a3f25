/** The one source of time and chance, so that a test can move them. */
export const clock = {
  /** Wall-clock milliseconds since 1970. */
  now: (): number => Date.now(),

  /** Milliseconds that never jump back; the wall clock where the platform has no such timer. */
  monotonic(): number {
    const value = globalThis.performance?.now?.();
    return Number.isFinite(value) ? Number(value) : clock.now();
  },

  /** A pseudo-random number in [0, 1). */
  random: (): number => Math.random(),
};

/** How long ago a moment was. One that is still to come was noted before the clock was set back: long ago. */
export const ageMs = (atMs: number, now = clock.now()): number =>
  atMs <= now ? now - atMs : Infinity;
