import { fakeAccountLaunch } from '@/data/signIn/fakeAccountLaunch';

const WALLET = '/dovex/gems/wallet';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('the wallet is asked for when there may be news, with the items of the game that is played', async () => {
  const app = fakeAccountLaunch();
  const load = jest.requireActual;
  const wallet = load<typeof import('./wallet')>('./wallet');
  const { setFakeAppState } = load<typeof import('@/platform/fakes/appState')>(
    '@/platform/fakes/appState',
  );
  const { signalNetworkRecovered } = load<typeof import('@/data/signals/networkRecovery')>(
    '@/data/signals/networkRecovery',
  );
  load<typeof import('@/data/signals/appLifecycle')>(
    '@/data/signals/appLifecycle',
  ).installAppLifecycle();
  const stop = load<typeof import('./walletUpkeep')>('./walletUpkeep').installWalletUpkeep();
  const settle = () => jest.advanceTimersByTimeAsync(0);
  const asked = () => app.gateway.requestsTo(WALLET).map(({ path }) => path.slice(WALLET.length));
  app.gateway.answer(WALLET, { body: { balance: 5 } });

  // A guest's gems are seen in games only.
  await app.session.enterSession({ token: 'guest', identity: 'guest:1' });
  await settle();
  expect(asked()).toEqual([]);
  await wallet.refreshWallet('king');
  setFakeAppState('background');
  setFakeAppState('active');
  await settle();
  await app.session.enterSession({ token: 'account' });
  await settle();
  expect(asked()).toEqual(['?lane=king', '?lane=king', '?lane=king']);

  signalNetworkRecovered();
  await settle();
  expect(asked()).toHaveLength(3);
  app.gateway.answer(WALLET, 'no network');
  await jest.advanceTimersByTimeAsync(61_000);
  signalNetworkRecovered();
  await settle();
  expect(wallet.readGems()).toBe(5);
  app.gateway.answer(WALLET, { body: { balance: 9 } });
  await jest.advanceTimersByTimeAsync(2000);
  expect(wallet.readGems()).toBe(9);
  stop();
});

describe('a refusal of the wallet', () => {
  function launch() {
    const app = fakeAccountLaunch();
    const load = jest.requireActual;
    jest.spyOn(console, 'info').mockImplementation(() => {});
    load<typeof import('@/data/signIn/silentSession')>(
      '@/data/signIn/silentSession',
    ).installArcadePlatformAuth();
    load<typeof import('@/data/signIn/sessionUpkeep')>(
      '@/data/signIn/sessionUpkeep',
    ).installSessionUpkeep();
    load<typeof import('./walletUpkeep')>('./walletUpkeep').installWalletUpkeep();
    load<typeof import('@/platform/fakes/playGames')>(
      '@/platform/fakes/playGames',
    ).fakePlayGames.module = { requestServerAuthCode: async () => 'code' };
    const { gemsSignedIn } = load<typeof import('./gemsAccess')>('./gemsAccess');
    const { readGems } = load<typeof import('./wallet')>('./wallet');
    /** Whether they were told to sign in at any time. */
    let wasSentAway = false;
    app.session.subscribeSession(() => (wasSentAway ||= !gemsSignedIn()));
    return { ...app, readGems, gemsSignedIn, wasSentAway: () => wasSentAway };
  }

  const refuseTimes = (times: number, status: number) => () =>
    times-- > 0 ? { status } : { body: { balance: 900 } };

  test.each([401, 403])('with %i is forgotten when the next answer is good', async (status) => {
    const app = launch();
    app.gateway.answer('/dovex/auth/introspect', { body: { user_id: 'phone:1' } });
    app.gateway.answer(WALLET, refuseTimes(1, status));
    await app.session.enterSession({ token: 'a', userId: 'phone:1' });
    await jest.advanceTimersByTimeAsync(2000);
    expect([app.gemsSignedIn(), app.readGems()]).toEqual([true, 900]);
  });

  test('brings a player a new session of their own, and only its refusal tells them to sign in', async () => {
    const app = launch();
    let sessions = 0;
    app.gateway.answer('/dovex/auth/introspect', { body: { user_id: 'pgs:1' } });
    app.gateway.answer('/dovex/auth/platform', () => ({
      body: { token: `p${(sessions += 1)}`, identity: 'pgs:1' },
    }));
    app.gateway.answer(WALLET, refuseTimes(1, 403));
    await app.session.enterSession({ token: 'p', identity: 'pgs:1' });
    await jest.advanceTimersByTimeAsync(2000);
    expect([app.now(), app.readGems(), app.wasSentAway()]).toEqual([['pgs:1', 'p1'], 900, false]);

    // One that has helped is no reason to be sent away by a stray refusal much later.
    await jest.advanceTimersByTimeAsync(3_600_000);
    const { refuseGems } = jest.requireActual<typeof import('./gemsAccess')>('./gemsAccess');
    await refuseGems('verify', 'p1');
    expect([app.now(), app.wasSentAway()]).toEqual([['pgs:1', 'p2'], false]);

    app.gateway.answer(WALLET, { status: 403 });
    await app.session.enterSession({ token: 'q', identity: 'pgs:1' });
    await jest.advanceTimersByTimeAsync(600_000);
    expect([app.gemsSignedIn(), sessions]).toEqual([false, 3]);
  });
});
