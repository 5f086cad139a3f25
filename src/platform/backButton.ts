import { BackHandler } from 'react-native';

import { useBackListener, type BackListener } from './backListener';
import { withFrontRow } from './backRow';

/**
 * The phone's back button. The newest listener is asked first; the first that answers true ends the
 * press. An open modal window takes the press before all of them.
 */
export const { subscribeBackButton, subscribeFrontBackButton } = withFrontRow((listener) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => listener());
  return () => subscription.remove();
});

export const useBackButton = (listener: BackListener, enabled: boolean = true): void =>
  useBackListener(subscribeBackButton, listener, enabled);

/** For what lies over a screen that listens too and may begin to do so anew. */
export const useFrontBackButton = (listener: BackListener, enabled: boolean = true): void =>
  useBackListener(subscribeFrontBackButton, listener, enabled);
