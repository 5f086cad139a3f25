import { spawnSync } from 'node:child_process';
import path from 'node:path';

import { devices } from '@playwright/test';
import type { Browser } from '@playwright/test';

import { startWorld } from '../gateway/world.ts';
import { ensureWebBuild } from '../webBuild.ts';
import type { BenchRow } from './run.ts';

const RUNS = 7;
const emptyApp = path.join(import.meta.dirname, 'emptyApp');

function buildEmptyApp(): string {
  const out = path.resolve('dist-empty');
  const { status } = spawnSync('expo', ['export', '-p', 'web', '--output-dir', out], {
    cwd: emptyApp,
    stdio: ['ignore', 'ignore', 'inherit'],
    env: { ...process.env, CI: '1' },
  });
  if (status !== 0) throw new Error('The empty app did not build.');
  return out;
}

type Start = { readyMs: number; scriptKb: number };

/** A first visit: nothing cached, until something stands on the screen and the next frame was drawn. */
async function openOnce(browser: Browser, url: string): Promise<Start> {
  const context = await browser.newContext(devices['Pixel 7']);
  const page = await context.newPage();
  await page.addInitScript(() => {
    const check = () => {
      const drawn = document.querySelector('#root')?.textContent;
      if (!drawn) return requestAnimationFrame(check);
      requestAnimationFrame(() => performance.mark('ready'));
    };
    requestAnimationFrame(check);
  });
  await page.goto(url);
  await page.waitForFunction(() => performance.getEntriesByName('ready').length > 0);
  const start = await page.evaluate(() => {
    const scripts = performance
      .getEntriesByType('resource')
      .filter((entry) => entry.name.endsWith('.js')) as PerformanceResourceTiming[];
    return {
      readyMs: performance.getEntriesByName('ready')[0]?.startTime ?? NaN,
      scriptKb: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1024,
    };
  });
  await context.close();
  return start;
}

const median = (values: number[]): number =>
  values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? NaN;

export async function measureStart(browser: Browser): Promise<BenchRow[]> {
  const arcade = await startWorld({ port: 0, appDir: ensureWebBuild() });
  const empty = await startWorld({ port: 0, appDir: buildEmptyApp() });
  const ours: Start[] = [];
  const yardstick: Start[] = [];
  for (let run = 0; run < RUNS; run++) {
    ours.push(await openOnce(browser, `http://localhost:${arcade.port}/`));
    yardstick.push(await openOnce(browser, `http://localhost:${empty.port}/`));
  }
  await Promise.all([arcade.close(), empty.close()]);
  const row = (what: string, unit: string, of: (start: Start) => number): BenchRow => ({
    what,
    unit,
    ours: median(ours.map(of)),
    yardstick: median(yardstick.map(of)),
    than: 'empty app',
  });
  return [
    row('first screen, first visit', 'ms', ({ readyMs }) => readyMs),
    row('scripts on the wire', 'kB', ({ scriptKb }) => scriptKb),
  ];
}
