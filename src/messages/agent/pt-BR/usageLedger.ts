import type { Texts } from '../texts';

export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': 'Cota gratuita -{n}',
  'set.usage.freeQuotaDebitUnknown': 'Cota gratuita',
  'set.usage.walletDebitSettled': 'Créditos -{n} · cobrança feita',
  'set.usage.walletDebit': 'Créditos -{n}',
  'set.usage.freeLedgerNote':
    'Modelos gratuitos não usam seus créditos, mas usam sua cota gratuita',
};
