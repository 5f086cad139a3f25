import { getRandomBytes } from 'expo-crypto';

/** Bytes from the system's secure random source; null where it has none. */
export function secureRandomBytes(count: number): Uint8Array | null {
  try {
    return getRandomBytes(count);
  } catch {
    return null;
  }
}
