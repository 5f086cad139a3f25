/*
 * Drives the whole Feed with fake timers, a faked fetch and fake web pages. openFeed loads the
 * list, renders and lays out the feed; swipeTo and relist then move the pages or change the list,
 * and gameAt, warmed and cover read the result. The tests cover when a game's page is asked for,
 * how the list changes under the reader's finger, and how play in place starts and ends. Page
 * positions are counted in multiples of H.
 */
import { act, fireEvent, render, screen, within } from '@testing-library/react-native';
import { AccessibilityInfo, Image, StyleSheet } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { GENERATED_ENV } from '@/data/build/env';
import { __resetLiveArcadeCache, revalidateLiveArcadeGames } from '@/data/games/liveGames';
import { pressFakeBackButton } from '@/platform/fakes/backButton';
import { fakeWebPages } from '@/platform/fakes/webView';

import type { ArcadeActions } from '../game/GamePage';
import { Feed } from './Feed';

jest.mock('@react-navigation/native', () => ({ useIsFocused: () => true }));

/**
 * The page height after rounding; page 2 thus starts at an offset of 1600.
 */
const H = 800;
const actions = { onShare: jest.fn(), onRequestLogin: jest.fn() };
const request = jest.spyOn(globalThis, 'fetch');
const prefetch = jest.spyOn(Image, 'prefetch');

let slugs: string;
let pageStatus: Record<string, number>;
/** No finding of one test may hide a game of the next. */
let run = 0;
/**
 * The key under which the feed knows a row: slug a in run 3 becomes live-a3.
 */
const keyOf = (slug: string) => `live-${slug}${run}`;

/**
 * The slug is part of the play address, so the fetch mock and warmed can tell from the address
 * which game was asked for.
 */
const row = (slug: string) => ({
  key: `${slug}${run}`,
  stage: 'beta',
  playUrl: `https://play-${slug}${run}.gw.test/`,
  title: slug,
  title_en: slug,
});

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
  run += 1;
  slugs = 'abcde';
  pageStatus = {};
  prefetch.mockReset().mockResolvedValue(true);
  // An address with play- and a letter is a game's page and answers with its status, 200 unless
  // the test set another. Anything else gets the current list, so changing slugs is enough to
  // change what the next load brings.
  request.mockReset().mockImplementation(async (address) => {
    const slug = /play-(.)/.exec(String(address))?.[1];
    if (slug) return new Response('page', { status: pageStatus[slug] ?? 200 });
    return Response.json({ v: 2, games: [...slugs].map(row), viewerInternal: true });
  });
});
afterEach(() => jest.useRealTimers());

/**
 * Advances the clock inside act, so that promises and state updates set off by the timers are done
 * before the test goes on.
 */
const pass = (ms: number) => act(async () => void (await jest.advanceTimersByTimeAsync(ms)));
const pager = () => screen.getByTestId('arcade-feed-pager');
const cover = (slug: string) => screen.getByTestId(`arcade-feed-cover-${keyOf(slug)}`);
const at = (page: number) => ({ nativeEvent: { contentOffset: { x: 0, y: page * H } } });

/**
 * The slugs whose pages were fetched, in order. List requests have no slug and are filtered out,
 * but repeats stay, so a second request for one game would show.
 */
const warmed = () =>
  request.mock.calls.map(([address]) => /play-(.)/.exec(String(address))?.[1]).filter(Boolean);

/** The game on the page where the pager was last sent or swiped to. */
const gameAt = (page: number): string | undefined =>
  screen
    .queryAllByTestId(/^arcade-feed-item-/)
    .find(({ props }) => StyleSheet.flatten(props.style).top === page * H)
    ?.props.testID.replace(/^arcade-feed-item-live-(.).*/, '$1');

const feed = (given: ArcadeActions = actions) => (
  <SafeAreaInsetsContext value={{ top: 24, right: 0, bottom: 0, left: 0 }}>
    <Feed topInset={50} actions={given} />
  </SafeAreaInsetsContext>
);

async function openFeed() {
  // The cache is shared between tests. It is emptied and filled before the render, so the feed has
  // its games from the first frame.
  __resetLiveArcadeCache();
  await revalidateLiveArcadeGames();
  await render(feed());
  // The layout reports 800.3, which the feed rounds to 800; gameAt finds pages by exact multiples
  // of H and relies on that.
  await fireEvent(screen.getByTestId('arcade-feed'), 'layout', {
    nativeEvent: { layout: { height: H + 0.3 } },
  });
}

/**
 * A whole swipe: the drag start sets the pages moving, and the end of the momentum lets them rest
 * on the new page.
 */
async function swipeTo(page: number) {
  await fireEvent(pager(), 'scrollBeginDrag', at(page));
  await fireEvent(pager(), 'momentumScrollEnd', at(page));
}

async function relist(next: string) {
  slugs = next;
  await act(async () => void (await revalidateLiveArcadeGames()));
}

test('a game is asked for half a second after the feed rests on it, and only once', async () => {
  await openFeed();
  // With a on screen, the covers of the next two games are fetched right away, without the half
  // second's wait.
  expect(prefetch.mock.calls.map(([uri]) => uri)).toEqual(
    ['b', 'c'].map((slug) => `https://gw.test/arcade/game-posters/${keyOf(slug)}.webp`),
  );
  await pass(499);
  expect(warmed()).toEqual([]);
  await pass(1);
  expect(warmed()).toEqual(['a']);
  await swipeTo(1);
  // Game b is left after 400 ms, short of the 500, so it is never asked for.
  await pass(400);
  await swipeTo(2);
  await pass(500);
  // Back on a, which was asked for before, so the wait brings no second request.
  await swipeTo(0);
  await pass(500);
  expect(warmed()).toEqual(['a', 'c']);
});

test('a game whose page is gone makes room for the next, and that one is asked for', async () => {
  // Only the 404 counts as gone: a answers 500 and keeps its place, while b drops out and c moves
  // up to page 1.
  pageStatus = { a: 500, b: 404 };
  await openFeed();
  await pass(500);
  expect(gameAt(0)).toBe('a');
  await swipeTo(1);
  await pass(500);
  expect(gameAt(1)).toBe('c');
  // The game that moved up gets a rest of its own before it is asked for.
  await pass(500);
  expect(warmed()).toEqual(['a', 'b', 'c']);
});

test('games that come in before the one on screen leave it there', async () => {
  await openFeed();
  // c starts on page 2 and moves to 3 and then 4 as games come in before it. No time passes until
  // the end, so c is the only page asked for.
  await swipeTo(2);
  await relist('xabcde');
  expect(gameAt(3)).toBe('c');
  await relist('yxabcde');
  expect(gameAt(4)).toBe('c');
  await pass(500);
  expect(warmed()).toEqual(['c']);
});

test('a new list waits until the pages rest', async () => {
  await openFeed();
  await fireEvent(pager(), 'scrollBeginDrag', at(0));
  await relist('xabcde');
  expect(gameAt(0)).toBe('a');
  // The drag ends where it began, and no momentum follows.
  await fireEvent(pager(), 'scrollEndDrag', at(0));
  // Without momentum there is no event for the end of the movement, so the feed needs a short
  // while to see that the pages rest.
  await pass(200);
  expect(gameAt(1)).toBe('a');
});

describe('play in place', () => {
  const isPlaying = () => fakeWebPages.length > 0;

  test.each([
    ['the title bar', () => fireEvent.press(cover('b'))],
    ["the stage's close button", () => fireEvent.press(screen.getByLabelText('Close game'))],
    ['the back button', () => act(async () => expect(pressFakeBackButton()).toBe(true))],
    [
      'the page itself',
      () => act(async () => fakeWebPages[0]?.props.onMessage?.('{"type":"navigateBack"}')),
    ],
  ])('%s ends it, and then the new list comes', async (_name, stop) => {
    await openFeed();
    // While nothing is played, the feed leaves the back button to others.
    expect(pressFakeBackButton()).toBe(false);
    await swipeTo(1);
    await fireEvent.press(cover('b'));
    expect(fakeWebPages).toHaveLength(1);
    expect(pager().props.scrollEnabled).toBe(false);
    await relist('xabcde');
    // The list with x in front is already loaded but held back during play. Only after the stop
    // does b move from page 1 to 2.
    expect(gameAt(1)).toBe('b');
    await stop();
    expect(isPlaying()).toBe(false);
    expect(pager().props.scrollEnabled).toBe(true);
    expect(gameAt(2)).toBe('b');
  });

  test('of two games with one key only the one that was tapped is played', async () => {
    // Two rows with the same key, which the feed has to tell apart by page.
    slugs = 'aab';
    await openFeed();
    await swipeTo(1);
    const covers = screen.getAllByTestId(`arcade-feed-cover-${keyOf('a')}`);
    expect(covers).toHaveLength(2);
    await fireEvent.press(covers[1]!);
    expect(fakeWebPages).toHaveLength(1);
  });

  // The tap falls while the pages still move away from page 0; when they settle on b, its play
  // must go on.
  test('a tap on a page that is still on its way counts', async () => {
    await openFeed();
    await fireEvent(pager(), 'scrollBeginDrag', at(0));
    await fireEvent.press(cover('b'));
    await fireEvent(pager(), 'momentumScrollEnd', at(1));
    expect(isPlaying()).toBe(true);
  });

  // Each row gives a time in ms and the event that lifts the splash. The event is sent one second
  // before that time, and until then the splash must still stand.
  test.each([
    ['the page is ready', 2000, () => act(async () => fakeWebPages[0]?.props.onLoadEnd?.())],
    [
      'it has drawn something in 12 s',
      12_000,
      () => act(async () => fakeWebPages[0]?.props.onMessage?.('{"type":"vzk:contentDrawn"}')),
    ],
  ])('the splash lifts when %s', async (_name, ms, happen) => {
    await openFeed();
    await fireEvent.press(cover('a'));
    const splash = () => screen.queryByTestId(`arcade-launch-splash-${keyOf('a')}`);
    await pass(ms - 1000);
    expect(splash()).not.toBeNull();
    await happen();
    // Two steps of a second in separate acts, so that timers started by the render after the first
    // can run out in the second.
    await pass(1000);
    await pass(1000);
    expect(splash()).toBeNull();
  });
});

test('with reduced motion the cover rests at its highest point and turns at once', async () => {
  // The answer is set back at the end of the test, since this mock is shared with the tests that
  // follow.
  const ask = jest.mocked(AccessibilityInfo.isReduceMotionEnabled);
  ask.mockResolvedValue(true);
  await openFeed();
  await pass(1000);
  // Reanimated exposes the animated style under this prop in Jest; the layer that carries it is
  // two parents above the cover.
  const layer = () => cover('a').parent?.parent?.props.jestAnimatedStyle?.value;
  expect(layer()).toMatchObject({ opacity: 1, transform: [{ translateY: -6 }, { scale: 1 }] });
  ask.mockResolvedValue(false);
});

test('without someone to share with, only the publisher stands at the side', async () => {
  await openFeed();
  expect(within(pager()).getAllByLabelText('Share').length).toBeGreaterThan(0);
  // With no onShare in the actions, the button must go, not just do nothing.
  await screen.rerender(feed({}));
  expect(screen.queryByLabelText('Share')).toBeNull();
});

test('without any games the feed says so, and a retry fills it', async () => {
  __resetLiveArcadeCache();
  // The fetch fails before the first render, so the feed has neither cached nor loaded games to
  // show.
  request.mockRejectedValue(new Error('offline'));
  await render(feed());
  await act(async () => void (await revalidateLiveArcadeGames()));
  const retry = screen.getByTestId('arcade-awaited-retry');
  request.mockImplementation(async () => Response.json({ v: 2, games: [row('a')] }));
  await fireEvent.press(retry);
  // No time needs to pass; this only lets the pending promises and their updates finish.
  await pass(0);
  expect(cover('a')).toBeVisible();
  expect(screen.queryByTestId('arcade-awaited')).toBeNull();
});
