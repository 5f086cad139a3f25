/*
 * Shows another game's page under a reward head, ends its trial once, and lets the player go on in
 * the same page. The page may load while the overlay is inactive; the trial begins by script when
 * it is both active and loaded. From there a valid trial_end message, the player leaving, a page
 * error or a time limit ends it, and the isOver ref lets the first of them win. After a completed
 * trial the phase goes from "trial" to "done", and to "playing" if the player goes on. The
 * instance record follows the page along the way, so that a reload can be told at the end.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { clock } from '@/data/clock';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { RV_REWARD_MS, RV_TARGET_PLAY_MS } from '@/data/rewards/rvDecision';
import type { rvTrialHintKeyFor } from '@/data/rewards/rvTarget';
import { useFrontBackButton } from '@/platform/backButton';
import { FocusedView } from '@/platform/focusedView';
import type { PageMessage } from '@/screens/arcade/game/bridge/pageMessage';
import { buildSafeTopJs } from '@/screens/arcade/game/controls/safeTop';
import { GameWebView, type GamePageControl } from '@/screens/arcade/game/page/GameWebView';
import { Text } from '@/ui/controls/Text';
import { GameLaunchSplash } from '@/ui/covers/GameLaunchSplash';
import { useIsStill } from '@/ui/motion/ReduceMotion';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { useAppActive } from '@/ui/useAppActive';

import {
  Chip,
  CloseButton,
  CreativeHead,
  creativeHeadH,
  RewardEndCard,
  RewardPill,
} from './rewardParts';
import {
  beginTrial,
  continuePlaying,
  recordFirstFrame,
  seamlessVerdictLine,
  type TrialInstance,
} from './trialInstance';
import {
  buildTrialInjection,
  parseRvTrialMessage,
  RV_TRIAL_BEGIN_JS,
  RV_TRIAL_CONTINUE_JS,
} from './trialPage';

const TRIAL_SECONDS = Math.round(RV_REWARD_MS / 1000);
/** How long a page may take to appear, and then to end its trial. */
const FIRST_FRAME_LIMIT_MS = 30_000;
/**
 * Counted from the first frame on, or from activation if the page was there before. It leaves ten
 * seconds beyond the 15 of the trial for a page that is slow to report its end.
 */
const TRIAL_LIMIT_MS = 25_000;
const PLAYED_CHECK_MS = 1000;

export type RvTrialCompletion = {
  trialMs: number;
  /**
   * Left out when no input with a usable time was reported.
   */
  firstInputMs?: number;
  endState: 'win' | 'cutoff';
};

type PlayableTrialOverlayProps = {
  /** The promoted game and its page. */
  target: ArcadeGame;
  url: string;
  hintKey: ReturnType<typeof rvTrialHintKeyFor>;
  coins: number;
  /**
   * Goes into the trial's instance at mount; a later value is not taken up.
   */
  sessionId: string;
  /** Until then it loads out of sight. */
  active: boolean;
  /** The reward is earned. */
  onTrialComplete: (completion: RvTrialCompletion) => void;
  /**
   * The player goes on in the page after the trial; onTrialComplete has been called by then.
   */
  onContinue: () => void;
  /** The player has stayed with the promoted game. */
  onTargetPlayed: (playMs: number) => void;
  /**
   * Called from each phase: leaving the trial, going back from the end card, or closing the game
   * that is played on.
   */
  onExit: () => void;
  /** The page is broken, so nothing can be earned. */
  onFail: () => void;
  /**
   * Takes the time from the page's own first_frame message, not from the web view's first frame,
   * which is what counts as loaded.
   */
  onFirstFrame?: (ms: number) => void;
  trace?: (line: string) => void;
};

/**
 * The page's numbers are not taken on faith: 0 and 15,000 pass, while -1, NaN and the string "15"
 * become undefined.
 */
const msOf = (value: unknown): number | undefined =>
  typeof value === 'number' && Number.isFinite(value) && value >= 0 ? value : undefined;

/** Another game's page, played for 15 seconds to earn the reward, and on from there without a reload. */
export function PlayableTrialOverlay(props: PlayableTrialOverlayProps) {
  const { target, url, coins, active, onExit, trace } = props;
  const { c, m } = useArcadeTheme();
  const { top } = useSafeAreaInsets();
  const isWide = useWindowDimensions().width >= ONE_ROW_W;
  const reduceMotion = useIsStill();
  const page = useRef<GamePageControl>(null);
  // Built once, because it is injected before the page loads. The page has to keep clear of the
  // head, which has two rows in a narrow window, where the hint stands below the reward.
  const [injection] = useState(
    () => trialInjection() + buildSafeTopJs(creativeHeadH(m, isWide ? 1 : 2)),
  );
  const [instance, setInstance] = useState(() => beginTrial(url, props.sessionId));
  const [phase, setPhase] = useState<'trial' | 'done' | 'playing'>('trial');
  const [verdict, setVerdict] = useState('');
  /** The instance with which the trial began. */
  const begunWith = useRef<TrialInstance>(null);
  const [firstInputMs, setFirstInputMs] = useState<number>();
  // A ref and not state, since two endings may come before the next render and the second has to
  // see the first.
  const isOver = useRef(false);

  const isLoaded = instance.loads > 0;
  // The ref keeps a second begin script from the page. The instance is kept as it was at this
  // moment, for playOn to compare with.
  const begin = useEffectEvent(() => {
    if (begunWith.current) return;
    begunWith.current = instance;
    page.current?.injectJavaScript(RV_TRIAL_BEGIN_JS);
  });
  // Either condition may come last: a page loaded in advance begins on activation, another one
  // with its first frame.
  useEffect(() => {
    if (active && isLoaded) begin();
  }, [active, isLoaded]);

  /** Ends the trial once, by whatever comes first. */
  const endTrial = (): boolean => {
    // True for the first caller, false for later ones, so each caller acts on the answer.
    const ends = !isOver.current;
    isOver.current = true;
    return ends;
  };
  const leave = () => {
    // During the trial, leaving has to win the end. Afterwards the end is taken, so the phase
    // check is what still lets the player out.
    if (phase !== 'trial' || endTrial()) onExit();
  };
  const fail = () => {
    // Once the trial is over, a page error no longer reaches the caller: the reward is already
    // decided.
    if (endTrial()) props.onFail();
  };
  // The change from one limit to the other restarts the timer, so a page that appears after 29
  // seconds still has its full 25 for the trial.
  useLimit(active && phase === 'trial', isLoaded ? TRIAL_LIMIT_MS : FIRST_FRAME_LIMIT_MS, fail);
  usePlayedReport(phase === 'playing', props.onTargetPlayed);
  useFrontBackButton(() => {
    leave();
    return true;
  }, active);

  const receive = (posted: PageMessage) => {
    const message = parseRvTrialMessage(posted);
    if (!message) return;
    trace?.(`rv-trial msg=${message.type}`);
    const ms = msOf(message.t_ms);
    if (message.type === 'first_frame' && ms !== undefined) props.onFirstFrame?.(ms);
    // An input without a usable time leaves the value undefined, so a later message can still set
    // it.
    if (message.type === 'first_input') setFirstInputMs((first) => first ?? ms);
    // endTrial has to stand last, because asking it uses up the end. A trial_end before the
    // beginning stops at begunWith and leaves the end for the real one.
    if (message.type !== 'trial_end' || !begunWith.current || !endTrial()) return;
    setPhase('done');
    props.onTrialComplete({
      trialMs: msOf(message.trial_ms) ?? RV_REWARD_MS,
      ...(firstInputMs !== undefined && { firstInputMs }),
      endState: message.end_state === 'win' ? 'win' : 'cutoff',
    });
  };

  // The line is made from the local record, as the state set here is not readable before the next
  // render. It compares the instance at the beginning with the one played on, and names what
  // changed.
  const playOn = () => {
    page.current?.injectJavaScript(RV_TRIAL_CONTINUE_JS);
    const playing = continuePlaying(instance);
    const line = seamlessVerdictLine(begunWith.current ?? playing, playing);
    setInstance(playing);
    setPhase('playing');
    setVerdict(line);
    trace?.(line);
    props.onContinue();
  };

  // Who plays needs no hint.
  const hint = isLoaded && firstInputMs === undefined && (
    <View style={styles.hint}>
      <Chip label={at(props.hintKey)} />
    </View>
  );
  // The web view keeps its place and its key in every phase, and an inactive overlay is made
  // transparent, not removed. Unmounting it would load the page anew and lose the game in
  // progress.
  return (
    <FocusedView
      inFront={active}
      testID="rv-trial-overlay"
      role="dialog"
      aria-label={target.title}
      aria-modal={active}
      aria-hidden={!active}
      pointerEvents={active ? 'auto' : 'none'}
      style={[
        styles.layer,
        { paddingTop: top, backgroundColor: c.immersiveBg },
        !active && styles.hidden,
      ]}
    >
      <GameWebView
        key="rv-seamless"
        url={url}
        silent={!active}
        injectBeforeLoad={injection}
        controlRef={page}
        onFirstFrame={(shown) => setInstance((now) => recordFirstFrame(now, shown))}
        onError={fail}
        onGameMessage={receive}
      />
      {active && phase === 'trial' && (
        <>
          <GameLaunchSplash game={target} reduceMotion={reduceMotion} ready={isLoaded} />
          <CreativeHead onLeave={leave} below={!isWide && hint}>
            <RewardPill label={at('arcade.rv.trialBadge', { s: TRIAL_SECONDS })} coins={coins} />
            {isWide && hint}
            <View style={styles.countdown} />
          </CreativeHead>
        </>
      )}
      {phase === 'done' && (
        <RewardEndCard
          coins={coins}
          back={{ onPress: onExit, testID: 'rv-trial-back' }}
          play={{
            label: at('arcade.rv.keepPlaying'),
            onPress: playOn,
            testID: 'rv-trial-continue',
          }}
        />
      )}
      {phase === 'playing' && (
        <View style={[styles.close, { top: top + m.space2 }]}>
          <CloseButton label={at('arcade.game.close')} onPress={onExit} testID="rv-playing-close" />
        </View>
      )}
      {verdict !== '' && (
        <Text testID="rv-seamless-verdict" aria-hidden style={styles.verdict}>
          {`${verdict} target=${target.key} loads=${instance.loads}`}
        </Text>
      )}
    </FocusedView>
  );
}

/** The narrowest window in which the hint stands beside the reward. The game begins below both. */
const ONE_ROW_W = 560;

/**
 * A function, so the texts are looked up when the overlay mounts and not on import. With autoStart
 * off, the page waits for the begin script.
 */
const trialInjection = () =>
  buildTrialInjection({
    seconds: TRIAL_SECONDS,
    ctaText: at('arcade.rv.playNow'),
    continueText: at('arcade.rv.keepPlaying'),
    autoStart: false,
    showCta: false,
  });

/** Only time in the foreground counts: who comes back finds the trial where it was. */
function useLimit(running: boolean, limitMs: number, onLimit: () => void): void {
  const isSeen = useAppActive();
  const end = useEffectEvent(onLimit);
  // Going to the background clears the timer, and coming back starts the whole limit again: after
  // 24 seconds in front and a break, 25 more are allowed. The effect event keeps a new onLimit
  // from restarting it.
  useEffect(() => {
    if (!running || !isSeen) return;
    const timer = setTimeout(() => end(), limitMs);
    return () => clearTimeout(timer);
  }, [running, isSeen, limitMs]);
}

function usePlayedReport(playing: boolean, onPlayed: (playMs: number) => void): void {
  const report = useEffectEvent(onPlayed);
  useEffect(() => {
    if (!playing) return;
    const startedAtMs = clock.monotonic();
    const check = setInterval(() => {
      const playMs = clock.monotonic() - startedAtMs;
      if (playMs < RV_TARGET_PLAY_MS) return;
      // Stopped before the report, so a stay is reported once. Whoever closes the game sooner is
      // not reported, as the cleanup stops the checks.
      clearInterval(check);
      report(Math.round(playMs));
    }, PLAYED_CHECK_MS);
    return () => clearInterval(check);
  }, [playing]);
}

/**
 * The hidden layer keeps its size, so the page is laid out at full size before it is seen. The
 * verdict is in the view tree but can't be seen.
 */
const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
  hidden: { opacity: 0 },
  hint: { flexShrink: 1, flexDirection: 'row', justifyContent: 'center', pointerEvents: 'none' },
  /** Left free for the badge in the page. */
  countdown: { width: 60 },
  close: { position: 'absolute', right: 12 },
  verdict: { position: 'absolute', width: 1, height: 1, opacity: 0 },
});
