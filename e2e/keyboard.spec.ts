/*
 * Walks through the arcade with keys alone and looks at what assistive technology would be told.
 * Elements are mostly found by role and name, and a role locator passes over what is hidden from
 * the accessibility tree, so a count of zero means that a screen reader cannot reach it either.
 * Two themes run through the journeys: a layer on top keeps the focus to itself, and closing it
 * hands the focus back to the control that opened it.
 */
import {
  agreeToTerms,
  homeCard,
  openArcade,
  openArcadeSignedIn,
  openDetail,
  openFromDrawer,
  pressBack,
} from './app.ts';
import { expect, test } from './world.ts';

test('the keyboard reaches what lies on top, and nothing beneath it', async ({ page }) => {
  await openArcade(page);
  await page.getByRole('button', { name: 'Open menu' }).press('Enter');
  const drawer = page.getByRole('dialog');
  await expect(drawer).toBeVisible();
  // This choice belongs to home, which is still there beneath the drawer; it must have left the
  // accessibility tree while the drawer is open.
  await expect(page.getByRole('radio', { name: 'New' })).toHaveCount(0);
  // Checks after every Tab that the focus is still inside the drawer, so a single step that slips
  // out to the page beneath fails.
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
  // The German heading shows that the choice took effect at once, without a reload. The language
  // row is found by test id, since its label has changed too.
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

test('whoever comes back finds the button that they left from', async ({ page, world }) => {
  await openArcadeSignedIn(page, world);
  const pill = page.getByTestId('arcade-gems-pill').first();
  await pill.press('Enter');
  const pack = page.getByTestId('arcade-gems-buy-vzk_gems_500');
  await pack.press('Enter');
  await page.getByTestId('arcade-gems-bought-confirm').press('Enter');
  // The focus goes back one layer at a time: from the confirmation to the pack, and after the way
  // back to the pill on home.
  await expect(pack).toBeFocused();
  await pressBack(page);
  await expect(pill).toBeFocused();

  // The row of the menu is gone by then.
  const menu = page.getByTestId('arcade-home-menu');
  await menu.press('Enter');
  await page.getByTestId('arcade-drawer-settings').press('Enter');
  await page.getByTestId('arcade-me-signout').press('Enter');
  await page.getByTestId('arcade-me-signin').press('Enter');
  const country = page.getByTestId('arcade-signin-country');
  await country.press('Enter');
  await page.getByTestId('arcade-signin-country-US').press('Space');
  await expect(country).toBeFocused();
  // The first step leaves the sign-in, the second the settings.
  await pressBack(page);
  await pressBack(page);
  await expect(menu).toBeFocused();
});

test("the keyboard opens a game's own page, plays it and finds its controls", async ({ page }) => {
  await openArcade(page);
  await page.keyboard.press('Tab');
  // With Shift the card leads to the game's own page; a plain click on a card starts the game.
  await homeCard(page, 'sky-stack').press('Shift+Enter');
  await expect(page.getByTestId('arcade-detail')).toBeVisible();
  await page.getByTestId('arcade-detail-play').press('Enter');
  await expect(page.getByTestId('arcade-game-page').getByTitle('Sky Stack')).toBeVisible();
  await page.getByRole('button', { name: 'Expand controls' }).press('Enter');
  const collapse = page.getByRole('button', { name: 'Collapse controls' });
  // The two buttons take each other's place. The focus has to move to the new one, or it would be
  // lost with the button just pressed and the next Tab would start from elsewhere.
  await expect(collapse).toBeFocused();
  await collapse.press('Enter');
  await expect(page.getByRole('button', { name: 'Expand controls' })).toBeFocused();
  await pressBack(page);
  await expect(page.getByTestId('arcade-detail')).toBeVisible();
  await pressBack(page);
  // Home was drawn anew meanwhile.
  await expect(homeCard(page, 'sky-stack')).toBeFocused();
});

test('a screen reader jumps through a document by its headings', async ({ page }) => {
  await openArcade(page);
  await openFromDrawer(page, 'settings');
  // A refused window.open makes the app show the document itself instead of in a new tab, and its
  // headings can then be checked on this page.
  await page.evaluate(() => {
    window.open = () => {
      throw new Error('refused');
    };
  });
  await page.getByTestId('arcade-me-legal-terms').click();
  // The patterns keep the levels apart: "10. " with its space does not match "10.1 ", which has a
  // digit after the dot.
  const heading = (name: RegExp, level: number) => page.getByRole('heading', { name, level });
  await expect(heading(/^10\. /, 2)).toBeVisible();
  await expect(heading(/^10\.1 /, 3)).toBeVisible();
});
