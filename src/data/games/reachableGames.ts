import { useEffect, useMemo, useSyncExternalStore } from 'react';

import { clock } from '@/data/clock';

import { ARCADE_GAMES, arcadeSurfaceCandidates, type ArcadeGame } from './arcadeGame';
import { currentLiveArcadeGames, useArcadeCatalogWithLive } from './liveGames';
import {
  currentReachTable,
  isVisibleReach,
  reachFor,
  reachIn,
  recordProbe,
  subscribeReach,
  sweepReach,
  type ReachClass,
} from './reachTable';

/** Which games may be listed and opened, and at which address, as far as their pages are known. */
type Games = readonly ArcadeGame[];
type ClassOf = (address: string) => ReachClass;

/** The best address that is not known to be gone; the last one when all are. */
export const pickReachableSurface = (
  candidates: readonly string[],
  classOf: ClassOf,
): string | null =>
  candidates.find((address) => isVisibleReach(classOf(address))) ?? candidates.at(-1) ?? null;

export const hasVisibleSurface = (candidates: readonly string[], classOf: ClassOf): boolean =>
  candidates.some((address) => isVisibleReach(classOf(address)));

export const arcadeSurfaceUrls = (game: ArcadeGame): string[] => arcadeSurfaceCandidates(game);

export const arcadeOpenUrl = (game: ArcadeGame, now = clock.now()): string | null =>
  pickReachableSurface(arcadeSurfaceUrls(game), (address) => reachFor(address, now));

export function arcadeHasVisibleSurface(
  game: ArcadeGame,
  now = clock.now(),
  table = currentReachTable(),
): boolean {
  return hasVisibleSurface(arcadeSurfaceUrls(game), (address) => reachIn(table, address, now));
}

export function visibleArcadeGames(
  games: Games = ARCADE_GAMES,
  table = currentReachTable(),
): ArcadeGame[] {
  const now = clock.now();
  return games.filter((game) => arcadeHasVisibleSurface(game, now, table));
}

/** The game list of every arcade screen: the live games, unless the caller brings a list of its own. */
export function useArcadeGames(games: Games = ARCADE_GAMES): Games {
  const live = useArcadeCatalogWithLive(ARCADE_GAMES);
  const listed = games === ARCADE_GAMES ? live : games;
  const table = useSyncExternalStore(subscribeReach, currentReachTable);
  return useMemo(() => visibleArcadeGames(listed, table), [listed, table]);
}

/** The list as it is now, for who needs it beside a running game: asking for a newer one takes its network. */
export function currentArcadeGames(): ArcadeGame[] {
  const live = currentLiveArcadeGames();
  return visibleArcadeGames(live.length > 0 ? live : ARCADE_GAMES);
}

/** Probes the pages of the games when the screen first shows, and when the games change. */
export function useArcadeReachSweep(games: Games = ARCADE_GAMES): void {
  const addresses = useMemo(() => games.flatMap(arcadeSurfaceUrls), [games]);
  useEffect(() => {
    sweepReach(addresses).catch(() => {});
  }, [addresses]);
}

const writeBack = (address: string, status: number | null): void =>
  recordProbe(address, status === null ? { failed: true } : { status });

/** What a screen calls with the status that a page answered, null for no answer. */
export const useReachWriteback = (): typeof writeBack => writeBack;
