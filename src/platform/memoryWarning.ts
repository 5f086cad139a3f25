import { AppState, type NativeEventSubscription } from 'react-native';

/** Calls the listener when the system runs short of memory. */
export function subscribeMemoryWarning(listener: () => void): () => void {
  // Browsers send no such warning, and give no subscription.
  const subscription: NativeEventSubscription | undefined = AppState.addEventListener(
    'memoryWarning',
    listener,
  );
  return () => subscription?.remove();
}
