/**
 * Lets a test send a memory warning to whoever is subscribed.
 */
const listeners = new Set<() => void>();

export function sendFakeMemoryWarning(): void {
  // Goes through a copy, so a listener added meanwhile waits for the next warning.
  for (const listener of [...listeners]) listener();
}

export function subscribeMemoryWarning(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}
