import { clock } from '@/data/clock';

/** When the app's code began to run: the start-up times count from here, so this loads early. */
export const processStartMs = clock.now();

export const msSinceProcessStart = (atMs = clock.now()): number =>
  Math.max(0, atMs - processStartMs);
