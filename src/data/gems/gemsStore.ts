import { resolveRegion } from '@/data/build/env';

/** Whether this build's region sells gems. */
export const gemsStoreAvailable = (region: string | null = resolveRegion()): boolean =>
  region !== 'cn';
