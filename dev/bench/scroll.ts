import { once } from 'node:events';
import { get } from 'node:http';
import type { IncomingMessage } from 'node:http';
import { json } from 'node:stream/consumers';

import type { Browser, Page } from '@playwright/test';

import { onNewPhone, withWorld } from './measure.ts';
import type { BenchRow } from './measure.ts';

const FEED_GAMES = 30;
const HOME_GAMES = 200;
const STEPS = 120;

type Feed = { games: { hidden?: boolean }[] };

/** Node itself does not know the gateway's name. */
async function readFeed(port: number): Promise<Feed> {
  const request = get({
    host: '127.0.0.1',
    port,
    path: '/gamehub/feed.json?stage=beta',
    headers: { host: `vzk.localhost:${port}` },
  });
  const [answer] = (await once(request, 'response')) as [IncomingMessage];
  return (await json(answer)) as Feed;
}

/** Answers the app's request for games with as many as asked for, made from the real ones. */
async function serveManyGames(page: Page, port: number, count: number): Promise<void> {
  const feed = await readFeed(port);
  const visible = feed.games.filter(({ hidden }) => !hidden);
  const games = Array.from({ length: count }, (_, index) => ({
    ...visible[index % visible.length],
    key: `game-${index}`,
    landingKeys: [],
  }));
  await page.route('**/gamehub/feed.json?*', (route) =>
    route.fulfill({
      json: { ...feed, games },
      headers: { 'access-control-allow-origin': '*', 'access-control-allow-headers': '*' },
    }),
  );
}

/** Scrolls with the wheel, step by step, and gives the share of frames that came late, in percent. */
async function lateFrames(page: Page, stepPx: number): Promise<number> {
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
  await page.mouse.move(width / 2, height / 2);
  await page.evaluate(() => {
    const times: number[] = [];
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
  return withWorld(appDir, async ({ port }) => {
    const rows: BenchRow[] = [];
    for (const { what, path, count, stepPx } of lists) {
      const ours = await onNewPhone(browser, async (page) => {
        await serveManyGames(page, port, count);
        await page.goto(`http://localhost:${port}/${path}`);
        await page
          .getByTestId(/live-game-/)
          .first()
          .waitFor();
        return lateFrames(page, stepPx);
      });
      const yardstick = await onNewPhone(browser, (page) =>
        scrollEmptyList(page, STEPS * stepPx + 2000, stepPx),
      );
      rows.push({ what, unit: '%', ours, yardstick, than: 'empty list' });
    }
    return rows;
  });
}
