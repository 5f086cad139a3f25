/*
 * Labels the German usage entries, keeping free-quota use apart from credits taken from the
 * balance.
 */
import type { Texts } from '../texts';

/**
 * The minus sign is in the text, so {n} must be a positive amount: 5 gives "Credits -5", but -5
 * would give "Credits --5". 'freeQuotaDebitUnknown' leaves the amount out altogether.
 */
export const usageLedger: Texts = {
  'set.usage.freeQuotaDebit': 'Gratiskontingent -{n}',
  'set.usage.freeQuotaDebitUnknown': 'Gratiskontingent',
  'set.usage.walletDebitSettled': 'Credits -{n} · abgerechnet',
  'set.usage.walletDebit': 'Credits -{n}',
  'set.usage.freeLedgerNote':
    'Kostenlose Modelle verbrauchen keine Credits, aber dein Gratiskontingent',
};
