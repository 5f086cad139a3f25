import type { ArcadeGame } from '@/data/games/arcadeGame';
import type { LikedMirror } from '@/data/likes/likedMirror';

type Games = readonly ArcadeGame[];

/** The liked games, the newest like first. */
export function favoriteGames(games: Games, mirror: LikedMirror): ArcadeGame[] {
  const likedAt = ({ templateKey }: ArcadeGame) => mirror.get(templateKey) ?? 0;
  return games
    .filter(({ templateKey }) => mirror.has(templateKey))
    .sort((a, b) => likedAt(b) - likedAt(a));
}

/** The games with these keys, in the keys' order. */
export function recentGames(games: Games, keys: readonly string[]): ArcadeGame[] {
  return [...new Set(keys)].flatMap((key) => games.find((game) => game.key === key) ?? []);
}

/** One key for each row: two may share theirs, and each row keeps its own when another one goes. */
export function listKeysOf(rows: readonly { key: string }[]): string[] {
  const seen = new Map<string, number>();
  return rows.map(({ key }) => {
    const count = seen.get(key) ?? 0;
    seen.set(key, count + 1);
    return count === 0 ? key : `${key} ${count}`;
  });
}
