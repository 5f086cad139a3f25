import type { ComponentProps, ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';

import { arcadeDuration } from '@/ui/theme/arcadeConstants';

import { notePress } from './focusBack';

type SpringPressableProps = Omit<
  ComponentProps<typeof Pressable>,
  'style' | 'children' | 'onPressIn' | 'onPressOut'
> & {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  pressedScale?: number;
  pressedOpacity?: number;
};

const AnimatedPressable = Animated.createAnimatedComponent(Pressable);
/** Lands with one small swing. */
const RELEASE = { mass: 0.6, damping: 14, stiffness: 320 };

/** A button that gives way under the finger and springs back. With reduced motion it changes at once. */
export function SpringPressable({
  style,
  pressedScale = 0.97,
  pressedOpacity = 1,
  onPress,
  ...button
}: SpringPressableProps) {
  const depth = useSharedValue(0);
  const pressStyle = useAnimatedStyle(() => ({
    opacity: 1 - Math.min(1, Math.max(0, depth.value)) * (1 - pressedOpacity),
    transform: [{ scale: 1 - depth.value * (1 - pressedScale) }],
  }));
  return (
    <AnimatedPressable
      accessibilityRole="button"
      {...button}
      onPress={(event) => {
        notePress(event);
        onPress?.(event);
      }}
      onPressIn={() => depth.set(withTiming(1, { duration: arcadeDuration.fast / 2 }))}
      onPressOut={() => depth.set(withSpring(0, RELEASE))}
      style={[style, pressStyle]}
    />
  );
}
