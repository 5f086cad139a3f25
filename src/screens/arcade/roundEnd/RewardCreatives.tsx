/*
 * Renders what the player watches or plays for the reward, and wires its events back to the slot.
 * For a video, the game's page loads in an invisible view while the reel plays in an overlay; for
 * a trial, the overlay itself is mounted early and becomes active once the trial starts.
 */
import { StyleSheet, View } from 'react-native';

import { arcadeGenreOf, rvTrialHintKeyFor } from '@/data/rewards/rvTarget';
import { useFrontBackButton } from '@/platform/backButton';
import { GameWebView } from '@/screens/arcade/game/page/GameWebView';
import { PlayableTrialOverlay } from '@/screens/arcade/game/rewards/PlayableTrialOverlay';
import { RewardedVideoOverlay } from '@/screens/arcade/game/rewards/RewardedVideoOverlay';
import { rvReelFor } from '@/screens/arcade/game/rewards/reels';

import type { RewardSlot } from './useRewardSlot';

/** What earns the reward, over the rest of the screen. The promoted game's page loads before it is seen. */
export function RewardCreatives({ slot }: { slot: RewardSlot }) {
  const { target, url, entryKind, reward, trial, isVideoOpen } = slot;
  // Who leaves a video by the phone's button has not finished it.
  useFrontBackButton(() => {
    // closeVideo ends the view without a reward; only endVideo, given to the overlay as onDone,
    // can lead to one.
    slot.closeVideo();
    return true;
  }, isVideoOpen);
  // Must stay below the hook, which has to run at each render.
  if (!target || !url) return null;

  const isActive = trial.phase === 'active';
  // The trial's key holds its run number, so a new run mounts a new overlay with a new page
  // instead of going on with the old one.
  return (
    <>
      {entryKind === 'video' && (
        <View aria-hidden style={styles.preheated}>
          <GameWebView silent url={url} onFirstFrame={slot.notePreheated} />
        </View>
      )}
      {entryKind === 'playable' && slot.hasTrial && (
        <PlayableTrialOverlay
          key={`${target.key} ${trial.run}`}
          target={target}
          url={url}
          hintKey={rvTrialHintKeyFor(arcadeGenreOf(target))}
          coins={reward}
          sessionId={slot.sessionId}
          active={isActive}
          onFirstFrame={slot.noteFirstFrame}
          onTrialComplete={slot.completeTrial}
          onContinue={slot.playOn}
          onTargetPlayed={slot.noteTargetPlayed}
          onExit={slot.leaveTrial}
          onFail={slot.failTrial}
        />
      )}
      {isVideoOpen && (
        <RewardedVideoOverlay
          target={target}
          reel={rvReelFor(target.key)}
          coins={reward}
          onDone={slot.endVideo}
          onLeave={slot.closeVideo}
        />
      )}
    </>
  );
}

/**
 * Hidden by size and opacity, not unmounted, because the page has to load.
 */
const styles = StyleSheet.create({
  preheated: {
    position: 'absolute',
    width: 1,
    height: 1,
    opacity: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
