import { KV_KEYS, kvGet } from '@/data/storage/kv';

/** The stored identity of a Game Center or Play Games session, such as "pgs:…". */
export function readPlatformIdentity(): string | undefined {
  const identity = kvGet(KV_KEYS.guestIdentity);
  return identity && /^(gc|pgs):/.test(identity) ? identity : undefined;
}
