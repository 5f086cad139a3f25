/*
 * Draws a round badge, a gradient ring around a disc that holds a letter or a person icon, and
 * hides it from screen readers.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { NightWash } from '@/ui/page/NightWash';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { Text } from './Text';

const SIZE = 60;
const RING = 3;

/** Somebody's first letter, or the figure of a person while nobody knows their name. */
export function Avatar({ name }: { name: string | null }) {
  const { c } = useArcadeTheme();
  // Takes a letter of any script as a whole code point, thanks to the u flag. ' ada' gives 'a',
  // drawn as A; null, a blank name or one that starts with a digit or an emoji gives undefined and
  // so the icon.
  const letter = /^\p{L}/u.exec(name?.trim() ?? '')?.[0];
  return (
    <LinearGradient aria-hidden colors={[c.ring, c.accentAlt]} style={styles.ring}>
      <View style={[styles.disc, { backgroundColor: c.panel }]}>
        <NightWash />
        {letter ? (
          <Text type="titleMd" tight>
            {letter.toUpperCase()}
          </Text>
        ) : (
          <ArcadeIcon name="person" size={30} color={c.text} />
        )}
      </View>
    </LinearGradient>
  );
}

/**
 * The padding leaves a disc 60 - 2 × 3 = 54 wide, and its radius of 30 - 3 = 27 is half of that,
 * so it stays round inside the ring.
 */
const styles = StyleSheet.create({
  ring: { width: SIZE, height: SIZE, padding: RING, borderRadius: SIZE / 2 },
  disc: {
    flex: 1,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: SIZE / 2 - RING,
  },
});
