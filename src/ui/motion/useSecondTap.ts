import { useCallback, useLayoutEffect, useRef } from 'react';

import { clock } from '@/data/clock';

export const DOUBLE_TAP_MS = 300;

/**
 * Tells whether a tap may be the second half of the one that opened something. Impatient thumbs tap
 * twice, and the second tap is not meant for what has just come up beneath it.
 */
export function useSecondTap(open: boolean): () => boolean {
  const openedAt = useRef(-DOUBLE_TAP_MS);
  useLayoutEffect(() => {
    if (open) openedAt.current = clock.monotonic();
  }, [open]);
  return useCallback(() => clock.monotonic() - openedAt.current < DOUBLE_TAP_MS, []);
}
