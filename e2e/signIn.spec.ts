/*
 * Tests of signing in by phone, Google and Apple, and of what a guest keeps by it. askForCode
 * takes the form from the number to the code, and enterCode completes it with the code that world
 * saw being sent. playAsGuest builds a guest with gems, a purchase, a favourite and a half-played
 * game, and returns signIn and expectAllThere, to be called before and after whichever way of
 * signing in is tried. Failures are planned in world before the request that is to meet them.
 */
import type { Page } from '@playwright/test';

import {
  agreeToTerms,
  gamePage,
  openArcade,
  openDetail,
  openFromDrawer,
  pressBack,
  readStored,
} from './app.ts';
import { layersToLeave, openLab } from './lab.ts';
import { expect, test, valueOf, type World } from './world.ts';

const SEND = '/dovex/auth/sms/send';
const VERIFY = '/dovex/auth/sms/verify';
/**
 * The form in which the gateway receives the number and files its codes, however it was typed.
 */
const PHONE = '+14155550100';

const press = (page: Page, button: string) => page.getByTestId(`arcade-signin-${button}`).click();
const fill = (page: Page, field: 'phone' | 'code', text: string) =>
  page.getByTestId(`arcade-signin-${field}`).fill(text);
const error = (page: Page) => page.getByTestId('arcade-signin-error');
const pill = (page: Page) => page.getByTestId('arcade-gems-pill').first();

/**
 * Starts from the number step. The focus on the code field shows that the form has moved on, and
 * one-time-code lets a phone offer the code from the message.
 */
async function askForCode(page: Page, phone = PHONE): Promise<void> {
  await fill(page, 'phone', phone);
  await press(page, 'send');
  await expect(page.getByTestId('arcade-signin-code')).toBeFocused();
  await expect(page.getByTestId('arcade-signin-code')).toHaveAttribute(
    'autocomplete',
    'one-time-code',
  );
}

/**
 * Reads the code last sent to PHONE, so askForCode must have used that number. After a resend the
 * caller has to wait for the new code first, or the old one is typed.
 */
async function enterCode(page: Page, world: World): Promise<void> {
  await fill(page, 'code', await world.smsCode(PHONE));
  await press(page, 'verify');
}

test('a phone number and the code sent to it sign in', async ({ page, world }) => {
  await openArcade(page);
  await pill(page).click();
  await expect(page.getByTestId('arcade-signin-country')).toHaveText(/United States\+1/);
  // No country code begins with 0, so the form itself has to turn this number down.
  await fill(page, 'phone', '+0 415 555 0100');
  await press(page, 'send');
  await expect(error(page)).toHaveText('Enter the full number, including the country code');

  await askForCode(page, '(415) 555-0100');
  // One request in all: the refused number was never sent, and (415) 555-0100 went out with the +1
  // of the chosen country.
  expect((await world.requests(SEND)).map(({ body }) => body)).toEqual([{ phone: PHONE }]);
  await fill(page, 'code', '12345');
  await press(page, 'verify');
  await expect(error(page)).toHaveText('The code is 6 digits');
  // Five digits are stopped in the form, so the gateway has not been asked to verify anything.
  expect(await world.requests(VERIFY)).toEqual([]);
  const code = await world.smsCode(PHONE);
  // Makes sure that the wrong code is wrong: should 000000 be the one sent, 000001 is typed
  // instead.
  await fill(page, 'code', code === '000000' ? '000001' : '000000');
  await press(page, 'verify');
  await expect(error(page)).toHaveText("That code isn't right, please try again");
  // The field still holds the wrong code. The planned 500 now decides the message, which must
  // blame the service and not the code.
  await world.addFault({ path: VERIFY, status: 500 });
  await press(page, 'verify');
  await expect(error(page)).toHaveText("Sign-in didn't go through. Try again in a moment.");

  await pressBack(page);
  await expect(error(page)).toHaveCount(0);
  await expect(page.getByTestId('arcade-signin-phone')).toHaveValue('(415) 555-0100');
  await press(page, 'send');
  // The old code stays readable until the new one is sent, so this waits for a change before it
  // reads.
  await expect.poll(() => world.smsCode(PHONE)).not.toBe(code);
  const sent = await world.smsCode(PHONE);
  // A code such as 123456 is typed as "123 456", and the gap must do no harm.
  await fill(page, 'code', `${sent.slice(0, 3)} ${sent.slice(3)}`);
  await press(page, 'verify');
  await expect(pill(page)).toHaveText('◆ 200 +');
  await openFromDrawer(page, 'settings');
  await expect(page.getByTestId('arcade-me-identity')).toHaveText('+1 *** **** 0100');
});

test('each way back leads from the code to the number, and from there away', async ({ page }) => {
  await openArcade(page);
  await pill(page).click();
  const swipe = async () => {
    // A page is drawn a moment before it feels a finger, and no thumb is as quick as this one.
    await expect(page.getByTestId('arcade-shell-swipe-back')).not.toHaveCSS('touch-action', 'auto');
    // From 10 pixels off the left edge to the right in 12 steps, so the page sees a movement and
    // not one jump.
    await page.mouse.move(10, 600);
    await page.mouse.down();
    await page.mouse.move(380, 600, { steps: 12 });
    await page.mouse.up();
  };
  // Functions rather than calls, so each way back is taken only when its turn comes in the loop.
  const ways = [
    () => page.goBack(),
    () => page.getByTestId('arcade-shell-back').click(),
    () => pressBack(page),
    swipe,
  ];
  for (const goBack of ways) {
    await askForCode(page, '(415) 555-0100');
    await goBack();
    await expect(page.getByTestId('arcade-signin-phone')).toHaveValue('(415) 555-0100');
  }
  // The loop ended on the number, and from there the same swipe leaves the sign-in altogether.
  await swipe();
  await expect(page.getByTestId('arcade-signin-form')).toHaveCount(0);
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

/** Plays, buys and likes as a guest, then opens the sign-in from within the game. */
async function playAsGuest(page: Page, world: World) {
  // Of the 120 gems one continue takes 50, which leaves the 70 expected in the wallet below.
  await world.setGems(await openArcade(page), 120);
  await agreeToTerms(page);
  await openDetail(page, 'sky-stack');
  await page.getByTestId('arcade-detail-fav').click();
  await page.getByTestId('arcade-detail-back').click();

  await (await openLab(page)).press('iap-continue');
  const lab = gamePage(page, 'bridge-lab');
  await page.getByTestId('arcade-iap-confirm').click();
  const wallet = lab.locator('#lab-value-wallet');
  await expect(wallet).toContainText('"gems":70,"inv":{"continue":1}');
  // The mark exists only in the window of this page, so it would not survive a reload of the game
  // during the sign-in.
  await lab.locator('body').evaluate(() => Object.assign(window, { isHalfPlayed: true }));
  return {
    async signIn() {
      await layersToLeave(page);
      await lab.locator('#lab-host-login').click();
    },
    async expectAllThere() {
      // The sign-in adds 200 to the 70 gems left, and the purchase stays. This must be called
      // while the game is in front; it ends on the favourites, so a caller has to go back before
      // opening the drawer again.
      await expect(wallet).toContainText('"gems":270,"inv":{"continue":1}');
      expect(await lab.locator('body').evaluate(() => 'isHalfPlayed' in window)).toBe(true);
      await pressBack(page);
      await openFromDrawer(page, 'favs');
      await expect(page.getByTestId('arcade-favs-card-live-sky-stack')).toBeVisible();
    },
  };
}

test('a guest keeps everything, also when the answer to the sign-in was lost', async ({
  page,
  world,
}) => {
  const guest = await playAsGuest(page, world);
  // The gateway does accept the code and only its answer gets lost. That is why the same code
  // counts as expired at the second try.
  await world.addFault({ path: VERIFY, lose: true });
  await guest.signIn();
  await askForCode(page);
  await enterCode(page, world);
  await expect(error(page)).toHaveText(/^Looks like the network dropped/);
  await press(page, 'verify');
  await expect(error(page)).toHaveText('The code has expired, please request a new one');
  // Noted before the resend, so the poll can tell the new code from the used one.
  const used = await world.smsCode(PHONE);
  await press(page, 'resend');
  await expect.poll(() => world.smsCode(PHONE)).not.toBe(used);
  await enterCode(page, world);
  await guest.expectAllThere();
});

// The guest must lose nothing in either case: when the gateway can tell that the session has
// ended, and when the question about it is answered with 503.
for (const isKnown of [true, false]) {
  const name = isKnown ? 'had ended' : 'had ended and nobody can say so';
  test(`a guest keeps everything, also when their session ${name}`, async ({ page, world }) => {
    const guest = await playAsGuest(page, world);
    // Ended after the playing and before the sign-in, so what the guest has must come along
    // although their session is no longer valid.
    await world.endSession(String(await readStored(page, 'nupa.session')));
    if (!isKnown) {
      // The large number keeps the fault in force for the whole test, however often the app asks.
      await world.addFault({ path: '/dovex/auth/introspect', status: 503, times: 100_000 });
    }
    await guest.signIn();
    await askForCode(page);
    await enterCode(page, world);
    await guest.expectAllThere();
  });
}

/** Opens the page on which the gateway asks about Google, and answers it. */
async function decideOnGoogle(page: Page, button: string): Promise<URL> {
  // Waiting begins before the press, since a popup that opened earlier would be missed.
  const opened = page.waitForEvent('popup');
  await press(page, 'google');
  const popup = await opened;
  // The answer closes the popup, so this wait too must be in place before the click.
  const closed = popup.waitForEvent('close');
  await popup.getByRole('button', { name: button }).click();
  await closed;
  return new URL(popup.url());
}

test('a guest keeps everything with Google too', async ({ page, world }) => {
  const guest = await playAsGuest(page, world);
  await guest.signIn();
  const address = await decideOnGoogle(page, 'Continue');
  // The address carries these three parameters in this order and no others.
  expect([...address.searchParams.keys()]).toEqual(['user_code', 'surface', 'return_to']);
  await guest.expectAllThere();

  await pressBack(page);
  await openFromDrawer(page, 'settings');
  await expect(page.getByTestId('arcade-me-identity')).toHaveText('player@example.com');
  await expect(page.getByTestId('arcade-me-login-method')).toContainText('Google');
  const logins = async () =>
    (await world.pixels())
      .filter((pixel) => valueOf(pixel, 'eventSubType') === 'Login')
      .map((pixel) => ['eventAction', 'method', 'is_new_user'].map((name) => valueOf(pixel, name)));
  // valueOf gives undefined for a value the pixel lacks: Start says nothing about a new user,
  // Success does. Google is counted under the method sso.
  await expect.poll(logins).toEqual([
    ['Start', 'sso', undefined],
    ['Success', 'sso', 'true'],
  ]);
});

test('a sign-in with Google is refused, called off, and out of reach', async ({ page, world }) => {
  await openArcade(page);
  await pill(page).click();
  await decideOnGoogle(page, 'No, thanks');
  await expect(error(page)).toHaveText("Google sign-in wasn't completed.");

  // A double tap opens the page all the same; a tap once it is there calls the sign-in off.
  await world.addFault({ path: '/dovex/auth/device/start', delayMs: 600 });
  const opened = page.waitForEvent('popup');
  await page.getByTestId('arcade-signin-google').dblclick();
  const popup = await opened;
  await expect(page.getByTestId('arcade-signin-send')).toBeDisabled();
  await press(page, 'google-cancel');
  // Calling off has to close the popup from the app's side, which takes a moment, hence the poll.
  await expect.poll(() => popup.isClosed()).toBe(true);
  await expect(page.getByTestId('arcade-signin-google')).toBeVisible();
  await expect(error(page)).toHaveCount(0);

  // The failure comes at the first request of the sign-in, so the message speaks of the service
  // and not of a refusal.
  await world.addFault({ path: '/dovex/auth/device/start', status: 503 });
  await press(page, 'google');
  await expect(error(page)).toHaveText(
    "Couldn't reach the sign-in service. Try again in a moment.",
  );
});

test('Apple signs in where the phone offers it, with all that the guest has', async ({
  page,
  world,
}) => {
  await world.setGems(await openArcade(page), 120);
  await world.planSignIns('apple', 'error');
  await pill(page).click();
  await press(page, 'apple');
  await expect(error(page)).toHaveText("Apple sign-in didn't go through. Try again in a moment.");
  await world.planSignIns('apple', 'approved');
  await press(page, 'apple');
  // 120 gems of the guest and 200 for signing in; the failed attempt before it has added nothing.
  await expect(pill(page)).toHaveText('◆ 320 +');
  await openFromDrawer(page, 'settings');
  await expect(page.getByTestId('arcade-me-identity')).toHaveText('Pat Player');
});

test.describe('on a Chinese phone', () => {
  test.use({ locale: 'zh-CN' });

  test('numbers are Chinese unless another country is chosen', async ({ page, world }) => {
    await openArcade(page);
    await pill(page).click();
    const country = page.getByTestId('arcade-signin-country');
    await expect(country).toHaveText(/中国\+86/);
    await country.click();
    // The array fixes both number and order of the countries, with the one of the phone's locale
    // at the top.
    await expect(page.getByTestId('arcade-signin-country-options').getByRole('radio')).toHaveText([
      /\+86/,
      /\+1/,
      /\+852/,
      /\+886/,
      /\+44/,
      /\+81/,
      /\+65/,
      /\+61/,
    ]);
    await press(page, 'country-JP');
    const phone = page.getByTestId('arcade-signin-phone');
    await expect(phone).toHaveAttribute('placeholder', '090-0000-0000');
    // Full-width digits, with the Japanese long vowel mark as a dash. The leading 0 gives way to
    // the country code: 090 1234 5678 is sent as +819012345678.
    await askForCode(page, '０９０ー１２３４ー５６７８');
    expect((await world.requests(SEND))[0]?.body).toEqual({ phone: '+819012345678' });
    // Full-width digits turn into plain ones in the field itself, and the gap disappears.
    await fill(page, 'code', '１２３ ４５６');
    await expect(page.getByTestId('arcade-signin-code')).toHaveValue('123456');
    // Two scripts in one code: 654 in Arabic-Indic digits and 321 in their Persian forms, which
    // have code points of their own.
    await fill(page, 'code', '٦٥٤ ۳۲۱');
    await expect(page.getByTestId('arcade-signin-code')).toHaveValue('654321');
  });
});
