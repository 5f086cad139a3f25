/*
 * Draws the top line of the start page: the brand mark and product name as one menu button at the
 * left, and the compose button with the gems balance at the right. Compose is left out when
 * MAKE_ENTRIES_HIDDEN is set.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { PRODUCT_NAME } from '@/data/build/brand.gen';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { FitText } from '@/platform/fitText';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';

import { MAKE_ENTRIES_HIDDEN } from '../creationEntries';
import { GemsBalancePill } from '../GemsBalancePill';
import { BrandMark } from './BrandAvatar';
import { nightColors } from '@/ui/theme/nightColors';

/**
 * Split once at load so that the words after the first can have their own colour: "One Two Three"
 * gives "One" and "Two Three". With a single word, the coloured part is just a space.
 */
const [FIRST_WORD, ...OTHER_WORDS] = PRODUCT_NAME.split(' ');

type HomeHeaderProps = { onMenu: () => void; onCompose: () => void };

export const HomeHeader = memo(function HomeHeader({ onMenu, onCompose }: HomeHeaderProps) {
  // Neither callback changes with the language, so the memoized header needs this call to renew
  // its labels.
  useLocale();
  return (
    <View style={styles.header}>
      <SpringPressable
        testID="arcade-home-menu"
        accessibilityLabel={at('arcade.drawer.menu')}
        hitSlop={8}
        pressedScale={0.95}
        onPress={onMenu}
        style={styles.menu}
      >
        <BrandMark />
        <FitText minimumFontScale={0.6} style={styles.name}>
          {FIRST_WORD}
          <Text style={styles.nameEnd}>{` ${OTHER_WORDS.join(' ')}`}</Text>
        </FitText>
      </SpringPressable>
      <View style={styles.side}>
        {!MAKE_ENTRIES_HIDDEN && (
          <SpringPressable
            testID="arcade-home-compose"
            accessibilityLabel={at('arcade.new.title')}
            onPress={onCompose}
            style={styles.compose}
          >
            <ArcadeIcon name="pencil" size={20} color={nightColors.ink} />
          </SpringPressable>
        )}
        <GemsBalancePill source="pill" />
      </View>
    </View>
  );
});

/**
 * When space is short the name gives way first: menu may shrink, side may not. The right side is
 * held to 48%, about 173 of a header 360 wide, so a long balance can't push the name out.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 44,
  },
  menu: { flexDirection: 'row', flexShrink: 1, alignItems: 'center', gap: 10 },
  name: {
    flexShrink: 1,
    color: nightColors.ink,
    fontSize: 19,
    lineHeight: 24,
    fontWeight: '800',
    letterSpacing: -0.4,
  },
  nameEnd: { color: nightColors.magenta },
  side: { flexDirection: 'row', flexShrink: 0, alignItems: 'center', gap: 8, maxWidth: '48%' },
  compose: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: nightColors.chip,
  },
});
