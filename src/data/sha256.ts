import { sha256 } from '@noble/hashes/sha2';
import { bytesToHex } from '@noble/hashes/utils';

import { utf8Bytes } from './utf8Bytes';

/** SHA-256 at once: the system's own digest answers only later, and a pixel does not wait. */
export const sha256Hex = (text: string): string =>
  bytesToHex(sha256(Uint8Array.from(utf8Bytes(text))));

/** The first 16 digits, for the trimmed text; an empty text has none. */
export function sha256Hex16(text = ''): string {
  const trimmed = text.trim();
  return trimmed && sha256Hex(trimmed).slice(0, 16);
}
