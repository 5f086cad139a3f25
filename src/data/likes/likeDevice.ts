import { clock } from '@/data/clock';
import { kvGet, kvSet } from '@/data/storage/kv';

/** The name under which this install likes games. It belongs to no account. */
const LIKE_DEVICE_KEY = 'nupa.showcase.likeDev.v1';
const DEVICE_ID = /^[A-Za-z0-9_-]{8,64}$/;
const DEVICE_ID_MAX = 32;

let held: string | undefined;

const randomDigits = (): string => clock.random().toString(36).slice(2, 12);

function mintDeviceId(): string {
  const id = randomDigits() + randomDigits() + clock.now().toString(36);
  return id.slice(0, DEVICE_ID_MAX);
}

export function likeDeviceId(): string {
  if (held !== undefined) return held;
  const stored = kvGet(LIKE_DEVICE_KEY);
  if (stored !== undefined && DEVICE_ID.test(stored)) return (held = stored);
  held = mintDeviceId();
  kvSet(LIKE_DEVICE_KEY, held);
  return held;
}

/** Lets a page like in this install's name: the id travels in the fragment, which no server sees. */
export function withLikeDeviceSeed(address: string): string {
  const seed = `ldev=${likeDeviceId()}`;
  const hash = address.indexOf('#');
  if (hash < 0) return `${address}#${seed}`;
  const fragment = address.slice(hash + 1);
  if (/(^|&)ldev=/.test(fragment)) return address;
  return address + (fragment ? '&' : '') + seed;
}
