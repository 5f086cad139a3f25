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
