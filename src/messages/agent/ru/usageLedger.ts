import type { Texts } from '../texts';

export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': 'Бесплатный лимит: -{n}',
  'set.usage.freeQuotaDebitUnknown': 'Бесплатный лимит',
  'set.usage.walletDebitSettled': 'Списано с баланса кредитов: {n} · Рассчитано',
  'set.usage.walletDebit': 'Списано с баланса кредитов: {n}',
  'set.usage.freeLedgerNote': 'Бесплатные модели не тратят кредиты, но расходуют бесплатный лимит',
};
