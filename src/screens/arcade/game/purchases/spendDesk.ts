import { chargedPrice } from '@/data/gems/chargedPrices';
import { canSpendGems } from '@/data/gems/gemsAccess';
import { takeGemsReturnTo } from '@/data/gems/gemsReturnTarget';
import { isSaleRunning, onceSaleChanges } from '@/data/gems/sale';
import { spendOnSku, type SpendFailure, type SpendResult } from '@/data/gems/spend';
import { refreshWallet, walletSnapshot } from '@/data/gems/wallet';
import type { Wallet } from '@/data/session/walletRecord';
import { createSignal } from '@/data/signals/signal';
import { track } from '@/data/telemetry/telemetry';
import { makeInsistenceLimit } from '@/screens/arcade/game/bridge/insistence';
import { makeRequestLimit } from '@/screens/arcade/game/bridge/requestLimit';

import {
  DEFAULT_SKUS,
  deliveryJs,
  deliveryOf,
  toldReason,
  walletJs,
  walletPayload,
  type SpendDelivery,
  type SpendRequest,
} from './spendBridge';

/** What the spend sheet shows. */
type SpendView = Readonly<{
  request: SpendRequest | null;
  /** Why the last spend for this request failed. */
  error: SpendFailure | null;
  /** A spend is under way. */
  busy: boolean;
  /** The last item that cost more than the sheet had said: only the gateway knows the price of a first one. */
  dearer: Readonly<{ charged: number; shown: number }> | null;
}>;

/** The wallet as the game's page may see it: another game's items are not for it. */
export const walletScriptFor = (gameKey: string, wallet: Wallet): string =>
  walletJs(walletPayload(wallet.lane === gameKey ? wallet : { ...wallet, inv: {} }));

/**
 * The page's own price counts until the gateway has charged one, and again where only the charged one is more than the
 * player has: the item may have become cheaper, and nobody but the gateway can tell.
 */
function priceOf(gameKey: string, { sku, price }: SpendRequest): number | undefined {
  const offered =
    price ?? (Object.hasOwn(DEFAULT_SKUS, sku) ? DEFAULT_SKUS[sku]?.price : undefined);
  const charged = chargedPrice(gameKey, sku) ?? offered;
  const { gems } = walletSnapshot();
  return offered !== undefined && offered <= gems && Number(charged) > gems ? offered : charged;
}

/** For who has too few gems for the page's own price, or went for more: what counts then is the price last charged. */
const atKnownPrice = (gameKey: string, request: SpendRequest): SpendRequest => ({
  ...request,
  price: chargedPrice(gameKey, request.sku) ?? request.price,
});

export type SpendDesk = ReturnType<typeof makeSpendDesk>;

/**
 * Sees every request of one game to spend gems through to its one answer, whatever the player does meanwhile. While
 * one waits for the player or the gateway, others are declined: what the player looks at never changes under the thumb.
 */
export function makeSpendDesk(gameKey: string) {
  let view: SpendView = { request: null, error: null, busy: false, dearer: null };
  let spending: SpendRequest | null = null;
  /** Set aside while the player buys gems or signs in. */
  let away: { request: SpendRequest; why: 'topUp' | 'signIn' } | null = null;
  /** What the page asked for last and was shown. It may ask for the same thing many times a second. */
  let shownWish = '';
  const takeWish = makeRequestLimit();
  const insistence = makeInsistenceLimit();
  const changes = createSignal();

  function update(change: Partial<SpendView>): void {
    view = { ...view, ...change };
    changes.emit();
  }

  const show = (request: SpendRequest | null) => update({ request, error: null });

  const answer = (request: SpendRequest, delivery: SpendDelivery) =>
    request.answer(deliveryJs(delivery));

  function refuse(
    request: SpendRequest,
    reason: 'cancelled' | SpendFailure = 'cancelled',
    balance = walletSnapshot().gems,
  ): void {
    answer(request, { sku: request.sku, ok: false, balance, reason: toldReason(reason) });
  }

  function open(request: SpendRequest): void {
    show(request);
    void refreshWallet(gameKey);
  }

  /** False when the page that asked is gone. */
  function settle(request: SpendRequest, result: SpendResult): boolean {
    const isShown = view.request === request;
    if (!result.ok && isShown) {
      const isShort = result.reason === 'insufficient';
      update({
        request: isShort ? atKnownPrice(gameKey, request) : request,
        error: result.reason,
      });
      return true;
    }
    const isHeard = answer(request, deliveryOf(request.sku, result));
    const { sku, price: shown = 0 } = request;
    const charged = result.ok ? (result.priceGems ?? shown) : 0;
    if (charged > shown) update({ dearer: { charged, shown } });
    if (result.ok && isHeard) {
      const price = result.priceGems ?? request.price;
      const facts = { game: gameKey, sku, price, balance_after: result.balance };
      track('iap_success', { ...facts, owned: result.owned });
      track('gems_spend', facts);
    }
    if (isShown) show(null);
    return isHeard;
  }

  /** Takes the request out of the sheet, for a while. */
  function setAside(why: 'topUp' | 'signIn'): SpendRequest | null {
    const { request } = view;
    if (!request) return null;
    away = { request, why };
    show(null);
    return request;
  }

  function giveUpAway(): void {
    if (away) refuse(away.request, 'cancelled', away.why === 'signIn' ? 0 : undefined);
    away = null;
  }

  function cancel(): void {
    const { request, error } = view;
    if (request) insistence.noteDecline();
    // A spend that is under way can't be called back, and answers by itself.
    if (request && request !== spending) refuse(request, error ?? 'cancelled');
    show(null);
  }

  /** The player is back at the game. */
  function comeBack(): void {
    const bought = takeGemsReturnTo(gameKey);
    if (!away) return;
    if (away.why === 'topUp' && isSaleRunning()) {
      // The gems may be here in a moment.
      onceSaleChanges(comeBack);
      return;
    }
    const { request, why } = away;
    const canGoOn = why === 'topUp' ? bought?.sku === request.sku : canSpendGems();
    if (!canGoOn) {
      giveUpAway();
      return;
    }
    away = null;
    open(why === 'topUp' ? atKnownPrice(gameKey, request) : request);
  }

  return {
    view: (): SpendView => view,
    subscribe: changes.subscribe,

    /** What the page calls. */
    receive(call: SpendRequest): void {
      const { op, sku } = call;
      if (op === 'wallet') call.answer(walletScriptFor(gameKey, walletSnapshot()));
      const price = priceOf(gameKey, call);
      if ((op !== 'offer' && op !== 'purchase') || price === undefined) return;
      const request = { ...call, price };
      const pending = view.request ?? away?.request ?? spending;
      // JSON leaves the answering function out.
      const wish = JSON.stringify(call);
      if (op === 'purchase' && pending && wish === shownWish) return;
      if (!takeWish()) return;
      if (op === 'purchase' && (pending || !insistence.take())) {
        refuse(request);
        return;
      }
      const facts = { game: gameKey, sku, price, balance: walletSnapshot().gems };
      track(op === 'offer' ? 'iap_offer_view' : 'iap_click', facts);
      if (op === 'offer') return;
      shownWish = wish;
      open(request);
    },

    async confirm(): Promise<void> {
      const { request } = view;
      if (!request || spending) return;
      spending = request;
      update({ busy: true });
      await spendOnSku(gameKey, request.sku, (result) => {
        spending = null;
        update({ busy: false });
        return settle(request, result);
      });
    },

    cancel,
    setAside,

    comeBack,

    /** The player has left the game, or its page has died. */
    close(): void {
      giveUpAway();
      cancel();
    },
  };
}
