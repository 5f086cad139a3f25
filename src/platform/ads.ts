import { Platform, TurboModuleRegistry } from 'react-native';

import { currentAppState, subscribeAppState } from './appState';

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

  function adOf(
    ad: Library['RewardedAd']['prototype'] | Library['InterstitialAd']['prototype'],
    subscribe: (hear: (event: { type: string; payload: unknown }) => void) => void,
    listener: AdListener,
  ): Ad {
    let stopWatching = () => {};

    function tell(event: AdEvent): void {
      if (event.type === 'failed' || event.type === 'closed') stopWatching();
      listener(event);
    }
    subscribe(({ type, payload }) => {
      if (type === AdEventType.LOADED || type === RewardedAdEventType.LOADED) {
        tell({ type: 'loaded' });
      }
      if (type === RewardedAdEventType.EARNED_REWARD) tell({ type: 'earned', reward: payload });
      if (type === AdEventType.PAID) tell({ type: 'paid', payment: payload });
      if (type === AdEventType.OPENED) tell({ type: 'opened' });
      if (type === AdEventType.ERROR) tell({ type: 'failed' });
      if (type === AdEventType.CLOSED) tell({ type: 'closed' });
    });
    return {
      load: () => ad.load(),
      async show() {
        stopWatching = onceInFront(() => tell({ type: 'closed' }));
        await ad.show();
      },
      release() {
        stopWatching();
        ad.destroy();
      },
    };
  }

  return {
    gatherConsent: async () => (await AdsConsent.gatherConsent()).canRequestAds,
    storedConsent: async () => (await AdsConsent.getConsentInfo()).canRequestAds,
    initialize: async () => void (await MobileAds().initialize()),
    createRewarded(unitId, listener) {
      const ad = RewardedAd.createForAdRequest(unitId, options);
      return adOf(ad, (hear) => ad.addAdEventsListener(hear), listener);
    },
    createInterstitial(unitId, listener) {
      const ad = InterstitialAd.createForAdRequest(unitId, options);
      return adOf(ad, (hear) => ad.addAdEventsListener(hear), listener);
    },
  };
}

/** More than an ad takes to come up. */
const AD_MISSING_AFTER_MS = 30_000;
/** More than one that was up takes to tell of its end. */
const AD_GONE_AFTER_MS = 5000;

/**
 * Calls back when the app has been in front for a while. On Android an ad takes that place from the app, so there is
 * none then, though some never tell of their end. The result calls it off.
 */
function onceInFront(act: () => void): () => void {
  if (Platform.OS !== 'android') return () => {};
  let timer: ReturnType<typeof setTimeout> | undefined;
  let patienceMs = AD_MISSING_AFTER_MS;
  const look = (state: string) => {
    clearTimeout(timer);
    if (state === 'active') timer = setTimeout(act, patienceMs);
    else patienceMs = AD_GONE_AFTER_MS;
  };
  const unsubscribe = subscribeAppState(look);
  look(currentAppState());
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
}
