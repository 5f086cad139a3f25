/** @jest-environment node */
import { startTestWorld } from './testWorld.ts';
import type { TestWorld } from './testWorld.ts';

let world: TestWorld;
// A new world for each test lets them all use "paid-1" again and start from untouched wallets.
beforeEach(async () => {
  world = await startTestWorld();
});
afterEach(() => world.close());

const PACK = 'vzk_gems_500';
const verify = (token: string, purchaseToken: string, productId = PACK) =>
  world.post('/dovex/gems/store/verify', { channel: 'google', productId, purchaseToken }, token);
const openIntent = (token: string, id: string) =>
  world.post('/dovex/billing/purchase-intents', { intent_id: id, productId: PACK }, token);
const history = async (token: string, query = '') =>
  (await world.call(`/dovex/gems/store/purchases${query}`, { token })).body;

test('a purchase is credited once, to the one who showed it first', async () => {
  const { token } = await world.signInPlayer();
  const answers = await Promise.all([1, 2, 3].map(() => verify(token, 'paid-1')));
  // 700 is the 200 that a new wallet holds plus one pack of 500. Credited three times, it would
  // end at 1700.
  expect(answers.map(({ body }) => body.balance)).toEqual([700, 700, 700]);
  // Whichever call is handled first gets the credit, so the test counts the replays and does not
  // say which they are.
  expect(answers.filter(({ body }) => body.idempotent_replay)).toHaveLength(2);

  const other = await world.signInPlayer('code-2');
  // The token is already recorded for the first player, so showing it from another account is an
  // error and not a replay.
  expect((await verify(other.token, 'paid-1')).status).toBe(401);
  const guest = await world.signInGuest();
  const refused = await verify(guest.token, 'paid-2');
  // A guest is turned away before the token is recorded, so "paid-2" is still unused in the next
  // check.
  expect([refused.status, refused.body.error]).toEqual([403, 'account_identity_required']);
  // Plain objects inherit a "constructor", so a price list kept in one would find something under
  // this name. The product has to be refused as unknown.
  expect((await verify(token, 'paid-2', 'constructor')).status).toBe(400);
});

test('the history tells the newest first, page by page', async () => {
  const { token } = await world.signInPlayer();
  for (const purchase of ['paid-1', 'paid-2', 'paid-3']) await verify(token, purchase);
  const first = await history(token, '?limit=2');
  const second = await history(token, `?limit=2&cursor=${first.nextCursor}`);
  // Three purchases at two a page: the first page holds "paid-3" and "paid-2", the second only
  // "paid-1".
  expect([first.items, second.items]).toEqual([
    [expect.anything(), expect.anything()],
    [expect.objectContaining({ gems: 500, status: 'granted', environment: 'test' })],
  ]);
  expect(second.nextCursor).toBeUndefined();
  expect((await history('no-session')).error).toBe('unauthorized');
});

test('an intent stays open until its pack is credited', async () => {
  const { token } = await world.signInPlayer();
  // Two valid version 4 ids that differ in their first digit alone.
  const [one, other] = ['0', '1'].map((digit) => `${digit}b4c1d2e-3f40-4a5b-8c6d-7e8f90a1b2c3`);
  expect((await openIntent(token, String(one))).body.provider_account_id).toBe(one);
  const refused = await openIntent(token, String(other));
  expect([refused.status, refused.body.active_intent_id]).toEqual([409, one]);
  // Asking again with the id that is already open succeeds, so an app that lost the answer can
  // repeat its request.
  expect((await openIntent(token, String(one))).status).toBe(200);
  // The verification names no intent; the user and the product are enough to close the open one.
  await verify(token, 'paid-1');
  expect((await openIntent(token, String(other))).status).toBe(200);
});

test('the store does what a test has planned, and goes on with the last', async () => {
  const next = async () => (await world.call('/dev/store/next')).body.outcome;
  expect(await next()).toBe('bought');
  await world.control('PUT', 'store', { outcomes: ['cancelled', 'late'] });
  expect([await next(), await next(), await next()]).toEqual(['cancelled', 'late', 'late']);
  expect((await world.control('PUT', 'store', { outcomes: ['free'] })).status).toBe(400);
});
