import { namedUserOf } from './namedUser';
import { isRecognizable, sessionName } from './sameUser';
import { currentSession, hasAccount, readSessionToken } from './sessionStore';

/** Whom the gateway has named for this very session: a stored identity may be a step behind. Empty until then. */
export const namedUser = (): string =>
  (currentSession().userId || namedUserOf(readSessionToken())).trim();

/**
 * Who is to be known again as the one who has paid, also before the gateway can say who it is. An account may still be
 * marked as the guest before it: whoever has signed in with something known is no guest.
 */
export function currentUser(): string {
  const token = readSessionToken();
  const isAccount = hasAccount() || isRecognizable(token);
  return namedUser() || (isAccount ? sessionName(token) : (currentSession().identity ?? ''));
}
