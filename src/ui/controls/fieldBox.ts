import type { ViewStyle } from 'react-native';

import type { ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { size } from '@/ui/theme/shell/scales';

/** The frame around whatever is filled in. */
export const fieldBox = ({ c, m }: ArcadeTheme): ViewStyle => ({
  minHeight: Math.max(size.tapFloor, m.controlLg),
  paddingHorizontal: m.space3,
  paddingVertical: m.space2,
  borderWidth: 1,
  borderColor: c.borderStrong,
  borderRadius: m.radiusSm,
});
