import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  FadeOut,
  interpolate,
  runOnJS,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { peekLandingCoverHint } from '@/data/landing/landingCoverHint';
import { ARCADE_POSTER_RATIO, arcadeDuration, arcadeEase } from '@/ui/theme/arcadeConstants';

import { ArcadeCover } from './ArcadeCover';
import type { CoverPlace } from './coverPlace';
import { bundledLaunchArt } from './launchArt';
import { LaunchPicture } from './VzkLaunchCover';

const GROWING = {
  duration: arcadeDuration.base,
  easing: Easing.bezier(...arcadeEase.standard),
};

/** Launch pictures show their hero lower than posters do, and the one face must fade into the other. */
const ART_RISE = 0.1;

type CoverFlightProps = {
  game: ArcadeGame;
  from: CoverPlace;
  /** The picture fills the screen. */
  onLanded: () => void;
};

/**
 * The tapped cover grows until it is the launch picture. The frame is scaled to its width; for its height,
 * two windows of the screen's size are pushed over each other, so that nothing is laid out on the way.
 */
export function CoverFlight({ game, from, onLanded }: CoverFlightProps) {
  const { width, height } = useWindowDimensions();
  const [art] = useState(() => bundledLaunchArt(game, peekLandingCoverHint(game.key)));
  const way = useSharedValue(0);
  useEffect(() => {
    way.set(
      withTiming(1, GROWING, (finished) => {
        'worklet';
        if (finished) runOnJS(onLanded)();
      }),
    );
    // A flight that was broken off must not end the next one.
    return () => cancelAnimation(way);
  }, [way, onLanded]);

  const posterH = Math.max(height, width / ARCADE_POSTER_RATIO);
  const firstPosterH = Math.max(from.height, from.width / ARCADE_POSTER_RATIO);
  const firstMiddle = (from.height - firstPosterH) * from.cutAbove + firstPosterH / 2;

  const scaleAt = (progress: number) => {
    'worklet';
    return interpolate(progress, [0, 1], [from.width / width, 1]);
  };
  /** How much of the lower window is pushed out of the upper one. */
  const hiddenAt = (progress: number) => {
    'worklet';
    return height - interpolate(progress, [0, 1], [from.height, height]) / scaleAt(progress);
  };
  const radiusAt = (progress: number) => {
    'worklet';
    return interpolate(progress, [0, 1], [from.radius, 0]) / scaleAt(progress);
  };
  const pictureShiftAt = (progress: number) => {
    'worklet';
    const middle = interpolate(progress, [0, 1], [firstMiddle, height / 2]);
    return hiddenAt(progress) + middle / scaleAt(progress) - height / 2;
  };

  const upperStyle = useAnimatedStyle(() => {
    const radius = radiusAt(way.value);
    return {
      // What is written on the card goes softly.
      opacity: interpolate(way.value, [0, 0.03], [0, 1], 'clamp'),
      borderTopLeftRadius: radius,
      borderTopRightRadius: radius,
      transform: [
        { translateX: interpolate(way.value, [0, 1], [from.x, 0]) },
        { translateY: interpolate(way.value, [0, 1], [from.y, 0]) },
        { scale: scaleAt(way.value) },
      ],
    };
  });
  const lowerStyle = useAnimatedStyle(() => {
    const radius = radiusAt(way.value);
    return {
      borderBottomLeftRadius: radius,
      borderBottomRightRadius: radius,
      transform: [{ translateY: -hiddenAt(way.value) }],
    };
  });
  const pictureStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: pictureShiftAt(way.value) }],
  }));
  const posterStyle = useAnimatedStyle(() => {
    const shownH = interpolate(way.value, [0, 1], [firstPosterH, posterH]);
    return { transform: [{ scale: shownH / posterH / scaleAt(way.value) }] };
  });
  const artStyle = useAnimatedStyle(() => {
    const wantedRise = interpolate(way.value, [0, 1], [ART_RISE * height, 0]);
    return {
      opacity: interpolate(way.value, [0.25, 0.6], [0, 1], 'clamp'),
      // Any higher, and the lower window would show what is beneath the picture.
      transform: [{ translateY: -Math.min(wantedRise, pictureShiftAt(way.value)) }],
    };
  });

  const posterW = posterH * ARCADE_POSTER_RATIO;
  const poster = {
    left: (width - posterW) / 2,
    top: (height - posterH) / 2,
    width: posterW,
    height: posterH,
  };
  return (
    <Animated.View
      testID="arcade-cover-flight"
      exiting={FadeOut.duration(arcadeDuration.fast)}
      style={StyleSheet.absoluteFill}
    >
      <Animated.View style={[styles.window, upperStyle]}>
        <Animated.View style={[styles.window, { backgroundColor: game.coverA }, lowerStyle]}>
          <Animated.View style={[StyleSheet.absoluteFill, pictureStyle]}>
            <Animated.View style={[styles.poster, poster, posterStyle]}>
              <ArcadeCover
                uri={arcadeCoverOf(game)}
                resizeMode="cover"
                style={StyleSheet.absoluteFill}
              />
            </Animated.View>
            {art !== null && (
              <Animated.View style={[StyleSheet.absoluteFill, artStyle]}>
                <LaunchPicture art={art} />
              </Animated.View>
            )}
          </Animated.View>
        </Animated.View>
      </Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden', transformOrigin: 'top left' },
  poster: { position: 'absolute' },
});
