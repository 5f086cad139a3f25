/*
 * Holds the place of the home page's games while there are none to show. The arrival state decides
 * what stands on top: an empty hero card during the first try, afterwards a notice with a button
 * to try again. The four cards below stay in each state and pulse unless the try has failed. Sizes
 * come from the same helpers as the real hero and cards, so that little should move when the games
 * come.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useAwaitedGames } from '@/data/games/awaitedGames';
import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { useIsStill } from '@/ui/motion/ReduceMotion';
import { usePulse } from '@/ui/motion/usePulse';
import { nightColors } from '@/ui/theme/nightColors';

import { homeCardHeight } from './HomeCard';
import { HomeNotice } from './HomeNotice';
import { cardCoverHeight, heroSizes, HOME_GAP } from './homeSizes';

const BREATH_MS = 900;
/**
 * The lowest opacity of a breath: a pulse of 0 gives 0.45, 0.5 gives 0.725 and 1 gives full
 * strength.
 */
const DIMMED = 0.45;

/** Where the games will be, on a first start that has none yet, or when no page of theirs is there. */
export function AwaitedGames({ width }: { width: number }) {
  const { arrival, retry } = useAwaitedGames();
  const window = useWindowDimensions();
  const { height } = heroSizes(width, window);
  // Two cards and one gap fill the width, so the four wrap into two rows.
  const cardWidth = (width - HOME_GAP) / 2;
  const { rest, text } = homeCardHeight(cardCoverHeight(cardWidth, window));
  const breath = useBreath(arrival !== 'failed');
  const card = [styles.card, { width: cardWidth, height: rest + text }];
  return (
    <View testID="arcade-awaited" aria-busy={arrival !== 'failed'} style={styles.page}>
      {arrival === 'first try' ? (
        <Animated.View style={[styles.card, { height }, breath]} />
      ) : (
        <HomeNotice icon="warning" text={at('gems.purchases.error')}>
          <Button
            testID="arcade-awaited-retry"
            label={at('gems.purchases.retry')}
            busy={arrival === 'next try'}
            onPress={() => void retry()}
            style={styles.retry}
          />
        </HomeNotice>
      )}
      <Animated.View style={[styles.cards, breath]}>
        <View style={card} />
        <View style={card} />
        <View style={card} />
        <View style={card} />
      </Animated.View>
    </View>
  );
}

/** Cards that are on their way grow dim and bright again. */
function useBreath(isWaiting: boolean) {
  // Someone who asked for less motion gets no pulse, even while the games are on their way.
  const isStill = useIsStill();
  const pulse = usePulse(isWaiting && !isStill, BREATH_MS);
  return useAnimatedStyle(() => ({ opacity: DIMMED + (1 - DIMMED) * pulse.value }));
}

const styles = StyleSheet.create({
  page: { gap: HOME_GAP },
  card: { borderRadius: 18, backgroundColor: nightColors.card },
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: HOME_GAP },
  retry: { minWidth: 200 },
});
