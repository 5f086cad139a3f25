/*
 * Passes a test's reports on to the subscribers. Nothing is kept, so whoever subscribes later
 * hears only the reports that follow.
 */
import type { ReachabilityReport, ReachabilityService } from '../reachability';

const listeners = new Set<(report: ReachabilityReport) => void>();

export const reportFakeReachability = (report: ReachabilityReport): void =>
  listeners.forEach((listener) => listener(report));

export const reachabilityService: ReachabilityService = {
  subscribe(listener) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};
