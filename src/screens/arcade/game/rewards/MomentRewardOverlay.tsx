import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeOpenUrl } from '@/data/games/reachableGames';
import { RV_REWARD_MS } from '@/data/rewards/rvDecision';
import type { RvCreativeKind } from '@/data/rewards/rvEvents';
import type { rvTrialHintKeyFor } from '@/data/rewards/rvTarget';
import { useFrontBackButton } from '@/platform/backButton';
import { useFrontLayer } from '@/screens/arcade/front';
import { withUiLang } from '@/screens/arcade/game/page/pageAddress';
import { DOUBLE_TAP_MS } from '@/ui/motion/secondTap';

import { noReward, type MomentRewardResult } from './momentResult';
import { PlayableTrialOverlay } from './PlayableTrialOverlay';
import { rvReelFor } from './reels';
import { RewardedVideoOverlay } from './RewardedVideoOverlay';
import { RewardOffer } from './RewardOffer';

type MomentRewardOverlayProps = {
  /** Once the offer stands no more, what is left of it leaves the screen. */
  open: boolean;
  /** "settle" is every moment but a revive. */
  kind: 'fail' | 'settle';
  /** The promoted game. */
  target: ArcadeGame;
  creative: RvCreativeKind;
  coins: number;
  sessionId: string;
  /** The message that tells how the promoted game is played. */
  hintKey: ReturnType<typeof rvTrialHintKeyFor>;
  onOptIn: (creative: RvCreativeKind) => void;
  /** From here on the reward is the player's, however the offer ends. */
  onEarned: (result: MomentRewardResult) => void;
  onClose: (result: MomentRewardResult) => void;
  /** The promoted game can't be played, and something else has to earn the reward. */
  onBroken: () => void;
};

/** Offers a reward over the running game, and shows what earns it. */
export function MomentRewardOverlay(props: MomentRewardOverlayProps) {
  const { open, kind, target, creative, coins } = props;
  const [accepted, setAccepted] = useState(false);
  const [url] = useState(() => withUiLang(arcadeOpenUrl(target) ?? ''));
  const isClosed = useRef(false);

  const close = (result: MomentRewardResult) => {
    if (isClosed.current) return;
    isClosed.current = true;
    props.onClose(result);
  };
  const decline = () => close(noReward(creative));
  const earnedBy = (watchedMs: number, playTarget = false): MomentRewardResult => ({
    optedIn: true,
    granted: true,
    playTarget,
    creative,
    watchedMs,
  });

  // What can't be kept isn't offered.
  const isPossible = creative === 'video' || url !== '';
  const declineImpossible = useEffectEvent(decline);
  useEffect(() => {
    if (!isPossible) declineImpossible();
  }, [isPossible]);

  const accept = () => {
    props.onOptIn(creative);
    setAccepted(true);
  };
  const playOn = () => close(earnedBy(RV_REWARD_MS, true));
  const shows = open && accepted;
  const isAway = useFrontLayer() === 'screen';
  return (
    <View testID={`rv-moment-${kind}`} style={styles.layer}>
      <RewardOffer
        visible={open && !accepted && isPossible && !isAway}
        kind={kind}
        target={target}
        coins={coins}
        onAccept={accept}
        onDecline={decline}
      />
      {shows && creative === 'video' && (
        <RewardedVideoOverlay
          target={target}
          reel={rvReelFor(target.key)}
          coins={coins}
          onGranted={(watchedMs) => props.onEarned(earnedBy(watchedMs))}
          onDone={(action, watchedMs) => close(earnedBy(watchedMs, action === 'play'))}
          onLeave={decline}
        />
      )}
      {shows && creative === 'playable' && (
        <PlayableTrialOverlay
          target={target}
          url={url}
          hintKey={props.hintKey}
          coins={coins}
          sessionId={props.sessionId}
          active
          onTrialComplete={({ trialMs }) => close(earnedBy(trialMs))}
          onContinue={playOn}
          onTargetPlayed={playOn}
          onExit={decline}
          onFail={props.onBroken}
        />
      )}
      {accepted && !open && <LastTapGuard />}
    </View>
  );
}

/** Keeps the second half of a double tap, or the last tap of a trial, from the game that is back. */
function LastTapGuard() {
  const [isUp, setUp] = useState(true);
  useFrontBackButton(() => true, isUp);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  // A view without looks would not exist on the phone.
  return isUp && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
