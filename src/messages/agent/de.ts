/*
 * Builds the one German table for the agent area by merging the topic tables into a single flat
 * object when the module loads. Keys are full dotted names, so nothing is nested and the topic a
 * text comes from can't be seen in the result.
 */
import type { Texts } from './texts';
import { arrival } from './de/arrival';
import { boot } from './de/boot';
import { dovexMobileMessages } from './de/dovexMobileMessages';
import { dovexPayMessages } from './de/dovexPayMessages';
import { langNotice } from './de/langNotice';
import { miscConv } from './de/miscConv';
import { miscList } from './de/miscList';
import { miscRest } from './de/miscRest';
import { mobileMisc } from './de/mobileMisc';
import { mySlugs } from './de/mySlugs';
import { turnErrorMessages } from './de/turnErrorMessages';
import { usageLedger } from './de/usageLedger';

/**
 * The order of the spreads matters if two tables share a key: the later one silently wins, so boot
 * would override any other. A new topic table has no effect until it is spread here.
 */
export const de: Texts = {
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
