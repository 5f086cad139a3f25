import { reachabilityService } from '@/platform/reachability';

import { noteReachabilityRegained } from './connActivity';
import { createSignal } from './signal';

/** Whether the internet can be reached: null until the first report, which counts as neither. */
export type Reachability = boolean | null;

let reachable: Reachability = null;
const reachabilityChange = createSignal<[Reachability]>();

export const currentReachability = (): Reachability => reachable;

export const subscribeReachability = reachabilityChange.subscribe;

/** True only when the internet came back. */
export function noteReachability(value: Reachability): boolean {
  if (value === reachable) return false;
  const regained = reachable === false && value === true;
  reachable = value;
  if (regained) noteReachabilityRegained();
  reachabilityChange.emit(value);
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
