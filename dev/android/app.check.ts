import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';

import { loadBundle, openApp } from './androidApp.ts';
import { buildAndroidApp, compileForPhone } from './build.ts';
import { linkedNames } from './linkedNames.ts';
import { allViews, textsOf } from './nativeViews.ts';

/**
 * The only place where the phone's code runs before a phone has it. Native modules are stand-ins: a
 * missing one is noticed, a wrong answer of a real one isn't.
 */
const GAME = { title: 'Sky Stack', id: 'live-sky-stack', host: 'play-sky-stack.gateway.test' };

const bundle = buildAndroidApp();
let app: ReturnType<typeof openApp>;

before(async () => void (app = openApp(loadBundle(bundle), await linkedNames())));
after(() => app.close());

test('the Android bundle starts and shows the games', async () => {
  await app.until((views) => textsOf(views).includes(GAME.title));
  assert.deepEqual(app.faults, []);
});

test('a tap on a game opens its page', async () => {
  app.tap(`arcade-home-card-${GAME.id}`);
  await app.until((views) =>
    [...allViews(views)].some(
      ({ name, props }) => name === 'RNCWebView' && JSON.stringify(props).includes(GAME.host),
    ),
  );
  assert.deepEqual(app.faults, []);
});

test('everything that loads later loads without an error', () => {
  app.loadAllModules();
  assert.deepEqual(app.faults, []);
});

test("the phone's engine takes the bundle", async () => {
  await compileForPhone(bundle, false);
});
