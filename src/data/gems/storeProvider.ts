import { clock } from '@/data/clock';
import { isSessionRejected } from '@/data/session/sessionRejected';
import { readSessionToken } from '@/data/session/sessionStore';
import { loadStoreClient, type StoreProductType } from '@/platform/store';

import { isGemsRefused } from './gemsAccess';
import { isOwnPurchase, readBillingIdentity } from './purchaseBuyer';
import { makePurchaseChecks } from './purchaseChecks';
import {
  failed,
  outcomeOf,
  runPurchaseFlow,
  type PurchaseCancelToken,
  type StorePurchaseOutcome,
} from './purchaseFlow';
import { createPurchaseIntent } from './purchaseIntent';
import { productSaleKind, type SaleKind } from './saleKinds';
import {
  verifyGemsStorePurchase,
  type StoreVerifyRequest,
  type VerifyOutcome,
} from './verifyPurchase';

/**
 * Buys in the platform's store. A purchase stays unfinished there until the gateway has credited it, so
 * whatever breaks in between, it is found again and credited later: nobody pays without getting anything.
 */
export type StoreProvider = {
  available(): boolean;
  /** Credits what is left over from earlier runs, and whatever the store reports outside a purchase. */
  installUnfinishedRecovery(): () => void;
  /** Null for a product without a price. Rejects when the store can't be asked. */
  fetchDisplayPrice(
    productId: string,
    allProductIds: readonly string[],
    type?: StoreProductType,
  ): Promise<StoreDisplayPrice | null>;
  /** One at a time. */
  purchase(
    productId: string,
    cancelToken?: PurchaseCancelToken,
    saleKind?: SaleKind,
  ): Promise<StorePurchaseOutcome>;
  /** Credits all that is unfinished, or of that the given products. */
  restore(productIds?: readonly string[]): Promise<RestoreOutcome>;
  /** False: the store's own app manages them. */
  openSubscriptionManagement(): Promise<false>;
};

export type StoreDisplayPrice = { productId: string; displayPrice: string; currencyCode?: string };

export type RestoreOutcome =
  | { kind: 'restored'; productIds: string[] }
  /** Revoked: a purchase that could not be credited is gone from the store. */
  | { kind: 'none'; revoked?: true }
  | { kind: 'failed'; reason: 'store_unavailable' | 'verify_rejected' | 'unknown' };

export const ERROR_SETTLE_GRACE_MS = 75_000;

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

const defaults = {
  client: loadStoreClient,
  readToken: readSessionToken,
  makeIntent: createPurchaseIntent,
  readBillingIdentity,
  settleMs: ERROR_SETTLE_GRACE_MS,
  sleep: wait,
};

type Settings = Partial<typeof defaults> & {
  /** Proves a purchase to the gateway, which then credits it. */
  verify(request: StoreVerifyRequest): Promise<VerifyOutcome>;
};

/** Why a purchase is not credited, where waiting alone won't help. */
const DECIDED: readonly string[] = ['verify_rejected', 'signin_required', 'other_buyer'];

export function createIapStoreProvider(settings: Settings): StoreProvider {
  const { verify, readToken, makeIntent, settleMs, sleep, ...given } = { ...defaults, ...settings };
  const client = given.client();

  let connecting: Promise<boolean> | null = null;
  /** What is being bought, and the purchase intent for it. */
  let inFlight: { productId: string; intentId?: string } | null = null;
  const checks = makePurchaseChecks({
    verify,
    readToken,
    sleep,
    intentOf: (productId) => (inFlight?.productId === productId ? inFlight.intentId : undefined),
  });

  /** A good connection is kept, a failed one forgotten. */
  function ensureConnection(): Promise<boolean> {
    if (!client) return Promise.resolve(false);
    connecting ??= client.connect().then(
      () => true,
      () => {
        connecting = null;
        return false;
      },
    );
    return connecting;
  }

  /**
   * Paid before and not finished: it is credited now instead of sold again. Null when there is nothing of
   * the kind, or when its buyer has already heard that the gems are there. What is still to be paid is left to
   * the store's own dialog, unless that has refused. Another player's order is never offered to this one, who
   * might pay for it.
   */
  async function creditLeftOver(
    productId: string,
    isRefused: boolean = false,
  ): Promise<StorePurchaseOutcome | null> {
    const purchases = (await client?.unfinishedPurchases().catch(() => [])) ?? [];
    const leftOver = purchases.find((one) => one.productId === productId);
    if (!leftOver) return null;
    const isTold = checks.isTold(leftOver);
    const outcome = outcomeOf(productId, await checks.check(leftOver));
    const isOthers = outcome.kind === 'failed' && outcome.reason === 'other_buyer';
    if (leftOver.isPending && !isRefused && !isOthers) return null;
    // Credited to somebody else, it is no news for this user.
    if (isTold || (outcome.kind === 'ok' && !isOwnPurchase(leftOver))) return null;
    const isFinal = outcome.kind === 'ok' || DECIDED.includes(outcome.reason);
    return isFinal ? outcome : failed('pending_unresolved');
  }

  async function subscriptionOffer(productId: string): Promise<string | undefined> {
    const products = await client?.products([productId], 'subs').catch(() => []);
    return products?.find(({ id }) => id === productId)?.offers[0]?.token;
  }

  const buy: StoreProvider['purchase'] = async (productId, cancelToken, givenKind) => {
    const token = readToken();
    if (!client || !(await ensureConnection())) return failed('store_unavailable');
    if (cancelToken?.isCancelled()) return failed('cancelled');
    const saleKind = givenKind ?? productSaleKind(productId) ?? 'credit_pack';
    const isSubscription = saleKind === 'subscription';
    const offerToken = isSubscription ? await subscriptionOffer(productId) : undefined;
    if (isSubscription && !offerToken) return failed('store_unavailable');

    const leftOver = await creditLeftOver(productId);
    if (leftOver) return leftOver;
    const outcome = await runPurchaseFlow({
      client,
      checks,
      order: { productId, type: isSubscription ? 'subs' : 'in-app', offerToken },
      deadlineMs: cancelToken
        ? Math.min(cancelToken.providerDeadlineAtMs, cancelToken.uiDeadlineAtMs - 1) - clock.now()
        : settleMs,
      cancelToken,
      whyNotSold() {
        if (readToken() !== token) return 'cancelled';
        return isSessionRejected() ? 'signed_out' : null;
      },
      async announce() {
        const intent = await makeIntent({ token, channel: 'google', productId });
        if (inFlight) inFlight.intentId = intent?.intentId;
        return intent?.purchaseAnchor;
      },
      readAccountId: given.readBillingIdentity,
    });
    const isOwned = outcome.kind === 'failed' && outcome.reason === 'already-owned';
    return (isOwned && (await creditLeftOver(productId, true))) || outcome;
  };

  async function restore(productIds?: readonly string[]): Promise<RestoreOutcome> {
    if (!client || !(await ensureConnection())) {
      return { kind: 'failed', reason: 'store_unavailable' };
    }
    try {
      const purchases = await client.unfinishedPurchases();
      const revoked = checks.forgetRevoked(purchases);
      const wanted = purchases.filter(({ productId }) => productIds?.includes(productId) ?? true);
      if (wanted.length === 0) return revoked ? { kind: 'none', revoked } : { kind: 'none' };
      const outcomes = await Promise.all(
        wanted.map(async (one) => outcomeOf(one.productId, await checks.checkPatiently(one))),
      );
      const restored = outcomes.flatMap((one) => (one.kind === 'ok' ? [one.productId] : []));
      if (outcomes.some((one) => one.kind === 'failed' && one.reason === 'verify_rejected')) {
        return { kind: 'failed', reason: 'verify_rejected' };
      }
      return restored.length > 0 ? { kind: 'restored', productIds: restored } : { kind: 'none' };
    } catch {
      return { kind: 'failed', reason: 'unknown' };
    }
  }

  return {
    available: () => client !== null,

    installUnfinishedRecovery() {
      if (!client) return () => {};
      try {
        const uninstall = client.onPurchase((purchase) => void checks.checkPatiently(purchase));
        void restore();
        return uninstall;
      } catch {
        return () => {};
      }
    },

    async fetchDisplayPrice(productId, allProductIds, type = 'in-app') {
      if (!client) return null;
      if (!(await ensureConnection())) throw new Error('iap store connection unavailable');
      const product = (await client.products(allProductIds, type)).find(
        ({ id }) => id === productId,
      );
      const displayPrice = product?.displayPrice || product?.offers[0]?.price;
      return displayPrice ? { productId, displayPrice, currencyCode: product?.currency } : null;
    },

    async purchase(productId, cancelToken, givenKind) {
      if (inFlight) return failed('purchase_in_progress');
      if (isGemsRefused()) return failed('signin_required');
      inFlight = { productId };
      try {
        return await buy(productId, cancelToken, givenKind);
      } catch {
        return failed('unknown');
      } finally {
        inFlight = null;
      }
    },

    restore,

    openSubscriptionManagement: async () => false,
  };
}

export const createGemsStoreProvider = (settings?: Partial<typeof defaults>): StoreProvider =>
  createIapStoreProvider({ ...settings, verify: verifyGemsStorePurchase });

let provider: StoreProvider | undefined;

/** The one provider of the app. The first call loads the store's library. */
export const gemsStoreProvider = (): StoreProvider => (provider ??= createGemsStoreProvider());
