/*
 * Draws a gem balance as a small rounded badge, used in the header of the store and in the sheet
 * after a purchase.
 */
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { Text } from '@/ui/controls/Text';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { gemsColors } from '@/ui/theme/gemsColors';

import { GemPicture } from '../art/GemPicture';
import { fmtGems } from '../fmtGems';

/** A balance, null when there is none to show. */
export function GemsCapsule({ gems }: { gems: number | null }) {
  const { m } = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  // Null and 0 differ: null shows a dash, while 0 is formatted as a real balance. The same string
  // is drawn and given as the accessibility value, which is what the store tests read.
  const amount = gems === null ? '—' : fmtGems(gems);
  return (
    <View
      testID="arcade-gems-balance"
      accessible
      accessibilityLabel={at('arcade.gems.pill.a11y')}
      accessibilityValue={{ text: amount }}
      style={styles.capsule}
    >
      <GemPicture size={m.iconSm} />
      <Text type="labelStrong" style={styles.amount}>
        {amount}
      </Text>
    </View>
  );
}

/**
 * A radius equal to the minimum height is more than half of it, which keeps the ends round. Digits
 * of equal width stop the amount from shifting as it changes.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    capsule: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space1,
      minHeight: m.controlXs,
      paddingHorizontal: m.space3,
      backgroundColor: gemsColors.capsule,
      borderColor: gemsColors.goldRim,
      borderWidth: 2,
      borderRadius: m.controlXs,
    },
    amount: { color: gemsColors.text, fontVariant: ['tabular-nums'] },
  });
