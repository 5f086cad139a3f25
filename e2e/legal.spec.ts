/*
 * Covers the terms of service and the consent to notifications. The terms open as a web page in a
 * new tab, or as a card inside the app when no window can be opened, and the sheet asking for
 * agreement holds back while a game is on. The last journey reads the gateway's record of requests
 * to see for whom the device is registered as the session changes.
 */
import { openArcade, openArcadeSignedIn, openFromDrawer, pressDock, store } from './app.ts';
import { expect, test } from './world.ts';

test('the terms open on the web, and in the app when the system opens no page', async ({
  page,
  context,
  world,
}) => {
  await openArcade(page);
  await openFromDrawer(page, 'settings');
  // The wait starts before the click; a tab opened earlier than the wait would be missed.
  const tab = context.waitForEvent('page');
  await page.getByTestId('arcade-me-legal-terms').click();
  expect((await tab).url()).toBe(`${world.gatewayOrigin}/Terms.html`);
  await expect((await tab).getByRole('heading')).toHaveText('Terms of Service');
  await expect(page.getByTestId('arcade-legal-card')).toHaveCount(0);

  // From here on window.open throws, as where the system refuses a page, so the same row has to
  // bring up the card.
  await page.evaluate(() => {
    window.open = () => {
      throw new Error('refused');
    };
  });
  await page.getByTestId('arcade-me-legal-terms').click();
  const card = page.getByTestId('arcade-legal-card');
  const dates = page.getByTestId('arcade-legal-dates');
  const back = page.getByTestId('arcade-legal-back');
  await expect(dates).toContainText('Effective: September 3, 2026');
  await expect(card).toContainText('10.1 Virtual credits and in-service items');
  await expect(back).toHaveText('Back');

  await page.getByTestId('arcade-legal-version-20260516').click();
  // The two dates are separate pieces of text with no space between them, which is why the year
  // runs into the next words.
  await expect(dates).toHaveText('Effective: April 24, 2026Last updated: May 16, 2026');
  await expect(card).toContainText('10.1 EU withdrawal rights');
  await expect(page.getByTestId('arcade-legal-web')).toHaveCount(0);
  await expect(page.getByTestId('arcade-legal-history')).toHaveCount(0);
  await expect(back).toHaveText('Back to current version');
  // Leads from the old version to the current one, where the versions are listed again; the card
  // itself closes with the button below.
  await page.getByTestId('arcade-shell-back').last().click();
  await expect(page.getByTestId('arcade-legal-version-20260622')).toBeVisible();
  await back.click();
  await expect(card).toHaveCount(0);
});

test('the terms wait until a game is over', async ({ page }) => {
  const terms = page.getByTestId('vzk-terms-sheet');
  await openArcade(page);
  await page.goto('/arcade?play=live-sky-stack');
  // Waits for the game first: a sheet that has merely not been drawn yet would also count as
  // absent.
  await expect(page.getByTestId('arcade-game-dock-handle')).toBeVisible();
  await expect(terms).toHaveCount(0);
  await pressDock(page, 'close');
  await expect(terms).toBeVisible();
});

test('the device is notified for whoever has the session', async ({ page, context, world }) => {
  await context.grantPermissions(['notifications']);
  const told = async () =>
    (await world.requests('/dovex/push/register')).map(({ method, status }) => [method, status]);
  await openArcadeSignedIn(page, world);
  expect(await told()).toEqual([]);
  // The app reads this at its start, hence the reload; the session alone registered nothing.
  await store(page, 'nupa.push.enabled', '1');
  await page.reload();
  await expect.poll(told).toEqual([['POST', 200]]);

  await openFromDrawer(page, 'settings');
  await page.getByTestId('arcade-me-signout').click();
  await expect(page.getByTestId('arcade-me-signin')).toBeVisible();
  // The order matters: the player's registration is withdrawn before the guest's is made, so the
  // guest's remains.
  await expect.poll(told).toEqual([
    ['POST', 200],
    ['DELETE', 200],
    // The guest who goes on.
    ['POST', 200],
  ]);
});
