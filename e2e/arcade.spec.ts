/*
 * Goes through the arcade as a guest does: home and its chips, the page about a game, likes,
 * played games, the share sheet and the drawer. A plain click on a card plays the game, while a
 * press of 700 ms, as openDetail makes it, leads to the page about it. Results are read from the
 * screen, the clipboard or the requests that the gateway received. Two tests hold the page's time
 * still, so that a slow machine can't turn a swipe into a long press or a double tap into two
 * single ones.
 */
import {
  agreeToTerms,
  gamePage,
  HOME_TITLES,
  homeCard,
  homeGames,
  openArcade,
  openDetail,
  openFromDrawer,
  pressBack,
  pressDock,
} from './app.ts';
import { expect, test } from './world.ts';

const LIKES = '/templates/showcase-likes';

test('home lists the games, and its chips choose among them', async ({ page }) => {
  await openArcade(page);
  const games = homeGames(page);
  // With a list, toContainText demands this order but lets other games stand in between, where
  // toHaveText would also demand the exact number.
  await expect(games).toContainText(HOME_TITLES);
  await expect(homeCard(page, 'bridge-lab')).toContainText('Internal');
  await expect(homeCard(page, 'crown-run')).toHaveCount(0);

  await page.getByTestId('arcade-home-chip-new').click();
  await expect(games).toContainText(['Comet Stack', 'Royal Vault', "King's Escape"]);
  await page.getByTestId('arcade-home-chip-duo').click();
  // Every game left must carry the word, since the filter for those without it comes up empty. An
  // empty list would pass this too, so the next line names a game that has to be there.
  await expect(games.filter({ hasNotText: 'Versus' })).toHaveCount(0);
  await expect(games).toContainText(['Paddle Duel']);
});

test('the finger of a long press presses nothing on the page that comes', async ({ page }) => {
  await openArcade(page);
  // Whichever game it is, it lies where the next page has a button.
  const box = await page
    .getByTestId(/^arcade-home-card-/)
    .nth(3)
    .boundingBox();
  if (!box) throw new Error('the card is out of sight');
  // Playwright's touchscreen knows only whole taps. The devtools protocol of Chromium sends start
  // and end apart, so the finger can stay down while the page beneath it changes.
  const client = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    client.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: box.x + box.width / 2, y: box.y + box.height / 2 });
  const detail = page.getByTestId('arcade-detail');
  await expect(detail).toBeVisible();
  // Where the finger lies, there is a way to the share sheet now.
  await touch('touchEnd');
  // A click waits until nothing covers its target, so a sheet lying over this button would hold
  // the test up here.
  await page.getByTestId('arcade-detail-back').click();
  await expect(detail).toHaveCount(0);
});

test('the chip of saved games follows each like and unlike', async ({ page }) => {
  await openArcade(page);
  const hero = page.getByTestId('arcade-home-hero');
  // Expects the page about a game to be open, and leaves it again after the heart is pressed.
  const toggle = async () => {
    await page.getByTestId('arcade-detail-fav').click();
    await page.getByTestId('arcade-detail-back').click();
  };
  await openDetail(page, 'sky-stack');
  await toggle();
  await page.getByTestId('arcade-home-chip-fav').click();
  await expect(hero).toContainText('Sky Stack');
  // A single saved game takes the large place, so no card may be left beside it.
  await expect(page.getByTestId(/^arcade-home-card-/)).toHaveCount(0);

  // openDetail can't be used here: it looks for a card, and the game now stands in the large
  // place.
  await hero.click({ delay: 700 });
  await toggle();
  await expect(hero).toHaveCount(0);
  await expect(page.getByText('Nothing saved yet')).toBeVisible();
});

test('a liked game is among the favourites until it is unliked', async ({ page, world }) => {
  await openArcade(page);
  await openDetail(page, 'sky-stack');
  const heart = page.getByTestId('arcade-detail-fav');
  await heart.click();
  // Requests with other methods to the same address are left out. The list of one then demands
  // that exactly one like was sent.
  await expect
    .poll(async () => (await world.requests(LIKES)).filter(({ method }) => method === 'POST'))
    .toMatchObject([{ body: { slug: 'sky-stack', action: 'like' }, status: 200 }]);
  await page.getByTestId('arcade-detail-back').click();

  await openFromDrawer(page, 'favs');
  await page.getByTestId('arcade-favs-card-live-sky-stack').click();
  await expect(gamePage(page, 'sky-stack').locator('canvas').first()).toBeVisible();
  await pressDock(page, 'close');

  await openDetail(page, 'sky-stack');
  await heart.click();
  await page.getByTestId('arcade-detail-back').click();
  await openFromDrawer(page, 'favs');
  await expect(page.getByText('No favorites yet')).toBeVisible();
  await page.getByTestId('arcade-favs-back-to-games').click();
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test('a like that fails is taken back, and the player told', async ({ page, world }) => {
  // Bound to POST, so that reading from the same address is not disturbed.
  await world.addFault({ path: LIKES, method: 'POST', status: 404 });
  await openArcade(page);
  await openDetail(page, 'sky-stack');
  await page.getByTestId('arcade-detail-fav').click();
  await expect(page.getByTestId('arcade-detail-fav-error')).toContainText(
    "Saving isn't available for this game yet",
  );
  await page.getByTestId('arcade-detail-back').click();
  await openFromDrawer(page, 'favs');
  await expect(page.getByText('No favorites yet')).toBeVisible();
});

test('played games are found again, the last one first', async ({ page }) => {
  await openArcade(page);
  for (const slug of ['sky-stack', 'paddle-duel']) {
    await homeCard(page, slug).click();
    await expect(gamePage(page, slug).locator('canvas').first()).toBeVisible();
    await pressDock(page, 'close');
  }
  await openFromDrawer(page, 'recent');
  const cards = page.getByTestId(/^arcade-recent-card-/);
  // They were played the other way round, Sky Stack first. Two patterns also mean exactly two
  // cards.
  await expect(cards).toHaveText([/Paddle Duel/, /Sky Stack/]);
  await cards.last().click();
  await expect(gamePage(page, 'sky-stack').locator('canvas').first()).toBeVisible();
  await pressDock(page, 'close');
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test('the share sheet copies the address of the game', async ({ page, context, world }) => {
  // The page's script reads the clipboard further down, which the browser allows only with this
  // permission.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await openArcade(page);
  await openDetail(page, 'sky-stack');
  await page.getByTestId('arcade-detail-share').click();
  const copy = page.getByTestId('arcade-share-copybar');
  await copy.click();
  await expect(copy).toContainText('Copied');
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    `${world.pageOrigin('sky-stack')}/`,
  );
  // Back takes away just the uppermost layer: the sheet goes, and the page about the game stays.
  await pressBack(page);
  await expect(page.getByTestId('arcade-share-sheet')).toHaveCount(0);
  await expect(page.getByTestId('arcade-detail')).toBeVisible();
});

test('the second half of a double tap does not press what has come up beneath it', async ({
  page,
}) => {
  await openArcade(page);
  await openDetail(page, 'sky-stack');
  const back = await page.getByTestId('arcade-detail-back').boundingBox();
  if (!back) throw new Error('the way back is out of sight');
  // The place is measured beforehand because the button is gone after the first tap. From here on
  // the mouse doesn't move, so each tap lands on the same spot.
  await page.mouse.move(back.x + back.width / 2, back.y + back.height / 2);
  // clickCount tells the browser which click of a series this is; with 2 the page receives the
  // second half of a double click.
  const tap = async (clickCount: number) => {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
  };
  // However busy the machine is, the second tap follows at once.
  await page.evaluate(() => {
    // The page reads the same time at each call from now on, so no time seems to pass between the
    // taps.
    const now = performance.now();
    performance.now = () => now;
  });
  await tap(1);
  // The menu lies where the way back was.
  await page.getByTestId('arcade-home-menu').click({ trial: true, position: { x: 16, y: 16 } });
  // Lands where the trial click has just found the menu ready to be pressed, yet the drawer must
  // stay shut.
  await tap(2);
  await expect(page.getByTestId('arcade-drawer')).toHaveCount(0);
  // Same spot and same standing time, but counted as a first click. Now the drawer has to open,
  // which shows that the tap before was ignored for being the second and not because the menu was
  // dead.
  await tap(1);
  await expect(page.getByTestId('arcade-drawer')).toBeVisible();
});

test('back closes the drawer, and the sign-in that the gems pill opens for a guest', async ({
  page,
}) => {
  await openArcade(page);
  const drawer = page.getByTestId('arcade-drawer');
  await page.getByTestId('arcade-home-menu').click();
  await expect(drawer).toBeVisible();
  await pressBack(page);
  await expect(drawer).toHaveCount(0);
  await page.getByTestId('arcade-gems-pill').click();
  await expect(page.getByTestId('arcade-signin-phone')).toBeVisible();
  await pressBack(page);
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test('a short swipe opens the drawer, and another closes it', async ({ page }) => {
  // Installed before the page opens, so that the app's timers run on this clock from the start.
  await page.clock.install();
  await openArcade(page);
  const drawer = page.getByTestId('arcade-drawer');
  const swipe = async (from: number, to: number) => {
    await page.mouse.move(from, 500);
    await page.mouse.down();
    // Eight steps give the page moves along the way instead of a single jump.
    await page.mouse.move(to, 500, { steps: 8 });
    await page.mouse.up();
  };
  // However slow the machine is, this is no long press on the game below.
  await page.clock.pauseAt(Date.now() + 60_000);
  // Only 24 pixels to the right, made while the clock stands, so no timer for a long press can run
  // out.
  await swipe(130, 154);
  // Time has to run again before the drawer is awaited, or whatever the page times would stand
  // still. The swipe that closes it then goes 44 pixels to the left.
  await page.clock.resume();
  await expect(drawer).toBeVisible();
  await swipe(250, 206);
  await expect(drawer).toHaveCount(0);
});

test('back leaves a list for home, and so does a restart', async ({ page }) => {
  await openArcade(page);
  await agreeToTerms(page);
  const home = page.getByTestId('arcade-home');
  const favs = page.getByTestId('arcade-favs-back-to-games');

  await openFromDrawer(page, 'favs');
  await expect(favs).toBeVisible();
  await pressBack(page);
  await expect(home).toBeVisible();

  await openFromDrawer(page, 'favs');
  await expect(favs).toBeVisible();
  await page.reload();
  await expect(home).toBeVisible();
  await expect(favs).toHaveCount(0);
});
