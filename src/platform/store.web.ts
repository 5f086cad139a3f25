import { nextOutcome } from './localWorld';
import type { StoreClient, StoreProduct, StorePurchase } from './store';

/**
 * A browser has no store, so this one plays it for the local world: nobody pays, and the world says how
 * each purchase ends. What was bought outlives the page until it is finished, as it does on a phone.
 */
type Held = { productId: string; purchaseToken: string; isPending: boolean; accountId?: string };

const PRICES = new Map([
  ['vzk_gems_100', 0.99],
  ['vzk_gems_500', 4.49],
  ['vzk_gems_1000', 7.99],
]);

const SHELF = 'dev.store.purchases';
const LATE_MS = 80_000;

const readShelf = (): Held[] => JSON.parse(localStorage.getItem(SHELF) ?? '[]');
const writeShelf = (held: Held[]) => localStorage.setItem(SHELF, JSON.stringify(held));

/** The phone's store shows its own dialog, and the app is in the background as long as it is there. */
function coverApp(isCovered: boolean): void {
  if (isCovered) {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', configurable: true });
  } else {
    Reflect.deleteProperty(document, 'visibilityState');
  }
  document.dispatchEvent(new Event('visibilitychange'));
}

export function loadStoreClient(): StoreClient | null {
  // What was pending has been paid by the next start.
  writeShelf(readShelf().map((held) => ({ ...held, isPending: false })));
  const purchaseListeners = new Set<(purchase: StorePurchase) => void>();
  const errorListeners = new Set<(code: string) => void>();
  const unreported = new Set<string>();

  const purchaseOf = (held: Held): StorePurchase => ({
    ...held,
    finish: async () =>
      writeShelf(readShelf().filter((one) => one.purchaseToken !== held.purchaseToken)),
  });
  function report(held: Held): void {
    unreported.delete(held.purchaseToken);
    for (const listener of [...purchaseListeners]) listener(purchaseOf(held));
  }
  const fail = (code: string) => [...errorListeners].forEach((listener) => listener(code));

  return {
    connect: async () => {},
    products: async (ids) =>
      ids.flatMap((id): StoreProduct[] => {
        const price = PRICES.get(id);
        if (price === undefined) return [];
        const displayPrice = price.toLocaleString(undefined, {
          style: 'currency',
          currency: 'USD',
        });
        return [{ id, displayPrice, currency: 'USD', offers: [] }];
      }),
    unfinishedPurchases: async () =>
      readShelf()
        .filter(({ purchaseToken }) => !unreported.has(purchaseToken))
        .map(purchaseOf),
    async request({ productId, accountId }) {
      if (readShelf().some((one) => one.productId === productId && !one.isPending)) {
        return fail('already-owned');
      }
      coverApp(true);
      const outcome = await nextOutcome('store').catch(() => 'error');
      const isSold = outcome !== 'cancelled' && outcome !== 'error';
      const isTold = outcome !== 'late' && outcome !== 'unreported';
      const others = readShelf();
      // An order that waits for its payment is paid now.
      const waiting = others.findIndex((one) => one.isPending && one.productId === productId);
      const [order] = isSold && waiting >= 0 ? others.splice(waiting, 1) : [];
      const held = {
        productId,
        purchaseToken: order?.purchaseToken ?? `dev.${globalThis.crypto.randomUUID()}`,
        isPending: outcome === 'pending',
        accountId: order ? order.accountId : accountId,
      };
      if (isSold) writeShelf([...others, held]);
      if (!isTold) unreported.add(held.purchaseToken);
      // Whoever looks into the list on coming back finds the purchase before the store has told of it.
      coverApp(false);
      if (!isSold) fail(outcome === 'cancelled' ? 'user-cancelled' : 'item-unavailable');
      else if (isTold) setTimeout(report, 0, held);
      else if (outcome === 'late') setTimeout(report, LATE_MS, held);
    },
    onPurchase(listener) {
      purchaseListeners.add(listener);
      return () => void purchaseListeners.delete(listener);
    },
    onError(listener) {
      errorListeners.add(listener);
      return () => void errorListeners.delete(listener);
    },
  };
}
