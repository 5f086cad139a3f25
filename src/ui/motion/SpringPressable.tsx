import type { ComponentProps } from 'react';

import { MovingPressable } from '@/platform/movingPressable';
import { arcadeDuration } from '@/ui/theme/arcadeConstants';

import { notePress } from './focusBack';
import { useIsStill } from './ReduceMotion';

type SpringPressableProps = Omit<ComponentProps<typeof MovingPressable>, 'pressed' | 'pressMs'> & {
  pressedScale?: number;
  pressedOpacity?: number;
};

/** A button that gives way under the finger and springs back. With reduced motion it changes at once. */
export function SpringPressable({
  pressedScale = 0.97,
  pressedOpacity = 1,
  onPress,
  ...button
}: SpringPressableProps) {
  const isStill = useIsStill();
  return (
    <MovingPressable
      accessibilityRole="button"
      {...button}
      pressed={{ scale: pressedScale, opacity: pressedOpacity }}
      pressMs={isStill ? null : arcadeDuration.fast / 2}
      onPress={(event) => {
        notePress(event);
        onPress?.(event);
      }}
    />
  );
}
