import { BRAND_ID } from '@/data/build/brand.gen';
import { clock } from '@/data/clock';

/** What an owner wants its stage to show. Immutable: every step gives a new value or the same one. */
export type KeepAliveWork = {
  url: string | null;
  orientation: FeedOrientation;
  /** To be played, rather than kept for later. */
  visible: boolean;
  /** A new value is a new play. */
  mountKey: number;
  parkedAt: number | null;
};

type FeedOrientation = 'portrait' | 'landscape' | 'auto';

export const KEEP_ALIVE_TTL_MS = 600_000;
export const KEEP_ALIVE_BACKGROUND_GRACE_MS = 60_000;
export const KEEP_ALIVE_MAX_PARKED = 1;
export const DEFAULT_FEED_ORIENTATION: FeedOrientation = 'auto';

export const idleKeepAlive: KeepAliveWork = {
  url: null,
  orientation: DEFAULT_FEED_ORIENTATION,
  visible: false,
  mountKey: 0,
  parkedAt: null,
};

export function openWork(
  work: KeepAliveWork,
  url: string,
  orientation = DEFAULT_FEED_ORIENTATION,
): KeepAliveWork {
  const mountKey = url === work.url ? work.mountKey : work.mountKey + 1;
  return { url, orientation, visible: true, mountKey, parkedAt: null };
}

export const dropWork = (work: KeepAliveWork): KeepAliveWork =>
  work.url === null ? work : { ...idleKeepAlive, mountKey: work.mountKey + 1 };

export const hideWork = (work: KeepAliveWork, parkedAt = clock.now()): KeepAliveWork =>
  work.url === null ? work : { ...work, visible: false, parkedAt };

export const resumable = (work: KeepAliveWork): boolean => work.url !== null && !work.visible;

export function reapKeepAlive(
  work: KeepAliveWork,
  now: number,
  { appHiddenSinceMs }: { appHiddenSinceMs?: number } = {},
): KeepAliveWork {
  if (!resumable(work) || work.parkedAt === null) return work;
  const isOld = now - work.parkedAt >= KEEP_ALIVE_TTL_MS;
  const wasAway =
    appHiddenSinceMs !== undefined && now - appHiddenSinceMs >= KEEP_ALIVE_BACKGROUND_GRACE_MS;
  return isOld || wasAway ? dropWork(work) : work;
}

export const normalizeFeedOrientation = (value: unknown): FeedOrientation =>
  value === 'portrait' || value === 'landscape' ? value : 'auto';

export function stageOrientationOf(stage: {
  isGame: boolean;
  fullscreen: boolean;
  visible: boolean;
  orientation: unknown;
}): 'default' | 'portrait' | 'landscape' {
  if (!stage.isGame || !stage.fullscreen || !stage.visible) return 'default';
  const orientation = normalizeFeedOrientation(stage.orientation);
  return orientation === 'auto' ? 'default' : orientation;
}

// --- the pages that one stage keeps

/** Whether a game that was switched away from stays loaded, out of sight. */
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
    .filter(({ parkedAt }) => parkedAt === null || now - parkedAt <= KEEP_PARKED_TTL_MS)
    .map((entry) => ({ ...entry, parkedAt: entry.parkedAt ?? now }));
  const kept = others.slice(Math.max(0, others.length - max));
  return { list: [...kept, cur], cur, reused: found !== undefined };
}
