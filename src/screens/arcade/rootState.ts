import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeGameByKey } from '@/data/games/arcadeGameByKey';
import type { CoverPlace } from '@/ui/covers/coverPlace';

import type { TargetHandoff } from './roundEnd/TargetPlayReport';
import { viewAfterGameClose, type ArcadeView } from './rootViews';

/** What the arcade shows and where each game returns to. Games are held by their keys. */
export type RootState = Readonly<{
  view: ArcadeView;
  playingKey: string | null;
  /** Where the game was opened from; null when another game was in the way. */
  returnView: ArcadeView | null;
  /** The cover that is growing into the game's launch picture, over the view that it was tapped in. */
  flight: CoverPlace | null;
  detailKey: string | null;
  /** The game whose round break is shown. */
  breakHost: string | null;
  /** A video or a trial lies over the round break. */
  breakCovered: boolean;
  /** A game that was promoted there, until it counts as played. */
  handoff: TargetHandoff | null;
  /** The game over which others are recommended. */
  recommendedFor: string | null;
  /** Each rise asks the game's page for its next level. */
  nextLevelSignal: number;
}>;

export type RootEvent =
  | { kind: 'shown'; view: ArcadeView }
  | { kind: 'detailShown'; key: string }
  | { kind: 'opened'; key: string; from?: CoverPlace | null }
  | { kind: 'flightLanded' }
  | { kind: 'closed'; toRoundBreak: boolean }
  | { kind: 'breakLeft' }
  | { kind: 'breakCovered'; covered: boolean }
  | { kind: 'handedOff'; handoff: TargetHandoff }
  | { kind: 'handoffReported' }
  | { kind: 'levelFinished'; key: string }
  | { kind: 'nextLevelChosen' }
  | { kind: 'switched'; key: string };

export const initialRootState = (view: ArcadeView): RootState => ({
  view,
  playingKey: null,
  returnView: null,
  flight: null,
  detailKey: null,
  breakHost: null,
  breakCovered: false,
  handoff: null,
  recommendedFor: null,
  nextLevelSignal: 0,
});

export function nextRootState(state: RootState, event: RootEvent): RootState {
  switch (event.kind) {
    case 'shown':
      return { ...state, view: event.view, flight: null };
    case 'detailShown':
      return { ...state, view: 'detail', detailKey: event.key, flight: null };
    case 'opened': {
      // The second tap of two quick ones.
      if (isPlaying(state, event.key)) return state;
      // A thumb that was faster than the flight tapped what lies behind it.
      const { view } = behindFlight(state) ?? state;
      const isOverGame = view === 'game' || view === 'break';
      if (isOverGame) return { ...played(state, event.key), returnView: null };
      return { ...played(state, event.key), returnView: view, flight: event.from ?? null };
    }
    case 'flightLanded':
      return { ...state, flight: null };
    case 'switched':
      return { ...played(state, event.key), recommendedFor: null };
    case 'closed':
      return event.toRoundBreak && state.playingKey !== null
        ? { ...left(state), view: 'break', breakHost: state.playingKey }
        : left(state);
    case 'breakLeft':
      return left(state);
    case 'breakCovered':
      return { ...state, breakCovered: event.covered };
    case 'handedOff':
      return { ...played(state, event.handoff.targetKey), handoff: event.handoff };
    case 'handoffReported':
      return { ...state, handoff: null };
    case 'levelFinished':
      // The game may be gone by the time it has told.
      return isPlaying(state, event.key) ? { ...state, recommendedFor: event.key } : state;
    case 'nextLevelChosen':
      return { ...state, recommendedFor: null, nextLevelSignal: state.nextLevelSignal + 1 };
  }
}

export const isPlaying = ({ view, playingKey }: RootState, key: string): boolean =>
  view === 'game' && playingKey === key;

const played = (state: RootState, key: string): RootState => ({
  ...state,
  view: 'game',
  playingKey: key,
  flight: null,
  breakHost: null,
  breakCovered: false,
  recommendedFor: state.recommendedFor === key ? key : null,
});

const left = (state: RootState): RootState => ({
  ...state,
  view: viewAfterGameClose(state.returnView),
  playingKey: null,
  flight: null,
  breakHost: null,
  breakCovered: false,
  recommendedFor: null,
});

/** What lies behind a cover in flight: the view that it was tapped in. */
export const behindFlight = (state: RootState): RootState | null => state.flight && left(state);

/** The game that the view is about: none for a list, or when the game has left the catalog. */
export function subjectOf({
  view,
  playingKey,
  detailKey,
  breakHost,
}: RootState): ArcadeGame | null {
  const keys: Partial<Record<ArcadeView, string | null>> = {
    game: playingKey,
    detail: detailKey,
    break: breakHost,
  };
  const key = keys[view];
  return key ? arcadeGameByKey(key) : null;
}
