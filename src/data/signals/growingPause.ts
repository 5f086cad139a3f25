import { clock } from '@/data/clock';

export type GrowingPause = {
  nextMs(): number;
  /** All is well again: the next pause is a short one. */
  reset(): void;
};

/** Each pause is twice as long as the one before, less some chance: not all phones may come back at one moment. */
export function makeGrowingPause(firstMs: number, longestMs: number): GrowingPause {
  let fullMs = firstMs;
  return {
    nextMs() {
      const pauseMs = fullMs * (1 - clock.random() / 4);
      fullMs = Math.min(2 * fullMs, longestMs);
      return pauseMs;
    },
    reset() {
      fullMs = firstMs;
    },
  };
}
