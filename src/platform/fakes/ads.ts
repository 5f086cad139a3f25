import type { Ad, AdListener, AdSdk } from '../ads';

/** Absent until a test puts one in. */
export const fakeGma: { sdk: AdSdk | null } = { sdk: null };

export const loadNativeGma = jest.fn((): AdSdk | null => fakeGma.sdk);

/** An SDK that allows ads, and whose ads do what the test tells of them. */
export function makeFakeGma() {
  const ads: { unitId: string; tell: AdListener; isReleased: boolean; show: jest.Mock }[] = [];
  function createAd(unitId: string, listener: AdListener): Ad {
    const show = jest.fn(async () => {});
    const ad = {
      unitId,
      isReleased: false,
      show,
      tell: (event: Parameters<AdListener>[0]) => !ad.isReleased && listener(event),
    };
    ads.push(ad);
    return { load: jest.fn(), show, release: () => void (ad.isReleased = true) };
  }
  const sdk = {
    gatherConsent: jest.fn(async (): Promise<boolean> => true),
    storedConsent: jest.fn(async (): Promise<boolean> => false),
    initialize: jest.fn(async () => {}),
    createRewarded: jest.fn(createAd),
    createInterstitial: jest.fn(createAd),
  } satisfies AdSdk;
  return { sdk, ads };
}
