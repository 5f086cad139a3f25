/*
 * Draws a launch as a poster in the middle, with the game's title, a caption and a thin bar below
 * it. The caller owns the movement: `fade` and `slide` are shared values read only inside the two
 * animated styles, so a frame of motion needs no new render. The root takes no touches, so they
 * pass to what lies beneath.
 */
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { arcadeCoverOf } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { Text } from '@/ui/controls/Text';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { ArcadeCover } from './ArcadeCover';
import type { LaunchLookProps } from './CoverLook';

/**
 * The knob's fixed width of 40 in the styles is a third of this. Change both together, or the knob
 * stops short of the end or runs past it.
 */
const TRACK_W = 120;

/** The launch as a poster in the middle, for brands without the full-screen pictures. */
export function PlainLook({ game, slow, fade, slide }: LaunchLookProps) {
  const { c, m } = useArcadeTheme();
  const fadeStyle = useAnimatedStyle(() => ({ opacity: fade.value }));
  // With `slide` from 0 to 1 the knob travels 120 - 40 = 80: at 0.5 it starts at 40, at 1 it
  // touches the right end.
  const knobStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: slide.value * (TRACK_W - TRACK_W / 3) }],
  }));
  const poster = {
    width: m.posterHeroW,
    height: m.posterHeroH,
    borderRadius: m.radiusSm,
    backgroundColor: game.coverA,
  };
  return (
    <Animated.View
      testID={`arcade-launch-splash-${game.key}`}
      style={[styles.root, { gap: m.space4, backgroundColor: c.immersiveBg }, fadeStyle]}
    >
      <View style={[styles.clip, poster]}>
        <ArcadeCover uri={arcadeCoverOf(game)} style={StyleSheet.absoluteFill} resizeMode="cover" />
      </View>
      <Text numberOfLines={1} type="titleSm" tone="onMedia">
        {game.title}
      </Text>
      <Text type="caption" tone="onMediaSoft">
        {at(slow ? 'arcade.launch.slow' : 'arcade.launch.loading')}
      </Text>
      <View style={[styles.track, styles.clip, { backgroundColor: c.glass }]}>
        <Animated.View style={[styles.knob, { backgroundColor: c.accent }, knobStyle]} />
      </View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  root: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  clip: { overflow: 'hidden' },
  track: { width: TRACK_W, height: 3, borderRadius: 999 },
  knob: { width: 40, height: 3, borderRadius: 999 },
});
