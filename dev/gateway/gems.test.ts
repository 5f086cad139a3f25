/** @jest-environment node */
import { startTestWorld } from './testWorld.ts';
import type { TestWorld } from './testWorld.ts';

let world: TestWorld;
beforeEach(async () => {
  world = await startTestWorld();
});
afterEach(() => world.close());

/**
 * The key tells purchases apart: the same key means the same purchase, tried again.
 */
const spend = (token: string, key: string, sku = 'continue', lane = 'live-sky-stack') =>
  world.post('/dovex/gems/spend', { lane, virtual_sku: sku, idempotency_key: key }, token);

/**
 * Without a lane the answer has the balance but no items; with one it adds the items of that game.
 */
const wallet = async (token: string, lane?: string) =>
  (await world.call(`/dovex/gems/wallet${lane ? `?lane=${lane}` : ''}`, { token })).body;

test('accounts start with a gift that is told once, guests with nothing', async () => {
  const guest = await world.signInGuest();
  const player = await world.signInPlayer();
  expect(await wallet(guest.token)).toEqual({ balance: 0 });
  // The first reading uses up the news of the gift, so the second shows the same 200 without it.
  expect(await wallet(player.token)).toEqual({ balance: 200, welcome_granted: 200 });
  expect(await wallet(player.token)).toEqual({ balance: 200 });
});

test('one key is charged once, also for requests at the same moment', async () => {
  const { token } = await world.signInPlayer();
  // All four are sent before any is answered. Each must get the very text of the first, and the
  // balance falls once, from 200 to 150. The booster under a new key then takes 30 more.
  const answers = await Promise.all([1, 2, 3, 4].map(() => spend(token, 'key-1')));
  for (const { status, text } of answers) expect([status, text]).toEqual([200, answers[0]?.text]);
  expect(answers[0]?.body).toMatchObject({ ok: true, balance: 150, price_gems: 50 });
  expect((await spend(token, 'key-2', 'booster')).body.balance).toBe(120);
});

test('games share the balance but not the items', async () => {
  const { token } = await world.signInPlayer();
  await spend(token, 'key-1', 'continue', 'live-sky-stack');
  await spend(token, 'key-2', 'booster', 'live-paddle-duel');
  const stack = await wallet(token, 'live-sky-stack');
  // Both purchases come out of one balance: 200 less 50 and 30 is 120.
  expect(stack.balance).toBe(120);
  expect(stack.entitlements).toEqual([
    expect.objectContaining({ virtual_sku: 'continue', lane_id: 'live-sky-stack' }),
  ]);
});

test('refusals change nothing', async () => {
  const { token, id } = await world.signInPlayer();
  // One gem short of the price of 50. The id is encoded because it becomes part of the path.
  await world.control('PATCH', `users/${encodeURIComponent(id)}`, { gems: 49 });
  const short = await spend(token, 'key-1');
  expect([short.status, short.body.balance]).toEqual([409, 49]);
  expect((await spend(token, 'key-2', 'constructor')).status).toBe(404);
  expect((await spend(token, '')).status).toBe(400);
  expect((await spend('no-session', 'key-3')).status).toBe(401);
  expect(await wallet(token, 'live-sky-stack')).toMatchObject({ balance: 49, entitlements: [] });

  await world.control('PATCH', `users/${encodeURIComponent(id)}`, { gems: 50 });
  // A refusal does not use up the key: `key-1` failed above and now buys the item.
  expect((await spend(token, 'key-1')).body.balance).toBe(0);
});

test("a guest's belongings move to the account once, and only with the guest's token", async () => {
  const guest = await world.signInGuest();
  // Guests start with nothing, so the 50 for the item has to be given first; 30 are left to move.
  await world.control('PATCH', `users/${encodeURIComponent(guest.id)}`, { gems: 80 });
  await spend(guest.token, 'key-1');

  const byDevice = await world.signInPlayer('code-1', { deviceId: 'device-1' });
  // The device id alone moves nothing, so the account has just its own gift.
  expect((await wallet(byDevice.token)).balance).toBe(200);
  const withToken = { deviceId: 'device-1', guestToken: guest.token };
  await world.signInPlayer('code-1', withToken);
  // Signing in twice with the guest's token must not add the gems twice: 200 and the guest's 30
  // make 230, with a single item.
  const { token } = await world.signInPlayer('code-1', withToken);
  const merged = await wallet(token, 'live-sky-stack');
  expect([merged.balance, merged.entitlements]).toEqual([230, [expect.anything()]]);
  // The item was moved, not copied, so the guest no longer has it.
  expect((await wallet(guest.token, 'live-sky-stack')).entitlements).toEqual([]);

  // A spend that lost its answer before the sign-in is not paid again after it.
  expect((await spend(token, 'key-1')).body).toMatchObject({ ok: true, balance: 230 });
  expect((await wallet(token)).balance).toBe(230);
});
