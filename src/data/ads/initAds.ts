import { isStoreCatalogBuild } from '@/data/games/catalogFlavour';
import { loadNativeGma, type AdSdk } from '@/platform/ads';

/** The way to the ad network: consent first, then its SDK, once for all who ask. */

export const AD_LOAD_TIMEOUT_MS = 30_000;

export type AdsInitFailure =
  | 'store_build_no_ads'
  | 'no_native_module'
  | 'consent_unavailable'
  | 'consent_denied'
  | 'init_failed';

export type AdsInitResult = { ok: true; sdk: AdSdk } | { ok: false; reason: AdsInitFailure };

let sdk: AdSdk | null | undefined;
let pending: Promise<AdsInitResult> | null = null;

/** Never rejects. A failure is not kept: the next ad asks for consent again. */
export function initAds(): Promise<AdsInitResult> {
  pending ??= prepare().then((result) => {
    if (!result.ok) pending = null;
    return result;
  });
  return pending;
}

async function prepare(): Promise<AdsInitResult> {
  const fail = (reason: AdsInitFailure) => ({ ok: false, reason }) as const;
  if (isStoreCatalogBuild()) return fail('store_build_no_ads');
  if (sdk === undefined) sdk = loadNativeGma();
  if (!sdk) return fail('no_native_module');
  const refusal = await refusedConsent(sdk);
  if (refusal) return fail(refusal);
  try {
    await sdk.initialize();
    return { ok: true, sdk };
  } catch {
    return fail('init_failed');
  }
}

async function refusedConsent(asked: AdSdk): Promise<AdsInitFailure | null> {
  try {
    return (await asked.gatherConsent()) ? null : 'consent_denied';
  } catch {
    // Offline, for instance. What the player chose before still holds.
    const isStored = await asked.storedConsent().catch(() => false);
    return isStored ? null : 'consent_unavailable';
  }
}
