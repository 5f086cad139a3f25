/*
 * Checks which cards of a thousand exist at a given scroll offset, by reading the positions that
 * the drawn cards show. The window, the header and the card heights are fixed, so the expected
 * ranges can be worked out by hand.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, Text } from 'react-native';

import { fakeGame } from '@/data/games/fakeGame';

import { CardGrid } from './CardGrid';
import { makeListPlace } from './listPlace';

const HEADER_H = 400;
/**
 * 150 for the fixed part, 40 for text and a gap of 10. A window of 800 thus holds four rows, and
 * the header is as high as two.
 */
const ROW_H = 200;
const games = Array.from({ length: 1000 }, (_, index) => fakeGame(`g${index}`));

const grid = (place = makeListPlace(null), shown = games) => (
  <CardGrid
    testID="grid"
    place={place}
    games={shown}
    columns={2}
    cardHeight={{ text: 40, rest: 150 }}
    columnGap={10}
    rowGap={10}
    header={<Text>header</Text>}
    style={null}
    renderCard={(_, position) => <Text testID="card">{position}</Text>}
  />
);

const drawn = () => {
  const cards = screen.queryAllByTestId('card').map((card) => Number(card.props.children));
  return { first: cards[0], last: cards.at(-1), count: cards.length };
};
const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByTestId('grid'), { nativeEvent: { contentOffset: { x: 0, y } } });

/**
 * Stands in for the window's size, from which the grid takes its height and text scale.
 */
const onPhone = (fontScale: number) =>
  jest.spyOn(Dimensions, 'get').mockReturnValue({ width: 400, height: 800, scale: 1, fontScale });
beforeEach(() => void onPhone(1));
afterEach(() => jest.restoreAllMocks());

test('only cards near the screen exist, wherever the list stands', async () => {
  const place = makeListPlace(null);
  // No layout is reported in a test, so the header's height has to be known beforehand.
  place.keep({ headerHeight: HEADER_H });
  const { unmount } = await render(grid(place));
  expect(drawn()).toEqual({ first: 0, last: 13, count: 14 });

  await scrollTo(HEADER_H + 100 * ROW_H);
  // Row 100 is at the top. Scrolling down draws half a screen above and two below: rows 98 to 112,
  // which are cards 196 to 225.
  expect(drawn()).toEqual({ first: 196, last: 225, count: 30 });
  expect(screen.queryByText('header')).toBeNull();
  await scrollTo(HEADER_H + 99 * ROW_H);
  // One row up, the margins swap: rows 91 to 105.
  expect(drawn()).toMatchObject({ first: 182, last: 211 });

  // Back from a game: there again, without the cards above.
  await unmount();
  await render(grid(place));
  // At rest, the margins are half a screen above and one below, so row 99 at the top gives rows 97
  // to 107.
  expect(drawn()).toMatchObject({ first: 194, last: 215 });
  expect(screen.getByTestId('grid').props.contentOffset.y).toBe(HEADER_H + 99 * ROW_H);
});

test('a list that has become shorter shows its end', async () => {
  const place = makeListPlace(null);
  // Far beyond the end: 21 games fill 11 rows. The top row is held at 7, so rows 5 to 10 are
  // drawn, with 11 cards.
  place.keep({ headerHeight: HEADER_H, offset: 50_000 });
  await render(grid(place, games.slice(0, 21)));
  expect(drawn()).toMatchObject({ last: 20 });
  expect(drawn().count).toBeGreaterThan(8);
});

test('large texts make higher rows', async () => {
  onPhone(2);
  const place = makeListPlace(null);
  place.keep({ headerHeight: HEADER_H });
  await render(grid(place));
  // Text of double size takes 80, so rows lie 240 apart.
  await scrollTo(HEADER_H + 100 * 240);
  expect(drawn().first).toBe(194);
});
