import { subscribeNetworkRecovery } from './networkRecovery';

const FIRST_WAIT_MS = 1000;
const LONGEST_WAIT_MS = 300_000;

export type Endeavour = {
  /** Tries now, or once more after a try that is under way: what it was about may have changed. */
  start(): void;
  stop(): void;
};

/**
 * Repeats an attempt until it gives true: after growing waits, and at once when the network may be back. What keeps
 * failing costs one request in five minutes.
 */
export function keepTrying(attempt: () => Promise<boolean>): Endeavour {
  let isTrying = false;
  let isAskedAgain = false;
  let isStopped = false;
  let waitMs = FIRST_WAIT_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function stopWaiting(): void {
    clearTimeout(timer);
    timer = undefined;
  }

  async function run(): Promise<void> {
    isAskedAgain = isTrying;
    if (isTrying || isStopped) return;
    isTrying = true;
    stopWaiting();
    const isDone = await attempt().catch(() => false);
    isTrying = false;
    if (isStopped) return;
    if (isDone) {
      waitMs = FIRST_WAIT_MS;
      if (isAskedAgain) start();
      return;
    }
    timer = setTimeout(run, waitMs);
    waitMs = Math.min(2 * waitMs, LONGEST_WAIT_MS);
  }

  const start = () => void run();
  const leave = subscribeNetworkRecovery(() => {
    if (timer) start();
  });
  return {
    start,
    stop() {
      isStopped = true;
      leave();
      stopWaiting();
    },
  };
}
