/*
 * Answers the ad library's calls with events alone: loading yields a loaded or an error event, and
 * showing plays opened, perhaps a reward, and closed. One maker serves both kinds of ad and builds
 * method and event names from the kind. The phone's plan is read anew at each step, so it may
 * change between loading and showing.
 */
import { setImmediate } from 'node:timers/promises';

import type { Members } from '../nativeModules.ts';
import type { AppHost, Phone } from '../phone.ts';

/** The ad network's modules. An ad lies over the app, which is in the background meanwhile. */
export function adModules(phone: Phone, host: AppHost): Record<string, Members> {
  const consent = async () => ({ status: 'NOT_REQUIRED', canRequestAds: true });

  function adModule(kind: 'rewarded' | 'interstitial', loaded: string): Members {
    const tell = (requestId: number, adUnitId: string, type: string, data: object = {}) =>
      host.emit(`rnapp_google_mobile_ads_${kind}_event`, {
        adUnitId,
        requestId,
        body: { type, data },
      });
    return {
      [`${kind}Load`]: (id: number, unit: string) =>
        void (phone.plans.ad === 'missing'
          ? tell(id, unit, 'error')
          : tell(id, unit, loaded, { type: 'coins', amount: 10 })),
      async [`${kind}Show`](id: number, unit: string) {
        host.leave();
        tell(id, unit, 'opened');
        // Gives the app one turn of the event loop to react to the opened ad before it ends.
        await setImmediate();
        // With the plan 'closed', a rewarded ad goes straight from opened to closed; an
        // interstitial never pays.
        if (kind === 'rewarded' && phone.plans.ad === 'watched') {
          tell(id, unit, 'rewarded_earned_reward', { type: 'coins', amount: 10 });
        }
        // Told while timers still stand still; the app comes back only afterwards.
        tell(id, unit, 'closed');
        host.comeBack();
      },
    };
  }

  return {
    RNGoogleMobileAdsModule: {
      initialize: async () => [],
      setRequestConfiguration: async () => {},
    },
    RNGoogleMobileAdsConsentModule: {
      requestInfoUpdate: consent,
      loadAndShowConsentFormIfRequired: consent,
      getConsentInfo: consent,
    },
    RNGoogleMobileAdsRewardedModule: adModule('rewarded', 'rewarded_loaded'),
    RNGoogleMobileAdsInterstitialModule: adModule('interstitial', 'loaded'),
  };
}
