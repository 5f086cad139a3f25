/*
 * Checks the sums behind the recommendation screen: its scale, its choice of games and the places
 * its cards take.
 */
import { fakeGame } from '@/data/games/fakeGame';

import { recoProposals, recoScale, recoSpan } from './ThemeRecoScreen';

// The tighter side decides: 516 by 558 gives min(2, 1) = 1. The last row is sideways and measured
// against 500 by 330, so min(2, 1) = 1 again.
test.each([
  [258, 558, 1],
  [516, 558, 1],
  [516, 1116, 2],
  [1000, 330, 1],
])('a window of %d by %d is drawn at %d', (width, height, scale) => {
  expect(recoScale({ width, height })).toBe(scale);
});

test('proposes at most four others, of the same line where there are any', () => {
  const plain = ['a', 'b', 'c', 'd', 'e', 'f'].map((slug) => fakeGame(slug));
  const [king, vault] = [fakeGame('kings-escape'), fakeGame('royal-vault')];
  const slugs = (...given: Parameters<typeof recoProposals>) =>
    recoProposals(...given).map(({ templateKey }) => templateKey);
  expect(slugs([...plain, king, vault], king)).toEqual(['royal-vault']);
  expect(slugs([king, ...plain], king)).toEqual(['a', 'b', 'c', 'd']);
  expect(slugs(plain, fakeGame('b'))).toEqual(['a', 'c', 'd', 'e']);
});

// Three cards cover 1 + 1 + 2 places, and two cover 2 + 2.
test.each([1, 2, 3, 4])('%d cards leave none of the four places empty', (count) => {
  const spans = Array.from({ length: count }, (_, index) => recoSpan(index, count));
  expect(spans.reduce((sum, { columns, rows }) => sum + columns * rows, 0)).toBe(4);
});
