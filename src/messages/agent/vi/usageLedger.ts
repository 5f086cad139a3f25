/*
 * Labels usage-ledger entries in Vietnamese, keeping free-quota debits apart from credit debits.
 */
import type { Texts } from '../texts';

/**
 * Only the free-quota label has a minus sign; the credit labels say "Khấu trừ" (deduct) instead,
 * so a signed {n} would state the deduction twice.
 */
export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': 'Hạn mức miễn phí -{n}',
  'set.usage.freeQuotaDebitUnknown': 'Hạn mức miễn phí',
  'set.usage.walletDebitSettled': 'Khấu trừ số dư tín dụng {n} · đã quyết toán',
  'set.usage.walletDebit': 'Khấu trừ số dư tín dụng {n}',
  'set.usage.freeLedgerNote':
    'Mô hình miễn phí không trừ số dư tín dụng của bạn, nhưng có dùng hạn mức miễn phí',
};
