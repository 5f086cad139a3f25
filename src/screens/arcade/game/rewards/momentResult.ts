import type { RvCreativeKind } from '@/data/rewards/rvEvents';

/** How an offer over a running game ended. */
export type MomentRewardResult = {
  optedIn: boolean;
  granted: boolean;
  /** The player wants to go on to the promoted game. */
  playTarget: boolean;
  creative: RvCreativeKind;
  watchedMs: number;
};

/** How an offer ends that the player doesn't take. */
export const noReward = (creative: RvCreativeKind): MomentRewardResult => ({
  optedIn: false,
  granted: false,
  playTarget: false,
  creative,
  watchedMs: 0,
});
