/*
 * Browser tests of the arcade when requests fail: a start without a network, and games, covers and
 * screens that did not come. Two kinds of outage are used. goOffline aborts only requests to hosts
 * below localhost, so the page itself still loads, while context.setOffline cuts everything and
 * lets the page notice the network going and coming back. Tests that need a loaded arcade open it
 * before they cut the network.
 */
import type { Page } from '@playwright/test';

import {
  agreeToTerms,
  gamePage,
  HOME_TITLES,
  homeCard,
  homeGames,
  openArcade,
  openFromDrawer,
  pressDock,
} from './app.ts';
import { expect, test } from './world.ts';

/** The app itself lies on the phone; only what it asks for is out of reach. */
const goOffline = (page: Page) =>
  page.route(/^http:\/\/[\w-]+\.[\w.-]*localhost/, (route) => route.abort());

test('the very first start without a network has games to show', async ({ page }) => {
  await goOffline(page);
  await page.goto('/');
  await expect(homeGames(page)).toContainText(HOME_TITLES);
});

test('a start without a network shows the games of the last one', async ({ page, world }) => {
  // With one game hidden, the gateway's list has a mark of its own, so a remembered list can be
  // told from one that still has sky-stack.
  await world.changeGame('sky-stack', { hidden: true });
  await openArcade(page);
  await agreeToTerms(page);
  await expect(homeCard(page, 'sky-stack')).toHaveCount(0);
  await expect(homeCard(page, 'lost-lantern')).toBeVisible();
  // allTextContents does not wait, so it comes after the two checks that do; otherwise a
  // half-filled list could become the standard.
  const shown = await homeGames(page).allTextContents();

  await goOffline(page);
  await page.reload();
  await expect(homeGames(page)).toHaveText(shown);
});

test('a game without a network says so, and a restart brings it later', async ({ page }) => {
  await openArcade(page);
  await goOffline(page);
  await homeCard(page, 'sky-stack').click();
  await expect(page.getByText("This one can't be opened right now")).toBeVisible();
  // Dropping the routes raises no online event in the page, so it takes the restart to ask again.
  await page.unrouteAll();
  await pressDock(page, 'restart');
  await expect(gamePage(page, 'sky-stack').locator('canvas').first()).toBeVisible();
  await expect(page.getByText("This one can't be opened right now")).toHaveCount(0);
});

test('a game that did not come opens by itself when the network is back', async ({ page }) => {
  await openArcade(page);
  // Unlike aborted routes, this changes what the browser itself reports, and going back online
  // raises the event that can bring the game without a tap.
  await page.context().setOffline(true);
  await homeCard(page, 'sky-stack').click();
  await expect(page.getByText("This one can't be opened right now")).toBeVisible();
  await page.context().setOffline(false);
  await expect(gamePage(page, 'sky-stack').locator('canvas').first()).toBeVisible();
});

test('a cover that did not come is asked for again', async ({ page, world }) => {
  const path = '/gamehub/thumbs/comet-stack.webp';
  // The fault is used up after two answers, so the third request gets through.
  await world.addFault({ path, status: 503, times: 2 });
  await openArcade(page);
  await expect
    .poll(async () => (await world.requests(path)).map(({ status }) => status))
    .toEqual([503, 503, 200]);
  // An image that failed stays in the page with a naturalWidth of 0; a width above 0 shows that a
  // cover was really decoded.
  await expect
    .poll(() =>
      homeCard(page, 'comet-stack')
        .locator('img')
        .evaluateAll((images) => images.some((image) => (image as HTMLImageElement).naturalWidth)),
    )
    .toBe(true);
});

test.describe('a screen whose code did not come', () => {
  const CODE = '**/ArcadeAccountScreen-*.js';
  const notice = (page: Page) => page.getByText('Check your network and retry');
  const account = (page: Page) => page.getByTestId('arcade-me-about');

  test.beforeEach(async ({ page }) => {
    // Set before the arcade opens, so that fetching this code ahead of time fails as well.
    await page.route(CODE, (route) => route.abort());
    await openArcade(page);
    await openFromDrawer(page, 'settings');
    await expect(notice(page)).toBeVisible();
  });

  test('opens on a tap', async ({ page }) => {
    // The first retry still meets the abort and must end at the notice again.
    await page.getByTestId('arcade-screen-retry').click();
    await expect(notice(page)).toBeVisible();
    await page.unroute(CODE);
    await page.getByTestId('arcade-screen-retry').click();
    await expect(account(page)).toBeVisible();
  });

  test('opens by itself when the network is back', async ({ page }) => {
    // Offline comes before unroute, so the code cannot slip in between; only the return of the
    // network is left to set off the load.
    await page.context().setOffline(true);
    await page.unroute(CODE);
    await page.context().setOffline(false);
    await expect(account(page)).toBeVisible();
  });
});

test('the screens that the arcade leads to open without a network, once it had a moment', async ({
  page,
}) => {
  // Waiting starts before the page opens, as a response that came earlier would be missed. Nobody
  // opens this screen here, so its code comes only if the arcade fetches it ahead.
  const lastScreen = page.waitForResponse('**/ArcadeDeleteAccountScreen-*.js');
  await openArcade(page);
  await lastScreen;
  await page.context().setOffline(true);
  await openFromDrawer(page, 'settings');
  await page.getByTestId('arcade-me-signin').click();
  await expect(page.getByText('Sign in with your phone')).toBeVisible();
});
