import type { Texts } from './texts';
import { arrival } from './tr/arrival';
import { boot } from './tr/boot';
import { dovexMobileMessages } from './tr/dovexMobileMessages';
import { dovexPayMessages } from './tr/dovexPayMessages';
import { langNotice } from './tr/langNotice';
import { miscConv } from './tr/miscConv';
import { miscList } from './tr/miscList';
import { miscRest } from './tr/miscRest';
import { mobileMisc } from './tr/mobileMisc';
import { mySlugs } from './tr/mySlugs';
import { turnErrorMessages } from './tr/turnErrorMessages';
import { usageLedger } from './tr/usageLedger';

export const tr: Texts = {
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
