/*
 * Shows the games as full-height pages and plays one in its place. Its position, list and play are
 * kept in one state object that changes only through the functions of feedState: pager events,
 * taps, the player's callbacks and a changed game list each go through one of them. The scroll
 * offset is a shared value, so pages can follow it without a render, and React state is touched
 * only when the pager passes far enough or settles. Only the pages around near are mounted, and
 * the player goes to the live one alone.
 */
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffectEvent, useLayoutEffect, useMemo, useRef, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
} from 'react-native';
import { runOnJS, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeGameByKey } from '@/data/games/arcadeGameByKey';
import { arcadeOpenUrl, useArcadeGames } from '@/data/games/reachableGames';
import { useBackButton } from '@/platform/backButton';
import { clipped } from '@/platform/clipped';
import { VerticalPager, type VerticalPagerControl } from '@/platform/verticalPager';
import { GameStage } from '@/screens/arcade/game/page/GameStage';
import { playWorkOf } from '@/screens/arcade/game/reports/playDwell';
import { useReduceMotion } from '@/ui/motion/motion';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import type { ArcadeActions } from '../game/GamePage';
import { listKeysOf } from '../gameLists';
import { AwaitedGames } from '../home/AwaitedGames';
import { FeedItem } from './FeedItem';
import { isLiveItem, pagerEnabled } from './feedLive';
import type { FeedSocial } from './FeedMeta';
import {
  madeReady,
  moved,
  openFeed,
  passed,
  reopened,
  settled,
  stopped,
  toggled,
  withGames,
} from './feedState';
import { useCoverPrefetch, usePageWarmUp } from './pageWarmUp';

const MARGIN = 16;

type FeedProps = {
  /** The space that the bar above takes. */
  topInset: number;
  actions: ArcadeActions;
  socialByKey?: ReadonlyMap<string, FeedSocial>;
  heatByKey?: ReadonlyMap<string, number | string>;
  onPublisher?: (game: ArcadeGame) => void;
};

/** One game per page, each played in its place. While one is played, the pages stay where they are. */
export function Feed({ topInset, actions, socialByKey, heatByKey, onPublisher }: FeedProps) {
  const { c } = useArcadeTheme();
  const reduceMotion = useReduceMotion();
  const visible = useArcadeGames();
  // The initializer runs on the first render only; later lists come in through withGames.
  const [state, setState] = useState(() => openFeed(visible));
  const current = withGames(state, visible);
  // Setting state during render makes React start over before it paints, so no frame shows the old
  // list. withGames has to return the same object when there is nothing to take in, or this would
  // loop.
  if (current !== state) setState(current);
  const { live, shown, near, scrolling, jumps, work, ready } = current;
  const { index, liveKey } = live;

  // The feed fills the window: its first page needn't wait to be measured, behind a black screen.
  const window = useWindowDimensions();
  const [height, setHeight] = useState(window.height);
  // Whole heights keep the page tops whole: 800.3 becomes 800, and page 3 starts at 2400.
  const measure = ({ nativeEvent }: LayoutChangeEvent) =>
    setHeight(Math.round(nativeEvent.layout.height));

  const pager = useRef<VerticalPagerControl>(null);
  const offset = useSharedValue(0);
  // An effect event reads the newest index without making it a trigger. The effect below runs on
  // jumps or a new height; if it ran on index as well, each settled swipe would set off another
  // jump.
  const align = useEffectEvent(() => pager.current?.jumpTo(index));
  // Before the next paint: a page that moves within the list doesn't move on the screen.
  useLayoutEffect(() => align(), [jumps, height]);

  const pass = useCallback((page: number) => setState((now) => passed(now, page)), []);
  // Runs on the UI thread and calls over to JavaScript only when the pager is more than one page
  // from near. With a height of 800, near 1 and an offset of 2080, the place is 2.6, so page 3 is
  // passed on and the mounted pages move along. The height check avoids a division by zero.
  useAnimatedReaction(
    () => (height > 0 ? offset.value / height : 0),
    (place) => {
      if (Math.abs(place - near) > 1) runOnJS(pass)(Math.round(place));
    },
  );

  usePageWarmUp(shown[index]);
  useCoverPrefetch(shown, index);

  // stop, retry and toggle work on the newest state through updaters, so they keep their identity
  // and never act on an outdated one.
  const stop = useCallback(() => setState(stopped), []);
  const retry = useCallback(() => setState(reopened), []);
  const toggle = useCallback((game: ArcadeGame, page: number) => {
    // The address is looked up at the tap. If the key has no record, toggled gets no address and
    // has to deal with that.
    const record = arcadeGameByKey(game.key);
    const address = record && arcadeOpenUrl(record);
    setState((now) => toggled(now, page, game.key, address));
  }, []);
  // A screen above the feed has the back button for itself.
  const focused = useIsFocused();
  // Active only while a game is live and this screen has the focus, so otherwise back does what it
  // normally does.
  useBackButton(
    () => {
      stop();
      return true;
    },
    focused && liveKey !== null,
  );

  const launching = liveKey !== null && !ready;
  const { onRequestLogin } = actions;
  // The player's readiness is read from its trace text. Changing that wording in the player
  // without changing it here would leave launching true for as long as the game is played.
  const noteTrace = useCallback((line: string) => {
    if (line.startsWith('ready via=')) setState(madeReady);
  }, []);
  // The memoized element lets React skip the player when the feed renders for other reasons, such
  // as a page that settles. All callbacks it takes must therefore stay stable.
  const stage = useMemo(() => {
    const game = liveKey === null ? null : arcadeGameByKey(liveKey);
    return (
      <GameStage
        state={work}
        onClose={stop}
        onReclaim={stop}
        onRetry={retry}
        onTrace={noteTrace}
        onRequestLogin={onRequestLogin}
        work={game ? playWorkOf(game) : undefined}
        testIDPrefix="arcade-feed-player"
      />
    );
  }, [work, liveKey, stop, retry, noteTrace, onRequestLogin]);

  // Made from the whole list and picked by page, because game.key may occur twice and React needs
  // distinct keys among siblings.
  const keys = useMemo(() => listKeysOf(shown), [shown]);
  // At most three pages are mounted: near 5 gives pages 4, 5 and 6, and near 0 gives 0 and 1.
  const first = Math.max(0, near - 1);

  return (
    <View
      testID="arcade-feed"
      onLayout={measure}
      style={[styles.feed, { backgroundColor: c.immersiveBg }]}
    >
      {shown.length === 0 && (
        <ScrollView contentContainerStyle={[styles.awaited, { paddingTop: topInset + MARGIN }]}>
          <AwaitedGames width={window.width - 2 * MARGIN} />
        </ScrollView>
      )}
      {height > 0 && shown.length > 0 && (
        <VerticalPager
          ref={pager}
          testID="arcade-feed-pager"
          pageHeight={height}
          pageCount={shown.length}
          enabled={pagerEnabled(live)}
          offset={offset}
          onMove={() => setState(moved)}
          onSettle={(y) => setState((now) => settled(now, y, height))}
        >
          {shown.slice(first, near + 2).map((game, place) => {
            // The position in the slice isn't the page; with first at 4, the second item is page
            // 5.
            const page = first + place;
            // Two games may share one key, but only one is played.
            const isLive = page === index && isLiveItem(live, game.key);
            return (
              <FeedItem
                key={keys[page]}
                game={game}
                index={page}
                height={height}
                topInset={topInset}
                scrollY={offset}
                scrolling={scrolling}
                live={isLive}
                launching={isLive && launching}
                liveSlot={isLive ? stage : null}
                social={socialByKey?.get(game.key)}
                heat={heatByKey?.get(game.key)}
                showSwipeHint={page === 0}
                reduceMotion={reduceMotion}
                actions={actions}
                onToggleLive={toggle}
                onPublisher={onPublisher}
              />
            );
          })}
        </VerticalPager>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  feed: { flex: 1, ...clipped },
  awaited: { paddingHorizontal: MARGIN, paddingBottom: MARGIN },
});
