/*
 * Holds the rules for a work that is shown, hidden for a while and then given up. Each step takes
 * the present value and returns the next, so the owner has to store the result. The play number
 * only ever grows, and it alone tells whether a page goes on or starts afresh.
 */
import { ageMs, clock } from '@/data/clock';

/** What an owner wants its stage to show. Immutable: every step gives a new value or the same one. */
export type KeepAliveWork = {
  url: string | null;
  orientation: FeedOrientation;
  /** To be played, rather than kept for later. */
  visible: boolean;
  /** A new value is a new play. */
  mountKey: number;
  /**
   * When it was hidden; null while it is shown or there is none.
   */
  parkedAt: number | null;
};

type FeedOrientation = 'portrait' | 'landscape' | 'auto';

export const KEEP_ALIVE_TTL_MS = 600_000;
export const KEEP_ALIVE_BACKGROUND_GRACE_MS = 60_000;
/** @uncalled */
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
  // Coming back to the same address keeps the number, even with another orientation. After a drop
  // the address is null, so the same one counts as new.
  const mountKey = url === work.url ? work.mountKey : work.mountKey + 1;
  return { url, orientation, visible: true, mountKey, parkedAt: null };
}

export const dropWork = (work: KeepAliveWork): KeepAliveWork =>
  work.url === null ? work : { ...idleKeepAlive, mountKey: work.mountKey + 1 };

/**
 * Hiding it once more sets the time anew, and the wait starts over.
 */
export const hideWork = (work: KeepAliveWork, parkedAt = clock.now()): KeepAliveWork =>
  work.url === null ? work : { ...work, visible: false, parkedAt };

export const resumable = (work: KeepAliveWork): boolean => work.url !== null && !work.visible;

/**
 * Gives back the very same value when nothing is due, so a caller can compare by identity. Either
 * limit is enough: ten minutes hidden, or a minute with the app away.
 */
export function reapKeepAlive(
  work: KeepAliveWork,
  now: number,
  { appHiddenSinceMs }: { appHiddenSinceMs?: number } = {},
): KeepAliveWork {
  if (!resumable(work) || work.parkedAt === null) return work;
  const isOld = ageMs(work.parkedAt, now) >= KEEP_ALIVE_TTL_MS;
  const wasAway =
    appHiddenSinceMs !== undefined &&
    ageMs(appHiddenSinceMs, now) >= KEEP_ALIVE_BACKGROUND_GRACE_MS;
  return isOld || wasAway ? dropWork(work) : work;
}

export const normalizeFeedOrientation = (value: unknown): FeedOrientation =>
  value === 'portrait' || value === 'landscape' ? value : 'auto';

/** @uncalled */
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
