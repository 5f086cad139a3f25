/*
 * Builds the Japanese lookup map by spreading many text groups into a single object. Each group
 * comes from its own module under ja, and the merged map keeps their dotted keys unchanged, so
 * callers read one flat object whatever the source. The merge runs once, when the module is
 * loaded, and copies the entries; a group changed afterwards would not alter this map. Adding a
 * group takes two edits, an import and a spread, since an import alone contributes no texts.
 */
import type { Texts } from './texts';
import { arenaMessages } from './ja/arenaMessages';
import { arrival } from './ja/arrival';
import { billingMessages } from './ja/billingMessages';
import { boot } from './ja/boot';
import { brandFormsMessages } from './ja/brandFormsMessages';
import { chatMessages } from './ja/chatMessages';
import { desksMessages } from './ja/desksMessages';
import { dovexMobileMessages } from './ja/dovexMobileMessages';
import { dovexPayMessages } from './ja/dovexPayMessages';
import { langNotice } from './ja/langNotice';
import { mattersMessages } from './ja/mattersMessages';
import { miscConv } from './ja/miscConv';
import { miscList } from './ja/miscList';
import { miscMessages } from './ja/miscMessages';
import { miscRest } from './ja/miscRest';
import { mobileMisc } from './ja/mobileMisc';
import { mySlugs } from './ja/mySlugs';
import { navMessages } from './ja/navMessages';
import { payMessages } from './ja/payMessages';
import { payOrdersMessages } from './ja/payOrdersMessages';
import { publishMessages } from './ja/publishMessages';
import { qebAlbumMessages } from './ja/qebAlbumMessages';
import { qebApprovalMessages } from './ja/qebApprovalMessages';
import { qebBillMessages } from './ja/qebBillMessages';
import { qebCareMessages } from './ja/qebCareMessages';
import { qebHealthMessages } from './ja/qebHealthMessages';
import { qebLandingMessages } from './ja/qebLandingMessages';
import { qebProfileMessages } from './ja/qebProfileMessages';
import { qebReportMessages } from './ja/qebReportMessages';
import { qebRiskMessages } from './ja/qebRiskMessages';
import { qebSetHeadMessages } from './ja/qebSetHeadMessages';
import { qebVoiceMessages } from './ja/qebVoiceMessages';
import { remixMessages } from './ja/remixMessages';
import { turnErrorMessages } from './ja/turnErrorMessages';

/**
 * On a repeated key the later spread wins, without an error, so moving a line can change visible
 * text. The order differs from the Indonesian map: here arrival follows dovexMobileMessages and
 * would override it, while there it comes first and would be overridden. boot is last and mySlugs
 * first, so boot's entries cannot be replaced by another group, whereas those of mySlugs can. Keep
 * keys distinct between groups to make the order irrelevant.
 */
export const ja: Texts = {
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
