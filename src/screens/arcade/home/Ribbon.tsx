import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';

import { ribbonColors } from './homeColors';
import type { RibbonColor } from './homeGames';

type RibbonProps = {
  icon?: string;
  label: string;
  color: RibbonColor;
  style?: StyleProp<ViewStyle>;
};

/** A small band that is wrapped around the left edge of a card. */
export function Ribbon({ icon, label, color, style }: RibbonProps) {
  const { face, ink } = ribbonColors[color];
  return (
    <View style={[styles.ribbon, style]}>
      <LinearGradient colors={face} start={START} end={END} style={styles.face}>
        <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
          {icon ? `${icon} ${label}` : label}
        </Text>
      </LinearGradient>
    </View>
  );
}

const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

const styles = StyleSheet.create({
  ribbon: {
    position: 'absolute',
    left: -5,
    top: 10,
    maxWidth: '100%',
    borderRadius: 7,
    boxShadow: '0 3px 8px rgba(0,0,0,0.38)',
    transform: [{ rotate: '-7deg' }],
    pointerEvents: 'none',
  },
  face: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 7 },
  label: { fontSize: 11.5, lineHeight: 15, fontWeight: '800' },
});
