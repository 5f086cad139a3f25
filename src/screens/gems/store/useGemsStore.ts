import { useEffect, useRef, useState } from 'react';

import { setGemsReturnTo, type GemsReturnTarget } from '@/data/gems/gemsReturnTarget';
import { gemsStoreAvailable, gemsStoreChannel } from '@/data/gems/gemsStore';
import { fetchGemsStorePacks, type GemsPack } from '@/data/gems/packs';
import { subscribePurchaseSuccess } from '@/data/gems/purchaseFeed';
import { gemsStoreProvider } from '@/data/gems/storeProvider';
import { readGems, refreshWalletBalance } from '@/data/gems/wallet';
import { rejectSession } from '@/data/session/sessionRejected';
import { track } from '@/data/telemetry/telemetry';

import {
  gemsPurchaseHintKey,
  mergeGemsRows,
  type GemsStoreHint,
  type GemsStoreRow,
} from './storeRules';

export type GemsStoreLoadState =
  | { kind: 'loading' }
  | { kind: 'unavailable'; cause: 'store' | 'packs' | 'store_unwired' }
  | { kind: 'ready'; rows: GemsStoreRow[] };

/** What was bought, and the balance with it where that is known. */
export type Bought = { gems: number; balance: number | null };

async function loadStore(): Promise<GemsStoreLoadState> {
  if (!gemsStoreAvailable()) return { kind: 'unavailable', cause: 'store' };
  const answer = await fetchGemsStorePacks();
  if (answer.kind !== 'ok') return { kind: 'unavailable', cause: 'packs' };
  const store = gemsStoreProvider();
  if (!store.available()) return { kind: 'unavailable', cause: 'store_unwired' };
  const ids = answer.packs.map(({ productId }) => productId);
  try {
    const prices = await Promise.all(ids.map((id) => store.fetchDisplayPrice(id, ids, 'in-app')));
    const known = prices.flatMap((price) =>
      price ? [[price.productId, price.displayPrice] as const] : [],
    );
    return { kind: 'ready', rows: mergeGemsRows(answer.packs, new Map(known)) };
  } catch {
    return { kind: 'unavailable', cause: 'store' };
  }
}

type GemsStoreOptions = {
  source: string;
  returnTo?: GemsReturnTarget;
};

/** The packs on sale and the one purchase at a time, which goes on when the screen is left. */
export function useGemsStore({ source, returnTo }: GemsStoreOptions) {
  const [load, setLoad] = useState<GemsStoreLoadState>({ kind: 'loading' });
  const [hint, setHint] = useState<GemsStoreHint | null>(null);
  const [bought, setBought] = useState<Bought | null>(null);
  const [buying, setBuying] = useState<string | null>(null);
  const isBusy = useRef(false);
  const openedFrom = useRef(source);

  useEffect(() => {
    track('gems_store_view', { source: openedFrom.current, channel: gemsStoreChannel() });
    void loadStore().then(setLoad);
  }, []);
  // Gems that arrive later belie a hint that they have not.
  useEffect(() => subscribePurchaseSuccess(() => setHint(null)), []);

  async function buy({ productId, gems }: GemsPack): Promise<void> {
    if (isBusy.current) return;
    isBusy.current = true;
    const props = { product_id: productId, gems, channel: gemsStoreChannel() };
    track('gems_pack_click', props);
    setBuying(productId);
    setHint(null);
    const outcome = await gemsStoreProvider().purchase(productId, undefined, 'credit_pack');
    isBusy.current = false;
    setBuying(null);
    setHint(gemsPurchaseHintKey(outcome));
    if (outcome.kind === 'failed') {
      if (outcome.reason === 'signin_required') rejectSession();
      track('gems_purchase_fail', { ...props, reason: outcome.reason });
      return;
    }
    await refreshWalletBalance();
    const balance = readGems();
    track('gems_purchase_ok', balance === null ? props : { ...props, balance_after: balance });
    if (returnTo) setGemsReturnTo(returnTo);
    setBought({ gems, balance });
  }

  return { load, hint, buying, buy, bought, closeBought: () => setBought(null) };
}
