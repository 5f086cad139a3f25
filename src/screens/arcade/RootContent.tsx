/*
 * Chooses what fills the screen from the root state: home, feed, hot grid, game detail, running
 * game or the break after a round. The branches run in order, and those after the subject check
 * can count on having a game. Nothing is stored here; what the user does goes back through
 * handlers or as events to dispatch, and the next state picks the next branch. The break screen is
 * loaded late, with a head start while a game is being played.
 */
import { useEffect, type Dispatch } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { brandFeatures } from '@/data/build/brands';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { lateComponent } from '@/ui/lateComponent';
import { MissingPage } from '@/ui/page/MissingPage';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { GameDetail } from './detail/GameDetail';
import { HomeDrawerHost } from './drawer/HomeDrawerHost';
import { Feed } from './feed/Feed';
import { Hot } from './hot/Hot';
import type { RootHandlers } from './rootHandlers';
import type { RootEvent, RootState } from './rootState';
import { RunningGame } from './RunningGame';

/** For brands that end a round with a screen of its own. */
const ResultBreakScreen = lateComponent(
  async () => (await import('./roundEnd/ResultBreakScreen')).ResultBreakScreen,
  (wait, { onExit }) => wait.phase !== 'first try' && <MissingPage wait={wait} onBack={onExit} />,
);
/**
 * Unlike the break screen, this one is given nothing to show while it loads, and the game beneath
 * stays in view.
 */
const TargetPlayReport = lateComponent(
  async () => (await import('./roundEnd/TargetPlayReport')).TargetPlayReport,
);

type RootContentProps = {
  state: RootState;
  /** The game that the view is about. */
  subject: ArcadeGame | null;
  handlers: RootHandlers;
  dispatch: Dispatch<RootEvent>;
};

/** The view itself. */
export function RootContent({ state, subject, handlers, dispatch }: RootContentProps) {
  const { m } = useArcadeTheme();
  const insets = useSafeAreaInsets();
  // The same sum as the bar's height, so the content of feed and grid can start below it. Views
  // without that bar get the plain top inset.
  const underBar = insets.top + m.navbarH;
  // Only brands without arcadeThemeRanking preload the break screen; the others are offered games
  // over the running one instead.
  const endsInBreak = state.view === 'game' && !brandFeatures.arcadeThemeRanking;
  useEffect(() => {
    // While the game is played there is time for it. One that fails is tried again when it is needed.
    if (endsInBreak) ResultBreakScreen.load().catch(() => {});
  }, [endsInBreak]);

  if (state.view === 'home') {
    return (
      <HomeDrawerHost
        topInset={insets.top}
        onOpen={handlers.open}
        onDetail={handlers.showDetail}
        onCompose={handlers.compose}
        onNavigate={handlers.navigate}
      />
    );
  }
  if (state.view === 'feed') {
    return (
      <Feed topInset={underBar} actions={handlers.actions} onPublisher={handlers.hintPublisher} />
    );
  }
  // The hot grid has no test of its own: it is reached when there is no subject. It also catches a
  // detail, game or break state without a game, so the branches below never see null.
  if (!subject) {
    return <Hot topInset={underBar} onOpen={handlers.open} onCompose={handlers.compose} />;
  }
  if (state.view === 'detail') {
    return (
      <GameDetail
        game={subject}
        topInset={insets.top}
        bottomInset={insets.bottom}
        onBack={handlers.showHome}
        onPlay={handlers.open}
        onShare={handlers.share}
        onOpenOther={handlers.showDetail}
      />
    );
  }
  if (state.view === 'game') {
    // Both values are matched by key against the current game, so one that belongs to another game
    // shows nothing. The report dispatches handoffReported once it is done.
    const { recommendedFor, nextLevelSignal, handoff } = state;
    return (
      <>
        <RunningGame
          game={subject}
          onClose={handlers.closeGame}
          actions={handlers.actions}
          nextLevelSignal={nextLevelSignal}
          recommending={recommendedFor === subject.key}
          dispatch={dispatch}
        />
        {handoff?.targetKey === subject.key && (
          <TargetPlayReport
            handoff={handoff}
            onReported={() => dispatch({ kind: 'handoffReported' })}
          />
        )}
      </>
    );
  }
  // What remains is the break after a round. The key gives each host game a fresh screen, so no
  // state carries over from the one before. Playing a target stores its key in the handoff, which
  // the game branch then compares with its subject.
  return (
    <ResultBreakScreen
      key={subject.key}
      host={subject}
      onReplay={() => dispatch({ kind: 'switched', game: subject })}
      onExit={() => dispatch({ kind: 'breakLeft' })}
      onShare={handlers.share}
      onPlayTarget={(game, info) =>
        dispatch({ kind: 'handedOff', game, handoff: { ...info, targetKey: game.key } })
      }
    />
  );
}
