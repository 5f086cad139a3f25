/*
 * Shows the chips of the start page as a row of radio buttons. It holds no state: a press reports
 * the chip's key, and the highlight moves when the parent passes a new chosen value.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { ScrollView, StyleSheet, Text, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { SpringPressable } from '@/ui/motion/SpringPressable';

import { nightColors } from '@/ui/theme/nightColors';
import { HOME_CHIPS, type HomeChip } from './homeGames';

type HomeChipsProps = { chosen: HomeChip; onChoose: (chip: HomeChip) => void };

/** Fills the row, and scrolls in languages that need more. */
export const HomeChips = ({ chosen, onChoose }: HomeChipsProps) => (
  <View role="radiogroup">
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.scroll}
      contentContainerStyle={styles.row}
    >
      {HOME_CHIPS.map(({ key, labelKey }) => {
        // Sets the radio state, the gradient face and the label's style together. The chosen chip
        // doesn't shrink under a press, but pressing it still calls onChoose.
        const isChosen = key === chosen;
        return (
          <SpringPressable
            key={key}
            testID={`arcade-home-chip-${key}`}
            role="radio"
            aria-checked={isChosen}
            pressedScale={isChosen ? 1 : 0.95}
            hitSlop={REACH}
            onPress={() => onChoose(key)}
            style={styles.chip}
          >
            {isChosen && (
              <LinearGradient colors={FACE} start={START} end={END} style={styles.face} />
            )}
            <Text numberOfLines={1} style={[styles.label, isChosen && styles.chosenLabel]}>
              {at(labelKey)}
            </Text>
          </SpringPressable>
        );
      })}
    </ScrollView>
  </View>
);

/** Above and below a chip. The row has to be as high: what lies outside a list takes no touch. */
const REACH = 3;
/**
 * The gradient runs from the upper left corner to the lower right one. It is drawn before the
 * label and so lies behind it.
 */
const FACE = [nightColors.gold, nightColors.hot] as const;
const START = { x: 0, y: 0 };
const END = { x: 1, y: 1 };

/**
 * The padding of 3 above and below makes room for the hitSlop, and the negative margin takes it
 * back from the layout. A chip 38 high can thus be touched over 44. The sideways 16 works the same
 * way, and flexGrow on row and chip shares out spare width when the labels are short.
 */
const styles = StyleSheet.create({
  // Reaches the screen's edges, so that a chip never ends in mid-air.
  scroll: { marginHorizontal: -16, marginVertical: -REACH },
  row: { flexGrow: 1, gap: 7, paddingHorizontal: 16, paddingVertical: REACH },
  chip: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 38,
    paddingHorizontal: 12,
    borderRadius: 19,
    backgroundColor: nightColors.chip,
  },
  face: { ...StyleSheet.absoluteFill, borderRadius: 19 },
  label: { color: nightColors.inkSoft, fontSize: 14, lineHeight: 19, fontWeight: '600' },
  chosenLabel: { color: nightColors.inkOnGold, fontWeight: '800' },
});
