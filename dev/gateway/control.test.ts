/** @jest-environment node */
import { startTestWorld } from './testWorld.ts';
import type { TestWorld } from './testWorld.ts';

/**
 * Started anew before each test and closed after it, so the balances, faults and log entries that
 * a test counts on are its own.
 */
let world: TestWorld;
beforeEach(async () => {
  world = await startTestWorld();
});
afterEach(() => world.close());

const SPEND = '/dovex/gems/spend';
const TELEMETRY = '/rt/zelk/remote/control/telemetry';

/**
 * Asks on another path than the spending one, so reading the balance does not use up a fault that
 * waits for SPEND.
 */
const balance = async (token: string) =>
  (await world.call('/dovex/gems/wallet', { token })).body.balance;

// The fault with `lose` lets the purchase happen and then drops its answer, so the client throws
// instead of seeing a status. The balance is already 150 at that point, and the repeat under the
// same idempotency key reports 150 again: it was charged once.
test('a lost answer has had its effect, and the repeated request finds it', async () => {
  const { token } = await world.signInPlayer();
  const buy = { lane: 'live-sky-stack', virtual_sku: 'continue', idempotency_key: 'key-1' };
  await world.control('POST', 'faults', { path: SPEND, lose: true });
  await expect(world.post(SPEND, buy, token)).rejects.toThrow();
  expect(await balance(token)).toBe(150);
  expect((await world.post(SPEND, buy, token)).body).toMatchObject({ ok: true, balance: 150 });
});

test('a replaced answer has no effect, comes in its turn and stays readable for the app', async () => {
  const { token } = await world.signInPlayer();
  const headers = { 'x-gems-verify-reason': 'upstream' };
  // `skip: 1, times: 2` lets the first matching request through, replaces the next two answers and
  // is then used up, which gives 200, 401, 401, 200 for the keys a to d.
  const fault = { method: 'POST', path: SPEND, skip: 1, times: 2, status: 401, headers, body: {} };
  await world.control('POST', 'faults', fault);
  const origin = `http://localhost:${world.port}`;
  // A preflight must not use up the fault that waits for the request behind it.
  await world.call(SPEND, { method: 'OPTIONS', headers: { origin } });
  const statuses = [];
  // Each request has its own key. With a shared one, the last could pass for a repeat of the first
  // and the balance would prove nothing.
  for (const key of ['a', 'b', 'c', 'd']) {
    const body = { lane: 'live-sky-stack', virtual_sku: 'booster', idempotency_key: key };
    const answer = await world.call(SPEND, { method: 'POST', token, body, headers: { origin } });
    statuses.push([answer.status, answer.headers['x-gems-verify-reason']]);
    // Checked on the replaced answers as well: without this header a browser would hide the 401
    // and its reason from the app.
    expect(answer.headers['access-control-allow-origin']).toBe(origin);
  }
  expect(statuses).toEqual([
    [200, undefined],
    [401, 'upstream'],
    [401, 'upstream'],
    [200, undefined],
  ]);
  // Only a and d were charged. The two replaced requests never reached the wallet.
  expect(await balance(token)).toBe(140);
});

test('faults can be told apart by host, and taken back', async () => {
  const host = `play-sky-stack.vzk.localhost:${world.port}`;
  // Nine times is more than the test uses, so the fault is still waiting when DELETE removes it,
  // and the 200 afterwards is due to the removal.
  await world.control('POST', 'faults', { host, path: '/', status: 503, times: 9 });
  expect((await world.call('/', { host: 'paddle-duel' })).status).not.toBe(503);
  const page = await world.call('/', { host: 'sky-stack' });
  expect([page.status, page.text.includes('status: 503')]).toEqual([503, true]);
  await world.control('DELETE', 'faults');
  expect((await world.call('/', { host: 'sky-stack' })).status).toBe(200);
  // A lost answer has no status, so a fault that asks for both is refused.
  const refused = await world.control('POST', 'faults', { path: '/', lose: true, status: 500 });
  expect(refused.status).toBe(400);
});

test('the log tells what arrived and holds no secret', async () => {
  const { token: guestToken } = await world.signInGuest();
  const { token } = await world.signInPlayer('secret-code', { guestToken });
  // The token sits under the harmless name `note`, so hiding by field name alone would let it
  // through.
  const event = {
    name: 'app_open',
    ts: '2026-01-01T00:00:00.000Z',
    event_id: 'e'.repeat(26),
    props: { note: token },
  };
  // Of the three posts only the middle one is accepted: the first has no token and the last has no
  // events. That is why the log holds exactly one event.
  expect((await world.post(TELEMETRY, { events: [event] })).status).toBe(401);
  expect((await world.post(TELEMETRY, { events: [event] }, token)).status).toBe(200);
  expect((await world.post(TELEMETRY, { events: [] }, token)).status).toBe(400);
  // The repeated `channel` shows why pixels are kept as pairs in order: an object would keep only
  // one of the two values.
  await world.call('/pixel.jpg?channel=a%20b&channel=c');
  // Puts one secret into the path and another into the query, which the log has to hide as well as
  // those in bodies.
  await world.call(`/dovex/auth/${token}?token=abc`);

  const { text, body } = await world.control('GET', 'log');
  expect(body.events).toEqual([{ ...event, props: { note: '[hidden]' } }]);
  expect(body.pixels).toEqual([
    [
      ['channel', 'a b'],
      ['channel', 'c'],
    ],
  ]);
  expect(body.requests).toContainEqual(
    expect.objectContaining({ method: 'POST', path: '/dovex/auth/guest', status: 200 }),
  );
  // Searches the raw text of the log's answer together with `world.lines`, so a secret in a field
  // that no other check looks at is found too.
  const everywhere = text + world.lines.join('\n');
  for (const secret of [token, guestToken, 'secret-code', 'abc']) {
    expect(everywhere).not.toContain(secret);
  }
  await world.control('DELETE', 'log');
  const empty = (await world.control('GET', 'log')).body;
  expect(empty).toEqual({ requests: [], events: [], pixels: [], messages: [] });
});

test('web pages cannot use the switches', async () => {
  const allowed = { 'x-dev-gateway': '1' };
  expect((await world.call('/__dev/log')).status).toBe(403);
  // The header alone is not enough. As soon as a browser's `sec-fetch-site` comes along, even
  // `same-origin` is refused.
  const fromPage = { headers: { ...allowed, 'sec-fetch-site': 'same-origin' } };
  expect((await world.call('/__dev/log', fromPage)).status).toBe(403);
  const preflight = await world.call('/__dev/log', {
    method: 'OPTIONS',
    headers: { origin: `http://localhost:${world.port}` },
  });
  // The origin here is the app's own, which other paths let in. Even so the header is not among
  // the allowed ones, so the browser will not send it.
  expect(preflight.headers['access-control-allow-headers']).not.toContain('x-dev-gateway');
});
