/*
 * Tests on fake timers when the launch splash lifts, when it reports a slow launch, how its bar
 * pauses in the background and which bundled picture it shows. Time advances only through `pass`,
 * and `ready` changes by rendering again.
 */
import { act, render, screen } from '@testing-library/react-native';

import { fakeGame } from '@/data/games/fakeGame';
import { markLandingCoverHint } from '@/data/landing/landingCoverHint';
import { fakeAppStateListenerCount, setFakeAppState } from '@/platform/fakes/appState';

import { GameLaunchSplash } from './GameLaunchSplash';
import { bundledLaunchArt } from './launchArt';

const game = fakeGame('kings-escape', {
  title: "King's Escape",
  coverUrl: 'https://vzk.example/cover.webp',
});
const splash = (ready: boolean, reduceMotion = false) => (
  <GameLaunchSplash game={game} ready={ready} reduceMotion={reduceMotion} />
);
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const root = () => screen.queryByTestId('arcade-launch-splash-live-kings-escape');

beforeEach(() => jest.useFakeTimers());

// The splash stays at least 420 ms and then fades for 260, hence 680; reduced motion skips the
// fade. Ready at 3000 is past the minimum, so only the fade is added. Going unready at 300 and
// ready again at 350 still counts the minimum from mounting, and going unready at 450 no longer
// stops a fade that began at 420.
test.each([
  // ready at these times (ms), reduced motion, last moment seen
  { turns: [0], reduced: false, until: 680 },
  { turns: [0], reduced: true, until: 420 },
  { turns: [3000], reduced: false, until: 3260 },
  { turns: [100, 300, 350], reduced: false, until: 680 },
  { turns: [0, 450], reduced: false, until: 680 },
])('ready switching at $turns lifts the splash at $until', async ({ turns, reduced, until }) => {
  await render(splash(false, reduced));
  let now = 0;
  let ready = false;
  for (const turn of turns) {
    await pass(turn - now);
    now = turn;
    ready = !ready;
    await screen.rerender(splash(ready, reduced));
  }
  // Looks 1 ms before the expected end and 1 ms after it.
  await pass(until - 1 - now);
  expect(root()).not.toBeNull();
  await pass(2);
  expect(root()).toBeNull();
});

test('a slow launch says so, and one without an end is shown as it is', async () => {
  await render(splash(false));
  await pass(7999);
  expect(screen.queryByText(/network is slow/)).toBeNull();
  await pass(1);
  expect(screen.getByText('Still loading — the network is slow')).toBeTruthy();
  // 8000 + 21 999 is 1 ms short of the 30 s limit. The limit and the fade are passed in separate
  // steps, because the overdue state has to render before the fade's timer is set.
  await pass(21_999);
  expect(root()).not.toBeNull();
  await pass(1);
  await pass(260);
  expect(root()).toBeNull();
});

test('the bar stands still in the background, on one subscription for all', async () => {
  // Reads the fill's current shift from the animated style that Reanimated exposes under Jest.
  const place = (): number => {
    const fill = screen.getAllByTestId('vzk-launch-bar')[0]?.children[0];
    if (!fill || typeof fill === 'string') throw new Error('The bar is empty.');
    return fill.props.jestAnimatedStyle.value.transform[0].translateX;
  };
  await render(
    <>
      {splash(false)}
      {splash(false)}
    </>,
  );
  expect(fakeAppStateListenerCount()).toBe(1);
  await pass(300);
  const moving = place();
  expect(moving).toBeGreaterThan(0);
  await act(async () => setFakeAppState('inactive'));
  await pass(100);
  const stopped = place();
  await pass(300);
  expect(place()).toBe(stopped);
  await act(async () => setFakeAppState('active'));
  // The bar starts again from 0 on return, so it needs time to move before its place is compared.
  await pass(200);
  expect(place()).not.toBe(stopped);
  await screen.unmount();
  expect(fakeAppStateListenerCount()).toBe(0);
});

test('the landing hint picks the picture while it is fresh', async () => {
  // Mounts a new splash for each look, since the hint is read only on mounting.
  const shown = async () => {
    await render(splash(false));
    const { source } = screen.getByTestId('vzk-launch-cover').props;
    await screen.unmount();
    return source;
  };
  const base = bundledLaunchArt(game, null);
  const snake = bundledLaunchArt(game, 'serpent');
  expect(snake).not.toEqual(base);

  // The hint is found inside a longer text and in capitals. It still counts at exactly 20 000 ms
  // and is stale 1 ms later.
  markLandingCoverHint(game.key, 'Big SERPENT sale');
  await pass(20_000);
  expect(await shown()).toEqual(snake);
  await pass(1);
  expect(await shown()).toEqual(base);
  // A hint left for another game's key must not change this game's picture.
  markLandingCoverHint('live-sky-stack', 'serpent');
  expect(await shown()).toEqual(base);
});

test('a game without the variant keeps its picture, and one without any has none', () => {
  const serpent = { templateKey: 'neon-serpent' };
  expect(bundledLaunchArt(serpent, 'snake')).toBe(bundledLaunchArt(serpent, null));
  // Plain objects inherit a `constructor` member, so a lookup that ignores ownership would return
  // a function here instead of null.
  expect(bundledLaunchArt({ templateKey: 'constructor' }, 'snake')).toBeNull();
});
