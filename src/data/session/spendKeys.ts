import { clock } from '@/data/clock';
import { fieldsOf } from '@/data/http/jsonFields';
import { randomSymbols } from '@/data/random';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

/**
 * The gateway charges each user once for each idempotency key. So the key of a spend is kept with its user from before
 * the request until whoever asked has heard that the item is there, and sent again until then.
 */
const KEY_FORM = /^[A-Za-z0-9:_.-]{8,128}$/;
const KEY_START = 'rn:';

/** There is one guest on a phone. */
const GUEST = 'guest';
/** Somebody whom the gateway has not named yet. */
const UNNAMED = '?';
/** Somebody who has left before they were named. */
const GONE = '-';

const payerOf = (user: string): string => (user.startsWith('guest:') ? GUEST : user || UNNAMED);

/** What each key is for, after who pays. What is stored is a copy for the next start. */
let outstanding: Map<string, string> | undefined;

function outstandingSpends(): Map<string, string> {
  const stored = () =>
    Object.entries(fieldsOf(kvGetJson(KV_KEYS.gemsSpendKeys))).flatMap(([first, second]) => {
      // Earlier versions stored the item first, and nobody with it.
      const [key, item] = first.includes('/') ? [second, `${UNNAMED} ${first}`] : [first, second];
      const isSpend = typeof item === 'string' && typeof key === 'string' && KEY_FORM.test(key);
      return isSpend ? [[key, item] as const] : [];
    });
  return (outstanding ??= new Map(stored()));
}

const store = () => kvSetJson(KV_KEYS.gemsSpendKeys, Object.fromEntries(outstandingSpends()));

const itemOf = (user: string, lane: string, sku: string) => `${payerOf(user)} ${lane}/${sku}`;

function handOver(from: string, to: string): void {
  const handed = [...outstandingSpends()].filter(([, item]) => item.startsWith(`${from} `));
  for (const [key, item] of handed) outstandingSpends().set(key, to + item.slice(from.length));
  if (handed.length > 0) store();
}

/** An account takes over what the guest owned, and with it the spends that were never answered. */
export const inheritSpends = (user: string): void => handOver(GUEST, user || UNNAMED);

/** Whoever plays has been named. */
export const nameSpends = (user: string): void => handOver(UNNAMED, payerOf(user));

/** The key of an earlier try that nobody has heard the end of. */
export function outstandingSpendKey(lane: string, sku: string, user = ''): string | undefined {
  const wanted = itemOf(user, lane, sku);
  return [...outstandingSpends()].find(([, item]) => item === wanted)?.[0];
}

/** For somebody unnamed, who may be the one whose earlier try nobody has heard the end of. */
export const isSpendOfSomebody = (lane: string, sku: string): boolean =>
  [...outstandingSpends().values()].some(
    (item) => item.endsWith(` ${lane}/${sku}`) && item !== itemOf('', lane, sku),
  );

/** Undefined when a new key can't be kept: a repeated spend would be charged again. */
export function spendIdempotencyKey(lane: string, sku: string, user = ''): string | undefined {
  const known = outstandingSpendKey(lane, sku, user);
  if (known) return known;
  const key = `${KEY_START}${clock.now().toString(36)}:${randomSymbols(20)}`;
  outstandingSpends().set(key, itemOf(user, lane, sku));
  if (store()) return key;
  outstandingSpends().delete(key);
  return undefined;
}

/** By the key alone: its user may have become another one meanwhile. */
export function clearSpendIdempotencyKey(key: string): void {
  if (outstandingSpends().delete(key)) store();
}

// --- the phone's store

const PURCHASES = ['store', 'purchases'] as const;

/** What the store is to know a payer by who has no account, or none that is known yet: it comes along like the rest. */
export const storeBuyerKey = (user: string): string | undefined =>
  spendIdempotencyKey(...PURCHASES, user);

/** Undefined for what is no key of this install's. */
export const isPayerOfKey = (key: string, user: string): boolean | undefined =>
  outstandingSpends()
    .get(key)
    ?.startsWith(`${payerOf(user)} `);

/** It is named after no account, and no install but the one that made it knows its payer. */
export const isBuyerKey = (name: string): boolean => name.startsWith(KEY_START);

/** What the store knows by a player's own id, or by their key, is somebody else's from now on. */
export function passOnPurchases(from: string, to: string): void {
  const key = outstandingSpendKey(...PURCHASES, from);
  // What went on earlier stays where it is.
  const names = [key, outstandingSpends().has(from) ? undefined : from];
  for (const name of names) if (name) outstandingSpends().set(name, itemOf(to, ...PURCHASES));
  store();
}

/** Somebody leaves unnamed. Whoever comes next would be taken for them, and get what they have paid for. */
export function forgetUnnamedBuyer(): void {
  const unnamed = itemOf('', ...PURCHASES);
  const names = [...outstandingSpends()].flatMap(([name, item]) => (item === unnamed ? name : []));
  for (const name of names) {
    // A player's own id is theirs again.
    if (isBuyerKey(name)) outstandingSpends().set(name, itemOf(GONE, ...PURCHASES));
    else outstandingSpends().delete(name);
  }
  if (names.length > 0) store();
}
