/*
 * Combines the Spanish message maps, one per feature, into the single flat map exported as `es`.
 * Each module is imported by name and spread once, so a new module needs both an import and a
 * spread before its texts appear. Nothing here falls back to another language: a key that no
 * module defines is simply absent from the result.
 */
import type { Texts } from './texts';
import { arenaMessages } from './es/arenaMessages';
import { arrival } from './es/arrival';
import { billingMessages } from './es/billingMessages';
import { boot } from './es/boot';
import { brandFormsMessages } from './es/brandFormsMessages';
import { chatMessages } from './es/chatMessages';
import { desksMessages } from './es/desksMessages';
import { dovexMobileMessages } from './es/dovexMobileMessages';
import { dovexPayMessages } from './es/dovexPayMessages';
import { langNotice } from './es/langNotice';
import { mattersMessages } from './es/mattersMessages';
import { miscConv } from './es/miscConv';
import { miscList } from './es/miscList';
import { miscMessages } from './es/miscMessages';
import { miscRest } from './es/miscRest';
import { mobileMisc } from './es/mobileMisc';
import { mySlugs } from './es/mySlugs';
import { navMessages } from './es/navMessages';
import { payMessages } from './es/payMessages';
import { payOrdersMessages } from './es/payOrdersMessages';
import { publishMessages } from './es/publishMessages';
import { qebAlbumMessages } from './es/qebAlbumMessages';
import { qebApprovalMessages } from './es/qebApprovalMessages';
import { qebBillMessages } from './es/qebBillMessages';
import { qebCareMessages } from './es/qebCareMessages';
import { qebHealthMessages } from './es/qebHealthMessages';
import { qebLandingMessages } from './es/qebLandingMessages';
import { qebProfileMessages } from './es/qebProfileMessages';
import { qebReportMessages } from './es/qebReportMessages';
import { qebRiskMessages } from './es/qebRiskMessages';
import { qebSetHeadMessages } from './es/qebSetHeadMessages';
import { qebVoiceMessages } from './es/qebVoiceMessages';
import { remixMessages } from './es/remixMessages';
import { turnErrorMessages } from './es/turnErrorMessages';

/**
 * Spread order decides conflicts: when two modules define the same key, the later spread wins
 * without any error. A key in both `mySlugs` and `boot`, for instance, would end up with the
 * `boot` text. Keep keys unique across modules, by prefix for example, so that reordering these
 * lines changes nothing. The merge copies entries when the module loads.
 */
export const es: Texts = {
  ...mySlugs,
  ...navMessages,
  ...qebLandingMessages,
  ...chatMessages,
  ...turnErrorMessages,
  ...mattersMessages,
  ...desksMessages,
  ...miscMessages,
  ...payMessages,
  ...dovexPayMessages,
  ...qebProfileMessages,
  ...qebHealthMessages,
  ...qebCareMessages,
  ...qebBillMessages,
  ...qebAlbumMessages,
  ...qebVoiceMessages,
  ...qebReportMessages,
  ...qebRiskMessages,
  ...billingMessages,
  ...dovexMobileMessages,
  ...publishMessages,
  ...payOrdersMessages,
  ...brandFormsMessages,
  ...qebApprovalMessages,
  ...qebSetHeadMessages,
  ...arenaMessages,
  ...remixMessages,
  ...langNotice,
  ...arrival,
  ...miscList,
  ...miscConv,
  ...miscRest,
  ...mobileMisc,
  ...boot,
};
