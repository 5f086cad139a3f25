/*
 * Merges forty tables of Simplified Chinese texts, each with its own group of keys, into one flat
 * object from dotted key to text. The merge happens once, when the module loads, and looks nothing
 * up. A table takes effect here only if it is both imported and spread. qebPayCopy and
 * qebUsageLegacyCopy from the same folder are not among the tables, so their wording for keys such
 * as 'pay.title' does not enter through this object.
 */
import type { Texts } from './texts';
import { arenaMessages } from './zh/arenaMessages';
import { arrival } from './zh/arrival';
import { billingMessages } from './zh/billingMessages';
import { boot } from './zh/boot';
import { brandFormsMessages } from './zh/brandFormsMessages';
import { chatMessages } from './zh/chatMessages';
import { desksMessages } from './zh/desksMessages';
import { dovexMobileMessages } from './zh/dovexMobileMessages';
import { dovexPayMessages } from './zh/dovexPayMessages';
import { langNotice } from './zh/langNotice';
import { mattersMessages } from './zh/mattersMessages';
import { miscConv } from './zh/miscConv';
import { miscList } from './zh/miscList';
import { miscMessages } from './zh/miscMessages';
import { miscRest } from './zh/miscRest';
import { mobileMisc } from './zh/mobileMisc';
import { mySlugs } from './zh/mySlugs';
import { navMessages } from './zh/navMessages';
import { orgAuditMessages } from './zh/orgAuditMessages';
import { payMessages } from './zh/payMessages';
import { payOrdersMessages } from './zh/payOrdersMessages';
import { petDemoMessages } from './zh/petDemoMessages';
import { publishMessages } from './zh/publishMessages';
import { purchaseMessages } from './zh/purchaseMessages';
import { qebAlbumMessages } from './zh/qebAlbumMessages';
import { qebApprovalMessages } from './zh/qebApprovalMessages';
import { qebBillMessages } from './zh/qebBillMessages';
import { qebCareMessages } from './zh/qebCareMessages';
import { qebHealthMessages } from './zh/qebHealthMessages';
import { qebLandingMessages } from './zh/qebLandingMessages';
import { qebProfileMessages } from './zh/qebProfileMessages';
import { qebReportMessages } from './zh/qebReportMessages';
import { qebRiskMessages } from './zh/qebRiskMessages';
import { qebSetHeadMessages } from './zh/qebSetHeadMessages';
import { qebVoiceMessages } from './zh/qebVoiceMessages';
import { remixMessages } from './zh/remixMessages';
import { settingsMessages } from './zh/settingsMessages';
import { turnErrorMessages } from './zh/turnErrorMessages';
import { usageLedger } from './zh/usageLedger';
import { usageMessages } from './zh/usageMessages';

/**
 * The order of the spreads is an order of precedence: if two tables hold the same key, the later
 * one wins, with no error from the compiler or at run time. A key in both usageMessages and
 * usageLedger would take its text from usageLedger, and boot, standing last, would win over all
 * the others. Before moving a line, look for keys that overlap.
 */
export const zh: Texts = {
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
