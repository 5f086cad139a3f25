/*
 * Draws one choice of a radio group as a pill. It keeps no state: the parent says whether it is
 * active, changes that in onPress, and provides the surrounding radiogroup.
 */
import { Text } from 'react-native';

import { SpringPressable } from '@/ui/motion/SpringPressable';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { textColors } from '@/ui/theme/textTone';

/** The next chip can still be seen. */
const MAX_WIDTH = 200;

type ChipProps = { label: string; active: boolean; onPress: () => void };

export function Chip({ label, active, onPress }: ChipProps) {
  const theme = useArcadeTheme();
  const { c, m, type } = theme;
  // The border is there even when inactive, only transparent, so selecting a chip doesn't change
  // its size. Half the minimum height as radius makes the ends round. A label too long for the
  // maximum width is cut to one line.
  return (
    <SpringPressable
      role="radio"
      aria-checked={active}
      pressedScale={0.95}
      onPress={onPress}
      style={{
        justifyContent: 'center',
        maxWidth: MAX_WIDTH,
        minHeight: m.controlSm,
        paddingHorizontal: m.space4,
        borderRadius: m.controlSm / 2,
        borderWidth: 1,
        borderColor: active ? c.accentLine : 'transparent',
        backgroundColor: active ? c.accentWash : c.surfaceSubtle,
      }}
    >
      <Text
        numberOfLines={1}
        style={[
          type.labelStrong,
          {
            color: active ? textColors(theme).positive : c.textSecondary,
            textTransform: 'capitalize',
          },
        ]}
      >
        {label}
      </Text>
    </SpringPressable>
  );
}
