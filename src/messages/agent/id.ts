/*
 * Merges the Indonesian text groups into one flat lookup map. Keys keep their full dotted names,
 * so a lookup does not need to know which group a text came from.
 */
import type { Texts } from './texts';
import { arrival } from './id/arrival';
import { boot } from './id/boot';
import { dovexMobileMessages } from './id/dovexMobileMessages';
import { dovexPayMessages } from './id/dovexPayMessages';
import { langNotice } from './id/langNotice';
import { miscConv } from './id/miscConv';
import { miscList } from './id/miscList';
import { miscRest } from './id/miscRest';
import { mobileMisc } from './id/mobileMisc';
import { mySlugs } from './id/mySlugs';
import { turnErrorMessages } from './id/turnErrorMessages';
import { usageLedger } from './id/usageLedger';

/**
 * Spread order decides duplicates: the later group silently replaces the earlier one, so a key in
 * both miscRest and boot would take its value from boot.
 */
export const id: Texts = {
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
