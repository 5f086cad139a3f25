import { AppState, type NativeEventSubscription } from 'react-native';

import { arcadeHost } from './host';

/** Calls the listener when the system runs short of memory. */
export function subscribeMemoryWarning(listener: () => void): () => void {
  // Only iOS tells React Native. Browsers send no warning, and give no subscription.
  const subscription: NativeEventSubscription | undefined =
    arcadeHost()?.addListener('onMemoryWarning', listener) ??
    AppState.addEventListener('memoryWarning', listener);
  return () => subscription?.remove();
}
