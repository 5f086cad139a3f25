/*
 * Labels usage-ledger entries in Turkish, keeping free-quota debits apart from credit debits.
 */
import type { Texts } from '../texts';

/**
 * The minus sign is in the text, so {n} has to be an unsigned amount: 5 gives "Kredi -5".
 */
export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': 'Ücretsiz kullanım hakkı -{n}',
  'set.usage.freeQuotaDebitUnknown': 'Ücretsiz kullanım hakkı',
  'set.usage.walletDebitSettled': 'Kredi -{n} · kesinleşti',
  'set.usage.walletDebit': 'Kredi -{n}',
  'set.usage.freeLedgerNote':
    'Ücretsiz modeller kredinizden düşmez ama ücretsiz kullanım hakkınızdan düşer',
};
