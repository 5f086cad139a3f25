import { useSyncExternalStore } from 'react';

import { callListeners } from '@/data/signals/callListeners';
import { currentAppState, subscribeAppState } from '@/platform/appState';

/** Whether the app is in the foreground. All users share one subscription to the system. */
export const useAppActive = (): boolean => useSyncExternalStore(subscribe, isAppActive);

const listeners = new Set<() => void>();
let unsubscribeSystem: (() => void) | null = null;

function isAppActive(): boolean {
  const state = currentAppState();
  return state !== 'background' && state !== 'inactive';
}

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  unsubscribeSystem ??= subscribeAppState(() => callListeners(listeners));
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    unsubscribeSystem?.();
    unsubscribeSystem = null;
  };
}
