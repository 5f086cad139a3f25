import { agreeToTerms, openArcade, openDetail } from './app.ts';
import { expect, test } from './world.ts';

test('the keyboard reaches what lies on top, and nothing beneath it', async ({ page }) => {
  await openArcade(page);
  await page.getByRole('button', { name: 'Open menu' }).press('Enter');
  const drawer = page.getByRole('dialog');
  await expect(drawer).toBeVisible();
  await expect(page.getByRole('radio', { name: 'New' })).toHaveCount(0);
  for (let step = 0; step < 3; step++) {
    await page.keyboard.press('Tab');
    await expect(drawer.locator(':focus')).toHaveCount(1);
  }
  await page.getByRole('button', { name: 'Settings / Account' }).press('Enter');

  const language = page.getByTestId('arcade-me-language-open');
  await language.press('Enter');
  const sheet = page.getByRole('dialog', { name: 'Language' });
  await expect(sheet.getByRole('radio', { checked: true })).toHaveAccessibleName('Follow system');
  await sheet.getByRole('radio', { name: 'Deutsch' }).press('Space');
  await expect(page.getByRole('heading', { name: 'Sprache' })).toBeVisible();
  await expect(language).toBeFocused();
});

test('a screen reader hears what is chosen and what is switched on', async ({ page }) => {
  await openArcade(page);
  await agreeToTerms(page);
  await page.getByRole('radio', { name: '2 players' }).press('Space');
  await expect(page.getByRole('radio', { checked: true })).toHaveAccessibleName('2 players');
  await page.getByRole('radio', { name: 'For You' }).press('Space');

  await openDetail(page, 'sky-stack');
  const saved = page.getByRole('switch', { name: 'Saved' });
  await expect(saved).not.toBeChecked();
  await saved.press('Space');
  await expect(saved).toBeChecked();
});
