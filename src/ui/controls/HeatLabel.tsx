import { StyleSheet, View } from 'react-native';

import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { Text } from './Text';

type HeatLabelProps = { heat: string | number; type: 'overline' | 'captionStrong' };

/** How much a game is played, after a small flame. */
export function HeatLabel({ heat, type }: HeatLabelProps) {
  const { c, type: ramp } = useArcadeTheme();
  return (
    <View style={styles.row}>
      <ArcadeIcon name="flame" size={ramp[type].fontSize} color={c.accent} />
      <Text type={type} style={{ color: c.accent }}>
        {heat}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', gap: 4 } });
