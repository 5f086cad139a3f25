import { formatScore } from '@/data/rewards/rvFormat';

/** A count of gems as the store shows it: 1,234,567 in every language. */
export const fmtGems = (gems: number): string => formatScore(Math.max(0, gems));
