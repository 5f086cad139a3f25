/*
 * Joins the known games with the device's likes and hands the result to the shared list page. The
 * selection is made again only when one of the two changes.
 */
import { useMemo } from 'react';

import { useArcadeGames } from '@/data/games/reachableGames';
import { useLikedMirror } from '@/data/likes/likedMirror';
import { useLocale } from '@/data/locale/locale';

import { favoriteGames } from './gameLists';
import { GameListPage } from './GameListPage';

/** The games that this device likes. */
export function ArcadeFavsScreen() {
  useLocale();
  const games = useArcadeGames();
  const mirror = useLikedMirror();
  const favorites = useMemo(() => favoriteGames(games, mirror), [games, mirror]);
  return <GameListPage list="favs" games={favorites} />;
}
