/*
 * Merges twelve Traditional Chinese tables into one flat table, in the same order as the
 * Vietnamese one.
 */
import type { Texts } from './texts';
import { arrival } from './zh-Hant/arrival';
import { boot } from './zh-Hant/boot';
import { dovexMobileMessages } from './zh-Hant/dovexMobileMessages';
import { dovexPayMessages } from './zh-Hant/dovexPayMessages';
import { langNotice } from './zh-Hant/langNotice';
import { miscConv } from './zh-Hant/miscConv';
import { miscList } from './zh-Hant/miscList';
import { miscRest } from './zh-Hant/miscRest';
import { mobileMisc } from './zh-Hant/mobileMisc';
import { mySlugs } from './zh-Hant/mySlugs';
import { turnErrorMessages } from './zh-Hant/turnErrorMessages';
import { usageLedger } from './zh-Hant/usageLedger';

/**
 * For a key defined twice, the last spread wins: one present in both arrival and miscRest would
 * take its text from miscRest. Reordering the lines can therefore change visible text.
 */
export const zhHant: Texts = {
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
