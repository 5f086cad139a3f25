import { KV_KEYS, kvDelete, kvGet, kvSetOrThrow } from '@/data/storage/kv';
import { secureStore } from '@/platform/secureStore';

/**
 * The ended session of a deleted Play Games account. Nobody can sign in to such an account by hand, so this is all
 * that can take its deletion back. It lies where sessions do: in plain storage only where there is no other.
 */
export async function keepWayBackToken(token: string): Promise<boolean> {
  try {
    if (secureStore) await secureStore.setItemAsync(KV_KEYS.deletionToken, token);
    else kvSetOrThrow(KV_KEYS.deletionToken, token);
    return true;
  } catch {
    return false;
  }
}

export async function readWayBackToken(): Promise<string> {
  if (!secureStore) return kvGet(KV_KEYS.deletionToken) ?? '';
  return (await secureStore.getItemAsync(KV_KEYS.deletionToken).catch(() => null)) ?? '';
}

export async function forgetWayBackToken(): Promise<void> {
  if (secureStore) await secureStore.deleteItemAsync(KV_KEYS.deletionToken).catch(() => undefined);
  else kvDelete(KV_KEYS.deletionToken);
}
