/*
 * Plays a store whose purchases stay held until they are finished. A test sets prices, then sells
 * or holds a purchase; selling also tells the listeners, holding doesn't, as with a purchase left
 * over from an earlier run. Either way it shows up among the unfinished ones until finish is
 * called with its token.
 */
import type { StoreClient, StoreProduct, StorePurchase } from '../store';

type Bought = { productId: string; purchaseToken: string; isPending?: boolean; accountId?: string };

/** The store itself: what it holds outlives the app, so a test that restarts the app keeps it. */
export function makeFakeStore() {
  /** Bought and not finished. */
  const held = new Map<string, Bought>();
  const prices = new Map<string, string>();
  const purchaseListeners = new Set<(purchase: StorePurchase) => void>();
  const errorListeners = new Set<(code: string) => void>();
  const purchaseOf = ({ isPending = false, ...bought }: Bought): StorePurchase => ({
    ...bought,
    isPending,
    // Goes through the client's mock, so a test sees this call just like a direct one.
    finish: (isConsumable) => client.finish(bought.purchaseToken, isConsumable),
  });

  const client = {
    connect: jest.fn(async () => {}),
    products: jest.fn(async (ids: readonly string[]) =>
      ids.flatMap((id): StoreProduct[] => {
        const displayPrice = prices.get(id);
        // An id without a price is left out: with a price for 'a' alone, asking for 'a' and 'b'
        // gives one product.
        return displayPrice ? [{ id, displayPrice, currency: 'USD', offers: [] }] : [];
      }),
    ),
    unfinishedPurchases: jest.fn(async () => [...held.values()].map(purchaseOf)),
    request: jest.fn<Promise<void>, Parameters<StoreClient['request']>>(async () => {}),
    finish: jest.fn(async (purchaseToken: string, _isConsumable: boolean) => {
      held.delete(purchaseToken);
    }),
    onPurchase(listener: (purchase: StorePurchase) => void) {
      purchaseListeners.add(listener);
      return () => void purchaseListeners.delete(listener);
    },
    onError(listener: (code: string) => void) {
      errorListeners.add(listener);
      return () => void errorListeners.delete(listener);
    },
  } satisfies StoreClient & Record<string, unknown>;

  return {
    client,
    held,
    prices,
    hold: (bought: Bought) => void held.set(bought.purchaseToken, bought),
    /** The user has paid, and the store tells it. */
    sell(bought: Bought): void {
      // Held before anyone is told, so a listener that finishes the purchase at once really
      // removes it.
      held.set(bought.purchaseToken, bought);
      for (const listener of [...purchaseListeners]) listener(purchaseOf(bought));
    },
    fail: (code: string) => [...errorListeners].forEach((listener) => listener(code)),
    // Counts both kinds, so zero means that everyone has unsubscribed.
    listeners: () => purchaseListeners.size + errorListeners.size,
  };
}

/** Absent until a test puts one in. */
export const fakeStore: { client: StoreClient | null } = { client: null };

export const loadStoreClient = (): StoreClient | null => fakeStore.client;
