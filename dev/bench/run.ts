import { chromium } from '@playwright/test';

import { measureStart } from './start.ts';

/** Every figure stands beside its yardstick from the same run: read the ratio, not the milliseconds. */
export type BenchRow = {
  what: string;
  unit: string;
  ours: number;
  yardstick: number;
  than: string;
};

const browser = await chromium.launch({ executablePath: process.env.CHROMIUM_PATH });
const rows: BenchRow[] = await measureStart(browser);
await browser.close();

for (const { what, unit, ours, yardstick, than } of rows) {
  const ratio = (ours / yardstick).toFixed(2);
  const figures = `${ours.toFixed(0)} ${unit}, ${than} ${yardstick.toFixed(0)} ${unit}`;
  console.log(`${what.padEnd(40)} ${ratio.padStart(6)}×   (${figures})`);
}
process.exit(0);
