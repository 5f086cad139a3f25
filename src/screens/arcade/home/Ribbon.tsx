/*
 * Draws a small tilted label with a gradient face and an optional icon, placed absolutely within
 * its parent. The colour name picks face and ink as a pair.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { FitText } from '@/platform/fitText';
import { ArcadeIcon, type ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { ribbonColors, shadeAt, type RibbonColor } from '@/ui/theme/nightColors';

type RibbonProps = {
  icon?: ArcadeIconName;
  label: string;
  color: RibbonColor;
  /**
   * Applied after the ribbon's own style, so it wins: the hero sets top to 14 and 44 to stack two
   * ribbons.
   */
  style?: StyleProp<ViewStyle>;
};

/** A small band that is wrapped around the left edge of a card. */
export function Ribbon({ icon, label, color, style }: RibbonProps) {
  const { face, ink } = ribbonColors[color];
  return (
    <View style={[styles.ribbon, style]}>
      <LinearGradient colors={face} start={START} end={END} style={styles.face}>
        {icon && <ArcadeIcon name={icon} size={13} color={ink} />}
        <FitText minimumFontScale={0.65} style={[styles.label, { color: ink }]}>
          {label}
        </FitText>
      </LinearGradient>
    </View>
  );
}

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/**
 * The negative left lets the band stick out over the card's edge, so a parent that clips would cut
 * it off. It takes no touches, which leaves a press on it to the card. A long label first shrinks
 * its type, within the card's width.
 */
const styles = StyleSheet.create({
  ribbon: {
    position: 'absolute',
    left: -5,
    top: 10,
    maxWidth: '100%',
    borderRadius: 7,
    boxShadow: `0 3px 8px ${shadeAt(0.38)}`,
    transform: [{ rotate: '-7deg' }],
    pointerEvents: 'none',
  },
  face: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 7,
  },
  label: { flexShrink: 1, fontSize: 11.5, lineHeight: 15, fontWeight: '800' },
});
