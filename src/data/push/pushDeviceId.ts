import { clock } from '@/data/clock';
import { randomSymbols } from '@/data/random';
import { mintUuidV4 } from '@/data/storage/deviceId';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';
import { secureRandomBytes } from '@/platform/random';

function newDeviceId(): string {
  if (secureRandomBytes(1)) return mintUuidV4();
  return `dev-${clock.now()}-${randomSymbols(8)}`;
}

/** What the gateway knows this install by, in push matters. Made at first use and kept. */
export function pushDeviceId(): string {
  const stored = kvGet(KV_KEYS.pushDeviceId);
  if (stored) return stored;
  const made = newDeviceId();
  kvSet(KV_KEYS.pushDeviceId, made);
  return made;
}
