import { clock } from '@/data/clock';
import { randomSymbols } from '@/data/random';
import { installId, mintUuidV4 } from '@/data/storage/deviceId';
import { KV_KEYS } from '@/data/storage/kv';
import { secureRandomBytes } from '@/platform/random';

function newDeviceId(): string {
  if (secureRandomBytes(1)) return mintUuidV4();
  return `dev-${clock.now()}-${randomSymbols(8)}`;
}

/** What the gateway knows this install by, in push matters. */
export const pushDeviceId = (): string => installId(KV_KEYS.pushDeviceId, undefined, newDeviceId);
