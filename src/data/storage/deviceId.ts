import { randomBytes } from '@/data/random';

import { KV_KEYS, kvGet, kvSet } from './kv';

const UUID_V4 = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

/** The identifier in its plain lower-case form; undefined for anything else. */
export function readUuidV4(value: unknown): string | undefined {
  const text = typeof value === 'string' ? value.trim().toLowerCase() : '';
  return UUID_V4.test(text) ? text : undefined;
}

let held: string | null = null;

export function mintUuidV4(): string {
  const hex = Array.from(randomBytes(16), (byte, index) => {
    if (index === 6) byte = (byte & 0x0f) | 0x40;
    if (index === 8) byte = (byte & 0x3f) | 0x80;
    return byte.toString(16).padStart(2, '0');
  }).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

/** One random identifier per install, made at first use. */
export function deviceUuid(): string {
  if (held) return held;
  const stored = kvGet(KV_KEYS.pixelDeviceId);
  if (stored && UUID_V4.test(stored)) {
    held = stored;
  } else {
    held = mintUuidV4();
    kvSet(KV_KEYS.pixelDeviceId, held);
  }
  return held;
}
