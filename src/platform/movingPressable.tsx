import { useState, type ComponentProps } from 'react';
import { Animated, Pressable, type StyleProp, type ViewStyle } from 'react-native';

export type MovingPressableProps = Omit<
  ComponentProps<typeof Pressable>,
  'style' | 'onPressIn' | 'onPressOut'
> & {
  style?: StyleProp<ViewStyle>;
  /** How it looks under the finger. */
  pressed: { scale: number; opacity: number };
  /** Until it looks so; null changes it at once, both ways. */
  pressMs: number | null;
};

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);
/** Lands with one small swing. */
const RELEASE = { mass: 0.6, damping: 14, stiffness: 320 };

/** Gives way under the finger and springs back. Most are never pressed, and are drawn without what moves them. */
export function MovingPressable({ style, pressed, pressMs, ...button }: MovingPressableProps) {
  const [depth] = useState(() => new Animated.Value(0));
  const [moves, setMoves] = useState(false);
  const from = (rest: number, end: number) =>
    depth.interpolate({ inputRange: [0, 1], outputRange: [rest, end] });
  const to = (toValue: number, duration: number) =>
    Animated.timing(depth, { toValue, duration, useNativeDriver: true });
  return (
    <AnimatedPressable
      {...button}
      onPressIn={() => {
        setMoves(true);
        to(1, pressMs ?? 0).start();
      }}
      onPressOut={() => {
        const back = Animated.spring(depth, { toValue: 0, useNativeDriver: true, ...RELEASE });
        (pressMs === null ? to(0, 0) : back).start();
      }}
      style={
        moves
          ? [
              style,
              {
                opacity: from(1, pressed.opacity),
                transform: [{ scale: from(1, pressed.scale) }],
              },
            ]
          : style
      }
    />
  );
}
