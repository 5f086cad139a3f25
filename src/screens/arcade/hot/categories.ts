import type { ArcadeGame } from '@/data/games/arcadeGame';

/** What stands before the first "·" of a game's category. */
export const primaryCategory = ({ category }: ArcadeGame): string =>
  (category.split('·')[0] ?? '').trim();

/** Each category once, in the order of the games. */
export const arcadeCategoriesOf = (games: readonly ArcadeGame[]): string[] =>
  [...new Set(games.map(primaryCategory))].filter(Boolean);
