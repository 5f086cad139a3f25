import { ageMs, clock } from '@/data/clock';
import { requestGateway } from '@/data/http/gatewayRequest';
import { fieldsOf, filledText, numberOf } from '@/data/http/jsonFields';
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
import { makePlatformAuthAttempt } from '@/data/signIn/platformSignInTrigger';
import { KV_KEYS, kvDelete, kvGetJson, kvSetJson } from '@/data/storage/kv';

import { leaveSession } from './leaveSession';
import { forgetWayBackToken, keepWayBackToken, readWayBackToken } from './wayBackToken';

/** Deleting an account. The gateway keeps it for a while, and a new sign-in brings it back until then. */
export const GRACE_DAYS = 30;

const DAY_MS = 86_400_000;
/** Sessions also expire. Only for so long after a request does the end of one tell that the account went with it. */
const TELLING_MS = 3_600_000;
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
/** Counts them: an answer about an earlier one says nothing of the next. */
let deletions = 0;

/** A request whose end nobody knows yet: by which session, when, and for which Play Games player if it was one's. */
function askedDeletion(): { session: string; player?: string; atMs?: number } | undefined {
  const asked = fieldsOf(kvGetJson(KV_KEYS.deletionAsked));
  const session = filledText(asked.session);
  if (!session) return undefined;
  return { session, player: filledText(asked.player), atMs: numberOf(asked.atMs) };
}

const noteAsked = (token: string): boolean =>
  kvSetJson(KV_KEYS.deletionAsked, {
    session: sha256Hex(token),
    player: readPlatformIdentity(),
    atMs: clock.now(),
  });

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
  deletions += 1;
  const result = await leaveSession<DeletionResult>(token, async () => {
    const told = token ? await askForDeletion(token) : 'noted';
    if (told !== 'failed') await offerWayBack(token);
    return { told, isOver: told !== 'failed' };
  });
  isDeleting = false;
  if (result !== 'failed') kvDelete(KV_KEYS.deletionAsked);
  return result;
}

async function askForDeletion(token: string): Promise<DeletionResult> {
  const wasAsked = isDeletionUnheard(token);
  if (!wasAsked) noteAsked(token);
  const outcome = await requestServerDeletion(token);
  if (outcome === 'accepted') {
    noteAsked(token);
    return outcome;
  }
  if (outcome === 'unanswered' || wasAsked) {
    // An account that is being deleted has no session any more.
    const { kind } = await introspectSession(token, { afresh: true });
    if (kind === 'invalid') return 'noted';
    if (kind === 'unreachable') return 'failed';
  }
  kvDelete(KV_KEYS.deletionAsked);
  return 'failed';
}

/**
 * Comes before the end of the session here, so that a kill of the app can't take the way back. A Play Games player has
 * none when the session can't be kept.
 */
async function offerWayBack(token: string): Promise<void> {
  const { player, atMs } = askedDeletion() ?? {};
  if (player && !(await keepWayBackToken(player, token))) return;
  const isDoubtful = token !== '' && ageMs(atMs ?? 0) > TELLING_MS;
  markDeletionPending(atMs, { player, isDoubtful });
}

const isSomebodyElseHere = (token: string): boolean => hasAccount() && readSessionToken() !== token;

/** The session that asked, be it in force or signed out of since. */
async function findAskingSession(): Promise<string | undefined> {
  const sessions = [readSessionToken(), ...(await endedSessions())];
  return sessions.find(isDeletionUnheard);
}

/** For a deletion whose answer was lost, also to a kill of the app. False when it has to be tried again. */
export async function finishUnheardDeletion(): Promise<boolean | 'too early'> {
  const asked = askedDeletion();
  if (!asked) return true;
  if (isDeleting || isBootstrappingSession()) return 'too early';
  const deletionsBefore = deletions;
  const token = await findAskingSession();
  if (token && !isSomebodyElseHere(token)) {
    const { kind } = await introspectSession(token, { afresh: true });
    if (kind === 'unreachable') return false;
    // A player whose session has only expired gets another one.
    if (kind === 'invalid' && asked.player) await makePlatformAuthAttempt('foreground');
    const isOver = kind === 'invalid' && deletions === deletionsBefore;
    if (isOver && !isSomebodyElseHere(token)) await endDeleted(token);
  }
  if (deletions !== deletionsBefore) return 'too early';
  kvDelete(KV_KEYS.deletionAsked);
  return true;
}

async function endDeleted(token: string): Promise<void> {
  if (readSessionToken() !== token) return offerWayBack(token);
  await leaveSession(token, async () => {
    await offerWayBack(token);
    return { told: undefined, isOver: true };
  });
}

// --- the way back

/** Whoever signs in again has their account back. A Play Games account comes back with its own player only. */
export function forgetDeletionOnReturn(): void {
  if (!isSignedIn() || isDeletionUnheard(readSessionToken())) return;
  clearDeletionPending();
  const player = readPlatformIdentity();
  if (player) clearDeletionPending(player);
}

/** Takes back the deletion of a Play Games account, and signs its player in. */
export async function keepAccount(): Promise<boolean> {
  const player = readDeletionPending(true)?.player ?? '';
  const token = await readWayBackToken(player);
  const isKept = token !== '' && (await cancelServerDeletion(token)) === 'accepted';
  if (isKept) clearDeletionPending(player);
  // The answer may have been lost: then the player can sign in all the same.
  await makePlatformAuthAttempt('boot');
  return isKept || isSignedIn();
}

// --- what this device remembers of it

export type DeletionPending = {
  requestedAtMs: number;
  purgeAtMs: number;
  /** Whose Play Games account it was: this device alone can bring it back. */
  player?: string;
  /** The request may never have arrived. */
  isDoubtful?: boolean;
};

export const pendingFrom = (requestedAtMs: number): DeletionPending => ({
  requestedAtMs,
  purgeAtMs: requestedAtMs + GRACE_DAYS * DAY_MS,
});

export function markDeletionPending(
  now = clock.now(),
  { player, isDoubtful }: Pick<DeletionPending, 'player' | 'isDoubtful'> = {},
): DeletionPending {
  const pending = {
    ...pendingFrom(now),
    ...(player ? { player } : null),
    ...(isDoubtful ? { isDoubtful } : null),
  };
  storePendings([pending, ...readPendings().filter((other) => other.player !== player)]);
  return pending;
}

const isTime = (value: unknown): value is number => Number.isFinite(value);

export function validatePending(value: unknown): DeletionPending | undefined {
  const { requestedAtMs, purgeAtMs, ...more } = fieldsOf(value);
  const player = filledText(more.player);
  if (!isTime(requestedAtMs) || !isTime(purgeAtMs) || purgeAtMs <= requestedAtMs) return undefined;
  return {
    requestedAtMs,
    purgeAtMs,
    ...(player ? { player } : null),
    ...(more.isDoubtful === true ? { isDoubtful: true } : null),
  };
}

/** The last of each player, and the last of those whom a sign-in brings back. One alone is stored without a list. */
const readPendings = (): DeletionPending[] =>
  [kvGetJson(KV_KEYS.deletionPending)].flat().flatMap((value) => validatePending(value) ?? []);

function storePendings(pendings: DeletionPending[]): void {
  if (pendings.length === 0) kvDelete(KV_KEYS.deletionPending);
  else kvSetJson(KV_KEYS.deletionPending, pendings.length === 1 ? pendings[0] : pendings);
}

/** The account that was deleted here last, of Play Games players or of everybody else. */
export const readDeletionPending = (isPlayer = false): DeletionPending | undefined =>
  readPendings().find(({ player }) => (player !== undefined) === isPlayer);

/** For how long that account can come back; 0 when there is none. */
export function daysToReturn(isPlayer = false): number {
  const pending = readDeletionPending(isPlayer);
  return pending ? remainingDays(pending, clock.now()) : 0;
}

export function clearDeletionPending(player?: string): void {
  const pendings = readPendings();
  const others = pendings.filter((pending) => pending.player !== player);
  if (others.length === pendings.length) return;
  storePendings(others);
  if (player) void forgetWayBackToken(player);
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
