/*
 * Sets an icon in a ringed disc with a wider halo around it, for places where a picture would
 * otherwise stand.
 */
import { StyleSheet, View } from 'react-native';

import { nightColors } from '@/ui/theme/nightColors';

import { ArcadeIcon, type ArcadeIconName } from './ArcadeIcon';

/** An icon in the place of a picture. */
export const HaloIcon = ({ name }: { name: ArcadeIconName }) => (
  <View style={styles.halo}>
    <View style={styles.disc}>
      <ArcadeIcon name={name} size={40} color={nightColors.magenta} />
    </View>
  </View>
);

/**
 * Padding makes the sizes: the disc is 40 + 2 * 20 + 2 * 1 = 82 across, the halo 82 + 2 * 16 =
 * 114, unless a parent stretches it.
 */
const styles = StyleSheet.create({
  halo: { padding: 16, borderRadius: 999, backgroundColor: nightColors.magentaWash },
  disc: {
    padding: 20,
    borderRadius: 999,
    borderWidth: 1,
    borderColor: nightColors.magentaLine,
    backgroundColor: nightColors.magentaWash,
  },
});
