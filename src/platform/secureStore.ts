import * as SecureStore from 'expo-secure-store';

export type SecureKeyStore = {
  isAvailableAsync?(): Promise<boolean>;
  getItemAsync(key: string): Promise<string | null>;
  setItemAsync(key: string, value: string): Promise<void>;
  deleteItemAsync(key: string): Promise<void>;
};

/** The system's encrypted store; null where there is none. */
export const secureStore: SecureKeyStore | null = SecureStore;
