import { useEffect, useEffectEvent, useRef } from 'react';

import { arcadeCoverOf, type ArcadeGame } from '@/data/games/arcadeGame';
import { arcadeOpenUrl } from '@/data/games/reachableGames';
import { recordProbe } from '@/data/games/reachTable';
import { fetchWithoutCookies } from '@/data/http/fetchWithoutCookies';
import { warmPicture } from '@/ui/covers/warmPictures';

/** From resting on a game to asking for its page. */
export const FEED_WARM_DELAY_MS = 500;
const COVERS_AHEAD = 2;

/** Asks for the page where the game would open. A page that is gone takes its game off the lists. */
async function warmPage(game: ArcadeGame): Promise<void> {
  try {
    const address = arcadeOpenUrl(game);
    if (address === null) return;
    const answer = await fetchWithoutCookies(address, { method: 'GET' });
    recordProbe(address, { status: answer.status });
    // Only a page that was read to its end is kept by the network's cache.
    await answer.text();
  } catch {
    // No answer tells nothing about the page.
  }
}

/** Warms the page of the game on screen, each game at most once while the feed is shown. */
export function usePageWarmUp(game: ArcadeGame | undefined): void {
  const warmed = useRef(new Set<string>());
  const warm = useEffectEvent(() => {
    if (game) void warmPage(game);
  });
  const key = game?.key;
  useEffect(() => {
    if (key === undefined || warmed.current.has(key)) return;
    warmed.current.add(key);
    const timer = setTimeout(() => warm(), FEED_WARM_DELAY_MS);
    return () => clearTimeout(timer);
  }, [key]);
}

/** Has the next covers ready before they are swiped to. */
export function useCoverPrefetch(games: readonly ArcadeGame[], index: number): void {
  useEffect(() => {
    for (const game of games.slice(index + 1, index + 1 + COVERS_AHEAD)) {
      void warmPicture(arcadeCoverOf(game));
    }
  }, [games, index]);
}
