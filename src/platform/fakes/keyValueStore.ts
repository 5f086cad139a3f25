/*
 * Keeps key-value stores in memory, one map for each id. Stores opened under the same id share
 * their entries, so what one writes the other reads, and a test can look at them or fill them
 * beforehand.
 */
import type { KeyValueStore } from '../keyValueStore';

const stores = new Map<string, Map<string, string>>();

/** The entries behind a store, as a test sees them. */
export function fakeEntries(id: string): Map<string, string> {
  let entries = stores.get(id);
  if (!entries) {
    entries = new Map();
    stores.set(id, entries);
  }
  return entries;
}

export function openKeyValueStore(id: string): KeyValueStore {
  const entries = fakeEntries(id);
  return {
    getString: (key) => entries.get(key),
    set: (key, value) => void entries.set(key, value),
    remove: (key) => void entries.delete(key),
    getAllKeys: () => [...entries.keys()],
    clearAll: () => entries.clear(),
  };
}
