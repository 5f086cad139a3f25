/*
 * Holds the hint that was last raised, shows it as a toast for ARCADE_HINT_MS, and maps each hint
 * to its catalog text. Several hints may share one text, as like and comment do.
 */
import { useState } from 'react';

import { at } from '@/data/locale/arcadeCatalog';
import { Toast, useBriefly } from '@/ui/Toast';

export const ARCADE_HINT_MS = 2200;

const HINT_KEYS = {
  following: 'arcade.feed.followingSoon',
  like: 'arcade.feed.socialSoon',
  comment: 'arcade.feed.socialSoon',
  publisher: 'arcade.feed.publisherSoon',
  play: 'arcade.play.unavailable',
} as const;

export type ArcadeHint = keyof typeof HINT_KEYS;

export const unavailableHintKey = (hint: ArcadeHint) => HINT_KEYS[hint];

/** The hint on screen and the way to raise one. */
export function useArcadeHint(): [ArcadeHint | null, (hint: ArcadeHint) => void] {
  // The hint is wrapped in a fresh object, so raising the same one twice is still a state change;
  // React would skip an equal string.
  const [raised, setRaised] = useState<{ hint: ArcadeHint } | null>(null);
  // Created once, so callers can hold raise in memoized handlers.
  const [raise] = useState(() => (hint: ArcadeHint) => setRaised({ hint }));
  return [useBriefly(raised, ARCADE_HINT_MS)?.hint ?? null, raise];
}

export const HintToast = ({ hint }: { hint: ArcadeHint | null }) => (
  <Toast testID="arcade-hint" text={hint && at(unavailableHintKey(hint))} />
);
