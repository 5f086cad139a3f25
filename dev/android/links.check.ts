/*
 * Starts the app from one bundle, brings it a link, an ad's link or a campaign, and reads from the
 * tree of views which games and how many screens are open. The helpers work on the `app` that
 * `start` set last, so `start` comes first in each test. `afterEach` closes just that last one: a
 * test that starts twice closes its first app itself. Passing the same phone to `start` again
 * makes the second run a restart, with what the phone holds still there.
 */
import assert from 'node:assert/strict';
import { afterEach, before, test } from 'node:test';

import { loadBundle, openApp } from './androidApp.ts';
import { buildAndroidApp } from './build.ts';
import { linkedNames } from './linkedNames.ts';
import { allViews } from './nativeViews.ts';
import { newPhone } from './phone.ts';

/** Links into the app: Android hands them over in ways that a browser doesn't know. */
const bundle = loadBundle(buildAndroidApp());
let names: ReadonlySet<string>;
let app: ReturnType<typeof openApp>;

before(async () => void (names = await linkedNames()));
afterEach(() => app.close());

const start = async (phone = newPhone()) => {
  app = openApp(bundle, names, phone);
  // A link that opened the app may show a game instead of the home, so either ends the wait.
  await app.until(() => app.find('arcade-home').length > 0 || games().length > 0);
};
/**
 * The id is cut from the page's address: `play-sky-stack.gateway.test` gives `sky-stack`. Other
 * views give an empty list, which `flatMap` drops. Pages kept out of sight count too.
 */
const games = () =>
  [...allViews(app.views())].flatMap(({ name, props }) => {
    const page = name === 'RNCWebView' ? JSON.stringify(props) : '';
    return /play-([a-z-]+)\.gateway\.test/.exec(page)?.[1] ?? [];
  });

/** The screens that lie on one another. */
const screens = () => [...allViews(app.views())].filter(({ name }) => name === 'RNSScreen').length;

async function openSignIn(): Promise<void> {
  app.tap('arcade-gems-pill');
  await app.until(() => app.find('arcade-signin-form').length > 0);
  assert.equal(screens(), 2);
}

for (const link of ['vzk://arcade?landing=stack', 'vzk://play?l=stack']) {
  test(`${link} brings the one arcade to the front with its game`, async () => {
    await start();
    await openSignIn();
    app.openLink(link);
    await app.until(() => games().length > 0);
    assert.deepEqual([screens(), games()], [1, ['sky-stack']]);
    assert.deepEqual(app.faults, []);
  });
}

test('a link takes the place of the game that is being played', async () => {
  await start();
  app.tap('arcade-home-card-live-neon-serpent');
  await app.until(() => games().length > 0);
  app.openLink('vzk://arcade?landing=stack');
  // One game is open already, so waiting for just any game would end at once.
  await app.until(() => games().includes('sky-stack'));
  // The page of the first game is kept out of sight, until the phone runs short of memory.
  assert.deepEqual([screens(), games()], [1, ['neon-serpent', 'sky-stack']]);
  app.warnOfMemory();
  await app.until(() => games().length === 1);
  assert.deepEqual(games(), ['sky-stack']);
});

test('the link that opened the app opens its game once, also when the app starts anew', async () => {
  const phone = newPhone();
  phone.link = 'vzk://arcade?landing=stack';
  await start(phone);
  await app.until(() => games().length > 0);
  assert.deepEqual(games(), ['sky-stack']);
  app.close();

  await start(phone);
  // That no game opens can't be waited for. The sign-in form shows that the app is up and has
  // answered a tap meanwhile.
  await openSignIn();
  assert.deepEqual(games(), []);
});

test("an ad's link opens its game, but once only", async () => {
  const phone = newPhone();
  await start(phone);
  app.bringAdLink('vzk://arcade?landing=duel');
  await app.until(() => games().length > 0);
  assert.deepEqual(games(), ['paddle-duel']);
  app.close();

  await start(phone);
  app.bringAdLink('vzk://arcade?landing=duel');
  await openSignIn();
  assert.deepEqual(games(), []);
});

test("an ad's game opens by itself, but not over what the player has chosen", async () => {
  await start();
  app.attribute('Summer stack');
  await app.until(() => games().length > 0);
  assert.deepEqual(games(), ['sky-stack']);
  app.close();

  await start();
  await openSignIn();
  app.attribute('Summer stack');
  // The campaign came while the sign-in was open; going back must not open its game after all.
  app.pressBack();
  await app.until(() => screens() === 1);
  assert.deepEqual(games(), []);
});
