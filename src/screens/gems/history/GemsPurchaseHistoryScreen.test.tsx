/*
 * Checks the purchase history against a fake gateway: paging, beginning anew, late answers and
 * sign-in. An answer has to be set before the step that asks for it, and the steps run inside act
 * so that replies reach the screen before it is read. Rows are counted by test id, which shows
 * what records remain after each reply.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { emitPurchaseSuccess } from '@/data/gems/purchaseFeed';
import { installFakeGateway } from '@/data/http/fakeGateway';
import { clearSessionToken, enterSession } from '@/data/session/sessionStore';

import { GemsPurchaseHistoryScreen } from './GemsPurchaseHistoryScreen';

/**
 * The prefix `mock` lets the factory below refer to it, although jest lifts jest.mock above this
 * line. It is read only when the hook is called, by which time it is set.
 */
const mockOpenRoute = jest.fn();
jest.mock('@/screens/openRoute', () => ({ useOpenRoute: () => mockOpenRoute }));
jest.mock('@react-navigation/native', () => ({
  useNavigation: () => ({ canGoBack: () => true, goBack: () => {} }),
}));
jest.mock('@/ui/swipeBack/SwipeBackHost', () => ({
  SwipeBackHost: ({ children }: { children: unknown }) => children,
}));

const HISTORY = '/dovex/gems/store/purchases';
let gateway: ReturnType<typeof installFakeGateway>;
beforeEach(async () => {
  gateway = installFakeGateway();
  await enterSession({ token: 'tok' });
});
afterEach(() => jest.restoreAllMocks());

/**
 * The id comes from the number of gems, so two items with equal gems stand for the same record.
 */
const item = (gems: number, more = {}) => ({
  id: `id ${gems}`,
  gems,
  channel: 'google',
  status: 'granted',
  grantedAt: '2025-01-02T03:04:05Z',
  ...more,
});
const answer = (items: object[], nextCursor?: string) =>
  gateway.answer(HISTORY, { body: { items, nextCursor } });
const open = async () => {
  await render(<GemsPurchaseHistoryScreen />);
  // Lets replies that are already on their way arrive before the test looks.
  await act(async () => {});
};
const more = () => screen.getByTestId('arcade-purchases-more');
const pressMore = async () => {
  await fireEvent.press(more());
  await act(async () => {});
};

test('it grows page by page, and a page that fails takes nothing away', async () => {
  answer([item(1), item(2, { status: 'refunded', environment: 'test' })], 'next');
  await open();
  expect(screen.getByText('◆ +2 Gems')).toHaveStyle({ textDecorationLine: 'line-through' });
  expect(screen.getByText('Refunded')).toBeTruthy();
  // The day is left open after its first digit, as the local date of this moment may be the 1st or
  // the 2nd.
  expect(screen.getByText(/^Google Play · Test · 2025-01-0/)).toBeTruthy();

  gateway.answer(HISTORY, { status: 500 });
  await pressMore();
  expect(more()).toHaveTextContent('Retry');
  answer([item(2), item(3)]);
  await pressMore();
  // The retry sends the same cursor as the page that failed, so no records are skipped.
  expect(gateway.requestsTo(HISTORY).map(({ path }) => path.slice(HISTORY.length))).toEqual([
    '',
    '?cursor=next',
    '?cursor=next',
  ]);
  // Four items were sent, but item(2) was on both pages and shows once.
  expect(screen.getAllByTestId('arcade-purchases-item')).toHaveLength(3);
  expect(screen.getByText('All records loaded')).toBeTruthy();
});

test('it begins anew after a failure and after each purchase', async () => {
  gateway.answer(HISTORY, { status: 500 });
  await open();
  answer([]);
  await fireEvent.press(screen.getByTestId('arcade-purchases-retry'));
  await act(async () => {});
  expect(screen.getByText('No purchases yet')).toBeTruthy();
  answer([item(1)]);
  await act(async () => emitPurchaseSuccess('vzk_gems_100'));
  expect(screen.getAllByTestId('arcade-purchases-item')).toHaveLength(1);
});

test('an answer that a purchase has overtaken changes nothing', async () => {
  // Holds the resolvers in the order of the requests: late[0] belongs to the first load, late[1]
  // to the next page.
  const late: ((answer: object) => void)[] = [];
  const hold = () =>
    gateway.answer(HISTORY, () => new Promise<object>((resolve) => late.push(resolve)));
  hold();
  await open();
  answer([item(1), item(2)], 'next');
  await act(async () => emitPurchaseSuccess('vzk_gems_100'));
  // The first load answers last, and with nothing; taken in, it would clear the two newer rows.
  await act(async () => late[0]?.({ body: { items: [] } }));
  expect(screen.getAllByTestId('arcade-purchases-item')).toHaveLength(2);

  hold();
  await pressMore();
  answer([item(3), item(1)], 'next');
  await act(async () => emitPurchaseSuccess('vzk_gems_100'));
  await act(async () => late[1]?.({ body: { items: [item(4)] } }));
  // The late page had item(4) and no cursor. Had it been added, there would be three rows and
  // nothing more to load.
  expect(more()).toBeTruthy();
  expect(screen.getAllByTestId('arcade-purchases-item')).toHaveLength(2);
});

test.each([
  ['the gateway refuses the session', () => gateway.answer(HISTORY, { status: 401 }), 1],
  ['there is none', () => clearSessionToken(), 0],
])(
  'it leads to the sign-in, and begins anew after it, when %s',
  async (_name, prepare, requests) => {
    // A session is already entered by beforeEach, so the case without one has to clear it before
    // the screen opens.
    await prepare();
    await open();
    expect(screen.getByText('Sign in to see your purchases')).toBeTruthy();
    // A refusal shows only after one request; without a session none may be sent.
    expect(gateway.requestsTo(HISTORY)).toHaveLength(requests);
    await fireEvent.press(screen.getByTestId('arcade-purchases-signin'));
    expect(mockOpenRoute).toHaveBeenCalledWith('ArcadeSignIn');
    answer([item(1)]);
    await act(() => enterSession({ token: 'another' }));
    expect(screen.getAllByTestId('arcade-purchases-item')).toHaveLength(1);
  },
);
