import { fieldsOf } from '@/data/http/jsonFields';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

/**
 * What items really cost, as the gateway told when it charged for them. A page may name any price, and before a
 * first purchase nobody knows better.
 */
const MAX_ITEMS = 300;

const isPrice = (value: unknown): value is number =>
  Number.isSafeInteger(value) && Number(value) >= 0;

/** By game and item, the one charged for last at the end. What is stored is a copy for the next start. */
let prices: Map<string, number> | undefined;

function chargedPrices(): Map<string, number> {
  const stored = () =>
    Object.entries(fieldsOf(kvGetJson(KV_KEYS.gemsPrices))).filter(
      (entry): entry is [string, number] => isPrice(entry[1]),
    );
  return (prices ??= new Map(stored().slice(-MAX_ITEMS)));
}

export const chargedPrice = (lane: string, sku: string): number | undefined =>
  chargedPrices().get(`${lane}/${sku}`);

export function noteChargedPrice(lane: string, sku: string, price: number): void {
  const item = `${lane}/${sku}`;
  if (!isPrice(price)) return;
  const known = chargedPrices();
  known.delete(item);
  known.set(item, price);
  prices = new Map([...known].slice(-MAX_ITEMS));
  kvSetJson(KV_KEYS.gemsPrices, Object.fromEntries(prices));
}
