import type { ArcadeGame } from '@/data/games/arcadeGame';

import {
  dropWork,
  idleKeepAlive,
  openWork,
  type KeepAliveWork,
} from '@/screens/arcade/game/page/keepAlive';
import {
  feedIndexFor,
  idleFeedLive,
  nextFeedData,
  settleAt,
  stopLive,
  toggleLive,
  type FeedLiveState,
} from './feedLive';

/** Everything that the feed's pages are drawn from. */
export type FeedState = Readonly<{
  live: FeedLiveState;
  shown: readonly ArcadeGame[];
  /** The page around which others are kept ready. It runs ahead of the settled one in a fast scroll. */
  near: number;
  scrolling: boolean;
  /** Goes up whenever the pager has to follow the index. */
  jumps: number;
  /** What the stage plays, and whether there is something to see yet. */
  work: KeepAliveWork;
  ready: boolean;
}>;

export const openFeed = (shown: readonly ArcadeGame[]): FeedState => ({
  live: idleFeedLive,
  shown,
  near: 0,
  scrolling: false,
  jumps: 0,
  work: idleKeepAlive,
  ready: false,
});

/** A play that ends takes its page along, and one that begins loads a new page. */
function withLive(state: FeedState, live: FeedLiveState, address: string | null = null): FeedState {
  if (live === state.live) return state;
  if (live.liveKey === state.live.liveKey) return { ...state, live };
  const dropped = dropWork(state.work);
  const work = address === null ? dropped : openWork(dropped, address);
  return { ...state, live, work, ready: false };
}

/** Takes the new list, unless a game is played or the pages move: then it waits. */
export function withGames(state: FeedState, visible: readonly ArcadeGame[]): FeedState {
  if (state.scrolling) return state;
  const { live, shown } = state;
  const next = nextFeedData({
    visible,
    liveKey: live.liveKey,
    prevData: shown,
    prevIndex: live.index,
  });
  if (next.data === shown) return state;
  const shift = next.index === live.index ? 0 : 1;
  return {
    ...state,
    shown: next.data,
    live: settleAt(live, next.index),
    near: next.index,
    jumps: state.jumps + shift,
  };
}

export const moved = (state: FeedState): FeedState =>
  state.scrolling ? state : { ...state, scrolling: true };

export const passed = (state: FeedState, near: number): FeedState =>
  near === state.near ? state : { ...state, near };

export function settled(state: FeedState, offsetY: number, pageHeight: number): FeedState {
  const near = feedIndexFor(offsetY, pageHeight, state.shown.length);
  return { ...withLive(state, settleAt(state.live, near)), near, scrolling: false };
}

/** A tap on a page that still moves counts: the feed rests there. */
export function toggled(
  state: FeedState,
  index: number,
  key: string,
  address: string | null,
): FeedState {
  const live = toggleLive(settleAt(state.live, index), key, true);
  const jumps = state.jumps + (state.scrolling ? 1 : 0);
  return {
    ...withLive(state, live, live.liveKey && address),
    near: index,
    scrolling: false,
    jumps,
  };
}

export const stopped = (state: FeedState): FeedState => withLive(state, stopLive(state.live));

/** The page did not come: the same play, with the page loaded anew. */
export const reopened = (state: FeedState): FeedState => {
  const { url } = state.work;
  return url === null
    ? state
    : { ...state, work: openWork(dropWork(state.work), url), ready: false };
};

export const madeReady = (state: FeedState): FeedState =>
  state.ready || state.live.liveKey === null ? state : { ...state, ready: true };
