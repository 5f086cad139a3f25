import { randomBytes } from '@/data/random';

import { KV_KEYS, kvDelete, kvGet, kvSet } from './kv';

const UUID_V4 = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

/** The identifier in its plain lower-case form; undefined for anything else. */
export function readUuidV4(value: unknown): string | undefined {
  const text = typeof value === 'string' ? value.trim().toLowerCase() : '';
  return UUID_V4.test(text) ? text : undefined;
}

export function mintUuidV4(): string {
  const hex = Array.from(randomBytes(16), (byte, index) => {
    if (index === 6) byte = (byte & 0x0f) | 0x40;
    if (index === 8) byte = (byte & 0x3f) | 0x80;
    return byte.toString(16).padStart(2, '0');
  }).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

const ANY_ID = /^[\w:.-]{1,128}$/;

const held = new Map<string, string>();

/** A random name of this install, made at first use and in place of a damaged one. Where it can't be stored, it holds for this run. */
export function installId(key: string, form = ANY_ID, make = mintUuidV4): string {
  const known = held.get(key) ?? kvGet(key);
  const isKnown = known !== undefined && form.test(known);
  const id = isKnown ? known : make();
  if (!isKnown) kvSet(key, id);
  held.set(key, id);
  return id;
}

/** The next one will be another. */
export function forgetInstallId(key: string): void {
  held.delete(key);
  kvDelete(key);
}

/** The one that purchases and measurements go by. */
export const deviceUuid = (): string => installId(KV_KEYS.pixelDeviceId, UUID_V4);
