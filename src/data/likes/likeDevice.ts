import { clock } from '@/data/clock';
import { randomSymbols } from '@/data/random';
import { installId } from '@/data/storage/deviceId';
import { KV_KEYS } from '@/data/storage/kv';

const DEVICE_ID = /^[A-Za-z0-9_-]{8,64}$/;

const newDeviceId = (): string => randomSymbols(20) + clock.now().toString(36);

/** The name under which this install likes games. It belongs to no account. */
export const likeDeviceId = (): string => installId(KV_KEYS.likeDevice, DEVICE_ID, newDeviceId);

/** Lets a page like in this install's name: the id travels in the fragment, which no server sees. @uncalled */
export function withLikeDeviceSeed(address: string): string {
  const seed = `ldev=${likeDeviceId()}`;
  const hash = address.indexOf('#');
  if (hash < 0) return `${address}#${seed}`;
  const fragment = address.slice(hash + 1);
  if (/(^|&)ldev=/.test(fragment)) return address;
  return address + (fragment ? '&' : '') + seed;
}
