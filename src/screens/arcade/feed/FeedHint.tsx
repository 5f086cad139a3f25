/*
 * Shows one line of text above the bottom inset, which fades and shifts with its page if it is
 * given a position. It takes no touches.
 */
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useLocale } from '@/data/locale/locale';
import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { Text } from '@/ui/controls/Text';
import { arcadeLayer } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { layerOpacity, layerShift } from './feedMotion';

type FeedHintProps = {
  textKey: ArcadeTextKey;
  /** Where the page is; a hint without it stands still. */
  position?: SharedValue<number>;
  /**
   * Matters only together with `position`, as the shift is a share of this height.
   */
  pageH?: number;
};

/** The line at a page's foot that tells what to do next. */
export function FeedHint({ textKey, position, pageH = 0 }: FeedHintProps) {
  useLocale();
  const { m } = useArcadeTheme();
  // FeedItem ends the stage above this line with the same inset and `space4`, so a change to the
  // offset here has to be made there as well.
  const { bottom } = useSafeAreaInsets();
  const motion = useAnimatedStyle(() => {
    // Without a position this is 0, which means full opacity and no shift.
    const p = position?.value ?? 0;
    return { opacity: layerOpacity(p), transform: [{ translateY: layerShift('hint', p, pageH) }] };
  });
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.hint, { bottom: bottom + m.space4, paddingHorizontal: m.gutter }, motion]}
    >
      <Text fit tight type="caption" tone="onMediaSoft" style={styles.text}>
        {at(textKey)}
      </Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  hint: { position: 'absolute', left: 0, right: 0, zIndex: arcadeLayer.chrome },
  text: { textAlign: 'center' },
});
