import { installId } from '@/data/storage/deviceId';
import { isRefusal, requestGateway } from '@/data/http/gatewayRequest';
import { filledText } from '@/data/http/jsonFields';
import { introspectBriefly } from '@/data/session/introspection';
import { hasPreAccountIdentity, isGuestSession } from '@/data/session/sessionKind';
import { enterSession, readSessionToken } from '@/data/session/sessionStore';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

import type { PlatformCredential } from './platformExchange';

/** Guests: sessions that the gateway gives to a device, without an account. */
const GUEST_AUTH_TIMEOUT_MS = 8000;

// --- what lets the gateway merge a guest's belongings into an account

export const readGuestDeviceId = (): string => installId(KV_KEYS.guestDeviceId);

export const guestMergeDeviceId = (): string | undefined =>
  hasPreAccountIdentity() ? readGuestDeviceId() : undefined;

export const guestMergeProofToken = (): string | undefined =>
  isGuestSession() ? readSessionToken() || undefined : undefined;

// --- guest sign-in

const askForGuest = (more?: { projectRef: string }) =>
  requestGateway('/dovex/auth/guest', {
    body: { deviceId: readGuestDeviceId(), ...more },
    timeoutMs: GUEST_AUTH_TIMEOUT_MS,
  });

let guestAuthUnavailable = false;
let isGuestRefused = false;
let pendingGuest: Promise<PlatformCredential | undefined> | null = null;

/** True once the gateway has said that it takes no guests, for the rest of the run. */
export const isGuestAuthUnavailable = (): boolean => guestAuthUnavailable;

/** Puts a guest's session in force, unless another way in was quicker. */
export function mintGuestSession(): Promise<PlatformCredential | undefined> {
  pendingGuest ??= requestGuestSession().finally(() => (pendingGuest = null));
  return pendingGuest;
}

async function requestGuestSession(): Promise<PlatformCredential | undefined> {
  if (guestAuthUnavailable) return undefined;
  const tokenBefore = readSessionToken();
  const answer = await askForGuest();
  isGuestRefused = isRefusal(answer);
  if (answer.kind !== 'answer') return undefined;
  if (!answer.ok) {
    guestAuthUnavailable = answer.status === 403 && answer.body.code === 'guest_auth_disabled';
    return undefined;
  }
  const token = filledText(answer.body.token);
  if (!token || readSessionToken() !== tokenBefore) return undefined;
  const identity =
    typeof answer.body.identity === 'string' ? answer.body.identity : 'guest:unknown';
  await enterSession({ token, identity });
  return { token, identity };
}

/**
 * A guest whose session has ended can't take along what is theirs: gets them a new one for the same device, also when
 * nobody can say whether the session is good. False when that has to be tried again later.
 */
export async function makeGuestReady(): Promise<boolean> {
  if (!isGuestSession()) return true;
  const { kind } = await introspectBriefly(readSessionToken());
  if (kind === 'identity') return true;
  if (kind === 'offline') return false;
  if (await mintGuestSession()) return true;
  if (!isGuestSession() || guestAuthUnavailable) return true;
  // There is no better proof to be had than the one at hand.
  return kind === 'unreachable' && isGuestRefused;
}

// --- the guest's project

let pendingProject: { projectRef: string; result: Promise<boolean> } | null = null;

/** Tells the gateway which project the guest works on. True once the gateway knows it. */
export async function declareGuestProjectRef(projectRef: string): Promise<boolean> {
  while (isGuestSession()) {
    if (kvGet(KV_KEYS.guestProjectRef) === projectRef) return true;
    if (!pendingProject) {
      const result = requestProjectRef(projectRef).finally(() => (pendingProject = null));
      pendingProject = { projectRef, result };
    }
    const { projectRef: asked, result } = pendingProject;
    const declared = await result;
    if (asked === projectRef) return declared;
  }
  return false;
}

async function requestProjectRef(projectRef: string): Promise<boolean> {
  const answer = await askForGuest({ projectRef });
  const confirmed =
    answer.kind === 'answer' && answer.ok ? filledText(answer.body.project_ref) : undefined;
  if (confirmed) kvSet(KV_KEYS.guestProjectRef, confirmed);
  return confirmed !== undefined;
}
