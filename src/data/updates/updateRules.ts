/*
 * Holds the decisions about updates as functions without state of their own: whether to look for
 * one, whether to apply it unasked and what to display. Callers pass in what is known, such as
 * times, counts and flags, and act on the result themselves. Manifests arrive as unknown values,
 * so they are read field by field through one guarded helper, and a missing or oddly shaped part
 * yields a plain negative answer.
 */
import { ageMs } from '@/data/clock';

/** When updates are looked for, shown and applied, as plain decisions. */
export const FOREGROUND_CHECK_MIN_INTERVAL_MS = 15 * 60 * 1000;

/**
 * The whole set of display states. 'none' means that there is nothing to show.
 */
export type HotState = 'none' | 'downloading' | 'ready' | 'failed';

/**
 * Tied together so that a reason is present exactly when the check is skipped. Testing check is
 * enough for TypeScript to narrow skip.
 */
type ForegroundCheck =
  { check: true; skip: null } | { check: false; skip: 'disabled' | 'throttled' };

/**
 * Decides whether coming to the foreground should trigger a check. With the default interval of
 * 900,000 ms, an age of 600,000 ms is throttled, while an age of exactly 900,000 ms goes ahead,
 * since the comparison is strict.
 */
export function decideForegroundCheck(
  now: number,
  lastCheckAt: number,
  enabled: boolean,
  minIntervalMs = FOREGROUND_CHECK_MIN_INTERVAL_MS,
): ForegroundCheck {
  // Tested first, so a disabled service is reported as 'disabled' even when the last check was a
  // moment ago.
  if (!enabled) return { check: false, skip: 'disabled' };
  if (ageMs(lastCheckAt, now) < minIntervalMs) return { check: false, skip: 'throttled' };
  return { check: true, skip: null };
}

/**
 * Reads one field of a value of unknown shape. Null, undefined and primitives give undefined
 * instead of throwing, which is why calls can be nested without a check in between.
 */
const fieldOf = (value: unknown, name: string): unknown =>
  typeof value === 'object' && value !== null ? Reflect.get(value, name) : undefined;

/**
 * Only the boolean true counts. A manifest that says "true" or 1, or has no extra part, is not
 * critical.
 */
export const isCriticalManifest = (manifest: unknown): boolean =>
  fieldOf(fieldOf(manifest, 'extra'), 'critical') === true;

/** Where the manifest's code bundle is downloaded from. */
export function launchAssetUrlOf(manifest: unknown): string | null {
  // A missing launchAsset, an address that isn't text and an empty address all end as null, so
  // callers have one case to test for.
  const url = fieldOf(fieldOf(manifest, 'launchAsset'), 'url');
  return typeof url === 'string' && url ? url : null;
}

/**
 * Allows a restart without asking. All three conditions must hold: the update is pending, it is
 * marked critical and nothing is busy. A busyCount of 1 is enough to hold it back.
 */
export const shouldAutoApply = (update: {
  pending: boolean;
  critical: boolean;
  busyCount: number;
}): boolean => update.pending && update.critical && update.busyCount <= 0;

/**
 * No stored keys at boot is taken as the sign of a fresh install. A single key makes it false.
 */
export const isFreshInstallFirstLaunch = (bootKeyCount: number): boolean => bootKeyCount === 0;

/**
 * Hides each state, 'failed' included, during the first launch of a fresh install. This affects
 * display only; the real state is passed through unchanged otherwise.
 */
export const displayHotState = (real: HotState, freshInstallFirstLaunch: boolean): HotState =>
  freshInstallFirstLaunch ? 'none' : real;
