/*
 * A secure store in a plain map that a test can read and fill.
 */
import type { SecureKeyStore } from '../secureStore';

export const fakeSecureEntries = new Map<string, string>();

export const secureStore: SecureKeyStore | null = {
  isAvailableAsync: async () => true,
  // A missing key gives null, where the map itself would give undefined.
  getItemAsync: async (key) => fakeSecureEntries.get(key) ?? null,
  setItemAsync: async (key, value) => void fakeSecureEntries.set(key, value),
  deleteItemAsync: async (key) => void fakeSecureEntries.delete(key),
};
