/*
 * Opens a store of text values that answers without waiting; stores with different ids keep their
 * keys apart.
 */
import { createMMKV } from 'react-native-mmkv';

export type KeyValueStore = {
  getString(key: string): string | undefined;
  set(key: string, value: string): void;
  remove(key: string): void;
  getAllKeys(): string[];
  clearAll(): void;
};

export function openKeyValueStore(id: string): KeyValueStore {
  return createMMKV({ id });
}
