/*
 * Puts device calls for touch, screen wake and fullscreen into one result type, so that a page's
 * request gets an answer instead of a bare boolean. The touch path asks its switch first and
 * reaches the device only when that is on. Results describe whether the request was taken, not how
 * it ended.
 */
import { isTfInternal } from '@/data/games/catalogFlavour';
import { holdScreenOn, releaseScreen } from '@/platform/keepAwake';

import { impactTier, type HapticTier } from './haptics';
import { fullscreenStageState, requestFullscreenStage } from './fullscreenStage';

/** What the device does for a page, each with an answer that tells whether it did. */
export type NativeCapResult =
  | { done: true; via: 'native' }
  | { done: false; reason: 'failed'; detail: string }
  | { done: false; reason: 'disabled-by-kill-switch' };

const KEEP_AWAKE_TAG = 'artifact-player';

const done: NativeCapResult = { done: true, via: 'native' };
const failed = (detail: string): NativeCapResult => ({ done: false, reason: 'failed', detail });

export function firstPartyGameHaptic(style: HapticTier, enabled: boolean): NativeCapResult {
  if (!enabled) return { done: false, reason: 'disabled-by-kill-switch' };
  return impactTier(style) ? done : failed('haptics-unavailable');
}

/** @uncalled */
export const nativeHaptic = (style: HapticTier): NativeCapResult =>
  firstPartyGameHaptic(style, isTfInternal());

/**
 * Answers before the promise settles: a later rejection is swallowed and the result stays done.
 * Only an error thrown during the call itself gives failed, with its message as the detail.
 */
export function nativeKeepAwake(on: boolean): NativeCapResult {
  try {
    (on ? holdScreenOn : releaseScreen)(KEEP_AWAKE_TAG).catch(() => {});
    return done;
  } catch (error) {
    return failed(error instanceof Error ? error.message : String(error));
  }
}

/** @uncalled */
export const releaseKeepAwake = (): void => void nativeKeepAwake(false);

/** @uncalled */
export const nativeFullscreen = (on: boolean): NativeCapResult =>
  requestFullscreenStage(on).ok ? done : failed('no artifact stage registered');

/** @uncalled */
export const nativeFullscreenState = fullscreenStageState;
