/*
 * Turns the build's settings and the brand's switches into what a request for the game list
 * carries: stage, freeze day and header.
 */
import { Platform } from 'react-native';

import { brandFeatures } from '@/data/build/brands';
import { GENERATED_ENV, resolveStoreFreezeDay } from '@/data/build/env';

/** Which catalog this build shows: the store's, frozen at a day, or the testers'. */

/** @uncalled */
export const INTERNAL_BUILD_HEADER = 'X-Talvo-Internal-Build';

export const isTfInternal = (): boolean => GENERATED_ENV.tfInternal === '1';

export const internalBuildHeaders = (): Record<string, string> =>
  isTfInternal() ? { [INTERNAL_BUILD_HEADER]: '1' } : {};

export function isStoreCatalogBuild(): boolean {
  const { arcadeStoreCatalog, iosStoreCatalog, iosTfStoreCatalog } = brandFeatures;
  const ios = Platform.OS === 'ios';
  // An internal build stays on beta even when arcadeStoreCatalog is on. Only iOS with
  // iosTfStoreCatalog gets past this line, and the brand's switches below still decide.
  if (isTfInternal() && !(ios && iosTfStoreCatalog)) return false;
  return arcadeStoreCatalog || (ios && iosStoreCatalog);
}

export const arcadeStage = (): 'store' | 'beta' => (isStoreCatalogBuild() ? 'store' : 'beta');

export const storeFrozenAt = (): string | null =>
  arcadeStage() === 'store' ? resolveStoreFreezeDay() : null;
