/*
 * Checks the gems pill against a fake gateway, with the real session store and wallet upkeep in
 * between. A test signs in, shows the pill, and changes what the wallet route answers; sending the
 * app to the background and back makes the wallet be asked again. The label then tells which
 * balance is held, and the mocked openRoute tells where a press leads. Installers and session are
 * shared between tests, so they are set up and taken down around each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { GENERATED_ENV } from '@/data/build/env';
import { installWalletUpkeep } from '@/data/gems/walletUpkeep';
import { installFakeGateway, type FakeAnswer } from '@/data/http/fakeGateway';
import {
  clearSessionToken,
  correctIdentity,
  persistSessionToken,
} from '@/data/session/sessionStore';
import { noteDataPlaneStatus } from '@/data/session/sessionRejected';
import { installAppLifecycle } from '@/data/signals/appLifecycle';
import { kvClearAll } from '@/data/storage/kv';
import { setFakeAppState } from '@/platform/fakes/appState';

import { GemsBalancePill } from './GemsBalancePill';

const mockOpenRoute = jest.fn();
// Jest hoists this call above the imports and lets its factory refer to outer variables only if
// their names begin with mock. The variable is read when the hook is called, by which time it is
// set.
jest.mock('@/screens/openRoute', () => ({ useOpenRoute: () => mockOpenRoute }));

const WALLET = '/dovex/gems/wallet';
let gateway: ReturnType<typeof installFakeGateway>;
let uninstalls: (() => void)[];

beforeEach(async () => {
  kvClearAll();
  gateway = installFakeGateway();
  mockOpenRoute.mockReset();
  correctIdentity();
  await clearSessionToken();
  // The fake gateway is in place and the old token cleared before the upkeep starts, so what the
  // upkeep asks for meets the fake and not a leftover session.
  uninstalls = [installAppLifecycle(), installWalletUpkeep()];
});
afterEach(() => {
  uninstalls.forEach((uninstall) => uninstall());
  // One test sets a region on this shared object, which restoreAllMocks would not put back.
  Object.assign(GENERATED_ENV, { region: '' });
  jest.restoreAllMocks();
});

const comeBack = () =>
  act(async () => {
    setFakeAppState('background');
    setFakeAppState('active');
  });
const signIn = (token: string) => act(() => persistSessionToken(token));
const showPill = () => render(<GemsBalancePill source="pill" />);
const press = () => fireEvent.press(screen.getByTestId('arcade-gems-pill'));

test('a guest is invited to sign in', async () => {
  correctIdentity('guest:1');
  await signIn('guest-token');
  await showPill();
  expect(screen.getByText('◆ Sign in for 200')).toBeTruthy();
  await press();
  expect(mockOpenRoute).toHaveBeenCalledWith('ArcadeSignIn');
  // A guest has a token too, yet no wallet request may go out for one.
  expect(gateway.requestsTo(WALLET)).toHaveLength(0);
});

test('an account sees its balance once it is known, and each moment asks only once', async () => {
  let send: (answer: FakeAnswer) => void = () => {};
  // The answer is held back until send is called, which keeps the first request open while the
  // pill appears and the app returns.
  gateway.answer(WALLET, () => new Promise<FakeAnswer>((resolve) => (send = resolve)));
  await signIn('t');
  await showPill();
  await comeBack();
  expect(gateway.requestsTo(WALLET)).toHaveLength(1);
  expect(screen.getByText('◆ — +')).toBeTruthy();
  // Set before the held answer is released, so a later request would be answered at once instead
  // of hanging on a new promise.
  gateway.answer(WALLET, { body: { balance: 250 } });
  await act(async () => send({ body: { balance: 250 } }));
  expect(screen.getByText('◆ 250 +')).toBeTruthy();
  expect(screen.getByTestId('arcade-gems-pill')).toHaveAccessibleName('Gems balance 250');
  await press();
  expect(mockOpenRoute).toHaveBeenCalledWith('ArcadeGemsStore', { source: 'pill' });

  gateway.answer(WALLET, { body: { balance: 300 } });
  await comeBack();
  expect(screen.getByText('◆ 300 +')).toBeTruthy();
});

test.each([401, 403])(
  'a session refused with %d counts as none until its wallet opens',
  async (status) => {
    gateway.answer(WALLET, { status });
    await signIn('a');
    await showPill();
    // That everything else goes on answering changes nothing.
    await act(async () => noteDataPlaneStatus(200));
    await comeBack();
    expect(screen.getByText('◆ Sign in for 200')).toBeTruthy();
    await press();
    expect(mockOpenRoute).toHaveBeenCalledWith('ArcadeSignIn');
    gateway.answer(WALLET, { body: { balance: 7 } });
    await comeBack();
    expect(screen.getByText('◆ 7 +')).toBeTruthy();
  },
);

test('a refusal that comes after a new sign-in is not held against it', async () => {
  let send: (answer: FakeAnswer) => void = () => {};
  gateway.answer(WALLET, () => new Promise<FakeAnswer>((resolve) => (send = resolve)));
  await signIn('a');
  await showPill();
  // Keeps the resolver of the first session's request, so it can be refused after the second
  // session has its balance.
  const refuseFirst = send;
  gateway.answer(WALLET, { body: { balance: 7 } });
  await signIn('b');
  await act(async () => refuseFirst({ status: 403 }));
  expect(screen.getByText('◆ 7 +')).toBeTruthy();
});

test('whoever signs in never sees the balance of the one before', async () => {
  gateway.answer(WALLET, { body: { balance: 7777 } });
  await signIn('a');
  await showPill();
  expect(screen.getByText('◆ 7777 +')).toBeTruthy();
  await act(() => clearSessionToken());
  // With the wallet failing, the second account has no balance of its own, so a kept 7777 would
  // show here in place of the dash.
  gateway.answer(WALLET, { status: 500 });
  await signIn('b');
  expect(screen.getByText('◆ — +')).toBeTruthy();
  gateway.answer(WALLET, { body: { balance: 200 } });
  await comeBack();
  expect(screen.getByText('◆ 200 +')).toBeTruthy();
});

test('where no gems are sold the balance leads nowhere', async () => {
  Object.assign(GENERATED_ENV, { region: 'cn' });
  gateway.answer(WALLET, { body: { balance: 7 } });
  await signIn('t');
  await showPill();
  // No plus sign follows the balance, and the press below must open nothing.
  expect(screen.getByText('◆ 7')).toBeTruthy();
  await press();
  expect(mockOpenRoute).not.toHaveBeenCalled();
});
