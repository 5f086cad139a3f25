import { StyleSheet, View } from 'react-native';
import Svg from 'react-native-svg';

import { at } from '@/data/locale/arcadeCatalog';
import { Text } from '@/ui/controls/Text';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { gemsColors } from '@/ui/theme/gemsColors';

import { Shapes, type Shape } from './Shapes';

/** The band on a grid of 100 by 100, from edge to edge over the corner. */
const BAND: readonly Shape[] = [
  { d: 'M0 92V48L48 0H92z', color: 'rgba(0,0,0,0.35)' },
  { d: 'M0 86V48L48 0H86z', color: '#B5142F' },
  { d: 'M0 67V48L48 0H67z', color: 'rgba(255,255,255,0.12)' },
  { d: 'M0 83L83 0M0 51L51 0', line: gemsColors.gold, width: 1.4 },
];

/** Laid over the top left corner of the pack that most people choose. */
export function PopularRibbon() {
  const { m } = useArcadeTheme();
  const side = 1.5 * m.space10;
  // The middle of the band, turned about its own centre.
  const length = side * 0.8;
  const height = side * 0.2;
  const centre = side * 0.335;
  const place = { left: centre - length / 2, top: centre - height / 2, width: length, height };
  return (
    <View style={[styles.corner, { width: side, height: side }]}>
      <Svg aria-hidden width={side} height={side} viewBox="0 0 100 100">
        <Shapes of={BAND} />
      </Svg>
      <View style={[styles.text, place]}>
        <Text fit type="overline" allowFontScaling={false} style={styles.label}>
          {at('arcade.gems.mostPopular')}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 0, left: 0, overflow: 'hidden', pointerEvents: 'none' },
  text: {
    position: 'absolute',
    justifyContent: 'center',
    transform: [{ rotate: '-45deg' }],
  },
  label: { width: '100%', letterSpacing: 0, color: '#FFE9B0', textAlign: 'center' },
});
