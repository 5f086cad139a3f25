import { introspectSession } from '@/data/session/introspection';
import {
  readSessionToken,
  restoreSessionToken,
  subscribeSessionToken,
} from '@/data/session/sessionStore';
import { keepTrying } from '@/data/signals/keepTrying';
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

/** Who was here before the session in force. Often it is the same person. */
let earlier: PixelIdentity | null = null;

/** From here on no pixel speaks of anybody but the owner of this session, even while nobody knows who that is. */
function followToken(token: string, isRestored = false): void {
  const stored = cachedIdentity();
  const sessionHash = sha256Hex16(token);
  // Older versions did not store whose identity it is: what a launch finds is then taken to fit.
  const isOwn = (kvGet(KV_KEYS.pixelSessionHash) ?? (isRestored && sessionHash)) === sessionHash;
  if (token && isOwn) {
    if (stored) setPixelIdentity(stored);
    return;
  }
  earlier = token ? (stored ?? earlier) : null;
  if (!token || kvGet(KV_KEYS.pixelLoginMethod)) forgetIdentity();
}

/** False when it has to be tried again. */
async function identifyUser(): Promise<boolean> {
  const token = readSessionToken();
  if (!token || (cachedIdentity() && kvGet(KV_KEYS.pixelLoginMethod))) return true;
  const answer = await introspectSession(token);
  if (answer.kind !== 'identity' || readSessionToken() !== token) {
    return answer.kind !== 'unreachable';
  }
  const fields = deriveIdentityFields(answer.userId);
  const userId = answer.accountUserId?.trim();
  const isSamePerson = fields.identityKey && fields.identityKey === earlier?.identityKey;
  const known = cachedIdentity() ?? (isSamePerson ? earlier : null);
  const account = userId
    ? { userId, accountIdHash: sha256Hex16(userId) }
    : { userId: known?.userId, accountIdHash: known?.accountIdHash };
  const identity: PixelIdentity = { ...account, ...fields };
  // Guests have neither.
  if (!identity.accountIdHash && !identity.loginMethod) return true;
  storeIdentity(identity, sha256Hex16(token));
  if (userId) emitIdentityLinkPixel(sha256Hex16(userId));
  return true;
}

/** The uninstaller only stops following: what the pixels carry stays. */
export function installPixelIdentity(): () => void {
  const stored = cachedIdentity();
  if (stored) setPixelIdentity(stored);

  const identifying = keepTrying(identifyUser);
  // Until the stored session has been read, having no token doesn't mean that nobody is signed in.
  let isRestored = false;
  const unsubscribe = subscribeSessionToken((token) => {
    if (!isRestored) return;
    followToken(token ?? '');
    identifying.start();
  });
  void restoreSessionToken().then(() => {
    isRestored = true;
    followToken(readSessionToken(), true);
    identifying.start();
  });
  return () => {
    unsubscribe();
    identifying.stop();
  };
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
