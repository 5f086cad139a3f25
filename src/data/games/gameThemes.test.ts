/*
 * Checks how a raw theme value becomes an id, how a game falls back to its template's theme, and
 * how lists are ordered or narrowed by theme.
 */
import type { ArcadeGame } from './arcadeGame';
import { fakeGame } from './fakeGame';
import { normalizeTheme, rankByTheme, sameThemePool, themeOf } from './gameThemes';

const game = (slug: string, theme?: string): ArcadeGame => ({ ...fakeGame(slug), theme });

const stack = game('sky-stack');
const king = game('kings-escape');
/**
 * The spaces make this theme normalize to null, so the game still counts as brovane through its
 * template key.
 */
const vault = game('royal-vault', 'not a theme');

test.each([
  [' Brovane ', 'brovane'],
  ['a_b', null],
  ['-a', null],
  ['', null],
  ['a'.repeat(48), 'a'.repeat(48)],
  ['a'.repeat(49), null],
  [7, null],
])('the theme id of %j is %j', (value, theme) => expect(normalizeTheme(value)).toBe(theme));

test('a game counts by its own theme, else by its template', () => {
  expect([vault, game('kings-escape', 'Other'), game('constructor')].map(themeOf)).toEqual([
    'brovane',
    'other',
    null,
  ]);
});

// A king without a companion gets the whole list back, and so does stack, which has no theme.
test('the games of a theme come first, or alone when there are several', () => {
  const all = [stack, king, vault];
  expect(rankByTheme(all, 'brovane')).toEqual([king, vault, stack]);
  expect(rankByTheme(all, '')).toEqual(all);
  expect(sameThemePool(all, king)).toEqual([king, vault]);
  expect(sameThemePool([stack, king], king)).toEqual([stack, king]);
  expect(sameThemePool(all, stack)).toBe(all);
});
