/*
 * Merges the Brazilian Portuguese message groups into one flat table keyed by full dotted names.
 */
import type { Texts } from './texts';
import { arrival } from './pt-BR/arrival';
import { boot } from './pt-BR/boot';
import { dovexMobileMessages } from './pt-BR/dovexMobileMessages';
import { dovexPayMessages } from './pt-BR/dovexPayMessages';
import { langNotice } from './pt-BR/langNotice';
import { miscConv } from './pt-BR/miscConv';
import { miscList } from './pt-BR/miscList';
import { miscRest } from './pt-BR/miscRest';
import { mobileMisc } from './pt-BR/mobileMisc';
import { mySlugs } from './pt-BR/mySlugs';
import { turnErrorMessages } from './pt-BR/turnErrorMessages';
import { usageLedger } from './pt-BR/usageLedger';

/**
 * Later spreads win when a key repeats, so a key in both `miscList` and `boot` takes the `boot`
 * text. The merge is by whole key; groups do not nest.
 */
export const ptBR: Texts = {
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
