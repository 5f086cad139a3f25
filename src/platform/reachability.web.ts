/*
 * Tells a new listener the present state before subscribe returns, then again at each online or
 * offline event, until the returned function is called.
 */
import type { ReachabilityService } from './reachability';

export const reachabilityService: ReachabilityService = {
  subscribe(listener) {
    const report = () => listener({ isConnected: navigator.onLine });
    report();
    window.addEventListener('online', report);
    window.addEventListener('offline', report);
    return () => {
      window.removeEventListener('online', report);
      window.removeEventListener('offline', report);
    };
  },
};
