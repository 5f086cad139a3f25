import NetInfo from '@react-native-community/netinfo';

export type ReachabilityReport = {
  isInternetReachable?: boolean | null;
  isConnected?: boolean | null;
};

export type ReachabilityService = {
  subscribe(listener: (report: ReachabilityReport) => void): () => void;
};

/** The system's view of the network; in a browser, that of its online and offline events. */
export const reachabilityService: ReachabilityService = {
  subscribe: (listener) => NetInfo.addEventListener(listener),
};
