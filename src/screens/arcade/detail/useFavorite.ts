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

  const touched = useRef(false);

  useEffect(() => {
    void syncLikedFromServer(slug).then((synced) => {
      // A tap is newer than what was asked before it.
      if (synced && !touched.current) setSelected(isLikedLocally(slug));
    });
  }, [slug]);

  useEffect(() => {
    if (!failure) return;
    const timer = setTimeout(() => setFailure(null), FAV_ERROR_MS);
    return () => clearTimeout(timer);
  }, [failure]);

  const toggleFav = async () => {
    touched.current = true;
    setSelected(!selected);
    setFailure(null);
    const result = await postShowcaseLikeDetailed(slug, selected ? 'unlike' : 'like');
    if (result.ok) {
      setSelected(result.likedByMe);
      void syncLikedFromServer(slug);
    } else {
      setSelected(selected);
      setFailure({ reason: result.reason });
    }
  };

  return { selected, error: failure?.reason ?? null, toggleFav };
}
