/*
 * Merges the Korean message groups into one flat table, so a lookup needs just the full dotted
 * key.
 */
import type { Texts } from './texts';
import { arrival } from './ko/arrival';
import { boot } from './ko/boot';
import { dovexMobileMessages } from './ko/dovexMobileMessages';
import { dovexPayMessages } from './ko/dovexPayMessages';
import { langNotice } from './ko/langNotice';
import { miscConv } from './ko/miscConv';
import { miscList } from './ko/miscList';
import { miscRest } from './ko/miscRest';
import { mobileMisc } from './ko/mobileMisc';
import { mySlugs } from './ko/mySlugs';
import { turnErrorMessages } from './ko/turnErrorMessages';
import { usageLedger } from './ko/usageLedger';

/**
 * Spread order decides duplicates: a key found in both `langNotice` and `boot` takes the `boot`
 * text. Keep the order when adding a group.
 */
export const ko: Texts = {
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
