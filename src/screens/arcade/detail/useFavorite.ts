import { useEffect, useRef, useState } from 'react';

import { isLikedLocally } from '@/data/likes/likedMirror';
import {
  postShowcaseLikeDetailed,
  syncLikedFromServer,
  type LikeFailureReason,
} from '@/data/likes/showcaseLikes';

const FAV_ERROR_MS = 4200;

/**
 * The heart of one game's page. It moves at the tap; what the device remembers changes once the gateway
 * has answered. Mount it anew for another game: an answer that comes later then finds no heart to move.
 */
export function useFavorite(slug: string) {
  const [selected, setSelected] = useState(() => isLikedLocally(slug));
  // A new record for each failure, so that the same one again counts anew.
  const [failure, setFailure] = useState<{ reason: LikeFailureReason } | null>(null);

  /** What the player wanted last; null until the heart is touched. */
  const wish = useRef<boolean>(null);
  const isTelling = useRef(false);

  useEffect(() => {
    void syncLikedFromServer(slug).then((synced) => {
      // A tap is newer than what was asked before it.
      if (synced && wish.current === null) setSelected(isLikedLocally(slug));
    });
  }, [slug]);

  useEffect(() => {
    if (!failure) return;
    const timer = setTimeout(() => setFailure(null), FAV_ERROR_MS);
    return () => clearTimeout(timer);
  }, [failure]);

  /** One request after the other: answers that overtake each other would turn the heart by themselves. */
  async function tellGateway(told: boolean): Promise<void> {
    const wanted = wish.current === true;
    const result = await postShowcaseLikeDetailed(slug, wanted ? 'like' : 'unlike');
    if (result.ok && wish.current !== wanted) return tellGateway(result.likedByMe);
    setSelected(result.ok ? result.likedByMe : told);
    if (result.ok) void syncLikedFromServer(slug);
    else setFailure({ reason: result.reason });
  }

  const toggleFav = async () => {
    wish.current = !selected;
    setSelected(!selected);
    setFailure(null);
    if (isTelling.current) return;
    isTelling.current = true;
    await tellGateway(selected);
    isTelling.current = false;
  };

  return { selected, error: failure?.reason ?? null, toggleFav };
}
