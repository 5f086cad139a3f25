/*
 * Walks the settings page in a browser: signing out, losing a session, choosing a language,
 * deleting an account and getting it back. Each test opens the arcade first and, where an account
 * is needed, has the world fixture issue a session that is written into the app's local storage
 * before the page loads again. The player's part is done by pressing buttons; the gateway's part
 * is played through the world, which ends sessions, plants faults and lists the requests it
 * received. A fault has to be planted before the press whose request it should meet.
 */
import type { Page } from '@playwright/test';

import {
  agreeToTerms,
  openArcade,
  openArcadeSignedIn,
  openFromDrawer,
  readStored,
  store,
} from './app.ts';
import { expect, test, type World } from './world.ts';

/**
 * Adds the prefix, so at(page, 'me-signout') looks for the test id arcade-me-signout.
 */
const at = (page: Page, id: string) => page.getByTestId(`arcade-${id}`);
const LOGOUT = '/dovex/auth/logout';

test('a guest sees what somebody without any session sees', async ({ page }) => {
  await openArcade(page);
  await agreeToTerms(page);
  await openFromDrawer(page, 'settings');
  // Given a list, toHaveText wants exactly as many elements as patterns, in page order. A further
  // card whose id fits this expression therefore fails the test just as a missing one does.
  const cards = page.getByTestId(/^arcade-(me|gems-me)-(account|card|legal|language|about|tasks)$/);
  await expect(cards).toHaveText([/Account/, /Gems ◆ —/, /Legal/, /Language/, /Lumbrado Now/]);
  // The cards are on the page by now, so this is not merely the emptiness of a page still loading.
  await expect(at(page, 'gems-me-history')).toHaveCount(0);
  await at(page, 'gems-me-row').click();
  await at(page, 'gems-sign-in').click();
  await expect(at(page, 'signin-form')).toBeVisible();
});

test('signing out works, also without the gateway', async ({ page, world }) => {
  await openArcadeSignedIn(page, world);
  await openFromDrawer(page, 'settings');
  await expect(at(page, 'gems-me-row')).toContainText('Gems ◆ 200');
  await expect(at(page, 'gems-me-history')).toBeVisible();
  // A fault is spent on one request: the first sign-out gets the late 503, and its repeat below is
  // expected to get 200.
  await world.addFault({ path: LOGOUT, status: 503, delayMs: 800 });
  // A name that comes late brings nobody back.
  await world.addFault({ path: '/dovex/settings', delayMs: 800 });
  await at(page, 'me-signout').click();
  // Pressed straight after the sign-out, with the gateway's answer held back. No confirmation for
  // a deletion may come of it, as the count of delete-confirm shows.
  await at(page, 'me-delete-account').click();
  await expect(at(page, 'me-signin')).toBeVisible();
  await expect(at(page, 'delete-confirm')).toHaveCount(0);
  // A guest goes on at once, and the gateway hears of the sign-out in the end.
  await expect.poll(() => readStored(page, 'nupa.dovex.guestIdentity')).toMatch(/^guest:/);
  // An array in toMatchObject must also agree in length, so this waits for exactly two requests,
  // the failed one and one repeat.
  await expect.poll(() => world.requests(LOGOUT)).toMatchObject([{ status: 503 }, { status: 200 }]);
  await expect(at(page, 'me-identity')).toHaveCount(0);
});

/**
 * Takes the token from the world instead of filling in the sign-in form. openArcade has to come
 * first: it waits until the app has stored its own guest session, which might otherwise overwrite
 * the token written here. The reload lets the app start with the new session.
 */
async function openWithPhoneAccount(page: Page, world: World): Promise<string> {
  await openArcade(page);
  const token = await world.signInByPhone('+14155550100');
  await store(page, 'nupa.session', token);
  await store(page, 'nupa.dovex.guestIdentity', '');
  await agreeToTerms(page);
  await page.reload();
  return token;
}

test('who was signed out by the gateway is asked to sign in, and loses nothing', async ({
  page,
  world,
}) => {
  const token = await openWithPhoneAccount(page, world);
  await expect(at(page, 'gems-pill').first()).toContainText('◆ 200');
  await world.endSession(token);
  await openFromDrawer(page, 'settings');
  await expect(at(page, 'me-account')).toContainText('your balance syncs after signing in');
  await expect(at(page, 'gems-me-row')).toContainText('Gems ◆ —');
  // Read without polling, because the page already shows the signed-out state. The token must
  // still be there then, so the app has not reached that state by wiping its storage.
  expect(await readStored(page, 'nupa.session')).toBe(token);
  await at(page, 'me-signin').click();
  await expect(at(page, 'signin-form')).toBeVisible();
});

test('another language is there at once and stays, until the system is followed again', async ({
  page,
}) => {
  await openArcade(page);
  await agreeToTerms(page);
  await openFromDrawer(page, 'settings');
  // A locator looks its element up anew at each use, so this one still serves after the reload.
  const value = at(page, 'me-language-value');
  await expect(value).toHaveText('Follow system (English) ›');
  await at(page, 'me-language-open').click();
  await at(page, 'language-ja').click();
  await expect(at(page, 'language-sheet')).toHaveCount(0);
  // No reload lies between the choice and this text: the open page has to change its language in
  // place.
  await expect(page.getByText('アカウントと設定')).toBeVisible();
  await expect(value).toHaveText('日本語 ›');

  await page.reload();
  await openFromDrawer(page, 'settings');
  await at(page, 'me-language-open').click();
  await expect(at(page, 'language-ja')).toBeChecked();
  await at(page, 'language-en').click();
  await expect(value).toHaveText('English ›');
  await at(page, 'me-language-open').click();
  await at(page, 'language-auto').click();
  await expect(value).toHaveText('Follow system (English) ›');
  // Following the system means that no choice is stored. The key must be gone, since getItem gives
  // null only for a missing key.
  expect(await readStored(page, 'nupa.dovexMobile.localePick.v1')).toBeNull();
});

test('an account is deleted only when the gateway agrees', async ({ page, world }) => {
  await openWithPhoneAccount(page, world);
  await openFromDrawer(page, 'settings');
  await at(page, 'me-delete-account').click();
  await world.addFault({ path: '/dovex/auth/account/delete', status: 500 });
  await at(page, 'delete-confirm').click();
  await expect(at(page, 'delete-error')).toBeVisible();
  await at(page, 'delete-cancel').click();
  await expect(at(page, 'me-signout')).toBeVisible();

  await at(page, 'me-delete-account').click();
  // This fault has a delay but no status, so the deletion succeeds after 800 ms. That leaves time
  // to see that it can't be cancelled while it is under way.
  await world.addFault({ path: '/dovex/auth/account/delete', delayMs: 800 });
  await at(page, 'delete-confirm').click();
  await expect(at(page, 'delete-cancel')).toBeDisabled();
  await expect(page.getByText('Your account entered the 30-day').last()).toBeVisible();
  await expect.poll(() => readStored(page, 'nupa.dovex.guestIdentity')).toMatch(/^guest:/);
  await at(page, 'delete-done-back').click();
  await expect(at(page, 'home')).toBeVisible();
  await openFromDrawer(page, 'settings');
  const wayBack = 'To restore your account, sign in to it again within 30 days.';
  await expect(at(page, 'me-account')).toContainText(wayBack);
  await at(page, 'me-signin').click();
  await expect(at(page, 'signin-form')).toContainText(wayBack);
});

test('who was long without a network after a deletion reads how to ask again', async ({
  page,
  context,
  world,
}) => {
  const token = await openWithPhoneAccount(page, world);
  await openFromDrawer(page, 'settings');
  await at(page, 'me-delete-account').click();
  await context.setOffline(true);
  await at(page, 'delete-confirm').click();
  await expect(at(page, 'delete-error')).toBeVisible();

  const asked = 'account.deletion.asked';
  const { atMs, ...request } = JSON.parse(String(await readStored(page, asked)));
  // Makes the request eight days older, a day being 86,400,000 ms, and keeps the rest of the
  // record. Of the 30 days 30 - 8 = 22 are left, the number the settings must name below.
  await store(page, asked, JSON.stringify({ ...request, atMs: atMs - 8 * 86_400_000 }));
  // Done while the page is still offline, so that its next start with a network meets both the old
  // request and the ended session.
  await world.endSession(token);
  await context.setOffline(false);
  await page.reload();
  await openFromDrawer(page, 'settings');
  await expect(at(page, 'me-account')).toContainText(
    /hasn't been deleted yet.* To ask again.* within 22 days/,
  );
});

test('an account that no sign-in leads to comes back with a button', async ({ page, world }) => {
  await openArcadeSignedIn(page, world);
  await openFromDrawer(page, 'settings');
  await at(page, 'me-delete-account').click();
  const wayBack = 'You can restore your account on this device within 30 days.';
  await expect(at(page, 'delete-consequences')).toContainText(wayBack);
  await at(page, 'delete-confirm').click();
  await at(page, 'delete-done-back').click();
  await page.reload();
  await openFromDrawer(page, 'settings');
  await expect(at(page, 'keep-account')).toContainText(wayBack);
  // Spent on the first press. The offer has to stay with an error beside it, so that the second
  // press can succeed.
  await world.addFault({ path: '/dovex/auth/account/delete/cancel', status: 503 });
  await at(page, 'keep-account-confirm').click();
  await expect(at(page, 'keep-account-error')).toBeVisible();
  await at(page, 'keep-account-confirm').click();
  await expect(at(page, 'keep-account')).toHaveCount(0);
  // The player signs in again.
  expect((await world.signInPlayer()).token).toBeTruthy();
});
