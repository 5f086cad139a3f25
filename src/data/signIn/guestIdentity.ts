import { mintUuidV4 } from '@/data/build/deviceId';
import { requestGateway } from '@/data/http/gatewayRequest';
import { filledText } from '@/data/http/jsonFields';
import { readSessionToken } from '@/data/session/sessionStore';
import { callListeners } from '@/data/signals/callListeners';
import { KV_KEYS, kvDelete, kvGet, kvSet } from '@/data/storage/kv';

import type { PlatformCredential } from './platformExchange';

/**
 * What kind of session the device holds. A guest's or a platform player's session has an identity string
 * ("guest:…", "gc:…", "pgs:…") beside its token; an account's session has none.
 */
export type IdentityTier = 'guest' | 'platform' | 'signed' | 'none';

const GUEST_AUTH_TIMEOUT_MS = 8000;

// --- identity string

const listeners = new Set<() => void>();

export const readIdentityString = (): string | undefined =>
  kvGet(KV_KEYS.guestIdentity) || undefined;

function writeIdentityString(identity: string | undefined): void {
  if (identity === undefined) kvDelete(KV_KEYS.guestIdentity);
  else kvSet(KV_KEYS.guestIdentity, identity);
}

const notifyListeners = () => callListeners(new Set(listeners));

export function subscribeGuestSessionFlag(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function markGuestIdentity(identity: string): void {
  writeIdentityString(identity);
  notifyListeners();
}

export function clearGuestSessionFlag(): void {
  writeIdentityString(undefined);
  notifyListeners();
}

/** Changes the identity string and the token as one: no listener of either sees only half of it. */
export function changeIdentityWithToken(
  identity: string | undefined,
  setToken: () => Promise<void>,
): Promise<void> {
  writeIdentityString(identity);
  const written = setToken();
  notifyListeners();
  return written;
}

// --- tiers

export function classifyIdentityTier(identity: string | undefined, token: string): IdentityTier {
  if (identity?.startsWith('guest:')) return 'guest';
  if (identity?.startsWith('gc:') || identity?.startsWith('pgs:')) return 'platform';
  return token ? 'signed' : 'none';
}

export const readIdentityTier = (): IdentityTier =>
  classifyIdentityTier(readIdentityString(), readSessionToken());

export const signOutEntryVisible = (tier: IdentityTier): boolean => tier === 'signed';

export const isGuestSession = (): boolean => readIdentityString()?.startsWith('guest:') ?? false;
export const isL0GuestIdentity = isGuestSession;
export const hasPreAccountIdentity = (): boolean => readIdentityString() !== undefined;
export const isSignedOutOrGuestSession = (): boolean => isGuestSession() || !readSessionToken();

// --- what lets the gateway merge a guest's belongings into an account

export function readGuestDeviceId(): string {
  const stored = kvGet(KV_KEYS.guestDeviceId);
  if (stored) return stored;
  const minted = mintUuidV4();
  kvSet(KV_KEYS.guestDeviceId, minted);
  return minted;
}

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
let pendingGuest: Promise<PlatformCredential | undefined> | null = null;

/** True once the gateway has said that it takes no guests, for the rest of the run. */
export const isGuestAuthUnavailable = (): boolean => guestAuthUnavailable;

/** Marks the session as a guest's; its token is the caller's to store. */
export function mintGuestSession(): Promise<PlatformCredential | undefined> {
  pendingGuest ??= requestGuestSession().finally(() => (pendingGuest = null));
  return pendingGuest;
}

async function requestGuestSession(): Promise<PlatformCredential | undefined> {
  if (guestAuthUnavailable) return undefined;
  const tokenBefore = readSessionToken();
  const answer = await askForGuest();
  if (answer.kind !== 'answer') return undefined;
  if (!answer.ok) {
    guestAuthUnavailable = answer.status === 403 && answer.body.code === 'guest_auth_disabled';
    return undefined;
  }
  const token = filledText(answer.body.token);
  // Another way in was quicker: its session stays.
  if (!token || readSessionToken() !== tokenBefore) return undefined;
  const identity =
    typeof answer.body.identity === 'string' ? answer.body.identity : 'guest:unknown';
  markGuestIdentity(identity);
  return { token, identity };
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
