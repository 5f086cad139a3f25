import { TurboModuleRegistry } from 'react-native';

/** The ad network's SDK. Whatever it reports is checked by the caller. */
export type AdSdk = {
  /** Shows the consent form where the law wants one. Tells whether ads may be asked for, or rejects. */
  gatherConsent(): Promise<boolean>;
  /** The same from what the phone remembers. */
  storedConsent(): Promise<boolean>;
  initialize(): Promise<void>;
  createRewarded(unitId: string, listener: AdListener): Ad;
  createInterstitial(unitId: string, listener: AdListener): Ad;
};

export type AdEvent =
  | { type: 'loaded' | 'opened' | 'failed' | 'closed' }
  | { type: 'earned'; reward: unknown }
  | { type: 'paid'; payment: unknown };

export type AdListener = (event: AdEvent) => void;

export type Ad = {
  load(): void;
  /** Rejects when the ad can't be shown. How it went on is told to the listener. */
  show(): Promise<void>;
  /** Frees the ad, which is not heard of again. */
  release(): void;
};

type Library = typeof import('react-native-google-mobile-ads');

/** Null where the app was built without ads. Loads the library, so don't ask at the start. */
export function loadNativeGma(): AdSdk | null {
  if (!TurboModuleRegistry.get('RNGoogleMobileAdsModule')) return null;
  try {
    return wrap(require('react-native-google-mobile-ads'));
  } catch {
    return null;
  }
}

function wrap({
  AdEventType,
  AdsConsent,
  InterstitialAd,
  MobileAds,
  RewardedAd,
  RewardedAdEventType,
}: Library): AdSdk {
  const options = { requestNonPersonalizedAdsOnly: false };

  const tellOf =
    (listener: AdListener) =>
    ({ type, payload }: { type: string; payload: unknown }): void => {
      if (type === AdEventType.LOADED || type === RewardedAdEventType.LOADED) {
        listener({ type: 'loaded' });
      }
      if (type === RewardedAdEventType.EARNED_REWARD) listener({ type: 'earned', reward: payload });
      if (type === AdEventType.PAID) listener({ type: 'paid', payment: payload });
      if (type === AdEventType.OPENED) listener({ type: 'opened' });
      if (type === AdEventType.ERROR) listener({ type: 'failed' });
      if (type === AdEventType.CLOSED) listener({ type: 'closed' });
    };
  const adOf = (
    ad: Library['RewardedAd']['prototype'] | Library['InterstitialAd']['prototype'],
  ): Ad => ({
    load: () => ad.load(),
    show: async () => ad.show(),
    release: () => ad.destroy(),
  });

  return {
    gatherConsent: async () => (await AdsConsent.gatherConsent()).canRequestAds,
    storedConsent: async () => (await AdsConsent.getConsentInfo()).canRequestAds,
    initialize: async () => void (await MobileAds().initialize()),
    createRewarded(unitId, listener) {
      const ad = RewardedAd.createForAdRequest(unitId, options);
      ad.addAdEventsListener(tellOf(listener));
      return adOf(ad);
    },
    createInterstitial(unitId, listener) {
      const ad = InterstitialAd.createForAdRequest(unitId, options);
      ad.addAdEventsListener(tellOf(listener));
      return adOf(ad);
    },
  };
}
