/*
 * Opens the key-value store on import and offers it in two manners. The guarded functions turn an
 * exception into a console warning and a fallback value; those ending in OrThrow let it through to
 * the caller. The guarded reads are built on the throwing ones, so both see the same data.
 */
import { parseJson } from '@/data/http/jsonFields';
import { openKeyValueStore } from '@/platform/keyValueStore';

export { KV_KEYS } from './kvKeys';

/** The one store of the app: settings and snapshots as text. Guarded operations never throw. */
export const NS = 'dovex.app.v1';

const store = openKeyValueStore(NS);
// Counted before any other module writes: no key at all marks the first launch of a fresh install.
const bootKeyCount = countKeys();

function countKeys(): number {
  try {
    return store.getAllKeys().length;
  } catch {
    // Differs from 0, so a store that can't be read doesn't pass for a fresh install.
    return -1;
  }
}

/**
 * The warning names the key but not the value. Undefined stands for failure, so each caller
 * chooses its own fallback.
 */
function guard<T>(operation: string, key: string, run: () => T): T | undefined {
  try {
    return run();
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    console.warn(`[kv] ${operation} failed for ${key}: ${message}`);
    return undefined;
  }
}

/**
 * Stays as it was at import, whatever is written or cleared later.
 */
export const kvBootKeyCount = (): number => bootKeyCount;

/**
 * Undefined means either that nothing is stored or that reading failed; kvGetOrThrow tells the two
 * apart.
 */
export const kvGet = (key: string): string | undefined =>
  guard('get', key, () => kvGetOrThrow(key));

export function kvSet(key: string, value: string): void {
  guard('set', key, () => store.set(key, value));
}

export function kvDelete(key: string): void {
  guard('delete', key, () => store.remove(key));
}

export function kvGetJson(key: string): unknown {
  const text = kvGet(key);
  return text === undefined ? undefined : parseJson(text);
}

/** False when the value could not be stored. */
export function kvSetJson(key: string, value: unknown): boolean {
  const isStored = guard('set-json', key, () => {
    const text = JSON.stringify(value);
    // Undefined, functions and symbols end up here. A circular object makes JSON.stringify throw
    // by itself; both are caught by the guard and give false.
    if (text === undefined) throw new TypeError(`${typeof value} has no JSON form`);
    store.set(key, text);
    return true;
  });
  return isStored ?? false;
}

/**
 * A failed listing looks like one without matches.
 */
export const kvKeys = (prefix: string): string[] =>
  guard('keys', prefix, () => kvKeysOrThrow(prefix)) ?? [];

/**
 * Removes everything in this store, not just the keys of one prefix; "*" only fills the key's
 * place in the warning.
 */
export function kvClearAll(): void {
  guard('clear-all', '*', () => store.clearAll());
}

export const kvGetOrThrow = (key: string): string | undefined => store.getString(key);
export const kvSetOrThrow = (key: string, value: string): void => store.set(key, value);
/**
 * Compares with undefined, so an empty text counts as present.
 */
export const kvHasOrThrow = (key: string): boolean => store.getString(key) !== undefined;
export const kvDeleteOrThrow = (key: string): void => store.remove(key);
export const kvKeysOrThrow = (prefix: string): string[] =>
  store.getAllKeys().filter((key) => key.startsWith(prefix));
