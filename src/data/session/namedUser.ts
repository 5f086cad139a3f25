import { sha256Hex16 } from '@/data/sha256';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

/** Whom the gateway has last named, and for which session: that holds over restarts, whatever else is stored. */
export const noteNamedUser = (token: string, userId: string): void =>
  kvSet(KV_KEYS.namedUser, `${sha256Hex16(token)} ${userId}`);

/** Empty for a session whose user the gateway has not named yet. */
export function namedUserOf(token: string): string {
  const [hash, ...userId] = (kvGet(KV_KEYS.namedUser) ?? '').split(' ');
  return token && hash === sha256Hex16(token) ? userId.join(' ') : '';
}
