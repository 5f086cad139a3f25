import { clock } from '@/data/clock';
import { requestGateway } from '@/data/http/gatewayRequest';
import { fieldsOf, filledText } from '@/data/http/jsonFields';
import { localDay } from '@/data/localDay';
import { endedSessions } from '@/data/session/endedSessions';
import { introspectSession } from '@/data/session/introspection';
import {
  hasAccount,
  isBootstrappingSession,
  isSignedIn,
  readSessionToken,
} from '@/data/session/sessionStore';
import { readPlatformIdentity } from '@/data/session/sessionKind';
import { sha256Hex } from '@/data/sha256';
import {
  platformAuthAttemptInFlight,
  requestPlatformAuthAttempt,
} from '@/data/signIn/platformSignInTrigger';
import { KV_KEYS, kvDelete, kvGetJson, kvSetJson } from '@/data/storage/kv';

import { leaveSession } from './leaveSession';
import { forgetWayBackToken, keepWayBackToken, readWayBackToken } from './wayBackToken';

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

/** For accounts that nobody can sign in to by hand: any other comes back with its user. */
export const cancelServerDeletion = (token: string): Promise<DeletionOutcome> =>
  postDeletion('/dovex/auth/account/delete/cancel', token);

export type DeletionResult = 'accepted' | 'noted' | 'failed';

let isDeleting = false;

/** A request whose end nobody knows yet: by which session, and for which Play Games player if it was one's. */
function askedDeletion(): { session: string; player?: string } | undefined {
  const asked = fieldsOf(kvGetJson(KV_KEYS.deletionAsked));
  const session = filledText(asked.session);
  return session ? { session, player: filledText(asked.player) } : undefined;
}

/** Only this session can tell whether the gateway has heard of the deletion, so it must not end before. */
export const isDeletionUnheard = (token: string): boolean =>
  askedDeletion()?.session === sha256Hex(token);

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
    if (told !== 'failed') await noteDeleted(token);
    return { told, isOver: told !== 'failed' };
  });
  isDeleting = false;
  if (result !== 'failed') kvDelete(KV_KEYS.deletionAsked);
  return result;
}

async function askForDeletion(token: string): Promise<DeletionResult> {
  const wasAsked = isDeletionUnheard(token);
  kvSetJson(KV_KEYS.deletionAsked, { session: sha256Hex(token), player: readPlatformIdentity() });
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

/** Comes before the end of the session here, so that a kill of the app can't take the way back. */
async function noteDeleted(token: string): Promise<void> {
  const player = askedDeletion()?.player;
  if (!player || (await keepWayBackToken(token))) markDeletionPending(clock.now(), player);
}

const isSomebodyElseHere = (token: string): boolean => hasAccount() && readSessionToken() !== token;

/** The session that asked, be it in force or signed out of since. */
async function findAskingSession(): Promise<string | undefined> {
  const sessions = [readSessionToken(), ...(await endedSessions())];
  return sessions.find(isDeletionUnheard);
}

/** For a deletion whose answer was lost, also to a kill of the app. False when it has to be tried again. */
export async function finishUnheardDeletion(): Promise<boolean | 'too early'> {
  if (!askedDeletion()) return true;
  if (isDeleting || isBootstrappingSession()) return 'too early';
  const token = await findAskingSession();
  if (token && !isSomebodyElseHere(token)) {
    const { kind } = await introspectSession(token, { afresh: true });
    if (kind === 'unreachable') return false;
    if (kind === 'invalid' && !isSomebodyElseHere(token)) await endDeleted(token);
  }
  kvDelete(KV_KEYS.deletionAsked);
  return true;
}

async function endDeleted(token: string): Promise<void> {
  if (readSessionToken() !== token) return noteDeleted(token);
  await leaveSession(token, async () => {
    await noteDeleted(token);
    return { told: undefined, isOver: true };
  });
}

// --- the way back

/** Whoever signs in again has their account back. A Play Games account comes back with its own player only. */
export function forgetDeletionOnReturn(): void {
  const pending = readDeletionPending();
  if (!pending || !isSignedIn() || isDeletionUnheard(readSessionToken())) return;
  if (pending.player && pending.player !== readPlatformIdentity()) return;
  clearDeletionPending();
}

/** Takes back the deletion of a Play Games account, and signs its player in. */
export async function keepAccount(): Promise<boolean> {
  const token = await readWayBackToken();
  const isKept = token !== '' && (await cancelServerDeletion(token)) === 'accepted';
  if (isKept) clearDeletionPending();
  // The answer may have been lost: then the player can sign in all the same.
  await platformAuthAttemptInFlight();
  requestPlatformAuthAttempt('boot');
  await platformAuthAttemptInFlight();
  return isKept || isSignedIn();
}

// --- what this device remembers of it

export type DeletionPending = {
  requestedAtMs: number;
  purgeAtMs: number;
  /** Whose Play Games account it was: this device alone can bring it back. */
  player?: string;
};

export const pendingFrom = (requestedAtMs: number): DeletionPending => ({
  requestedAtMs,
  purgeAtMs: requestedAtMs + GRACE_DAYS * DAY_MS,
});

export function markDeletionPending(now = clock.now(), player?: string): DeletionPending {
  const pending = { ...pendingFrom(now), ...(player ? { player } : null) };
  kvSetJson(KV_KEYS.deletionPending, pending);
  return pending;
}

const isTime = (value: unknown): value is number => Number.isFinite(value);

export function validatePending(value: unknown): DeletionPending | undefined {
  const { requestedAtMs, purgeAtMs, ...more } = fieldsOf(value);
  const player = filledText(more.player);
  if (!isTime(requestedAtMs) || !isTime(purgeAtMs) || purgeAtMs <= requestedAtMs) return undefined;
  return { requestedAtMs, purgeAtMs, ...(player ? { player } : null) };
}

export const readDeletionPending = (): DeletionPending | undefined =>
  validatePending(kvGetJson(KV_KEYS.deletionPending));

/** For how long the account that was deleted here can come back; 0 when there is none. */
export function daysToReturn(): number {
  const pending = readDeletionPending();
  return pending ? remainingDays(pending, clock.now()) : 0;
}

/** The account was a Play Games player's, whom nobody can sign in by hand. */
export const returnsHereAlone = (): boolean => readDeletionPending()?.player !== undefined;

export function clearDeletionPending(): void {
  kvDelete(KV_KEYS.deletionPending);
  void forgetWayBackToken();
}

const withinGrace = (days: number): number => Math.min(GRACE_DAYS, Math.max(0, days));

export const remainingDays = ({ purgeAtMs }: DeletionPending, now: number): number =>
  withinGrace(Math.ceil((purgeAtMs - now) / DAY_MS));

// --- for a screen that shows the day itself; none does yet

export const graceDayIndex = ({ requestedAtMs }: DeletionPending, now: number): number =>
  withinGrace(Math.floor((now - requestedAtMs) / DAY_MS));

export const graceExpired = ({ purgeAtMs }: DeletionPending, now: number): boolean =>
  now >= purgeAtMs;

export const purgeDateLabel = ({ purgeAtMs }: DeletionPending): string => localDay(purgeAtMs);
