import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

import { revalidateLiveArcadeGames, useGamesArrival } from '@/data/games/liveGames';
import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { useReduceMotion } from '@/ui/motion/motion';
import { nightColors } from '@/ui/theme/nightColors';

import { HomeNotice } from './HomeNotice';
import { heroSizes } from './homeSizes';

const BREATH = { duration: 900, easing: Easing.inOut(Easing.sin) };
const DIMMED = 0.45;

type AwaitedGamesProps = { width: number; cardWidth: number; cardHeight: number; gap: number };

/** Where the games will be, on a first start that has none yet. */
export function AwaitedGames({ width, cardWidth, cardHeight, gap }: AwaitedGamesProps) {
  const arrival = useGamesArrival();
  const { height } = heroSizes(width, useWindowDimensions());
  const breath = useBreath(arrival !== 'failed');
  const card = [styles.card, { width: cardWidth, height: cardHeight }];
  return (
    <View testID="arcade-home-awaited" aria-busy={arrival !== 'failed'} style={{ gap }}>
      {arrival === 'first try' ? (
        <Animated.View style={[styles.card, { height }, breath]} />
      ) : (
        <HomeNotice icon="warning" text={at('gems.purchases.error')}>
          <Button
            testID="arcade-home-retry"
            label={at('gems.purchases.retry')}
            busy={arrival === 'next try'}
            onPress={() => void revalidateLiveArcadeGames()}
            style={styles.retry}
          />
        </HomeNotice>
      )}
      <Animated.View style={[styles.cards, { gap }, breath]}>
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
  const isStill = useReduceMotion() || !isWaiting;
  const opacity = useSharedValue(1);
  useEffect(() => {
    if (isStill) return;
    opacity.set(withRepeat(withTiming(DIMMED, BREATH), -1, true));
    return () => {
      cancelAnimation(opacity);
      opacity.set(1);
    };
  }, [isStill, opacity]);
  return useAnimatedStyle(() => ({ opacity: opacity.get() }));
}

const styles = StyleSheet.create({
  card: { borderRadius: 18, backgroundColor: nightColors.card },
  cards: { flexDirection: 'row', flexWrap: 'wrap' },
  retry: { minWidth: 200 },
});
