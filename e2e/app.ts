import type { Page } from '@playwright/test';

import { expect, type World } from './world.ts';

/** What a person does with the app, and what a journey looks up behind it. */
const STORE = 'dovex.app.v1\\';

export const readStored = (page: Page, key: string): Promise<string | null> =>
  page.evaluate((name) => localStorage.getItem(name), STORE + key);

export const store = (page: Page, key: string, value: string): Promise<void> =>
  page.evaluate(([name, text]) => localStorage.setItem(name, text), [STORE + key, value] as const);

/** Opens the arcade and returns once the player has a session, whose id it tells. */
export async function openArcade(page: Page, address = '/'): Promise<string> {
  await page.goto(address);
  await expect.poll(() => readStored(page, 'nupa.session')).toBeTruthy();
  return String(await readStored(page, 'nupa.dovex.guestIdentity'));
}

/** Opens the arcade with an account. */
export async function openArcadeSignedIn(page: Page, world: World): Promise<string> {
  await openArcade(page);
  const { token, identity } = await world.signInPlayer();
  await store(page, 'nupa.session', token);
  await store(page, 'nupa.dovex.guestIdentity', identity);
  await agreeToTerms(page);
  await page.reload();
  return identity;
}

/** The second start shows the terms, which lie over everything. */
export const agreeToTerms = (page: Page): Promise<void> =>
  store(page, 'nupa.arcade.vzkTermsShown.v1', '1');

export const homeCard = (page: Page, slug: string) =>
  page.getByTestId(`arcade-home-card-live-${slug}`);

/** What home lists: the large game and the cards. */
export const homeGames = (page: Page) => page.getByTestId(/^arcade-home-(hero|card-.*)$/);

/** In the order of "For you". A game of your own may stand anywhere among them. */
export const HOME_TITLES = [
  'Royal Vault',
  "King's Escape",
  'Comet Stack',
  'Neon Serpent',
  'Sky Stack',
  'Paddle Duel',
  'Lost Lantern',
  'Bridge Lab',
];

/** A long press on its card leads to the page about a game. */
export async function openDetail(page: Page, slug: string): Promise<void> {
  await homeCard(page, slug).click({ delay: 700 });
  await expect(page.getByTestId('arcade-detail')).toBeVisible();
}

export async function openFromDrawer(
  page: Page,
  item: 'favs' | 'recent' | 'settings',
): Promise<void> {
  await page.getByTestId('arcade-home-menu').click();
  await page.getByTestId(`arcade-drawer-${item}`).click();
}

/** The page of a game that was opened, be it played or kept. */
export const gamePage = (page: Page, slug: string) =>
  page.getByTestId('arcade-game-page').frameLocator(`iframe[src*="//play-${slug}."]`);

export const runInGame = (page: Page, slug: string, script: string): Promise<unknown> =>
  gamePage(page, slug).locator('body').evaluate(script);

/** Presses a button of the dock that lies over a running game. */
export async function pressDock(page: Page, button: 'more' | 'restart' | 'close'): Promise<void> {
  await page.getByTestId('arcade-game-dock-handle').click();
  await page.getByTestId(`arcade-game-${button}`).click();
}

/** The phone's back button. */
export const pressBack = (page: Page): Promise<void> => page.keyboard.press('Escape');
