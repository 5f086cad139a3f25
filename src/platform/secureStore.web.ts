/*
 * Offers no encrypted store in a browser, so callers must handle null.
 */
import type { SecureKeyStore } from './secureStore';

export const secureStore: SecureKeyStore | null = null;
