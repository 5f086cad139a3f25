import { createSignal } from '@/data/signals/signal';

/** Held by whoever must not be interrupted by an automatic reload, such as a running game. */
let holders = 0;
const idle = createSignal();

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
    // A listener that finds the gate taken again waits for the next release.
    idle.emit();
  };
}

/** Calls the listener once, when the last holder lets go. */
export const onceOtaIdle = idle.once;
