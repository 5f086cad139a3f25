import type { Browser, Frame, Page } from '@playwright/test';

import { onNewPhone, withWorld } from './measure.ts';
import type { BenchRow } from './measure.ts';

const RUNS = 15;
const GAME = 'sky-stack';
const KEPT_GAME = 'kings-escape';
const OTHER_GAME = 'royal-vault';

/** When the page first drew something, as a time that all frames share. */
const firstPaintOf = (page: Page | Frame): Promise<number> =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        new PerformanceObserver((list) => {
          const paint = list.getEntriesByName('first-contentful-paint')[0];
          if (paint) resolve(performance.timeOrigin + paint.startTime);
        }).observe({ type: 'paint', buffered: true });
      }),
  );

async function frameOf(page: Page, slug: string): Promise<Frame> {
  const isGame = (frame: Frame) => frame.url().includes(`//play-${slug}.`);
  return page.frames().find(isGame) ?? page.waitForEvent('framenavigated', isGame);
}

async function openDirectly(page: Page, port: number): Promise<number> {
  await page.goto(`http://play-${GAME}.vzk.localhost:${port}/?chrome=shell&lang=en&autostart=0`);
  return (await firstPaintOf(page)) - (await page.evaluate(() => performance.timeOrigin));
}

/** Gives the moment of the tap. */
async function tap(page: Page, testId: string): Promise<number> {
  await page.evaluate(() => {
    const keep = (event: Event) => performance.mark('tap', { startTime: event.timeStamp });
    addEventListener('pointerup', keep, { capture: true, once: true });
  });
  await page.getByTestId(testId).tap();
  return page.evaluate(
    () => performance.timeOrigin + (performance.getEntriesByName('tap').at(-1)?.startTime ?? NaN),
  );
}

async function openInApp(page: Page, port: number): Promise<number> {
  await page.goto(`http://localhost:${port}/`);
  const tappedAt = await tap(page, `arcade-home-card-live-${GAME}`);
  return (await firstPaintOf(await frameOf(page, GAME))) - tappedAt;
}

/** Wins a level of the game and goes on to one of those recommended then; gives the moment of the tap. */
async function switchTo(page: Page, from: string, to: string): Promise<number> {
  const game = await frameOf(page, from);
  await game.evaluate("__VELMORA__.game.level.end('level-1', 'win')");
  return tap(page, `vzk-reco-card-live-${to}`);
}

/** Gives the time from the tap until a frame with this address covers the middle of the screen. */
async function timeUntilShown(page: Page, address: string, tapIt: () => Promise<number>) {
  await page.evaluate((part) => {
    const isShown = () => {
      const { innerWidth: width, innerHeight: height } = window;
      const top = document.elementsFromPoint(width / 2, height / 2);
      const frame = top.find((element) => element instanceof HTMLIFrameElement);
      return frame instanceof HTMLIFrameElement && frame.src.includes(part);
    };
    const check = () => (isShown() ? performance.mark('shown') : requestAnimationFrame(check));
    requestAnimationFrame(check);
  }, address);
  const tappedAt = await tapIt();
  await page.waitForFunction(() => performance.getEntriesByName('shown').length > 0);
  const shownAt = await page.evaluate(
    () => performance.timeOrigin + (performance.getEntriesByName('shown')[0]?.startTime ?? NaN),
  );
  return shownAt - tappedAt;
}

/** The least that a tap can do: it shows a frame that was there all the time. */
async function showHiddenFrame(page: Page): Promise<number> {
  await page.setContent(`
    <button data-testid="show" onclick="document.querySelector('iframe').hidden = false">Show</button>
    <iframe hidden src="about:blank#kept" style="position: fixed; inset: 0; width: 100%; height: 100%">
    </iframe>`);
  return timeUntilShown(page, '#kept', () => tap(page, 'show'));
}

/** Leaves a game for another one and comes back: the time until the kept page is on screen again. */
async function switchBack(page: Page, port: number): Promise<number> {
  await page.goto(`http://localhost:${port}/`);
  await tap(page, `arcade-home-card-live-${KEPT_GAME}`);
  await firstPaintOf(await frameOf(page, KEPT_GAME));
  await switchTo(page, KEPT_GAME, OTHER_GAME);
  await firstPaintOf(await frameOf(page, OTHER_GAME));
  const goBack = () => switchTo(page, OTHER_GAME, KEPT_GAME);
  return timeUntilShown(page, `//play-${KEPT_GAME}.`, goBack);
}

/** From a tap to a game's first picture, beside the same page opened in a tab of its own. */
export async function measurePlay(browser: Browser, appDir: string): Promise<BenchRow[]> {
  return withWorld(appDir, async ({ port }) => {
    const inApp: number[] = [];
    const direct: number[] = [];
    const back: number[] = [];
    const shown: number[] = [];
    for (let run = 0; run < RUNS; run++) {
      inApp.push(await onNewPhone(browser, (page) => openInApp(page, port)));
      direct.push(await onNewPhone(browser, (page) => openDirectly(page, port)));
      back.push(await onNewPhone(browser, (page) => switchBack(page, port)));
      shown.push(await onNewPhone(browser, showHiddenFrame));
    }
    return [
      {
        what: 'tap to first picture of a game',
        unit: 'ms',
        ours: Math.min(...inApp),
        yardstick: Math.min(...direct),
        than: 'page in a tab',
      },
      {
        what: 'back to a kept game',
        unit: 'ms',
        ours: Math.min(...back),
        yardstick: Math.min(...shown),
        than: 'hidden frame',
      },
    ];
  });
}
