import { sha256Hex } from '@/data/sha256';
import { KV_KEYS, kvDeleteOrThrow, kvGetOrThrow, kvSetOrThrow } from '@/data/storage/kv';
import { secureStore } from '@/platform/secureStore';

/**
 * The ended sessions of deleted Play Games accounts, by player. Nobody can sign in to such an account by hand, so this is
 * all that can take its deletion back. They lie where sessions do: in plain storage only where there is no other.
 */
const keyOf = (player: string): string => `${KV_KEYS.deletionToken}.${sha256Hex(player)}`;

const read = async (key: string): Promise<string | null> =>
  secureStore ? secureStore.getItemAsync(key) : (kvGetOrThrow(key) ?? null);

/** Earlier versions kept the token of one player alone, without a name. */
async function findKey(player: string): Promise<string> {
  const key = keyOf(player);
  return (await read(key)) === null ? KV_KEYS.deletionToken : key;
}

export async function keepWayBackToken(player: string, token: string): Promise<boolean> {
  try {
    if (secureStore) await secureStore.setItemAsync(keyOf(player), token);
    else kvSetOrThrow(keyOf(player), token);
    return true;
  } catch {
    return false;
  }
}

export async function readWayBackToken(player: string): Promise<string> {
  try {
    return (await read(await findKey(player))) ?? '';
  } catch {
    return '';
  }
}

export async function forgetWayBackToken(player: string): Promise<void> {
  try {
    const key = await findKey(player);
    if (secureStore) await secureStore.deleteItemAsync(key);
    else kvDeleteOrThrow(key);
  } catch {
    // It opens nothing any more.
  }
}
