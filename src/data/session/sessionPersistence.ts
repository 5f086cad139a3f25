import { KV_KEYS, kvDelete, kvDeleteOrThrow, kvGetOrThrow, kvSetOrThrow } from '@/data/storage/kv';

/** Where the session token survives a restart. A tombstone marks a sign-out and wins over any token. */
export type SessionPersistence = {
  read(): Promise<string | null | undefined>;
  write(token: string): Promise<void>;
  clear(): Promise<void>;
};

export const SESSION_KEY = KV_KEYS.session;
export const SESSION_TOMBSTONE_KEY = KV_KEYS.sessionTombstone;

const TOKEN_FORM = /^[\x21-\x7e]{1,8192}$/;

/** A text that doesn't fit into the header of a request is a damaged entry, which counts as none. */
export const storedToken = (text: string | null | undefined): string | null =>
  text && TOKEN_FORM.test(text) ? text : null;

/** Runs every step, even after one has failed; then fails with the first error. */
export async function runAllSteps(...steps: (() => void | Promise<void>)[]): Promise<void> {
  const errors: unknown[] = [];
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      errors.push(error);
    }
  }
  if (errors.length > 0) throw errors[0];
}

/**
 * The plain key-value store, for devices without a working secure store. Both keys together mean that
 * a write or a clear was interrupted, which reads as signed out.
 */
export class MmkvPersistence implements SessionPersistence {
  async read() {
    if (kvGetOrThrow(SESSION_TOMBSTONE_KEY)) {
      kvDelete(SESSION_KEY);
      return null;
    }
    return storedToken(kvGetOrThrow(SESSION_KEY));
  }

  async write(token: string) {
    kvSetOrThrow(SESSION_KEY, token);
    // Emptied, not deleted: an empty one counts as none, but tells the secure store of the sign-out.
    if (kvGetOrThrow(SESSION_TOMBSTONE_KEY)) kvSetOrThrow(SESSION_TOMBSTONE_KEY, '');
  }

  clear() {
    return runAllSteps(
      () => kvSetOrThrow(SESSION_TOMBSTONE_KEY, '1'),
      () => kvDeleteOrThrow(SESSION_KEY),
    );
  }
}

/** Forgets everything with the process. */
export class MemoryPersistence implements SessionPersistence {
  private held: string | null | undefined;

  async read() {
    return this.held;
  }

  async write(token: string) {
    this.held = token;
  }

  async clear() {
    this.held = null;
  }
}
