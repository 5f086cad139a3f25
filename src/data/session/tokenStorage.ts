import { Platform } from 'react-native';
import { kvSet } from '@/data/storage/kv';
import { secureStore } from '@/platform/secureStore';
import { createSecureSessionPersistenceInstaller, fallbackReason } from './securePersistence';
import {
  MmkvPersistence,
  SESSION_TOMBSTONE_KEY,
  type SessionPersistence,
} from './sessionPersistence';

/** Keeps the session's token across restarts: in the secure store where that works, else in the plain one. */

let persistence: SessionPersistence = new MmkvPersistence();
let chosenByCaller = false;
let lastStep: Promise<unknown> = Promise.resolve();

/** A storage set here is final: the secure store neither replaces it nor is waited for. */
export function setSessionPersistence(next: SessionPersistence): void {
  persistence = next;
  chosenByCaller = true;
}

const warnOfFallback = (report: { mode: 'kv-fallback'; reason: string }) =>
  console.warn('[session] secure-persistence-fallback', report);

export const installSecureSessionPersistence = createSecureSessionPersistenceInstaller({
  platform: Platform.OS,
  loadStore: () => secureStore,
  installPersistence: (secure) => {
    if (!chosenByCaller) persistence = secure;
  },
  reportFallback: warnOfFallback,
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

export const writeStoredToken = (token: string): Promise<void> =>
  queueStep((storage) => storage.write(token));

/** Where it can't be removed, a plain mark says that it no longer counts. */
export const clearStoredToken = (): Promise<void> =>
  queueStep(async (storage) => {
    try {
      await storage.clear();
    } catch (error) {
      kvSet(SESSION_TOMBSTONE_KEY, '1');
      throw error;
    }
  });

/** Empty when there is none, or none that can be read. */
export const readStoredToken = async (): Promise<string> =>
  (await queueStep(readOrLeave).catch(() => null)) ?? '';

/**
 * What can't be read must not be written over either. For the rest of the run the plain store takes its
 * place, as when the secure store does not work at all.
 */
async function readOrLeave(storage: SessionPersistence) {
  try {
    return await storage.read();
  } catch (error) {
    if (chosenByCaller) throw error;
    if (!(storage instanceof MmkvPersistence)) {
      warnOfFallback({ mode: 'kv-fallback', reason: fallbackReason(error) });
    }
    persistence = new MmkvPersistence();
    return persistence.read();
  }
}
