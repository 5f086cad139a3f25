import { clock } from '@/data/clock';
import { KV_KEYS, kvDeleteOrThrow, kvGetOrThrow } from '@/data/storage/kv';
import type { SecureKeyStore } from '@/platform/secureStore';
import {
  runAllSteps,
  SESSION_KEY,
  SESSION_TOMBSTONE_KEY,
  storedToken,
  type SessionPersistence,
} from './sessionPersistence';

export const SESSION_SECURE_MIGRATION_KEY = 'nupa.session.secure-store-migration.v1';
export const SESSION_SECURE_PROBE_KEY = 'nupa.session.secure-store-probe.v1';

const PROBE_TIMEOUT_MS = 5000;

/** The plain keys: of versions before the secure store, and of runs in which it did not work. */
type LegacySession = {
  get(key: string): string | undefined;
  delete(key: string): void;
};

const plainKeys: LegacySession = { get: kvGetOrThrow, delete: kvDeleteOrThrow };

/** Keeps the session token in the system's encrypted store and moves plain tokens into it. */
export class SecureStorePersistence implements SessionPersistence {
  constructor(
    private readonly store: SecureKeyStore,
    private readonly legacy: LegacySession = plainKeys,
  ) {}

  async read() {
    if (!(await this.isLegacyMigrationComplete())) return this.migrateLegacySession();
    // After the move, plain keys are only written while the secure store fails: they are newer.
    if (this.legacy.get(SESSION_TOMBSTONE_KEY)) {
      await this.clear();
      return null;
    }
    const newer = storedToken(this.legacy.get(SESSION_KEY));
    if (!newer) return this.readSecureStore();
    if (this.isPlainSessionSilent()) {
      // The plain one stays as a spare, until the gateway has said whether it accepts the other.
      const stored = await this.readSecureStore();
      if (stored) return stored;
    }
    await this.write(newer);
    return newer;
  }

  /**
   * A run without the secure store sees nobody signed in, and gets itself a guest's or player's session.
   * That must not replace the real one. After a sign-out in such a run there is no real one any more.
   */
  private isPlainSessionSilent() {
    const wasSignedOut = this.legacy.get(SESSION_TOMBSTONE_KEY) !== undefined;
    return !wasSignedOut && Boolean(this.legacy.get(KV_KEYS.guestIdentity));
  }

  private async readSecureStore() {
    if (await this.store.getItemAsync(SESSION_TOMBSTONE_KEY)) {
      await this.store.deleteItemAsync(SESSION_KEY);
      return null;
    }
    return storedToken(await this.store.getItemAsync(SESSION_KEY));
  }

  private async migrateLegacySession() {
    const signedOut =
      this.legacy.get(SESSION_TOMBSTONE_KEY) ||
      (await this.store.getItemAsync(SESSION_TOMBSTONE_KEY));
    if (signedOut) {
      await this.clear();
      return null;
    }
    const secureToken = storedToken(await this.store.getItemAsync(SESSION_KEY));
    const token = secureToken ?? storedToken(this.legacy.get(SESSION_KEY));
    if (token && !secureToken) await this.store.setItemAsync(SESSION_KEY, token);
    await this.finishLegacyMigration();
    return token;
  }

  /** The tombstone goes last, so that an interrupted write never revives an older token. */
  async write(token: string) {
    await this.store.setItemAsync(SESSION_KEY, token);
    await this.finishLegacyMigration();
    await this.store.deleteItemAsync(SESSION_TOMBSTONE_KEY);
  }

  async clear() {
    await runAllSteps(
      () => this.store.setItemAsync(SESSION_TOMBSTONE_KEY, '1'),
      () => this.legacy.delete(SESSION_KEY),
      () => this.store.deleteItemAsync(SESSION_KEY),
    );
    // Not after a failure: a plain tombstone is then the only record of the sign-out.
    await this.finishLegacyMigration();
  }

  private async isLegacyMigrationComplete() {
    return (await this.store.getItemAsync(SESSION_SECURE_MIGRATION_KEY)) === '1';
  }

  private async finishLegacyMigration() {
    this.legacy.delete(SESSION_KEY);
    this.legacy.delete(SESSION_TOMBSTONE_KEY);
    if (await this.isLegacyMigrationComplete()) return;
    await this.store.setItemAsync(SESSION_SECURE_MIGRATION_KEY, '1');
  }
}

// --- choosing the store at start

type SessionStorageMode = 'secure-store' | 'kv-fallback' | 'web-localstorage';

type InstallerOptions = {
  platform: string;
  loadStore(): SecureKeyStore | null;
  installPersistence(persistence: SessionPersistence): void;
  reportFallback(report: { mode: 'kv-fallback'; reason: string }): void;
};

export const fallbackReason = (error: unknown): string =>
  error instanceof Error ? error.name : 'unknown';

/** Its name is what the fallback report shows. */
const probeFailure = (name: string) => Object.assign(new Error('secure store failed'), { name });

async function probeSecureStore(store: SecureKeyStore | null): Promise<SecureKeyStore> {
  if (!store || (await store.isAvailableAsync?.()) === false) {
    throw probeFailure('SecureStoreUnavailable');
  }
  const value = `probe-${clock.now()}`;
  await store.setItemAsync(SESSION_SECURE_PROBE_KEY, value);
  const readBack = await store.getItemAsync(SESSION_SECURE_PROBE_KEY);
  await store.deleteItemAsync(SESSION_SECURE_PROBE_KEY);
  if (readBack !== value) throw probeFailure('SecureStoreMismatch');
  return store;
}

function withinProbeTime<T>(probe: Promise<T>): Promise<T> {
  return new Promise<T>((resolve, reject) => {
    const timer = setTimeout(() => reject(probeFailure('SecureStoreTimeout')), PROBE_TIMEOUT_MS);
    probe.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** The installer always answers, and probes once: every caller gets the same result. */
export function createSecureSessionPersistenceInstaller(options: InstallerOptions) {
  let result: Promise<SessionStorageMode> | null = null;

  async function install(): Promise<SessionStorageMode> {
    if (options.platform === 'web') return 'web-localstorage';
    try {
      const store = await withinProbeTime(probeSecureStore(options.loadStore()));
      options.installPersistence(new SecureStorePersistence(store));
      return 'secure-store';
    } catch (error) {
      options.reportFallback({ mode: 'kv-fallback', reason: fallbackReason(error) });
      return 'kv-fallback';
    }
  }

  return (): Promise<SessionStorageMode> => (result ??= install());
}
