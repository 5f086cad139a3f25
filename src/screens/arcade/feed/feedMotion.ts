import { useEffect } from 'react';
import {
  cancelAnimation,
  Easing,
  useDerivedValue,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import {
  arcadeDuration,
  arcadeEase,
  arcadeFloat,
  arcadeParallax,
} from '@/ui/theme/arcadeConstants';
import { useAppActive } from '@/ui/useAppActive';

/** How a feed page's layers move. Everything here runs on the animation thread. */
const PARALLAX_EDGE_FADE_START = 0.9;
const PARALLAX_EDGE_FADE_END = 0.98;

const decelerate = Easing.bezier(...arcadeEase.decelerate);
const accelerate = Easing.bezier(...arcadeEase.accelerate);

type LayerDepth = 'backdrop' | 'cover' | 'title' | 'hint';

/** 0 for the page on screen, 1 for the one below it, -1 for the one above. */
export function pagePosition(index: number, height: number, scrollY: number): number {
  'worklet';
  if (height <= 0) return 0;
  return Math.max(-1, Math.min(1, (index * height - scrollY) / height));
}

/** Nothing of a page is left when its edge meets the window's. */
export function parallaxEdgeFade(distance: number): number {
  'worklet';
  if (distance <= PARALLAX_EDGE_FADE_START) return 1;
  if (distance >= PARALLAX_EDGE_FADE_END) return 0;
  return (PARALLAX_EDGE_FADE_END - distance) / (PARALLAX_EDGE_FADE_END - PARALLAX_EDGE_FADE_START);
}

export function layerOpacity(position: number): number {
  'worklet';
  const distance = Math.abs(position);
  return (1 - arcadeParallax.fadeMin * distance) * parallaxEdgeFade(distance);
}

/** How far a layer is from its place in the page. */
export function layerShift(depth: LayerDepth, position: number, height: number): number {
  'worklet';
  return arcadeParallax[depth] * position * height;
}

export const usePagePosition = (
  index: number,
  height: number,
  scrollY: SharedValue<number>,
): SharedValue<number> => useDerivedValue(() => pagePosition(index, height, scrollY.value));

/** 1 while the page's game is played, 0 while it isn't, and the way between. */
export function usePageLive(live: boolean, reduceMotion: boolean): SharedValue<number> {
  const value = useSharedValue(live ? 1 : 0);
  useEffect(() => {
    const duration = live ? arcadeDuration.nav : arcadeDuration.navOut;
    value.set(
      withTiming(live ? 1 : 0, {
        duration: reduceMotion ? 0 : duration,
        easing: live ? decelerate : accelerate,
      }),
    );
  }, [live, reduceMotion, value]);
  return value;
}

/** From the cover, 0, to the title bar, 1. */
export function useCoverMorph(live: boolean, reduceMotion: boolean): SharedValue<number> {
  const value = useSharedValue(live ? 1 : 0);
  useEffect(() => {
    const duration = reduceMotion ? 0 : arcadeDuration.slow;
    value.set(withTiming(live ? 1 : 0, { duration, easing: decelerate }));
  }, [live, reduceMotion, value]);
  return value;
}

/** The slow drift of a cover that waits. */
export function useFloat(live: boolean, reduceMotion: boolean): SharedValue<number> {
  const value = useSharedValue(0);
  const floats = useAppActive() && !live && !reduceMotion;
  useEffect(() => {
    if (floats) {
      const leg = withTiming(1, {
        duration: arcadeFloat.periodMs,
        easing: Easing.inOut(Easing.sin),
      });
      value.set(withRepeat(leg, -1, true));
    } else {
      value.set(withTiming(0, { duration: arcadeDuration.base }));
    }
    return () => cancelAnimation(value);
  }, [floats, value]);
  return value;
}

/** At rest the cover sits at its highest point. */
export function bobOf(float: number, position: number): number {
  'worklet';
  return (float - 0.5) * 2 * arcadeFloat.amplitudePt * (1 - Math.abs(position));
}
