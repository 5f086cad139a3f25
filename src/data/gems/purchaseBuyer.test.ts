import { fakeAccountLaunch } from '@/data/signIn/fakeAccountLaunch';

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
