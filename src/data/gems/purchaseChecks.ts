import { rejectSession } from '@/data/session/sessionRejected';
import { createSignal } from '@/data/signals/signal';
import type { StorePurchase } from '@/platform/store';

import { noteGemsAccepted, refuseGems } from './gemsAccess';
import { isOwnPurchase, ownershipOf } from './purchaseBuyer';
import { emitPurchaseSuccess } from './purchaseFeed';
import { productSaleKind } from './saleKinds';
import type { StoreVerifyRequest, VerifyOutcome } from './verifyPurchase';
import { noteBalanceChange } from './wallet';

/**
 * Has the gateway credit what was paid, and closes it in the store only then. The store may tell of one
 * purchase in several ways at once; whoever hears of it shares its one check.
 */
export const REPLAY_BACKOFF_MS: readonly number[] = [30_000, 60_000, 120_000];

type PurchaseRecord = {
  running?: Promise<VerifyOutcome>;
  retrying?: Promise<VerifyOutcome>;
  /** The gateway's word that it has paid out the gems. */
  credited?: Extract<VerifyOutcome, { kind: 'ok' }>;
  isFinished?: boolean;
  /** Whoever waits for the gems has heard that they are there. */
  isTold?: boolean;
  hasFailed?: boolean;
};

type Settings = {
  verify(request: StoreVerifyRequest): Promise<VerifyOutcome>;
  readToken(): string;
  sleep(ms: number): Promise<void>;
  /** The purchase intent that the product is being bought with. */
  intentOf(productId: string): string | undefined;
};

const tokenOf = ({ purchaseToken }: StorePurchase): string => purchaseToken.trim();

/** The gateway can't say, or nothing was heard of it; the return of a lost network may not be noticed either. */
const isRetryable = (verdict: VerifyOutcome): boolean =>
  verdict.kind === 'failed' &&
  (verdict.retryable === true || verdict.reason === 'network' || verdict.reason === 'timeout');

export type PurchaseChecks = ReturnType<typeof makePurchaseChecks>;

export function makePurchaseChecks({ verify, readToken, sleep, intentOf }: Settings) {
  /** By the store's token, which is another for each purchase. */
  const records = new Map<string, PurchaseRecord>();
  const starts = createSignal<[StorePurchase, Promise<VerifyOutcome>]>();

  function recordOf(purchase: StorePurchase): PurchaseRecord {
    const record = records.get(tokenOf(purchase)) ?? {};
    records.set(tokenOf(purchase), record);
    return record;
  }

  async function ask(purchase: StorePurchase, record: PurchaseRecord): Promise<VerifyOutcome> {
    const ownership = readToken().trim() ? await ownershipOf(purchase) : 'unknown';
    const session = readToken().trim();
    if (ownership === 'other') return { kind: 'failed', reason: 'other_buyer' };
    if (!session || purchase.isPending) return { kind: 'failed', reason: 'verify_pending' };
    if (ownership === 'unknown') return { kind: 'failed', reason: 'service', retryable: true };
    const { productId } = purchase;
    const verdict = await verify({
      token: session,
      platform: 'android',
      productId,
      purchaseToken: tokenOf(purchase),
      purchaseFlowId: intentOf(productId),
      kind: productSaleKind(productId) === 'subscription' ? 'subscription' : undefined,
    });
    record.hasFailed = verdict.kind !== 'ok';
    if (verdict.kind === 'ok') noteGemsAccepted('verify', session);
    if (verdict.kind === 'failed' && verdict.reason === 'signin_required') {
      if (verdict.status === 401) rejectSession(session);
      await refuseGems('verify', session);
    }
    // What was refused to the session before may be meant for the one that has come since.
    return record.hasFailed && readToken().trim() !== session ? ask(purchase, record) : verdict;
  }

  async function settle(purchase: StorePurchase, record: PurchaseRecord): Promise<VerifyOutcome> {
    const verdict = record.credited ?? (await ask(purchase, record));
    if (verdict.kind !== 'ok') return verdict;
    if (!record.credited) noteBalanceChange();
    record.credited = verdict;
    if (!record.isFinished) {
      const isConsumable = productSaleKind(purchase.productId) !== 'subscription';
      // When this fails, the store lists the purchase again, and it is finished then.
      await purchase.finish(isConsumable).then(
        () => (record.isFinished = true),
        () => {},
      );
    }
    if (!record.isTold) {
      record.isTold = true;
      // Its buyer may have left while the gateway was thinking.
      if (isOwnPurchase(purchase)) emitPurchaseSuccess(purchase.productId);
    }
    return verdict;
  }

  function check(purchase: StorePurchase): Promise<VerifyOutcome> {
    if (!tokenOf(purchase)) return Promise.resolve({ kind: 'failed', reason: 'unknown' });
    const record = recordOf(purchase);
    if (!record.running) {
      record.running = settle(purchase, record).finally(() => (record.running = undefined));
      if (!record.credited) starts.emit(purchase, record.running);
    }
    return record.running;
  }

  async function retry(purchase: StorePurchase): Promise<VerifyOutcome> {
    let verdict: VerifyOutcome = { kind: 'failed', reason: 'unknown' };
    for (const backoffMs of REPLAY_BACKOFF_MS) {
      await sleep(backoffMs);
      verdict = await check(purchase);
      if (!isRetryable(verdict)) break;
    }
    return verdict;
  }

  return {
    check,

    /** Asks now, and again for some minutes while the gateway can't say. */
    async checkPatiently(purchase: StorePurchase): Promise<VerifyOutcome> {
      const verdict = await check(purchase);
      if (!isRetryable(verdict)) return verdict;
      const record = recordOf(purchase);
      record.retrying ??= retry(purchase).finally(() => (record.retrying = undefined));
      return record.retrying;
    },

    /** Hears of each check of a purchase that has not been credited yet. */
    onStart: starts.subscribe,

    isTold: (purchase: StorePurchase): boolean => recordOf(purchase).isTold === true,

    /** Whether one that could not be credited is no longer among those that the store lists. */
    forgetRevoked(listed: readonly StorePurchase[]): boolean {
      const known = new Set(listed.map(tokenOf));
      const gone = [...records].filter(([token, { hasFailed }]) => hasFailed && !known.has(token));
      gone.forEach(([token]) => records.delete(token));
      return gone.length > 0;
    },
  };
}
