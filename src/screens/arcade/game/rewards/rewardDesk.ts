import { AD_EARN_GEMS_HIDDEN } from '@/data/ads/adsPolicy';
import { clock } from '@/data/clock';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeHasVisibleSurface } from '@/data/games/reachableGames';
import {
  decideRvHook,
  newRvSessionId,
  RV_NO_TARGET,
  rvHookCloseReceipt,
  type RvExposure,
  type RvHookReceipt,
  type RvTargetResolution,
} from '@/data/rewards/rvDecision';
import {
  trackRvComplete,
  trackRvOptIn,
  trackRvPlayClick,
  trackRvSlotShown,
  type RvCreativeKind,
} from '@/data/rewards/rvEvents';
import { getRvArm, getRvMatchBucket, getRvSlotConfig } from '@/data/rewards/rvExperiment';
import { rvIsPayer, rvPriorSessions } from '@/data/rewards/rvGateSeed';
import { initialRvHookGate, rvHookGateNewRun, type RvHookGate } from '@/data/rewards/rvHookGate';
import { rvHookPolicyFor } from '@/data/rewards/rvHookPolicy';
import { pickRvTarget } from '@/data/rewards/rvTarget';
import { createSignal } from '@/data/signals/signal';

import { noReward, type MomentRewardResult } from './momentResult';
import { buildRvHookGrantJs, type RvHookCall } from './rewardBridge';

/** One offer on screen. */
export type RewardMoment = Readonly<{
  call: RvHookCall;
  target: ArcadeGame;
  creative: RvCreativeKind;
  offer: RvExposure;
  answer: (script: string) => void;
  /** What it was made from, should it have to be made anew. */
  host: ArcadeGame;
  games: readonly ArcadeGame[];
  gateBefore: RvHookGate;
}>;

export type RewardDesk = ReturnType<typeof makeRewardDesk>;

const grantJs = ({ hook, granted, amount }: RvHookReceipt, contentId?: string): string =>
  buildRvHookGrantJs(hook, granted, amount, contentId);

/** Decides on the rewards that a page asks for. One offer at a time, and one answer for each request. */
export function makeRewardDesk() {
  let gate = initialRvHookGate(clock.now(), {
    sessionsDone: rvPriorSessions(),
    payer: rvIsPayer(),
  });
  let moment: RewardMoment | null = null;
  /** What the offer on screen has earned already, while the player looks at what earned it. */
  let earned: MomentRewardResult | null = null;
  const changes = createSignal();

  function show(next: RewardMoment | null): void {
    moment = next;
    earned = null;
    changes.emit();
  }

  /** The offer has ended. Whatever an offer reports after its end is ignored. */
  function finish(ended: RewardMoment, result: MomentRewardResult): void {
    if (moment !== ended) return;
    const { call, offer, answer } = ended;
    const { granted, creative: creativeKind, watchedMs: watchMs } = result;
    if (granted) trackRvComplete({ ...offer, creativeKind, watchMs });
    answer(grantJs(rvHookCloseReceipt(call.kind, granted, offer.rewardAmount), call.contentId));
    if (result.playTarget) trackRvPlayClick({ ...offer, creativeKind, handoff: 'jump' });
    show(null);
  }

  return {
    moment: (): RewardMoment | null => moment,
    subscribe: changes.subscribe,

    request(
      call: RvHookCall,
      host: ArcadeGame,
      games: readonly ArcadeGame[],
      answer: (script: string) => void,
    ): void {
      const { kind, contentId } = call;
      if (AD_EARN_GEMS_HIDDEN) {
        answer(buildRvHookGrantJs(kind, false, 0, contentId));
        return;
      }
      const now = clock.now();
      const gateBefore = gate;
      function resolveTarget(): RvTargetResolution {
        const arm = getRvArm();
        const bucket = arm === 'a1' || arm === 'a2' ? getRvMatchBucket() : 'same_first';
        const picked = arm === 'c' ? null : pickRvTarget(host.key, arm, games, bucket);
        const pick = picked && { gameKey: picked.game.key, matchKind: picked.matchKind };
        return { arm, bucket, pick, sessionId: newRvSessionId(now) };
      }
      const decision = decideRvHook(call, {
        gate,
        policy: rvHookPolicyFor(host.templateKey),
        now,
        busy: moment !== null,
        hostGame: host.key,
        rewardAmount: getRvSlotConfig().rewardAmount,
        noTarget: RV_NO_TARGET,
        resolveTarget,
      });
      gate = decision.gate;
      if (decision.exposure) trackRvSlotShown(decision.exposure);
      if (decision.receipt) answer(grantJs(decision.receipt, contentId));
      const target = games.find(({ key }) => key === decision.render?.targetGame);
      if (!decision.render || !target) return;
      const creative = decision.render.group === 'a2' ? 'playable' : 'video';
      show({ call, target, creative, offer: decision.render, answer, host, games, gateBefore });
    },

    optIn(creativeKind: RvCreativeKind): void {
      if (moment) trackRvOptIn({ ...moment.offer, creativeKind });
    },

    /** The reward is the player's from now on, also if the offer never comes to its end. */
    earn(result: MomentRewardResult): void {
      earned = result;
    },

    /** What the player agreed to can't be shown: a video stands in, and the offer doesn't count. */
    replace(): void {
      if (!moment) return;
      const { host, games, offer, gateBefore } = moment;
      gate = gateBefore;
      const open = games.filter((game) => arcadeHasVisibleSurface(game));
      const other = pickRvTarget(host.key, offer.group, open, offer.matchBucket);
      show({
        ...moment,
        creative: 'video',
        ...(other && {
          target: other.game,
          offer: { ...offer, targetGame: other.game.key, matchKind: other.matchKind },
        }),
      });
    },

    finish,

    /** The player left the game that had asked. */
    leave(): void {
      if (!moment) return;
      finish(moment, earned ?? noReward(moment.creative));
    },

    /** The page starts again, and with it what is counted for one run. */
    restart(): void {
      gate = rvHookGateNewRun(gate);
      show(null);
    },
  };
}
