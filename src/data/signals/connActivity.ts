/*
 * Keeps one record of how the server connection fares and tells listeners of every change.
 * Connection events and regained reachability both end in the same merge, which replaces the
 * record and then emits a copy. The record belongs to the module, so whoever imports it shares the
 * same counts and times.
 */
import { clock } from '@/data/clock';

import { createSignal } from './signal';

/** How the long-lived server connection fares. Times are wall-clock; 0 means never, or not down. */
export type ConnActivity = {
  attempt: number;
  downSinceMs: number;
  recoveredAtMs: number;
  degraded: boolean;
};

export type ConnEvent = {
  /** "connected", "down", or anything else for a retry. */
  type: string;
  recovered?: boolean;
  attempt?: number;
  degraded?: boolean;
};

let activity: ConnActivity = { attempt: 0, downSinceMs: 0, recoveredAtMs: 0, degraded: false };
const activityChange = createSignal<[ConnActivity]>();
/** @uncalled */
export const subscribeConnActivity = activityChange.subscribe;

export const currentConnActivity = (): ConnActivity => ({ ...activity });

/**
 * Fields left out keep their value. Readers and listeners get a copy, so altering it leaves the
 * record as it was.
 */
function change(fields: Partial<ConnActivity>): void {
  activity = { ...activity, ...fields };
  activityChange.emit(currentConnActivity());
}

export const noteReachabilityRegained = (): void => change({ recoveredAtMs: clock.now() });

export function noteConnEvent({ type, recovered, attempt = 0, degraded = false }: ConnEvent): void {
  if (type === 'connected') {
    // A plain first connection leaves the earlier recovery time standing.
    const recovery = recovered ? { recoveredAtMs: clock.now() } : {};
    return change({ attempt: 0, degraded: false, downSinceMs: 0, ...recovery });
  }
  // Only the first event of a break sets the time; later ones keep it, until "connected" puts it
  // back to 0.
  const downSinceMs = activity.downSinceMs || clock.now();
  if (type === 'down') return change({ downSinceMs });
  // An attempt of 3.7 is stored as 3; one that is missing, negative or not finite adds 1 to the
  // stored count.
  const counted = Number.isFinite(attempt) && attempt > 0;
  change({
    attempt: counted ? Math.trunc(attempt) : activity.attempt + 1,
    degraded,
    downSinceMs,
  });
}
