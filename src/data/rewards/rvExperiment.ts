import { deviceUuid } from '@/data/storage/deviceId';
import { clock } from '@/data/clock';
import { armForBucket, bucketOf } from '@/data/experiments/bucketing';
import { WEIGHT_TOTAL, type ExperimentDef } from '@/data/experiments/experimentsConfig';
import { isRecord } from '@/data/http/jsonFields';
import { KV_KEYS, kvGetJson, kvGetOrThrow, kvSetJson, kvSetOrThrow } from '@/data/storage/kv';

/**
 * What a rewarded offer looks like on this device: a video of games that have one (a1), a playable
 * trial (a2), a video of any game (b), or nothing (c, the control arm). Drawn once per install.
 */

export const RV_EXP_ID = 'rv_exp';
/** @uncalled */
export const RV_LAYER_ID = 'rv';
export const RV_ARM_IDS = ['a1', 'a2', 'b', 'c'] as const;
export type RvArm = (typeof RV_ARM_IDS)[number];
export const RV_DEFAULT_ARM: RvArm = 'c';

export const RV_EXPERIMENT: ExperimentDef = {
  id: RV_EXP_ID,
  status: 'running',
  arms: RV_ARM_IDS.map((id) => ({ id, weight: WEIGHT_TOTAL / RV_ARM_IDS.length })),
  default_arm: RV_DEFAULT_ARM,
};

// Two salts, so that the arm tells nothing of the match bucket.
export const RV_SALT = 'mt-h4';
export const RV_MATCH_SALT = 'kp-slope-q6';

/** Whether the promoted game should rather be of the same genre or of another. */
export const RV_MATCH_BUCKETS = ['same_first', 'cross_first'] as const;
export type RvMatchBucket = (typeof RV_MATCH_BUCKETS)[number];
export const RV_MATCH_CROSS_FIRST_WEIGHT = 2000;

export const isRvArm = (value: unknown): value is RvArm => RV_ARM_IDS.some((id) => id === value);

export function rvArmForId(id: string): RvArm {
  const arm = armForBucket(RV_EXPERIMENT, bucketOf(id, RV_SALT));
  return isRvArm(arm) ? arm : RV_DEFAULT_ARM;
}

export const rvMatchBucketForId = (id: string): RvMatchBucket =>
  bucketOf(id, RV_MATCH_SALT) < WEIGHT_TOTAL - RV_MATCH_CROSS_FIRST_WEIGHT
    ? 'same_first'
    : 'cross_first';

/** The stored arm wins, whoever is signed in now. */
export function getRvArm(userId = ''): RvArm {
  const stored = kvGetJson(KV_KEYS.rvAssign);
  const isCurrent = isRecord(stored) && stored.v === 1 && stored.exp === RV_EXP_ID;
  if (isCurrent && isRvArm(stored.armId)) return stored.armId;
  const user = userId.trim();
  const armId = rvArmForId(user || deviceUuid());
  const idKind = user ? 'user' : 'device';
  kvSetJson(KV_KEYS.rvAssign, { v: 1, exp: RV_EXP_ID, armId, idKind, ts: clock.now() });
  return armId;
}

export const getRvMatchBucket = (userId = ''): RvMatchBucket =>
  rvMatchBucketForId(userId.trim() || deviceUuid());

// --- the reward

export const RV_REWARD_AMOUNTS: readonly unknown[] = [50, 75, 100];

export type RvSlotConfig = Readonly<{ reviveTouchpoint: boolean; rewardAmount: number }>;

export const RV_DEFAULT_SLOT_CONFIG: RvSlotConfig = { reviveTouchpoint: false, rewardAmount: 50 };

export function getRvSlotConfig(value?: unknown): RvSlotConfig {
  if (!isRecord(value)) return RV_DEFAULT_SLOT_CONFIG;
  const { reviveTouchpoint, rewardAmount } = value;
  const isOffered = typeof rewardAmount === 'number' && RV_REWARD_AMOUNTS.includes(rewardAmount);
  return {
    reviveTouchpoint: reviveTouchpoint === true,
    rewardAmount: isOffered ? rewardAmount : RV_DEFAULT_SLOT_CONFIG.rewardAmount,
  };
}

// --- promoted games that were played

/** True the first time that the game is noted. */
export function markRvTargetPlayed(gameKey: string): boolean {
  try {
    const played: unknown = JSON.parse(kvGetOrThrow(KV_KEYS.rvPlayed) ?? '[]');
    if (!Array.isArray(played) || played.includes(gameKey)) return false;
    kvSetOrThrow(KV_KEYS.rvPlayed, JSON.stringify([...played, gameKey]));
    return true;
  } catch {
    return false;
  }
}
