import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { arcadeDuration, arcadeEase } from '@/ui/theme/arcadeConstants';

import { useIsStill } from './ReduceMotion';

const ARRIVING = {
  duration: arcadeDuration.base,
  easing: Easing.bezier(...arcadeEase.decelerate),
};

/** Nobody aims at something new this fast: it is the second tap of two on what was there before. */
const DEAF_MS = 200;

type ArrivingViewProps = {
  /** Comes without a movement. */
  still: boolean;
  /** No other screen lies over it. */
  inFront: boolean;
  children: ReactNode;
};

/**
 * A view that takes another's place settles from slightly large. It covers the screen from its first
 * frame on: a fade would let the dark ground flash up between two bright pictures.
 */
export function ArrivingView({ still, inFront, children }: ArrivingViewProps) {
  const reduceMotion = useIsStill();
  const scale = useSharedValue(still || reduceMotion ? 1 : 1.04);
  useEffect(() => scale.set(withTiming(1, ARRIVING)), [scale]);
  const [hears, setHears] = useState(false);
  useEffect(() => {
    if (!inFront) return;
    const timer = setTimeout(() => setHears(true), DEAF_MS);
    return () => {
      clearTimeout(timer);
      setHears(false);
    };
  }, [inFront]);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
  return (
    <Animated.View pointerEvents={hears ? 'box-none' : 'none'} style={[styles.fill, style]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
