// Nothing calls this yet: the agent screens will show it.
import { noteConnEvent, type ConnEvent } from './connActivity';

/** Folds the events of a server connection into a status that does not flicker at a short break. */
export const WATCH_DOWN_DEBOUNCE_MS = 3500;

type ConnStatus = { status: string; degraded: boolean };

type FoldOptions = {
  onStatus: (status: ConnStatus) => void;
  onCatchUp: () => void;
  /**
   * Both timer functions can be replaced; the globals serve otherwise.
   */
  setTimeout?: typeof setTimeout;
  clearTimeout?: typeof clearTimeout;
};

type ConnStatusFold = {
  onEvent: (event: ConnEvent) => void;
  set: (status: string) => void;
  snapshot: () => ConnStatus;
  dispose: () => void;
};

export function createConnStatusFold({
  onStatus,
  onCatchUp,
  setTimeout: startTimer = setTimeout,
  clearTimeout: stopTimer = clearTimeout,
}: FoldOptions): ConnStatusFold {
  let current: ConnStatus = { status: 'idle', degraded: false };
  let downTimer: ReturnType<typeof setTimeout> | undefined;

  function change(status: string, degraded: boolean): void {
    // Repeats are silent: onStatus hears only a real difference, and nothing of the initial
    // "idle".
    if (status === current.status && degraded === current.degraded) return;
    current = { status, degraded };
    onStatus({ ...current });
  }

  function cancelDown(): void {
    if (downTimer !== undefined) stopTimer(downTimer);
    downTimer = undefined;
  }

  // A status set outright overrules a pending "connecting", which would otherwise overwrite it
  // later.
  function settle(status: string): void {
    cancelDown();
    change(status, false);
  }

  return {
    onEvent(event) {
      // The activity record learns of a break at once, even while the status still says "ready".
      noteConnEvent(event);
      const ready = current.status === 'ready';
      if (event.type === 'connected') {
        settle('ready');
        // Comes after the status, and also for a break too short to have shown.
        if (event.recovered) onCatchUp();
      } else if (event.type === 'down') {
        // A second "down" must not restart the wait: with breaks reported at 0 and 3000 ms,
        // "connecting" still comes at 3500.
        if (!ready || downTimer !== undefined) return;
        downTimer = startTimer(() => {
          downTimer = undefined;
          change('connecting', current.degraded);
        }, WATCH_DOWN_DEBOUNCE_MS);
      } else if (!ready) {
        // Retries while "ready" change no status, so they can't cut the wait short. One that
        // doesn't mention degraded clears the flag.
        change(current.status, event.degraded ?? false);
      }
    },
    set: settle,
    snapshot: () => ({ ...current }),
    dispose: cancelDown,
  };
}
