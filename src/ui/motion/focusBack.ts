import { useEffect } from 'react';
import type { GestureResponderEvent, HostInstance } from 'react-native';

import { focusOn } from '@/platform/screenReader';

/** The latest first. A row of a menu is gone when its page is left, but the menu's button is still there. */
let presses: readonly HostInstance[] = [];
const KEPT = 4;

export function notePress({ currentTarget: pressed }: GestureResponderEvent): void {
  if (typeof pressed === 'number') return;
  presses = [pressed, ...presses.filter((earlier) => earlier !== pressed)].slice(0, KEPT);
}

/**
 * For what leads away for a while: a page that another one covers, a field that opens a list. Keyboard and
 * screen reader then find themselves at the button that they left from, and not at the top of the page.
 */
export function useFocusBack(isAway: boolean): void {
  useEffect(() => {
    if (!isAway) return;
    const before = presses;
    return () => {
      const opener = before.find(({ isConnected }) => isConnected);
      if (opener) focusOn(opener);
    };
  }, [isAway]);
}
