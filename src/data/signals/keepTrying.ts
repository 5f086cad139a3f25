import { clock } from '@/data/clock';

import { makeGrowingPause } from './growingPause';
import { subscribeNetworkRecovery } from './networkRecovery';

const FIRST_PAUSE_MS = 1000;
const FIRST_PAUSE_AFTER_LOSS_MS = 10_000;
const LONGEST_PAUSE_MS = 300_000;
const HELD_MS = 30_000;

export type Endeavour = {
  /** Tries now, or once more after a try that is under way: what it was about may have changed. */
  start(): void;
  /** What it has reached is gone: tries now if that had held for a while, else after a pause that grows with each loss. */
  regain(): void;
  stop(): void;
};

/**
 * Repeats an attempt until it gives true: after growing pauses, and at once when the network may be back. What keeps
 * failing, or never holds, costs one try in five minutes.
 */
export function keepTrying(attempt: () => Promise<boolean>): Endeavour {
  const afterFailure = makeGrowingPause(FIRST_PAUSE_MS, LONGEST_PAUSE_MS);
  const afterLoss = makeGrowingPause(FIRST_PAUSE_AFTER_LOSS_MS, LONGEST_PAUSE_MS);
  let isTrying = false;
  let isAskedAgain = false;
  let isLost = false;
  let isStopped = false;
  let reachedMs = -Infinity;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waitsForNetwork = false;

  function stopWaiting(): void {
    clearTimeout(timer);
    timer = undefined;
  }

  async function run(): Promise<void> {
    isAskedAgain = isTrying;
    if (isTrying || isStopped) return;
    isTrying = true;
    isLost = false;
    stopWaiting();
    const isDone = await attempt().catch(() => false);
    isTrying = false;
    if (isStopped) return;
    if (isDone) {
      reachedMs = clock.monotonic();
      afterFailure.reset();
      if (isAskedAgain) start();
      else if (isLost) regain();
      return;
    }
    waitsForNetwork = true;
    timer = setTimeout(run, afterFailure.nextMs());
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
      timer = setTimeout(run, afterLoss.nextMs());
    }
  }

  const leave = subscribeNetworkRecovery(() => {
    // Also during a try that began without it, and will fail.
    afterFailure.reset();
    if (timer && waitsForNetwork) start();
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
