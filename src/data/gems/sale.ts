import { createSignal } from '@/data/signals/signal';
import { currentSession, hasAccount } from '@/data/session/sessionStore';
import { track } from '@/data/telemetry/telemetry';

import { setGemsReturnTo, type GemsReturnTarget } from './gemsReturnTarget';
import { gemsStoreChannel } from './gemsStore';
import type { GemsPack } from './packs';
import { subscribePurchaseSuccess } from './purchaseFeed';
import type { StorePurchaseOutcome } from './purchaseFlow';
import { readGems, refreshWalletBalance } from './wallet';

/**
 * The purchase that the player makes in the gems store, or has made last. It goes on when that screen is
 * left. What is shown and counted, and whether a game offers its item again, follows from this record.
 */
export type Sale = Readonly<{
  pack: GemsPack;
  /** The item in a game that the gems are for. */
  returnTo?: GemsReturnTarget;
  /** Undefined while the purchase goes on. A failed one turns good when the gems arrive later. */
  outcome?: StorePurchaseOutcome;
  /** The balance with the gems, asked for once they are there; null when it is not known. */
  balance?: number | null;
  /** The player has read how it ended. */
  isSeen?: boolean;
}>;

let sale: Sale | null = null;
/** The gateway's id of its buyer, once that is known. */
let buyer = '';
let stopWaiting: () => void = () => {};
const changes = createSignal();

export const subscribeSale = changes.subscribe;
export const onceSaleChanges = changes.once;
export const currentSale = (): Sale | null => sale;
export const isSaleRunning = (): boolean => sale !== null && !sale.outcome;

function put(next: Sale): Sale {
  sale = next;
  changes.emit();
  return next;
}

const propsOf = ({ pack }: Sale) => ({
  product_id: pack.productId,
  gems: pack.gems,
  channel: gemsStoreChannel(),
});

async function noteGemsArrived({ pack, returnTo }: Sale): Promise<void> {
  stopWaiting();
  if (returnTo) setGemsReturnTo(returnTo);
  const credited = put({ pack, returnTo, outcome: { kind: 'ok', productId: pack.productId } });
  await refreshWalletBalance();
  const balance = readGems();
  const props = propsOf(credited);
  track('gems_purchase_ok', balance === null ? props : { ...props, balance_after: balance });
  if (sale === credited) put({ ...credited, balance });
}

/** Does nothing while another sale goes on. */
export async function startSale(
  order: Pick<Sale, 'pack' | 'returnTo'>,
  purchase: () => Promise<StorePurchaseOutcome>,
): Promise<void> {
  if (isSaleRunning()) return;
  buyer = currentSession().userId;
  const started = put(order);
  stopWaiting();
  // Also after the purchase itself has failed: the gateway may credit it minutes later.
  stopWaiting = subscribePurchaseSuccess((productId) => {
    if (productId === order.pack.productId) void noteGemsArrived(order);
  });
  track('gems_pack_click', propsOf(started));
  const outcome = await purchase();
  if (sale !== started || outcome.kind === 'ok') return;
  put({ ...started, outcome });
  track('gems_purchase_fail', { ...propsOf(started), reason: outcome.reason });
}

export function noteSaleSeen(): void {
  if (sale?.outcome) put({ ...sale, isSeen: true });
}

/** What one player has bought isn't told to the next. The gems come all the same. */
export function keepSaleToItsBuyer(): void {
  const { userId } = currentSession();
  if (hasAccount()) buyer ||= userId;
  if (!sale || (hasAccount() && (!userId || userId === buyer))) return;
  stopWaiting();
  sale = null;
  changes.emit();
}
