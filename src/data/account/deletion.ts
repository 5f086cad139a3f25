import { clock } from '@/data/clock';
import { requestGateway } from '@/data/http/gatewayRequest';
import { fieldsOf } from '@/data/http/jsonFields';
import { localDay } from '@/data/localDay';
import { introspectSession } from '@/data/session/introspection';
import { readSessionToken } from '@/data/session/sessionStore';
import { KV_KEYS, kvDelete, kvGetJson, kvSetJson } from '@/data/storage/kv';

import { endSessionHere } from './signOut';

/** Deleting an account. The gateway keeps it for a while, and a new sign-in brings it back until then. */
export const GRACE_DAYS = 30;

const DAY_MS = 86_400_000;
const DELETION_TIMEOUT_MS = 10_000;

// --- the gateway

/** "unsupported" is a gateway that can't delete accounts. */
export type DeletionOutcome = 'accepted' | 'unsupported' | 'failed';

/** The session whose request had no answer: it may have arrived all the same. */
let unansweredToken = '';

async function postDeletion(path: string, token: string): Promise<DeletionOutcome> {
  const answer = await requestGateway(path, {
    method: 'POST',
    bearer: token,
    timeoutMs: DELETION_TIMEOUT_MS,
  });
  if (answer.kind !== 'answer') {
    unansweredToken = token;
    return 'failed';
  }
  if (answer.ok) return 'accepted';
  return answer.status === 404 || answer.status === 405 ? 'unsupported' : 'failed';
}

export const requestServerDeletion = (token: string): Promise<DeletionOutcome> =>
  postDeletion('/dovex/auth/account/delete', token);

/** Nothing here takes a deletion back yet: signing in again does. */
export const cancelServerDeletion = (token: string): Promise<DeletionOutcome> =>
  postDeletion('/dovex/auth/account/delete/cancel', token);

/**
 * Deletes the account and ends its session. Only when the gateway has agreed: otherwise the account goes on,
 * and so does the user. Without a session there is nobody to ask, and the wish is noted here alone; so it is when
 * the answer was lost and the session has ended with the account.
 */
export async function deleteAccount(): Promise<'accepted' | 'noted' | 'failed'> {
  const token = readSessionToken();
  const isAccepted = token !== '' && (await requestServerDeletion(token)) === 'accepted';
  if (token && !isAccepted && !(await hasEndedUnheard(token))) return 'failed';
  markDeletionPending();
  await endSessionHere(token);
  return isAccepted ? 'accepted' : 'noted';
}

const hasEndedUnheard = async (token: string): Promise<boolean> =>
  token === unansweredToken && (await introspectSession(token)).kind === 'invalid';

// --- what this device remembers of it

export type DeletionPending = { requestedAtMs: number; purgeAtMs: number };

export const pendingFrom = (requestedAtMs: number): DeletionPending => ({
  requestedAtMs,
  purgeAtMs: requestedAtMs + GRACE_DAYS * DAY_MS,
});

export function markDeletionPending(now: number = clock.now()): DeletionPending {
  const pending = pendingFrom(now);
  kvSetJson(KV_KEYS.deletionPending, pending);
  return pending;
}

// --- for a screen that counts the days down; none does yet

const isTime = (value: unknown): value is number => Number.isFinite(value);

export function validatePending(value: unknown): DeletionPending | undefined {
  const { requestedAtMs, purgeAtMs } = fieldsOf(value);
  if (!isTime(requestedAtMs) || !isTime(purgeAtMs) || purgeAtMs <= requestedAtMs) return undefined;
  return { requestedAtMs, purgeAtMs };
}

export const readDeletionPending = (): DeletionPending | undefined =>
  validatePending(kvGetJson(KV_KEYS.deletionPending));

export const clearDeletionPending = (): void => kvDelete(KV_KEYS.deletionPending);

const withinGrace = (days: number): number => Math.min(GRACE_DAYS, Math.max(0, days));

export const remainingDays = ({ purgeAtMs }: DeletionPending, now: number): number =>
  withinGrace(Math.ceil((purgeAtMs - now) / DAY_MS));

export const graceDayIndex = ({ requestedAtMs }: DeletionPending, now: number): number =>
  withinGrace(Math.floor((now - requestedAtMs) / DAY_MS));

export const graceExpired = ({ purgeAtMs }: DeletionPending, now: number): boolean =>
  now >= purgeAtMs;

export const purgeDateLabel = ({ purgeAtMs }: DeletionPending): string => localDay(purgeAtMs);
