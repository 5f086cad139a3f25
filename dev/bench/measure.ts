import type { Browser, Page } from '@playwright/test';
import { devices } from '@playwright/test';

import { startWorld } from '../gateway/world.ts';
import type { RunningWorld } from '../gateway/world.ts';

/**
 * One figure of ours beside its yardstick from the same run: the ratio counts, not the milliseconds. Of several
 * runs the least time is taken, since other work on the machine only ever adds some.
 */
export type BenchRow = {
  what: string;
  unit: string;
  ours: number;
  yardstick: number;
  than: string;
};

/** A phone that has never seen the page before. */
export async function onNewPhone<T>(browser: Browser, run: (page: Page) => Promise<T>): Promise<T> {
  const context = await browser.newContext(devices['Pixel 7']);
  try {
    return await run(await context.newPage());
  } finally {
    await context.close();
  }
}

export async function withWorld<T>(
  appDir: string,
  run: (world: RunningWorld) => Promise<T>,
  listedGames?: number,
): Promise<T> {
  const world = await startWorld({ port: 0, appDir, listedGames });
  try {
    return await run(world);
  } finally {
    await world.close();
  }
}
