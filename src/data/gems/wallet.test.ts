import { fakeAccountLaunch } from '@/data/signIn/fakeAccountLaunch';
import type { FakeAnswer } from '@/data/http/fakeGateway';
import { emptyWallet } from '@/data/session/walletRecord';

import type { SpendResult } from './spend';

const WALLET = '/dovex/gems/wallet';
const SPEND = '/dovex/gems/spend';
const STORED_WALLET = 'arcade.iap.wallet.v2';
const STORED_PRICES = 'arcade.iap.prices.v1';
const STORED_KEYS = 'arcade.iap.spend.idem.v1';

beforeEach(() => jest.useFakeTimers({ now: 1_700_000_000_000 }));
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** A start of the app, with what an earlier one has stored. */
function launch({ token = 'tok', kept }: { token?: string; kept?: Map<string, string> } = {}) {
  const app = fakeAccountLaunch({ token });
  for (const [key, text] of kept ?? []) app.stored.set(key, text);
  if (token.trim()) app.session.recordSessionIdentity('phone:1');
  const wallet = jest.requireActual<typeof import('./wallet')>('./wallet');
  const spend = jest.requireActual<typeof import('./spend')>('./spend');
  const prices = jest.requireActual<typeof import('./chargedPrices')>('./chargedPrices');
  const keys = jest.requireActual<typeof import('@/data/session/spendKeys')>(
    '@/data/session/spendKeys',
  );
  const keysSent = () =>
    app.gateway
      .requestsTo(SPEND)
      .map(({ body }) => (body as { idempotency_key: string }).idempotency_key);
  /** Hears the result unless nobody is there any more. */
  const spendOnSku = (lane: string, sku: string, isHeard = true) =>
    new Promise<SpendResult>((resolve) => {
      void spend.spendOnSku(lane, sku, (result) => {
        resolve(result);
        return isHeard;
      });
    });
  return { ...app, ...wallet, ...prices, ...keys, spendOnSku, keysSent };
}

const item = (sku: string) => ({ virtual_sku: sku, lane_id: 'king' });

/** Answers when told to. */
function held<T>() {
  let settle: (answer: T) => void = () => {};
  const answer = new Promise<T>((resolve) => (settle = resolve));
  return { answer: () => answer, settle: (value: T) => settle(value) };
}

test.each([
  ['an older version', { v: 1, gems: 5, inv: {} }, 0],
  ['negative gems', { v: 2, gems: -1, inv: {} }, 0],
  ['no items', { v: 2, gems: 5 }, 0],
  ['a broken balance', { v: 2, gems: 12.6, inv: {}, entitlements: 1, lane: 2 }, 13],
])('a stored wallet with %s reads as empty or in whole gems', async (_name, stored, gems) => {
  const app = launch({ kept: new Map([[STORED_WALLET, JSON.stringify(stored)]]) });
  await app.session.restoreSessionToken();
  expect(app.walletSnapshot()).toEqual({ ...emptyWallet(), gems });
});

test('a refresh keeps what the gateway does not tell', async () => {
  const app = launch();
  const heard: number[] = [];
  app.session.subscribeSession(() => heard.push(app.walletSnapshot().gems));
  app.gateway.answer(WALLET, { body: { balance: 120, entitlements: [item('booster'), {}, null] } });
  expect(await app.refreshWallet('king & co')).toMatchObject({ kind: 'ok' });
  expect(app.gateway.requestsTo(WALLET)[0]?.path).toBe(`${WALLET}?lane=king%20%26%20co`);

  app.gateway.answer(WALLET, { body: { balance: 80, entitlements: [] } });
  await app.refreshWalletBalance();
  expect(app.walletSnapshot()).toMatchObject({ gems: 80, lane: 'king & co', inv: { booster: 1 } });

  app.gateway.answer(WALLET, { body: { balance: 70, welcome_granted: 200 } });
  expect(await app.refreshWallet('snake')).toMatchObject({ welcomeGranted: 200 });
  expect(app.walletSnapshot()).toMatchObject({ gems: 70, lane: 'snake', inv: {} });
  expect(heard).toEqual([120, 80, 70]);

  app.gateway.answer(WALLET, { body: { balance: '9' } });
  expect(await app.refreshWallet('king')).toMatchObject({ reason: 'invalid_response' });
  app.gateway.answer(WALLET, { status: 403 });
  expect(await app.refreshWallet('king')).toMatchObject({ reason: 'http', status: 403 });
  expect(app.walletSnapshot()).toMatchObject({ gems: 70, lane: 'snake' });
});

test('a refresh that a spend overtakes does not take the new item away', async () => {
  const app = launch();
  const before = held<{ body: unknown }>();
  app.gateway.answer(WALLET, before.answer);
  const refreshes = [app.refreshWallet('king'), app.refreshWalletBalance()];
  app.gateway.answer(SPEND, { body: { ok: true, balance: 70, entitlement: { id: 'e1' } } });
  expect(await app.spendOnSku('king', 'constructor')).toMatchObject({ ok: true, owned: 1 });

  const now = { balance: 70, entitlements: [item('constructor')] };
  app.gateway.answer(WALLET, { body: now });
  before.settle({ body: { balance: 120, entitlements: [] } });
  await Promise.all(refreshes);
  expect(app.walletSnapshot()).toMatchObject({ gems: 70, inv: { constructor: 1 } });
});

test('an answer for an earlier session is not written', async () => {
  const app = launch();
  const [read, sale] = [held<{ body: unknown }>(), held<{ body: unknown }>()];
  app.gateway.answer(WALLET, read.answer);
  app.gateway.answer(SPEND, sale.answer);
  const [refreshing, spending] = [app.refreshWallet('king'), app.spendOnSku('king', 'booster')];
  void app.session.clearSessionToken();
  read.settle({ body: { balance: 120, entitlements: [] } });
  sale.settle({ body: { ok: true, balance: 70 } });
  expect(await refreshing).toMatchObject({ kind: 'failed', reason: 'signed_out' });
  // The item was paid for all the same.
  expect(await spending).toMatchObject({ ok: true });
  expect(app.stored.has(STORED_WALLET)).toBe(false);
});

test('an unanswered spend is sent again with its key, after a restart too', async () => {
  const first = launch();
  first.gateway.answer(SPEND, () => {
    expect(first.stored.get(STORED_KEYS)).toContain('king/continue');
    return 'no answer';
  });
  const waiting = first.spendOnSku('king', 'continue');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(await waiting).toMatchObject({ ok: false, reason: 'offline' });
  const [key] = first.keysSent();
  expect(key).toMatch(/^rn:[a-z0-9]+:[a-z0-9]{20}$/);

  const again = launch({ kept: new Map(first.stored) });
  again.gateway.answer(SPEND, { body: { ok: true, balance: 70, price_gems: 50 } });
  expect(await again.spendOnSku('king', 'continue')).toMatchObject({
    ok: true,
    balance: 70,
    owned: 1,
    priceGems: 50,
    entitlement: null,
  });
  await again.spendOnSku('king', 'continue');
  const [repeated, next] = again.keysSent();
  expect(repeated).toBe(key);
  expect(next).not.toBe(key);
});

test.each<[FakeAnswer, { reason: string; balance?: number }, boolean]>([
  [{ status: 409, body: { balance: 3 } }, { reason: 'insufficient', balance: 3 }, false],
  [{ status: 403 }, { reason: 'rejected' }, false],
  [{ status: 503 }, { reason: 'service' }, true],
  [{ body: { ok: true } }, { reason: 'service' }, true],
  [{ body: { balance: 3 } }, { reason: 'service' }, true],
])('a spend answered with %j', async (answer, result, keepsKey) => {
  const app = launch();
  app.gateway.answer(SPEND, answer);
  expect(await app.spendOnSku('king', 'continue')).toMatchObject({ ok: false, ...result });
  expect(app.walletSnapshot().gems).toBe(result.balance ?? 0);
  await app.spendOnSku('king', 'continue');
  const [first, second] = app.keysSent();
  expect(first === second).toBe(keepsKey);
});

test.each([401, 403, 409, 429])(
  'a %i says nothing about an earlier try that went unanswered',
  async (status) => {
    const app = launch();
    for (const answer of ['no network', { status }, { body: { ok: true, balance: 9 } }] as const) {
      app.gateway.answer(SPEND, answer);
      await app.spendOnSku('king', 'continue');
    }
    expect(new Set(app.keysSent()).size).toBe(1);
  },
);

test('an item that nobody heard of goes to the next who asks, without another charge', async () => {
  const first = launch();
  first.gateway.answer(SPEND, { body: { ok: true, balance: 70 } });
  await first.spendOnSku('king', 'continue', false);
  // Nor has anybody when the app is killed before the wallet is there.
  first.gateway.answer(WALLET, 'no answer');
  void first.spendOnSku('king', 'continue');
  await jest.advanceTimersByTimeAsync(0);
  const again = launch({ kept: new Map(first.stored) });
  again.gateway.answer(SPEND, { body: { ok: true, balance: 70 } });
  await again.spendOnSku('king', 'continue');
  expect(new Set([...first.keysSent(), ...again.keysSent()]).size).toBe(1);
});

test('each account keeps its unanswered spend, and takes over the one of the guest before it', async () => {
  const app = launch();
  app.gateway.answer(SPEND, 'no network');
  const spendAs = async (userId: string, identity?: string) => {
    await app.session.enterSession({ token: `${userId} ${identity}`, userId, identity });
    await app.spendOnSku('king', 'continue');
  };
  await spendAs('phone:1');
  await spendAs('phone:2');
  await spendAs('phone:1');
  const [first, second, third] = app.keysSent();
  expect([first === second, first === third]).toEqual([false, true]);

  const next = launch({ token: '' });
  next.gateway.answer(SPEND, 'no network');
  await next.session.enterSession({ token: 'g', identity: 'guest:1' });
  await next.spendOnSku('king', 'continue');
  await next.session.enterSession({ token: 'a', userId: 'phone:1' });
  await next.spendOnSku('king', 'continue');
  expect(new Set(next.keysSent()).size).toBe(1);
});

test('who comes back named after a session in which nobody could name them pays once', async () => {
  const app = launch({ token: '' });
  app.gateway.answer('/dovex/auth/introspect', { status: 503 });
  app.gateway.answer(SPEND, 'no network');
  await app.session.enterSession({ token: 'a' });
  await app.spendOnSku('king', 'continue');
  await app.session.enterSession({ token: 'again', userId: 'phone:1' });
  await app.spendOnSku('king', 'continue');
  const [first, again] = app.keysSent();
  expect([first, again]).toEqual([expect.any(String), first]);
});

test("an earlier guest's unanswered spend waits for that guest, whoever signs in meanwhile", async () => {
  const app = launch({ token: '' });
  app.gateway.answer(SPEND, 'no network');
  const guest = { token: 'g', identity: 'guest:1' };
  await app.session.enterSession(guest);
  await app.spendOnSku('king', 'continue');
  await app.session.clearSessionToken();
  await app.session.enterSession({ token: 'a', userId: 'phone:1' });
  await app.spendOnSku('king', 'continue');
  await app.session.clearSessionToken();
  await app.session.enterSession(guest);
  await app.spendOnSku('king', 'continue');
  const [first, other, again] = app.keysSent();
  expect([again === first, other === first]).toEqual([true, false]);
});

test('a guest whose session has ended buys with the next one', async () => {
  const app = launch({ token: '' });
  await app.session.enterSession({ token: 'old', identity: 'guest:1', userId: 'guest:1' });
  app.gateway.answer('/dovex/auth/introspect', { body: { user_id: 'guest:1' } });
  app.gateway.answer('/dovex/auth/guest', { body: { token: 'new', identity: 'guest:1' } });
  app.gateway.answer(SPEND, ({ headers }) =>
    headers.authorization === 'Bearer new' ? { body: { ok: true, balance: 7 } } : { status: 401 },
  );
  expect(await app.spendOnSku('king', 'continue')).toMatchObject({ ok: true, balance: 7 });
});

test('a guest whom the gateway names late pays once, be it as a guest or with an account', async () => {
  for (const next of [
    { token: 'g', identity: 'guest:1' },
    { token: 'a', userId: 'phone:1' },
  ]) {
    const app = launch({ token: '' });
    app.gateway.answer('/dovex/auth/introspect', { status: 503 });
    app.gateway.answer(SPEND, 'no network');
    await app.session.enterSession({ token: 'g', identity: 'guest:unknown' });
    await app.spendOnSku('king', 'continue');
    await app.session.enterSession(next);
    await app.spendOnSku('king', 'continue');
    const [first, again] = app.keysSent();
    expect([first, again]).toEqual([expect.any(String), first]);
  }
});

test('whom the gateway can not name pays all the same, unless it may be for the second time', async () => {
  const first = launch();
  first.gateway.answer(SPEND, 'no network');
  await first.spendOnSku('king', 'continue');

  const app = launch({ kept: new Map(first.stored) });
  await app.session.enterSession({ token: 'a' });
  app.gateway.answer('/dovex/auth/introspect', { status: 503 });
  app.gateway.answer(SPEND, { body: { ok: true, balance: 7 } });
  expect(await app.spendOnSku('king', 'booster')).toMatchObject({ ok: true, balance: 7 });
  expect(await app.spendOnSku('king', 'continue')).toMatchObject({ ok: false, reason: 'offline' });
});

test('with full storage only a spend whose key is kept is sent, and games hear the new balance', async () => {
  const app = launch();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  app.gateway.answer(SPEND, 'no network');
  await app.spendOnSku('king', 'continue');
  app.stored.set = () => {
    throw new Error('disk full');
  };
  app.gateway.answer(SPEND, { body: { ok: true, balance: 9 } });
  for (let time = 0; time < 2; time += 1) {
    expect(await app.spendOnSku('king', 'booster')).toMatchObject({ ok: false, reason: 'storage' });
  }
  expect(await app.spendOnSku('king', 'continue')).toMatchObject({ ok: true });
  const [first, repeated, ...others] = app.keysSent();
  expect([repeated, others]).toEqual([first, []]);
  expect(app.walletSnapshot()).toMatchObject({ gems: 9, inv: { continue: 1 } });
});

test('what was charged is known at the next start, and what is damaged or long ago is not', async () => {
  const first = launch();
  const charge = async (price_gems: unknown, sku: string) => {
    first.gateway.answer(SPEND, { body: { ok: true, balance: 70, price_gems } });
    await first.spendOnSku('king', sku, false);
  };
  await charge(50, 'crown');
  for (let item = 0; item < 299; item += 1) await charge(item, `hat${item}`);
  await charge(25, 'crown');
  await charge(7, 'sword');
  for (const broken of [-1, 0.5, '5', null]) await charge(broken, 'shield');
  const again = launch({ kept: new Map(first.stored) });
  const prices = [
    ['king', 'crown'],
    ['king', 'sword'],
    ['king', 'hat0'],
    ['king', 'shield'],
    ['snake', 'crown'],
  ] as const;
  expect(prices.map(([lane, sku]) => again.chargedPrice(lane, sku))).toEqual([
    25,
    7,
    ...Array(3).fill(undefined),
  ]);
  const damaged = new Map([[STORED_PRICES, '{"king/crown":"25","king/sword":-7}']]);
  const third = launch({ kept: damaged });
  expect(prices.map(([lane, sku]) => third.chargedPrice(lane, sku))).toEqual(
    Array(5).fill(undefined),
  );
});

test('after a repeated spend the wallet is asked for, whose first answer may be old', async () => {
  const app = launch();
  app.gateway.answer(SPEND, 'no network');
  await app.spendOnSku('king', 'continue');
  app.gateway.answer(SPEND, { body: { ok: true, balance: 70, entitlements: [item('continue')] } });
  const owned = [item('continue'), item('booster')];
  app.gateway.answer(WALLET, { body: { balance: 40, entitlements: owned } });
  expect(await app.spendOnSku('king', 'continue')).toMatchObject({ ok: true, balance: 40 });
  expect(app.walletSnapshot()).toMatchObject({ gems: 40, inv: { continue: 1, booster: 1 } });
});

test('all who ask for the same wallet at one time share one answer', async () => {
  const app = launch();
  app.gateway.answer(WALLET, { body: { balance: 5 } });
  const ask = () => Promise.all(Array.from({ length: 300 }, () => app.refreshWallet('king')));
  expect(new Set(await ask()).size).toBe(1);
  await Promise.all([app.refreshWallet('king'), app.refreshWallet('snake')]);
  expect(app.gateway.requestsTo(WALLET)).toHaveLength(3);
});

test('signed out, nothing is sent', async () => {
  const app = launch({ token: ' ' });
  expect(await app.spendOnSku('king', 'continue')).toMatchObject({ reason: 'offline' });
  expect(await app.refreshWalletBalance()).toMatchObject({ reason: 'signed_out' });
  expect(app.gateway.requestsTo('/')).toEqual([]);
});

test('a stored key that the gateway would refuse is replaced', () => {
  for (const key of ['short77', 'with a space', 5]) {
    const app = launch({ kept: new Map([[STORED_KEYS, JSON.stringify({ 'king/booster': key })]]) });
    expect(app.spendIdempotencyKey('king', 'booster', 'phone:1')).toMatch(/^rn:/);
  }
});
