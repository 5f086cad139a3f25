/*
 * Drives the whole arcade screen with its real state, handlers and feed, while the game page is a
 * stub that records its props and shows which game plays. Parameters, links, the back button and
 * the app's state come from fakes, and time moves only when a test advances it. Most steps
 * therefore go the same way: open the screen with parameters, tap, then look at what is drawn or
 * at the props that the stub last got.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Image } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { GENERATED_ENV } from '@/data/build/env';
import { arcadeSurfaceCandidates } from '@/data/games/arcadeGame';
import { arcadeGameByKey } from '@/data/games/arcadeGameByKey';
import { __resetLiveArcadeCache, LIVE_FEED_TTL_MS } from '@/data/games/liveGames';
import { recordProbe } from '@/data/games/reachTable';
import { installLandingLinks } from '@/data/landing/landingLinks';
import { KV_KEYS, kvSet } from '@/data/storage/kv';
import { setFakeAppState } from '@/platform/fakes/appState';
import { pressFakeBackButton, subscribeBackButton } from '@/platform/fakes/backButton';
import { setFakeBox } from '@/platform/fakes/boxOnScreen';
import { openFakeLink } from '@/platform/fakes/links';

import { ArcadeScreen } from './ArcadeScreen';
import type { GamePageProps } from './game/GamePage';

/**
 * Gets the props at each draw of the game page, so its number of calls is the number of renders.
 */
const mockGamePage = jest.fn();
const mockSetParams = jest.fn();
let mockTermsDue = false;
let mockGameIsBroken = false;
let mockParams: Record<string, unknown> = {};
/**
 * One object for all renders: the screen's effect on the play parameter depends on it and would
 * run again with each new one. Its setParams only records, so clearing a parameter doesn't change
 * mockParams.
 */
const mockNavigation = {
  canGoBack: () => false,
  isFocused: () => true,
  goBack: jest.fn(),
  dispatch: jest.fn(),
  setParams: mockSetParams,
  getState: () => ({ routeNames: ['Arcade'] }),
};

jest.mock('@react-navigation/native', () => ({
  CommonActions: { navigate: jest.fn() },
  useIsFocused: () => true,
  useNavigation: () => mockNavigation,
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('./game/GamePage', () => ({
  GamePage: (props: GamePageProps) => {
    mockGamePage(props);
    if (mockGameIsBroken) throw new Error('no game');
    // Required in here because a lifted mock factory may not use the file's imports.
    const { Text: Label } = jest.requireActual<typeof import('react-native')>('react-native');
    return (
      <>
        <Label>{`playing ${props.game.key}`}</Label>
        {props.recommendation}
      </>
    );
  },
}));
jest.mock('@/data/legal/termsOnce', () => ({
  vzkTermsDue: () => mockTermsDue,
  markVzkTermsShown: jest.fn(),
}));
jest.mock('./GemsBalancePill', () => ({ GemsBalancePill: () => null }));

const GAMES = ['Kings Escape', 'Royal Vault', 'Neon Serpent', 'Sky Stack', 'Paddle Duel'];
/**
 * What the feed lists at its next fetch. Tests replace it to let games vanish and return.
 */
let listed = GAMES;
const row = (title: string) => {
  // "Neon Serpent" becomes "neon-serpent", which the app knows as "live-neon-serpent". Only the
  // first space is replaced, which is enough for titles of two words.
  const key = title.toLowerCase().replace(' ', '-');
  return { key, stage: 'store', playUrl: `https://play-${key}.gw.test/`, title, title_en: title };
};

let uninstall = () => {};
const HINT = "This one can't be opened right now, try again later";
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
/**
 * The props of the latest draw. Callbacks taken from here are current; ones kept from an earlier
 * call may belong to a former game.
 */
const page = (): GamePageProps => mockGamePage.mock.lastCall?.[0];
/**
 * Undefined when no game is on screen.
 */
const playing = () => screen.queryByText(/^playing /)?.props.children;
const close = () => act(async () => page().onClose());
/** A view that has just come takes no taps yet. */
async function press(element: ReturnType<typeof screen.getByText>) {
  // Without this wait a tap right after a change of view would be swallowed, as the test of the
  // second tap shows.
  await pass(200);
  await fireEvent.press(element);
}
/** A card's name begins with its game's. */
const named = (title: string) => ({ name: new RegExp(`^${title}`) });
const button = (title: string) => screen.getByRole('button', named(title));
const tap = (title: string) => press(button(title));

async function openWith(params: Record<string, unknown>) {
  mockParams = params;
  await render(<ArcadeScreen />, { wrapper: GestureHandlerRootView });
}

/**
 * Gives the mounted screen new parameters, so its state lives on, unlike with openWith.
 */
async function goWith(params: Record<string, unknown>) {
  mockParams = params;
  await screen.rerender(<ArcadeScreen />);
}

beforeEach(() => {
  listed = GAMES;
  jest.useFakeTimers();
  jest.spyOn(Image, 'prefetch').mockResolvedValue(true);
  jest.spyOn(console, 'log').mockImplementation(() => {});
  // Only the feed has an answer; other requests fail as if offline. The response is built for each
  // call, because a body can be read once, and it takes the list as it stands then.
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (address) => {
    if (!String(address).includes('/gamehub/feed.json')) throw new TypeError('no network');
    return Response.json({ v: 2, games: listed.map(row), viewerInternal: true });
  });
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
  // Marks the first landing as done, so that it doesn't open a game by itself in these tests.
  kvSet(KV_KEYS.arcadeLandingDone, '1');
  // The cache lives in its module and would carry one test's games into the next.
  __resetLiveArcadeCache();
  mockGamePage.mockClear();
  uninstall = installLandingLinks();
});
afterEach(() => {
  uninstall();
  jest.useRealTimers();
});

test('a game closes to where it was opened', async () => {
  await openWith({ home: true, resultBreak: true });
  expect(screen.queryByTestId('arcade-root-bar')).toBeNull();
  await tap('Neon Serpent');
  expect(playing()).toBe('playing live-neon-serpent');
  await close();
  // A long press opens the page about the game instead of the game. The game started from there
  // closes to that page, and the back button then leads home.
  await fireEvent(button('Neon Serpent'), 'longPress');
  await press(screen.getByTestId('arcade-detail-play'));
  expect(playing()).toBe('playing live-neon-serpent');
  await close();
  expect(screen.getByTestId('arcade-detail')).toBeTruthy();
  await act(async () => pressFakeBackButton());
  expect(screen.getByTestId('arcade-home')).toBeTruthy();
});

test('the bar leads from the grid to the feed and home', async () => {
  await openWith({ home: '1' });
  await goWith({ home: '1', play: 'live-sky-stack' });
  expect(mockSetParams).toHaveBeenCalledWith({ play: undefined });
  expect(playing()).toBe('playing live-sky-stack');
  // A link that arrives during a game replaces it at once, without a way through a list.
  await act(async () => openFakeLink('vzk://arcade?landing=paddle-duel'));
  expect(playing()).toBe('playing live-paddle-duel');
  await close();
  expect(screen.getByText('Hot games')).toBeTruthy();
  await tap('Neon Serpent');
  await close();
  await tap('Show games as a feed');
  await press(screen.getByText('Following'));
  expect(screen.getByText(/Following is coming soon/)).toBeTruthy();
  await tap('Show games as a grid');
  await tap('Back');
  expect(screen.getByTestId('arcade-home')).toBeTruthy();
});

test('a tapped cover grows over the view that it was tapped in, while its game already plays', async () => {
  // Hidden elements count too, because the view behind the flying cover may be hidden from
  // accessibility while it is still mounted.
  const home = () => screen.queryByTestId('arcade-home', { includeHiddenElements: true });
  const flight = () => screen.queryByTestId('arcade-cover-flight');
  setFakeBox({ x: 16, y: 500, width: 188, height: 118 });
  await openWith({ home: true });
  await tap('Neon Serpent');
  expect(playing()).toBe('playing live-neon-serpent');
  expect([home(), flight()]).not.toContain(null);
  const before = home();
  await close();
  // The very same element, not just an equal one: closing in mid-flight must keep the view
  // mounted.
  expect(home()).toBe(before);
  expect(flight()).toBeNull();

  // The first flight began 200 ms before this tap, the wait within press. With the 100 ms below it
  // would be 300 ms old, and its end must not land the second.
  await tap('Neon Serpent');
  // The first flight would land by now.
  await pass(100);
  expect(flight()).not.toBeNull();
  const renders = mockGamePage.mock.calls.length;
  await pass(300);
  expect([home(), flight()]).toEqual([null, null]);
  expect(playing()).toBe('playing live-neon-serpent');
  // Landing removes the cover and the view behind it, but the running game is not drawn again.
  expect(mockGamePage).toHaveBeenCalledTimes(renders);

  await act(async () => openFakeLink('vzk://arcade?landing=paddle-duel'));
  expect(flight()).toBeNull();
  // The box is shared by all tests, so it has to go.
  setFakeBox(null);
});

test('the second tap of two on a way out presses nothing on what comes after', async () => {
  await openWith({ home: true });
  await tap('Neon Serpent');
  await close();
  // Pressed directly, without the wait in press, as a quick second tap would be.
  await fireEvent.press(button('Sky Stack'));
  expect(playing()).toBeUndefined();
  await tap('Sky Stack');
  expect(playing()).toBe('playing live-sky-stack');
});

test('an unknown game key is cleared and changes nothing', async () => {
  await openWith({ home: true });
  // After the prefix stands a name that plain objects inherit, so a careless lookup by property
  // would find something that is no game.
  await goWith({ home: true, play: 'live-constructor' });
  expect(mockSetParams).toHaveBeenCalledWith({ play: undefined });
  expect(screen.getByTestId('arcade-home')).toBeTruthy();
});

test('a game whose pages are gone is not opened, and each hint stays its full time', async () => {
  await openWith({ home: true });
  await fireEvent(button('Sky Stack'), 'longPress');
  const game = arcadeGameByKey('live-sky-stack');
  if (!game) throw new Error('the game is missing');
  const addresses = arcadeSurfaceCandidates(game);
  // A game counts as gone only through its addresses, so each candidate gets a 404.
  await act(async () => addresses.forEach((address) => recordProbe(address, { status: 404 })));
  const play = () => fireEvent.press(screen.getByTestId('arcade-detail-play'));
  await play();
  expect(playing()).toBeUndefined();
  await pass(1500);
  await play();
  // Now 3699 ms after the first press and 2199 after the second. A timer left from the first would
  // have cleared the text 700 ms after the second; the full 2200 ms end with the next step.
  await pass(2199);
  expect(screen.getByText(HINT)).toBeTruthy();
  await pass(1);
  expect(screen.queryByText(HINT)).toBeNull();
});

test('a game goes on when a later list lacks it, and leads back as ever', async () => {
  await openWith({ home: true });
  await tap('Neon Serpent');
  const comeBackTo = async (titles: string[]) => {
    listed = titles;
    // The list must be older than its lifetime before the return to the foreground, or it would
    // not be fetched again.
    await pass(LIVE_FEED_TTL_MS + 1);
    await act(async () => setFakeAppState('background'));
    await act(async () => setFakeAppState('active'));
  };
  await comeBackTo(['Sky Stack']);
  // The key finds nothing any more, yet the game plays on: the screen must not look its running
  // game up again.
  expect(arcadeGameByKey('live-neon-serpent')).toBeNull();
  expect(playing()).toBe('playing live-neon-serpent');
  await close();
  expect(screen.getByTestId('arcade-home')).toBeTruthy();
  expect(screen.queryByRole('button', named('Neon Serpent'))).toBeNull();
  await comeBackTo(GAMES);
  // The game's return to the list must not reopen it after it was closed.
  expect(playing()).toBeUndefined();
});

test('what goes on around a running game does not reach it', async () => {
  await openWith({ home: true });
  await tap('Neon Serpent');
  const renders = mockGamePage.mock.calls.length;
  await act(async () => page().actions?.onShare?.(page().game));
  expect(screen.getByTestId('arcade-share-sheet')).toBeTruthy();
  // The press closes the sheet alone; the game beneath stays, with no further draw.
  await act(async () => void pressFakeBackButton());
  expect(screen.queryByTestId('arcade-share-sheet')).toBeNull();
  expect(mockGamePage).toHaveBeenCalledTimes(renders);
});

test('the terms make way for a game and come back until they are answered', async () => {
  // Has to be set before the screen mounts, which asks just once. That is also why agreeing ends
  // the matter below, though this is still true.
  mockTermsDue = true;
  await openWith({ home: true });
  const sheet = () => screen.queryByTestId('vzk-terms-sheet');
  expect(sheet()).not.toBeNull();
  await act(async () => openFakeLink('vzk://arcade?landing=neon-serpent'));
  expect(sheet()).toBeNull();
  await close();
  await press(screen.getByTestId('vzk-terms-agree'));
  expect(sheet()).toBeNull();
  mockTermsDue = false;
});

test('a won level offers other games over the running one', async () => {
  await openWith({ home: true });
  await tap('Kings Escape');
  // Kept on purpose beyond its render: it must go on working for this game, and do nothing once
  // another one plays.
  const { onLevelFinished } = page();
  await act(async () => onLevelFinished?.());
  await press(screen.getByTestId('vzk-reco-next'));
  expect(page()).toMatchObject({ nextLevelSignal: 1, game: { key: 'live-kings-escape' } });
  await act(async () => onLevelFinished?.());
  await press(screen.getByTestId('vzk-reco-card-live-royal-vault'));
  expect(playing()).toBe('playing live-royal-vault');
  await act(async () => onLevelFinished?.());
  // The kept callback belongs to the former game, so it offers nothing over the new one. The new
  // game's own callback follows.
  expect(screen.queryByTestId('vzk-reco-overlay')).toBeNull();
  await act(async () => page().onLevelFinished?.());
  // The page may listen anew at any time.
  subscribeBackButton(() => true);
  // One press leads home from under the offer, even with a later listener that claims it.
  await act(async () => void pressFakeBackButton());
  expect(screen.getByTestId('arcade-home')).toBeTruthy();
});

test('a game that can not be drawn leads home, also by the back button', async () => {
  // React reports errors caught while drawing here, which would fill the test's output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await openWith({ home: true });
  for (const leave of [
    () => press(screen.getByText('Back to games')),
    () => act(async () => void pressFakeBackButton()),
  ]) {
    mockGameIsBroken = true;
    await tap('Paddle Duel');
    expect(screen.getByTestId('arcade-broken')).toBeTruthy();
    // Mended before leaving, so that only the one draw fails and the way home is what gets tested.
    mockGameIsBroken = false;
    await leave();
    expect(screen.getByTestId('arcade-home')).toBeTruthy();
  }
});
