import type { StoreClient, StoreOrder, StorePurchase } from '@/platform/store';

import type { PurchaseIntent } from './purchaseIntent';

/**
 * One purchase from the request to its end. The store reports by events, some of them late or never, so
 * the flow has a deadline. What comes after it is credited all the same, but can't change the outcome.
 */
export type StorePurchaseOutcome =
  | { kind: 'ok'; productId: string; disposition?: 'sandbox_isolated' }
  /** The reason is one of the provider's own, or the store's code for an error. */
  | { kind: 'failed'; reason: string };

/** What the gateway's verdict makes of a purchase. */
export type Credited = { kind: 'ok'; disposition?: 'sandbox_isolated' } | Failed;
type Failed = Extract<StorePurchaseOutcome, { kind: 'failed' }>;

/** For a caller with a deadline or a cancel button of its own. None has one yet. */
export type PurchaseCancelToken = {
  isCancelled(): boolean;
  onCancel(listener: () => void): () => void;
  providerDeadlineAtMs: number;
  uiDeadlineAtMs: number;
};

type Flow = {
  client: StoreClient;
  order: StoreOrder;
  deadlineMs: number;
  cancelToken?: PurchaseCancelToken;
  /** False once somebody else has signed in, or nobody is. */
  isSameSession(): boolean;
  makeIntent(): Promise<PurchaseIntent | null>;
  readAccountId(): Promise<string | undefined>;
  credit(purchase: StorePurchase, flowId?: string): Promise<Credited>;
};

export const failed = (reason: string): Failed => ({ kind: 'failed', reason });

export function runPurchaseFlow(flow: Flow): Promise<StorePurchaseOutcome> {
  const { client, order, deadlineMs, cancelToken } = flow;
  const { productId } = order;
  return new Promise((resolve) => {
    let isSettled = false;
    let isBought = false;
    let atDeadline = failed('processing_timeout');
    let intent: PurchaseIntent | null = null;
    const undos: (() => void)[] = [];

    function settle(outcome: StorePurchaseOutcome): void {
      if (isSettled) return;
      isSettled = true;
      for (const undo of undos) undo();
      resolve(outcome);
    }

    /** The store may still report a purchase after an error, so this waits for the deadline. */
    function expectFailure(reason: string): void {
      if (!isBought) atDeadline = failed(reason);
    }

    async function ask(): Promise<void> {
      try {
        intent = await flow.makeIntent();
        const accountId = await flow.readAccountId();
        if (isSettled) return;
        // Who pays now may not be the one who gets the gems.
        if (!flow.isSameSession()) return settle(failed('cancelled'));
        await client.request({ ...order, accountId, accountToken: intent?.purchaseAnchor });
      } catch {
        expectFailure('unknown');
      }
    }

    undos.push(
      client.onPurchase((purchase) => {
        if (isSettled || purchase.productId !== productId) return;
        isBought = true;
        atDeadline = failed('processing_timeout');
        void flow.credit(purchase, intent?.intentId).then((credited) => {
          settle(credited.kind === 'ok' ? { ...credited, productId } : credited);
        });
      }),
      client.onError((code) => {
        if (code === 'user-cancelled') settle(failed('cancelled'));
        else expectFailure(code || 'unknown');
      }),
    );
    if (cancelToken) undos.push(cancelToken.onCancel(() => settle(failed('cancelled'))));
    const timer = setTimeout(() => settle(atDeadline), deadlineMs);
    undos.push(() => clearTimeout(timer));
    void ask();
  });
}
