/*
 * Gives the install's identifier from memory, then from storage, and otherwise mints and stores a
 * new one.
 */
import { clock } from '@/data/clock';
import { kvGet, kvSet } from '@/data/storage/kv';
import { secureRandomBytes } from '@/platform/random';

/** One random identifier per install, made at first use. */
export const __DEVICE_UUID_KEY = 'nupa.pixel.uuid';

const UUID_V4 = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

let held: string | null = null;

export function mintUuidV4(): string {
  const bytes =
    secureRandomBytes(16) ?? Uint8Array.from({ length: 16 }, () => clock.random() * 256);
  // Array.from yields an array of texts; map on a Uint8Array would turn them back into numbers.
  const hex = Array.from(bytes, (byte, index) => {
    // Byte 6 carries the version and byte 8 the variant: 0xff becomes 0x4f and 0xbf, as UUID_V4
    // demands.
    if (index === 6) byte = (byte & 0x0f) | 0x40;
    if (index === 8) byte = (byte & 0x3f) | 0x80;
    return byte.toString(16).padStart(2, '0');
  }).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

export function deviceUuid(): string {
  if (held) return held;
  const stored = kvGet(__DEVICE_UUID_KEY);
  if (stored && UUID_V4.test(stored)) {
    held = stored;
  } else {
    held = mintUuidV4();
    kvSet(__DEVICE_UUID_KEY, held);
  }
  return held;
}
