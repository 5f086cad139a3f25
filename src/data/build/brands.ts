/*
 * Decides which brand this build is and computes its overrides, flags and suggestion domains once,
 * at import. The native key, if there is one, must equal BRAND_ID, and the resulting key must have
 * a registered pack. If either check fails, the import throws, so nothing that depends on this
 * module runs under a wrong brand. The resolvers stay exported so that another pack can be laid
 * over the same defaults.
 */
import type { BrandOverridePack, SuggestDomains } from '@/brands/BrandOverridePack';
import { DEFAULT_BRAND_FEATURES, type BrandFeatures } from '@/brands/brandFeatures';
import { dovexOverrides } from '@/brands/dovex';
import { pormikOverrides } from '@/brands/pormik';
import { qebOverrides } from '@/brands/qeb';
import { talvoOverrides } from '@/brands/talvo';
import { vzkOverrides } from '@/brands/vzk';
import { readNativeBrandKey } from '@/platform/brandKey';

import { BRAND_ID } from './brand.gen';

export { DEFAULT_BRAND_FEATURES };
export const DEFAULT_BRAND_SUGGEST_DOMAINS: SuggestDomains = { life: true, work: true, code: true };

/** The brand of this build: checked against the installed app, then overlaid on the defaults, once. */
const packs = new Map<string, BrandOverridePack>([
  ['dovex', dovexOverrides],
  ['qeb', qebOverrides],
  ['talvo', talvoOverrides],
  ['pormik', pormikOverrides],
  ['vzk', vzkOverrides],
]);

/**
 * A key that is not a string, or is blank after trimming, counts as absent: 7 and '  ' both give
 * null.
 */
export function nativeBrandKey(): string | null {
  const key = readNativeBrandKey();
  return (typeof key === 'string' && key.trim()) || null;
}

export function brandKey(): string {
  const native = nativeBrandKey();
  // Without a native key there is nothing to compare, so BRAND_ID is taken as it is.
  if (native === null || native === BRAND_ID) return BRAND_ID;
  throw new Error(
    `[brand] native brand key '${native}' != materialized BRAND_ID '${BRAND_ID}' — build pipeline mismatch (#8418 fail-close)`,
  );
}

function selectPack(): BrandOverridePack {
  const key = brandKey();
  const pack = packs.get(key);
  if (pack) return pack;
  throw new Error(`[brands] no override pack registered for brand '${key}' (#8418 fail-close)`);
}

/**
 * The pack is spread last, so its flags win, and a flag it leaves out keeps the default.
 */
export const resolveBrandFeatures = (pack: BrandOverridePack): BrandFeatures => ({
  ...DEFAULT_BRAND_FEATURES,
  ...pack.features,
});

export const resolveBrandSuggestDomains = (pack: BrandOverridePack): SuggestDomains => ({
  ...DEFAULT_BRAND_SUGGEST_DOMAINS,
  ...pack.suggestDomains,
});

/**
 * This runs at import and reads packs, so it has to stay below that constant.
 */
export const brandOverrides = selectPack();
export const brandFeatures = resolveBrandFeatures(brandOverrides);
/** @uncalled */
export const brandSuggestDomains = resolveBrandSuggestDomains(brandOverrides);
