import { NativeModules } from 'react-native';

/** Tells where an install came from. Whatever it reports or answers is checked by the caller. */
export type AttributionSdk = {
  /** Never opens a deferred deep link by itself: that is only reported. */
  start(options: {
    appToken: string;
    /** Lets the Meta app tell of the install; empty for none. */
    metaAppId: string;
    onAttribution(attribution: unknown): void;
    onDeferredLink(link: unknown): void;
  }): void;
  queryAttribution(timeoutMs: number, answer: (attribution: unknown) => void): void;
  queryDeviceId(answer: (id: unknown) => void): void;
  queryGoogleAdId(answer: (id: unknown) => void): void;
  trackEvent(eventToken: string): void;
  trackAdRevenue(paid: {
    source: string;
    revenue: number;
    currency: string;
    impressions: number;
    network: string;
    unit: string;
    placement: string;
  }): void;
};

/** Null where its native half is missing. */
export function loadAttributionSdk(): AttributionSdk | null {
  if (!NativeModules.Adjust) return null;
  try {
    return wrap(require('react-native-adjust'));
  } catch {
    return null;
  }
}

const wrap = ({
  Adjust,
  AdjustAdRevenue,
  AdjustConfig,
  AdjustEvent,
}: typeof import('react-native-adjust')): AttributionSdk => ({
  start({ appToken, metaAppId, onAttribution, onDeferredLink }) {
    const config = new AdjustConfig(appToken, AdjustConfig.EnvironmentProduction);
    config.disableDeferredDeeplinkOpening();
    config.setAttributionCallback(onAttribution);
    config.setDeferredDeeplinkCallback((report) => onDeferredLink(report?.deeplink));
    if (metaAppId) config.setFbAppId(metaAppId);
    config.setLogLevel(AdjustConfig.LogLevelVerbose);
    Adjust.initSdk(config);
  },
  queryAttribution: (timeoutMs, answer) => Adjust.getAttributionWithTimeout(timeoutMs, answer),
  queryDeviceId: (answer) => Adjust.getAdid(answer),
  queryGoogleAdId: (answer) => Adjust.getGoogleAdId(answer),
  trackEvent: (eventToken) => Adjust.trackEvent(new AdjustEvent(eventToken)),
  trackAdRevenue({ source, revenue, currency, impressions, network, unit, placement }) {
    const record = new AdjustAdRevenue(source);
    record.setRevenue(revenue, currency);
    record.setAdImpressionsCount(impressions);
    record.setAdRevenueNetwork(network);
    record.setAdRevenueUnit(unit);
    record.setAdRevenuePlacement(placement);
    Adjust.trackAdRevenue(record);
  },
});
