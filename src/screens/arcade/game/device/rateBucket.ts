/*
 * A token bucket that starts full and refills by elapsed time, wrapped as a limiter that reads the
 * shared clock.
 */
import { clock } from '@/data/clock';

/** Lets a burst through, then a steady trickle. */
export class RateBucket {
  private tokens: number;

  constructor(
    private readonly capacity: number,
    private readonly refillPerSec: number,
    private lastMs: number,
  ) {
    this.tokens = capacity;
  }

  take(nowMs: number): boolean {
    const elapsedMs = Math.max(0, nowMs - this.lastMs);
    this.lastMs = nowMs;
    // With capacity 3, refill 2 and 0.5 tokens left, 400 ms add 0.8, so 1.3 allows one take.
    this.tokens = Math.min(this.capacity, this.tokens + (elapsedMs / 1000) * this.refillPerSec);
    if (this.tokens < 1) return false;
    this.tokens -= 1;
    return true;
  }
}

/** Whether one more may pass now. */
export function makeRateLimit(burst: number, perSec: number): () => boolean {
  const bucket = new RateBucket(burst, perSec, clock.now());
  return () => bucket.take(clock.now());
}
