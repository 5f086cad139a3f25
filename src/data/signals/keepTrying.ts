import { clock } from '@/data/clock';

import { makeGrowingPause } from './growingPause';
import { subscribeNetworkRecovery } from './networkRecovery';

const FIRST_PAUSE_MS = 1000;
const FIRST_PAUSE_AFTER_LOSS_MS = 10_000;
const LONGEST_PAUSE_MS = 300_000;
const HELD_MS = 30_000;
const RECOVERY_GAP_MS = 10_000;
const FRESH_START_GAP_MS = 300_000;

export type Endeavour = {
  /** Tries now, or once more after a try that is under way: what it was about may have changed. */
  start(): void;
  /** What it has reached is gone: tries now if that had held for a while, else after a pause that grows with each loss. */
  regain(): void;
  stop(): void;
};

/**
 * Repeats an attempt until it gives true: after growing pauses, and at once when the network may be back. What keeps
 * failing, or never holds, costs one try in five minutes. "too early" is no failure: nothing was tried yet.
 */
export function keepTrying(attempt: () => Promise<boolean | 'too early'>): Endeavour {
  const afterFailure = makeGrowingPause(FIRST_PAUSE_MS, LONGEST_PAUSE_MS);
  const afterLoss = makeGrowingPause(FIRST_PAUSE_AFTER_LOSS_MS, LONGEST_PAUSE_MS);
  let nextFreshStartMs = -Infinity;
  let hasRecovered = false;
  let isTrying = false;
  let isAskedAgain = false;
  let isLost = false;
  let isStopped = false;
  let reachedMs = -Infinity;
  let triedMs = -Infinity;
  let dueMs = Infinity;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waitsForNetwork = false;

  function stopWaiting(): void {
    clearTimeout(timer);
    timer = undefined;
  }

  function wait(pauseMs: number): void {
    stopWaiting();
    dueMs = clock.monotonic() + pauseMs;
    timer = setTimeout(run, pauseMs);
  }

  async function run(): Promise<void> {
    isAskedAgain = isTrying;
    if (isTrying || isStopped) return;
    isTrying = true;
    isLost = false;
    hasRecovered = false;
    triedMs = clock.monotonic();
    stopWaiting();
    const outcome = await attempt().catch(() => false);
    isTrying = false;
    if (isStopped) return;
    if (outcome === true) {
      reachedMs = clock.monotonic();
      afterFailure.reset();
      if (isAskedAgain) start();
      else if (isLost) regain();
      return;
    }
    waitsForNetwork = true;
    wait(outcome === 'too early' ? FIRST_PAUSE_MS : afterFailure.nextMs());
    if (hasRecovered || isAskedAgain) tryAfresh();
  }

  const start = () => void run();

  function regain(): void {
    isLost = isTrying;
    if (isTrying || timer || isStopped) return;
    if (clock.monotonic() - reachedMs > HELD_MS) {
      afterLoss.reset();
      start();
    } else {
      // The gateway has answered: it is not the network's fault.
      waitsForNetwork = false;
      wait(afterLoss.nextMs());
    }
  }

  /**
   * It may work now: at once, and with short pauses again. The network is believed to be back more often than it was
   * away, so when that came to nothing a short while ago, it only brings the next try nearer.
   */
  function tryAfresh(): void {
    const nowMs = clock.monotonic();
    const isFresh = nowMs >= nextFreshStartMs;
    if (isFresh) {
      nextFreshStartMs = nowMs + FRESH_START_GAP_MS;
      afterFailure.reset();
    }
    const soonMs = isFresh ? nowMs : triedMs + RECOVERY_GAP_MS;
    wait(Math.max(0, Math.min(dueMs, soonMs) - nowMs));
  }

  const leave = subscribeNetworkRecovery(() => {
    hasRecovered = isTrying;
    if (timer && waitsForNetwork) tryAfresh();
  });
  return {
    start,
    regain,
    stop() {
      isStopped = true;
      leave();
      stopWaiting();
    },
  };
}
