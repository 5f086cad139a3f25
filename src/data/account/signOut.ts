import { clock } from '@/data/clock';
import { requestGateway, whyNoAnswer, type GatewayRequest } from '@/data/http/gatewayRequest';
import { unregisterPushBeforeSignOut } from '@/data/push/pushWiring';
import { clearSessionToken, readSessionToken } from '@/data/session/sessionStore';
import { holdPlatformAuthAttempts } from '@/data/signIn/platformSignInTrigger';

/** Ends the session at the gateway, and on this device whatever the gateway says. */
const REVOKE_TIMEOUT_MS = 12_000;
const UNREGISTER_TIMEOUT_MS = 3000;

export type RevokeResult =
  | { kind: 'ok'; revoked: boolean }
  | { kind: 'failed'; reason: 'http' | 'invalid_response' | 'partial'; status: number }
  | { kind: 'failed'; reason: 'missing_token' | 'timeout' | 'aborted' | 'network' };

export async function requestSessionRevoke(
  token: string,
  options: Pick<GatewayRequest, 'timeoutMs' | 'signal' | 'origin'> = {},
): Promise<RevokeResult> {
  if (!token) return { kind: 'failed', reason: 'missing_token' };
  const answer = await requestGateway('/dovex/auth/logout', {
    timeoutMs: REVOKE_TIMEOUT_MS,
    ...options,
    method: 'POST',
    bearer: token,
  });
  if (answer.kind !== 'answer') {
    return { kind: 'failed', reason: whyNoAnswer(answer, options.signal) };
  }
  const { status } = answer;
  if (!answer.ok) return { kind: 'failed', reason: 'http', status };
  const { ok, revoked, partial = false } = answer.body;
  if (ok !== true || typeof revoked !== 'boolean' || typeof partial !== 'boolean') {
    return { kind: 'failed', reason: 'invalid_response', status };
  }
  return partial ? { kind: 'failed', reason: 'partial', status } : { kind: 'ok', revoked };
}

/**
 * Whoever has signed in meanwhile stays. A stored token that can't be removed must not hold up the user, who
 * is signed out for this run all the same.
 */
export async function endSessionHere(token: string): Promise<void> {
  if (readSessionToken() === token) await clearSessionToken().catch(() => undefined);
}

/** "revoked" once the gateway has ended the session everywhere it was known. */
export type SignOutOutcome = 'revoked' | 'local-only';

export async function arcadeSignOut(): Promise<SignOutOutcome> {
  const token = readSessionToken();
  const startedMs = clock.monotonic();
  const release = holdPlatformAuthAttempts();
  try {
    await unregisterPushBeforeSignOut(UNREGISTER_TIMEOUT_MS);
    const timeoutMs = REVOKE_TIMEOUT_MS - (clock.monotonic() - startedMs);
    const { kind } = await requestSessionRevoke(token, { timeoutMs });
    await endSessionHere(token);
    return kind === 'ok' ? 'revoked' : 'local-only';
  } finally {
    release();
  }
}
