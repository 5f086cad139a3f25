const BUCKETS = [
  [1000, 'b1_lt1s'],
  [2000, 'b2_1-2s'],
  [3000, 'b3_2-3s'],
  [5000, 'b4_3-5s'],
  [8000, 'b5_5-8s'],
  [12_000, 'b6_8-12s'],
  [20_000, 'b7_12-20s'],
] as const;

/** A time to playable in one of eight classes. */
export const ttpBucket = (ms: number): string =>
  BUCKETS.find(([limitMs]) => ms < limitMs)?.[1] ?? 'b8_ge20s';
