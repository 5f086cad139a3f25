import { ARCADE_GAMES, hasArcadeStaticAsset, type ArcadeGame } from './arcadeGame';
import { liveGameByKey } from './liveGames';

const pinnedGames = new Map<string, ArcadeGame>();

/** Keeps a game that a landing link opened, whatever the catalog says later. */
export function pinLandingArcadeGame(game: ArcadeGame): void {
  if (!hasArcadeStaticAsset(game.key)) pinnedGames.set(game.key, game);
}

export const arcadeGameByKey = (key: string): ArcadeGame | null =>
  ARCADE_GAMES.find((game) => game.key === key) ??
  liveGameByKey(key) ??
  pinnedGames.get(key) ??
  null;
