/*
 * Plays what happens outside the app, such as a purchase, an ad or a browser, and checks what the
 * app makes of it. All tests share one gateway, but each gets a new phone, whose secrets and
 * purchases have to be laid out before `start` if the app is to find them at launch. Results are
 * read from the gateway and the phone as well as from the screen. A fault noted during a test
 * fails it afterwards, even if its own checks passed.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, test } from 'node:test';

import { loadBundle, openApp } from './androidApp.ts';
import { buildAndroidApp } from './build.ts';
import { startGateway } from './gateway.ts';
import { linkedNames } from './linkedNames.ts';
import { textsOf } from './nativeViews.ts';
import { newPhone, type Phone } from './phone.ts';
import { newPurchase } from './standIns/store.ts';

/** What others on the phone show over the app: it is in the background then, and its timers stand still. */
const bundle = loadBundle(buildAndroidApp());
let names: ReadonlySet<string>;
let gateway: Awaited<ReturnType<typeof startGateway>>;
let phone: Phone;
let app: ReturnType<typeof openApp>;

before(async () => {
  names = await linkedNames();
  gateway = await startGateway();
});
beforeEach(() => void (phone = newPhone(gateway)));
afterEach(() => {
  assert.deepEqual(app.faults, []);
  app.close();
});
after(() => gateway.close());

async function start() {
  app = openApp(bundle, names, phone);
  await app.until(() => app.find('arcade-home-card').length > 0);
}

async function signIn(): Promise<string> {
  // The gateway outlives the test, so a new player each time keeps the balances of the tests
  // apart.
  const { token } = await gateway.signInPlayer(crypto.randomUUID());
  phone.secrets.set('nupa.session', token);
  phone.secrets.set('nupa.session.secure-store-migration.v1', '1');
  return token;
}

const balance = async (token: string) =>
  (await gateway.call('/dovex/gems/wallet', { token })).body.balance;

test('gems are bought in the store, and closed there', async () => {
  const token = await signIn();
  await start();
  app.tap('arcade-gems-pill');
  await app.until(() => app.find('arcade-gems-buy-vzk_gems_100').length > 0);
  app.tap('arcade-gems-buy-vzk_gems_100');
  await app.until(() => app.find('arcade-gems-bought').length > 0);
  // The empty list shows that the purchase was closed as well as credited.
  assert.deepEqual([await balance(token), phone.purchases], [300, []]);
});

test('a purchase that a killed app left behind is made good, the rest is left alone', async () => {
  const token = await signIn();
  const waiting = newPurchase('vzk_gems_500', true);
  const others = newPurchase('vzk_gems_1000', false, 'phone:somebody');
  phone.purchases.push(newPurchase('vzk_gems_100'), waiting, others);
  await start();
  // Compares whole texts, so the space in front belongs to what the screen shows.
  await app.until((views) => textsOf(views).includes(' 300'));
  // The balance is the same 300 as after buying `vzk_gems_100` alone, so neither of the other two
  // was credited, and both are still in the phone's list.
  assert.deepEqual([await balance(token), phone.purchases], [300, [waiting, others]]);
});

test('an ad that was watched earns its reward', async () => {
  await start();
  app.tap('arcade-home-card-live-sky-stack');
  const page = 'https://play-sky-stack.gateway.test';
  await app.until(() => app.find('arcade-game-player-live').length > 0);
  app.postFromPage(page, {
    tag: 'talvo.arcade.ads.v1',
    op: 'requestRewarded',
    placement: 'revive',
    reqId: 'r1',
  });
  const answer = '"reqId":"r1","placement":"revive","earned":true,"amount":10';
  // The app answers a page by a script it injects. Each such script makes `until` look again,
  // though nothing new was drawn. The match is on raw text, so the order of the keys counts.
  await app.until(() => app.scripts.some((script) => script.includes(answer)));
});

test('a sign-in in the browser comes back with its account', async () => {
  await start();
  app.tap('arcade-gems-pill');
  await app.until(() => app.find('arcade-signin-google').length > 0);
  app.tap('arcade-signin-google');
  // Resolves to the address that the app opened; its query holds the code to approve and the link
  // that leads back.
  const page = await phone.browser.promise;
  await gateway.post(page.pathname, {
    user_code: page.searchParams.get('user_code'),
    email: 'ada@example.com',
    approve: true,
  });
  app.openLink(String(page.searchParams.get('return_to')));
  app.comeBack();
  await app.until(() => app.find('arcade-signin-form').length === 0);
  const token = phone.secrets.get('nupa.session');
  const { identity } = (await gateway.call('/dovex/settings', { token })).body;
  // `Object` turns a missing identity into an empty object, so the comparison fails instead of the
  // property access.
  assert.equal(Object(identity).email, 'ada@example.com');
});
