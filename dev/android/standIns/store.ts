/*
 * Plays an app store whose unfinished purchases live in the phone's list. Buying sends the app to
 * the background for one turn of the event loop, then adds a record or fails as the phone's plan
 * says, and reports the outcome both as an event and through the promise. Consuming a purchase by
 * its token removes the record, after which the product can be bought again.
 */
import { setImmediate } from 'node:timers/promises';

import type { Members } from '../nativeModules.ts';
import type { AppHost, Phone, Purchase } from '../phone.ts';

export function newPurchase(productId: string, isPending = false, accountId?: string): Purchase {
  const id = crypto.randomUUID();
  return {
    id,
    productId,
    purchaseToken: `token-${id}`,
    purchaseState: isPending ? 'pending' : 'purchased',
    platform: 'android',
    store: 'google',
    transactionDate: Date.now(),
    quantity: 1,
    isAutoRenewing: false,
    obfuscatedAccountIdAndroid: accountId,
  };
}

/** The store's library. Its dialog lies over the app, which is in the background until it is answered. */
export function storeModule(phone: Phone, host: AppHost): Members {
  const product = (id: string) => ({
    id,
    title: id,
    description: '',
    type: 'in-app',
    platform: 'android',
    displayPrice: '$0.99',
    currency: 'USD',
    price: 0.99,
  });
  async function requestPurchase(order: { skus: string[]; obfuscatedAccountId?: string }) {
    // Only the first product of an order is sold.
    const [productId = ''] = order.skus;
    // A pending purchase counts as owned too.
    const isOwned = phone.purchases.some((one) => one.productId === productId);
    host.leave();
    await setImmediate();
    if (isOwned || phone.plans.store === 'cancelled') {
      // Ownership wins over the plan: an owned product gives 'already-owned' even when the plan is
      // 'cancelled'.
      const error = { code: isOwned ? 'already-owned' : 'user-cancelled', message: 'Not sold' };
      host.tell('ExpoIap', 'purchase-error', error);
      host.comeBack();
      throw Object.assign(new Error(error.message), error);
    }
    const isPending = phone.plans.store === 'pending';
    const purchase = newPurchase(productId, isPending, order.obfuscatedAccountId);
    phone.purchases.push(purchase);
    host.tell('ExpoIap', 'purchase-updated', purchase);
    host.comeBack();
    return [purchase];
  }
  return {
    initConnection: async () => true,
    fetchProducts: async (_type: string, ids: string[]) => ids.map(product),
    // A new array, so later purchases and consumption don't change a list that the app holds.
    getAvailableItems: async () => [...phone.purchases],
    requestPurchase,
    async consumePurchaseAndroid(token: string) {
      const index = phone.purchases.findIndex(({ purchaseToken }) => purchaseToken === token);
      // Consuming the same token twice fails the second time.
      if (index < 0) throw new Error('The store knows of no such purchase.');
      phone.purchases.splice(index, 1);
    },
  };
}
