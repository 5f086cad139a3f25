import { mintUuidV4 } from '@/data/build/deviceId';
import { clock } from '@/data/clock';
import { kvGet, kvSet } from '@/data/storage/kv';
import { secureRandomBytes } from '@/platform/random';

export const PUSH_DEVICE_ID_KEY = 'nupa.push.deviceId';

function newDeviceId(): string {
  if (secureRandomBytes(1)) return mintUuidV4();
  return `dev-${clock.now()}-${clock.random().toString(36).slice(2, 10)}`;
}

/** What the gateway knows this install by, in push matters. Made at first use and kept. */
export function pushDeviceId(): string {
  const stored = kvGet(PUSH_DEVICE_ID_KEY);
  if (stored) return stored;
  const made = newDeviceId();
  kvSet(PUSH_DEVICE_ID_KEY, made);
  return made;
}
