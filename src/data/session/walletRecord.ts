import { isRecord } from '@/data/http/jsonFields';
import { KV_KEYS, kvDelete, kvGetJson, kvSetJson } from '@/data/storage/kv';

/**
 * The user's gems as last told by the gateway: one balance for all games, and the items of one game (the
 * "lane"). It is a part of the session; the stored one lets the next start show something at once.
 */
export type Wallet = Readonly<{
  v: 2;
  gems: number;
  /** How many of each item are owned in the lane. */
  inv: Readonly<Record<string, number>>;
  entitlements: readonly Entitlement[];
  lane: string | null;
  /** False until the gateway has told a balance. */
  synced: boolean;
  syncedAt: number;
}>;

/** One owned item, with whatever else the gateway tells about it. */
export type Entitlement = Readonly<Record<string, unknown> & { virtual_sku: string }>;

export const isAmount = (value: unknown): value is number => Number.isFinite(value);

export const isEntitlement = (value: unknown): value is Entitlement =>
  isRecord(value) && typeof value.virtual_sku === 'string';

export const entitlementsIn = (value: unknown): Entitlement[] =>
  Array.isArray(value) ? value.filter(isEntitlement) : [];

export const emptyWallet = (lane: string | null = null): Wallet => ({
  v: 2,
  gems: 0,
  inv: {},
  entitlements: [],
  lane,
  synced: false,
  syncedAt: 0,
});

export function readStoredWallet(): Wallet {
  const stored = kvGetJson(KV_KEYS.gemsWallet);
  if (!isRecord(stored) || stored.v !== 2 || !isRecord(stored.inv)) return emptyWallet();
  if (!isAmount(stored.gems) || stored.gems < 0) return emptyWallet();
  const counts = Object.entries(stored.inv).filter((entry): entry is [string, number] =>
    isAmount(entry[1]),
  );
  return {
    v: 2,
    gems: Math.round(stored.gems),
    inv: Object.fromEntries(counts),
    entitlements: entitlementsIn(stored.entitlements),
    lane: typeof stored.lane === 'string' ? stored.lane : null,
    synced: stored.synced === true,
    syncedAt: isAmount(stored.syncedAt) ? stored.syncedAt : 0,
  };
}

export function storeWallet(wallet: Wallet): void {
  if (wallet.synced) kvSetJson(KV_KEYS.gemsWallet, wallet);
  else kvDelete(KV_KEYS.gemsWallet);
}
