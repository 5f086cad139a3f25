import {
  currentSession,
  hasAccount,
  isSessionLive,
  isSignedIn,
  noteToldOfSession,
  readSessionToken,
} from '@/data/session/sessionStore';

/**
 * The gateway may keep a session from its gems and let it do all the rest. Then its user has to sign in again before
 * anything is bought: it could not be credited.
 */
export const isGemsRefused = (): boolean => hasAccount() && currentSession().isGemsRefused;

/** Holds until there is another token. An answer to an earlier one counts for nothing. */
export function refuseGems(token = readSessionToken()): void {
  if (token === readSessionToken()) noteToldOfSession({ isGemsRefused: true });
}

/** Guests may spend, too. */
export const canSpendGems = (): boolean => isSessionLive() && !isGemsRefused();

export const gemsSignedIn = (): boolean => isSignedIn() && !isGemsRefused();
