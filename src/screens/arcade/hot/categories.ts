import type { ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeGenreOf } from '@/data/rewards/rvTarget';

export const primaryCategory: (game: ArcadeGame) => string = arcadeGenreOf;

/** Each category once, in the order of the games. */
export const arcadeCategoriesOf = (games: readonly ArcadeGame[]): string[] =>
  [...new Set(games.map(primaryCategory))].filter(Boolean);
