/*
 * Builds the French message table by merging twelve topic tables into one flat object when the
 * module loads. Lookups then need only this object, whichever table a key came from.
 */
import type { Texts } from './texts';
import { arrival } from './fr/arrival';
import { boot } from './fr/boot';
import { dovexMobileMessages } from './fr/dovexMobileMessages';
import { dovexPayMessages } from './fr/dovexPayMessages';
import { langNotice } from './fr/langNotice';
import { miscConv } from './fr/miscConv';
import { miscList } from './fr/miscList';
import { miscRest } from './fr/miscRest';
import { mobileMisc } from './fr/mobileMisc';
import { mySlugs } from './fr/mySlugs';
import { turnErrorMessages } from './fr/turnErrorMessages';
import { usageLedger } from './fr/usageLedger';

/**
 * Spread order matters, import order does not: if two tables share a key, the later one silently
 * wins, so boot overrides all others and langNotice overrides none. Because several tables use the
 * misc prefix, check for an existing key before adding one.
 */
export const fr: Texts = {
  ...langNotice,
  ...arrival,
  ...dovexMobileMessages,
  ...miscList,
  ...miscConv,
  ...miscRest,
  ...mobileMisc,
  ...dovexPayMessages,
  ...turnErrorMessages,
  ...usageLedger,
  ...mySlugs,
  ...boot,
};
