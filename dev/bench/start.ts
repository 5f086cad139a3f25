/*
 * Compares a first visit to the app with one to an empty app, by the time until text is drawn and
 * by the size of the scripts. Both worlds stay up together and the runs alternate between them, so
 * that a busy spell on the machine touches both sides. Each visit has a new phone, hence an empty
 * cache.
 */
import path from 'node:path';

import type { Browser, Page } from '@playwright/test';

import { exportApp } from '../exportApp.ts';
import { onNewPhone, withWorld } from './measure.ts';
import type { BenchRow } from './measure.ts';

const RUNS = 7;

const buildEmptyApp = () =>
  exportApp({
    platform: 'web',
    outDir: 'dist-yardstick-web',
    project: path.join(import.meta.dirname, 'yardstick'),
  });

type Start = { readyMs: number; scriptKb: number };

/** Until something stands on the screen and the next frame was drawn. */
async function openApp(page: Page, port: number): Promise<Start> {
  // Has to be added before goto: it then runs ahead of the page's own scripts and looks at the
  // root from the first frame on.
  await page.addInitScript(() => {
    const check = () => {
      const drawn = document.querySelector('#root')?.textContent;
      if (!drawn) return requestAnimationFrame(check);
      // The text is found before its frame is painted; the mark waits for the next frame, when
      // that painting is behind it.
      requestAnimationFrame(() => performance.mark('ready'));
    };
    requestAnimationFrame(check);
  });
  await page.goto(`http://localhost:${port}/`);
  await page.waitForFunction(() => performance.getEntriesByName('ready').length > 0);
  return page.evaluate(() => {
    // encodedBodySize is the size before decompression: two scripts of 51,200 bytes each as sent
    // give 100 kB, however large they unpack.
    const scripts = performance
      .getEntriesByType('resource')
      .filter((entry) => entry.name.endsWith('.js')) as PerformanceResourceTiming[];
    return {
      readyMs: performance.getEntriesByName('ready')[0]?.startTime ?? NaN,
      scriptKb: scripts.reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0) / 1024,
    };
  });
}

/** A first visit beside that of an empty app made by the same toolchain. */
export async function measureStart(browser: Browser, appDir: string): Promise<BenchRow[]> {
  const ours: Start[] = [];
  const empty: Start[] = [];
  await withWorld(appDir, (arcadeWorld) =>
    withWorld(buildEmptyApp(), async (emptyWorld) => {
      for (let run = 0; run < RUNS; run++) {
        ours.push(await onNewPhone(browser, (page) => openApp(page, arcadeWorld.port)));
        empty.push(await onNewPhone(browser, (page) => openApp(page, emptyWorld.port)));
      }
    }),
  );
  // Each figure takes its own minimum, so the time and the size in the rows may come from
  // different runs.
  const row = (what: string, unit: string, of: (start: Start) => number): BenchRow => ({
    what,
    unit,
    ours: Math.min(...ours.map(of)),
    yardstick: Math.min(...empty.map(of)),
    than: 'empty app',
  });
  return [
    row('first screen, first visit', 'ms', ({ readyMs }) => readyMs),
    row('scripts on the wire', 'kB', ({ scriptKb }) => scriptKb),
  ];
}
