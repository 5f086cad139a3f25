import type { AdPlacement } from './adPlacements';

/** The app's one way to ads. Every outcome is a record; nothing here throws or rejects. */

export type AdCoords = {
  /** What the ad was shown in. */
  session?: string;
  abGroup?: string;
};

export type AdUnavailableReason =
  | 'bad_placement'
  | 'store_build_no_ads'
  | 'no_native_module'
  | 'consent_unavailable'
  | 'consent_denied'
  | 'init_failed'
  | 'load_failed'
  | 'load_timeout'
  | 'no_fill'
  | 'show_failed';

export type RewardedAdResult =
  | { kind: 'earned'; amount: number; type: string }
  | { kind: 'dismissed' }
  | { kind: 'unavailable'; reason: AdUnavailableReason };

export type InterstitialResult =
  | { shown: true }
  | {
      shown: false;
      reason: AdUnavailableReason | 'not_ready' | 'not_opened' | 'disposed' | 'stale';
    };

/** An interstitial that is loaded ahead of its moment. It shows at most once. */
export type InterstitialHandle = {
  readonly loaded: boolean;
  /** Settles once: whether it has loaded. */
  readonly ready: Promise<boolean>;
  dispose(): void;
  show(coords?: AdCoords): Promise<InterstitialResult>;
};

export type AdService = {
  showRewarded(placement: AdPlacement, coords?: AdCoords): Promise<RewardedAdResult>;
  preloadInterstitial(): InterstitialHandle;
  /** Loads an ad, then shows it if the caller still wants it. */
  showInterstitial(
    coords?: AdCoords,
    options?: { stillWanted?: () => boolean },
  ): Promise<InterstitialResult>;
};

const notShown = async (): Promise<InterstitialResult> => ({
  shown: false,
  reason: 'no_native_module',
});

/** Answers as on a device without an ad network. */
const absentAds: AdService = {
  showRewarded: async () => ({ kind: 'unavailable', reason: 'no_native_module' }),
  preloadInterstitial: () => ({
    loaded: false,
    ready: Promise.resolve(false),
    dispose() {},
    show: notShown,
  }),
  showInterstitial: notShown,
};

export const { showRewarded, preloadInterstitial, showInterstitial } = absentAds;
