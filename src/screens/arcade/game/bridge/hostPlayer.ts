/*
 * Keeps one anonymous player id in storage and writes it into pages. An id is checked against the
 * pattern both when read back and when put into a script.
 */
import { mintUuidV4 } from '@/data/storage/deviceId';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

import { scriptValue } from './pageScript';

/** Who plays, as a page may know it: anonymous, and the same for the life of the installation. */
export const HOST_PLAYER_ID_RE = /^[A-Za-z0-9_-]{6,64}$/;

type PlayerIdStore = {
  get(): string | undefined;
  set(id: string): void;
  uuid(): string;
};

export function resolveHostPlayerId(store: PlayerIdStore): string {
  const stored = store.get();
  if (stored !== undefined && HOST_PLAYER_ID_RE.test(stored)) return stored;
  // Without its four hyphens a UUID has 32 characters, so the id has 34 and fits the pattern's
  // limit of 64.
  const minted = `h-${store.uuid().replaceAll('-', '')}`.slice(0, 64);
  store.set(minted);
  return minted;
}

export const hostPlayerId = (): string =>
  resolveHostPlayerId({
    get: () => kvGet(KV_KEYS.hostPlayerId),
    set: (id) => kvSet(KV_KEYS.hostPlayerId, id),
    uuid: mintUuidV4,
  });

/**
 * An id that does not match yields an empty script, so the page's variable stays unset.
 */
export const hostPlayerIdInjection = (id: string): string =>
  HOST_PLAYER_ID_RE.test(id) ? `window.__talvoHid=${scriptValue(id)};` : '';
