/*
 * Tests which artifact links open a web page, what happens when the page fails, and where the ways
 * back lead. The route, navigation and gateway address are mocked, and the fake web view records
 * the page props, through which the tests read the address and report errors. Setting mockId
 * before a render or rerender stands for following a link.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { resolveGatewayOrigin } from '@/data/build/env';
import { signalNetworkRecovered } from '@/data/signals/networkRecovery';
import { fakeWebPages } from '@/platform/fakes/webView';

import { ArcadeArtifactScreen } from './ArcadeArtifactScreen';

/**
 * Jest moves the mock factories above the imports and lets them refer only to outer variables
 * whose names begin with mock. This one is read on each useRoute call, so a new value takes effect
 * at the next render.
 */
let mockId: unknown;
const mockNavigation = { canGoBack: jest.fn(), goBack: jest.fn(), dispatch: jest.fn() };

// StackActions stays real, so the last test can check the action that is dispatched.
jest.mock('@react-navigation/native', () => ({
  StackActions: jest.requireActual('@react-navigation/native').StackActions,
  useNavigation: () => mockNavigation,
  useRoute: () => ({ params: { artifactId: mockId } }),
}));
jest.mock('@/ui/swipeBack/SwipeBackHost', () => ({
  SwipeBackHost: ({ children }: { children: unknown }) => children,
}));
// The rest of the module stays real. The origin is a jest.fn so that a single test can make it
// throw.
jest.mock('@/data/build/env', () => ({
  ...jest.requireActual('@/data/build/env'),
  resolveGatewayOrigin: jest.fn(() => 'https://gw.test'),
}));

/**
 * Undefined when no web page is shown, which the tests use as proof that nothing was loaded.
 */
const shownUrl = () => fakeWebPages[0]?.props.source;
const isGone = () => screen.queryByText("This piece won't open") !== null;
async function open(id: unknown): Promise<void> {
  mockId = id;
  await render(<ArcadeArtifactScreen />);
}

// The shortest and the longest identifier that pass: 4 characters, and 6 padded with 58 more to
// 64. The second also covers both letter cases, digits, underscore and hyphen.
test.each(['abcd', 'aZ09_-'.padEnd(64, 'x')])('%s opens', async (id) => {
  await open(id);
  expect(shownUrl()).toEqual({ uri: `https://gw.test/artifacts/${id}?chrome=shell` });
});

// One character too few, one too many, then a dot, a space, a trailing newline and no identifier
// at all. 'abcd\n' shows that the whole string has to match, not just its beginning.
test.each(['abc', 'x'.repeat(65), 'ab.cd', 'ab cd', 'abcd\n', undefined])(
  '%j does not open',
  async (id) => {
    await open(id);
    expect([shownUrl(), isGone()]).toEqual([undefined, true]);
  },
);

test('without a gateway nothing opens', async () => {
  // Throws for one call only; later tests get the usual origin again.
  jest.mocked(resolveGatewayOrigin).mockImplementationOnce(() => {
    throw new Error('none');
  });
  await open('abcd');
  expect(isGone()).toBe(true);
});

test('a page that fails is gone; the next link opens', async () => {
  await open('abcd');
  await act(async () => fakeWebPages[0]?.props.onError?.({ kind: 'http', description: '404' }));
  expect([shownUrl(), isGone()]).toEqual([undefined, true]);
  // The screen stays mounted and only its parameter changes, so the failure of the first page must
  // not stick to the second.
  mockId = 'efgh';
  await screen.rerender(<ArcadeArtifactScreen />);
  expect([shownUrl(), isGone()]).toEqual([
    { uri: 'https://gw.test/artifacts/efgh?chrome=shell' },
    false,
  ]);
});

// Covers both ways to another try: the first failure is followed by a press on Retry, the second
// by the signal that the network is back.
test('a page that did not come is tried again', async () => {
  await open('abcd');
  const fail = () =>
    act(async () => fakeWebPages[0]?.props.onError?.({ kind: 'load', description: 'offline' }));
  await fail();
  await fireEvent.press(screen.getByText('Retry'));
  expect(screen.queryByTestId('arcade-artifact-host')).toBeOnTheScreen();
  await fail();
  expect(isGone()).toBe(true);
  await act(async () => signalNetworkRecovered());
  expect(screen.queryByTestId('arcade-artifact-host')).toBeOnTheScreen();
});

test('both ways back lead to the screen beneath, else home', async () => {
  // Too short to open, so the screen shows its notice with the button as well as the back control.
  await open('abc');
  mockNavigation.canGoBack.mockReturnValue(true);
  await fireEvent.press(screen.getByText('Back to games'));
  await fireEvent.press(screen.getByLabelText('Back'));
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(2);
  mockNavigation.canGoBack.mockReturnValue(false);
  await fireEvent.press(screen.getByText('Back to games'));
  await fireEvent.press(screen.getByLabelText('Back'));
  // Each entry is the argument list of one dispatch call, hence the array around the action.
  // toMatchObject lets the action carry further fields.
  const home = [{ type: 'POP_TO', payload: { name: 'Arcade' } }];
  expect(mockNavigation.dispatch.mock.calls).toMatchObject([home, home]);
});
