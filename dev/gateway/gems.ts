import { randomUUID } from 'node:crypto';
import { isGuest, userOf } from './accounts.ts';
import type { AccountWorld, User } from './accounts.ts';
import { fieldsOf, invalidRequest, json, textOf, unauthorized } from './http.ts';
import type { Route } from './router.ts';

type Entitlement = { id: string; virtual_sku: string; lane_id: string; granted_at: string };

type SpendAnswer = {
  ok: true;
  balance: number;
  entitlement: Entitlement;
  entitlements: Entitlement[];
  price_gems: number;
};

/** One balance serves every game; each item belongs to the lane (the game) it was bought in. */
export type Wallet = {
  balance: number;
  /** The welcome gift, until a wallet answer has told of it. */
  untoldGift?: number;
  items: Entitlement[];
  /** Answers of paid spends by idempotency key, so that a repeated request is not charged again. */
  spends: Map<string, SpendAnswer>;
};

export type Gems = { wallets: Map<string, Wallet> };

export type GemWorld = AccountWorld & { gems: Gems };

const WELCOME_GEMS = 200;

const PRICES = new Map([
  ['continue', 50],
  ['booster', 30],
  ['gold_pack', 40],
  ['no_ads', 120],
  ['skin_crown', 25],
]);

export function createGems(): Gems {
  return { wallets: new Map() };
}

export function walletOf(gems: Gems, user: User): Wallet {
  const known = gems.wallets.get(user.id);
  if (known) return known;
  const gift = isGuest(user) ? undefined : WELCOME_GEMS;
  const wallet = { balance: gift ?? 0, untoldGift: gift, items: [], spends: new Map() };
  gems.wallets.set(user.id, wallet);
  return wallet;
}

/** Leaves the guest empty-handed, so that a repeated merge moves nothing twice. */
export function mergeWallet(gems: Gems, guest: User, account: User): void {
  const from = walletOf(gems, guest);
  const to = walletOf(gems, account);
  to.balance += from.balance;
  from.balance = 0;
  to.items.push(...from.items.splice(0));
  // A spend whose answer was lost is repeated under the new session, and must find its answer there,
  // with what the account owns.
  for (const [key, answer] of from.spends) {
    if (to.spends.has(key)) continue;
    const entitlements = itemsIn(to, answer.entitlement.lane_id);
    to.spends.set(key, { ...answer, balance: to.balance, entitlements });
  }
}

function itemsIn(wallet: Wallet, lane: string): Entitlement[] {
  return wallet.items.filter((item) => item.lane_id === lane);
}

export const gemRoutes: Route<GemWorld>[] = [
  {
    method: 'GET',
    path: '/dovex/gems/wallet',
    answer: (world, request) => {
      const user = userOf(world, request);
      if (!user) return unauthorized();
      const wallet = walletOf(world.gems, user);
      const lane = request.query.get('lane');
      const gift = wallet.untoldGift;
      wallet.untoldGift = undefined;
      return json(200, {
        balance: wallet.balance,
        entitlements: lane === null ? undefined : itemsIn(wallet, lane),
        welcome_granted: gift,
      });
    },
  },
  {
    method: 'POST',
    path: '/dovex/gems/spend',
    answer: (world, request) => {
      const user = userOf(world, request);
      if (!user) return unauthorized();
      const fields = fieldsOf(request.body);
      const lane = textOf(fields.lane);
      const sku = textOf(fields.virtual_sku);
      const key = textOf(fields.idempotency_key);
      if (lane === undefined || sku === undefined || key === undefined) return invalidRequest();

      const wallet = walletOf(world.gems, user);
      const earlier = wallet.spends.get(key);
      if (earlier) return json(200, earlier);
      const price = PRICES.get(sku);
      if (price === undefined) return json(404, { error: 'unknown_sku' });
      if (wallet.balance < price) {
        return json(409, { error: 'insufficient_gems', balance: wallet.balance });
      }

      const entitlement = {
        id: randomUUID(),
        virtual_sku: sku,
        lane_id: lane,
        granted_at: new Date().toISOString(),
      };
      wallet.balance -= price;
      wallet.items.push(entitlement);
      const answer: SpendAnswer = {
        ok: true,
        balance: wallet.balance,
        entitlement,
        entitlements: itemsIn(wallet, lane),
        price_gems: price,
      };
      wallet.spends.set(key, answer);
      return json(200, answer);
    },
  },
];
