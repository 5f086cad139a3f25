import type { Page } from '@playwright/test';

import { gamePage, homeCard } from './app.ts';
import { expect } from './world.ts';

/** A game page that has a button for every call, and writes down every answer. */
export async function openLab(page: Page) {
  await homeCard(page, 'bridge-lab').click();
  return labOn(page);
}

/** Until a sheet, or the picture of an opening game, has left, the next tap is its own. */
export const layersToLeave = (page: Page): Promise<void> =>
  expect(
    page.locator('[aria-modal="true"]').or(page.getByTestId('arcade-cover-flight')),
  ).toHaveCount(0);

export async function labOn(page: Page) {
  const lab = gamePage(page, 'bridge-lab');
  await expect(lab.getByText('10 of 10 interfaces present')).toBeVisible();
  const tap = async (id: string) => {
    await layersToLeave(page);
    await lab.locator(`#lab-${id}`).click();
  };
  return {
    press: tap,
    /** What the page heard under a name, oldest first. */
    heard: (name: string, kind = 'callback') =>
      lab.locator(`#log li[data-kind="${kind}"][data-name="${name}"]`),
    state: (name: string) => lab.locator(`#lab-value-${name}`),
    clear: () => tap('log-clear'),
    layer: (id: string) => lab.locator('#lab-ab-layer').fill(id),
  };
}
