import {
  useEffect,
  useEffectEvent,
  useRef,
  useState,
  useSyncExternalStore,
  type RefObject,
} from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { requestPlatformAuthAttempt } from '@/data/signIn/platformSignInTrigger';
import { ageMs } from '@/data/clock';
import { useLocale } from '@/data/locale/locale';
import { markOtaBusy } from '@/data/updates/busyGate';
import { at } from '@/data/locale/arcadeCatalog';
import { StatusBar } from '@/platform/statusBar';
import type { PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { useFront, useFrontLayer } from '@/screens/arcade/front';
import {
  immersiveOutcomeLine,
  setNavigationBarHidden,
} from '@/screens/arcade/game/device/systemBars';
import { usePlayDwell, type PlayWork } from '@/screens/arcade/game/reports/playDwell';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { shadeAt } from '@/ui/theme/nightColors';

import { REUSE_SLOT, slotUsable, slotVersion, subscribeSlot } from './slotState';
import { GameWebView, type GamePageControl, type GameWebViewError } from './GameWebView';
import { KEEP_ALIVE_TTL_MS, type KeepAliveWork } from './keepAlive';
import { KeptPages } from './KeptPages';
import { useLateLogin } from './lateLogin';
import { KEEP_SWITCH } from './pagePool';
import { parkedPlace } from './parkedPlace';
import { useArcadeSessionHandoff } from './sessionHandOff';
import { SlotPage } from './SlotPage';

export type GameStageProps = {
  state: KeepAliveWork;
  /** The page or the player wants to leave. */
  onClose: () => void;
  /** A parked work has waited too long. */
  onReclaim: () => void;
  /** Opens the page anew, after it did not come. */
  onRetry?: () => void;
  /** The page was there, and is no more: the player sees only that it can be opened anew. */
  onPageDied?: () => void;
  /** The owner draws the way out itself. */
  hostOwnsExit?: boolean;
  /** A line that begins with "ready via=" tells that the page can be seen. */
  onTrace?: (line: string) => void;
  onRequestLogin?: () => void;
  injectBeforeLoad?: string;
  /** Every message that the stage does not take itself. */
  onGameMessage?: (message: PageMessage) => void;
  /**
   * Reaches the page that is played. A control taken from it when a message comes goes on reaching
   * the page that sent the message, whatever is played by the time of the answer.
   */
  gameControlRef?: RefObject<GamePageControl | null>;
  work?: PlayWork;
  testIDPrefix?: string;
};

/** Shows one game page, live or parked, and keeps the system out of its way while it is played. */
export function GameStage(props: GameStageProps) {
  const { state, onTrace, injectBeforeLoad = '', testIDPrefix = 'artifact-stage' } = props;
  const { url, visible, mountKey } = state;
  const live = visible && url !== null;
  const front = useFront();
  const isPlayed = useFrontLayer() === 'game' && live;
  const window = useWindowDimensions();
  const ownControl = useRef<GamePageControl>(null);
  const control = props.gameControlRef ?? ownControl;
  const [slotToken, setSlotToken] = useState<number | null>(null);
  useSyncExternalStore(subscribeSlot, slotVersion);
  const dwell = usePlayDwell(mountKey, isPlayed, props.work);

  useEffect(() => void requestPlatformAuthAttempt('surface'), []);
  useReclaimTimer(state.parkedAt, props.onReclaim);
  useImmersion(live, onTrace);
  const lateLogin = useLateLogin(control, mountKey);
  useArcadeSessionHandoff({
    playUrl: url,
    visible,
    trace: onTrace,
    onLateLogin: lateLogin.go,
  });

  if (url === null) return null;

  const isInSlot = REUSE_SLOT && slotUsable(url, injectBeforeLoad, slotToken);
  const page = {
    url,
    injectBeforeLoad,
    controlRef: control,
    onFirstFrame: () => {
      lateLogin.goOn();
      dwell.onReady();
      onTrace?.('ready via=first-frame');
    },
    onError: ({ kind }: GameWebViewError) => {
      dwell.onError();
      if (kind === 'render') props.onPageDied?.();
    },
    trace: (line: string) => onTrace?.(line),
  };
  const receive = (message: PageMessage) => {
    lateLogin.goOn();
    receiveMessage(message, props, front.layer() === 'game');
  };

  return (
    <View
      style={live ? styles.live : [parkedPlace(window), styles.parked]}
      // In the slot, the page lies beneath.
      pointerEvents={live ? (isInSlot ? 'box-none' : 'auto') : 'none'}
      testID={`${testIDPrefix}-${live ? 'live' : 'parked'}`}
    >
      {live && <StatusBar hidden />}
      {isInSlot ? (
        <SlotPage
          {...page}
          key={mountKey}
          live={live}
          token={slotToken}
          onClaim={setSlotToken}
          onMessage={receive}
        />
      ) : KEEP_SWITCH ? (
        <KeptPages
          {...page}
          silent={!isPlayed}
          mountKey={mountKey}
          onMessage={receive}
          onRetry={props.onRetry}
        />
      ) : (
        <GameWebView
          {...page}
          silent={!isPlayed}
          key={mountKey}
          onGameMessage={receive}
          onRetry={props.onRetry}
        />
      )}
      {live && !props.hostOwnsExit && (
        <CloseButton onPress={props.onClose} testID={`${testIDPrefix}-close`} />
      )}
    </View>
  );
}

/** A page leads nowhere while something else lies before the player. */
function receiveMessage(message: PageMessage, stage: GameStageProps, isInFront: boolean): void {
  const { onTrace, onRequestLogin } = stage;
  switch (message.mark) {
    case 'navigateBack':
      if (!isInFront) return;
      onTrace?.('guest navigateBack -> close');
      stage.onClose();
      return;
    case 'talvo:remix':
    case 'dovexCta':
      onTrace?.('guest remix handoff ignored');
      return;
    case 'dovexLogin':
      if (!isInFront) return;
      onTrace?.(`guest dovexLogin ${onRequestLogin ? '-> host auth' : 'IGNORED (no handler)'}`);
      onRequestLogin?.();
      return;
    default:
      stage.onGameMessage?.(message);
  }
}

function useReclaimTimer(parkedAt: number | null, onReclaim: () => void): void {
  const reclaim = useEffectEvent(onReclaim);
  useEffect(() => {
    if (parkedAt === null) return;
    const leftMs = Math.max(0, KEEP_ALIVE_TTL_MS - ageMs(parkedAt));
    const timer = setTimeout(() => reclaim(), leftMs);
    return () => clearTimeout(timer);
  }, [parkedAt]);
}

/** While a game is live, no navigation bar lies over it and no update reloads the app. */
function useImmersion(live: boolean, onTrace?: (line: string) => void): void {
  const trace = useEffectEvent((line: string) => onTrace?.(line));
  useEffect(() => {
    if (!live) return;
    let isOver = false;
    const releaseUpdates = markOtaBusy();
    void setNavigationBarHidden(true).then((outcome) => {
      if (!isOver) trace(`fullscreen=true nav-hidden=true ${immersiveOutcomeLine(outcome)}`);
    });
    return () => {
      isOver = true;
      releaseUpdates();
      void setNavigationBarHidden(false);
    };
  }, [live]);
}

/** How far around its disc the button can be touched. */
const CLOSE_REACH = 8;

function CloseButton({ onPress, testID }: { onPress: () => void; testID: string }) {
  useLocale();
  const { c } = useArcadeTheme();
  const { top } = useSafeAreaInsets();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={at('arcade.game.close')}
      onPress={onPress}
      style={[styles.close, { top: top + 12 - CLOSE_REACH }]}
      testID={testID}
    >
      <View style={styles.closeDisc}>
        <ArcadeIcon name="close" size={18} color={c.textOnMedia} />
      </View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  live: StyleSheet.absoluteFill,
  parked: { opacity: 0 },
  close: { position: 'absolute', right: 12 - CLOSE_REACH, padding: CLOSE_REACH },
  closeDisc: {
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: shadeAt(0.45),
  },
});
