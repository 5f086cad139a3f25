import { useLayoutEffect } from 'react';

import { clock } from '@/data/clock';

/**
 * Impatient thumbs tap twice. The second tap is not meant for what has come up under the thumb since the
 * first one, so the app's root ignores it.
 */
export const DOUBLE_TAP_MS = 400;
const SAME_PLACE = 40;

let lastTap = { x: 0, y: 0, at: -Infinity };
let isNewView = false;

/** Something else can be pressed from now on. */
export function noteNewView(): void {
  isNewView = true;
}

/** Tells the same whenever `view` changes, and when its owner appears. */
export function useNewView(view: unknown): void {
  useLayoutEffect(noteNewView, [view]);
}

/** To be asked once at each touch. */
export function isSecondTap(x: number, y: number): boolean {
  const at = clock.monotonic();
  const isSoon = at - lastTap.at < DOUBLE_TAP_MS;
  const isThere = Math.hypot(x - lastTap.x, y - lastTap.y) < SAME_PLACE;
  lastTap = { x, y, at };
  // What is new stays so until the thumb has rested.
  isNewView &&= isSoon && isThere;
  return isNewView;
}
