/*
 * Draws the lists of favorites and of recent games with their real stores of likes and plays,
 * while navigation and the list of games are faked. Each test sets the games that exist, writes
 * likes or plays, and reads the order from the cards' labels.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { GENERATED_ENV } from '@/data/build/env';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { fakeGame } from '@/data/games/fakeGame';
import { noteGamePlayed } from '@/data/games/recentlyPlayed';
import { writeLikedMirror } from '@/data/likes/likedMirror';

import { ArcadeFavsScreen } from './ArcadeFavsScreen';
import { ArcadeRecentScreen } from './ArcadeRecentScreen';

const mockNavigation = { canGoBack: () => true, goBack: jest.fn() };
const mockOpenRoute = jest.fn();
let mockGames: ArcadeGame[] = [];
// Jest lifts these calls above the imports, so the factories hand out functions that read the mock
// variables only when called, after they have been set.
jest.mock('@react-navigation/native', () => ({ useNavigation: () => mockNavigation }));
jest.mock('@/screens/openRoute', () => ({ useOpenRoute: () => mockOpenRoute }));
jest.mock('@/data/games/reachableGames', () => ({ useArcadeGames: () => mockGames }));
jest.mock('@/ui/swipeBack/SwipeBackHost', () => ({
  SwipeBackHost: ({ children }: { children: unknown }) => children,
}));

const cards = (): string[] =>
  screen.queryAllByTestId(/-card-/).map(({ props }) => props.accessibilityLabel);

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test' });
});
afterEach(() => jest.useRealTimers());

test('liked games stand newest first, and come and go with their likes', async () => {
  mockGames = ['a', 'b', 'c'].map((slug) => fakeGame(slug));
  // The clock moves on before each write, so that no two likes fall on the same moment and
  // "newest" is well defined.
  const like = (slug: string, liked: boolean) => {
    jest.advanceTimersByTime(1000);
    writeLikedMirror(slug, liked);
  };
  // This game is liked but not among the known ones, so the list still counts as empty.
  like('hidden', true);
  await render(<ArcadeFavsScreen />);
  expect(screen.getByText('No favorites yet')).toBeTruthy();
  await fireEvent.press(screen.getByText('Back to games'));
  expect(mockNavigation.goBack).toHaveBeenCalledTimes(1);

  await act(async () => like('c', true));
  await act(async () => like('a', true));
  expect(cards()).toEqual(['a', 'c']);
  await act(async () => like('a', false));
  expect(cards()).toEqual(['c']);
  await fireEvent.press(screen.getByTestId('arcade-favs-card-live-c'));
  expect(mockOpenRoute).toHaveBeenCalledWith('Arcade', { play: 'live-c' });
});

test('played games stand latest first, at most five, without those that are gone', async () => {
  mockGames = ['a', 'b', 'c', 'd', 'e', 'f'].map((slug) => fakeGame(slug));
  // The last five plays are f, e, gone, c and b. The unknown one drops out after it has taken a
  // place, so four cards remain and a, the sixth, doesn't move up.
  ['a', 'b', 'c', 'gone', 'e', 'f'].forEach((slug) => noteGamePlayed(`live-${slug}`));
  await render(<ArcadeRecentScreen />);
  expect(cards()).toEqual(['f', 'e', 'c', 'b']);
});
