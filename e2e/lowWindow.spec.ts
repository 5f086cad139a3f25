/*
 * Repeats two journeys in windows too low for a full phone layout, and checks that the parts a
 * player decides by are on screen without scrolling. Being visible is not enough for that, since
 * an element scrolled out of view still counts as visible; a ratio of 1 asks for the whole of it
 * within the window.
 */
import { openArcadeSignedIn, openDetail } from './app.ts';
import { openLab } from './lab.ts';
import { expect, test } from './world.ts';

const SPLIT = { width: 412, height: 400 };
const SIDEWAYS = { width: 915, height: 412 };

for (const size of [SPLIT, SIDEWAYS]) {
  test.describe(`in a window of ${size.width} by ${size.height}`, () => {
    test('what is bought, for how much, and the answers are all seen', async ({ page, world }) => {
      await openArcadeSignedIn(page, world);
      const lab = await openLab(page);
      // The window shrinks only after the lab is open, so the way there runs at the usual size.
      await page.setViewportSize(size);
      await lab.press('iap-gold-pack');
      const sheet = page.getByTestId('arcade-iap-sheet');
      await expect(sheet.getByText('Spend 40 Gems?')).toBeInViewport({ ratio: 1 });
      await expect(page.getByTestId('arcade-iap-confirm')).toBeInViewport({ ratio: 1 });
      // Closes the sheet without spending; the lab's next press waits until it has left.
      await page.getByTestId('arcade-iap-cancel').click();

      await lab.press('iap-store');
      await page.getByTestId('arcade-gems-buy-vzk_gems_500').click();
      await expect(page.getByText('+500 Gems')).toBeInViewport({ ratio: 1 });
      await expect(page.getByTestId('arcade-gems-bought-confirm')).toBeInViewport({ ratio: 1 });
    });

    test("a game's page shows its name, and its sheet every way to share", async ({
      page,
      world,
    }) => {
      await openArcadeSignedIn(page, world);
      await openDetail(page, 'neon-serpent');
      await page.setViewportSize(size);
      await expect(page.getByText('Neon Serpent').first()).toBeInViewport({ ratio: 1 });
      await page.getByTestId('arcade-detail-share').click();
      await expect(page.getByTestId('arcade-share-chan-wechat')).toBeInViewport({ ratio: 1 });
      await expect(page.getByTestId('arcade-share-copybar')).toBeInViewport({ ratio: 1 });
    });
  });
}
