import type { Browser, CDPSession, Page } from '@playwright/test';

import { onNewPhone, withWorld } from './measure.ts';
import type { BenchRow } from './measure.ts';

const FEW = 200;
const MANY = 1000;
const RUNS = 7;
const DEEP_PX = 12_000;
/** What a screen does after it has appeared belongs to its price. */
const SETTLE_MS = 1000;

type Home = { covers: number; coverKb: number; cards: number };

/** Waits until home asks for no more covers, and tells what it took although nobody has scrolled. */
async function openHome(page: Page, port: number): Promise<Home> {
  const covers = new Map<string, Promise<string | null>>();
  page.on('response', (answer) => {
    if (!answer.url().includes('/gamehub/thumbs/')) return;
    covers.set(answer.url(), answer.headerValue('content-length'));
  });
  await page.goto(`http://localhost:${port}/`);
  const cards = page.getByTestId(/^arcade-home-card-/);
  await cards.first().waitFor();
  for (let seen = -1; seen !== covers.size; await page.waitForTimeout(2 * SETTLE_MS)) {
    seen = covers.size;
  }
  const bytes = await Promise.all(covers.values());
  return {
    covers: covers.size,
    coverKb: bytes.reduce((sum, size) => sum + Number(size), 0) / 1024,
    cards: await cards.count(),
  };
}

async function workMs(session: CDPSession): Promise<number> {
  const { metrics } = await session.send('Performance.getMetrics');
  return 1000 * (metrics.find(({ name }) => name === 'TaskDuration')?.value ?? NaN);
}

/** Plays a game from where home stands; gives the app's work on the way back. */
async function returnHome(page: Page, session: CDPSession, offset: number): Promise<number> {
  const home = page.getByTestId('arcade-home');
  await home.evaluate((list, top) => (list.scrollTop = top), offset);
  await page.waitForTimeout(SETTLE_MS);
  const { width, height } = page.viewportSize() ?? { width: 0, height: 0 };
  await page.touchscreen.tap(width / 4, height / 2);
  await page.getByTestId('arcade-game-page').waitFor();
  await page.waitForTimeout(SETTLE_MS);
  const before = await workMs(session);
  await page.keyboard.press('Escape');
  await home.waitFor();
  await page.waitForTimeout(SETTLE_MS);
  return (await workMs(session)) - before;
}

/** What a home of many games costs, where each has a cover of its own. */
export async function measureHome(browser: Browser, appDir: string): Promise<BenchRow[]> {
  const open = (games: number) =>
    withWorld(appDir, ({ port }) => onNewPhone(browser, (page) => openHome(page, port)), games);
  const [few, many] = [await open(FEW), await open(MANY)];
  const toTop: number[] = [];
  const toDepth: number[] = [];
  await withWorld(
    appDir,
    ({ port }) =>
      onNewPhone(browser, async (page) => {
        const session = await page.context().newCDPSession(page);
        await session.send('Performance.enable');
        await openHome(page, port);
        await returnHome(page, session, 0);
        for (let run = 0; run < RUNS; run++) {
          toTop.push(await returnHome(page, session, 0));
          toDepth.push(await returnHome(page, session, DEEP_PX));
        }
      }),
    MANY,
  );
  const row = (what: string, unit: string, of: (home: Home) => number): BenchRow => ({
    what: `home of ${MANY}: ${what}`,
    unit,
    ours: of(many),
    yardstick: of(few),
    than: `home of ${FEW}`,
  });
  return [
    row('covers', 'covers', ({ covers }) => covers),
    row('bytes of covers', 'kB', ({ coverKb }) => coverKb),
    row('cards drawn', 'cards', ({ cards }) => cards),
    {
      what: 'return to a scrolled home',
      unit: 'ms',
      // The collection of garbage and other passing work only ever add time.
      ours: Math.min(...toDepth),
      yardstick: Math.min(...toTop),
      than: 'to its top',
    },
  ];
}
