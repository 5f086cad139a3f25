import { ageMs, clock } from '@/data/clock';
import { readPlatformIdentity } from '@/data/session/sessionKind';
import {
  currentSession,
  hasAccount,
  isSessionLive,
  isSignedIn,
  noteToldOfSession,
  readSessionToken,
} from '@/data/session/sessionStore';
import { makePlatformAuthAttempt } from '@/data/signIn/platformSignInTrigger';

/**
 * The gateway may keep a session from its gems and let it do all the rest. Then its user has to sign in again before
 * anything is bought: it could not be credited.
 */
export const isGemsRefused = (): boolean =>
  hasAccount() && currentSession().gemsRefusedBy !== undefined;

/** A renewal that has helped can help again, but not each time where every other answer is a refusal. */
const RENEWAL_GAP_MS = 600_000;

/** The session that a player was given because the one before it was refused, and by what. */
let renewed = { token: '', by: '', atMs: 0, hasHelped: false };

const isRenewedInVain = (token: string): boolean =>
  token === renewed.token && !(renewed.hasHelped && ageMs(renewed.atMs) > RENEWAL_GAP_MS);

/**
 * Holds until the same is accepted, or there is another token. An answer to an earlier token counts for nothing. A player
 * of Play Games would sign in to another account, so their own session is renewed first.
 */
export async function refuseGems(by: 'wallet' | 'verify', token: string): Promise<void> {
  if (token !== readSessionToken()) return;
  if (readPlatformIdentity() && !isRenewedInVain(token)) {
    await makePlatformAuthAttempt('refusal');
    if (token !== readSessionToken()) {
      renewed = { token: readSessionToken(), by, atMs: clock.now(), hasHelped: false };
      return;
    }
  }
  if (currentSession().gemsRefusedBy !== 'verify') noteToldOfSession({ gemsRefusedBy: by });
}

/** Who is credited for what they have paid may do all the rest; who sees their wallet may not. */
export function noteGemsAccepted(by: 'wallet' | 'verify', token: string): void {
  if (token === renewed.token && by === renewed.by) renewed.hasHelped = true;
  const { gemsRefusedBy } = currentSession();
  const isLifted = gemsRefusedBy !== undefined && (by === 'verify' || gemsRefusedBy === by);
  if (isLifted && token === readSessionToken()) noteToldOfSession({ gemsRefusedBy: undefined });
}

/** Guests may spend, too. */
export const canSpendGems = (): boolean => isSessionLive() && !isGemsRefused();

export const gemsSignedIn = (): boolean => isSignedIn() && !isGemsRefused();
