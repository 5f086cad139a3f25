/*
 * Loads the packs with their prices once for a mounted screen and joins them with the current
 * sale, which is kept outside React. The load state is local to the screen, while the sale is read
 * through a subscription, so a screen opened in the middle of a purchase picks it up. What the
 * screen shows as hint, buying and bought is worked out from that sale on each render.
 */
import { useEffect, useRef, useState, useSyncExternalStore } from 'react';

import type { GemsReturnTarget } from '@/data/gems/gemsReturnTarget';
import { gemsStoreAvailable, gemsStoreChannel } from '@/data/gems/gemsStore';
import { fetchGemsStorePacks, type GemsPack } from '@/data/gems/packs';
import { currentSale, noteSaleSeen, startSale, subscribeSale, type Sale } from '@/data/gems/sale';
import { gemsStoreProvider } from '@/data/gems/storeProvider';
import { track } from '@/data/telemetry/telemetry';

import { gemsPurchaseHintKey, mergeGemsRows, type GemsStoreRow } from './storeRules';

export type GemsStoreLoadState =
  | { kind: 'loading' }
  | { kind: 'unavailable'; cause: 'store' | 'packs' | 'store_unwired' }
  | { kind: 'ready'; rows: GemsStoreRow[] };

/** What was bought, and the balance with it where that is known. */
export type Bought = { gems: number; balance: number | null };

/**
 * The checks run in order and the first that fails names the cause, so no packs are fetched where
 * the store isn't available.
 */
async function loadStore(): Promise<GemsStoreLoadState> {
  if (!gemsStoreAvailable()) return { kind: 'unavailable', cause: 'store' };
  const answer = await fetchGemsStorePacks();
  if (answer.kind !== 'ok') return { kind: 'unavailable', cause: 'packs' };
  const store = gemsStoreProvider();
  if (!store.available()) return { kind: 'unavailable', cause: 'store_unwired' };
  const ids = answer.packs.map(({ productId }) => productId);
  try {
    // The prices are asked for side by side, and one rejected request makes the whole store
    // unavailable. An empty answer costs only that pack its price.
    const prices = await Promise.all(ids.map((id) => store.fetchDisplayPrice(id, ids, 'in-app')));
    // flatMap removes one level of array, so a found price leaves one pair for the Map and a
    // missing one leaves nothing.
    const known = prices.flatMap((price) =>
      price ? [[price.productId, price.displayPrice] as const] : [],
    );
    return { kind: 'ready', rows: mergeGemsRows(answer.packs, new Map(known)) };
  } catch {
    return { kind: 'unavailable', cause: 'store' };
  }
}

/** The packs on sale, and the one purchase at a time, which goes on when the screen is left. */
export function useGemsStore(source: string, returnTo?: GemsReturnTarget) {
  const [load, setLoad] = useState<GemsStoreLoadState>({ kind: 'loading' });
  const sale = useSyncExternalStore(subscribeSale, currentSale);
  // Holds the very sale whose result was closed. It is compared by identity, so a later sale with
  // an object of its own shows its result again.
  const [closed, setClosed] = useState<Sale | null>(null);
  // The effect runs with no dependencies, and the ref gives it the source of the first render.
  const openedFrom = useRef(source);

  useEffect(() => {
    track('gems_store_view', { source: openedFrom.current, channel: gemsStoreChannel() });
    void loadStore().then(setLoad);
    // As the effect's cleanup this runs when the screen goes away, not when the result first
    // appears.
    return noteSaleSeen;
  }, []);

  // A sale already seen gives neither hint nor bought, but buying below reads the sale itself. An
  // undefined balance means there is nothing to announce, while null is passed on as a purchase
  // with an unknown balance.
  const shown = sale?.isSeen ? null : sale;
  return {
    load,
    /** The product that is being bought. */
    buying: sale && !sale.outcome ? sale.pack.productId : null,
    hint: shown?.outcome ? gemsPurchaseHintKey(shown.outcome) : null,
    bought:
      shown?.balance === undefined || shown === closed
        ? null
        : { gems: shown.pack.gems, balance: shown.balance },
    closeBought: () => setClosed(sale),
    // The purchase is handed over as a function, so startSale decides whether and when it is
    // called.
    buy: (pack: GemsPack) =>
      startSale({ pack, returnTo }, () =>
        gemsStoreProvider().purchase(pack.productId, undefined, 'credit_pack'),
      ),
  };
}
