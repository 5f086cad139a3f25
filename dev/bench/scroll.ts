/*
 * Measures how many frames come late while a long list is scrolled by wheel, and sets that beside
 * a bare page scrolled by the same steps. Each list gets a world with its own number of games and
 * a new phone; once a first live card stands there, lateFrames notes the frame times inside the
 * page and works out the share from the gaps between them.
 */
import type { Browser, Page } from '@playwright/test';

import { onNewPhone, withWorld } from './measure.ts';
import type { BenchRow } from './measure.ts';

const FEED_GAMES = 30;
const HOME_GAMES = 200;
const STEPS = 120;

/** Scrolls with the wheel, step by step, and gives the share of frames that came late, in percent. */
async function lateFrames(page: Page, stepPx: number): Promise<number> {
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
  await page.mouse.move(width / 2, height / 2);
  await page.evaluate(() => {
    const times: number[] = [];
    // The array hangs on window because the second evaluate is a separate function in the page and
    // can't reach this one's variables.
    Object.assign(window, { frameTimes: times });
    const note = (time: number) => {
      times.push(time);
      requestAnimationFrame(note);
    };
    requestAnimationFrame(note);
  });
  for (let step = 0; step < STEPS; step++) await page.mouse.wheel(0, stepPx);
  return page.evaluate(() => {
    const times = (window as unknown as { frameTimes: number[] }).frameTimes;
    // Times of 0, 17 and 50 ms give gaps of 17 and 33; the limit is 25 ms, so one gap of two is
    // late: 50 percent.
    const gaps = times.slice(1).map((time, index) => time - (times[index] ?? time));
    // Half a frame of tolerance: frames are stamped a little unevenly.
    return (100 * gaps.filter((gap) => gap > 1.5 * (1000 / 60)).length) / gaps.length;
  });
}

async function scrollEmptyList(page: Page, heightPx: number, stepPx: number): Promise<number> {
  await page.setContent(`<body style="margin:0"><div style="height:${heightPx}px"></div>`);
  return lateFrames(page, stepPx);
}

/** How smoothly long lists scroll, beside an empty page of the same length. */
export async function measureScrolling(browser: Browser, appDir: string): Promise<BenchRow[]> {
  const lists = [
    {
      what: `late frames, feed of ${FEED_GAMES}`,
      path: 'arcade?home=0',
      count: FEED_GAMES,
      stepPx: 250,
    },
    {
      what: `late frames, home of ${HOME_GAMES}`,
      path: '',
      count: HOME_GAMES,
      stepPx: 150,
    },
  ];
  const rows: BenchRow[] = [];
  for (const { what, path, count, stepPx } of lists) {
    const scrollOurs = async (page: Page, port: number) => {
      await page.goto(`http://localhost:${port}/${path}`);
      await page
        .getByTestId(/-live-/)
        .first()
        .waitFor();
      return lateFrames(page, stepPx);
    };
    const ours = await withWorld(
      appDir,
      ({ port }) => onNewPhone(browser, (page) => scrollOurs(page, port)),
      count,
    );
    // The empty page is 2000 px longer than the wheel's whole way, so that it doesn't stop at its
    // end early: 120 steps of 250 px make 30,000, on a page of 32,000.
    const yardstick = await onNewPhone(browser, (page) =>
      scrollEmptyList(page, STEPS * stepPx + 2000, stepPx),
    );
    rows.push({ what, unit: '%', ours, yardstick, than: 'empty list' });
  }
  return rows;
}
