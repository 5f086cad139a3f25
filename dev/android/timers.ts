type Run = (...parameters: unknown[]) => unknown;
type Timer = { node: NodeJS.Timeout; run: () => void };

/** Timers that stand still while the app isn't in front, as a phone's do. What falls due runs on its return. */
export function createTimers(guarded: (run: Run) => Run) {
  let isPaused = false;
  const due = new Set<() => void>();

  const make =
    (schedule: (run: () => void, ms?: number) => NodeJS.Timeout) =>
    (callback: Run, ms?: number, ...parameters: unknown[]): Timer => {
      const call = guarded(() => callback(...parameters));
      const run = () => void (isPaused ? due.add(run) : call());
      return { node: schedule(run, ms), run };
    };

  function clear(timer?: Timer): void {
    if (!timer) return;
    clearTimeout(timer.node);
    due.delete(timer.run);
  }

  return {
    globals: {
      setTimeout: make(setTimeout),
      setInterval: make(setInterval),
      clearTimeout: clear,
      clearInterval: clear,
    },
    pause: () => void (isPaused = true),
    resume(): void {
      isPaused = false;
      const runs = [...due];
      due.clear();
      for (const run of runs) run();
    },
  };
}
