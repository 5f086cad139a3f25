/*
 * Draws a game's cover, which is a large poster while the game waits and a title bar once it runs.
 * One shared value, 0 for the cover and 1 for the bar, drives the well, poster, badge and texts,
 * so they stay in step. The poster is laid out once at its waiting size, and transforms alone
 * carry it to its small place. A second value, `wave`, follows the scroll and gives the title and
 * the hint a shift of their own on top of the cover's.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { bundledLaunchArt } from '@/ui/covers/launchArt';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { arcadeCover, TIGHT_TEXT_SCALE } from '@/ui/theme/arcadeConstants';
import { arcadeGrid, useArcadeTheme, type ArcadeMetrics } from '@/ui/theme/arcadeTheme';
import { MEDIA_TAG_COLOR, nightColors, shadeAt } from '@/ui/theme/nightColors';

import { layerShift, useCoverMorph } from './feedMotion';

type FeedCoverProps = {
  game: ArcadeGame;
  live: boolean;
  /**
   * Decides on the badge and the hint's wording; a press calls `onToggle` either way.
   */
  playable: boolean;
  onToggle: () => void;
  /** Where the page is. */
  wave: SharedValue<number>;
  /**
   * The full page height, which parallax shifts are a share of; `bodyH` and `freeH` count from
   * beneath the top inset.
   */
  pageH: number;
  /** The height in whose middle the cover waits, and at whose top the title bar lies. */
  bodyH: number;
  /** What the texts at the page's foot leave of it. */
  freeH: number;
  reduceMotion: boolean;
  testID?: string;
};

/**
 * FeedItem places the top of the stage by this height too, so the bar and the game beneath it
 * can't drift apart.
 */
export const feedTitleBarH = (m: ArcadeMetrics): number => m.posterSmH + m.space4;

/** The poster and its frame while the game waits: as large as both sides of the page allow. */
function idleSizes(m: ArcadeMetrics, windowW: number, freeH: number) {
  const textH = m.space4 + m.space10;
  const widest = windowW * arcadeCover.widthRatio;
  // The tighter limit wins. With an aspect of 1.25, `freeH` 500, `textH` 100 and `widest` 300, the
  // height would allow 400 / 1.25 = 320, so the width comes from 300. A page lower than the texts
  // gives 0 instead of a negative width.
  const posterW = arcadeGrid(Math.max(0, Math.min(widest, (freeH - textH) / arcadeCover.aspect)));
  const posterH = arcadeGrid(posterW * arcadeCover.aspect);
  return { posterW, posterH, idleH: posterH + textH };
}

/**
 * A straight blend without clamping: from 1 to 0.25 it is 0.625 half-way. Animated styles call it
 * on the UI thread, so it has to stay a worklet.
 */
function between(idle: number, live: number, morph: number): number {
  'worklet';
  return idle + (live - idle) * morph;
}

/** The game's cover. A tap turns it into the title bar of the running game, and back. */
export function FeedCover(props: FeedCoverProps) {
  const { game, live, playable, onToggle, wave, pageH, bodyH, freeH, reduceMotion } = props;
  useLocale();
  const { c, m, type, width } = useArcadeTheme();
  // Starts at the end that `live` names, so a page mounted live shows its bar without the trip.
  const morph = useCoverMorph(live, reduceMotion);
  const { posterW, posterH, idleH } = idleSizes(m, width, freeH);
  // Centres the cover in the body unless its foot would then reach into the texts. With `bodyH`
  // 700, `freeH` 500 and `idleH` 400 the middle would be 150 and the foot 550; the second term
  // gives 200 / 2 = 100, which ends exactly at 500.
  const idleTop = Math.min(bodyH - idleH, 2 * (freeH - idleH)) / 2;
  const liveH = feedTitleBarH(m);
  const wellW = width - 2 * m.space4;
  // Taken out of `m` so that the worklets below capture plain numbers and not the whole object.
  const { posterSmH, posterSmW, space2, space4, space5, space6, space10, radiusMd, radiusXs } = m;
  const smallScale = posterSmH / posterH;

  // On a small poster it would hide the face.
  const badgeScale = Math.min(1, posterW / BADGE_POSTER_W);

  // The pressable fills this well, so the tap area shrinks to the bar along with the height.
  const wellStyle = useAnimatedStyle(() => ({
    height: between(idleH, liveH, morph.value),
    transform: [{ translateY: between(idleTop, 0, morph.value) }],
  }));
  // The bar's ground stays hidden for the first half of the way, then comes up: 0.5 gives 0, 0.75
  // gives 0.5.
  const barStyle = useAnimatedStyle(() => ({
    opacity: Math.max(0, morph.value - 0.5) * 2,
  }));
  // The small poster has the large one's shape, so that nothing is laid out anew on the way.
  const posterStyle = useAnimatedStyle(() => {
    // Scaling keeps a view's centre in place, so the shifts lead from the large poster's centre to
    // `small`, the centre of the small one. They stand before the scale in the list; after it, the
    // distances would shrink as well.
    const scale = between(1, smallScale, morph.value);
    const small = { x: space2 + (posterSmH * 4) / 10, y: space2 + posterSmH / 2 };
    return {
      transform: [
        { translateX: between(0, small.x - wellW / 2, morph.value) },
        { translateY: between(0, small.y - (space4 + posterH / 2), morph.value) },
        { scale },
      ],
    };
  });
  // The poster's scale shrinks its corners too, so the radius is divided by it. At a scale of
  // 0.25, a radius of 4 on screen has to be set as 16.
  const cornerStyle = useAnimatedStyle(() => ({
    borderRadius: between(radiusMd, radiusXs, morph.value) / between(1, smallScale, morph.value),
  }));
  // The shadow has its own view, so it can fade while the picture stays opaque.
  const shadowStyle = useAnimatedStyle(() => ({ opacity: 1 - morph.value }));
  const badgeStyle = useAnimatedStyle(() => {
    // Dividing by the poster's scale below cancels it, so this is the badge's size on screen. With
    // reduced motion it keeps that size and merely fades.
    const scale = badgeScale * (reduceMotion ? 1 : between(1, 0.4, morph.value));
    // The poster that it lies on shrinks, too.
    return {
      opacity: 1 - morph.value,
      transform: [{ scale: scale / between(1, smallScale, morph.value) }],
    };
  });
  // The text changes its place half-way, where it can't be seen.
  const textStyle = useAnimatedStyle(() => {
    // Falls from 1 to 0 at the half-way point and rises again: 0.25 and 0.75 both give 0.5. The
    // jump in position and alignment has to stay at 0.5, or it would be seen.
    const opacity = Math.abs(2 * morph.value - 1);
    return morph.value > 0.5
      ? { opacity, left: posterSmW + space5, top: liveH / 2 - space6, alignItems: 'flex-start' }
      : { opacity, left: space4, top: space4 + posterH + space2, alignItems: 'center' };
  });
  const titleStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: depthInCover('title', wave.value, pageH) }],
  }));
  // On its way it would cross the title, so it shows only near its place.
  const hintStyle = useAnimatedStyle(() => ({
    opacity: Math.max(0, 1 - 5 * Math.abs(wave.value)),
    transform: [{ translateY: depthInCover('hint', wave.value, pageH) }],
  }));
  // The tag is mounted only while live, so it fades in with the bar but leaves at once when the
  // game stops.
  const tagStyle = useAnimatedStyle(() => ({ opacity: morph.value }));

  // The waiting box, centred in the well. `posterStyle` measures its shifts from this box's
  // centre, so both must change together.
  const poster = { left: (wellW - posterW) / 2, top: space4, width: posterW, height: posterH };
  const badge = {
    height: m.controlLg,
    borderRadius: m.controlLg / 2,
    paddingHorizontal: m.space5,
    gap: m.space2,
  };
  return (
    <Animated.View pointerEvents="box-none" style={[{ marginHorizontal: space4 }, wellStyle]}>
      <SpringPressable
        testID={props.testID}
        accessibilityLabel={
          live ? at('arcade.feed.tapTitleToStop') : at('arcade.a11y.cover', { title: game.title })
        }
        pressedScale={live ? 0.985 : 0.96}
        onPress={onToggle}
        style={StyleSheet.absoluteFill}
      >
        <Animated.View
          style={[
            styles.fill,
            { backgroundColor: c.mediaStage, borderRadius: m.radiusLg },
            barStyle,
          ]}
        />
        <Animated.View style={[styles.poster, poster, posterStyle]}>
          <Animated.View
            style={[styles.fill, styles.shadow, { borderRadius: radiusMd }, shadowStyle]}
          />
          <Animated.View
            style={[styles.fill, styles.clip, { backgroundColor: game.coverA }, cornerStyle]}
          >
            <ArcadeCover
              uri={arcadeCoverOf(game)}
              art={bundledLaunchArt(game, null)}
              resizeMode="cover"
              style={styles.fill}
            />
          </Animated.View>
          {playable && (
            <Animated.View style={[styles.badgePlace, { top: space10 - space4 }, badgeStyle]}>
              <LinearGradient colors={nightColors.goldFace} style={[styles.badge, badge]}>
                <ArcadeIcon name="playSolid" size={m.iconMd} color={nightColors.inkOnGold} />
                <Text tight type="button" style={styles.badgeText}>
                  {at('arcade.nav.play')}
                </Text>
              </LinearGradient>
            </Animated.View>
          )}
        </Animated.View>
        <Animated.View style={[styles.text, { right: space4 }, textStyle]}>
          <Animated.Text
            numberOfLines={1}
            maxFontSizeMultiplier={TIGHT_TEXT_SCALE}
            style={[type.titleMd, styles.title, titleStyle]}
          >
            {game.title}
          </Animated.Text>
          {live ? (
            <Animated.View
              style={[
                styles.tag,
                { backgroundColor: MEDIA_TAG_COLOR, paddingHorizontal: space2 },
                tagStyle,
              ]}
            >
              <Text numberOfLines={1} tight type="caption" style={styles.category}>
                {game.category}
              </Text>
            </Animated.View>
          ) : (
            <Animated.Text
              numberOfLines={1}
              maxFontSizeMultiplier={TIGHT_TEXT_SCALE}
              style={[type.caption, styles.hint, { color: c.textOnMediaSoft }, hintStyle]}
            >
              {at(playable ? 'arcade.feed.tapCoverToPlay' : 'arcade.feed.notPublished')}
            </Animated.Text>
          )}
        </Animated.View>
      </SpringPressable>
    </Animated.View>
  );
}

/** What a text moves on top of the cover that it lies in. */
function depthInCover(depth: 'title' | 'hint', position: number, pageH: number): number {
  'worklet';
  // FeedItem already moves the whole cover, so its shift is taken off here. If the title should
  // move 120 and the cover moves 40, this gives 80, and the sum is 120 again.
  return layerShift(depth, position, pageH) - layerShift('cover', position, pageH);
}

/** The narrowest poster that carries the whole badge. */
const BADGE_POSTER_W = 168;
const { shadowOffsetY, shadowRadius, shadowOpacity } = arcadeCover;

/**
 * The layers inside the pressable take no touches, so a tap anywhere on them reaches it.
 * `badgePlace` gets a `top` from the component, which moves its centred badge down by half that
 * amount.
 */
const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  clip: { overflow: 'hidden' },
  poster: { position: 'absolute', pointerEvents: 'none' },
  shadow: { boxShadow: `0 ${shadowOffsetY}px ${shadowRadius}px ${shadeAt(shadowOpacity)}` },
  badgePlace: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  badge: { flexDirection: 'row', alignItems: 'center' },
  badgeText: { color: nightColors.inkOnGold, fontWeight: '800' },
  text: { position: 'absolute', pointerEvents: 'none' },
  title: {
    color: nightColors.ink,
    fontWeight: '800',
    textShadowColor: shadeAt(0.55),
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 6,
  },
  hint: { textShadowColor: shadeAt(0.55), textShadowRadius: 4 },
  tag: { maxWidth: '100%', paddingVertical: 1, borderRadius: 999 },
  category: { color: nightColors.ink, textTransform: 'capitalize' },
});
