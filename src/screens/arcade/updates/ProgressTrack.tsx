/*
 * Draws a rounded track and fills it from 0 to 1 in whole percents, so 0.424 becomes a width of
 * 42%.
 */
import { View } from 'react-native';

import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

type ProgressTrackProps = { /** From 0 to 1. */ progress: number; height: number };

export function ProgressTrack({ progress, height }: ProgressTrackProps) {
  const { c } = useArcadeTheme();
  // Track and bar share it: a height of 6 gives both a radius of 3.
  const shape = { height, borderRadius: height / 2 };
  return (
    <View style={[shape, { overflow: 'hidden', backgroundColor: c.surfaceHover }]}>
      <View
        testID="arcade-update-progress"
        style={[shape, { width: `${Math.round(progress * 100)}%`, backgroundColor: c.accent }]}
      />
    </View>
  );
}
