import type { ArcadeGame } from '@/data/games/arcadeGame';

/** Which page the feed rests on, and which game is played in place. */
export type FeedLiveState = Readonly<{ index: number; liveKey: string | null }>;

export const idleFeedLive: FeedLiveState = { index: 0, liveKey: null };

/** The page nearest to the offset; half-way it is the later one. */
export function feedIndexFor(offsetY: number, pageHeight: number, count: number): number {
  if (!(pageHeight > 0) || count <= 0) return 0;
  return Math.min(count - 1, Math.max(0, Math.round(offsetY / pageHeight)));
}

// Each step gives the same state back when it changes nothing.

/** Another page ends the play. */
export const settleAt = (state: FeedLiveState, index: number): FeedLiveState =>
  index === state.index ? state : { index, liveKey: null };

export function toggleLive(state: FeedLiveState, key: string, allowStart: boolean): FeedLiveState {
  if (isLiveItem(state, key)) return stopLive(state);
  return allowStart ? { ...state, liveKey: key } : state;
}

export const stopLive = (state: FeedLiveState): FeedLiveState =>
  state.liveKey === null ? state : { ...state, liveKey: null };

export const pagerEnabled = ({ liveKey }: FeedLiveState): boolean => liveKey === null;

export const isLiveItem = ({ liveKey }: FeedLiveState, key: string): boolean => liveKey === key;

// --- the list

type Games = readonly ArcadeGame[];

export type FeedDataResult = {
  data: Games;
  index: number;
  /** A game is played, so the list waits. */
  frozen: boolean;
};

type FeedDataInput = {
  visible: Games;
  liveKey: string | null;
  prevData: Games;
  prevIndex: number;
};

const clampIndex = (index: number, count: number): number =>
  Number.isFinite(index) ? Math.max(0, Math.min(Math.trunc(index), count - 1)) : 0;

/** The page of the game. Two games may share a key; then the one that is there already stays. */
function placeOf(games: Games, key: string | undefined, index: number): number {
  const place = games[index]?.key === key ? index : games.findIndex((game) => game.key === key);
  return place < 0 ? clampIndex(index, games.length) : place;
}

/** The list to show, and the page on which the game on screen stays on screen. */
export function nextFeedData(input: FeedDataInput): FeedDataResult {
  const { visible, liveKey, prevData, prevIndex } = input;
  if (prevData.length === 0) {
    return { data: visible, index: clampIndex(prevIndex, visible.length), frozen: false };
  }
  const index = clampIndex(prevIndex, prevData.length);
  if (liveKey !== null) {
    return { data: prevData, index: placeOf(prevData, liveKey, index), frozen: true };
  }
  return { data: visible, index: placeOf(visible, prevData[index]?.key, index), frozen: false };
}
