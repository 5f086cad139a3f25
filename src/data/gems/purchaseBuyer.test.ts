import { sha256Hex16 } from '@/data/sha256';
import { fakeAccountLaunch } from '@/data/signIn/fakeAccountLaunch';
import { KV_KEYS } from '@/data/storage/kv';

afterEach(() => jest.restoreAllMocks());

function launch(kept: ReadonlyMap<string, string> = new Map()) {
  const app = fakeAccountLaunch();
  kept.forEach((text, key) => app.stored.set(key, text));
  const buyer = jest.requireActual<typeof import('./purchaseBuyer')>('./purchaseBuyer');
  const ownershipOf = (accountId?: string) =>
    buyer.ownershipOf({
      productId: 'vzk_gems_100',
      purchaseToken: 'paid-1',
      isPending: false,
      accountId,
      finish: async () => {},
    });
  return { ...app, ...buyer, ownershipOf };
}

const ADA = { token: 'ada', userId: 'phone:ada' };

test('what nobody on this phone can be told by belongs to whoever is here', async () => {
  const before = launch();
  await before.session.enterSession({ token: 'guest', identity: 'guest:1' });
  const key = await before.readBillingIdentity();

  const afterReinstall = launch();
  await afterReinstall.session.enterSession(ADA);
  const { ownershipOf } = afterReinstall;
  const ids = [undefined, key, 'guest:1', 'phone:bob'];
  expect(await Promise.all(ids.map(ownershipOf))).toEqual(['own', 'own', 'own', 'other']);
});

test('who has left before the gateway could name them leaves what they ordered to nobody else', async () => {
  const app = launch();
  app.gateway.answer('/dovex/auth/introspect', { status: 503 });
  await app.session.enterSession({ token: 'unnamed' });
  const key = await app.readBillingIdentity();
  expect(await app.ownershipOf(key)).toBe('own');
  await app.session.clearSessionToken();

  await app.session.enterSession(ADA);
  expect(await app.ownershipOf(key)).toBe('other');
  const again = launch(app.stored);
  await again.session.enterSession(ADA);
  expect(await again.ownershipOf(key)).toBe('other');
});

test('an account still marked as the guest before it orders for itself, and keeps that', async () => {
  const app = launch(
    new Map([
      [KV_KEYS.guestIdentity, 'guest:1'],
      [KV_KEYS.session, 'ada'],
      [KV_KEYS.namedUser, `${sha256Hex16('ada')} phone:ada`],
    ]),
  );
  await app.session.restoreSessionToken();
  const name = await app.readBillingIdentity();
  expect(await app.ownershipOf(name)).toBe('own');
  await app.session.clearSessionToken();
  await app.session.enterSession({ token: 'guest', identity: 'guest:1' });
  await app.session.enterSession({ token: 'bob', userId: 'phone:bob' });
  expect(await app.ownershipOf(name)).toBe('other');
});

test.each(['pgs:1', 'pgs:ab+cd/ef=='])(
  'what has gone on from player %s to an account stays there over a restart',
  async (identity) => {
    const app = launch();
    await app.session.enterSession({ token: 'play', identity });
    const name = await app.readBillingIdentity();
    app.session.noteToldOfSession({ gemsRefusedBy: 'verify' });
    await app.session.enterSession(ADA);
    const again = launch(app.stored);
    await again.session.enterSession(ADA);
    expect([name, await again.ownershipOf(name)]).toEqual([identity, 'own']);
    await again.session.enterSession({ token: 'play again', identity });
    expect(await again.ownershipOf(name)).toBe('other');
  },
);

test('what was ordered before the gateway could name anybody follows them', async () => {
  const nobodyNamed = (app: ReturnType<typeof launch>) =>
    app.gateway.answer('/dovex/auth/introspect', { status: 503 });
  const player = launch();
  nobodyNamed(player);
  await player.session.enterSession({ token: 'play', identity: 'pgs:unknown' });
  const ordered = await player.readBillingIdentity();
  // Their session is renewed, refused again, and they sign in as told.
  await player.session.enterSession({ token: 'play again', identity: 'pgs:1' });
  expect(await player.ownershipOf(ordered)).toBe('own');
  player.session.noteToldOfSession({ gemsRefusedBy: 'verify' });
  await player.session.enterSession(ADA);
  expect(await player.ownershipOf(ordered)).toBe('own');

  const markedAsGuest = launch(
    new Map([
      [KV_KEYS.guestIdentity, 'guest:1'],
      [KV_KEYS.session, 'ada'],
      [KV_KEYS.sameUsers, JSON.stringify({ [`session:${sha256Hex16('ada')}`]: 'proof:1' })],
    ]),
  );
  nobodyNamed(markedAsGuest);
  await markedAsGuest.session.restoreSessionToken();
  const name = await markedAsGuest.readBillingIdentity();
  markedAsGuest.session.recordSessionIdentity('phone:ada');
  expect(await markedAsGuest.ownershipOf(name)).toBe('own');
});

test('the same account is the same buyer, whichever way it was entered', async () => {
  const app = launch();
  const enter = async (token: string, user_id: string, account_user_id: string) => {
    app.gateway.answer('/dovex/auth/introspect', { body: { user_id, account_user_id } });
    await app.session.enterSession({ token });
    return app.readBillingIdentity();
  };
  const name = await enter('a', 'phone:ada', 'ada');
  await enter('b', 'apple:ada', 'ada');
  expect(await app.ownershipOf(name)).toBe('own');
  await enter('c', 'apple:bob', 'bob');
  expect(await app.ownershipOf(name)).toBe('other');
});

test('orders that an earlier version kept among the spends keep their buyers', async () => {
  const key = 'rn:lz0:abcdefghijklmnopqrst';
  const spends = { [key]: 'phone:bob store/purchases', 'pgs:1': 'phone:ada store/purchases' };
  const app = launch(new Map([[KV_KEYS.gemsSpendKeys, JSON.stringify(spends)]]));
  await app.session.enterSession(ADA);
  // An item of a game may be bought first, and the app be killed after that.
  const { spendIdempotencyKey } = jest.requireActual<typeof import('@/data/session/spendKeys')>(
    '@/data/session/spendKeys',
  );
  spendIdempotencyKey('king', 'crown', 'phone:ada');
  const again = launch(app.stored);
  for (const { ownershipOf } of [app, again]) {
    await again.session.enterSession(ADA);
    expect([await ownershipOf(key), await ownershipOf('pgs:1')]).toEqual(['other', 'own']);
  }
});
