/*
 * Renders the spend sheet with a default request and wallet and checks what it offers and which
 * callback a press reaches. Most cases sit in one table of overrides; the rest cover prices,
 * items, measures and another language. Everything runs on fake timers, because the button that
 * goes on works only after a pause.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { setLocale } from '@/data/locale/locale';
import { emptyWallet } from '@/data/session/walletRecord';
import type { SpendRequest } from '@/screens/arcade/game/purchases/spendBridge';

import { tileArt } from './art/spendArt';
import { fmtGems } from './fmtGems';
import { SpendSheet } from './SpendSheet';
import { SPEND_SHEET_LAYOUT, fitFont, panelGeometry } from './spendSheetLayout';

type Sheet = Partial<ComponentProps<typeof SpendSheet>>;

/**
 * Starts from the empty wallet, so only the balance and its sync state matter to a test.
 */
const wallet = (gems: number, synced = true) => ({ ...emptyWallet(), gems, synced });
/**
 * By default 50 gems are asked for, against the 120 that show() puts into the wallet.
 */
const request = (asked: Partial<SpendRequest> = {}): SpendRequest => ({
  op: 'purchase',
  sku: 'continue',
  price: 50,
  answer: () => true,
  ...asked,
});

/**
 * Hands back the mocks, so that a test can see which way a press went.
 */
async function show(sheet: Sheet) {
  const actions = {
    onClose: jest.fn(),
    onConfirm: jest.fn(),
    onTopUp: jest.fn(),
    onSignIn: jest.fn(),
  };
  // The overrides are spread last and win over every default, the mocks included.
  await render(
    <SpendSheet
      req={request()}
      wallet={wallet(120)}
      online
      busy={false}
      error={null}
      reduceMotion
      {...actions}
      {...sheet}
    />,
  );
  // Lets the time pass that useRestedThumb wants. Without it the primary button would still be
  // disabled and the presses below would do nothing.
  await act(async () => jest.advanceTimersByTime(700));
  return actions;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const NOT_ENOUGH = 'Not enough Gems';
const ONLINE = 'You need to be online to buy — balance will sync later';

// The columns are the name, the overrides, texts that must be on the screen, the primary button by
// the end of its testID (null for none), and whether pressing it calls anything. Order of
// precedence shows in the rows: without a network, 20 gems against a price of 50 still give a
// disabled confirm button, not the way to the store.
test.each<[string, Sheet, string[], 'confirm' | 'get-gems' | 'sign-in' | null, boolean]>([
  ['enough gems', {}, ['Spend 50 Gems?', 'Get Revive & continue?', '120'], 'confirm', true],
  ['unknown reachability', { online: null }, ['Confirm'], 'confirm', true],
  ['nothing to pay', { req: request({ price: 0 }), wallet: wallet(0) }, [], 'confirm', true],
  ['too few gems', { wallet: wallet(20) }, ['You need 50, you have 20'], 'get-gems', true],
  ['a refusal for too few gems', { error: 'insufficient' }, [NOT_ENOUGH], 'get-gems', true],
  ['no store', { wallet: wallet(20), storeAvailable: false }, ['Cancel'], null, false],
  ['no network', { online: false, wallet: wallet(20) }, [ONLINE], 'confirm', false],
  ['a lost answer', { error: 'offline' }, [ONLINE], 'confirm', false],
  ['no balance yet', { wallet: wallet(0, false) }, [ONLINE, '—'], 'confirm', false],
  ['a refusal', { error: 'rejected' }, ['This item is not available right now'], 'confirm', true],
  [
    'a broken service',
    { error: 'service' },
    ['Service unavailable, please try again later'],
    'confirm',
    true,
  ],
  [
    'a full storage',
    { error: 'storage' },
    ['Your storage is full. Nothing was bought or charged'],
    'confirm',
    true,
  ],
  ['a spend under way', { busy: true }, ['Buying…'], 'confirm', false],
  ['nobody signed in', { signedIn: false, wallet: wallet(0, false) }, ['—'], 'sign-in', true],
])('with %s', async (_name, sheet, texts, primary, works) => {
  const actions = await show(sheet);
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();

  // Looks for all three, so a second primary button beside the expected one fails the test as
  // well.
  const offered = ['confirm', 'get-gems', 'sign-in'].filter((name) =>
    screen.queryByTestId(`arcade-iap-${name}`),
  );
  expect(offered).toEqual(primary ? [primary] : []);
  if (primary) await fireEvent.press(screen.getByTestId(`arcade-iap-${primary}`));
  const { onConfirm, onTopUp, onSignIn } = actions;
  const action = { confirm: onConfirm, 'get-gems': onTopUp, 'sign-in': onSignIn };
  // Collects every callback that ran. A disabled button must leave the list empty, and a working
  // one must reach its own callback and no other.
  const called = Object.values(action).filter((each) => each.mock.calls.length > 0);
  expect(called).toEqual(primary && works ? [action[primary]] : []);
});

// The wallet says 120 and the price is 1, so a sentence comparing the two would contradict the
// refusal.
test('a price that the gateway has refused is not said to be within reach', async () => {
  await show({ error: 'insufficient', req: request({ price: 1 }) });
  expect(screen.queryByText(/You need/)).toBeNull();
});

test('every way out stays open during a spend', async () => {
  const { onClose } = await show({ busy: true });
  for (const way of ['cancel', 'close', 'backdrop']) {
    await fireEvent.press(screen.getByTestId(`arcade-iap-${way}`));
  }
  expect(onClose).toHaveBeenCalledTimes(3);
});

test('shows what the player gets and what it used to cost', async () => {
  // `constructor` is also a name that every plain object inherits. As icon and as sku it proves
  // that lookups accept only a table's own keys: the name falls back to the generic one and the
  // tile has no art.
  const items = ['coins', 'constructor', 'book'].map((icon) => ({ icon, qty: 1500 }));
  await show({ req: request({ sku: 'constructor', items, origPrice: 60 }) });
  expect(screen.getAllByText('x1,500')).toHaveLength(3);
  expect(screen.getByText('Get Game item?')).toBeOnTheScreen();
  expect(screen.getByTestId('arcade-iap-struck-price')).toHaveTextContent('60');
  expect(tileArt('constructor')).toEqual([]);

  // The second half needs a fresh tree, as show() renders anew.
  await screen.unmount();
  // A former price equal to the present one is no reduction, so nothing is struck through.
  await show({ req: request({ origPrice: 50 }) });
  expect(screen.queryByTestId('arcade-iap-struck-price')).toBeNull();
  expect(screen.queryByTestId('arcade-iap-item')).toBeNull();
});

test('measures', () => {
  const { confirm } = SPEND_SHEET_LAYOUT;
  expect(panelGeometry(360, confirm.aspect)).toEqual({ w: 317, h: 390 });
  // A wide window no longer widens the panel, which stops at 440.
  expect(panelGeometry(600, confirm.aspect).w).toBe(440);
  // The third argument limits the height; the width shrinks along with it, from 440 to 286, and
  // keeps the proportions.
  expect(panelGeometry(600, confirm.aspect, 352)).toEqual({ w: 286, h: 352 });
  expect(fitFont('Spend 50 Gems?', 317 * confirm.title[2] - 12, 30)).toBe(28);
  // Negative amounts become 0 and fractions are cut, not rounded.
  expect([-5, 999, 1000.9, 1234567].map(fmtGems)).toEqual(['0', '999', '1,000', '1,234,567']);
});

test('where a language writes the sign for gems, the question shows the jewel', async () => {
  setLocale('ru');
  await show({});
  expect(screen.getByLabelText('Потратить 50?')).toBeTruthy();
  expect(screen.queryByText(/◆/)).toBeNull();
  // The locale outlives a single test, and the other tests expect English.
  setLocale('en');
});
