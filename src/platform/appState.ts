import { AppState } from 'react-native';

/** "active", "inactive", "background" or what else the system reports. */
export const currentAppState = (): string => AppState.currentState ?? 'unknown';

export function subscribeAppState(listener: (state: string) => void): () => void {
  const subscription = AppState.addEventListener('change', listener);
  return () => subscription.remove();
}
