import { lacksSession } from '@/data/session/sessionKind';
import {
  hasSession,
  isBootstrappingSession,
  readSessionToken,
  subscribeSession,
} from '@/data/session/sessionStore';
import { keepTrying } from '@/data/signals/keepTrying';

import { isGuestAuthUnavailable } from './guestSignIn';
import { platformAuthAttemptInFlight, requestPlatformAuthAttempt } from './platformSignInTrigger';

/** Without a session nothing can be bought, won or kept: the app asks for one until it has it. */
export function installSessionUpkeep(): () => void {
  const asking = keepTrying(async () => {
    if (isBootstrappingSession()) return 'too early';
    const before = readSessionToken();
    if (lacksSession()) requestPlatformAuthAttempt('foreground');
    const asked = platformAuthAttemptInFlight();
    // Somebody is signing in, and is not to be disturbed.
    if (!asked && lacksSession()) return 'too early';
    await asked;
    return readSessionToken() !== before || !lacksSession() || isGuestAuthUnavailable();
  });
  const unsubscribe = subscribeSession(() => {
    if (!hasSession()) asking.start();
    // A gateway that turns every session away gets no new one at once.
    else if (lacksSession()) asking.regain();
  });
  return () => {
    unsubscribe();
    asking.stop();
  };
}
