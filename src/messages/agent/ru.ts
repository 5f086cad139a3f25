import type { Texts } from './texts';
import { arrival } from './ru/arrival';
import { boot } from './ru/boot';
import { dovexMobileMessages } from './ru/dovexMobileMessages';
import { dovexPayMessages } from './ru/dovexPayMessages';
import { langNotice } from './ru/langNotice';
import { miscConv } from './ru/miscConv';
import { miscList } from './ru/miscList';
import { miscRest } from './ru/miscRest';
import { mobileMisc } from './ru/mobileMisc';
import { mySlugs } from './ru/mySlugs';
import { turnErrorMessages } from './ru/turnErrorMessages';
import { usageLedger } from './ru/usageLedger';

export const ru: Texts = {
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
