/*
 * Labels French usage-history entries according to whether free quota or credits were spent.
 */
import type { Texts } from '../texts';

/**
 * The minus sign belongs to the template, so {n} must be a positive amount: 3 gives 'Crédits -3',
 * while -3 would give 'Crédits --3'.
 */
export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': 'Quota gratuit -{n}',
  'set.usage.freeQuotaDebitUnknown': 'Quota gratuit',
  'set.usage.walletDebitSettled': 'Crédits -{n} · réglé',
  'set.usage.walletDebit': 'Crédits -{n}',
  'set.usage.freeLedgerNote':
    'Les modèles gratuits puisent dans votre quota gratuit, pas dans vos crédits',
};
