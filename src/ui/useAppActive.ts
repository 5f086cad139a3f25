/*
 * System events carry no state into React: they only fire a local signal, upon which each user
 * reads the current state again.
 */
import { useSyncExternalStore } from 'react';

import { createSignal } from '@/data/signals/signal';
import { currentAppState, subscribeAppState } from '@/platform/appState';

/** Whether the app is in the foreground. All users share one subscription to the system. */
export const useAppActive = (): boolean => useSyncExternalStore(subscribe, isAppActive);

const stateChange = createSignal();
let users = 0;
let unsubscribeSystem: (() => void) | null = null;

function isAppActive(): boolean {
  const state = currentAppState();
  // Any other value counts as active, not just 'active'.
  return state !== 'background' && state !== 'inactive';
}

function subscribe(listener: () => void): () => void {
  const unsubscribe = stateChange.subscribe(listener);
  users += 1;
  unsubscribeSystem ??= subscribeAppState(() => stateChange.emit());
  return () => {
    unsubscribe();
    users -= 1;
    if (users > 0) return;
    unsubscribeSystem?.();
    // Without the null, `??=` would skip subscribing when a user comes after the last has left.
    unsubscribeSystem = null;
  };
}
