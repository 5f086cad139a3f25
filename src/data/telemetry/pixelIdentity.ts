import { introspectSession } from '@/data/session/introspection';
import {
  readSessionToken,
  restoreSessionToken,
  subscribeSessionToken,
} from '@/data/session/sessionStore';
import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvDelete, kvGet, kvSet } from '@/data/storage/kv';

import { deriveIdentityFields, loginMethodOf, type LoginMethod } from './identityKey';
import { setPixelIdentity, type PixelIdentity } from './pixel';
import { emitIdentityLinkPixel } from './sessionPixels';
import { sha256Hex16 } from '@/data/sha256';

/** Keeps the pixels' identity that of the session, and stores it so that the next launch has it at once. */
const ALL_KEYS = [
  KV_KEYS.pixelAccountIdHash,
  KV_KEYS.pixelAccountUserId,
  KV_KEYS.pixelIdentityKey,
  KV_KEYS.pixelLoginMethod,
  KV_KEYS.pixelSessionHash,
];

// --- the login method

const loginMethodChange = createSignal<[LoginMethod | undefined]>();
/** @uncalled */
export const subscribeLoginMethod = loginMethodChange.subscribe;

export const readLoginMethod = (): LoginMethod | undefined =>
  loginMethodOf(kvGet(KV_KEYS.pixelLoginMethod));

// --- the stored identity

function cachedIdentity(): PixelIdentity | null {
  const accountIdHash = kvGet(KV_KEYS.pixelAccountIdHash);
  if (!accountIdHash) return null;
  return {
    userId: kvGet(KV_KEYS.pixelAccountUserId) || undefined,
    accountIdHash,
    identityKey: kvGet(KV_KEYS.pixelIdentityKey) || undefined,
    loginMethod: readLoginMethod(),
  };
}

function forgetIdentity(): void {
  ALL_KEYS.forEach(kvDelete);
  setPixelIdentity();
  loginMethodChange.emit(undefined);
}

function storeIdentity(identity: PixelIdentity, sessionHash: string): void {
  const { accountIdHash, userId, identityKey = '', loginMethod = 'none' } = identity;
  ALL_KEYS.forEach(kvDelete);
  if (accountIdHash) kvSet(KV_KEYS.pixelAccountIdHash, accountIdHash);
  if (userId) kvSet(KV_KEYS.pixelAccountUserId, userId);
  kvSet(KV_KEYS.pixelIdentityKey, identityKey);
  kvSet(KV_KEYS.pixelLoginMethod, loginMethod);
  kvSet(KV_KEYS.pixelSessionHash, sessionHash);
  loginMethodChange.emit(readLoginMethod());
  setPixelIdentity(identity);
}

// --- following the session

async function followToken(token: string, isRestored = false): Promise<void> {
  if (!token) return forgetIdentity();
  const sessionHash = sha256Hex16(token);
  const cached = cachedIdentity();
  // Older versions did not store whose identity it is: what a launch finds is then taken to fit.
  const isOwn = (kvGet(KV_KEYS.pixelSessionHash) ?? (isRestored && sessionHash)) === sessionHash;
  if (cached) {
    setPixelIdentity(cached);
    if (isOwn && kvGet(KV_KEYS.pixelLoginMethod)) return;
  }

  const answer = await introspectSession(token);
  if (answer.kind !== 'identity' || readSessionToken() !== token) return;
  const fields = deriveIdentityFields(answer.userId);
  const userId = answer.accountUserId?.trim();
  const isSamePerson = isOwn || (fields.identityKey && fields.identityKey === cached?.identityKey);
  const account = userId
    ? { userId, accountIdHash: sha256Hex16(userId) }
    : isSamePerson && { userId: cached?.userId, accountIdHash: cached?.accountIdHash };
  const identity: PixelIdentity = { ...account, ...fields };
  if (!identity.accountIdHash && !identity.loginMethod) {
    // A guest. Whoever was here before must not stand for them.
    if (cached) forgetIdentity();
    return;
  }
  storeIdentity(identity, sessionHash);
  if (userId && identity.accountIdHash !== cached?.accountIdHash) {
    emitIdentityLinkPixel(identity.accountIdHash ?? '');
  }
}

/** The uninstaller only stops following: what the pixels carry stays. */
export function installPixelIdentity(): () => void {
  const cached = cachedIdentity();
  if (cached) setPixelIdentity(cached);

  // Until the stored session has been read, having no token doesn't mean that nobody is signed in.
  let isRestored = false;
  const unsubscribe = subscribeSessionToken((token) => {
    if (isRestored) void followToken(token ?? '');
  });
  void restoreSessionToken().then(() => {
    isRestored = true;
    return followToken(readSessionToken(), true);
  });
  return unsubscribe;
}

// --- the account's own id

export const readStableAccountId = (): string => kvGet(KV_KEYS.pixelAccountUserId)?.trim() ?? '';

/** Asks the gateway when the id is not known yet; empty when there is none. @uncalled */
export async function ensureStableAccountId(
  readToken = readSessionToken,
  introspect = introspectSession,
): Promise<string> {
  const known = readStableAccountId();
  const token = readToken();
  if (known || !token) return known;
  try {
    const answer = await introspect(token);
    const id = answer.kind === 'identity' ? answer.accountUserId?.trim() : '';
    if (!id || readToken() !== token) return '';
    kvSet(KV_KEYS.pixelAccountUserId, id);
    return id;
  } catch {
    return '';
  }
}
