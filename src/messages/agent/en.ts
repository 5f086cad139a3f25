/*
 * Builds the English message table by merging the per-topic sets from the 'en' folder into one
 * flat object. The merge happens once, when the module loads, and lookups on the result no longer
 * show which set a key came from. All sets therefore share a single key space, and their order in
 * the object decides which text survives when two of them define the same key. Adding a set takes
 * two steps, an import and a spread; the import alone puts nothing into the table.
 */
import type { Texts } from './texts';
import { arenaMessages } from './en/arenaMessages';
import { arrival } from './en/arrival';
import { billingMessages } from './en/billingMessages';
import { boot } from './en/boot';
import { brandFormsMessages } from './en/brandFormsMessages';
import { chatMessages } from './en/chatMessages';
import { desksMessages } from './en/desksMessages';
import { dovexMobileMessages } from './en/dovexMobileMessages';
import { dovexPayMessages } from './en/dovexPayMessages';
import { langNotice } from './en/langNotice';
import { mattersMessages } from './en/mattersMessages';
import { miscConv } from './en/miscConv';
import { miscList } from './en/miscList';
import { miscMessages } from './en/miscMessages';
import { miscRest } from './en/miscRest';
import { mobileMisc } from './en/mobileMisc';
import { mySlugs } from './en/mySlugs';
import { navMessages } from './en/navMessages';
import { orgAuditMessages } from './en/orgAuditMessages';
import { payMessages } from './en/payMessages';
import { payOrdersMessages } from './en/payOrdersMessages';
import { petDemoMessages } from './en/petDemoMessages';
import { publishMessages } from './en/publishMessages';
import { purchaseMessages } from './en/purchaseMessages';
import { qebAlbumMessages } from './en/qebAlbumMessages';
import { qebApprovalMessages } from './en/qebApprovalMessages';
import { qebBillMessages } from './en/qebBillMessages';
import { qebCareMessages } from './en/qebCareMessages';
import { qebHealthMessages } from './en/qebHealthMessages';
import { qebLandingMessages } from './en/qebLandingMessages';
import { qebProfileMessages } from './en/qebProfileMessages';
import { qebReportMessages } from './en/qebReportMessages';
import { qebRiskMessages } from './en/qebRiskMessages';
import { qebSetHeadMessages } from './en/qebSetHeadMessages';
import { qebVoiceMessages } from './en/qebVoiceMessages';
import { remixMessages } from './en/remixMessages';
import { settingsMessages } from './en/settingsMessages';
import { turnErrorMessages } from './en/turnErrorMessages';
import { usageLedger } from './en/usageLedger';
import { usageMessages } from './en/usageMessages';

/**
 * Later spreads overwrite earlier ones without an error at run time. If 'settingsMessages' and
 * 'boot' both held a key, the text from 'boot' would win because it is spread last. The spread
 * order differs from the alphabetical imports, so sorting these lines to match could change
 * visible text wherever keys overlap; compare keys before moving a line. Spreading copies the
 * entries, so a later change to one of the source objects does not reach this table.
 */
export const en: Texts = {
  ...settingsMessages,
  ...usageMessages,
  ...usageLedger,
  ...purchaseMessages,
  ...mySlugs,
  ...petDemoMessages,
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
  ...orgAuditMessages,
  ...langNotice,
  ...arrival,
  ...miscList,
  ...miscConv,
  ...miscRest,
  ...mobileMisc,
  ...boot,
};
