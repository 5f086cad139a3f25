/*
 * Runs a purchase flow against a fake store, while the test decides when the announcement and the
 * credit come through. Both cases start with an unpaid earlier order, reported before the
 * announcement is done. They differ in whether its payment arrives after the store was asked or
 * before.
 */
import { makeFakeStore } from '@/platform/fakes/store';

import { makePurchaseChecks } from './purchaseChecks';
import { runPurchaseFlow, type StorePurchaseOutcome } from './purchaseFlow';
import type { VerifyOutcome } from './verifyPurchase';

const PACK = 'vzk_gems_500';
const earlier = { productId: PACK, purchaseToken: 'earlier', isPending: true };
/**
 * Shares its token with the pending report, so the checks keep one record for both.
 */
const paid = { ...earlier, isPending: false };

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Lets waiting promises run without moving the clock, so the deadline of 75 seconds never comes.
 */
const pass = () => jest.advanceTimersByTimeAsync(0);

/** The pack is ordered again, and the gateway takes its time with the announcement and the check. */
function orderAgain() {
  const store = makeFakeStore();
  // Each does nothing until the flow has reached its step, which is why the tests call pass()
  // before crediting.
  const steps = { announce: () => {}, credit: () => {} };
  const checks = makePurchaseChecks({
    verify: () =>
      new Promise<VerifyOutcome>((resolve) => (steps.credit = () => resolve({ kind: 'ok' }))),
    readToken: () => 'tok',
    sleep: async () => {},
    intentOf: () => undefined,
  });
  const seen: { outcome?: StorePurchaseOutcome } = {};
  void runPurchaseFlow({
    client: store.client,
    checks,
    order: { productId: PACK, type: 'in-app' },
    deadlineMs: 75_000,
    whyNotSold: () => null,
    announce: () => new Promise((resolve) => (steps.announce = () => resolve(undefined))),
    readAccountId: async () => undefined,
  }).then((outcome) => (seen.outcome = outcome));
  return { store, steps, seen };
}

test('an earlier order that is reported late, and still unpaid, is paid in the store', async () => {
  const { store, steps, seen } = orderAgain();
  store.sell(earlier);
  await pass();
  // An unpaid order must not settle the flow, neither as bought nor as failed.
  expect(seen.outcome).toBeUndefined();
  steps.announce();
  await pass();
  expect(store.client.request).toHaveBeenCalledTimes(1);
  store.sell(paid);
  await pass();
  steps.credit();
  await pass();
  expect(seen.outcome).toEqual({ kind: 'ok', productId: PACK });
});

test('an earlier order that is paid before the store is asked is not sold again', async () => {
  const { store, steps, seen } = orderAgain();
  store.sell(earlier);
  await pass();
  store.sell(paid);
  steps.announce();
  await pass();
  steps.credit();
  await pass();
  expect(seen.outcome).toEqual({ kind: 'ok', productId: PACK });
  expect(store.client.request).not.toHaveBeenCalled();
});
