/*
 * Supplies the English wording for the subscription page: the free status, the premium upgrade,
 * and credit packs.
 */
import type { Texts } from '../texts';

/**
 * The period is part of the buy label, so `{price}` is the amount alone: "$5" gives "Upgrade to
 * Premium · $5 / mo". The equivalents in `pay.pack.f3` are fixed text and go stale if credit costs
 * change.
 */
export const qebPayCopy: Texts = {
  'pay.title': 'Subscription',
  'pay.pageSub': 'Free care is enough for most days. Premium looks after your pet more closely.',
  'pay.freeStatus': 'Currently Free · basic care is enough',
  'pay.plus.name': 'Upgrade to Premium for smarter care',
  'pay.plus.buy': 'Upgrade to Premium · {price} / mo',
  'pay.plus.f1': 'Smarter advanced model, sharper analysis',
  'pay.plus.f2': 'Manage all your pets together',
  'pay.plus.f3': 'More generous daily / monthly / per-minute quota',
  'pay.topup.buy': 'Buy credit pack',
  'pay.credits.balance': 'Current balance: {n} credits',
  'pay.pack.name': 'Credit packs',
  'pay.pack.per': '/ 100 credits',
  'pay.pack.desc': 'Buy as you go, pay for what you use',
  'pay.pack.f1': 'Credits never expire',
  'pay.pack.f2': 'You confirm before we charge',
  'pay.pack.f3': '≈ 100 translations · or 16 deep analyses · or 12 monthly reports',
};
