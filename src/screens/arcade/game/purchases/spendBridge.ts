/*
 * Translates between a game's page and the app's sale of items for gems. A page's message becomes
 * a checked call or nothing, and a checked call goes to the desk with a way to answer, or opens
 * the store. In the other direction, results and wallets are cut down to what a page is told and
 * wrapped in scripts for window.__IAP__. That object is there only once the script of
 * buildSpendInject has run; it remembers the last wallet for listeners that come late.
 */
import type { SpendFailure, SpendResult } from '@/data/gems/spend';
import { fieldsOf } from '@/data/http/jsonFields';
import type { ArcadeTextKey } from '@/data/locale/arcadeCatalog';

import { TEXT_OF_JS } from '@/screens/arcade/game/bridge/pageArguments';
import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { answerScript, installScript } from '@/screens/arcade/game/bridge/pageScript';

/** A game page sells its items for gems, and hears of the wallet. */
export const SPEND_TAG = 'talvo.arcade.iap.v1';

/**
 * Also the limit of a struck price, so an item at exactly 100,000 cannot have one.
 */
const MAX_PRICE = 100_000;
const MAX_TITLE_LENGTH = 64;
const MAX_ITEMS = 3;
const MAX_QTY = 1_000_000_000;
/**
 * One letter and up to 31 more characters, 32 in all. Icon names follow the same rule, so "coin"
 * passes and "1up" does not.
 */
const SKU = /^[a-z][a-z0-9_-]{0,31}$/;

/** What a page may sell without telling a price. The names are keys of arcade messages. */
export const DEFAULT_SKUS: Readonly<Record<string, { price: number; nameKey: ArcadeTextKey }>> = {
  continue: { price: 50, nameKey: 'arcade.iap.sku.continue' },
  booster: { price: 30, nameKey: 'arcade.iap.sku.booster' },
};

export type SpendItem = { icon: string; qty: number };

export type SpendCall = {
  op: 'offer' | 'purchase' | 'wallet' | 'openstore';
  /** Empty for "wallet" and "openstore". */
  sku: string;
  price?: number;
  title?: string;
  /** The struck price, always above `price`. */
  origPrice?: number;
  items?: readonly SpendItem[];
};

export type SpendRequest = SpendCall & {
  /** Runs a script in the page that asked. False when the page is gone. */
  answer: (script: string) => boolean;
};

export type SpendDelivery =
  | {
      sku: string;
      ok: true;
      balance: number;
      entitlement: Readonly<Record<string, unknown>> | null;
    }
  | { sku: string; ok: false; balance: number; reason: ToldReason };

/**
 * Leaves out "storage", so a failure has to go through toldReason before it fits a delivery.
 */
type ToldReason = 'cancelled' | Exclude<SpendFailure, 'storage'>;

export type WalletPayload = { gems: number; inv: Record<string, number>; synced: boolean };

// --- what a page asks

const isWhole = (value: unknown, min: number, max: number): value is number =>
  typeof value === 'number' && Number.isInteger(value) && value >= min && value <= max;

const isSku = (value: unknown): value is string => typeof value === 'string' && SKU.test(value);

function parsePrice(value: unknown): number | undefined {
  // The range is checked before rounding: 49.5 becomes 50, but 100,000.4 is refused although it
  // would round to the limit. NaN fails both comparisons, and 0 is a valid price.
  const isPrice = typeof value === 'number' && value >= 0 && value <= MAX_PRICE;
  return isPrice ? Math.round(value) : undefined;
}

function parseItems(value: unknown): SpendItem[] | null {
  if (!Array.isArray(value) || value.length < 1 || value.length > MAX_ITEMS) return null;
  const items = value.flatMap((item: unknown) => {
    const { icon, qty } = fieldsOf(item);
    return isSku(icon) && isWhole(qty, 1, MAX_QTY) ? [{ icon, qty }] : [];
  });
  // Bad items were dropped above, so a shorter list means that at least one was wrong. Two good
  // items out of three refuse the whole list.
  return items.length === value.length ? items : null;
}

export function parseSpendCall(message: PageMessage): SpendCall | null {
  // A message that is not for this bridge leaves no fields, so op is undefined and the call ends
  // as null below.
  const fields = ownFields(message, SPEND_TAG) ?? {};
  const { op, sku, title, items: itemsTold, orig_price: origPrice } = fields;
  // Must come before the check of the sku: these two need none, and whatever the page sent as one
  // is replaced by an empty text.
  if (op === 'wallet' || op === 'openstore') return { op, sku: '' };
  if ((op !== 'offer' && op !== 'purchase') || !isSku(sku)) return null;

  const call: SpendCall = { op, sku };
  // A missing or wrong price does not refuse the call, which goes on without one.
  const price = parsePrice(fields.price);
  if (price !== undefined) call.price = price;
  // Without a title, the item goes by its known name.
  const hasTitle = typeof title === 'string' && title.trim() !== '';
  // A title of more than 64 characters is left out, not cut. One that is kept keeps its outer
  // spaces.
  if (hasTitle && title.length <= MAX_TITLE_LENGTH) call.title = title;
  // A wrong struck price or a wrong content would be a false promise, so these refuse the call.
  if (origPrice !== undefined) {
    // Compared with the rounded price: 49.5 counts as 50, so the struck price must be a whole
    // number from 51 up. It is not rounded itself, so 60.5 refuses the call, and so does null.
    if (price === undefined || !isWhole(origPrice, price + 1, MAX_PRICE)) return null;
    call.origPrice = origPrice;
  }
  // Leaving the items out is fine, but null or an empty list counts as told and refuses the call.
  if (itemsTold !== undefined) {
    const items = parseItems(itemsTold);
    if (!items) return null;
    call.items = items;
  }
  return call;
}

export function handleSpendMessage(
  message: PageMessage,
  host: {
    spends: { receive(request: SpendRequest): void };
    answer: (script: string) => boolean;
    openStore: () => void;
  },
): void {
  const call = parseSpendCall(message);
  // Offers, purchases and wallet calls go to the desk, each with the page's own way to be
  // answered. A refused call ends here without an answer to the page.
  if (call?.op === 'openstore') host.openStore();
  else if (call) host.spends.receive({ ...call, answer: host.answer });
}

// --- what the page hears

/** Pages know nothing of the phone's storage. */
export const toldReason = (reason: 'cancelled' | SpendFailure): ToldReason =>
  reason === 'storage' ? 'service' : reason;

/** How a finished spend is told to the page, whether or not its sheet is still open. */
export const deliveryOf = (sku: string, result: SpendResult): SpendDelivery =>
  result.ok
    ? { sku, ok: true, balance: result.balance, entitlement: result.entitlement }
    : { sku, ok: false, balance: result.balance, reason: toldReason(result.reason) };

export function walletPayload(wallet: {
  gems: number;
  synced: boolean;
  inv?: Readonly<Record<string, unknown>>;
}): WalletPayload {
  // Only positive numbers count as owned: { crown: 2, bomb: 0 } becomes { crown: 2 }, and a value
  // of another type is skipped.
  const owned = Object.entries(wallet.inv ?? {}).filter(
    (entry): entry is [string, number] => typeof entry[1] === 'number' && entry[1] > 0,
  );
  // Before the first sync the gems are told as 0, so a page needs the synced flag to tell an
  // unknown balance from an empty one. The owned items are passed on in both cases.
  return {
    gems: wallet.synced ? wallet.gems : 0,
    inv: Object.fromEntries(owned),
    synced: wallet.synced,
  };
}

/**
 * The page's _deliver gets the bare delivery. The second form carries the same fields with tag and
 * op, so a page that hears different answers in one function can tell them apart.
 */
export const deliveryJs = (delivery: SpendDelivery): string =>
  answerScript('window.__IAP__', '_deliver', [delivery], {
    tag: SPEND_TAG,
    op: 'deliver',
    ...delivery,
  });

export const walletJs = (wallet: WalletPayload): string =>
  answerScript('window.__IAP__', '_wallet', [wallet], { tag: SPEND_TAG, op: 'wallet', ...wallet });

/**
 * The script's sell function copies the price and title only when their types are right, and
 * passes on no other option. In _wallet, lastWallet is set before the listeners run, so a listener
 * added during that round is also called at once. TalvoMetaKit is looked up at each delivery, so
 * it may appear after this script, and an error it throws is swallowed. The helpers post, tell,
 * callEach and fire are defined outside this text, so they cannot be renamed here alone.
 */
export const buildSpendInject = (): string =>
  installScript(
    'window.__IAP__',
    '[IAP] ',
    `${TEXT_OF_JS}
var onDeliver=[],onWallet=[],lastWallet=null;
function sell(op){return function(sku,options){
  var message={tag:'${SPEND_TAG}',op:op,sku:textOf(sku)};
  if(options&&typeof options.price==='number')message.price=options.price;
  if(options&&typeof options.title==='string')message.title=options.title;
  post(message);
};}
window.__IAP__={
  offer:sell('offer'),
  purchase:sell('purchase'),
  wallet:function(){tell({tag:'${SPEND_TAG}',op:'wallet',sku:''});},
  openStore:function(){post({tag:'${SPEND_TAG}',op:'openstore',sku:''});},
  onDeliver:function(callback){if(typeof callback==='function')onDeliver.push(callback);},
  onWallet:function(callback){
    if(typeof callback!=='function')return;
    onWallet.push(callback);
    if(lastWallet)callEach([callback],lastWallet);
  },
  _wallet:function(wallet){
    lastWallet=wallet;
    callEach(onWallet,wallet);
    fire('talvo:iap:wallet',wallet);
  },
  _deliver:function(result){
    callEach(onDeliver,result);
    fire('talvo:iap:deliver',result);
    try{
      var kit=window.TalvoMetaKit;
      if(kit&&typeof kit.onIapDeliver==='function')kit.onIapDeliver(result);
    }catch(e){}
  }
};`,
  );
