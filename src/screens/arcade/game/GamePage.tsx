/*
 * Runs one game at a time and shows it beneath the app's own layers. `play` holds what belongs to
 * the current game: a new key replaces it during render, while a restart derives it from the old
 * state. What the page posts enters through `receive`, goes on to the message router, and comes
 * back as state changes or as scripts sent through the control ref. The reward desk and the level
 * watch outlive a change of game, so an effect cleanup detaches them from the old one.
 */
import {
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
  useSyncExternalStore,
  type ReactNode,
} from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { pauseGamePreload, resumeGamePreload } from '@/data/games/gamePreload';
import { currentArcadeGames } from '@/data/games/reachableGames';
import { noteGamePlayed } from '@/data/games/recentlyPlayed';
import { takeLandingOpen } from '@/data/landing/landingOpen';
import { landingCover, landingExit, landingWebviewNav } from '@/data/landing/landingSession';
import { sendPixel } from '@/data/telemetry/pixel';
import { useOpenRoute } from '@/screens/openRoute';
import { GameLaunchSplash } from '@/ui/covers/GameLaunchSplash';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { useFront, useFrontLayer } from '../front';
import type { PageMessage } from './bridge/pageMessage';
import type { GameActionCallbacks } from './controls/GameActionSheet';
import { GameControls } from './controls/GameControls';
import { routeGameMessage } from './messageRouter';
import { slotWarmSnapshot, subscribeSlot } from './page/slotState';
import { GameStage } from './page/GameStage';
import type { GamePageControl } from './page/GameWebView';
import { openPlay, restartPlay, type PlayState } from './playState';
import { GameSpends } from './purchases/GameSpends';
import { useAttributionDelivery } from './reports/attributionBridge';
import { makeLevelWinWatch } from './reports/firstLevelWin';
import { gamePixelArgs, type GameBridgeSession } from './reports/gamePixels';
import { buildLevelNextJs } from './reports/playBridge';
import { playWorkOf } from './reports/playDwell';
import { GameRewards } from './rewards/GameRewards';
import { makeRewardDesk } from './rewards/rewardDesk';

export type ArcadeActions = GameActionCallbacks & { onRequestLogin?: () => void };

export type GamePageProps = {
  /** Another key switches to another game; a new record of the same game leaves its page alone. */
  game: ArcadeGame;
  reduceMotion: boolean;
  onClose: () => void;
  actions?: ArcadeActions;
  /** The player has won a level of the game for the first time in this run of the app. */
  onLevelFinished?: () => void;
  /** Each change sends the page on to its next level. */
  nextLevelSignal?: number;
  /** Other games to play next, over this one. */
  recommendation?: ReactNode;
};

/** One game session: the page, all that the app shows over it, and an answer to whatever it asks. */
export function GamePage(props: GamePageProps) {
  const { game, reduceMotion, onClose, actions, onLevelFinished, recommendation } = props;
  const front = useFront();
  const [play, setPlay] = useState(() => openPlay(game, front));
  // Setting state during render makes React render again before it commits, so the children are
  // not shown the new game with the old game's state. The old work is handed on to `openPlay`, and
  // equal keys end the repetition.
  if (play.gameKey !== game.key) setPlay(openPlay(game, front, play.work));
  const { gameKey, bridge, ads, spends, ready, documents } = play;

  const { c } = useArcadeTheme();
  const insets = useSafeAreaInsets();
  const topMargin = Math.max(insets.top, StatusBar.currentHeight ?? 0);
  const [safeDraw, setSafeDraw] = useState(false);
  const openRoute = useOpenRoute();
  const [rewards] = useState(makeRewardDesk);
  const [levelWin] = useState(() => makeLevelWinWatch(front));
  const isCovered = useFrontLayer() !== 'game';

  // A page that was loaded ahead lies beneath this one, and must be seen and touched through it.
  const isWindow = useSyncExternalStore(subscribeSlot, slotWarmSnapshot);
  const touches = isWindow ? 'box-none' : 'auto';

  const control = useRef<GamePageControl>(null);
  // Answers and win callbacks can arrive long after the render that made them, so they read the
  // current key and callback from here. The layout effect has no dependency list and refreshes the
  // ref after each commit.
  const latest = useRef({ gameKey, onLevelFinished });
  useLayoutEffect(() => {
    latest.current = { gameKey, onLevelFinished };
  });

  const change = (part: Partial<PlayState>) => setPlay((now) => ({ ...now, ...part }));
  const noteDocument = () => setPlay((now) => ({ ...now, documents: now.documents + 1 }));
  const send = (script: string) => void control.current?.injectJavaScript(script);

  useOpening(play, onClose);
  useNextLevel(props.nextLevelSignal ?? 0, send);
  useAttributionDelivery(documents, send);
  // There is cleanup only: on a change of game or on unmount, the watch and the desk, which live
  // as long as the component, are told to let go of the old game.
  useEffect(
    () => () => {
      levelWin.cancel();
      rewards.leave();
    },
    [gameKey, levelWin, rewards],
  );

  const close = () => {
    landingExit(gameKey);
    // This may yield nothing, and then neither the pixel nor `ads.leave` follows. Closing the ads
    // and calling `onClose` happen in both cases.
    const back = bridge.back();
    if (back) {
      sendPixel(...gamePixelArgs(back));
      ads.leave(back.Nums ?? 0);
    }
    ads.close();
    onClose();
  };

  // The splash is keyed by `play.restarts` too, so a new count mounts it afresh, while the
  // controls and the spends are keyed by the game alone and stay mounted.
  const restart = () => {
    rewards.restart();
    setPlay((now) => restartPlay(now, game));
  };

  const trace = (line: string) => {
    if (!line.startsWith('ready via=')) return;
    change({ ready: true });
    noteDocument();
  };

  const receive = (message: PageMessage) => {
    const asking = control.current;
    // The game that asked is answered: in the page that asked, or in the one after its restart.
    const answer = (script: string) => {
      // If game A asks and is then restarted, the control current at that time gets the answer. If
      // game B has replaced A, the answer goes to the control kept in `asking` instead. Without a
      // control the result is false.
      const page = latest.current.gameKey === gameKey ? control.current : asking;
      return page?.injectJavaScript(script) ?? false;
    };
    if (onLevelFinished) levelWin.watch(message, game, () => latest.current.onLevelFinished?.());
    routeGameMessage(message, {
      ...play,
      answer,
      onDocument: noteDocument,
      // Returning the same object lets React skip the update when the page reports more than once
      // that it is playable.
      onPlayable: () => setPlay((now) => (now.ready ? now : { ...now, ready: true })),
      onEdges: (edges) => change({ edges }),
      askReward: (call) => rewards.request(call, game, currentArcadeGames(), answer),
      openStore: () => {
        // The layer is checked first, so a call made while something covers the game does not use
        // up a detour.
        if (front.layer() === 'game' && play.takeDetour())
          openRoute('ArcadeGemsStore', { source: 'game' });
      },
    });
  };

  // Later siblings draw over earlier ones: stage, splash and controls form the game layer, with
  // rewards, the recommendation and the spends above it. The covered flag hides just the game
  // layer from screen readers, so what covers it stays readable.
  return (
    <View
      style={[styles.page, !isWindow && { backgroundColor: c.immersiveBg }]}
      pointerEvents={touches}
      testID="arcade-game-page"
    >
      <View style={styles.fill} pointerEvents={touches} aria-hidden={isCovered}>
        <View style={[styles.stage, { top: safeDraw ? topMargin : 0 }]} pointerEvents={touches}>
          <GameStage
            state={play.work}
            onClose={close}
            onReclaim={close}
            onRetry={restart}
            onPageDied={spends.close}
            hostOwnsExit
            onTrace={trace}
            injectBeforeLoad={play.injection}
            onGameMessage={receive}
            gameControlRef={control}
            work={playWorkOf(game)}
            onRequestLogin={actions?.onRequestLogin}
            testIDPrefix="arcade-game-player"
          />
        </View>
        <GameLaunchSplash
          key={`${gameKey} ${play.restarts}`}
          game={game}
          reduceMotion={reduceMotion}
          ready={ready}
        />
        <GameControls
          // A link may open another game while something is open here.
          key={gameKey}
          game={game}
          play={play}
          reduceMotion={reduceMotion}
          actions={actions}
          topMargin={topMargin}
          safeDraw={safeDraw}
          onSafeDraw={setSafeDraw}
          onRestart={restart}
          onClose={close}
          send={send}
        />
      </View>
      <GameRewards desk={rewards} />
      {recommendation}
      <GameSpends
        key={gameKey}
        desk={spends}
        gameKey={gameKey}
        reduceMotion={reduceMotion}
        documents={documents}
        send={send}
      />
    </View>
  );
}

/** What opening a game brings with it; a restart is no opening. */
function useOpening({ gameKey, bridge, ads, work }: PlayState, onClose: () => void): void {
  // Development runs every effect twice, but the player came once.
  const entered = useRef<GameBridgeSession>(null);
  const open = useEffectEvent(() => {
    noteGamePlayed(gameKey);
    if (work.url === null) {
      onClose();
      return;
    }
    takeLandingOpen(gameKey);
    landingCover(gameKey);
    landingWebviewNav(gameKey);
    // Comparing the bridge itself rather than a flag lets another bridge send its own pixel.
    if (entered.current !== bridge) sendPixel(...gamePixelArgs(bridge.enter()));
    entered.current = bridge;
  });
  useEffect(() => {
    // Preloading stays paused until the cleanup runs. The ads are opened even when `open()` has
    // just asked to close, and the cleanup closes them in turn.
    pauseGamePreload();
    open();
    const closeAds = ads.open();
    return () => {
      closeAds();
      resumeGamePreload();
    };
  }, [bridge, ads]);
}

function useNextLevel(signal: number, send: (script: string) => void): void {
  // Starting from the first signal keeps mounting from skipping a level. From 0, a change to 1
  // sends one script, and a second run with 1 returns early.
  const seen = useRef(signal);
  const goOn = useEffectEvent(() => send(buildLevelNextJs()));
  useEffect(() => {
    if (seen.current === signal) return;
    seen.current = signal;
    goOn();
  }, [signal]);
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  fill: StyleSheet.absoluteFill,
  stage: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
