import { WEIGHT_TOTAL, type ExperimentDef } from './experimentsConfig';

/** Turns an id that stays the same into a bucket that stays the same, and that into an arm. */

/** FNV-1a over whole UTF-16 units. Only for ASCII text it equals the usual hash over bytes. */
export function fnv1a32(text: string): number {
  let hash = 2166136261;
  for (let index = 0; index < text.length; index += 1) {
    // A plain product would lose its lowest bits.
    hash = Math.imul(hash ^ text.charCodeAt(index), 16777619);
  }
  return hash >>> 0;
}

export const bucketOf = (uid: string, salt: string): number =>
  fnv1a32(`${uid}:${salt}`) % WEIGHT_TOTAL;

export function armForBucket(
  { arms, default_arm }: Pick<ExperimentDef, 'arms' | 'default_arm'>,
  bucket: number,
): string {
  let total = 0;
  for (const { id, weight } of arms) {
    total += weight;
    if (bucket < total) return id;
  }
  return default_arm;
}
