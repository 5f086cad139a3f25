import { isRecord } from '@/data/http/jsonFields';
import { currentUser, namedUser } from '@/data/session/currentUser';
import { introspectBriefly } from '@/data/session/introspection';
import { isGuestSession } from '@/data/session/sessionKind';
import { isSessionRejected } from '@/data/session/sessionRejected';
import { readSessionToken } from '@/data/session/sessionStore';
import {
  clearSpendIdempotencyKey,
  isSpendOfSomebody,
  outstandingSpendKey,
  spendIdempotencyKey,
} from '@/data/session/spendKeys';
import {
  isAmount,
  isEntitlement,
  type Entitlement,
  type Wallet,
} from '@/data/session/walletRecord';
import { mintGuestSession } from '@/data/signIn/guestSignIn';

import { noteChargedPrice } from './chargedPrices';
import {
  callGateway,
  commitServerWallet,
  noteBalanceChange,
  ownedCount,
  refreshWallet,
  walletSnapshot,
} from './wallet';

/** Spends gems on an item of a game. */
export type SpendFailure =
  | 'offline'
  | 'service'
  | 'rejected'
  | 'insufficient'
  /** The phone's storage is full, and nothing was asked for. */
  | 'storage';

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

/** The lane's items with the new one, for an answer that names only that one. */
function withNewItem(lane: string, sku: string, told: unknown): Entitlement[] {
  const held = walletSnapshot();
  const item = isRecord(told) ? told : { lane_id: lane };
  return [
    ...(held.lane === lane ? held.entitlements : []),
    isEntitlement(item) ? item : { ...item, virtual_sku: sku },
  ];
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
  let { key, result } = await trySpend(lane, sku);
  // Nobody can renew a guest's session but the app.
  if (isGuestSession() && isSessionRejected() && (await mintGuestSession())) {
    ({ key, result } = await trySpend(lane, sku));
  }
  if (tell(result) && result.ok) clearSpendIdempotencyKey(key);
}

async function trySpend(lane: string, sku: string) {
  if (!namedUser()) {
    const { kind } = await introspectBriefly(readSessionToken());
    // The token alone is enough to pay with, but may not be to find an earlier try of the same person.
    const isFound = outstandingSpendKey(lane, sku, currentUser()) || !isSpendOfSomebody(lane, sku);
    const canPay = namedUser() || (kind === 'unreachable' && isFound);
    if (!canPay) return { key: '', result: failure(sku, 'offline') };
  }
  const payer = currentUser();
  const isRepeated = outstandingSpendKey(lane, sku, payer) !== undefined;
  const key = spendIdempotencyKey(lane, sku, payer);
  if (!key) return { key: '', result: failure(sku, 'storage') };
  return { key, result: await spend(lane, sku, key, isRepeated) };
}

function failure(sku: string, reason: SpendFailure, status?: number): SpendResult {
  const wallet = walletSnapshot();
  const owned = ownedCount(wallet, sku);
  return { ok: false, reason, status, balance: wallet.gems, owned, wallet };
}

async function spend(
  lane: string,
  sku: string,
  key: string,
  isRepeated: boolean,
): Promise<SpendResult> {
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
    if (!isRepeated) clearSpendIdempotencyKey(key);
    if (status !== 409) return failure(sku, 'rejected', status);
    if (ofThisSession && typeof balance === 'number') commitServerWallet(lane, { balance });
    return failure(sku, 'insufficient', status);
  }

  if (body.ok !== true || typeof balance !== 'number') return failure(sku, 'service', status);
  const priceGems = isAmount(body.price_gems) ? body.price_gems : null;
  if (priceGems !== null) noteChargedPrice(lane, sku, priceGems);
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
    priceGems,
    entitlement: isRecord(entitlement) ? entitlement : null,
    wallet,
  };
}
