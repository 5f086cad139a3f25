/*
 * Tests of the offers by which a player earns a reward for watching or trying another game. The
 * helpers build on each other: openGameWith stores an arm and starts again on a game's link,
 * openLabWith returns the controls of the lab game, and openOffer asks for a revive until its
 * offer stands. Where the page clock is installed, runFor pushes countdowns ahead while time also
 * goes on by itself. What counts in the end is the answer that the game heard, granted or not.
 */
import type { Page } from '@playwright/test';

import { GAME_TABLE } from '../dev/gateway/gameTable.ts';
import { agreeToTerms, openArcade, pressBack, runInGame, store } from './app.ts';
import { labOn } from './lab.ts';
import { expect, test } from './world.ts';

/** The second start of a device on which offers look like those of the arm. */
async function openGameWith(page: Page, arm: 'a2' | 'b', slug: string) {
  // The first start is there to agree to the terms and store the arm; the second loads the page
  // anew and so begins with both.
  await openArcade(page);
  await agreeToTerms(page);
  await store(page, 'nupa.rv.assign.v1', JSON.stringify({ v: 1, exp: 'rv_exp', armId: arm }));
  await openArcade(page, `/arcade?play=live-${slug}`);
}

async function openLabWith(page: Page, arm: 'a2' | 'b') {
  await openGameWith(page, arm, 'bridge-lab');
  return labOn(page);
}

async function openOffer(page: Page, arm: 'a2' | 'b') {
  // Installed before the page loads, so that the timers set during its start obey the clock too.
  await page.clock.install();
  const lab = await openLabWith(page, arm);
  await lab.press('hooks-revive');
  await expect(page.getByTestId('rv-moment-fail-accept')).toBeVisible();
  await page.clock.runFor(1000);
  return lab;
}

/**
 * Compared as text, so the order of the keys counts as much as the values.
 */
const GRANTED = '{"hook":"revive","granted":true,"amount":50,"contentId":"lab-1"}';

test('who watches another game gets the reward; a second request has to wait', async ({ page }) => {
  const lab = await openOffer(page, 'b');
  await runInGame(page, 'bridge-lab', '__rvHooks.doubleReward({})');
  // The array demands exactly one entry: the second request is refused at once, while the revive
  // has no answer yet.
  await expect(lab.heard('onGrant')).toHaveText([/"double_reward","granted":false/]);

  await page.getByTestId('rv-moment-fail-accept').click();
  await expect(page.getByTestId('rv-video-overlay')).toContainText('Reward in 15s');
  // Of the 15 seconds 13.5 pass in one go. The rest runs by itself while the click below waits for
  // its button.
  await page.clock.runFor(13_500);
  // An impatient thumb's second tap must not play the game that is back.
  await runInGame(page, 'bridge-lab', 'onclick = () => { window.wasTapped = true }');
  await page.getByTestId('rv-video-back').dblclick();
  await expect(lab.heard('onGrant').last()).toContainText(GRANTED);
  await expect(page.getByTestId('rv-video-overlay')).toHaveCount(0);
  expect(await runInGame(page, 'bridge-lab', "'wasTapped' in window")).toBe(false);
  await lab.clear();
});

test('a won level is followed by its doubled reward, and only then by other games', async ({
  page,
}) => {
  await page.clock.install();
  await openGameWith(page, 'b', 'kings-escape');
  // The pattern covers whatever follows in the name, so no launch splash is left when the script
  // runs.
  await expect(page.getByTestId(/^arcade-launch-splash/)).toHaveCount(0);
  const game = 'kings-escape';
  // The win and the request for the reward go out in one script, so both are pending together and
  // their order is put to the test. The listener keeps the answer in the game's window, where it
  // is read after the video.
  await runInGame(
    page,
    game,
    `addEventListener('rvhookgrant', ({ detail }) => { window.granted = detail }, true);
    __VELMORA__.game.level.end('1', 'win'); __rvMoments.settle({})`,
  );
  const accept = page.getByTestId('rv-moment-settle-accept');
  await expect(accept).toBeVisible();
  await page.clock.runFor(2000);
  await accept.click();
  const video = page.getByTestId('rv-video-overlay');
  await expect(video).toBeFocused();
  // What is covered can neither lead away nor come up.
  await runInGame(
    page,
    game,
    `ReactNativeWebView.postMessage('{"type":"navigateBack"}'); __IAP__.openStore();
    __IAP__.purchase('continue')`,
  );
  await page.clock.runFor(13_500);
  // The level was won before the video began, yet the recommendation must not show until the
  // reward is settled.
  await expect(page.getByTestId('vzk-reco-overlay')).toHaveCount(0);
  await page.getByTestId('rv-video-back').click();
  expect(await runInGame(page, game, 'window.granted')).toMatchObject({
    granted: true,
    amount: 50,
  });
  // The game had asked for gems before it was the recommendation's turn.
  await page.getByTestId('arcade-iap-cancel').click();
  await expect(page.getByTestId('vzk-reco-overlay')).toBeVisible();
  await page.getByTestId('vzk-reco-next').click();
  await expect(page.getByTestId('vzk-reco-overlay')).toHaveCount(0);
});

test('what a game asks for while the player is in the shop waits, and no ad opens there', async ({
  page,
}) => {
  const lab = await openLabWith(page, 'a2');
  await lab.press('iap-store');
  await expect(page.getByTestId('arcade-gems-sign-in')).toBeVisible();
  // The shop covers the game when both requests arrive. The ad is answered as stale and never
  // shown, while the revive is kept and its offer appears once back has closed the shop.
  await runInGame(page, 'bridge-lab', "__ADS__.requestRewarded('revive'), __rvHooks.revive({})");
  await expect(lab.heard('talvo:ads:result', 'event')).toContainText('"reason":"stale"');
  await expect(page.getByTestId('rv-offer')).toHaveCount(0);
  await pressBack(page);
  await expect(page.getByTestId('rv-offer')).toBeVisible();
});

test('who plays another game for 15 seconds is back in the first one with the reward', async ({
  page,
}) => {
  const lab = await openOffer(page, 'a2');
  await page.getByTestId('rv-moment-fail-accept').click();
  const trial = page.getByTestId('rv-trial-overlay').frameLocator('iframe');
  await expect(trial.locator('#__rv_badge')).toHaveText('15s');
  // Which game it is differs from phone to phone.
  const hint = page.getByTestId('rv-trial-overlay').getByText(/Swipe to dodge|Just play/);
  // It hides nothing of the game, which begins below it.
  const gameTop = await trial
    .locator('html')
    .evaluate((root) =>
      parseFloat(getComputedStyle(root).getPropertyValue('--nupa-content-safe-top')),
    );
  const box = await hint.boundingBox();
  // The lower edge of the hint is its top plus its height: 40 + 30 = 70 passes with a game that
  // begins at 80. A hint without a box gives null, which this matcher rejects.
  expect(box && box.y + box.height).toBeLessThan(gameTop);
  // After 5 of the 15 seconds at most 10 are left, hence the pattern below from 10 down to 1; a
  // trial that is already over does not match.
  await page.clock.runFor(5000);
  // A slow machine's own seconds count as well.
  await expect(trial.locator('#__rv_badge')).toHaveText(/^(10|[1-9])s$/);
  // Step by step: the app has to hear of the end before its own limit for the trial is over.
  await expect(async () => {
    await page.clock.runFor(1000);
    await expect(lab.heard('onGrant')).toContainText(GRANTED, { timeout: 100 });
  }).toPass({ intervals: [100], timeout: 15_000 });
  await lab.clear();
});

test('a promoted game that is gone makes way for the video of another one', async ({
  page,
  world,
}) => {
  // Which game is promoted depends on all that are listed.
  for (const slug of Object.keys(GAME_TABLE)) {
    // The games stay listed and only their pages answer 404, so whichever is promoted turns out to
    // be gone. bridge-lab is spared because the offer is asked for from within it.
    if (slug !== 'bridge-lab') await world.changeGame(slug, { pageStatus: 404 });
  }
  const lab = await openOffer(page, 'a2');
  await page.getByTestId('rv-moment-fail-accept').click();
  await expect(page.getByTestId('rv-video-overlay')).toContainText('Reward in');
  await page.clock.runFor(14_000);
  await page.getByTestId('rv-video-back').click();
  await expect(lab.heard('onGrant')).toContainText(GRANTED);
  await lab.clear();
});

test('a game gets its answer also when the code of the offer does not come', async ({ page }) => {
  // The route is never lifted, so the offer cannot be drawn. The game must still hear a refusal
  // instead of waiting for an answer without end.
  await page.route('**/MomentRewardOverlay-*.js', (route) => route.abort());
  const lab = await openLabWith(page, 'b');
  await lab.press('hooks-revive');
  await expect(lab.heard('onGrant')).toContainText('"hook":"revive","granted":false');
});
