import { useEffectEvent, useLayoutEffect } from 'react';

/** Answers true when it has dealt with the press. */
export type BackListener = () => boolean;

export type SubscribeBack = (listener: BackListener) => () => void;

/** Listens from the moment it is enabled; another function on a later render keeps its place in the row. */
export function useBackListener(
  subscribe: SubscribeBack,
  listener: BackListener,
  enabled: boolean,
): void {
  const latest = useEffectEvent(listener);
  // Whoever can see what listens can press, too.
  useLayoutEffect(() => (enabled ? subscribe(() => latest()) : undefined), [subscribe, enabled]);
}
