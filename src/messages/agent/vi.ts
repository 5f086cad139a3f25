/*
 * Merges twelve Vietnamese tables into the single flat table for that language, built once when
 * the module loads.
 */
import type { Texts } from './texts';
import { arrival } from './vi/arrival';
import { boot } from './vi/boot';
import { dovexMobileMessages } from './vi/dovexMobileMessages';
import { dovexPayMessages } from './vi/dovexPayMessages';
import { langNotice } from './vi/langNotice';
import { miscConv } from './vi/miscConv';
import { miscList } from './vi/miscList';
import { miscRest } from './vi/miscRest';
import { mobileMisc } from './vi/mobileMisc';
import { mySlugs } from './vi/mySlugs';
import { turnErrorMessages } from './vi/turnErrorMessages';
import { usageLedger } from './vi/usageLedger';

/**
 * Spread order matters: on a duplicate key the later table replaces the earlier one without an
 * error. A text meant to override another therefore has to come from a table further down.
 */
export const vi: Texts = {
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
