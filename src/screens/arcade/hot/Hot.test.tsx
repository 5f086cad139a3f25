/*
 * Renders the whole grid screen with a mocked list of games and reads the result from test IDs and
 * radio roles. A test changes the list through the mock and then renders again, since the mock
 * alone doesn't update the screen.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import { GENERATED_ENV } from '@/data/build/env';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { fakeGame } from '@/data/games/fakeGame';

import { Hot } from './Hot';

/**
 * The prefix "mock" is required: Jest lifts jest.mock above the other statements and lets its
 * factory refer only to outer variables named like this.
 */
const mockGames = jest.fn<readonly ArcadeGame[], []>();
jest.mock('@/data/games/reachableGames', () => ({ useArcadeGames: () => mockGames() }));

const hot = () => <Hot topInset={0} onOpen={jest.fn()} onCompose={jest.fn()} />;
const cards = () => screen.queryAllByTestId(/^arcade-card-/).map((card) => card.props.testID);
const selectedChips = () => screen.queryAllByRole('radio', { checked: true });

// The card width expected below depends on this window width of 450.
beforeEach(() => {
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
  jest
    .spyOn(Dimensions, 'get')
    .mockReturnValue({ width: 450, height: 900, scale: 1, fontScale: 1 });
});

test('chips narrow the grid, and one whose category has gone leaves it empty', async () => {
  const puzzles = [
    fakeGame('a', { category: 'Puzzle · New' }),
    fakeGame('b', { category: 'Puzzle' }),
  ];
  // Two rows of the feed may share one slug.
  const others = [fakeGame('c', { category: 'Arcade' }), fakeGame('c', { category: 'Arcade' })];
  // Arcade comes first, so the order of the cards shows that the grid keeps the feed's order.
  mockGames.mockReturnValue([...others, ...puzzles]);
  await render(hot(), { wrapper: GestureHandlerRootView });
  expect(cards()).toEqual([
    'arcade-card-live-c',
    'arcade-card-live-c',
    'arcade-card-live-a',
    'arcade-card-live-b',
  ]);
  expect(screen.getByTestId('arcade-card-live-a')).toHaveStyle({ width: 128 });

  await fireEvent.press(screen.getByRole('radio', { name: 'Puzzle' }));
  expect(cards()).toEqual(['arcade-card-live-a', 'arcade-card-live-b']);

  expect(selectedChips()).toHaveLength(1);

  // The choice is still "Puzzle", but no game has that category now. Its chip is gone and "All"
  // isn't selected in its stead, so no radio is checked.
  mockGames.mockReturnValue(others);
  await screen.rerender(hot());
  expect(cards()).toEqual([]);
  expect(selectedChips()).toEqual([]);
});

test('without any games there is a place for them', async () => {
  mockGames.mockReturnValue([]);
  await render(hot(), { wrapper: GestureHandlerRootView });
  expect(screen.getByTestId('arcade-awaited')).toBeVisible();
});
