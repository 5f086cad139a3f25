/*
 * Draws the first pile of the lowest tier over twelve rays in a box of fixed size.
 */
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Path, RadialGradient, Stop } from 'react-native-svg';

import { gemsColors } from '@/ui/theme/gemsColors';

import { GemPile } from './GemPile';
import { rays } from './Shapes';

/**
 * The square grid of the rays fits the shorter side, 190, and stays centred in the width.
 */
export const GEM_BURST_SIZE = { width: 220, height: 190 };

/** Gems before rays that fade away from them. */
export const GemBurst = () => (
  <View style={styles.burst}>
    <Svg aria-hidden style={StyleSheet.absoluteFill} viewBox="0 0 100 100">
      <Defs>
        <RadialGradient id="gems-burst" cx="50" cy="50" r="50" gradientUnits="userSpaceOnUse">
          <Stop offset="0.2" stopColor={gemsColors.rays} stopOpacity={0.45} />
          <Stop offset="1" stopColor={gemsColors.rays} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Path d={rays(50, 50, 50)} fill="url(#gems-burst)" />
    </Svg>
    <GemPile tier={0} />
  </View>
);

/**
 * The padding leaves 220 - 24 = 196 for the pile, whose height follows from its own ratio.
 */
const styles = StyleSheet.create({
  burst: { ...GEM_BURST_SIZE, justifyContent: 'center', paddingHorizontal: 12 },
});
