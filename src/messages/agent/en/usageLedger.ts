/*
 * Supplies English labels for quota and credit charges in a usage list.
 */
import type { Texts } from '../texts';

/**
 * The minus sign is in the text, so pass `{n}` as positive: 5 gives "Credits -5", while -5 would
 * give "Credits --5".
 */
export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': 'Free quota -{n}',
  'set.usage.freeQuotaDebitUnknown': 'Free quota',
  'set.usage.walletDebitSettled': 'Credits -{n} · charged',
  'set.usage.walletDebit': 'Credits -{n}',
  'set.usage.freeLedgerNote': "Free models don't use your credits, but they do use your free quota",
};
