import { clock } from '@/data/clock';

/** What is known of the app's visibility: whether it is hidden, how often it was, and for how long. */
const atStart = {
  backgroundCount: 0,
  hidden: false,
  lastBackgroundAtMs: -1,
  hiddenTotalMs: 0,
  hiddenSinceMs: -1,
  rootMounts: 0,
};

let seen = { ...atStart };

/** Telemetry alone calls this, once for each entry into the background. */
export function noteBackgroundEnter(wallMs = clock.now(), monoMs = clock.monotonic()): void {
  seen.backgroundCount += 1;
  seen.hidden = true;
  seen.lastBackgroundAtMs = wallMs;
  if (seen.hiddenSinceMs < 0) seen.hiddenSinceMs = monoMs;
}

export function noteForegroundReturn(monoMs = clock.monotonic()): void {
  seen.hidden = false;
  seen.hiddenTotalMs += openSpanMs(monoMs);
  seen.hiddenSinceMs = -1;
}

const openSpanMs = (monoMs: number): number =>
  seen.hiddenSinceMs < 0 ? 0 : Math.max(0, monoMs - seen.hiddenSinceMs);

/** Monotonic time that stands still while the app is hidden. */
export const foregroundClockMs = (monoMs = clock.monotonic()): number =>
  monoMs - seen.hiddenTotalMs - openSpanMs(monoMs);

export const isAppHidden = (): boolean => seen.hidden;
export const backgroundEpoch = (): number => seen.backgroundCount;

/** @uncalled */
export const wentBackgroundSince = (epoch?: number): boolean =>
  epoch !== undefined && epoch !== seen.backgroundCount;

/** @uncalled */
export const backgroundEnteredSince = (timeMs: number): boolean =>
  seen.hidden || (seen.lastBackgroundAtMs >= 0 && seen.lastBackgroundAtMs >= timeMs);

/** @uncalled */
export function noteRootMount(): void {
  seen.rootMounts += 1;
}

/** @uncalled */
export const rootMountCount = (): number => seen.rootMounts;
export const isWarmRootMount = (): boolean => seen.rootMounts > 1;

export function resetBackgroundEpoch(): void {
  seen = { ...atStart };
}
