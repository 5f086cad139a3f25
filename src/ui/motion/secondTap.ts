import { useLayoutEffect } from 'react';

import { clock } from '@/data/clock';

/**
 * Impatient thumbs tap twice. The second tap is not meant for what has come up under the thumb since the
 * first one, so the app's root ignores it.
 */
export const DOUBLE_TAP_MS = 400;
/** Longer than the beat in which a game is tapped. A tap that pays must come after such a rest. */
export const REST_MS = 700;
const SAME_PLACE = 40;

let lastTap = { x: 0, y: 0, at: -Infinity };
/** How long the thumb must have rested before it is heard; 0 while nothing is new. */
let restMs = 0;

/** Something else can be pressed from now on. */
export function noteNewView(neededMs = DOUBLE_TAP_MS): void {
  restMs = Math.max(restMs, neededMs);
}

/** Tells the same whenever `view` changes, and when its owner appears. */
export function useNewView(view: unknown): void {
  useLayoutEffect(() => noteNewView(), [view]);
}

/** For a button that pays: it doesn't appear, or come alive, under a thumb that is already tapping. */
export function usePayButton(isLive: boolean): void {
  useLayoutEffect(() => {
    if (isLive) noteNewView(REST_MS);
  }, [isLive]);
}

/** To be asked once at each touch. */
export function isSecondTap(x: number, y: number): boolean {
  const at = clock.monotonic();
  const isSoon = at - lastTap.at < restMs;
  const isThere = Math.hypot(x - lastTap.x, y - lastTap.y) < SAME_PLACE;
  lastTap = { x, y, at };
  // What is new stays so until the thumb has rested.
  if (!isSoon || !isThere) restMs = 0;
  return restMs > 0;
}
