/*
 * Runs the five benchmarks one after another in a single Chromium and prints one line for each row
 * they give: the ratio first, then both figures. The web build comes before them all, since each
 * measure is handed its directory.
 */
import { chromium } from '@playwright/test';

import { ensureWebBuild } from '../webBuild.ts';
import { measureAndroidStart } from './android.ts';
import { measureHome } from './home.ts';
import { measurePlay } from './play.ts';
import { measureScrolling } from './scroll.ts';
import { measureStart } from './start.ts';

const shown = (value: number) => value.toFixed(value < 100 ? 1 : 0);

const appDir = ensureWebBuild();
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
const measures = [measureAndroidStart, measureStart, measureHome, measurePlay, measureScrolling];
for (const measure of measures) {
  for (const { what, unit, ours, yardstick, than } of await measure(browser, appDir)) {
    // A yardstick of 0, such as an empty list without a late frame, has no ratio and prints a
    // dash; 30 beside 20 prints 1.50×.
    const ratio = yardstick === 0 ? '–' : `${(ours / yardstick).toFixed(2)}×`;
    console.log(
      `${what.padEnd(38)}${ratio.padStart(7)}   ${shown(ours)} ${unit}, ${than} ${shown(yardstick)} ${unit}`,
    );
  }
}
await browser.close();
process.exit(0);
