import { fieldsOf, textOf } from '@/data/http/jsonFields';
import { onBackgroundEnter, onForegroundReturn } from '@/data/signals/appLifecycle';
import type { StoreClient, StoreOrder } from '@/platform/store';

import type { PurchaseChecks } from './purchaseChecks';
import type { VerifyOutcome } from './verifyPurchase';

/**
 * One purchase from the request to its end. The store reports by events, some of them late or never, so
 * the flow has a deadline. What comes after it is credited all the same, but can't change the outcome.
 */
export type StorePurchaseOutcome =
  | { kind: 'ok'; productId: string; disposition?: 'sandbox_isolated' }
  /** The reason is one of the provider's own, or the store's code for an error. */
  | { kind: 'failed'; reason: string };

/** For a caller with a deadline or a cancel button of its own. None has one yet. */
export type PurchaseCancelToken = {
  isCancelled(): boolean;
  onCancel(listener: () => void): () => void;
  providerDeadlineAtMs: number;
  uiDeadlineAtMs: number;
};

type Flow = {
  client: StoreClient;
  checks: PurchaseChecks;
  order: StoreOrder;
  deadlineMs: number;
  cancelToken?: PurchaseCancelToken;
  /** Why nothing may be sold any more: somebody else has signed in, or the one who ordered has to do so again. */
  whyNotSold(): 'cancelled' | 'signed_out' | null;
  /** Tells the gateway what is about to be bought. Gives what Apple's store is to know it by. */
  announce(): Promise<string | undefined>;
  readAccountId(): Promise<string | undefined>;
};

/** After these the money may have changed hands all the same, and the store tells it late. */
const UNSURE_ERRORS: readonly string[] = [
  '',
  'connection-closed',
  'deferred-payment',
  'interrupted',
  'network-error',
  'pending',
  'purchase-error',
  'remote-error',
  'service-disconnected',
  'service-error',
  'service-timeout',
  'sync-error',
  'unknown',
];

export const failed = (reason: string): Extract<StorePurchaseOutcome, { kind: 'failed' }> => ({
  kind: 'failed',
  reason,
});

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

/** What the gateway's verdict makes of a purchase. */
export function outcomeOf(productId: string, verdict: VerifyOutcome): StorePurchaseOutcome {
  if (verdict.kind !== 'ok') return failed(failureReason(verdict));
  const { disposition } = verdict;
  return disposition ? { kind: 'ok', productId, disposition } : { kind: 'ok', productId };
}

/** While the store's own dialog lies over the app, the app is in the background, and time stands still. */
function startDeadline(deadlineMs: number, onPassed: () => void): () => void {
  let timer = setTimeout(onPassed, deadlineMs);
  const stop = () => clearTimeout(timer);
  const undos = [
    onBackgroundEnter(stop),
    onForegroundReturn(() => {
      stop();
      timer = setTimeout(onPassed, deadlineMs);
    }),
  ];
  return () => {
    stop();
    for (const undo of undos) undo();
  };
}

export function runPurchaseFlow(flow: Flow): Promise<StorePurchaseOutcome> {
  const { client, checks, order, cancelToken } = flow;
  const { productId } = order;
  return new Promise((resolve) => {
    let isSettled = false;
    let isAsked = false;
    let isBought = false;
    let atDeadline = failed('processing_timeout');
    const undos: (() => void)[] = [];

    function settle(outcome: StorePurchaseOutcome): void {
      if (isSettled) return;
      isSettled = true;
      for (const undo of undos) undo();
      resolve(outcome);
    }

    function hearError(code: string): void {
      if (isBought) return;
      if (code === 'user-cancelled') settle(failed('cancelled'));
      else if (UNSURE_ERRORS.includes(code)) atDeadline = failed(code || 'unknown');
      else settle(failed(code));
    }

    async function ask(): Promise<void> {
      const accountToken = await flow.announce();
      const accountId = await flow.readAccountId();
      // An earlier order may have been paid at its till meanwhile.
      if (isSettled || isBought) return;
      // Who pays now may not be the one who gets the gems.
      const reason = flow.whyNotSold();
      if (reason) return settle(failed(reason));
      isAsked = true;
      await client.request({ ...order, accountId, accountToken });
    }

    const stopDeadline = startDeadline(flow.deadlineMs, () => settle(atDeadline));
    undos.push(
      stopDeadline,
      // The purchase may be found in the store's list before the store tells of it.
      checks.onStart((purchase, verdict) => {
        if (purchase.productId !== productId) return;
        // An earlier order that still waits for its payment is no answer: the store takes it when asked.
        if (purchase.isPending && !isAsked) return;
        isBought = true;
        stopDeadline();
        void verdict.then((told) => settle(outcomeOf(productId, told)));
      }),
      client.onPurchase((purchase) => void checks.check(purchase)),
      client.onError(hearError),
    );
    if (cancelToken) undos.push(cancelToken.onCancel(() => settle(failed('cancelled'))));
    ask().catch((error: unknown) => {
      const code = textOf(fieldsOf(error).code);
      // Without one, the store has not even been asked.
      if (code === undefined) settle(failed('unknown'));
      else hearError(code);
    });
  });
}
