/*
 * Runs one game inside an error boundary and, when asked to, lays a dialog with other games over
 * it. The page reports a finished level as an event, the root state answers through the
 * recommending prop, and the choice made in the dialog goes back as another event. If rendering
 * the game throws, a fallback takes its place and offers the way out.
 */
import { memo, useCallback, type Dispatch } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

import { brandFeatures } from '@/data/build/brands';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { useBackButton } from '@/platform/backButton';
import { FocusedView } from '@/platform/focusedView';
import { useReduceMotion } from '@/ui/motion/motion';
import { BrokenView } from '@/ui/page/BrokenView';
import { ErrorBoundary } from '@/ui/page/ErrorBoundary';
import { arcadeDuration } from '@/ui/theme/arcadeConstants';

import { useLayer } from './front';
import { GamePage, type ArcadeActions } from './game/GamePage';
import { ThemeRecoScreen } from './recommendation/ThemeRecoScreen';
import type { RootEvent } from './rootState';

type RunningGameProps = {
  game: ArcadeGame;
  onClose: () => void;
  actions: ArcadeActions;
  nextLevelSignal: number;
  /** Other games are to be offered over this one. */
  recommending: boolean;
  dispatch: Dispatch<RootEvent>;
};

/**
 * Memo helps only while the props keep their identity, so onClose and actions should be stable and
 * noteLevel is a callback. An open recommendation is a new element on each render and makes the
 * page render again.
 */
const SteadyGamePage = memo(GamePage);

/** The game being played, and what is offered over it after its first won level. */
export function RunningGame(props: RunningGameProps) {
  const { game, onClose, actions, nextLevelSignal, recommending, dispatch } = props;
  const { key } = game;
  const reduceMotion = useReduceMotion();
  // Carries the game's key, so the event tells which game the level belongs to.
  const noteLevel = useCallback(() => dispatch({ kind: 'levelFinished', key }), [dispatch, key]);
  // The overlay follows what useLayer returns and not the raw prop, so the layers in front have a
  // say in it. Brands without arcadeThemeRanking pass no level callback, and levelFinished is not
  // dispatched from here for them.
  const isRecommending = useLayer('recommendation', recommending);
  return (
    <ErrorBoundary fallback={() => <BrokenGame onClose={onClose} />}>
      <SteadyGamePage
        game={game}
        reduceMotion={reduceMotion}
        onClose={onClose}
        actions={actions}
        onLevelFinished={brandFeatures.arcadeThemeRanking ? noteLevel : undefined}
        nextLevelSignal={nextLevelSignal}
        recommendation={isRecommending && <Recommendation game={game} dispatch={dispatch} />}
      />
    </ErrorBoundary>
  );
}

/**
 * Fades in over the game, which stays mounted beneath. Closing it dispatches toRoundBreak false,
 * going on dispatches nextLevelChosen, and picking a game switches to that one.
 */
const Recommendation = ({ game, dispatch }: Pick<RunningGameProps, 'game' | 'dispatch'>) => (
  <Animated.View
    testID="vzk-reco-overlay"
    entering={FadeIn.duration(arcadeDuration.base)}
    style={StyleSheet.absoluteFill}
  >
    <FocusedView
      inFront
      role="dialog"
      aria-modal
      aria-label={game.title}
      style={StyleSheet.absoluteFill}
    >
      <ThemeRecoScreen
        host={game}
        onNext={() => dispatch({ kind: 'nextLevelChosen' })}
        onPlayTarget={(target) => dispatch({ kind: 'switched', game: target })}
        onClose={() => dispatch({ kind: 'closed', toRoundBreak: false })}
      />
    </FocusedView>
  </Animated.View>
);

/** The game had the back button; now it leads out of here. */
function BrokenGame({ onClose }: { onClose: () => void }) {
  // Returning true marks the press as handled, so the system does not act on it as well.
  useBackButton(() => {
    onClose();
    return true;
  });
  return <BrokenView onHome={onClose} />;
}
