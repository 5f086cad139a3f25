/*
 * Leaves the movement to CSS transitions, timed by the state that is being entered: pressing takes
 * pressMs and eases out, letting go takes RELEASE_MS on the spring curve. A null pressMs makes
 * both immediate.
 */
import { Pressable, type ViewStyle } from 'react-native';

import type { MovingPressableProps } from './movingPressable';

/** Goes a little beyond its end, and back. */
const SPRING = 'cubic-bezier(0.3, 1.8, 0.6, 1)';
const RELEASE_MS = 280;

/** The browser moves it by itself. */
export const MovingPressable = ({ style, pressed, pressMs, ...button }: MovingPressableProps) => (
  <Pressable
    {...button}
    style={({ pressed: isPressed }) => [
      style,
      {
        transitionProperty: 'opacity, transform',
        transitionDuration: pressMs === null ? '0ms' : `${isPressed ? pressMs : RELEASE_MS}ms`,
        transitionTimingFunction: isPressed ? 'ease-out' : SPRING,
      } as ViewStyle,
      isPressed && { opacity: pressed.opacity, transform: [{ scale: pressed.scale }] },
    ]}
  />
);
