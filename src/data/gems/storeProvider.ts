import { clock } from '@/data/clock';
import { introspectSession } from '@/data/session/introspection';
import { readSessionToken } from '@/data/session/sessionStore';
import { loadStoreClient, type StoreProductType, type StorePurchase } from '@/platform/store';

import { verifyStorePurchase } from './verifyStorePurchase';
import {
  failed,
  runPurchaseFlow,
  type Credited,
  type PurchaseCancelToken,
  type StorePurchaseOutcome,
} from './purchaseFlow';
import { emitPurchaseSuccess } from './purchaseFeed';
import { createPurchaseIntent } from './purchaseIntent';
import { productSaleKind, type SaleKind } from './saleKinds';
import {
  verifyGemsStorePurchase,
  type StoreVerifyRequest,
  type VerifyOutcome,
} from './verifyPurchase';
import { noteBalanceChange } from './wallet';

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
  purchase(
    productId: string,
    cancelToken?: PurchaseCancelToken,
    saleKind?: SaleKind,
  ): Promise<StorePurchaseOutcome>;
  restore(productIds: readonly string[]): Promise<RestoreOutcome>;
  /** False: the store's own app manages them. */
  openSubscriptionManagement(): Promise<false>;
};

export type StoreDisplayPrice = { productId: string; displayPrice: string; currencyCode?: string };

export type RestoreOutcome =
  | { kind: 'restored'; productIds: string[] }
  /** Revoked: a purchase that could not be credited is gone from the store. */
  | { kind: 'none'; revoked?: true }
  | { kind: 'failed'; reason: 'store_unavailable' | 'verify_rejected' | 'unknown' };

export const REPLAY_BACKOFF_MS: readonly number[] = [30_000, 60_000, 120_000];
export const ERROR_SETTLE_GRACE_MS = 75_000;

/** The store's account id of the user, so that it can tell two users of one phone apart. */
async function readBillingIdentity(): Promise<string | undefined> {
  const session = await introspectSession(readSessionToken().trim());
  return session.kind === 'identity' ? session.userId.trim() || undefined : undefined;
}

const wait = (ms: number) => new Promise<void>((resolve) => setTimeout(resolve, ms));

const defaults = {
  client: loadStoreClient,
  verify: verifyStorePurchase as (request: StoreVerifyRequest) => Promise<VerifyOutcome>,
  readToken: readSessionToken,
  makeIntent: createPurchaseIntent,
  readBillingIdentity,
  settleMs: ERROR_SETTLE_GRACE_MS,
  sleep: wait,
};

function failureReason(verdict: Exclude<VerifyOutcome, { kind: 'ok' }>): string {
  if (verdict.kind === 'signed_out') return 'verify_pending';
  switch (verdict.reason) {
    case 'identity_conflict':
      return 'verify_rejected';
    case 'timeout':
    case 'aborted':
      return 'verify_timeout';
    case 'invalid_response':
      return 'unknown';
    default:
      return verdict.reason;
  }
}

export function createIapStoreProvider(settings: Partial<typeof defaults> = {}): StoreProvider {
  const { verify, readToken, makeIntent, settleMs, sleep, ...given } = { ...defaults, ...settings };
  const client = given.client();

  let connecting: Promise<boolean> | null = null;
  /** Purchases that could not be credited when last tried. */
  const failedTokens = new Set<string>();
  /** Purchases that a replay is busy with. */
  const sweptTokens = new Set<string>();
  let inFlight: { productId: string } | null = null;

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

  /** The only way to finish a purchase. */
  async function verifyAndFinish(
    purchase: StorePurchase,
    purchaseFlowId?: string,
    backoffsMs: readonly number[] = [],
  ): Promise<Credited> {
    const purchaseToken = purchase.purchaseToken.trim();
    if (!purchaseToken) return failed('unknown');
    const token = readToken().trim();
    if (!token || purchase.isPending) return failed('verify_pending');

    const saleKind = productSaleKind(purchase.productId) ?? 'credit_pack';
    const request: StoreVerifyRequest = {
      token,
      platform: 'android',
      productId: purchase.productId,
      purchaseToken,
      purchaseFlowId,
      kind: saleKind === 'subscription' ? saleKind : undefined,
    };
    let verdict = await verify(request);
    for (const backoffMs of backoffsMs) {
      if (verdict.kind !== 'failed' || !verdict.retryable) break;
      await sleep(backoffMs);
      verdict = await verify(request);
    }
    if (verdict.kind !== 'ok') {
      failedTokens.add(purchaseToken);
      return failed(failureReason(verdict));
    }

    failedTokens.delete(purchaseToken);
    noteBalanceChange();
    // When this fails, the purchase is found again, and the gateway knows that it has credited it.
    await purchase.finish(saleKind === 'credit_pack').catch(() => {});
    emitPurchaseSuccess();
    const { disposition } = verdict;
    return disposition ? { kind: 'ok', disposition } : { kind: 'ok' };
  }

  const unfinishedPurchases = async (): Promise<StorePurchase[]> =>
    (await client?.unfinishedPurchases().catch(() => [])) ?? [];

  async function replay(purchase: StorePurchase): Promise<void> {
    const token = purchase.purchaseToken.trim();
    const isOwned = purchase.productId === inFlight?.productId;
    if (!token || isOwned || sweptTokens.has(token)) return;
    sweptTokens.add(token);
    await verifyAndFinish(purchase, undefined, REPLAY_BACKOFF_MS);
    sweptTokens.delete(token);
  }

  async function replayUnfinished(): Promise<void> {
    if (!(await ensureConnection())) return;
    for (const purchase of await unfinishedPurchases()) await replay(purchase);
  }

  async function subscriptionOffer(productId: string): Promise<string | undefined> {
    const products = await client?.products([productId], 'subs').catch(() => []);
    return products?.find(({ id }) => id === productId)?.offers[0]?.token;
  }

  return {
    available: () => client !== null,

    installUnfinishedRecovery() {
      if (!client) return () => {};
      try {
        const uninstall = client.onPurchase((purchase) => void replay(purchase));
        void replayUnfinished();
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
      const token = readToken();
      if (!client || !(await ensureConnection())) return failed('store_unavailable');
      if (cancelToken?.isCancelled()) return failed('cancelled');
      const saleKind = givenKind ?? productSaleKind(productId) ?? 'credit_pack';
      const isSubscription = saleKind === 'subscription';
      const offerToken = isSubscription ? await subscriptionOffer(productId) : undefined;
      if (isSubscription && !offerToken) return failed('store_unavailable');

      const leftOver = (await unfinishedPurchases()).find((one) => one.productId === productId);
      if (leftOver) {
        // Paid before: it is credited now instead of sold again.
        const credited = await verifyAndFinish(leftOver);
        return credited.kind === 'ok' ? { ...credited, productId } : failed('pending_unresolved');
      }
      const deadlineMs = cancelToken
        ? Math.min(cancelToken.providerDeadlineAtMs, cancelToken.uiDeadlineAtMs - 1) - clock.now()
        : settleMs;
      // Not before the flow listens: what the store reports until then is the replay's.
      const ownMark = { productId };
      inFlight = ownMark;
      try {
        return await runPurchaseFlow({
          client,
          order: { productId, type: isSubscription ? 'subs' : 'in-app', offerToken },
          deadlineMs,
          cancelToken,
          isSameSession: () => readToken() === token,
          makeIntent: () => makeIntent({ token, channel: 'google', productId }),
          readAccountId: () => given.readBillingIdentity().catch(() => undefined),
          credit: verifyAndFinish,
        });
      } finally {
        if (inFlight === ownMark) inFlight = null;
      }
    },

    async restore(productIds) {
      if (!client || !(await ensureConnection())) {
        return { kind: 'failed', reason: 'store_unavailable' };
      }
      try {
        const purchases = await client.unfinishedPurchases();
        const listed = new Set(purchases.map(({ purchaseToken }) => purchaseToken.trim()));
        const gone = [...failedTokens].filter((token) => !listed.has(token));
        gone.forEach((token) => failedTokens.delete(token));

        const wanted = purchases.filter(({ productId }) => productIds.includes(productId));
        if (wanted.length === 0) {
          return gone.length > 0 ? { kind: 'none', revoked: true } : { kind: 'none' };
        }
        const restored: string[] = [];
        let isRejected = false;
        for (const purchase of wanted) {
          const credited = await verifyAndFinish(purchase, undefined, REPLAY_BACKOFF_MS);
          if (credited.kind === 'ok') restored.push(purchase.productId);
          else isRejected ||= credited.reason === 'verify_rejected';
        }
        if (isRejected) return { kind: 'failed', reason: 'verify_rejected' };
        return restored.length > 0 ? { kind: 'restored', productIds: restored } : { kind: 'none' };
      } catch {
        return { kind: 'failed', reason: 'unknown' };
      }
    },

    openSubscriptionManagement: async () => false,
  };
}

type ProviderSettings = Omit<Partial<typeof defaults>, 'verify'>;

export const createGemsStoreProvider = (settings?: ProviderSettings): StoreProvider =>
  createIapStoreProvider({ ...settings, verify: verifyGemsStorePurchase });

let provider: StoreProvider | undefined;

/** The one provider of the app. The first call loads the store's library. */
export const gemsStoreProvider = (): StoreProvider => (provider ??= createGemsStoreProvider());
