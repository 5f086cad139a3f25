/*
 * Runs HomeDrawerHost against a fake gateway, with Home replaced by a stub that only hands out its
 * menu callback. openDrawer renders the host and calls that callback; the tests then change the
 * token, identity or language and read what the profile line says. Session and language live in
 * modules outside the component, so they are put back between tests.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { installFakeGateway, type FakeAnswer } from '@/data/http/fakeGateway';
import { setLocale } from '@/data/locale/locale';
import {
  correctIdentity,
  clearSessionToken,
  persistSessionToken,
} from '@/data/session/sessionStore';
import { pressFakeBackButton } from '@/platform/fakes/backButton';

import { HomeDrawerHost } from './HomeDrawerHost';

/**
 * The prefix matters: Jest lifts jest.mock above the imports and lets its factory use an outer
 * variable only when the name begins with mock.
 */
let mockOpenMenu: () => void;
jest.mock('../home/Home', () => ({
  Home: ({ onMenu }: { onMenu: () => void }) => {
    mockOpenMenu = onMenu;
    return null;
  },
}));

const SETTINGS = '/dovex/settings';
const onNavigate = jest.fn();
let gateway: ReturnType<typeof installFakeGateway>;

// The token and identity outlive a rendered tree, so they are cleared before each test, or a test
// would start as the last one's user.
beforeEach(async () => {
  gateway = installFakeGateway();
  onNavigate.mockReset();
  correctIdentity();
  await clearSessionToken();
});
afterEach(() => jest.restoreAllMocks());

async function openDrawer() {
  const noop = () => {};
  await render(
    <GestureHandlerRootView>
      <HomeDrawerHost
        topInset={0}
        onOpen={noop}
        onDetail={noop}
        onCompose={noop}
        onNavigate={onNavigate}
      />
    </GestureHandlerRootView>,
  );
  // The callback exists only after the stub has rendered, so the render above has to be awaited
  // first.
  await act(async () => mockOpenMenu());
}

const signIn = (token: string) => act(() => persistSessionToken(token));
const named = (displayName: string) => ({ body: { identity: { displayName } } });

/** An answer that comes when it is told to. */
function held() {
  // The promise runs its executor at once, so send is already the real resolver when held returns;
  // the empty function only satisfies the type checker.
  let send: (answer: FakeAnswer) => void = () => {};
  const answer = new Promise<FakeAnswer>((resolve) => (send = resolve));
  return { answer, send: (late: FakeAnswer) => act(async () => send(late)) };
}

test('a guest is invited to sign in, and the drawer is closed behind them', async () => {
  correctIdentity('guest:1');
  await openDrawer();
  await signIn('guest-token');
  expect(screen.getByText('Guest')).toBeTruthy();
  expect(screen.getByText('Playing on this device · Sign in')).toBeTruthy();
  // A guest has a token too, yet no settings request may go out for it.
  expect(gateway.requestsTo(SETTINGS)).toHaveLength(0);
  await fireEvent.press(screen.getByTestId('arcade-drawer-profile'));
  expect(onNavigate).toHaveBeenCalledWith('ArcadeSignIn');
  expect(screen.queryByTestId('arcade-drawer')).toBeNull();
});

test('an account is named once the gateway has told, until it turns into a guest', async () => {
  const line = held();
  gateway.answer(SETTINGS, () => line.answer);
  await signIn('t');
  await openDrawer();
  expect(screen.getByText('Signed in')).toBeTruthy();
  await line.send(named('Ann'));
  expect(screen.getByText('Ann')).toBeTruthy();

  // Only the identity changes here, not the token, and the drawer has to follow it while open.
  await act(async () => correctIdentity('guest:1'));
  expect(screen.getByText('Guest')).toBeTruthy();
  await act(async () => correctIdentity());
  await fireEvent.press(screen.getByTestId('arcade-drawer-profile'));
  expect(onNavigate).toHaveBeenCalledWith('Account');
});

// A server error keeps the user signed in without a name, while a 401 turns the session into a
// guest's.
test.each([
  [500, 'Signed in'],
  [401, 'Guest'],
])('the status %d reads as %s', async (status, name) => {
  gateway.answer(SETTINGS, { status });
  await signIn('t');
  await openDrawer();
  expect(screen.getByText(name)).toBeTruthy();
});

test('an answer for an older token or language is dropped', async () => {
  const [first, second, third] = [held(), held(), held()];
  const answers = [first, second, third];
  // Requests take the held answers in order: token a, token b, then b again in German. A fourth
  // would get no network.
  gateway.answer(SETTINGS, () => answers.shift()?.answer ?? 'no network');
  await signIn('a');
  await openDrawer();
  await signIn('b');
  // Token b has replaced a by now, so this late name must not show.
  await first.send(named('Ann'));
  expect(screen.getByText('Signed in')).toBeTruthy();
  await act(async () => setLocale('de'));
  await second.send(named('Bo'));
  expect(screen.queryByText('Bo')).toBeNull();
  await third.send(named('Cy'));
  expect(screen.getByText('Cy')).toBeTruthy();
  // Later tests expect English texts, and the locale is shared by the whole module.
  await act(async () => setLocale('en'));
});

test('the back button closes the open drawer, and is left to others when it is closed', async () => {
  await openDrawer();
  // True means that the press was consumed; once the drawer is closed the same press gives false
  // and is free for other handlers.
  await act(async () => expect(pressFakeBackButton()).toBe(true));
  expect(screen.queryByTestId('arcade-drawer')).toBeNull();
  expect(pressFakeBackButton()).toBe(false);
});
