import { clock } from '@/data/clock';
import { requestGateway, whyNoAnswer, type GatewayRequest } from '@/data/http/gatewayRequest';
import { endedSessions, forgetEndedSession, noteSessionEnded } from '@/data/session/endedSessions';
import { readSessionToken } from '@/data/session/sessionStore';

import { isDeletionUnheard } from './deletion';
import { leaveSession } from './leaveSession';

/** Ends the session at the gateway, and on this device whatever the gateway says. */
const REVOKE_TIMEOUT_MS = 12_000;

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

/** "revoked" once the gateway has ended the session everywhere it was known. */
export type SignOutOutcome = 'revoked' | 'local-only';

export async function arcadeSignOut(): Promise<SignOutOutcome> {
  const token = readSessionToken();
  const startedMs = clock.monotonic();
  if (token) await noteSessionEnded(token);
  return leaveSession(token, async () => {
    const timeoutMs = REVOKE_TIMEOUT_MS - (clock.monotonic() - startedMs);
    const isRevoked = await revokeEnded(token, timeoutMs);
    return { told: isRevoked ? 'revoked' : 'local-only', isOver: true };
  });
}

/** Any answer is the last word, except from a gateway that is down or busy. */
const isAnswered = (result: RevokeResult): boolean =>
  result.kind === 'ok' || ('status' in result && result.status < 500 && result.status !== 429);

async function revokeEnded(token: string, timeoutMs?: number): Promise<boolean> {
  if (isDeletionUnheard(token)) return false;
  const result = await requestSessionRevoke(token, { timeoutMs });
  if (isAnswered(result)) await forgetEndedSession(token);
  return result.kind === 'ok';
}

/** Tells the gateway of each sign-out that it has not heard of, also those of earlier runs. */
export async function revokeAllEnded(): Promise<boolean> {
  for (const token of await endedSessions()) await revokeEnded(token);
  return (await endedSessions()).size === 0;
}
