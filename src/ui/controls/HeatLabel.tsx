/*
 * Shows a heat value behind a flame icon, both in the theme's positive colour; the caller's `type`
 * sets the text style and, through its font size, the size of the icon.
 */
import { StyleSheet, View } from 'react-native';

import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { textColors } from '@/ui/theme/textTone';

import { Text } from './Text';

type HeatLabelProps = { heat: string | number; type: 'overline' | 'captionStrong' };

/** How much a game is played, after a small flame. */
export function HeatLabel({ heat, type }: HeatLabelProps) {
  const theme = useArcadeTheme();
  return (
    <View style={styles.row}>
      <ArcadeIcon
        name="flame"
        size={theme.type[type].fontSize}
        color={textColors(theme).positive}
      />
      <Text type={type} tone="positive">
        {heat}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
