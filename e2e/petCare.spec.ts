/*
 * Tests of the build in dist-qeb: its start, its terms, the sign-in with WeChat and the screen
 * that follows a round. The build is made before the first test, and each test then opens the
 * arcade through the shared helpers. Through world a test sets gems, plans how a sign-in will end
 * and reads the events that the gateway received.
 */
import { ensurePetCareBuild } from '../dev/webBuild.ts';

import { homeCard, openArcade, pressBack, store } from './app.ts';
import { expect, test } from './world.ts';

// One worker, which builds once.
test.describe.configure({ mode: 'default' });
test.use({ appDir: 'dist-qeb', colorScheme: 'light' });
test.beforeAll(() => {
  // Inside beforeAll this stretches the limit of the hook, which may have to run a whole build,
  // and not that of the tests.
  test.setTimeout(180_000);
  ensurePetCareBuild();
});

test('the pet-care brand starts with its own colours and wording', async ({ page }) => {
  await openArcade(page);
  await page.reload();
  await expect(page.getByText('Nolvane', { exact: true }).first()).toBeVisible();
  // A count of 0 also holds on a page that has drawn nothing yet, so the wait for the brand's name
  // has to come first.
  await expect(page.getByTestId('vzk-terms-sheet')).toHaveCount(0);
});

test('it shows its terms inside the app', async ({ page }) => {
  await openArcade(page);
  await page.getByTestId('arcade-gems-pill').first().click();
  await page.getByTestId('arcade-signin-legal-terms').click();
  await expect(page.getByTestId('arcade-legal-card')).toBeVisible();
});

test('WeChat signs in, with all that the guest has', async ({ page, world }) => {
  // The 120 gems are the guest's own; the sign-in adds 200, which gives the 320 at the end.
  await world.setGems(await openArcade(page), 120);
  await page.getByTestId('arcade-gems-pill').first().click();
  const error = page.getByTestId('arcade-signin-error');
  const wechat = page.getByTestId('arcade-signin-wechat');
  await world.planSignIns('wechat', 'denied');
  await wechat.click();
  await expect(error).toHaveText(/^WeChat sign-in wasn't completed/);
  await world.planSignIns('wechat', 'silent');
  await wechat.click();
  // A tap right after the first one counts as its second half, and cancels nothing.
  await expect(async () => {
    // Short limits let toPass try again soon: a cancel that was ignored shows after half a second
    // and is tapped once more.
    await page.getByTestId('arcade-signin-wechat-cancel').click({ timeout: 1000 });
    await expect(wechat).toBeVisible({ timeout: 500 });
  }).toPass();
  // Calling the sign-in off is no failure, and the message of the denied attempt must be gone too.
  await expect(error).toHaveCount(0);
  await world.planSignIns('wechat', 'approved');
  await wechat.click();
  await expect(page.getByTestId('arcade-gems-pill').first()).toHaveText('◆ 320 +');
});

test('a round ends with another game to try, for a reward', async ({ page, world }) => {
  await openArcade(page);
  const arm = { v: 1, exp: 'rv_exp', armId: 'a2', idKind: 'device', ts: 1 };
  // Fixes the arm to a2. The arcade is already running when it is stored, so a reload has to
  // follow.
  await store(page, 'nupa.rv.assign.v1', JSON.stringify(arm));
  await page.reload();
  await homeCard(page, 'royal-vault').click();
  await expect(page.getByTestId('arcade-game-page')).toBeVisible();
  await pressBack(page);
  const roundEnd = page.getByTestId('rv-break-screen');
  await expect(roundEnd).toBeVisible();

  await page.getByTestId('rv-entry-go').click();
  // No page clock is installed in this test, so the trial passes in real time and needs a longer
  // wait than usual.
  await page.getByTestId('rv-trial-continue').click({ timeout: 40_000 });
  await page.getByTestId('rv-playing-close').click();
  await expect(page.getByText('Reward granted')).toBeVisible();
  const events = async () =>
    (await world.events()).map(({ name }) => name).filter((name) => name.startsWith('rv_'));
  // Polled because events reach the gateway a little later; toEqual fixes their order and allows
  // no second one of a kind.
  await expect.poll(events).toEqual(['rv_slot_shown', 'rv_opt_in', 'rv_complete', 'rv_play_click']);

  await page.getByTestId('rv-break-replay').click();
  await expect(page.getByTestId('arcade-game-page')).toBeVisible();
  // A replayed round ends on the same screen, and one more step back leads home, not into the game
  // again.
  await pressBack(page);
  await expect(roundEnd).toBeVisible();
  await pressBack(page);
  await expect(homeCard(page, 'royal-vault')).toBeVisible();
});

test('the end of a round whose code did not come is tried again', async ({ page }) => {
  const code = '**/ResultBreakScreen-*.js';
  await page.route(code, (route) => route.abort());
  await openArcade(page);
  await homeCard(page, 'royal-vault').click();
  await expect(page.getByTestId('arcade-game-page')).toBeVisible();
  await pressBack(page);
  const retry = page.getByTestId('arcade-screen-retry');
  await expect(retry).toBeVisible();
  // The failed screen must not hold the player: back leads home from it. The second round below
  // then shows that the retry works once the code can come.
  await pressBack(page);
  await expect(homeCard(page, 'royal-vault')).toBeVisible();

  await homeCard(page, 'royal-vault').click();
  await expect(page.getByTestId('arcade-game-page')).toBeVisible();
  await pressBack(page);
  await expect(retry).toBeVisible();
  await page.unroute(code);
  await retry.click();
  await expect(page.getByTestId('rv-break-screen')).toBeVisible();
});
