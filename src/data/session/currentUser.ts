import { namedUserOf } from './namedUser';
import { sessionName } from './sameUser';
import { currentSession, hasAccount, readSessionToken } from './sessionStore';

/** Whom the gateway has named for this very session: a stored identity may be a step behind. Empty until then. */
export const namedUser = (): string =>
  (currentSession().userId || namedUserOf(readSessionToken())).trim();

/** Who is to be known again as the one who has paid, also before the gateway can say who it is. */
export const currentUser = (): string =>
  namedUser() ||
  (hasAccount() ? sessionName(readSessionToken()) : (currentSession().identity ?? ''));
