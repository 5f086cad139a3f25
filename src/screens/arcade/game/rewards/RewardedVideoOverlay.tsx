/*
 * Shows a promoted game's video, or its still picture, and counts how much of it was watched.
 * useWatched samples clock and video four times a second, and the rest of the screen follows from
 * its three values. The grant at 13 seconds is reported once and swaps the foot for the end card,
 * while the picture runs on to 15. Until the grant, the way out is onLeave; from then on it is
 * onDone, which carries the watched time.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { clock } from '@/data/clock';
import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { RV_GRANT_MS, RV_REWARD_MS } from '@/data/rewards/rvDecision';
import { formatClock } from '@/data/rewards/rvFormat';
import { useFrontBackButton } from '@/platform/backButton';
import { clipped } from '@/platform/clipped';
import { FocusedView } from '@/platform/focusedView';
import { VideoReel, type VideoReelControl } from '@/platform/videoReel';
import { Text } from '@/ui/controls/Text';
import { ArcadeCover } from '@/ui/covers/ArcadeCover';
import { bundledLaunchArt } from '@/ui/covers/launchArt';
import { VzkLaunchCover } from '@/ui/covers/VzkLaunchCover';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { rvColors } from '@/ui/theme/rvColors';

import { Chip, CreativeHead, RewardEndCard, RewardPill } from './rewardParts';

/**
 * Also how late the grant and the end may be noticed. 13,000 ms falls right on the 52nd tick.
 */
const TICK_MS = 250;

type RewardedVideoOverlayProps = {
  /** The promoted game, and its video if it has one. */
  target: ArcadeGame;
  /**
   * Undefined for a game without a video; then its picture is shown and the clock alone counts.
   */
  reel: number | undefined;
  coins: number;
  /** The reward is earned, and stays so whatever the player does next. */
  onGranted?: (watchedMs: number) => void;
  /**
   * Can be called only after the grant, so it stands for an earned reward with either action.
   */
  onDone: (action: 'back' | 'play', watchedMs: number) => void;
  /** The player leaves before the reward is earned. */
  onLeave: () => void;
  trace?: (line: string) => void;
};

/** A silent video of another game that earns the reward after 13 of its 15 seconds. */
export function RewardedVideoOverlay(props: RewardedVideoOverlayProps) {
  const { target, reel, coins, onDone, onLeave } = props;
  const styles = useArcadeStyles(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  const video = useRef<VideoReelControl>(null);
  const { watchedMs, granted, ended } = useWatched(video);
  // Rounded up, so the count starts at 15 and shows 14 after a full second, not after the first
  // tick. The lower bound is for a last tick that lands past 15,000 ms.
  const secondsLeft = Math.max(0, Math.ceil((RV_REWARD_MS - watchedMs) / 1000));
  // Makes a press handler. The time is that of the last tick, so it can lag behind the clock by up
  // to a tick.
  const finish = (action: 'back' | 'play') => () => onDone(action, Math.round(watchedMs));

  const noteGranted = useEffectEvent(() => {
    props.trace?.(`rv-video complete watch_ms=${Math.round(watchedMs)}`);
    props.onGranted?.(Math.round(watchedMs));
  });
  // Depends on granted alone, which doesn't fall back to false, so the grant is reported once
  // although watchedMs changes with the ticks.
  useEffect(() => {
    if (granted) noteGranted();
  }, [granted]);
  // Does the same as the leave button in the head. It returns true either way, so the press
  // doesn't go on to the game below.
  useFrontBackButton(() => {
    if (granted) finish('back')();
    else onLeave();
    return true;
  });

  // The same bar moves from the foot into the end card at the grant, runs there for the last two
  // seconds and disappears at the end.
  const progress = !ended && <Progress watchedMs={watchedMs} />;
  return (
    <FocusedView
      inFront
      testID="rv-video-overlay"
      role="dialog"
      aria-modal
      aria-label={target.title}
      style={styles.layer}
    >
      {reel === undefined ? (
        <StillReel game={target} />
      ) : (
        <VideoReel ref={video} source={reel} playing={!ended} />
      )}
      <LinearGradient colors={rvColors.topScrim} style={[styles.topScrim, { height: top + 96 }]} />
      <CreativeHead
        onLeave={granted ? finish('back') : onLeave}
        below={<Chip label={at('arcade.rv.liveBadge', { title: target.title })} />}
      >
        <View style={styles.space} />
        <RewardPill
          label={
            granted ? at('arcade.rv.rewardGranted') : at('arcade.rv.claimIn', { s: secondsLeft })
          }
        />
      </CreativeHead>
      {granted ? (
        <RewardEndCard
          coins={coins}
          cover={
            <ArcadeCover uri={arcadeCoverOf(target)} resizeMode="cover" style={styles.cover} />
          }
          detail={`${target.title} · ${at('arcade.rv.instantPlay')}`}
          back={{ onPress: finish('back'), testID: 'rv-video-back' }}
          play={{
            label: at('arcade.rv.playNow'),
            onPress: finish('play'),
            testID: 'rv-video-play',
          }}
        >
          {progress}
        </RewardEndCard>
      ) : (
        <LinearGradient
          colors={rvColors.bottomScrim}
          style={[styles.foot, { paddingBottom: bottom + 16 }]}
        >
          {progress}
        </LinearGradient>
      )}
    </FocusedView>
  );
}

/** A video that stalls holds the count back; without a picture that moves, the clock counts. */
function useWatched(video: RefObject<VideoReelControl | null>) {
  // The function itself is passed, so React calls it once, at mount, and later renders keep that
  // start.
  const [startedAtMs] = useState(clock.monotonic);
  const [watched, setWatched] = useState({ watchedMs: 0, granted: false, ended: false });
  const { ended } = watched;
  // Once ended, the interval is not set up again and watchedMs stands still. A player who stays on
  // the end card for a minute still reports about 15,000 ms.
  useEffect(() => {
    if (ended) return;
    const tick = setInterval(() => {
      const elapsedMs = clock.monotonic() - startedAtMs;
      const positionMs = video.current?.positionMs() ?? 0;
      // No video, one that hasn't started, and a position that is not a finite number all count as
      // not playing; a video that fails to start can't keep the reward from the player.
      const isPlaying = Number.isFinite(positionMs) && positionMs > 0;
      // The smaller value wins: 9,000 ms elapsed with the picture at 5,000 gives 5,000, and a
      // position that runs ahead of the clock earns nothing sooner.
      const watchedMs = isPlaying ? Math.min(elapsedMs, positionMs) : elapsedMs;
      // The watched time may fall, for instance when a video starts late and its position replaces
      // the clock. So granted is carried over from before, and a reward once given isn't taken
      // back.
      setWatched((before) => ({
        watchedMs,
        granted: before.granted || watchedMs >= RV_GRANT_MS,
        ended: watchedMs >= RV_REWARD_MS,
      }));
    }, TICK_MS);
    return () => clearInterval(tick);
  }, [ended, startedAtMs, video]);
  return watched;
}

function Progress({ watchedMs }: { watchedMs: number }) {
  const styles = useArcadeStyles(makeStyles);
  // Half of the 15,000 ms gives a width of 50%. The cap keeps a late tick from going past the
  // track.
  const part = Math.min(1, watchedMs / RV_REWARD_MS);
  return (
    <View style={styles.progress}>
      <View style={styles.track}>
        <View style={[styles.fill, { width: `${part * 100}%` }]} />
      </View>
      <View style={styles.clocks}>
        <Text type="caption" tone="onMedia">
          {formatClock(watchedMs)}
        </Text>
        <Text type="caption" tone="onMedia">
          {formatClock(RV_REWARD_MS)}
        </Text>
      </View>
    </View>
  );
}

/** Stands in for the video of a game without one: its picture, coming slowly nearer. */
function StillReel({ game }: { game: ArcadeGame }) {
  const scale = useSharedValue(1);
  // The picture grows by 15% at an even pace over the length of the count, so it comes to rest as
  // the reward time ends.
  useEffect(() => {
    scale.set(withTiming(1.15, { duration: RV_REWARD_MS, easing: Easing.linear }));
  }, [scale]);
  const style = useAnimatedStyle(() => ({ transform: [{ scale: scale.value }] }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, style]}>
      <VzkLaunchCover uri={arcadeCoverOf(game)} art={bundledLaunchArt(game, null)} />
    </Animated.View>
  );
}

/**
 * The top scrim lets touches through. The track cuts off its fill, so the bar keeps its round ends
 * at whatever width.
 */
const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    layer: { ...StyleSheet.absoluteFill, ...clipped, backgroundColor: c.immersiveBg },
    topScrim: { position: 'absolute', top: 0, left: 0, right: 0, pointerEvents: 'none' },
    space: { flex: 1 },
    foot: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 0,
      paddingTop: m.space10,
      paddingHorizontal: m.gutter,
    },
    cover: { width: m.posterSmW, height: m.posterSmH, borderRadius: m.radiusXs },
    progress: { gap: m.space1 },
    track: {
      height: 4,
      borderRadius: 2,
      overflow: 'hidden',
      backgroundColor: rvColors.progressTrack,
    },
    fill: { height: '100%', backgroundColor: rvColors.progressFill },
    clocks: { flexDirection: 'row', justifyContent: 'space-between' },
  });
