import { Platform } from 'react-native';

import { brandFeatures } from '@/data/build/brands';
import { GENERATED_ENV } from '@/data/build/env';

/** Which catalog this build shows: the store's, frozen at a day, or the testers'. */
const STORE_FREEZE_DATE = process.env.EXPO_PUBLIC_STORE_FREEZE_DATE ?? '';

/** @uncalled */
export const INTERNAL_BUILD_HEADER = 'X-Talvo-Internal-Build';

export const isTfInternal = (): boolean => GENERATED_ENV.tfInternal === '1';

export const internalBuildHeaders = (): Record<string, string> =>
  isTfInternal() ? { [INTERNAL_BUILD_HEADER]: '1' } : {};

export function isStoreCatalogBuild(): boolean {
  const { arcadeStoreCatalog, iosStoreCatalog, iosTfStoreCatalog } = brandFeatures;
  const ios = Platform.OS === 'ios';
  if (isTfInternal() && !(ios && iosTfStoreCatalog)) return false;
  return arcadeStoreCatalog || (ios && iosStoreCatalog);
}

export const arcadeStage = (): 'store' | 'beta' => (isStoreCatalogBuild() ? 'store' : 'beta');

/** The last listing day that a store build shows: the fixed one, else the day in its build tag. */
export function storeFrozenAt(): string | null {
  if (arcadeStage() !== 'store') return null;
  if (/^\d{4}-\d{2}-\d{2}$/.test(STORE_FREEZE_DATE)) return STORE_FREEZE_DATE;
  const digits = /\d{8}/.exec(GENERATED_ENV.buildTag)?.[0];
  return digits ? `${digits.slice(0, 4)}-${digits.slice(4, 6)}-${digits.slice(6)}` : null;
}
