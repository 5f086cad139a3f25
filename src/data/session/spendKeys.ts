import { fieldsOf } from '@/data/http/jsonFields';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

import { ANYBODY, GUEST, isPaidBy, makeKey, payerOf } from './payer';

/**
 * The gateway charges each user once for each idempotency key. So the key of a spend is kept with its user from before
 * the request until whoever asked has heard that the item is there, and sent again until then.
 */
const KEY_FORM = /^[A-Za-z0-9:_.-]{8,128}$/;

/** Earlier versions kept the store's orders here, after players' ids too: they stay until they have a place of their own. */
export const EARLIER_ORDER = ' store/purchases';

/** What each key is for, after who pays. What is stored is a copy for the next start. */
let outstanding: Map<string, string> | undefined;

function outstandingSpends(): Map<string, string> {
  const stored = () =>
    Object.entries(fieldsOf(kvGetJson(KV_KEYS.gemsSpendKeys))).flatMap(([first, second]) => {
      if (typeof second === 'string' && second.endsWith(EARLIER_ORDER)) {
        return [[first, second] as const];
      }
      // Earlier versions stored the item first, and nobody with it.
      const [key, item] = first.includes('/') ? [second, `${ANYBODY} ${first}`] : [first, second];
      const isSpend = typeof item === 'string' && typeof key === 'string' && KEY_FORM.test(key);
      return isSpend ? [[key, item] as const] : [];
    });
  return (outstanding ??= new Map(stored()));
}

const store = () => kvSetJson(KV_KEYS.gemsSpendKeys, Object.fromEntries(outstandingSpends()));

/** An account takes over what the guest owned, and with it the spends that were never answered. */
export function inheritSpends(user: string): void {
  const ofGuest = [...outstandingSpends()].filter(([, item]) => item.startsWith(`${GUEST} `));
  for (const [key, item] of ofGuest) {
    outstandingSpends().set(key, payerOf(user) + item.slice(GUEST.length));
  }
  if (ofGuest.length > 0) store();
}

/** The keys of earlier tries that nobody has heard the end of, after who pays. */
const triesFor = (lane: string, sku: string): [payer: string, key: string][] =>
  [...outstandingSpends()].flatMap(([key, item]) => {
    const end = ` ${lane}/${sku}`;
    return item.endsWith(end) ? [[item.slice(0, -end.length), key]] : [];
  });

export const outstandingSpendKey = (lane: string, sku: string, user: string): string | undefined =>
  triesFor(lane, sku).find(([payer]) => isPaidBy(payer, user))?.[1];

/** Somebody unnamed may be the one whose earlier try nobody has heard the end of. */
export const isSpendOfSomebody = (lane: string, sku: string): boolean =>
  triesFor(lane, sku).length > 0;

/** Undefined when a new key can't be kept: a repeated spend would be charged again. */
export function spendIdempotencyKey(lane: string, sku: string, user: string): string | undefined {
  const known = outstandingSpendKey(lane, sku, user);
  if (known) return known;
  const key = makeKey();
  outstandingSpends().set(key, `${payerOf(user)} ${lane}/${sku}`);
  if (store()) return key;
  outstandingSpends().delete(key);
  return undefined;
}

/** By the key alone: its user may have become another one meanwhile. */
export function clearSpendIdempotencyKey(key: string): void {
  if (outstandingSpends().delete(key)) store();
}
