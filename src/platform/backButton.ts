import { BackHandler } from 'react-native';

import { withFrontRow } from './backRow';

/**
 * The phone's back button. The newest listener is asked first; the first that answers true ends the
 * press. An open modal window takes the press before all of them.
 */
export const { subscribeBackButton, subscribeFrontBackButton, useBackButton, useFrontBackButton } =
  withFrontRow((listener) => {
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => listener());
    return () => subscription.remove();
  });
