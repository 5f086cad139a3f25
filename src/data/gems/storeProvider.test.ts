import { fakeAccountLaunch } from '@/data/signIn/fakeAccountLaunch';
import type { FakeAnswer } from '@/data/http/fakeGateway';
import { makeFakeStore } from '@/platform/fakes/store';

const VERIFY = '/dovex/gems/store/verify';
const INTENT = '/dovex/billing/purchase-intents';
const PACK = 'vzk_gems_500';
const bought = { productId: PACK, purchaseToken: 'paid-1' };
const CREDITED = { body: { ok: true, gems: 500 } };

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** A start of the app, beside a store that may hold purchases of an earlier one. */
function launch({ token = 'tok', store = makeFakeStore() } = {}) {
  const app = fakeAccountLaunch({ token });
  const load = jest.requireActual;
  load<typeof import('@/platform/fakes/store')>('@/platform/fakes/store').fakeStore.client =
    store.client;
  const provider = load<typeof import('./storeProvider')>('./storeProvider').gemsStoreProvider();
  const replay = load<typeof import('./gemsStoreReplay')>('./gemsStoreReplay');
  const feed = load<typeof import('./purchaseFeed')>('./purchaseFeed');
  const lifecycle = load<typeof import('@/data/signals/appLifecycle')>(
    '@/data/signals/appLifecycle',
  );
  const appState = load<typeof import('@/platform/fakes/appState')>('@/platform/fakes/appState');
  const steps: string[] = [];
  feed.subscribePurchaseSuccess(() => steps.push('success'));
  store.client.request.mockImplementation(async () => void steps.push('request'));
  store.client.finish.mockImplementation(async (purchaseToken, isConsumable) => {
    steps.push(isConsumable ? 'consume' : 'finish');
    store.held.delete(purchaseToken);
  });
  const note = (step: string, answer: FakeAnswer) => () => {
    steps.push(step);
    return answer;
  };
  app.gateway.answer(INTENT, note('intent', { status: 503 }));
  const verdict = (answer: FakeAnswer) => app.gateway.answer(VERIFY, note('verify', answer));
  verdict(CREDITED);
  app.gateway.answer('/dovex/auth/introspect', { body: { user_id: 'phone:1' } });
  app.gateway.answer('/dovex/gems/wallet', { body: { balance: 700 } });

  const leave = () => appState.setFakeAppState('background');
  function comeBack(): void {
    leave();
    appState.setFakeAppState('active');
  }
  return { ...app, store, provider, steps, verdict, lifecycle, leave, comeBack, ...replay };
}

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/** What a purchase has come to by now. */
function watch<T>(pending: Promise<T>) {
  const seen: { outcome?: T } = {};
  void pending.then((outcome) => (seen.outcome = outcome));
  return seen;
}

test('a pack is paid, credited, finished and told, in this order', async () => {
  const { provider, store, steps, gateway } = launch();
  gateway.answer(INTENT, ({ body }) => {
    const { intent_id: id } = body as { intent_id: string };
    steps.push('intent');
    const answer = { ok: true, stage: 'purchase_requested', state: 'prepared' };
    return { body: { ...answer, intent_id: id, provider_account_id: id } };
  });
  const purchase = watch(provider.purchase(PACK));
  await pass(1);
  expect(store.client.request).toHaveBeenCalledWith(
    expect.objectContaining({ productId: PACK, type: 'in-app', accountId: 'phone:1' }),
  );
  expect(purchase.outcome).toBeUndefined();
  store.sell(bought);
  await pass(0);
  expect(purchase.outcome).toEqual({ kind: 'ok', productId: PACK });
  expect(steps).toEqual(['intent', 'request', 'verify', 'consume', 'success']);
  const [intent] = gateway.requestsTo(INTENT);
  expect(gateway.requestsTo(VERIFY)[0]?.body).toEqual({
    channel: 'google',
    productId: PACK,
    purchaseToken: 'paid-1',
    purchase_flow_id: (intent?.body as { intent_id: string }).intent_id,
  });
  expect(store.listeners()).toBe(0);
  expect(jest.getTimerCount()).toBe(0);
});

test.each<[string, (store: ReturnType<typeof makeFakeStore>) => void, string, number]>([
  ['cancelled by the user', (store) => store.fail('user-cancelled'), 'cancelled', 0],
  ['impossible in the store', (store) => store.fail('item-unavailable'), 'item-unavailable', 0],
  ['failed in the store', (store) => store.fail('network-error'), 'network-error', 75],
  ['failed without a word', (store) => store.fail(''), 'unknown', 75],
  ['never answered', () => {}, 'processing_timeout', 75],
  ['still to be paid', (store) => store.sell({ ...bought, isPending: true }), 'verify_pending', 0],
])('a purchase %s', async (_name, happen, reason, afterSeconds) => {
  const { provider, store, steps } = launch();
  const purchase = watch(provider.purchase(PACK));
  await pass(0);
  happen(store);
  if (afterSeconds > 0) {
    await pass(afterSeconds - 1);
    expect(purchase.outcome).toBeUndefined();
  }
  await pass(1);
  expect(purchase.outcome).toEqual({ kind: 'failed', reason });
  expect(steps).toEqual(['intent', 'request']);
  expect(store.listeners()).toBe(0);
});

test('nothing is sold once the session is another than at the press', async () => {
  const { provider, store, session, gateway } = launch();
  let answer: (answer: FakeAnswer) => void = () => {};
  gateway.answer(INTENT, () => new Promise((resolve) => (answer = resolve)));
  const purchase = watch(provider.purchase(PACK));
  await pass(0);
  void session.enterSession({ token: 'another' });
  answer({ status: 503 });
  await pass(0);
  expect(purchase.outcome).toEqual({ kind: 'failed', reason: 'cancelled' });
  expect(store.client.request).not.toHaveBeenCalled();
});

test('whose session turns out to have ended while the order is prepared is sold nothing', async () => {
  const { provider, store, session, gateway } = launch();
  await session.enterSession({ token: 'unnamed' });
  gateway.answer('/dovex/auth/introspect', { status: 401 });
  expect(await provider.purchase(PACK)).toEqual({ kind: 'failed', reason: 'signed_out' });
  expect(store.client.request).not.toHaveBeenCalled();
});

test('a guest whose purchase could not be told from others later is sold nothing', async () => {
  const { provider, store, session, stored } = launch();
  await session.enterSession({ token: 'guest', identity: 'guest:1' });
  jest.spyOn(stored, 'set').mockImplementation(() => {
    throw new Error('disk full');
  });
  expect(await provider.purchase(PACK)).toEqual({ kind: 'failed', reason: 'unknown' });
  expect(store.client.request).not.toHaveBeenCalled();
});

test('a request that the store refuses ends the purchase, and another can begin', async () => {
  const { provider, store } = launch();
  const { request } = store.client;
  request.mockRejectedValueOnce(new Error('no window to show it in'));
  expect(await provider.purchase(PACK)).toEqual({ kind: 'failed', reason: 'unknown' });
  request.mockRejectedValueOnce(Object.assign(new Error('x'), { code: 'user-cancelled' }));
  expect(await provider.purchase(PACK)).toEqual({ kind: 'failed', reason: 'cancelled' });
});

test('a purchase that comes after an error counts, however long its check takes', async () => {
  const { provider, store, steps, gateway } = launch();
  const purchase = watch(provider.purchase(PACK));
  await pass(60);
  store.fail('network-error');
  let answer: (answer: FakeAnswer) => void = () => {};
  gateway.answer(VERIFY, () => new Promise((resolve) => (answer = resolve)));
  await pass(5);
  store.sell(bought);
  await pass(14);
  expect(purchase.outcome).toBeUndefined();
  answer(CREDITED);
  await pass(0);
  expect(purchase.outcome).toEqual({ kind: 'ok', productId: PACK });
  expect(steps).toEqual(['intent', 'request', 'consume', 'success']);
});

test.each(['before', 'after'])(
  "minutes in the store's own dialog cost nothing, and what it sold %s the return is checked once",
  async (moment) => {
    const { provider, store, steps, lifecycle, leave, comeBack, ...app } = launch();
    lifecycle.installAppLifecycle();
    app.installGemsStoreReplay();
    const purchase = watch(provider.purchase(PACK));
    await pass(1);
    leave();
    await pass(600);
    expect(purchase.outcome).toBeUndefined();
    if (moment === 'before') store.sell(bought);
    else store.hold(bought);
    comeBack();
    await pass(0);
    if (moment === 'after') store.sell(bought);
    await pass(0);
    expect(purchase.outcome).toEqual({ kind: 'ok', productId: PACK });
    expect(steps).toEqual(['intent', 'request', 'verify', 'consume', 'success']);
  },
);

test('one purchase at a time', async () => {
  const { provider, store } = launch();
  const first = watch(provider.purchase(PACK));
  const reason = 'purchase_in_progress';
  expect(await provider.purchase(PACK)).toEqual({ kind: 'failed', reason });
  await pass(0);
  store.sell(bought);
  await pass(0);
  expect(first.outcome).toEqual({ kind: 'ok', productId: PACK });
  expect(store.client.request).toHaveBeenCalledTimes(1);
});

test('what was credited but not closed is closed by the next purchase, which sells anew', async () => {
  const { provider, store, steps } = launch();
  store.client.finish.mockRejectedValueOnce(new Error('no store'));
  void provider.purchase(PACK);
  await pass(0);
  store.sell(bought);
  await pass(0);
  expect(store.held.size).toBe(1);
  const second = watch(provider.purchase(PACK));
  await pass(0);
  expect(store.held.size).toBe(0);
  store.sell({ ...bought, purchaseToken: 'paid-2' });
  await pass(0);
  expect(second.outcome).toEqual({ kind: 'ok', productId: PACK });
  expect(steps.filter((step) => step === 'success')).toHaveLength(2);
});

test('what the store calls owned is found and credited', async () => {
  const { provider, store } = launch();
  const purchase = watch(provider.purchase(PACK));
  await pass(0);
  store.hold(bought);
  store.fail('already-owned');
  await pass(0);
  expect(purchase.outcome).toEqual({ kind: 'ok', productId: PACK });
});

test('what is still to be paid can be paid in the store, which may also refuse', async () => {
  const { provider, store, steps } = launch();
  store.hold({ ...bought, isPending: true });
  const refused = watch(provider.purchase(PACK));
  await pass(0);
  store.fail('already-owned');
  await pass(0);
  expect(refused.outcome).toEqual({ kind: 'failed', reason: 'pending_unresolved' });
  const paid = watch(provider.purchase(PACK));
  await pass(0);
  store.sell(bought);
  await pass(0);
  expect(paid.outcome).toEqual({ kind: 'ok', productId: PACK });
  expect(steps.filter((step) => step === 'request')).toHaveLength(2);
});

test('what is unfinished is credited by the next purchase of the pack, and nothing is sold', async () => {
  const { provider, store, verdict } = launch();
  verdict({ status: 503 });
  const first = watch(provider.purchase(PACK));
  await pass(0);
  store.sell(bought);
  await pass(0);
  expect(first.outcome).toEqual({ kind: 'failed', reason: 'service' });
  expect(store.held.size).toBe(1);

  verdict({ status: 409 });
  const reason = 'pending_unresolved';
  expect(await provider.purchase(PACK)).toEqual({ kind: 'failed', reason });
  verdict({ status: 401 });
  const rejected = { kind: 'failed', reason: 'verify_rejected' };
  expect(await provider.purchase(PACK)).toEqual(rejected);
  verdict(CREDITED);
  expect(await provider.purchase(PACK)).toEqual({ kind: 'ok', productId: PACK });
  expect(store.held.size).toBe(0);
  expect(store.client.request).toHaveBeenCalledTimes(1);
});

test.each<[FakeAnswer, number]>([
  [{ status: 500 }, 4],
  [{ status: 401, headers: { 'x-gems-verify-reason': 'UPSTREAM ' } }, 4],
  [{ status: 401 }, 1],
  [{ status: 409 }, 1],
  ['no network', 4],
])('at the start, a purchase that is answered %j is tried %i times', async (answer, times) => {
  const { store, gateway, verdict, installGemsStoreReplay } = launch();
  store.hold(bought);
  verdict(answer);
  installGemsStoreReplay();
  await pass(0);
  const tries = () => gateway.requestsTo(VERIFY).length;
  expect(tries()).toBe(1);
  const counts: number[] = [];
  for (const seconds of [29, 1, 59, 1, 119, 1, 3600]) {
    await pass(seconds);
    counts.push(tries());
  }
  expect(counts).toEqual([1, 2, 2, 3, 3, 4, 4].map((count) => Math.min(count, times)));
  expect(store.held.size).toBe(1);
});

test('what the store reports late is credited, but not what a purchase waits for', async () => {
  const { provider, store, gateway, installGemsStoreReplay, steps } = launch();
  installGemsStoreReplay();
  store.sell(bought);
  store.sell(bought);
  await pass(0);
  expect(steps).toEqual(['verify', 'consume', 'success']);
  expect(gateway.requestsTo('/dovex/gems/wallet')).toHaveLength(1);

  void provider.purchase(PACK);
  await pass(0);
  store.sell({ productId: PACK, purchaseToken: 'paid-2' });
  await pass(0);
  expect(gateway.requestsTo(VERIFY)).toHaveLength(2);
});

test('what the store reports while the next purchase still looks for leftovers is credited', async () => {
  const { provider, store, installGemsStoreReplay, steps } = launch();
  installGemsStoreReplay();
  await pass(0);
  let list: (purchases: never[]) => void = () => {};
  store.client.unfinishedPurchases.mockReturnValueOnce(new Promise((resolve) => (list = resolve)));
  void provider.purchase(PACK);
  await pass(0);
  store.sell(bought);
  list([]);
  await pass(0);
  expect(steps).toEqual(expect.arrayContaining(['verify', 'consume', 'success']));
});

test('a balance that was read before the purchase is read again', async () => {
  const { store, gateway, installGemsStoreReplay } = launch();
  const wallet = jest.requireActual<typeof import('./wallet')>('./wallet');
  let settle: (answer: FakeAnswer) => void = () => {};
  gateway.answer('/dovex/gems/wallet', () => new Promise((resolve) => (settle = resolve)));
  const reading = wallet.refreshWalletBalance();
  installGemsStoreReplay();
  store.sell(bought);
  await pass(0);
  const answerBefore = settle;
  gateway.answer('/dovex/gems/wallet', { body: { balance: 700 } });
  answerBefore({ body: { balance: 200 } });
  expect(await reading).toMatchObject({ wallet: { gems: 700 } });
});

test('a purchase refused to a guest is credited to the account that signs in meanwhile', async () => {
  const { store, session, gateway, installGemsStoreReplay, steps } = launch({ token: '' });
  installGemsStoreReplay();
  await pass(0);
  store.hold(bought);
  let refuse: (answer: FakeAnswer) => void = () => {};
  gateway.answer(VERIFY, () => new Promise((resolve) => (refuse = resolve)));
  void session.enterSession({ token: 'guest' });
  await pass(0);
  const refuseGuest = refuse;
  gateway.answer(VERIFY, CREDITED);
  void session.enterSession({ token: 'account' });
  await pass(0);
  refuseGuest({ status: 403, body: { error: 'account_identity_required' } });
  await pass(0);
  expect(steps).toEqual(['consume', 'success']);
});

test.each(['is checked', 'is paid'])(
  'until it %s, a purchase waits for its buyer, and nobody else can order the same',
  async (event) => {
    const { provider, store, session, gateway, verdict, steps, installGemsStoreReplay } = launch();
    installGemsStoreReplay();
    await session.enterSession({ token: 'ada', userId: 'phone:ada' });
    verdict({ status: 503 });
    void provider.purchase(PACK);
    await pass(0);
    const [{ accountId } = {}] = store.client.request.mock.lastCall ?? [];
    store.sell({ ...bought, accountId, isPending: event === 'is paid' });
    await pass(0);
    await session.clearSessionToken();
    verdict(CREDITED);
    steps.length = 0;

    gateway.answer('/dovex/auth/introspect', { body: { user_id: 'phone:bob' } });
    await session.enterSession({ token: 'bob' });
    store.sell({ ...bought, accountId });
    await pass(600);
    const reason = 'other_buyer';
    expect(await provider.purchase(PACK)).toEqual({ kind: 'failed', reason });
    expect(steps).toEqual([]);
    const another = watch(provider.purchase('vzk_gems_100'));
    await pass(0);
    store.sell({ productId: 'vzk_gems_100', purchaseToken: 'paid-2', accountId: 'phone:bob' });
    await pass(0);
    expect(another.outcome).toMatchObject({ kind: 'ok' });
    expect([...store.held.keys()]).toEqual(['paid-1']);

    await session.enterSession({ token: 'ada again', userId: 'phone:ada' });
    await pass(0);
    expect(store.held.size).toBe(0);
  },
);

test('what a guest has paid for follows them into their account, also when the next guest pays', async () => {
  const { provider, store, session, gateway, verdict, installGemsStoreReplay } = launch();
  installGemsStoreReplay();
  verdict({ status: 503 });
  const buyAsGuest = async (productId: string) => {
    await session.enterSession({ token: `guest ${productId}`, identity: 'guest:1' });
    void provider.purchase(productId);
    await pass(0);
    const [{ accountId } = {}] = store.client.request.mock.lastCall ?? [];
    store.sell({ productId, purchaseToken: productId, accountId });
    await pass(600);
  };
  const packs = ['vzk_gems_100', 'vzk_gems_500', 'vzk_gems_1000'];
  for (const pack of packs) {
    await buyAsGuest(pack);
    await session.enterSession({ token: pack, userId: `phone:${pack}` });
    await pass(600);
    await session.clearSessionToken();
  }
  expect([...store.held.keys()]).toEqual(packs);
  verdict(CREDITED);
  for (const pack of packs) {
    const before = gateway.requestsTo(VERIFY).length;
    await session.enterSession({ token: `${pack} again`, userId: `phone:${pack}` });
    await pass(600);
    const checked = gateway.requestsTo(VERIFY).slice(before);
    expect(checked.map(({ body }) => body)).toEqual([expect.objectContaining({ productId: pack })]);
  }
  expect(store.held.size).toBe(0);
});

test('a player without an account signs in for what was paid for, and gets it there', async () => {
  const { provider, store, session, verdict, installGemsStoreReplay } = launch();
  installGemsStoreReplay();
  const play = () => session.enterSession({ token: `play ${store.held.size}`, identity: 'pgs:1' });
  const ordered: unknown[] = [];
  for (const friend of ['phone:ada', 'phone:bob']) {
    await play();
    verdict({ status: 403, body: { error: 'account_identity_required' } });
    const purchase = watch(provider.purchase(PACK));
    await pass(0);
    const [{ accountId } = {}] = store.client.request.mock.lastCall ?? [];
    ordered.push(accountId);
    store.sell({ productId: PACK, purchaseToken: friend, accountId });
    await pass(0);
    const reason = 'signin_required';
    expect(purchase.outcome).toEqual({ kind: 'failed', reason });
    expect(await provider.purchase('vzk_gems_100')).toEqual({ kind: 'failed', reason });
    verdict(CREDITED);
    await session.enterSession({ token: friend, userId: friend });
    await pass(0);
    expect(store.held.size).toBe(0);
    await session.clearSessionToken();
  }
  expect(ordered).toEqual(['pgs:1', expect.stringMatching(/^rn:/)]);
});

test('who has paid before the gateway could name them gets it when they sign in again, and nobody else', async () => {
  const { provider, store, session, gateway, verdict, installGemsStoreReplay } = launch();
  const { verifySmsCode } =
    jest.requireActual<typeof import('@/data/signIn/loginApi')>('@/data/signIn/loginApi');
  installGemsStoreReplay();
  const signIn = async (phone: string, name: FakeAnswer) => {
    gateway.answer('/dovex/auth/introspect', name);
    gateway.answer('/dovex/auth/sms/verify', { body: { token: `${phone} ${Date.now()}` } });
    await verifySmsCode({ phone, code: '1' });
    await pass(600);
  };
  await signIn('+1', { status: 503 });
  verdict({ status: 401, body: { error: 'unauthorized' } });
  const purchase = watch(provider.purchase(PACK));
  await pass(0);
  const [{ accountId } = {}] = store.client.request.mock.lastCall ?? [];
  store.sell({ ...bought, accountId });
  await pass(0);
  expect(purchase.outcome).toEqual({ kind: 'failed', reason: 'signin_required' });

  verdict(CREDITED);
  await signIn('+2', { body: { user_id: 'phone:bob' } });
  expect(await provider.purchase(PACK)).toEqual({ kind: 'failed', reason: 'other_buyer' });
  await session.clearSessionToken();
  await signIn('+2', { status: 503 });
  expect(store.held.size).toBe(1);
  await signIn('+1', { body: { user_id: 'phone:ada' } });
  expect(store.held.size).toBe(0);
});

test('coming back sweeps once at a time, and only with a session', async () => {
  const { store, session, lifecycle, comeBack, verdict, installGemsStoreReplay } = launch({
    token: '',
  });
  lifecycle.installAppLifecycle();
  const uninstall = installGemsStoreReplay();
  await pass(0);
  const { unfinishedPurchases } = store.client;
  unfinishedPurchases.mockClear();
  comeBack();
  await pass(0);
  expect(unfinishedPurchases).not.toHaveBeenCalled();

  store.hold(bought);
  verdict({ status: 500 });
  void session.enterSession({ token: 'tok' });
  await pass(0);
  comeBack();
  comeBack();
  await pass(0);
  expect(unfinishedPurchases).toHaveBeenCalledTimes(1);
  // What was paid for meanwhile does not wait for another return.
  store.hold({ productId: 'vzk_gems_100', purchaseToken: 'paid-2' });
  verdict(CREDITED);
  await pass(31);
  expect([unfinishedPurchases.mock.calls.length, store.held.size]).toEqual([2, 0]);

  verdict({ status: 500 });
  store.hold({ productId: PACK, purchaseToken: 'paid-3' });
  comeBack();
  comeBack();
  await pass(0);
  unfinishedPurchases.mockClear();
  uninstall();
  await pass(300);
  comeBack();
  await pass(0);
  expect(unfinishedPurchases).not.toHaveBeenCalled();
});

test('restoring tries everything, and knows what is gone', async () => {
  const { provider, store, gateway } = launch();
  const ids = [PACK, 'vzk_gems_100'];
  expect(await provider.restore(ids)).toEqual({ kind: 'none' });
  store.hold(bought);
  store.hold({ productId: 'vzk_gems_100', purchaseToken: 'paid-2' });
  store.hold({ productId: 'other', purchaseToken: 'paid-3' });
  gateway.answer(VERIFY, ({ body }) =>
    (body as { purchaseToken: string }).purchaseToken === 'paid-1' ? { status: 401 } : CREDITED,
  );
  expect(await provider.restore(ids)).toEqual({ kind: 'failed', reason: 'verify_rejected' });
  expect([...store.held.keys()]).toEqual(['paid-1', 'paid-3']);
  store.held.delete('paid-1');
  expect(await provider.restore(ids)).toEqual({ kind: 'none', revoked: true });
  expect(await provider.restore(ids)).toEqual({ kind: 'none' });
  store.hold(bought);
  gateway.answer(VERIFY, CREDITED);
  expect(await provider.restore(ids)).toEqual({ kind: 'restored', productIds: [PACK] });
  store.client.unfinishedPurchases.mockRejectedValueOnce(new Error('broken'));
  expect(await provider.restore(ids)).toEqual({ kind: 'failed', reason: 'unknown' });
});

test('a failed connection is forgotten, a good one shared', async () => {
  const { provider, store } = launch();
  const { connect } = store.client;
  store.prices.set(PACK, '4,49 $');
  connect.mockRejectedValueOnce(new Error('no store'));
  expect(await provider.purchase(PACK)).toEqual({ kind: 'failed', reason: 'store_unavailable' });
  connect.mockRejectedValueOnce(new Error('no store'));
  await expect(provider.fetchDisplayPrice(PACK, [PACK])).rejects.toThrow(
    'iap store connection unavailable',
  );
  const ids = [PACK, 'vzk_gems_100'];
  expect(await Promise.all(ids.map((id) => provider.fetchDisplayPrice(id, ids)))).toEqual([
    { productId: PACK, displayPrice: '4,49 $', currencyCode: 'USD' },
    null,
  ]);
  expect(connect).toHaveBeenCalledTimes(3);
});
