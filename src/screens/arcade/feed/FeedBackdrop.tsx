/*
 * Paints the layer behind a feed page: the game's still under a blur, with a dark-to-clear scrim
 * at the bottom, as the arcade scrim stops define it. The page's position, a shared value, drives
 * fade and shift in an animated style, so scrolling needs no render. The component is memoized and
 * takes no touches.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { memo } from 'react';
import { Platform, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { arcadeStillOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { BackdropBlur } from '@/platform/backdropBlur';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { arcadeBlur, arcadeParallax, arcadeScrimStops } from '@/ui/theme/arcadeConstants';
import { arcadeBlurMethod } from '@/ui/theme/arcadeTheme';

import { layerShift } from './feedMotion';

/**
 * Platform and version can't change while the app runs, so this is worked out once. Number is
 * needed because the version is a number on Android but a string on iOS.
 */
const BLUR_METHOD = arcadeBlurMethod(Platform.OS, Number(Platform.Version));

type FeedBackdropProps = {
  game: ArcadeGame;
  top: number;
  pageH: number;
  position: SharedValue<number>;
  /** A blur that has to follow moving pages costs frames. */
  blurred: boolean;
};

/** The game's picture, softly behind everything else. */
export const FeedBackdrop = memo(function FeedBackdrop(props: FeedBackdropProps) {
  const { game, top, pageH, position, blurred } = props;
  // At position 0 the layer is fully opaque, and it fades the same way in both directions. With a
  // backdropFade of 0.4, a page half gone at 0.5 or -0.5 has an opacity of 0.8.
  const motion = useAnimatedStyle(() => {
    const p = position.value;
    return {
      opacity: 1 - arcadeParallax.backdropFade * Math.abs(p),
      transform: [{ translateY: layerShift('backdrop', p, pageH) }],
    };
  });
  return (
    <Animated.View
      pointerEvents="none"
      style={[styles.backdrop, { top, backgroundColor: game.coverA }, motion]}
    >
      <BackdropBlur intensity={arcadeBlur.intensity} method={BLUR_METHOD} blurred={blurred}>
        <ArcadeCover uri={arcadeStillOf(game)} resizeMode="cover" style={StyleSheet.absoluteFill} />
      </BackdropBlur>
      <LinearGradient
        colors={arcadeScrimStops.feedBottom}
        locations={arcadeScrimStops.feedBottomLocations}
        style={[styles.scrim, { height: Math.round(pageH * arcadeScrimStops.feedBottomRatio) }]}
      />
    </Animated.View>
  );
});

/**
 * The backdrop's top comes from the props, and with bottom at 0 it stretches to the end of its
 * parent.
 */
const styles = StyleSheet.create({
  backdrop: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  scrim: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
