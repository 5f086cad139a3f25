import { BRAND_ID } from '@/data/build/brand.gen';
import { ageMs } from '@/data/clock';

/** The pages that one stage keeps: whether a game that was switched away from stays loaded, out of sight. */
export const KEEP_SWITCH = BRAND_ID === 'vzk';
export const KEEP_PARKED_TTL_MS = 600_000;
export const KEEP_BG_GRACE_MS = 60_000;
export const KEEP_PARKED_MAX = 1;

export type PoolEntry = Readonly<{
  /** Rises with every new page and gives the drawing order, which must never change. */
  id: number;
  pkey: string;
  /** The address that the page was opened with. */
  url: string;
  parkedAt: number | null;
  /** A page that broke is not worth coming back to. */
  failed: boolean;
}>;

const LANDING_PARAMETER = /^(lsid|lt0|lst)=/;

/** The address without what differs from one landing to the next. */
export function poolKeyOf(url: string): string {
  const [address = ''] = url.split('#', 1);
  const queryAt = address.indexOf('?');
  if (queryAt < 0) return address;
  const query = address
    .slice(queryAt + 1)
    .split('&')
    .filter((part) => part !== '' && !LANDING_PARAMETER.test(part))
    .join('&');
  return address.slice(0, queryAt) + (query && `?${query}`);
}

const gameOf = (pkey: string): string => pkey.split('?', 1).join('');

/** Makes the page of the address the current one, which is the last of the list, and parks the others. */
export function poolTransition(
  list: readonly PoolEntry[],
  url: string,
  fresh: boolean,
  nextId: () => number,
  now: number,
  max = KEEP_PARKED_MAX,
): { list: PoolEntry[]; cur: PoolEntry; reused: boolean } {
  const pkey = poolKeyOf(url);
  const found = fresh ? undefined : list.find((entry) => entry.pkey === pkey && !entry.failed);
  const cur = found
    ? { ...found, parkedAt: null }
    : { id: nextId(), pkey, url, parkedAt: null, failed: false };
  const others = list
    // Another address of the same game goes, too: a game never runs twice.
    .filter((entry) => gameOf(entry.pkey) !== gameOf(pkey) && !entry.failed)
    .filter(({ parkedAt }) => parkedAt === null || ageMs(parkedAt, now) <= KEEP_PARKED_TTL_MS)
    .map((entry) => ({ ...entry, parkedAt: entry.parkedAt ?? now }));
  const kept = others.slice(Math.max(0, others.length - max));
  return { list: [...kept, cur], cur, reused: found !== undefined };
}
