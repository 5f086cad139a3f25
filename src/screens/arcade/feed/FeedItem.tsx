/*
 * Lays out one page of the feed and divides its height between the cover, the texts at the foot
 * and, while live, the stage. The scroll offset becomes a page position that moves and fades the
 * layers without rendering again. `live` starts two more animations: the stage and the darkness
 * fade in, and the cover's drift dies away. FeedCover runs its own change into the title bar from
 * the same flag, and its tap is what asks the parent to toggle.
 */
import { memo, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { GameLaunchSplash } from '@/ui/covers/GameLaunchSplash';
import { arcadeLayer, arcadeParallax } from '@/ui/theme/arcadeConstants';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import type { ArcadeActions } from '../game/GamePage';
import { FeedBackdrop } from './FeedBackdrop';
import { FeedCover, feedTitleBarH } from './FeedCover';
import { FeedHint } from './FeedHint';
import { FeedMeta, feedMetaHeight, type FeedSocial } from './FeedMeta';
import {
  bobOf,
  layerOpacity,
  layerShift,
  useFloat,
  usePageLive,
  usePagePosition,
} from './feedMotion';
import { FeedRail } from './FeedRail';

type FeedItemProps = {
  game: ArcadeGame;
  index: number;
  /**
   * Also the distance between pages: page 2 at a height of 800 starts at 1600.
   */
  height: number;
  topInset: number;
  scrollY: SharedValue<number>;
  /**
   * The backdrop is asked for its blur only while the feed stands still.
   */
  scrolling: boolean;
  live: boolean;
  /** Live, with nothing to see yet. */
  launching: boolean;
  /** The stage, on the live page only. */
  liveSlot: ReactNode;
  social?: FeedSocial;
  heat?: number | string;
  showSwipeHint: boolean;
  reduceMotion: boolean;
  /**
   * The page is memoised by shallow comparison, so a new object or callback on each parent render
   * would render the page again.
   */
  actions: ArcadeActions;
  onToggleLive: (game: ArcadeGame, index: number) => void;
  onPublisher?: (game: ArcadeGame) => void;
};

/** One page of the feed: a game to look at, or the game itself under its title bar. */
export const FeedItem = memo(function FeedItem(props: FeedItemProps) {
  const { game, index, height, topInset, live, reduceMotion } = props;
  const theme = useArcadeTheme();
  const { c, m, type } = theme;
  const { bottom } = useSafeAreaInsets();
  const { fontScale } = useWindowDimensions();
  const position = usePagePosition(index, height, props.scrollY);
  const played = usePageLive(live, reduceMotion);
  const float = useFloat(live, reduceMotion);

  // The body's height, in which FeedCover centres the waiting cover.
  const bodyH = height - topInset - m.space7;
  const footBottom = bottom + m.space8;
  // A height of 559 gives one line, 560 gives three. The same number goes to `feedMetaHeight` and
  // to FeedMeta, so that the room kept matches the lines allowed.
  const textLines = height < LOW_PAGE ? 1 : 3;
  // What is left for the cover between the top inset and the texts. A page of 800 with an inset of
  // 50, a foot at 60 and texts of 90 leaves 600.
  const freeH = height - topInset - footBottom - feedMetaHeight(theme, textLines, fontScale);
  const coverStyle = useAnimatedStyle(() => {
    const p = position.value;
    // The float value needs time to settle, and even at 0 it means a raised cover, not a centred
    // one. Fading the bob out with `played` brings the title bar to its exact place.
    const bob = bobOf(float.value, p) * (1 - played.value);
    return {
      opacity: layerOpacity(p),
      transform: [
        { translateY: layerShift('cover', p, height) + bob },
        { scale: 1 - (1 - arcadeParallax.coverScaleMin) * Math.abs(p) },
      ],
    };
  });
  // Grows from 0.96 to full size while it fades in; with reduced motion the size stays fixed.
  const stageStyle = useAnimatedStyle(() => ({
    opacity: played.value,
    transform: [{ scale: reduceMotion ? 1 : 0.96 + 0.04 * played.value }],
  }));
  const darkStyle = useAnimatedStyle(() => ({ opacity: played.value }));
  // Begins beneath the title bar, since the live cover sits at the top of a body that starts at
  // `topInset`.
  const stageBox = {
    top: topInset + feedTitleBarH(m) + m.space3,
    // Leaves the line beneath it free.
    bottom: bottom + m.space4 + type.caption.lineHeight + m.space2,
    left: m.space4,
    right: m.space4,
    borderRadius: m.radiusLg,
    backgroundColor: c.immersiveBg,
  };

  // Later layers lie over earlier ones: backdrop, darkness, stage, then cover. The foot and the
  // swipe hint make way for the stop hint while the game is live.
  return (
    <View
      testID={`arcade-feed-item-${game.key}`}
      style={[styles.page, { top: index * height, height, backgroundColor: c.immersiveBg }]}
    >
      <FeedBackdrop
        game={game}
        top={topInset}
        pageH={height}
        position={position}
        blurred={!props.scrolling}
      />
      {live && (
        <>
          {/* It goes together with the game, which leaves the picture behind, not darkness. */}
          <Animated.View style={[styles.dark, { backgroundColor: c.immersiveBg }, darkStyle]} />
          <Animated.View
            testID={`arcade-feed-stage-${game.key}`}
            style={[styles.stage, stageBox, stageStyle]}
          >
            <SafeAreaInsetsContext value={NO_INSETS}>{props.liveSlot}</SafeAreaInsetsContext>
            <GameLaunchSplash game={game} reduceMotion={reduceMotion} ready={!props.launching} />
          </Animated.View>
        </>
      )}
      <Animated.View
        pointerEvents="box-none"
        style={[styles.body, { top: topInset, height: bodyH }, coverStyle]}
      >
        <FeedCover
          testID={`arcade-feed-cover-${game.key}`}
          game={game}
          live={live}
          playable
          onToggle={() => props.onToggleLive(game, index)}
          wave={position}
          pageH={height}
          bodyH={bodyH}
          freeH={freeH}
          reduceMotion={reduceMotion}
        />
      </Animated.View>
      {live ? (
        <FeedHint textKey="arcade.feed.tapTitleToStop" />
      ) : (
        <>
          <View
            style={[
              styles.foot,
              { left: m.gutter, right: m.space3, bottom: footBottom, gap: m.space6 },
            ]}
          >
            <FeedMeta
              game={game}
              social={props.social}
              heat={props.heat}
              textLines={textLines}
              position={position}
              pageH={height}
            />
            <FeedRail game={game} onShare={props.actions.onShare} onPublisher={props.onPublisher} />
          </View>
          {props.showSwipeHint && (
            <FeedHint textKey="arcade.feed.swipeForNext" position={position} pageH={height} />
          )}
        </>
      )}
    </View>
  );
});

/** In a split screen the cover needs the room of the texts. */
const LOW_PAGE = 560;

/** The stage lies inside the page, away from the screen's edges. */
const NO_INSETS = { top: 0, right: 0, bottom: 0, left: 0 };

/**
 * The page clips layers that shift past its edges. The foot lets touches through between its
 * children, so it doesn't block what lies behind it.
 */
const styles = StyleSheet.create({
  page: { position: 'absolute', left: 0, right: 0, overflow: 'hidden' },
  body: { position: 'absolute', left: 0, right: 0 },
  dark: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  stage: { position: 'absolute', overflow: 'hidden' },
  foot: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
    zIndex: arcadeLayer.chrome,
    pointerEvents: 'box-none',
  },
});
