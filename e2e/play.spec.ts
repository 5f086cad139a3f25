/*
 * Tests of playing: opening a game by tap or link, the dock, the way back, moving on to another
 * game and coming home. runInGame runs a script inside a game's frame, which needs the game to be
 * drawn first, so the tests wait for its canvas. A mark left in that window, such as isOld, lives
 * only as long as the page does and so tells a kept game from one loaded anew. world shows the
 * same from the gateway's side, by how often a game was opened.
 */
import { gamePage, homeCard, openArcade, pressBack, pressDock, runInGame } from './app.ts';
import { expect, test, valueOf } from './world.ts';
import type { World } from './world.ts';

/** What the gateway heard of the comings and goings of games. */
const visits = async (world: World) =>
  (await world.pixels())
    .filter((pixel) => valueOf(pixel, 'eventSubType') === 'Session')
    .map((pixel) => `${valueOf(pixel, 'eventAction')} ${valueOf(pixel, 'Source')}`);

test('a tap opens a game, a restart begins it anew, closing leads back', async ({
  page,
  world,
}) => {
  await openArcade(page);
  await homeCard(page, 'neon-serpent').click();
  await expect(gamePage(page, 'neon-serpent').locator('canvas').first()).toBeVisible();
  // String turns each opening into its query text, so names, values and order are all fixed, and
  // the single entry means that the game was loaded once.
  expect((await world.opens('neon-serpent')).map(String)).toEqual([
    'chrome=shell&lang=en&autostart=0',
  ]);

  // Assigned without a declaration, isOld and touches become globals of the game's window, and a
  // reload wipes them out.
  const countTouches =
    "isOld = true; touches = 0; addEventListener('pointerdown', () => touches++)";
  await runInGame(page, 'neon-serpent', countTouches);
  // The second tap of an impatient thumb belongs to the dock as well.
  await page.getByTestId('arcade-game-dock-handle').dblclick();
  expect(await runInGame(page, 'neon-serpent', 'touches')).toBe(0);
  await page.getByTestId('arcade-game-restart').click();
  await expect.poll(() => world.opens('neon-serpent')).toHaveLength(2);
  // Polled because the old page may still answer for a moment. It has to be window.isOld: the bare
  // name would throw in the new page, where nothing has set it.
  await expect.poll(() => runInGame(page, 'neon-serpent', 'window.isOld')).toBeUndefined();

  await pressDock(page, 'close');
  await expect(page.getByTestId('arcade-home')).toBeVisible();
  // Each Session pixel becomes its action and source, as in "Enter live-neon-serpent". The restart
  // in between must add no second Enter.
  await expect
    .poll(() => visits(world))
    .toEqual(['Enter live-neon-serpent', 'Back live-neon-serpent']);
});

test('a dock that was flicked or dragged closes by itself, and never moves the game', async ({
  page,
}) => {
  await openArcade(page);
  await homeCard(page, 'sky-stack').click();
  await expect(gamePage(page, 'sky-stack').locator('canvas').first()).toBeVisible();
  const bar = page.getByTestId('arcade-game-dock-handle');
  // Used after both gestures: each must leave the bar in a state in which one plain click opens
  // the dock and gives the focus to its button.
  const openAndWait = async () => {
    await bar.click();
    await expect(page.getByTestId('arcade-game-dock')).toBeVisible();
    await expect(page.getByRole('button', { name: 'Expand controls' })).toBeFocused();
  };

  // Too quick for the browser: the game's frame hears the button let go.
  await bar.hover({ position: { x: 4, y: 20 } });
  // Without steps each move is a single jump, so the pointer is far away from the bar after the
  // first one.
  await page.mouse.down();
  await page.mouse.move(60, 400);
  await page.mouse.move(100, 700);
  await page.mouse.up();
  await openAndWait();

  await bar.hover();
  await page.mouse.down();
  // Twenty steps for each part make this a drag with many moves on the way, straight down along x
  // = 6, in contrast to the two jumps above.
  await page.mouse.move(6, 300, { steps: 20 });
  await page.mouse.move(6, 830, { steps: 20 });
  await page.mouse.up();
  await openAndWait();
  const frame = page.getByTestId('arcade-game-page').locator('iframe[src*="//play-sky-stack."]');
  // The frame's top edge must still lie at the top of the viewport. A missing box gives undefined,
  // which fails here as well.
  expect((await frame.boundingBox())?.y).toBe(0);
});

test('back closes what lies over the game first, and then the game', async ({ page }) => {
  await openArcade(page);
  await homeCard(page, 'sky-stack').click();
  await expect(gamePage(page, 'sky-stack').locator('canvas').first()).toBeVisible();
  // Checked again after the sheets were closed: had one of the steps back reloaded the game, the
  // mark would be gone.
  await runInGame(page, 'sky-stack', 'window.isOld = true');

  await pressDock(page, 'more');
  await pressBack(page);
  await expect(page.getByTestId('arcade-game-sheet')).toHaveCount(0);

  await pressDock(page, 'more');
  await page.getByTestId('arcade-game-sheet-share').click();
  // Sharing takes the place of the first sheet instead of lying on top of it, so a single step
  // back is enough to reach the game.
  await expect(page.getByTestId('arcade-game-sheet')).toHaveCount(0);
  await expect(page.getByTestId('arcade-share-sheet')).toBeVisible();
  await pressBack(page);
  await expect(page.getByTestId('arcade-share-sheet')).toHaveCount(0);
  expect(await runInGame(page, 'sky-stack', 'window.isOld')).toBe(true);

  // Also while the game has the keys.
  await gamePage(page, 'sky-stack').locator('canvas').first().click();
  await pressBack(page);
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test('the first won level proposes other games, and the one left goes on where it was', async ({
  page,
  world,
}) => {
  // Reports a won level through the game's own interface, so nobody has to play it. The slug picks
  // the frame, whose game must have loaded.
  const win = (slug: string) =>
    runInGame(page, slug, "__VELMORA__.game.level.end('level-1', 'win')");
  await openArcade(page);
  await homeCard(page, 'kings-escape').click();
  await expect(gamePage(page, 'kings-escape').locator('canvas')).toBeVisible();
  await runInGame(page, 'kings-escape', 'window.isOld = true');
  await win('kings-escape');
  await expect(page.getByTestId('vzk-reco-title')).toHaveText('The King is safe!');
  await page.getByTestId('vzk-reco-card-live-royal-vault').click();

  await expect(gamePage(page, 'royal-vault').locator('canvas')).toBeVisible();
  await win('royal-vault');
  await page.getByTestId('vzk-reco-card-live-kings-escape').click();
  await expect(gamePage(page, 'kings-escape').locator('canvas')).toBeVisible();
  // The mark and the single opening belong together: the game was kept behind the other one and
  // brought forward, not loaded a second time.
  expect(await runInGame(page, 'kings-escape', 'window.isOld')).toBe(true);
  expect(await world.opens('kings-escape')).toHaveLength(1);

  // Home is still where the first of them was opened.
  await pressDock(page, 'close');
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test('a game left behind is silent, whatever it tries, and sounds again when it is back', async ({
  page,
}) => {
  // Moves on by the recommendation that follows a won level, so the game in from has to be the one
  // in front. It returns only when the other game has drawn its canvas.
  const goTo = async (from: string, to: string) => {
    await runInGame(page, from, "__VELMORA__.game.level.end('level-1', 'win')");
    await page.getByTestId(`vzk-reco-card-live-${to}`).click();
    await expect(gamePage(page, to).locator('canvas')).toBeVisible();
  };
  const sound = () => runInGame(page, 'kings-escape', 'testSound.state');
  await openArcade(page);
  await homeCard(page, 'kings-escape').click();
  await expect(gamePage(page, 'kings-escape').locator('canvas')).toBeVisible();
  // void makes the script's result undefined, as an AudioContext cannot be handed over to the
  // test.
  await runInGame(page, 'kings-escape', 'void (window.testSound = new AudioContext())');
  await expect.poll(sound).toBe('running');

  await goTo('kings-escape', 'royal-vault');
  await expect.poll(sound).toBe('suspended');
  // The game's own attempt must change nothing while another one is in front. The state is read
  // once, without polling, because a poll would forgive a sound that came on for a moment.
  await runInGame(page, 'kings-escape', 'testSound.resume()');
  expect(await sound()).toBe('suspended');
  await goTo('royal-vault', 'kings-escape');
  await expect.poll(sound).toBe('running');
});

test('the next level is played in the same page', async ({ page, world }) => {
  await openArcade(page);
  await homeCard(page, 'kings-escape').click();
  await expect(gamePage(page, 'kings-escape').locator('canvas')).toBeVisible();
  // The listener is registered before the level ends, so it is in place when the button for the
  // next level is tapped.
  await runInGame(
    page,
    'kings-escape',
    `__VELMORA__.game.level.onNext(() => { window.wasSentOn = true; });
     __VELMORA__.game.level.end('level-1', 'win')`,
  );
  await page.getByTestId('vzk-reco-next').click();
  await expect(page.getByTestId('vzk-reco-overlay')).toHaveCount(0);
  await expect.poll(() => runInGame(page, 'kings-escape', 'window.wasSentOn')).toBe(true);
  // Still one opening: the next level reached the game through its listener and not through a new
  // page.
  expect(await world.opens('kings-escape')).toHaveLength(1);
});

test('a link opens its game over home', async ({ page }) => {
  // The link carries the id with live- in front, the helpers take the bare slug. The play
  // parameter leaves the address afterwards, so a reload of that address would no longer name the
  // game.
  await openArcade(page, '/arcade?play=live-paddle-duel');
  await expect(gamePage(page, 'paddle-duel').locator('canvas').first()).toBeVisible();
  await expect(page).not.toHaveURL(/play=/);
  await pressDock(page, 'close');
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test('a link to a game that nobody knows leads home', async ({ page }) => {
  // Every plain JavaScript object inherits a property called constructor, so a careless lookup by
  // this name would find something although no such game exists.
  await openArcade(page, '/arcade?play=constructor');
  await expect(page).not.toHaveURL(/play=/);
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test('a link opens a piece, and one that is gone has a way back', async ({ page }) => {
  await page.goto('/artifacts/abcd');
  const piece = page.getByTestId('arcade-artifact-host').frameLocator('iframe');
  await expect(piece.getByRole('heading', { name: 'Four Little Bells' })).toBeVisible();

  // The first id is the beginning of abcd, the piece opened above, so a partial match must not
  // count; the second resembles none.
  for (const id of ['abc', 'no-such-piece']) {
    await page.goto(`/artifacts/${id}`);
    await expect(page.getByText("This piece won't open")).toBeVisible();
  }
  await page.getByTestId('arcade-artifact-back-to-games').click();
  await expect(page.getByTestId('arcade-home')).toBeVisible();
});

test('home stands where it was left when the game is closed', async ({ page }) => {
  await openArcade(page);
  const last = homeCard(page, 'bridge-lab');
  await last.scrollIntoViewIfNeeded();
  await last.click();
  await expect(page.getByTestId('arcade-game-page')).toBeVisible();
  await pressBack(page);
  // Nine tenths of the card have to be in view, so a card that merely peeks in at the edge does
  // not pass.
  await expect(last).toBeInViewport({ ratio: 0.9 });
});
