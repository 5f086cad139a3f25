import { clock } from '@/data/clock';
import { requestGateway } from '@/data/http/gatewayRequest';
import { fieldsOf } from '@/data/http/jsonFields';
import { localDay } from '@/data/localDay';
import { introspectSession } from '@/data/session/introspection';
import {
  hasAccount,
  isBootstrappingSession,
  isSignedIn,
  readSessionToken,
} from '@/data/session/sessionStore';
import { KV_KEYS, kvDelete, kvGet, kvGetJson, kvSet, kvSetJson } from '@/data/storage/kv';

import { leaveSession } from './leaveSession';

/** Deleting an account. The gateway keeps it for a while, and a new sign-in brings it back until then. */
export const GRACE_DAYS = 30;

const DAY_MS = 86_400_000;
const DELETION_TIMEOUT_MS = 10_000;

// --- the gateway

/** "unsupported" is a gateway that can't delete accounts; "unanswered" may have arrived all the same. */
export type DeletionOutcome = 'accepted' | 'unsupported' | 'failed' | 'unanswered';

async function postDeletion(path: string, token: string): Promise<DeletionOutcome> {
  const answer = await requestGateway(path, {
    method: 'POST',
    bearer: token,
    timeoutMs: DELETION_TIMEOUT_MS,
  });
  if (answer.kind !== 'answer') return 'unanswered';
  if (answer.ok) return 'accepted';
  return answer.status === 404 || answer.status === 405 ? 'unsupported' : 'failed';
}

export const requestServerDeletion = (token: string): Promise<DeletionOutcome> =>
  postDeletion('/dovex/auth/account/delete', token);

/** Nothing here takes a deletion back yet: signing in again does. */
export const cancelServerDeletion = (token: string): Promise<DeletionOutcome> =>
  postDeletion('/dovex/auth/account/delete/cancel', token);

export type DeletionResult = 'accepted' | 'noted' | 'failed';

let isDeleting = false;

/** A deletion was asked for, and nobody knows yet whether the gateway has heard it. */
const isAnswerMissing = (): boolean => kvGet(KV_KEYS.deletionAsked) !== undefined;

/**
 * Deletes the account and ends its session. Only when the gateway has agreed: otherwise the account goes on,
 * and so does the user. Without a session there is nobody to ask, and the wish is noted here alone; so it is when
 * the answer was lost and the session has ended with the account.
 */
export async function deleteAccount(): Promise<DeletionResult> {
  const token = readSessionToken();
  isDeleting = true;
  const result = await leaveSession<DeletionResult>(token, async () => {
    const told = token ? await askForDeletion(token) : 'noted';
    if (told !== 'failed') markDeletionPending();
    return { told, isOver: told !== 'failed' };
  });
  isDeleting = false;
  if (result !== 'failed') kvDelete(KV_KEYS.deletionAsked);
  return result;
}

async function askForDeletion(token: string): Promise<DeletionResult> {
  const wasAsked = isAnswerMissing();
  kvSet(KV_KEYS.deletionAsked, '1');
  const outcome = await requestServerDeletion(token);
  if (outcome === 'accepted') return outcome;
  if (outcome === 'unanswered' || wasAsked) {
    // An account that is being deleted has no session any more.
    const { kind } = await introspectSession(token, { afresh: true });
    if (kind === 'invalid') return 'noted';
    if (kind === 'unreachable') return 'failed';
  }
  kvDelete(KV_KEYS.deletionAsked);
  return 'failed';
}

/** For a deletion whose answer was lost, also to a kill of the app. False when it has to be tried again. */
export async function finishUnheardDeletion(): Promise<boolean> {
  if (!isAnswerMissing()) return true;
  if (isDeleting || isBootstrappingSession()) return false;
  const token = readSessionToken();
  if (!hasAccount()) {
    // Signed out since: nobody can ask about the account any more, but the wish stands.
    markDeletionPending();
    kvDelete(KV_KEYS.deletionAsked);
    return true;
  }
  const { kind } = await introspectSession(token, { afresh: true });
  if (kind === 'unreachable') return false;
  if (kind === 'invalid') {
    await leaveSession(token, async () => {
      markDeletionPending();
      return { told: undefined, isOver: true };
    });
  }
  kvDelete(KV_KEYS.deletionAsked);
  return true;
}

/** Whoever signs in again has their account back. */
export function forgetDeletionOnReturn(): void {
  if (isSignedIn() && !isAnswerMissing()) clearDeletionPending();
}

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

const isTime = (value: unknown): value is number => Number.isFinite(value);

export function validatePending(value: unknown): DeletionPending | undefined {
  const { requestedAtMs, purgeAtMs } = fieldsOf(value);
  if (!isTime(requestedAtMs) || !isTime(purgeAtMs) || purgeAtMs <= requestedAtMs) return undefined;
  return { requestedAtMs, purgeAtMs };
}

export const readDeletionPending = (): DeletionPending | undefined =>
  validatePending(kvGetJson(KV_KEYS.deletionPending));

/** For how long a sign-in brings back the account that was deleted here; 0 when there is none. */
export function daysToReturn(): number {
  const pending = readDeletionPending();
  return pending ? remainingDays(pending, clock.now()) : 0;
}

export const clearDeletionPending = (): void => kvDelete(KV_KEYS.deletionPending);

const withinGrace = (days: number): number => Math.min(GRACE_DAYS, Math.max(0, days));

export const remainingDays = ({ purgeAtMs }: DeletionPending, now: number): number =>
  withinGrace(Math.ceil((purgeAtMs - now) / DAY_MS));

// --- for a screen that shows the day itself; none does yet

export const graceDayIndex = ({ requestedAtMs }: DeletionPending, now: number): number =>
  withinGrace(Math.floor((now - requestedAtMs) / DAY_MS));

export const graceExpired = ({ purgeAtMs }: DeletionPending, now: number): boolean =>
  now >= purgeAtMs;

export const purgeDateLabel = ({ purgeAtMs }: DeletionPending): string => localDay(purgeAtMs);
