/*
 * Simplified Chinese lines for quota and credit deductions.
 */
import type { Texts } from '../texts';

/**
 * The minus sign is in the text, so {n} must be unsigned: 5 gives '积分 -5'.
 */
export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': '免费额度 -{n}',
  'set.usage.freeQuotaDebitUnknown': '免费额度',
  'set.usage.walletDebitSettled': '积分 -{n} · 已结算',
  'set.usage.walletDebit': '积分 -{n}',
  'set.usage.freeLedgerNote': '免费模型不扣积分余额，但会消耗免费额度。',
};
