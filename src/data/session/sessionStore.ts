import { Platform } from 'react-native';
import { callListeners } from '@/data/signals/callListeners';
import { KV_KEYS, kvDelete } from '@/data/storage/kv';
import { secureStore } from '@/platform/secureStore';
import { createSecureSessionPersistenceInstaller } from './securePersistence';
import { clearSessionIdentity } from './sessionIdentity';
import { MmkvPersistence, type SessionPersistence } from './sessionPersistence';
import { dropWebViewSessionForLogout } from './webviewSessionCookie';

/** The one session token of the app: read at once, announced on every change, stored in order. */

type TokenListener = (token: string | null) => void;

let token = '';
// Counts persists and clears, so that a restore can tell that it was overtaken.
let changes = 0;
const listeners = new Set<TokenListener>();

export const readSessionToken = (): string => token;

export function subscribeSessionToken(listener: TokenListener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function adoptToken(next: string): void {
  if (next === token) return;
  token = next;
  // A copy: a listener that is added meanwhile waits for the next change.
  callListeners(new Set(listeners), next || null);
}

// --- storage

let persistence: SessionPersistence = new MmkvPersistence();
let chosenByCaller = false;
let lastStep: Promise<unknown> = Promise.resolve();

/** A storage set here is final: the secure store neither replaces it nor is waited for. */
export function setSessionPersistence(next: SessionPersistence): void {
  persistence = next;
  chosenByCaller = true;
}

export const installSecureSessionPersistence = createSecureSessionPersistenceInstaller({
  platform: Platform.OS,
  loadStore: () => secureStore,
  installPersistence: (secure) => {
    if (!chosenByCaller) persistence = secure;
  },
  reportFallback: (report) => console.warn('[session] secure-persistence-fallback', report),
});

/**
 * Runs storage steps one after another. The first one starts the installer if nobody has, and waits for
 * it: no token is written to plain storage, or missed in the secure store, while that is still probed.
 */
function queueStep<T>(step: (storage: SessionPersistence) => Promise<T>): Promise<T> {
  const run = lastStep.then(async () => {
    if (!chosenByCaller) await installSecureSessionPersistence();
    return step(persistence);
  });
  lastStep = run.catch(() => undefined);
  return run;
}

// --- changes

export function persistSessionToken(next: string): Promise<void> {
  changes += 1;
  adoptToken(next);
  return queueStep((storage) => storage.write(next));
}

/** Signs out. The promise is that of the stored token's removal. */
export function clearSessionToken(): Promise<void> {
  changes += 1;
  adoptToken('');
  clearSessionIdentity();
  kvDelete(KV_KEYS.favThreads);
  void dropWebViewSessionForLogout();
  return queueStep((storage) => storage.clear());
}

/**
 * What can't be read must not be written over either. For the rest of the run the plain store takes its
 * place, as when the secure store does not work at all.
 */
async function readOrLeave(storage: SessionPersistence) {
  try {
    return await storage.read();
  } catch (error) {
    if (chosenByCaller) throw error;
    persistence = new MmkvPersistence();
    return persistence.read();
  }
}

/** Adopts the stored token, unless a sign-in or sign-out came after the call: that one is newer. */
export async function restoreSessionToken(): Promise<string> {
  const changesAtCall = changes;
  const stored = await queueStep(readOrLeave).catch(() => null);
  if (changes === changesAtCall) adoptToken(stored ?? '');
  return token;
}

// --- start

type BootSteps = {
  install(): Promise<unknown>;
  persist(token: string): Promise<void>;
  restore(): Promise<string>;
  read(): string;
};

const bootSteps: BootSteps = {
  install: installSecureSessionPersistence,
  persist: persistSessionToken,
  restore: restoreSessionToken,
  read: readSessionToken,
};

let bootstrapping = false;

/** True while start-up still looks for a stored session. */
export const isBootstrappingSession = (): boolean => bootstrapping;

/** Gives the token in force after start-up. */
export async function bootstrapSessionToken(given = '', steps = bootSteps): Promise<string> {
  bootstrapping = true;
  try {
    await steps.install();
    if (given) await steps.persist(given);
    return (await steps.restore()) || steps.read();
  } finally {
    bootstrapping = false;
  }
}
