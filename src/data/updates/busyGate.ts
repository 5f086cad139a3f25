/** Held by whoever must not be interrupted by an automatic reload, such as a running game. */
let holders = 0;
const waiting = new Set<() => void>();

export const otaBusyCount = (): number => holders;

/** Takes the gate; the result gives it back, once. */
export function markOtaBusy(): () => void {
  let held = true;
  holders += 1;
  return () => {
    if (!held) return;
    held = false;
    holders -= 1;
    if (holders > 0) return;
    // Emptied first: a listener that finds the gate taken again waits for the next release.
    const ready = [...waiting];
    waiting.clear();
    for (const listener of ready) listener();
  };
}

/** Calls the listener once, when the last holder lets go. */
export function onceOtaIdle(listener: () => void): void {
  waiting.add(listener);
}
