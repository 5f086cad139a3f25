import type { BrandOverridePack } from './BrandOverridePack';

/** The coding-agent brand runs on the defaults. */
export const dovexOverrides: BrandOverridePack = {};
