import { clock } from '@/data/clock';
import { isRecord } from '@/data/http/jsonFields';
import { randomSymbols } from '@/data/random';
import { isEntitlement, type Entitlement, type Wallet } from '@/data/session/walletRecord';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

import {
  callGateway,
  commitServerWallet,
  noteBalanceChange,
  ownedCount,
  refreshWallet,
  walletSnapshot,
  type GemsCallOptions,
} from './wallet';

/**
 * Spends gems on an item of a game. The gateway charges each idempotency key once, so the key is stored
 * before the request and sent again until a definite answer has come.
 */
const KEY_FORM = /^[A-Za-z0-9:_.-]{8,128}$/;

/** Refusals that come before the gateway looks at the key: they don't tell what became of an earlier try. */
const BLIND_REFUSALS = [401, 403, 408, 429];

export type SpendFailure = 'offline' | 'service' | 'rejected' | 'insufficient';

export type SpendResult =
  | {
      ok: true;
      balance: number;
      /** How many of the item the user has now. */
      owned: number;
      priceGems: number | null;
      entitlement: Record<string, unknown> | null;
      wallet: Wallet;
    }
  | {
      ok: false;
      reason: SpendFailure;
      status?: number;
      balance: number;
      owned: number;
      wallet: Wallet;
    };

// --- keys of outstanding spends

function outstandingKeys(): Map<string, unknown> {
  const stored = kvGetJson(KV_KEYS.gemsSpendKeys);
  return new Map(isRecord(stored) ? Object.entries(stored) : []);
}

const storeKeys = (keys: Map<string, unknown>) =>
  kvSetJson(KV_KEYS.gemsSpendKeys, Object.fromEntries(keys));

/** The key of an earlier try that has had no definite answer. */
function outstandingKey(lane: string, sku: string): string | null {
  const key = outstandingKeys().get(`${lane}/${sku}`);
  return typeof key === 'string' && KEY_FORM.test(key) ? key : null;
}

export function spendIdempotencyKey(lane: string, sku: string): string {
  const outstanding = outstandingKey(lane, sku);
  if (outstanding) return outstanding;
  const key = `rn:${clock.now().toString(36)}:${randomSymbols(20)}`;
  storeKeys(outstandingKeys().set(`${lane}/${sku}`, key));
  return key;
}

export function clearSpendIdempotencyKey(lane: string, sku: string): void {
  const keys = outstandingKeys();
  if (keys.delete(`${lane}/${sku}`)) storeKeys(keys);
}

// --- the spend

/** The lane's items with the new one, for an answer that names only that one. */
function withNewItem(lane: string, sku: string, told: unknown): Entitlement[] {
  const held = walletSnapshot();
  const item = isRecord(told) ? told : { lane_id: lane };
  return [
    ...(held.lane === lane ? held.entitlements : []),
    isEntitlement(item) ? item : { ...item, virtual_sku: sku },
  ];
}

export async function spendOnSku(
  lane: string,
  sku: string,
  options?: GemsCallOptions,
): Promise<SpendResult> {
  const failed = (reason: SpendFailure, status?: number): SpendResult => {
    const wallet = walletSnapshot();
    const owned = ownedCount(wallet, sku);
    return { ok: false, reason, status, balance: wallet.gems, owned, wallet };
  };

  const isRepeated = outstandingKey(lane, sku) !== null;
  const request = { lane, virtual_sku: sku, idempotency_key: spendIdempotencyKey(lane, sku) };
  const answer = await callGateway('/dovex/gems/spend', request, options);
  if (!('status' in answer)) return failed('offline');
  const { kind, status, body, ofThisSession } = answer;
  const { balance, entitlement } = body;
  if (status >= 500) return failed('service', status);

  if (kind === 'http') {
    if (!isRepeated || !BLIND_REFUSALS.includes(status)) clearSpendIdempotencyKey(lane, sku);
    if (status !== 409) return failed('rejected', status);
    if (ofThisSession && typeof balance === 'number') commitServerWallet(lane, { balance });
    return failed('insufficient', status);
  }

  if (body.ok !== true || typeof balance !== 'number') return failed('service', status);
  clearSpendIdempotencyKey(lane, sku);
  noteBalanceChange();
  if (ofThisSession) {
    const entitlements = Array.isArray(body.entitlements)
      ? body.entitlements
      : withNewItem(lane, sku, entitlement);
    commitServerWallet(lane, { balance, entitlements });
  }
  // A repeated spend may have got its first answer again, with the balance and the items of that time.
  if (isRepeated) await refreshWallet(lane);
  const wallet = walletSnapshot();
  return {
    ok: true,
    balance: wallet.gems,
    owned: ownedCount(wallet, sku),
    priceGems: typeof body.price_gems === 'number' ? body.price_gems : null,
    entitlement: isRecord(entitlement) ? entitlement : null,
    wallet,
  };
}
