import { fieldsOf } from '@/data/http/jsonFields';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

import { GUEST, isOwnKey, isPaidBy, makeKey, payerOf } from './payer';
import { isSameUser } from './sameUser';
import { EARLIER_ORDER } from './spendKeys';

/**
 * Whose the orders in the phone's store are. The store gives back the name that each was made under: the gateway's id of
 * an account or a player, or a key of this phone's for who has none yet. What is noted here is who stands behind the
 * keys, and behind players' ids once what they have paid for has gone on to an account.
 */
let buyers: Map<string, string> | undefined;

/** Earlier versions kept the orders among the spends, as an item of a game. */
function earlierBuyers(): [string, unknown][] {
  return Object.entries(fieldsOf(kvGetJson(KV_KEYS.gemsSpendKeys))).flatMap(([name, item]) =>
    typeof item === 'string' && item.endsWith(EARLIER_ORDER)
      ? [[name, item.slice(0, -EARLIER_ORDER.length)]]
      : [],
  );
}

function buyersByName(): Map<string, string> {
  if (buyers) return buyers;
  const stored = kvGetJson(KV_KEYS.gemsOrders);
  const entries = stored === undefined ? earlierBuyers() : Object.entries(fieldsOf(stored));
  return (buyers = new Map(
    entries.filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  ));
}

const store = () => kvSetJson(KV_KEYS.gemsOrders, Object.fromEntries(buyersByName()));

const namesOf = (buyer: string): string[] =>
  [...buyersByName()].flatMap(([name, one]) => (isSameUser(one, buyer) ? [name] : []));

function handOver(names: readonly string[], to: string): void {
  for (const name of names) buyersByName().set(name, payerOf(to));
  if (names.length > 0) store();
}

/** An account takes over what the guest has ordered. */
export const inheritOrders = (user: string): void => handOver(namesOf(GUEST), user);

/** What a player has ordered is somebody else's from now on. What went on earlier stays where it is. */
export const passOnOrders = (player: string, to: string): void =>
  handOver([...(buyersByName().has(player) ? [] : [player]), ...namesOf(player)], to);

/** Of an order under this name. "unknown" is a name that nothing was noted of. */
export function whoseOrder(name: string, user: string): 'own' | 'other' | 'unknown' {
  const buyer = buyersByName().get(name);
  if (buyer === undefined) return 'unknown';
  return isPaidBy(buyer, user) ? 'own' : 'other';
}

/** A key for the user's orders; undefined when it can't be kept, and nobody could tell later whose they are. */
export function buyerKeyOf(user: string): string | undefined {
  const known = namesOf(payerOf(user)).find(isOwnKey);
  if (known) return known;
  const key = makeKey();
  buyersByName().set(key, payerOf(user));
  if (store()) return key;
  buyersByName().delete(key);
  return undefined;
}
