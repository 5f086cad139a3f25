/*
 * Follows gems from the store's price list to the balance, through the outcomes a purchase can
 * have: bought, cancelled, pending, and paid without the app hearing of it. Each journey lines up
 * the store's answers with planPurchases where it needs other than the usual one, and faults on
 * the gateway's paths stand for a failing server. Signed-in players start with 200 gems, so the
 * expected balances are sums from there. Plans and faults must be set before the press that is to
 * meet them.
 */
import type { Page } from '@playwright/test';

import { gamePage, openArcade, openArcadeSignedIn, pressBack, readStored, store } from './app.ts';
import { openLab } from './lab.ts';
import { expect, test } from './world.ts';

// Fixes the zone so that the local time in the history can be compared as text.
test.use({ timezoneId: 'Asia/Singapore' });

const pill = (page: Page) => page.getByTestId('arcade-gems-pill').first();
const balance = (page: Page) => page.getByTestId('arcade-gems-balance').first();
const buy = (page: Page, pack: string) => page.getByTestId(`arcade-gems-buy-${pack}`).click();
const hint = (page: Page) => page.getByTestId('arcade-gems-hint');

/**
 * Opens the lab from its card, so home must be on screen when this is called.
 */
const pressInLab = async (page: Page, button: string): Promise<void> =>
  (await openLab(page)).press(button);

test('a pack is bought from the pill and stands in the history', async ({ page, world }) => {
  await openArcadeSignedIn(page, world);
  await expect(pill(page)).toHaveText('◆ 200 +');
  await pill(page).click();
  await buy(page, 'vzk_gems_500');
  await expect(page.getByTestId('arcade-gems-bought')).toContainText('+500 Gems');
  await page.getByTestId('arcade-gems-bought-confirm').click();
  await expect(balance(page)).toHaveText('700');
  // Closing the store's own dialog counts as coming back to the app, which looks for unfinished purchases.
  expect(await world.requests('/dovex/gems/store/verify')).toHaveLength(1);

  await page.getByTestId('arcade-gems-history').click();
  const bought = page.getByTestId('arcade-purchases-item');
  await expect(bought).toContainText('◆ +500 Gems');
  await expect(bought).toContainText('Test');
  await pressBack(page);
  // Three in the morning UTC is 11:04 in Singapore, eight hours ahead, and that is what the row
  // must show.
  const grantedAt = '2025-01-02T03:04:05Z';
  const item = { id: '1', gems: 100, channel: 'apple', status: 'refunded', grantedAt };
  // Replaces the gateway's list, so the history has to be opened anew to fetch it; the list drawn
  // before does not change.
  await world.addFault({
    path: '/dovex/gems/store/purchases',
    status: 200,
    body: { items: [item] },
  });
  await page.getByTestId('arcade-gems-history').click();
  await expect(bought).toContainText('App Store · 2025-01-02 11:04');
});

test('a game that lacks gems offers its item again after the purchase', async ({ page, world }) => {
  // Ten gems are too few for an item of 50, which is what brings up the offer to get more.
  await world.setGems(await openArcadeSignedIn(page, world), 10);
  await pressInLab(page, 'iap-continue');
  await page.getByTestId('arcade-iap-get-gems').click();
  await buy(page, 'vzk_gems_100');
  await page.getByTestId('arcade-gems-bought-confirm').click();
  await expect(page.getByTestId('arcade-iap-sheet')).toContainText('Spend 50 Gems?');
  await page.getByTestId('arcade-iap-confirm').click();
  await expect(page.getByTestId('arcade-iap-sheet')).toBeHidden();
  // 10 gems, plus the pack of 100, less the item's 50, leave 60. The game hears this in its own
  // delivery callback, not only the shell.
  await expect(
    gamePage(page, 'bridge-lab').locator('#log li[data-name="onDeliver"]').first(),
  ).toContainText('"ok":true,"balance":60');
});

test('gems that could not be credited arrive with the next start', async ({ page, world }) => {
  await openArcadeSignedIn(page, world);
  await pill(page).click();
  // Taken in this order by the three presses below. The last one is paid at the store without the
  // app being told, so no hint can be awaited for it.
  await world.planPurchases('cancelled', 'bought', 'unreported');
  await buy(page, 'vzk_gems_100');
  await expect(hint(page)).toHaveText('Cancelled');
  // The store tells of a purchase more than once.
  await world.addFault({ path: '/dovex/gems/store/verify', status: 503, times: 100_000 });
  await buy(page, 'vzk_gems_100');
  await expect(hint(page)).toContainText('Purchase pending');
  await buy(page, 'vzk_gems_1000');
  // Reads the dev store's own record in the page. Leaving before the third purchase is written
  // there would lose it, and the sum at the end would fall short.
  const paid = () => page.evaluate(() => localStorage.getItem('dev.store.purchases'));
  await expect.poll(paid).toContain('vzk_gems_1000');

  // The gateway must answer again before the fresh start, which then credits both open purchases:
  // 200 + 100 + 1000 = 1300. The cancelled one adds nothing, and none counts twice.
  await world.clearFaults();
  await page.goto('/');
  await expect(pill(page)).toHaveText('◆ 1300 +');
});

test('a price that comes alive under a tapping thumb is not paid', async ({ page, world }) => {
  // Has to come before the page loads, so that the page's timers run on the clock the test
  // controls.
  await page.clock.install();
  await openArcadeSignedIn(page, world);
  await pill(page).click();
  await world.planPurchases('cancelled', 'bought');
  const pack = page.getByTestId('arcade-gems-buy-vzk_gems_100');
  await expect(pack).toBeEnabled();
  // Time jumps a minute ahead and then stands still, so only runFor moves it on and the gaps
  // between the taps are exact.
  await page.clock.pauseAt(Date.now() + 60_000);
  await pack.click();
  await expect(hint(page)).toHaveText('Cancelled');
  await page.clock.runFor(500);
  // The pointer still rests on the pack from the click before. Bare mouse events are used because
  // click() would wait until the button is enabled, and so hide the very case that is tested.
  await page.mouse.down({ clickCount: 2 });
  await page.mouse.up({ clickCount: 2 });
  expect(await world.requests('/dev/store/next')).toHaveLength(1);
  // With the 500 before, 1200 milliseconds have now passed since the cancellation, and a press
  // counts again. The guard must therefore end somewhere between the two.
  await page.clock.runFor(700);
  await pack.click();
  await expect.poll(() => world.requests('/dev/store/next')).toHaveLength(2);
});

test('a pack that is still to be paid is paid at the next press', async ({ page, world }) => {
  await openArcadeSignedIn(page, world);
  await pill(page).click();
  // The first press leaves an unpaid order, the second settles it. The balance rises by one pack,
  // from 200 to 300, not by two.
  await world.planPurchases('pending', 'bought');
  await buy(page, 'vzk_gems_100');
  await expect(hint(page)).toContainText('Purchase pending');
  await buy(page, 'vzk_gems_100');
  await page.getByTestId('arcade-gems-bought-confirm').click();
  await expect(balance(page)).toHaveText('300');
});

test('what one player has ordered comes to nobody else on the phone', async ({ page, world }) => {
  await openArcadeSignedIn(page, world);
  await pill(page).click();
  await world.planPurchases('pending');
  await buy(page, 'vzk_gems_100');
  await expect(hint(page)).toContainText('Purchase pending');
  // Kept so that the buyer can come back later without signing in anew, which might make another
  // session.
  const buyer = String(await readStored(page, 'nupa.session'));

  // Swaps the session in storage; the app takes it up with the page load that follows.
  await store(page, 'nupa.session', await world.signInByPhone('+14155550100'));
  await store(page, 'nupa.dovex.guestIdentity', '');
  await page.goto('/');
  await expect(pill(page)).toHaveText('◆ 200 +');
  await pill(page).click();
  await buy(page, 'vzk_gems_100');
  await expect(hint(page)).toContainText('Another player on this phone');
  await expect(balance(page)).toHaveText('200');

  await store(page, 'nupa.session', buyer);
  // The order finds its owner at the next start: 200 + 100 = 300, though another player used the
  // phone in between.
  await page.goto('/');
  await expect(pill(page)).toHaveText('◆ 300 +');
});

test('a guest finds the prices and the way to sign in', async ({ page }) => {
  await openArcade(page);
  await pressInLab(page, 'iap-store');
  await expect(page.getByTestId('arcade-gems-sign-in')).toBeVisible();
  await expect(balance(page)).toHaveText('—');
  await expect(page.getByTestId('arcade-gems-buy-vzk_gems_500')).toBeDisabled();
});
