import { clock } from '@/data/clock';
import { fieldsOf, isRecord } from '@/data/http/jsonFields';
import { randomSymbols } from '@/data/random';
import { introspectSession } from '@/data/session/introspection';
import { isGuestSession } from '@/data/session/sessionKind';
import { currentSession, readSessionToken } from '@/data/session/sessionStore';
import { isEntitlement, type Entitlement, type Wallet } from '@/data/session/walletRecord';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

import {
  callGateway,
  commitServerWallet,
  noteBalanceChange,
  ownedCount,
  refreshWallet,
  walletSnapshot,
} from './wallet';

/**
 * Spends gems on an item of a game. The gateway charges each user once for each idempotency key, so the key is kept
 * from before the request until whoever asked has heard that the item is there, and sent again until then.
 */
const KEY_FORM = /^[A-Za-z0-9:_.-]{8,128}$/;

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

/** By the names below. What is stored is a copy for the next start. */
let outstanding: Map<string, string> | undefined;

function outstandingKeys(): Map<string, string> {
  outstanding ??= new Map(
    Object.entries(fieldsOf(kvGetJson(KV_KEYS.gemsSpendKeys))).filter(
      (entry): entry is [string, string] => KEY_FORM.test(String(entry[1])),
    ),
  );
  return outstanding;
}

const storeKeys = () => kvSetJson(KV_KEYS.gemsSpendKeys, Object.fromEntries(outstandingKeys()));

/**
 * Guests are nobody's name: an account takes over what the guest of this phone owned, and with it the spends that
 * were never answered.
 */
const nameOf = (user: string, lane: string, sku: string) =>
  user ? `${user} ${lane}/${sku}` : `${lane}/${sku}`;

const findOutstanding = (user: string, lane: string, sku: string): string | undefined =>
  [nameOf(user, lane, sku), nameOf('', lane, sku)].find((name) => outstandingKeys().has(name));

export function spendIdempotencyKey(lane: string, sku: string, user = ''): string {
  const known = outstandingKeys().get(findOutstanding(user, lane, sku) ?? '');
  if (known) return known;
  const key = `rn:${clock.now().toString(36)}:${randomSymbols(20)}`;
  outstandingKeys().set(nameOf(user, lane, sku), key);
  storeKeys();
  return key;
}

export function clearSpendIdempotencyKey(lane: string, sku: string, user = ''): void {
  if (outstandingKeys().delete(findOutstanding(user, lane, sku) ?? '')) storeKeys();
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

/** Null when nobody can tell. */
function knownPayer(): string | null {
  if (isGuestSession()) return '';
  const { userId, identity } = currentSession();
  return userId || identity || null;
}

/**
 * `tell` hands on the result, and gives false when nobody is left to hear it: then the same item goes to who asks for it
 * next, without another charge.
 */
export async function spendOnSku(
  lane: string,
  sku: string,
  tell: (result: SpendResult) => boolean,
): Promise<void> {
  if (knownPayer() === null) await introspectSession(readSessionToken());
  const payer = knownPayer();
  const result = payer === null ? failure(sku, 'offline') : await spend(payer, lane, sku);
  if (tell(result) && result.ok) clearSpendIdempotencyKey(lane, sku, payer ?? '');
}

function failure(sku: string, reason: SpendFailure, status?: number): SpendResult {
  const wallet = walletSnapshot();
  const owned = ownedCount(wallet, sku);
  return { ok: false, reason, status, balance: wallet.gems, owned, wallet };
}

async function spend(payer: string, lane: string, sku: string): Promise<SpendResult> {
  const isRepeated = findOutstanding(payer, lane, sku) !== undefined;
  const key = spendIdempotencyKey(lane, sku, payer);
  const answer = await callGateway('/dovex/gems/spend', {
    lane,
    virtual_sku: sku,
    idempotency_key: key,
  });
  if (!('status' in answer)) return failure(sku, 'offline');
  const { kind, status, body, ofThisSession } = answer;
  const { balance, entitlement } = body;
  if (status >= 500) return failure(sku, 'service', status);

  if (kind === 'http') {
    // A refusal now says nothing of an earlier try, which may still be on its way.
    if (!isRepeated) clearSpendIdempotencyKey(lane, sku, payer);
    if (status !== 409) return failure(sku, 'rejected', status);
    if (ofThisSession && typeof balance === 'number') commitServerWallet(lane, { balance });
    return failure(sku, 'insufficient', status);
  }

  if (body.ok !== true || typeof balance !== 'number') return failure(sku, 'service', status);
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
