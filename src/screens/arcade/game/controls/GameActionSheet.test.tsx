import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { fakeGame } from '@/data/games/fakeGame';

import { buildGameActions, GameActionSheet } from './GameActionSheet';

jest.mock('react-native-safe-area-context', () => ({
  useSafeAreaInsets: () => ({ top: 0, bottom: 0, left: 0, right: 0 }),
}));

const game = fakeGame('sky-stack', {
  title: 'Sky Stack',
  category: 'casual',
  coverUrl: 'https://vzk.example/cover.webp',
});
const calls: string[] = [];
const onClose = () => calls.push('closed');
const actions = buildGameActions(game, { onShare: ({ key }) => calls.push(`share ${key}`) });
const sheet = (visible: boolean, reduceMotion = false) => (
  <GameActionSheet
    {...{ visible, reduceMotion, game, actions, onClose }}
    testIDPrefix="arcade-game"
  />
);
const pass = (ms: number) => act(async () => jest.advanceTimersByTime(ms));
const shown = () => screen.queryByTestId('arcade-game-sheet') !== null;

beforeEach(() => {
  jest.useFakeTimers();
  calls.length = 0;
});

test('it lists what somebody handles; a row closes the sheet, then acts', async () => {
  const all = { onShare: jest.fn(), onFavorite: jest.fn(), onReportBug: jest.fn() };
  expect(buildGameActions(game, all).map(({ label }) => label)).toEqual([
    'Save',
    'Report a bug',
    'Share',
  ]);
  await render(sheet(true));
  expect(screen.queryByText('Save')).toBeNull();
  await fireEvent.press(screen.getByText('Share'));
  expect(calls).toEqual(['closed', 'share live-sky-stack']);
});

test('it leaves after its animation, unless it is opened again, and takes no taps meanwhile', async () => {
  await render(sheet(false));
  expect(shown()).toBe(false);
  await screen.rerender(sheet(true));
  await screen.rerender(sheet(false));
  await fireEvent.press(screen.getByText('Share'));
  expect(calls).toEqual([]);
  await pass(150);
  await screen.rerender(sheet(true));
  await pass(1000);
  expect(shown()).toBe(true);
  await screen.rerender(sheet(false));
  await pass(199);
  expect(shown()).toBe(true);
  await pass(1);
  expect(shown()).toBe(false);
});

test('with reduced motion it is gone at once', async () => {
  await render(sheet(true, true));
  await screen.rerender(sheet(false, true));
  expect(shown()).toBe(false);
});

test('the panel can be seen once its height is known', async () => {
  await render(sheet(true));
  const panel = () =>
    screen.getByTestId('arcade-game-sheet-panel', { includeHiddenElements: true });
  const layout = (height: number) =>
    fireEvent(panel(), 'layout', { nativeEvent: { layout: { height } } });
  const opacity = () => StyleSheet.flatten(panel().props.style).opacity;
  await layout(0);
  expect(opacity()).toBe(0);
  await layout(320.4);
  expect(opacity()).toBe(1);
});
