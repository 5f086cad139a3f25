import { createSignal } from './signal';

/** What the first screen doesn't need waits here until it is drawn, and doesn't hold it up. */
const drawn = createSignal();
let isAwaited = false;

export function awaitFirstScreen(): void {
  isAwaited = true;
}

/** Does the work at once when no first screen is awaited. The result calls it off. */
export function afterFirstScreen(work: () => void): () => void {
  if (isAwaited) return drawn.once(work);
  work();
  return () => {};
}

export function noteFirstScreen(): void {
  isAwaited = false;
  drawn.emit();
}
