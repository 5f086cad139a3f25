/*
 * Lays out a game's launch screen: cover colour and pictures at the back, then the note for a slow
 * launch, the progress bar and the title. It starts no timers or animations; the caller drives
 * `fade` and `slide`, and animated styles read them, so both move without a new render. The
 * lengths at the foot are scaled by one factor taken from the window's size.
 */
import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { peekLandingCoverHint } from '@/data/landing/landingCoverHint';
import { at } from '@/data/locale/arcadeCatalog';
import { FitText } from '@/platform/fitText';
import { CONTENT_MAX_WIDTH } from '@/ui/theme/arcadeConstants';
import { shadeAt } from '@/ui/theme/nightColors';

import { ArcadeCover } from './ArcadeCover';
import { bundledLaunchArt } from './launchArt';
import { VzkLaunchCover } from './VzkLaunchCover';

/** The frame that every length of this look is drawn for. */
const FRAME_W = 184;
const FRAME_H = 404;
/**
 * The share of the track that the fill covers; the remaining 0.3 is its room to move.
 */
const VZK_FILL = 0.7;

export type LaunchLookProps = {
  game: ArcadeGame;
  slow: boolean;
  /** The opacity, and the progress bar's place from 0 to 1. */
  fade: SharedValue<number>;
  slide: SharedValue<number>;
};

/** The launch as a full-screen picture with the title and a bar at its foot. */
export function CoverLook({ game, slow, fade, slide }: LaunchLookProps) {
  const { width, height } = useWindowDimensions();
  // Read once, on mount: a hint goes stale with time, and reading it on a later render could swap
  // the picture in the middle of a launch.
  const [hint] = useState(() => peekLandingCoverHint(game.key));
  const cover = arcadeCoverOf(game);
  const art = bundledLaunchArt(game, hint);
  // The smaller ratio wins, so the frame fits both ways: a window of 390 by 844 gives min(2.12,
  // 2.09) = 2.09.
  const k = Math.min(width / FRAME_W, height / FRAME_H);
  // On a wide window the second term takes over, which centres the bar and limits it to
  // `CONTENT_MAX_WIDTH`.
  const edge = Math.max(24 * k, (width - CONTENT_MAX_WIDTH) / 2);
  // The same width that `left` and `right` give the track below, needed as a number for the fill's
  // width and shift.
  const trackW = Math.max(0, width - 2 * edge);

  const fadeStyle = useAnimatedStyle(() => ({ opacity: fade.value }));
  // On a track of 300 the fill is 210 wide and shifts by up to 90, so at 1 its right end meets the
  // track's end.
  const fillStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: slide.value * trackW * (1 - VZK_FILL) }],
  }));

  // In frame units from the bottom, a one-line title takes 24 to 39, the bar 56 to 62, and the
  // note starts at 68. A change to one of these can make them overlap.
  return (
    <Animated.View testID={`arcade-launch-splash-${game.key}`} style={[styles.root, fadeStyle]}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: game.coverA }]} />
      {/* The picture that was tapped stays until the larger one is there. */}
      {art !== null && (
        <ArcadeCover uri={cover} resizeMode="cover" style={StyleSheet.absoluteFill} />
      )}
      <VzkLaunchCover uri={cover} art={art} />
      {slow && (
        <FitText
          style={[
            styles.text,
            styles.slow,
            { left: edge, right: edge, bottom: 68 * k, fontSize: 11 * k },
            { padding: 4 * k, borderRadius: 6 * k },
          ]}
        >
          {at('arcade.launch.slow')}
        </FitText>
      )}
      <View
        testID="vzk-launch-bar"
        style={[
          styles.track,
          { left: edge, right: edge, bottom: 56 * k, height: 6 * k, borderRadius: 4 * k },
        ]}
      >
        <Animated.View style={[styles.fill, { width: trackW * VZK_FILL }, fillStyle]} />
      </View>
      <Text
        testID="vzk-launch-title"
        style={[styles.text, { bottom: 24 * k, fontSize: 12 * k, lineHeight: 15 * k }]}
      >
        {game.title}
      </Text>
    </Animated.View>
  );
}

/**
 * `root` takes no touches, so they reach what lies beneath even while the splash is visible.
 * `track` clips the fill to its rounded ends.
 */
const styles = StyleSheet.create({
  root: {
    ...StyleSheet.absoluteFill,
    backgroundColor: '#000000',
    pointerEvents: 'none',
  },
  text: {
    position: 'absolute',
    left: 0,
    right: 0,
    color: '#ffffff',
    fontWeight: '700',
    textAlign: 'center',
    textShadowColor: '#000000',
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 3,
  },
  // Small, and on whatever the picture shows there.
  slow: { fontWeight: '600', backgroundColor: shadeAt(0.46) },
  track: { position: 'absolute', overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.35)' },
  fill: { height: '100%', backgroundColor: '#ffd34d' },
});
