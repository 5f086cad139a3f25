import { useEffect, useRef, useState } from 'react';

import { isBootstrappingSession } from '@/data/session/sessionStore';
import { keepTrying, type Endeavour } from '@/data/signals/keepTrying';

import {
  liveFeedFresh,
  revalidateLiveArcadeGames,
  useGamesArrival,
  useLiveArcadeGames,
} from './liveGames';
import { arcadeSurfaceUrls } from './reachableGames';
import { probePages } from './reachTable';

/** The start asks by itself, once it knows who is signed in. */
async function askForList(): Promise<boolean | 'too early'> {
  if (isBootstrappingSession()) return 'too early';
  return liveFeedFresh() || (await revalidateLiveArcadeGames()) !== null;
}

/** For a screen without a game to show: asks until there is a list, and tells how that goes. */
export function useAwaitedGames() {
  const arrival = useGamesArrival();
  // They are listed, but all their pages were gone.
  const gone = useLiveArcadeGames();
  const [isProbing, setProbing] = useState(false);
  const asking = useRef<Endeavour>(null);

  useEffect(() => {
    const endeavour = keepTrying(askForList);
    asking.current = endeavour;
    endeavour.start();
    return endeavour.stop;
  }, []);

  async function retry(): Promise<void> {
    asking.current?.start();
    setProbing(true);
    await probePages(gone.flatMap(arcadeSurfaceUrls));
    setProbing(false);
  }
  if (gone.length === 0) return { arrival, retry };
  return { arrival: isProbing ? ('next try' as const) : ('failed' as const), retry };
}
