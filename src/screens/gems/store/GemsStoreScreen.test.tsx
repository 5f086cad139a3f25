/*
 * Drives the gem store screen through whole purchases, with a fake gateway and a fake platform
 * store in place of the real ones. The setup before each test answers the pack list and the
 * wallet, prices three packs and enters a new session; a test then changes what it needs before it
 * opens the screen. Selling is simulated by store.sell, either straight from the purchase request
 * or later by hand. The checks look at what is drawn, what is tracked and which requests were
 * made.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { GENERATED_ENV } from '@/data/build/env';
import { takeGemsReturnTo } from '@/data/gems/gemsReturnTarget';
import { emitPurchaseSuccess } from '@/data/gems/purchaseFeed';
import { installWalletUpkeep } from '@/data/gems/walletUpkeep';
import { installFakeGateway } from '@/data/http/fakeGateway';
import { noteDataPlaneStatus } from '@/data/session/sessionRejected';
import { clearSessionToken, enterSession } from '@/data/session/sessionStore';
import { noteReachability } from '@/data/signals/reachability';
import { kvClearAll } from '@/data/storage/kv';
import { fakeStore, makeFakeStore } from '@/platform/fakes/store';

import { GemsStoreScreen } from './GemsStoreScreen';

const PACKS = '/dovex/gems/store/packs';
const VERIFY = '/dovex/gems/store/verify';
const [SMALL, MIDDLE, LARGE] = ['vzk_gems_100', 'vzk_gems_500', 'vzk_gems_1000'] as const;

/**
 * Jest lifts jest.mock calls above the other code and lets their factories refer to outer
 * variables only when the names begin with "mock", so the prefix must stay.
 */
const mockTrack = jest.fn();
const mockOpenRoute = jest.fn();
const mockNavigation = { addListener: () => () => {}, goBack: jest.fn(), canGoBack: () => true };
/**
 * Read anew whenever the screen calls useRoute, so a test has to set it before open().
 */
let mockParams: object | undefined;
// The wrapper looks up mockTrack only when an event is tracked. Naming it directly in the factory
// could read the constant before it has its value.
jest.mock('@/data/telemetry/telemetry', () => ({
  track: (...event: unknown[]) => mockTrack(...event),
}));
jest.mock('@/screens/openRoute', () => ({ useOpenRoute: () => mockOpenRoute }));
jest.mock('@react-navigation/native', () => ({
  useNavigation: () => mockNavigation,
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('@/ui/swipeBack/SwipeBackHost', () => ({
  SwipeBackHost: ({ children }: { children: unknown }) => children,
}));

// The app has one provider, so one store serves all tests.
const store = makeFakeStore();
fakeStore.client = store.client;
/**
 * Not reset between tests, so each sale made through the default request carries a purchase token
 * of its own.
 */
let sold = 0;
let gateway: ReturnType<typeof installFakeGateway>;
let stopUpkeep: () => void;

beforeEach(async () => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  kvClearAll();
  gateway = installFakeGateway();
  // The packs hold 1, 2 and 3 gems in this order, which is why buying MIDDLE is expected to show
  // "+2 Gems".
  gateway.answer(PACKS, {
    body: {
      packs: [SMALL, MIDDLE, LARGE].map((productId, index) => ({ productId, gems: index + 1 })),
    },
  });
  gateway.answer('/dovex/gems/wallet', { body: { balance: 1200 } });
  for (const id of [SMALL, MIDDLE, LARGE]) store.prices.set(id, `${id} €`);
  store.held.clear();
  // Set again for each test, because one of them replaces it with a request that resolves without
  // a sale.
  store.client.request.mockImplementation(async ({ productId }) => {
    store.sell({ productId, purchaseToken: `paid ${(sold += 1)}` });
  });
  mockParams = undefined;
  // Runs before the session is entered, so the wallet upkeep is already in place when that
  // happens.
  stopUpkeep = installWalletUpkeep();
  await enterSession({ token: `session ${Math.random()}` });
});
afterEach(async () => {
  stopUpkeep();
  // The region and the reachability live outside the mocks, so restoring mocks would not undo a
  // test that changed them.
  Object.assign(GENERATED_ENV, { region: '' });
  await act(async () => void noteReachability(null));
  jest.restoreAllMocks();
});

/**
 * The empty act lets pending promises settle, so the packs and prices have been dealt with before
 * a test looks at the screen.
 */
const open = async () => {
  await render(<GemsStoreScreen />);
  await act(async () => {});
};
const price = (id: string) => screen.getByTestId(`arcade-gems-buy-${id}`);
const buy = async (id: string) => {
  await fireEvent.press(price(id));
  await act(async () => {});
};
/**
 * The sheet after a purchase can show a second capsule with the same test id, so the first one is
 * taken.
 */
const balance = () => screen.getAllByTestId('arcade-gems-balance')[0]?.props.accessibilityValue;
const tracked = (name: string) => mockTrack.mock.calls.filter(([event]) => event === name);

test('three packs, the middle one most popular; each price is asked with the whole list', async () => {
  await open();
  expect(screen.getAllByText(/€$/)).toHaveLength(3);
  expect(screen.getAllByText('Most popular')).toHaveLength(1);
  expect(balance()).toEqual({ text: '1,200' });
  expect(store.client.products.mock.calls).toEqual(
    Array.from({ length: 3 }, () => [[SMALL, MIDDLE, LARGE], 'in-app']),
  );
  // Without route parameters the source falls back to 'pill'.
  expect(tracked('gems_store_view')).toEqual([
    ['gems_store_view', { source: 'pill', channel: 'google' }],
  ]);
});

test('a pack without a price waits alone, and offline all do', async () => {
  store.prices.delete(SMALL);
  await open();
  expect(price(SMALL)).toHaveTextContent('—');
  expect([SMALL, MIDDLE].map((id) => price(id).props.accessibilityState.disabled)).toEqual([
    true,
    false,
  ]);
  // MIDDLE was enabled a moment ago, so this shows that losing the connection alone disables it.
  await act(async () => void noteReachability(false));
  expect(price(MIDDLE).props.accessibilityState.disabled).toBe(true);
  expect(screen.getByText('Offline — connect to buy')).toBeTruthy();
});

// The number is how often the pack list is requested: once when the store or the gateway lets the
// screen down, and not at all where the region has no store.
test.each<[string, () => void, number]>([
  ['the store has an error', () => store.client.products.mockRejectedValueOnce(new Error('x')), 1],
  ['the gateway has no packs', () => gateway.answer(PACKS, { body: { packs: [] } }), 1],
  ['the region has no store', () => Object.assign(GENERATED_ENV, { region: 'cn' }), 0],
])('nothing is sold when %s', async (_name, breakIt, requests) => {
  breakIt();
  await open();
  expect(screen.getByTestId('arcade-gems-unavailable')).toHaveTextContent(/^Store unavailable/);
  expect(gateway.requestsTo(PACKS)).toHaveLength(requests);
});

// A guest holds a token too, so a token alone does not count as being signed in. The header shows
// a dash although the gateway would answer 1200.
test('a guest is asked to sign in and can buy nothing', async () => {
  await enterSession({ token: 'guest', identity: 'guest:1' });
  await open();
  expect(balance()).toEqual({ text: '—' });
  await buy(MIDDLE);
  expect(store.client.request).not.toHaveBeenCalled();
  await fireEvent.press(screen.getByTestId('arcade-gems-sign-in'));
  expect(mockOpenRoute).toHaveBeenCalledWith('ArcadeSignIn');
});

// The first row names 'game' as its source but is tracked as 'sheet', because a return target
// overrides the source. The second has no target, so it keeps 'account', stays in the store and
// leaves nothing to take up.
test.each([
  ['the spend sheet', 'game', { game: 'king', sku: 'booster' }, 'sheet'],
  ['the account', 'account', undefined, 'account'],
])('a purchase after coming from %s', async (_name, opener, returnTo, source) => {
  mockParams = { source: opener, returnTo };
  gateway.answer(VERIFY, { body: { ok: true } });
  await open();
  await buy(MIDDLE);
  expect(screen.getByText('+2 Gems')).toBeTruthy();
  expect(tracked('gems_store_view')[0]?.[1]).toMatchObject({ source });
  expect(tracked('gems_purchase_ok')[0]?.[1]).toMatchObject({ gems: 2, balance_after: 1200 });
  await fireEvent.press(screen.getByTestId('arcade-gems-bought-confirm'));
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(returnTo ? 1 : 0);
  expect(takeGemsReturnTo('king')).toEqual(returnTo ?? null);
});

test('a session that is turned away counts as none until the next', async () => {
  gateway.answer(VERIFY, { status: 401, body: { error: 'unauthorized' } });
  await open();
  await buy(MIDDLE);
  expect(screen.getByTestId('arcade-gems-hint')).toHaveTextContent(/^Sign in to finish/);
  expect(tracked('gems_purchase_fail')[0]?.[1]).toMatchObject({ reason: 'signin_required' });
  // A later successful status does not revive the refused session; the prices stay disabled until
  // enterSession brings another one.
  await act(async () => noteDataPlaneStatus(200));
  expect(screen.getByTestId('arcade-gems-sign-in')).toBeTruthy();
  expect(price(SMALL).props.accessibilityState.disabled).toBe(true);
  expect(balance()).toEqual({ text: '—' });
  await act(() => enterSession({ token: 'another' }));
  expect(price(SMALL).props.accessibilityState.disabled).toBe(false);
  // The purchase that was refused is credited to who has signed in.
  await act(async () => emitPurchaseSuccess(MIDDLE));
  expect(screen.getByTestId('arcade-gems-hint')).toHaveTextContent(/^Purchase complete/);
  expect(screen.getByText('+2 Gems')).toBeTruthy();
});

test('a purchase goes on when the screen is left, and is told and counted once', async () => {
  // Resolves without selling, which keeps the purchase open while the screen is left and entered
  // again, until store.sell delivers it further down.
  store.client.request.mockResolvedValue();
  const visit = async () => {
    const { unmount } = await render(<GemsStoreScreen />);
    await act(async () => {});
    return unmount;
  };
  const leave = await visit();
  await buy(MIDDLE);
  await leave();
  const leaveAgain = await visit();
  expect(price(MIDDLE)).toHaveTextContent('Buying…');
  // Neither press may start anything while the first purchase is open, hence the single request
  // and the single click counted below.
  await buy(MIDDLE);
  await buy(SMALL);
  gateway.answer(VERIFY, { body: { ok: true } });
  await act(async () => store.sell({ productId: MIDDLE, purchaseToken: 'slow' }));
  expect(screen.getByText('+2 Gems')).toBeTruthy();
  expect(store.client.request).toHaveBeenCalledTimes(1);
  const counted = ['gems_pack_click', 'gems_purchase_ok'].map((name) => tracked(name).length);
  expect(counted).toEqual([1, 1]);
  // On the third visit the result has already been told, so the sheet must not come back.
  await leaveAgain();
  await visit();
  expect(screen.queryByText('+2 Gems')).toBeNull();
});

// The second row does nothing on leaving, so the next player's session replaces the first without
// a sign-out between them.
test.each([
  ['after a sign-out', clearSessionToken],
  ['whose session has ended', async () => {}],
])('what one player has bought is not shown to the next, %s', async (_name, leave) => {
  await enterSession({ token: 'ada', userId: 'phone:ada' });
  gateway.answer(VERIFY, { body: { ok: true } });
  await open();
  await buy(MIDDLE);
  expect(screen.getByText('+2 Gems')).toBeTruthy();
  await act(leave);
  await act(() => enterSession({ token: 'someone else', userId: 'phone:bob' }));
  expect(screen.queryByText('+2 Gems')).toBeNull();
});
