import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { useBackButton } from '@/platform/backButton';
import { useFrontLayer, useLayer } from '@/screens/arcade/front';
import type { PlayState } from '@/screens/arcade/game/playState';
import { arcadeDock } from '@/ui/theme/arcadeConstants';

import { dockSideFor, EDGE_PROBE_DELAY_MS } from './edgeProbe';
import {
  buildGameActions,
  GameActionSheet,
  type GameAction,
  type GameActionCallbacks,
} from './GameActionSheet';
import { GameDock } from './GameDock';

type GameControlsProps = {
  game: ArcadeGame;
  play: PlayState;
  reduceMotion: boolean;
  actions?: GameActionCallbacks;
  /** What the system may cover at the top. */
  topMargin: number;
  /** Whether the game is drawn below that. */
  safeDraw: boolean;
  onSafeDraw: (on: boolean) => void;
  onRestart: () => void;
  onClose: () => void;
  /** Runs a script in the game's page. */
  send: (script: string) => void;
};

/** The ways to leave, restart and change a running game: dock, action sheet and the phone's back button. */
export function GameControls(props: GameControlsProps) {
  const { game, play, reduceMotion, actions = {}, topMargin, safeDraw, onSafeDraw } = props;
  const window = useWindowDimensions();
  const insets = useSafeAreaInsets();
  const [sheetShown, setSheetShown] = useState(false);
  const isSheetUp = useLayer('actions', sheetShown);
  // Another screen may lie over the game; then back is that screen's.
  const isAway = useFrontLayer() === 'screen';
  const handleY = topMargin + arcadeDock.handleOffsetY;
  const lowest = window.height - insets.bottom - arcadeDock.handleH;

  useEdgeProbe(play, handleY, safeDraw ? topMargin : 0, props.send);
  useBackButton(() => {
    // The sheet takes the press itself, but only once it stands.
    if (sheetShown) setSheetShown(false);
    else props.onClose();
    return true;
  }, !isAway);

  const safeDrawAction: GameAction = {
    key: 'safedraw',
    icon: 'grid',
    label: at(safeDraw ? 'arcade.game.fullBleed' : 'arcade.game.safeDraw'),
    onPress: () => onSafeDraw(!safeDraw),
  };

  return (
    <>
      {/* The way out lies over the splash, too: a page may never load. */}
      <View style={styles.layer} pointerEvents="box-none">
        <GameDock
          reduceMotion={reduceMotion}
          side={dockSideFor(play.edges)}
          handleY={handleY}
          screenW={window.width}
          minY={topMargin}
          maxY={Math.max(topMargin, lowest)}
          onMore={() => setSheetShown(true)}
          onRestart={props.onRestart}
          onClose={props.onClose}
          testIDPrefix="arcade-game"
        />
      </View>
      <GameActionSheet
        visible={isSheetUp}
        reduceMotion={reduceMotion}
        game={game}
        actions={[...buildGameActions(game, actions), safeDrawAction]}
        onClose={() => setSheetShown(false)}
        testIDPrefix="arcade-game"
      />
    </>
  );
}

/** Asks the page what it has at the screen's edges, once it has had time to draw it. */
function useEdgeProbe(
  { gameKey, restarts, ready, edgeProbe }: PlayState,
  handleY: number,
  stageTop: number,
  send: (script: string) => void,
): void {
  const { width: screenW } = useWindowDimensions();
  const ask = useEffectEvent(() => {
    const reach = arcadeDock.handleW + arcadeDock.handleHitSlop;
    edgeProbe.ask({ screenW, handleY, handleH: arcadeDock.handleH, reach, stageTop }, send);
  });
  useEffect(() => {
    if (!ready) return;
    const timer = setTimeout(() => ask(), EDGE_PROBE_DELAY_MS);
    return () => clearTimeout(timer);
  }, [ready, gameKey, restarts, screenW, handleY, stageTop]);
}

const styles = StyleSheet.create({ layer: StyleSheet.absoluteFill });
