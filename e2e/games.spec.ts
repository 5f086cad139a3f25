import type { Page } from '@playwright/test';

import { expect, test } from './world.ts';

// The games draw a good deal: small windows keep the journeys quick.
test.use({ viewport: { width: 300, height: 560 }, deviceScaleFactor: 1, isMobile: false });

/** Opens a game's page alone, in a frame that has no size yet. */
async function openInFrame(page: Page, address: string) {
  // A window that gets its first size does not always tell of it.
  await page.addInitScript(() =>
    addEventListener('resize', (event) => event.stopImmediatePropagation(), true),
  );
  // Only the app's own origin may frame a game; this file of it starts no app.
  await page.goto('/metadata.json');
  await page.evaluate(async (src) => {
    const frame = Object.assign(document.createElement('iframe'), { src });
    frame.style.cssText = 'position:fixed;inset:0;border:0;width:0;height:0';
    const loaded = new Promise((resolve) => (frame.onload = resolve));
    document.body.replaceChildren(frame);
    await loaded;
  }, address);
  const resizeTo = (size: string) =>
    page.locator('iframe').evaluate((frame, side) => {
      Object.assign(frame.style, { width: side, height: side });
    }, size);
  const game = page.frameLocator('iframe');
  return {
    game,
    shrink: () => resizeTo('0'),
    enlarge: () => resizeTo('100%'),
    /** The field is as large as the window, and something is drawn in its middle. */
    expectField: () =>
      expect
        .poll(() =>
          game.locator('canvas').evaluate((field) => {
            if (!(field instanceof HTMLCanvasElement)) return 'no field';
            const { width, height } = field;
            if (!width || !height) return 'no size';
            const [x, y] = [Math.floor(width / 2), Math.floor(height / 2)];
            const opacity = field.getContext('2d')?.getImageData(x, y, 1, 1).data[3];
            return `${width} × ${height}, opacity ${opacity}`;
          }),
        )
        .toBe('300 × 560, opacity 255'),
  };
}

for (const slug of ['neon-serpent', 'sky-stack', 'paddle-duel']) {
  test(`${slug} has its field, however late its window gets a size`, async ({ page, world }) => {
    const { game, enlarge, expectField } = await openInFrame(page, world.pageOrigin(slug));
    await enlarge();
    await expectField();
    await game.locator('canvas').click({ position: { x: 150, y: 500 } });
    await expectField();
  });
}

test('kings-escape has its field from the first level on, and in the next one', async ({
  page,
  world,
}) => {
  const { game, enlarge, shrink, expectField } = await openInFrame(
    page,
    world.pageOrigin('kings-escape'),
  );
  await enlarge();
  await expectField();
  await page.keyboard.press('Tab');
  await game.locator('body').press('ArrowRight');
  await game.locator('body').press('ArrowUp');
  await expect(game.locator('#card')).toContainText('Next level');
  await shrink();
  await game.locator('#card button').first().dispatchEvent('click');
  await enlarge();
  await expect(game.locator('#place')).toHaveText('Level 2');
  await expectField();
});
