import { registerPushAgain, unregisterPushBeforeSignOut } from '@/data/push/pushWiring';
import { clearSessionToken, hasSession, readSessionToken } from '@/data/session/sessionStore';
import { mintGuestSession } from '@/data/signIn/guestSignIn';
import { holdPlatformAuthAttempts } from '@/data/signIn/platformSignInTrigger';

const UNREGISTER_TIMEOUT_MS = 3000;

/**
 * The one way out of an account: off the list of notifications, then whatever the gateway is to hear, then out of this
 * device, where a guest goes on at once. The session stays when `tellGateway` says that it is not over.
 */
export async function leaveSession<Told>(
  token: string,
  tellGateway: () => Promise<{ told: Told; isOver: boolean }>,
): Promise<Told> {
  const release = holdPlatformAuthAttempts();
  try {
    await unregisterPushBeforeSignOut(UNREGISTER_TIMEOUT_MS);
    const { told, isOver } = await tellGateway();
    if (isOver) await endSessionHere(token);
    else registerPushAgain();
    return told;
  } finally {
    release();
    if (!hasSession()) void mintGuestSession();
  }
}

/**
 * Whoever has signed in meanwhile stays. A stored token that can't be removed must not hold up the user, who
 * is signed out for this run all the same.
 */
async function endSessionHere(token: string): Promise<void> {
  if (readSessionToken() === token) await clearSessionToken().catch(() => undefined);
}
