import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';

import { AD_EARN_GEMS_HIDDEN } from '@/data/ads/adsPolicy';
import { clock } from '@/data/clock';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeHasVisibleSurface, arcadeOpenUrl } from '@/data/games/reachableGames';
import {
  newRvSessionId,
  RV_NO_TARGET,
  RV_REWARD_MS,
  type RvExposure,
} from '@/data/rewards/rvDecision';
import {
  trackExtAdRevenue,
  trackRvComplete,
  trackRvOptIn,
  trackRvPlayClick,
  trackRvSlotShown,
  trackRvTargetPlay,
} from '@/data/rewards/rvEvents';
import {
  getRvArm,
  getRvMatchBucket,
  getRvSlotConfig,
  markRvTargetPlayed,
  type RvArm,
} from '@/data/rewards/rvExperiment';
import { pickRvTarget, rvSlotPlanFor } from '@/data/rewards/rvTarget';
import { withUiLang } from '@/screens/arcade/game/page/pageAddress';
import type { RvTrialCompletion } from '@/screens/arcade/game/rewards/PlayableTrialOverlay';

/** How a promoted game was come by, for the report that it was played. */
export type PlayTargetInfo = {
  group: RvArm;
  sessionId: string;
  handoff: 'jump';
  /** Whether its page was loaded before. */
  preheated: boolean;
  firstFrameMs?: number;
};

type RewardSlotProps = {
  host: ArcadeGame;
  /** The games to choose from. */
  pool: readonly ArcadeGame[];
  forceArm?: RvArm;
  onPlayTarget: (game: ArcadeGame, info: PlayTargetInfo) => void;
};

/** The place at the end of a round where another game is promoted, and may earn the player a reward. */
export function useRewardSlot({ host, pool, forceArm, onPlayTarget }: RewardSlotProps) {
  const [{ deviceArm, sessionId, reward, shownAtMs }] = useState(() => ({
    deviceArm: getRvArm(),
    sessionId: newRvSessionId(),
    reward: getRvSlotConfig().rewardAmount,
    shownAtMs: clock.monotonic(),
  }));
  const arm = forceArm ?? deviceArm;
  const plan = rvSlotPlanFor(AD_EARN_GEMS_HIDDEN ? 'c' : arm);
  const matchBucket = arm === 'a1' || arm === 'a2' ? getRvMatchBucket() : 'same_first';
  const proposed = useMemo(
    () => pickRvTarget(host.key, arm, pool, matchBucket),
    [host.key, arm, pool, matchBucket],
  );
  // Once the player has agreed to a game, a new list of games doesn't take it away.
  const [agreed, setAgreed] = useState<typeof proposed>(null);
  const pick = agreed ?? proposed;
  const target = pick?.game;

  const [isVideoOpen, setVideoOpen] = useState(false);
  const [trial, setTrial] = useState({ run: 0, phase: 'ready' as 'ready' | 'active' | 'gone' });
  /** The game whose page did not load ahead. */
  const [failedKey, setFailedKey] = useState<string>();
  const [isGranted, setGranted] = useState(false);
  const [firstFrameMs, setFirstFrameMs] = useState<number>();
  const isHandedOff = useRef(false);

  const promoted = plan.showEntry ? pick : null;
  const offer: RvExposure = {
    group: arm,
    hostGame: host.key,
    targetGame: promoted?.game.key ?? RV_NO_TARGET,
    sessionId,
    hook: 'double_reward',
    touchpoint: 'settle',
    rewardAmount: reward,
    matchKind: promoted?.matchKind ?? 'none',
    matchBucket,
  };
  const noteShown = useEffectEvent(() => trackRvSlotShown(offer));
  useEffect(() => noteShown(), []);

  const noteFirstFrame = (ms: number) => setFirstFrameMs((first) => first ?? ms);

  function jump(): void {
    if (!target || isHandedOff.current) return;
    isHandedOff.current = true;
    const preheated = firstFrameMs !== undefined;
    onPlayTarget(target, { group: arm, sessionId, handoff: 'jump', preheated, firstFrameMs });
  }

  function optIn(): void {
    if (!target) return;
    setAgreed(pick);
    if (plan.entryKind === 'video') {
      trackRvOptIn({ ...offer, creativeKind: 'video' });
      setVideoOpen(true);
    } else if (plan.entryKind === 'playable') {
      trackRvOptIn({ ...offer, creativeKind: 'playable' });
      setTrial({ ...trial, phase: 'active' });
    } else {
      // No network stands behind this arm yet: it measures who would watch.
      trackExtAdRevenue({ ...offer, ecpm: 0, network: 'stub' });
      setGranted(true);
    }
  }

  return {
    arm,
    sessionId,
    reward,
    entryKind: plan.entryKind,
    target,
    /** The promoted game's page. */
    url: target ? withUiLang(arcadeOpenUrl(target) ?? '') : '',
    isGranted,
    isCovered: isVideoOpen || trial.phase === 'active',
    jump,
    optIn,

    isVideoOpen,
    /** For the page that loads while the player reads. */
    notePreheated: () => noteFirstFrame(Math.round(clock.monotonic() - shownAtMs)),
    closeVideo: () => setVideoOpen(false),
    endVideo(action: 'back' | 'play', watchMs: number): void {
      if (watchMs >= RV_REWARD_MS && !isGranted) {
        trackRvComplete({ ...offer, creativeKind: 'video', watchMs });
        setGranted(true);
      }
      setVideoOpen(false);
      if (action !== 'play') return;
      trackRvPlayClick({ ...offer, creativeKind: 'video', handoff: 'jump' });
      jump();
    },

    trial,
    noteFirstFrame,
    completeTrial({ trialMs, firstInputMs, endState }: RvTrialCompletion): void {
      const measured = { trialMs, firstInputMs, trialEndState: endState };
      trackRvComplete({ ...offer, creativeKind: 'playable', ...measured });
      setGranted(true);
    },
    playOn: () => trackRvPlayClick({ ...offer, creativeKind: 'playable', handoff: 'seamless' }),
    noteTargetPlayed(playMs: number): void {
      if (!target) return;
      trackRvTargetPlay({
        ...offer,
        targetGame: target.key,
        playMs,
        firstPlay: markRvTargetPlayed(target.key),
        preheated: true,
        firstFrameMs,
      });
    },
    /** A trial can be played once. Whoever left it early finds a new one. */
    leaveTrial: () => setTrial({ run: trial.run + 1, phase: isGranted ? 'gone' : 'ready' }),
    hasTrial: trial.phase === 'active' || (trial.phase === 'ready' && failedKey !== target?.key),
    /** The game can't be played. Unseen, it is tried again when the player asks for it; else a video stands in. */
    failTrial(): void {
      setFailedKey(target?.key);
      if (trial.phase !== 'active') return;
      const open = pool.filter((game) => arcadeHasVisibleSurface(game));
      setAgreed(pickRvTarget(host.key, arm, open, matchBucket) ?? pick);
      setTrial({ run: trial.run + 1, phase: 'gone' });
      setVideoOpen(true);
    },
  };
}

export type RewardSlot = ReturnType<typeof useRewardSlot>;
