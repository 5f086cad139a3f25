/*
 * Checks what happens when the app is started from a link with a landing parameter: which game
 * opens, what the game is told in its address, and which events reach the gateway. The world
 * fixture records both the addresses the games were opened with and the events, and the journeys
 * poll these records because they arrive after the screen has changed. A stored mark tells that
 * the first start is over, which decides how a later link is reported.
 */
import { agreeToTerms, gamePage, homeCard, openArcade, pressDock, readStored } from './app.ts';
import { expect, test } from './world.ts';
import type { World } from './world.ts';

/** How the gateway was told of games that a link has opened. */
const landings = async (world: World) =>
  (await world.events())
    .filter(({ name }) => name === 'arcade_landing_open')
    .map(({ props }) => `${props.slug} ${props.field}`);

test('the link that brought a player opens its game, as an ad the first time only', async ({
  page,
  world,
}) => {
  await openArcade(page, '/?landing=king');
  await expect(gamePage(page, 'kings-escape').locator('canvas')).toBeVisible();
  // The parameters of the first opening. Their keys are compared as a list, so the order counts as
  // well as the names.
  const [first] = await world.opens('kings-escape');
  expect([...(first?.keys() ?? [])]).toEqual([
    'chrome',
    'lang',
    'autostart',
    'src',
    'adc',
    'lsid',
    'lt0',
    'lst',
  ]);
  expect([first?.get('src'), first?.get('adc'), first?.get('lst')]).toEqual([
    'ad',
    'king',
    'cold_first',
  ]);

  // The game speaks after its first frame, so that every stretch of the way has a length.
  const measured = async () => {
    // Until the report arrives its fields are undefined. Number(undefined) is NaN, which is not >=
    // 0, so the poll goes on; a report that lacks a time fails in the same way.
    const report = (await world.events()).find(({ name }) => name === 'landing_playable');
    const { via, criterion, first_frame_ms, playable_ms, nav_ms } = report?.props ?? {};
    const isMeasured = [first_frame_ms, playable_ms, nav_ms].every((ms) => Number(ms) >= 0);
    return [via, criterion, isMeasured];
  };
  await expect.poll(measured).toEqual(['game', 'title_drawn', true]);

  await pressDock(page, 'close');
  await homeCard(page, 'kings-escape').click();
  await expect.poll(() => world.opens('kings-escape')).toHaveLength(2);
  // The full address is compared, so none of the ad's parameters may cling to a game opened from
  // home.
  expect(String((await world.opens('kings-escape'))[1])).toBe('chrome=shell&lang=en&autostart=0');
  await expect.poll(() => landings(world)).toEqual(['kings-escape param']);
});

test('a later link opens its game too, also one that no list shows', async ({ page, world }) => {
  await openArcade(page);
  await agreeToTerms(page);
  // Without this wait the link below could come before the first start is marked as done, and
  // would then count as the first landing.
  await expect.poll(() => readStored(page, 'nupa.arcade.landingDone.v1')).toBe('1');

  await page.goto('/?landing=maze');
  await expect(gamePage(page, 'serpent-maze').locator('canvas').first()).toBeVisible();
  await pressDock(page, 'close');
  await expect(page.getByTestId('arcade-home')).toBeVisible();
  await expect(homeCard(page, 'serpent-maze')).toHaveCount(0);
  await expect.poll(() => landings(world)).toEqual(['serpent-maze param_reopen']);
});

test('a link to nothing leaves the player at home', async ({ page, world }) => {
  await openArcade(page, '/?landing=no-such-game');
  // The mark is set even when no game matches. Waiting for it makes sure the link has been dealt
  // with before the absence of events is checked.
  await expect.poll(() => readStored(page, 'nupa.arcade.landingDone.v1')).toBe('1');
  await expect(page.getByTestId('arcade-home')).toBeVisible();
  expect(await landings(world)).toEqual([]);
});
