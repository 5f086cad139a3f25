import { ensurePetCareBuild } from '../dev/webBuild.ts';

import { openArcade } from './app.ts';
import { expect, test } from './world.ts';

// One worker, which builds once.
test.describe.configure({ mode: 'default' });
test.use({ appDir: 'dist-qeb', colorScheme: 'light' });
test.beforeAll(() => {
  test.setTimeout(180_000);
  ensurePetCareBuild();
});

test('the pet-care brand starts with its own colours and wording', async ({ page }) => {
  await openArcade(page);
  await page.reload();
  await expect(page.getByText('Nolvane', { exact: true }).first()).toBeVisible();
  await expect(page.getByTestId('vzk-terms-sheet')).toHaveCount(0);
});

test('WeChat signs in', async ({ page, world }) => {
  await openArcade(page);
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
    await page.getByTestId('arcade-signin-wechat-cancel').click();
    await expect(wechat).toBeVisible({ timeout: 500 });
  }).toPass();
  await expect(error).toHaveCount(0);
  await world.planSignIns('wechat', 'approved');
  await wechat.click();
  await expect(page.getByTestId('arcade-gems-pill').first()).toHaveText('◆ 200 +');
});
