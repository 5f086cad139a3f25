/*
 * Checks the pure rules behind the start page: which games a chip lists and in what order, which
 * ribbon a position gets, and what rating is shown.
 */
import { fakeGame } from '@/data/games/fakeGame';

import { gamesUnderChip, homeBadge, starOf, type HomeChip } from './homeGames';

/**
 * The categories mix upper and lower case on purpose, since matching must not depend on it.
 */
const games = [
  fakeGame('newest', { category: 'Card game' }),
  fakeGame('duel', { category: 'VERSUS · Arcade' }),
  fakeGame('kings-escape', { category: 'Board, CARDS' }),
  fakeGame('plan', { category: 'real-time Strategy' }),
];

/**
 * The favourites come with the highest number first, so plan (3) precedes newest (1). The key gone
 * matches no game and has to be skipped.
 */
const liked = new Map([
  ['newest', 1],
  ['gone', 2],
  ['plan', 3],
]);

// The theme moves kings-escape to the front only under forYou. With a null theme the given order
// stays.
test.each<[HomeChip, string | null, string[]]>([
  ['forYou', 'brovane', ['kings-escape', 'newest', 'duel', 'plan']],
  ['forYou', null, ['newest', 'duel', 'kings-escape', 'plan']],
  ['new', 'brovane', ['newest', 'duel', 'kings-escape', 'plan']],
  ['duo', 'brovane', ['duel', 'kings-escape', 'plan']],
  ['fav', 'brovane', ['plan', 'newest']],
])('%s with the theme %s lists %j', (chip, theme, slugs) => {
  expect(gamesUnderChip(chip, games, theme, liked).map(({ templateKey }) => templateKey)).toEqual(
    slugs,
  );
});

test('ribbons go by position, except on internal games', () => {
  const [solo, duo] = [
    fakeGame('a', { category: 'puzzle' }),
    fakeGame('b', { category: 'Versus' }),
  ];
  const internal = fakeGame('c', { stage: 'internal' });
  // Tries positions 0 to 4, so the index in the result is the place in the grid.
  const colors = (game: typeof solo) => [0, 1, 2, 3, 4].map((at) => homeBadge(game, at)?.color);
  expect(colors(solo)).toEqual(['gold', 'green', 'magenta', undefined, undefined]);
  expect(colors(duo)).toEqual(['gold', 'green', 'magenta', 'violet', undefined]);
  // The set folds five equal colours into one. A position without a ribbon would add undefined and
  // fail.
  expect(new Set(colors(internal))).toEqual(new Set(['orange']));
});

// The slug constructor is also a property that plain objects inherit, so a careless lookup by slug
// would find a function instead of nothing.
test('every game of the feed has the same rating, whatever its slug', () => {
  expect(['king', 'crown', 'constructor'].map((slug) => starOf(fakeGame(slug)))).toEqual([
    '4.6',
    '4.6',
    '4.6',
  ]);
});
