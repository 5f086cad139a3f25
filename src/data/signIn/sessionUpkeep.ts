import { lacksSession } from '@/data/session/sessionKind';
import { isBootstrappingSession, subscribeSession } from '@/data/session/sessionStore';
import { keepTrying } from '@/data/signals/keepTrying';

import { isGuestAuthUnavailable } from './guestSignIn';
import { platformAuthAttemptInFlight, requestPlatformAuthAttempt } from './platformSignInTrigger';

/** Without a session nothing can be bought, won or kept: the app asks for one until it has it. */
export function installSessionUpkeep(): () => void {
  const asking = keepTrying(async () => {
    if (isBootstrappingSession()) return false;
    if (lacksSession()) requestPlatformAuthAttempt('foreground');
    await platformAuthAttemptInFlight();
    return !lacksSession() || isGuestAuthUnavailable();
  });
  const unsubscribe = subscribeSession(() => {
    if (lacksSession()) asking.start();
  });
  return () => {
    unsubscribe();
    asking.stop();
  };
}
