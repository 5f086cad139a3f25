/**
 * Holds one app state that a test sets and listeners follow.
 */
let current = 'active';
const listeners = new Set<(state: string) => void>();

export function setFakeAppState(state: string): void {
  // Set before the listeners run, so one that asks currentAppState gets the new state.
  current = state;
  for (const listener of [...listeners]) listener(state);
}

export const fakeAppStateListenerCount = (): number => listeners.size;
export const currentAppState = (): string => current;

export function subscribeAppState(listener: (state: string) => void): () => void {
  listeners.add(listener);
  return () => listeners.delete(listener);
}
