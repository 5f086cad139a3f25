/*
 * Labels Indonesian usage-history entries by what was charged, free quota or credits.
 */
import type { Texts } from '../texts';

/**
 * Use the Unknown variant when no amount is available; it has no {n} to leave unfilled. The
 * settled variant adds that the debit is booked.
 */
export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': 'Kuota gratis -{n}',
  'set.usage.freeQuotaDebitUnknown': 'Kuota gratis',
  'set.usage.walletDebitSettled': 'Kredit -{n} · sudah dibukukan',
  'set.usage.walletDebit': 'Kredit -{n}',
  'set.usage.freeLedgerNote':
    'Model gratis tidak memakai kredit Anda, tetapi memakai kuota gratis Anda',
};
