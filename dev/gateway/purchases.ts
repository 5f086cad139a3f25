/*
 * Sells gem packs without a real store. An intent holds a product for a user while a purchase is
 * under way; verifying the store's token then adds the gems to the wallet, closes that intent and
 * records the purchase under the token. That record does two jobs: it stops a token from being
 * credited twice, and it is what the purchase history is read from.
 */
import { randomUUID } from 'node:crypto';
import { isGuest, userOf } from './accounts.ts';
import type { User } from './accounts.ts';
import { walletOf } from './gems.ts';
import type { GemWorld } from './gems.ts';
import { fieldsOf, invalidRequest, json, textOf, unauthorized } from './http.ts';
import type { Route } from './router.ts';

type Purchase = {
  id: string;
  productId: string;
  gems: number;
  channel: 'google' | 'apple';
  environment: 'test';
  grantedAt: string;
  status: 'granted';
};

/** Gem packs that were paid for in a phone's store. */
export type Purchases = {
  /** By the store's token: what it paid for, and who was the first to show it. */
  credited: Map<string, { owner: User; purchase: Purchase }>;
  /** Open purchase intents, by user and product. */
  intents: Map<string, string>;
};

export function createPurchases(): Purchases {
  return { credited: new Map(), intents: new Map() };
}

/**
 * The number of gems is looked up here and never taken from the request, so an app cannot choose
 * its own amount.
 */
const PACKS = new Map([
  ['vzk_gems_100', 100],
  ['vzk_gems_500', 500],
  ['vzk_gems_1000', 1000],
]);

const PAGE_LENGTH = 20;
/**
 * Only lower case passes, with a 4 at the start of the third group and 8, 9, a or b at the start
 * of the fourth.
 */
const UUID_V4 = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

/**
 * One user can have intents open for two different packs at once, but not two for the same pack.
 */
const intentKey = (user: User, productId: string) => `${user.id} ${productId}`;

export const purchaseRoutes: Route<GemWorld & { purchases: Purchases }>[] = [
  {
    method: 'GET',
    path: '/dovex/gems/store/packs',
    answer: () =>
      json(200, { packs: Array.from(PACKS, ([productId, gems]) => ({ productId, gems })) }),
  },
  {
    method: 'POST',
    path: '/dovex/billing/purchase-intents',
    answer: (world, request) => {
      const user = userOf(world, request);
      if (!user) return unauthorized();
      const fields = fieldsOf(request.body);
      const id = textOf(fields.intent_id);
      const productId = textOf(fields.productId);
      if (id === undefined || !UUID_V4.test(id) || productId === undefined) return invalidRequest();
      const { intents } = world.purchases;
      // With nothing open, the new id stands in for the open one and passes the check below. Only
      // a different id meets the conflict, and the answer names the one in the way.
      const open = intents.get(intentKey(user, productId)) ?? id;
      if (open !== id) {
        return json(409, { error: 'purchase_intent_active_conflict', active_intent_id: open });
      }
      intents.set(intentKey(user, productId), id);
      return json(200, {
        ok: true,
        stage: 'purchase_requested',
        state: 'prepared',
        intent_id: id,
        provider_account_id: id,
      });
    },
  },
  {
    method: 'POST',
    path: '/dovex/gems/store/verify',
    answer: (world, request) => {
      const user = userOf(world, request);
      if (!user) return unauthorized();
      if (isGuest(user)) return json(403, { error: 'account_identity_required' });
      const fields = fieldsOf(request.body);
      // Anything but "apple" counts as "google", and this choice decides which field the token is
      // read from.
      const channel = fields.channel === 'apple' ? 'apple' : 'google';
      // No real store stands behind this gateway, so the token is the proof.
      const token = textOf(
        channel === 'apple' ? fields.signedTransactionInfo : fields.purchaseToken,
        10_000,
      );
      const productId = textOf(fields.productId) ?? '';
      const gems = PACKS.get(productId);
      if (token === undefined || gems === undefined) return invalidRequest();

      const { credited, intents } = world.purchases;
      const wallet = walletOf(world.gems, user);
      const earlier = credited.get(token);
      // A repeated request gets the gems of the recorded purchase and the balance as it is now,
      // and adds nothing. Owners are compared as objects, so the same account has to come as the
      // same User object each time.
      if (earlier) {
        if (earlier.owner !== user) return json(401, { error: 'purchase_of_another_account' });
        const { purchase } = earlier;
        const { balance } = wallet;
        return json(200, { ok: true, gems: purchase.gems, balance, idempotent_replay: true });
      }
      // Nothing is awaited between the lookup of the token and its recording below. An await in
      // between would let a second request with the same token pass the check and add the gems
      // again.
      wallet.balance += gems;
      intents.delete(intentKey(user, productId));
      const purchase: Purchase = {
        id: randomUUID(),
        productId,
        gems,
        channel,
        environment: 'test',
        grantedAt: new Date().toISOString(),
        status: 'granted',
      };
      credited.set(token, { owner: user, purchase });
      return json(200, { ok: true, gems, balance: wallet.balance });
    },
  },
  {
    method: 'GET',
    path: '/dovex/gems/store/purchases',
    answer: (world, request) => {
      const user = userOf(world, request);
      if (!user || isGuest(user)) return unauthorized();
      // A Map keeps the order in which its entries were added, so reversing gives the newest first
      // without comparing dates.
      const newestFirst = [...world.purchases.credited.values()]
        .filter(({ owner }) => owner === user)
        .map(({ purchase }) => purchase)
        .reverse();
      // The cursor is the id of the last purchase told.
      const start = newestFirst.findIndex(({ id }) => id === request.query.get('cursor')) + 1;
      // A limit that is missing, zero or not a number gives the usual length.
      const length = Number(request.query.get('limit')) || PAGE_LENGTH;
      // Without a known cursor the search gives -1, so start is 0. For purchases C, B, A and a
      // limit of 2, the first page is C and B; the cursor B then makes start 2, and A is left.
      const items = newestFirst.slice(start, start + length);
      const isLastPage = start + length >= newestFirst.length;
      return json(200, { items, nextCursor: isLastPage ? undefined : items.at(-1)?.id });
    },
  },
];
