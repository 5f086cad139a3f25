import { clock } from '@/data/clock';
import { randomSymbols } from '@/data/random';

import type { RvArm, RvMatchBucket } from './rvExperiment';
import {
  rvHookGateAfterShow,
  rvHookGateAllows,
  type RvGateRefusal,
  type RvGateRequest,
  type RvHookGate,
} from './rvHookGate';
import {
  rvTouchpointFor,
  type RvHookKind,
  type RvHookPolicy,
  type RvTouchpoint,
} from './rvHookPolicy';
import type { RvMatchKind } from './rvTarget';

/** What follows when a game page asks for a rewarded hook. */

/** A creative's length. */
export const RV_REWARD_MS = 15_000;
/** From here on the video shows the reward as granted. */
export const RV_GRANT_MS = 13_000;
/** After so much play a promoted game counts as played. */
export const RV_TARGET_PLAY_MS = 30_000;
/** @uncalled */
export const RV_AUTO_OPEN: boolean = false;
export const RV_NO_TARGET = 'none';

export type RvHookRequest = RvGateRequest;

export type RvTargetResolution = {
  arm: RvArm;
  bucket: RvMatchBucket;
  pick: { gameKey: string; matchKind: RvMatchKind } | null;
  sessionId: string;
};

export type RvHookContext = {
  gate: RvHookGate;
  policy: RvHookPolicy;
  now: number;
  /** Whether an earlier offer of the page is still open. */
  busy: boolean;
  hostGame: string;
  rewardAmount: number;
  noTarget: string;
  /** Called only for a request that passes the gate: it may draw the device's arm. */
  resolveTarget(): RvTargetResolution;
};

/** What one counted offer was. */
export type RvExposure = Readonly<{
  group: RvArm;
  hostGame: string;
  targetGame: string;
  sessionId: string;
  hook: RvHookKind;
  touchpoint: RvTouchpoint | null;
  rewardAmount: number;
  matchKind: RvMatchKind | 'none';
  matchBucket: RvMatchBucket;
}>;

/** What the page is told in the end. */
export type RvHookReceipt = Readonly<{
  hook: RvHookKind;
  granted: boolean;
  /** 0 unless granted. */
  amount: number;
  contentId?: string;
}>;

export type RvHookDecision = Readonly<
  | {
      action: 'deny';
      reason: 'host_busy' | RvGateRefusal;
      receipt: RvHookReceipt;
      render: null;
      exposure: null;
      gate: RvHookGate;
    }
  | {
      action: 'exposure_only';
      reason: 'control_arm' | 'no_target';
      receipt: RvHookReceipt;
      render: null;
      exposure: RvExposure;
      gate: RvHookGate;
    }
  | {
      action: 'render';
      reason: 'ok';
      receipt: null;
      render: RvExposure;
      exposure: RvExposure;
      gate: RvHookGate;
    }
>;

/** The receipt for the page; it names the content that the page asked for. */
export const rvHookCloseReceipt = (
  hook: RvHookKind,
  granted: boolean,
  amount: number,
  contentId?: string,
): RvHookReceipt => ({
  hook,
  granted,
  amount: granted ? amount : 0,
  ...(contentId && { contentId }),
});

export function decideRvHook(request: RvHookRequest, context: RvHookContext): RvHookDecision {
  const { kind, contentId } = request;
  const { gate, policy, now } = context;
  const ungranted = rvHookCloseReceipt(kind, false, 0, contentId);
  const deny = (reason: 'host_busy' | RvGateRefusal) =>
    ({ action: 'deny', reason, receipt: ungranted, render: null, exposure: null, gate }) as const;

  if (context.busy) return deny('host_busy');
  const verdict = rvHookGateAllows(gate, request, policy, now);
  if (!verdict.allow) return deny(verdict.reason);

  const { arm, bucket, pick, sessionId } = context.resolveTarget();
  const exposure: RvExposure = {
    group: arm,
    hostGame: context.hostGame,
    targetGame: pick?.gameKey ?? context.noTarget,
    sessionId,
    hook: kind,
    touchpoint: rvTouchpointFor(kind),
    rewardAmount: context.rewardAmount,
    matchKind: pick?.matchKind ?? 'none',
    matchBucket: bucket,
  };
  // The offer counts whatever follows, so that all arms are asked equally often.
  const offered = { exposure, gate: rvHookGateAfterShow(gate, request, now) };
  if (arm !== 'c' && pick) {
    return { action: 'render', reason: 'ok', receipt: null, render: exposure, ...offered };
  }
  const reason = arm === 'c' ? 'control_arm' : 'no_target';
  return { action: 'exposure_only', reason, receipt: ungranted, render: null, ...offered };
}

export const newRvSessionId = (nowMs = clock.now()): string =>
  `rv-${nowMs.toString(36)}-${randomSymbols(6)}`;

// --- revive offers within one round

export const RV_REVIVE_MAX_PER_ROUND = 1;

export type ReviveRoundState = Readonly<{ roundId: string; shown: number }>;

const shownIn = (state: ReviveRoundState | null, roundId: string): number =>
  state?.roundId === roundId ? state.shown : 0;

/** @uncalled */
export const canShowRevive = (state: ReviveRoundState | null, roundId: string): boolean =>
  shownIn(state, roundId) < RV_REVIVE_MAX_PER_ROUND;

/** @uncalled */
export const markReviveShown = (
  state: ReviveRoundState | null,
  roundId: string,
): ReviveRoundState => ({ roundId, shown: shownIn(state, roundId) + 1 });
