/*
 * Picks the recently played games out of the known ones for the shared list page. The played keys
 * are read again only when the list of games changes.
 */
import { useMemo } from 'react';

import { useArcadeGames } from '@/data/games/reachableGames';
import { recentPlayedKeys } from '@/data/games/recentlyPlayed';
import { useLocale } from '@/data/locale/locale';

import { recentGames } from './gameLists';
import { GameListPage } from './GameListPage';

/** The games that were played last. */
export function ArcadeRecentScreen() {
  useLocale();
  const games = useArcadeGames();
  const recent = useMemo(() => recentGames(games, recentPlayedKeys()), [games]);
  return <GameListPage list="recent" games={recent} />;
}
