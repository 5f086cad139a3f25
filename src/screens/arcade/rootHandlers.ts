import type { Dispatch } from 'react';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeHasVisibleSurface } from '@/data/games/reachableGames';
import type { CoverPlace } from '@/ui/covers/coverPlace';
import type { OpenRoute, RouteName } from '@/screens/openRoute';

import { HOT_PROMPT_HIDDEN } from './creationEntries';
import { makeDetourLimit } from './game/bridge/detourLimit';
import type { ArcadeActions } from './game/GamePage';
import type { RootEvent } from './rootState';
import type { ArcadeHint } from './HintToast';

type RootTools = {
  dispatch: Dispatch<RootEvent>;
  raiseHint: (hint: ArcadeHint) => void;
  openRoute: OpenRoute;
  /** Null takes the sheet away. */
  share: (game: ArcadeGame | null) => void;
  /** Whether a closed game is followed by the round break. */
  toRoundBreak: boolean;
  /** Whether a tapped cover grows into the launch picture. */
  coversFly: boolean;
};

export type RootHandlers = ReturnType<typeof makeRootHandlers>;

/**
 * What the views call. It is made once: a new function would reach the running game, and whatever else
 * is memoized, on every render of the root.
 */
export function makeRootHandlers(tools: RootTools) {
  const { dispatch, raiseHint, openRoute, share, toRoundBreak, coversFly } = tools;
  const takeDetour = makeDetourLimit();
  const actions: ArcadeActions = {
    onShare: share,
    onRequestLogin() {
      if (takeDetour()) openRoute('ArcadeSignIn');
    },
  };
  function open(game: ArcadeGame, from: CoverPlace | null = null): void {
    if (!arcadeHasVisibleSurface(game)) raiseHint('play');
    else dispatch({ kind: 'opened', game, from: coversFly ? from : null });
  }
  return {
    actions,
    share: (game: ArcadeGame) => share(game),
    open,
    /** For whatever opens a game from elsewhere: the one arcade comes to the front first. */
    openInFront(game: ArcadeGame): void {
      openRoute('Arcade');
      share(null);
      open(game);
    },
    closeGame: () => dispatch({ kind: 'closed', toRoundBreak }),
    landFlight: () => dispatch({ kind: 'flightLanded' }),
    showDetail: (game: ArcadeGame) => dispatch({ kind: 'detailShown', game }),
    showHome: () => dispatch({ kind: 'shown', view: 'home' }),
    hintPublisher: () => raiseHint('publisher'),
    navigate: (route: Exclude<RouteName, 'ArcadeArtifact' | 'ArcadeGemsStore'>) => openRoute(route),
    compose(): void {
      if (!HOT_PROMPT_HIDDEN) openRoute('New');
    },
  };
}
