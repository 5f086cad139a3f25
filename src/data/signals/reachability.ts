import { reachabilityService } from '@/platform/reachability';

import { callListeners } from './callListeners';
import { noteReachabilityRegained } from './connActivity';

/** Whether the internet can be reached: null until the first report, which counts as neither. */
export type Reachability = boolean | null;

let reachable: Reachability = null;
const listeners = new Set<(value: Reachability) => void>();

export const currentReachability = (): Reachability => reachable;

export function subscribeReachability(listener: (value: Reachability) => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** True only when the internet came back. */
export function noteReachability(value: Reachability): boolean {
  if (value === reachable) return false;
  const regained = reachable === false && value === true;
  reachable = value;
  if (regained) noteReachabilityRegained();
  callListeners(listeners, value);
  return regained;
}

export function installReachabilityBridge({
  onRegained,
}: { onRegained?: () => void } = {}): () => void {
  return reachabilityService.subscribe(({ isInternetReachable, isConnected }) => {
    const regained = noteReachability(isInternetReachable ?? isConnected ?? null);
    if (!regained) return;
    try {
      onRegained?.();
    } catch {
      // The reports go on.
    }
  });
}
