import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeGameByKey } from '@/data/games/arcadeGameByKey';
import type { CoverPlace } from '@/ui/covers/coverPlace';

import type { TargetHandoff } from './roundEnd/TargetPlayReport';
import { viewAfterGameClose, type ArcadeView } from './rootViews';

/**
 * What the arcade shows and where each game returns to. A game is kept as it was opened: a later list may
 * lack it, and the player is still in it.
 */
export type RootState = Readonly<{
  view: ArcadeView;
  playing: ArcadeGame | null;
  /** Where the game was opened from; null when another game was in the way. */
  returnView: ArcadeView | null;
  /** The cover that is growing into the game's launch picture, over the view that it was tapped in. */
  flight: CoverPlace | null;
  detail: ArcadeGame | null;
  /** The game whose round break is shown. */
  breakHost: ArcadeGame | null;
  /** A game that was promoted there, until it counts as played. */
  handoff: TargetHandoff | null;
  /** The game over which others are recommended. */
  recommendedFor: string | null;
  /** Each rise asks the game's page for its next level. */
  nextLevelSignal: number;
}>;

export type RootEvent =
  | { kind: 'shown'; view: ArcadeView }
  | { kind: 'detailShown'; game: ArcadeGame }
  | { kind: 'opened'; game: ArcadeGame; from?: CoverPlace | null }
  | { kind: 'flightLanded' }
  | { kind: 'closed'; toRoundBreak: boolean }
  | { kind: 'breakLeft' }
  | { kind: 'handedOff'; game: ArcadeGame; handoff: TargetHandoff }
  | { kind: 'handoffReported' }
  | { kind: 'levelFinished'; key: string }
  | { kind: 'nextLevelChosen' }
  | { kind: 'switched'; game: ArcadeGame };

export const initialRootState = (view: ArcadeView): RootState => ({
  view,
  playing: null,
  returnView: null,
  flight: null,
  detail: null,
  breakHost: null,
  handoff: null,
  recommendedFor: null,
  nextLevelSignal: 0,
});

export function nextRootState(state: RootState, event: RootEvent): RootState {
  switch (event.kind) {
    case 'shown':
      return { ...state, view: event.view, flight: null };
    case 'detailShown':
      return { ...state, view: 'detail', detail: event.game, flight: null };
    case 'opened': {
      // The second tap of two quick ones.
      if (isPlaying(state, event.game.key)) return state;
      // A thumb that was faster than the flight tapped what lies behind it.
      const { view } = behindFlight(state) ?? state;
      const isOverGame = view === 'game' || view === 'break';
      if (isOverGame) return { ...played(state, event.game), returnView: null };
      return { ...played(state, event.game), returnView: view, flight: event.from ?? null };
    }
    case 'flightLanded':
      return { ...state, flight: null };
    case 'switched':
      return { ...played(state, event.game), recommendedFor: null };
    case 'closed':
      return event.toRoundBreak && state.playing !== null
        ? { ...left(state), view: 'break', breakHost: state.playing }
        : left(state);
    case 'breakLeft':
      return left(state);
    case 'handedOff':
      return { ...played(state, event.game), handoff: event.handoff };
    case 'handoffReported':
      return { ...state, handoff: null };
    case 'levelFinished':
      // The game may be gone by the time it has told.
      return isPlaying(state, event.key) ? { ...state, recommendedFor: event.key } : state;
    case 'nextLevelChosen':
      return { ...state, recommendedFor: null, nextLevelSignal: state.nextLevelSignal + 1 };
  }
}

export const isPlaying = ({ view, playing }: RootState, key: string): boolean =>
  view === 'game' && playing?.key === key;

const played = (state: RootState, game: ArcadeGame): RootState => ({
  ...state,
  view: 'game',
  playing: game,
  flight: null,
  breakHost: null,
  recommendedFor: state.recommendedFor === game.key ? game.key : null,
});

const left = (state: RootState): RootState => ({
  ...state,
  view: viewAfterGameClose(state.returnView),
  playing: null,
  flight: null,
  breakHost: null,
  recommendedFor: null,
});

/** What lies behind a cover in flight: the view that it was tapped in. */
export const behindFlight = (state: RootState): RootState | null => state.flight && left(state);

/** The game that the view is about, as the latest list has it; null for a view of many games. */
export function subjectOf({ view, playing, detail, breakHost }: RootState): ArcadeGame | null {
  const games: Partial<Record<ArcadeView, ArcadeGame | null>> = {
    game: playing,
    detail,
    break: breakHost,
  };
  const kept = games[view] ?? null;
  return kept && (arcadeGameByKey(kept.key) ?? kept);
}
