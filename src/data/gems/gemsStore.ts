import { BRAND_ID } from '@/data/build/brand.gen';
import { resolveRegion } from '@/data/build/env';

/** What the gems store sells, and where. Light enough for every screen that shows a way there. */

/** Whether this build's region sells gems. */
export const gemsStoreAvailable = (region: string | null = resolveRegion()): boolean =>
  region !== 'cn';

export const gemsStoreChannel = () => 'google' as const;

export const gemsStoreProductIdsFor = (brand: string): string[] =>
  [100, 500, 1000].map((gems) => `${brand === 'vzk' ? brand : 'talvo'}_gems_${gems}`);

export const GEMS_STORE_PRODUCT_IDS: readonly string[] = gemsStoreProductIdsFor(BRAND_ID);

/** Nothing asks yet. @uncalled */
export const isGemsStoreProductId = (id: string): boolean =>
  GEMS_STORE_PRODUCT_IDS.includes(id.trim());
