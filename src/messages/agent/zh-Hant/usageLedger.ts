/*
 * Traditional Chinese lines for quota and balance deductions.
 */
import type { Texts } from '../texts';

/**
 * freeQuotaDebitUnknown carries no {n}, so it suits an unknown amount.
 */
export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': '免費額度扣除 {n}',
  'set.usage.freeQuotaDebitUnknown': '免費額度',
  'set.usage.walletDebitSettled': '積分餘額扣除 {n} · 已結算',
  'set.usage.walletDebit': '積分餘額扣除 {n}',
  'set.usage.freeLedgerNote': '免費模型不扣積分，但會使用免費額度',
};
