import { useEffect, useState } from 'react';
import { Easing, ReduceMotion, useSharedValue, withTiming } from 'react-native-reanimated';

import { arcadeDuration, arcadeEase } from '@/ui/theme/arcadeConstants';

const COMING = {
  duration: arcadeDuration.base,
  easing: Easing.bezier(...arcadeEase.decelerate),
  // What is left of the motion then is a fade.
  reduceMotion: ReduceMotion.Never,
};
const GOING = {
  duration: arcadeDuration.baseOut,
  easing: Easing.bezier(...arcadeEase.accelerate),
  reduceMotion: ReduceMotion.Never,
};

/** The way in and out, from 0 (hidden) to 1. A sheet is present until it is out of sight. */
export function useSheetMotion(visible: boolean, still: boolean) {
  const progress = useSharedValue(0);
  const [present, setPresent] = useState(visible);
  if (visible && !present) setPresent(true);

  useEffect(() => {
    const leg = visible ? COMING : GOING;
    progress.set(withTiming(visible ? 1 : 0, still ? { ...leg, duration: 0 } : leg));
    if (visible) return;
    const timer = setTimeout(() => setPresent(false), leg.duration);
    return () => clearTimeout(timer);
  }, [visible, still, progress]);

  return { present: visible || (present && !still), progress };
}
