/*
 * Drives a shared value that runs from 1 to 0 and back while the caller asks for it and the app is
 * active.
 */
import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { useAppActive } from '../useAppActive';

/** Swings between 1 and 0; it rests at 1, also while nobody looks. */
export function usePulse(isOn: boolean, legMs: number): SharedValue<number> {
  const pulse = useSharedValue(1);
  const swings = useAppActive() && isOn;
  useEffect(() => {
    if (!swings) return;
    const leg = withTiming(0, { duration: legMs, easing: Easing.inOut(Easing.sin) });
    // Without end (-1), and with alternate legs reversed: a legMs of 800 makes a full swing of
    // 1600 ms.
    pulse.set(withRepeat(leg, -1, true));
    return () => {
      cancelAnimation(pulse);
      pulse.set(1);
    };
  }, [swings, legMs, pulse]);
  return pulse;
}
