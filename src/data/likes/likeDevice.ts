import { clock } from '@/data/clock';
import { randomSymbols } from '@/data/random';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

const DEVICE_ID = /^[A-Za-z0-9_-]{8,64}$/;

let held: string | undefined;

/** The name under which this install likes games. It belongs to no account. */
export function likeDeviceId(): string {
  if (held !== undefined) return held;
  const stored = kvGet(KV_KEYS.likeDevice);
  if (stored !== undefined && DEVICE_ID.test(stored)) return (held = stored);
  held = randomSymbols(20) + clock.now().toString(36);
  kvSet(KV_KEYS.likeDevice, held);
  return held;
}

/** Lets a page like in this install's name: the id travels in the fragment, which no server sees. @uncalled */
export function withLikeDeviceSeed(address: string): string {
  const seed = `ldev=${likeDeviceId()}`;
  const hash = address.indexOf('#');
  if (hash < 0) return `${address}#${seed}`;
  const fragment = address.slice(hash + 1);
  if (/(^|&)ldev=/.test(fragment)) return address;
  return address + (fragment ? '&' : '') + seed;
}
