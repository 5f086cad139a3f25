/*
 * Tries the feed of full-page covers with real touch strokes, and checks how it agrees with the
 * grid and the home list. Two journeys first cut the game table down to a few known games, so that
 * the order of covers and the number of cards can be foretold; the third takes the table as it
 * stands. The world fixture sets what the gateway offers and must do so before the page is opened,
 * while the locators find a game's cover or its running stage by slug.
 */
import type { Page } from '@playwright/test';

import { GAME_TABLE } from '../dev/gateway/gameTable.ts';
import { agreeToTerms, gamePage, homeGames, openArcade, pressBack, pressDock } from './app.ts';
import { expect, test, type World } from './world.ts';

const FEED = '/arcade?home=0';

const cover = (page: Page, slug: string) => page.getByTestId(`arcade-feed-cover-live-${slug}`);
const stage = (page: Page, slug: string) => page.getByTestId(`arcade-feed-stage-live-${slug}`);

/** The feed with these games alone, whatever else the table has. */
async function openFeedOf(page: Page, world: World, ...slugs: string[]): Promise<void> {
  // Goes through the whole table and writes the flag both ways, so a wanted game that is hidden by
  // default is shown as well. A slug missing from the table is never shown, and the count below
  // then fails.
  for (const slug of Object.keys(GAME_TABLE)) {
    await world.changeGame(slug, { hidden: !slugs.includes(slug) });
  }
  await openArcade(page);
  await expect(homeGames(page)).toHaveCount(slugs.length);
  await agreeToTerms(page);
  await openArcade(page, FEED);
}

/** A quick stroke of the finger, as long as most of the screen. */
async function fling(page: Page): Promise<void> {
  // A screen that has just come takes no touch yet.
  await expect(page.getByTestId('arcade-feed-pager')).not.toHaveCSS('pointer-events', 'none');
  // Raw touch events go through the browser's own protocol, which makes it scroll as for a finger;
  // a mouse drag would not. This works in Chromium only.
  const client = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...points: number[]) =>
    client.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: points.map((y) => ({ x: 200, y })),
    });
  await touch('touchStart', 720);
  // Twelve moves, from 700 down to 150: with the start at 720 the finger travels 570 pixels
  // upwards.
  for (let y = 700; y > 100; y -= 50) await touch('touchMove', y);
  await touch('touchEnd');
  await client.detach();
}

test('a fling turns one page; a tap plays the game there, and back stops it', async ({
  page,
  world,
}) => {
  await openFeedOf(page, world, 'comet-stack', 'royal-vault', 'kings-escape');
  await expect(cover(page, 'comet-stack')).toBeInViewport();
  await fling(page);
  await expect(cover(page, 'royal-vault')).toBeInViewport({ ratio: 1 });
  await expect(cover(page, 'comet-stack')).not.toBeInViewport();

  // A cover floats: waiting for it to stand still takes long.
  await cover(page, 'royal-vault').click({ force: true });
  await expect(stage(page, 'royal-vault').frameLocator('iframe').locator('canvas')).toBeVisible();
  const pager = page.getByTestId('arcade-feed-pager');
  await expect(pager).toHaveCSS('overflow-y', 'hidden');
  // As the last of a fling does it.
  await pager.evaluate((node) => node.scrollBy(0, 19));
  // The second page sits at exactly one page height. The 19 pixels would leave a fraction above 1,
  // since hidden overflow still lets a script scroll, so the pager has to go back by itself.
  await expect.poll(() => pager.evaluate((node) => node.scrollTop / node.clientHeight)).toBe(1);
  await pressBack(page);
  await expect(stage(page, 'royal-vault')).toHaveCount(0);
  await fling(page);
  await expect(cover(page, 'kings-escape')).toBeInViewport({ ratio: 1 });

  await cover(page, 'kings-escape').click({ force: true });
  // A thumb that nearly misses the way out.
  await page.getByTestId('arcade-feed-player-close').click({ position: { x: 48, y: 48 } });
  await expect(stage(page, 'kings-escape')).toHaveCount(0);
});

test('a game whose page is gone leaves every list', async ({ page, world }) => {
  // The game stays listed in the table: the helper still counts two cards on home, and the game is
  // gone once the feed has been opened.
  await world.changeGame('comet-stack', { pageStatus: 404 });
  await openFeedOf(page, world, 'comet-stack', 'royal-vault');
  await expect(cover(page, 'royal-vault')).toBeInViewport({ ratio: 1 });
  await expect(cover(page, 'comet-stack')).toHaveCount(0);

  await page.getByLabel('Show games as a grid').click();
  await expect(page.getByTestId('arcade-card-live-royal-vault')).toBeVisible();
  await expect(page.getByTestId('arcade-card-live-comet-stack')).toHaveCount(0);
});

test('a game opened from the grid leads back to it', async ({ page }) => {
  await openArcade(page, FEED);
  await page.getByLabel('Show games as a grid').click();
  await page.getByTestId('arcade-card-live-sky-stack').click();
  await expect(gamePage(page, 'sky-stack').locator('canvas').first()).toBeVisible();
  await pressDock(page, 'close');
  await expect(page.getByTestId('arcade-hot-grid')).toBeVisible();
});
