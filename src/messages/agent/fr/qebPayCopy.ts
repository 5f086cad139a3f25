/*
 * Holds the French subscription and credit-pack wording, where {price} and {n} are left for the
 * caller to fill. A balance of 40, for instance, turns the balance line into 'Solde actuel : 40
 * crédits'.
 */
import type { Texts } from '../texts';

/**
 * The month suffix is already in the buy label, so {price} must arrive without a period. The pack
 * equivalents are fixed text: set against 100 credits, 16 analyses come to about 6 credits apiece
 * and 12 reports to about 8, so a change in rates means editing this string.
 */
export const qebPayCopy: Texts = {
  'pay.title': 'Abonnement',
  'pay.pageSub':
    'Le suivi gratuit suffit la plupart du temps. Premium veille de plus près sur votre animal.',
  'pay.freeStatus': 'Forfait actuel : Free · le suivi de base suffit',
  'pay.plus.name': 'Passez à Premium pour un suivi plus intelligent',
  'pay.plus.buy': 'Passer à Premium · {price}/mois',
  'pay.plus.f1': 'Modèle avancé plus intelligent, analyses plus fines',
  'pay.plus.f2': 'Tous vos animaux au même endroit',
  'pay.plus.f3': 'Quota plus généreux par jour / par mois / par minute',
  'pay.topup.buy': 'Acheter un pack de crédits',
  'pay.credits.balance': 'Solde actuel : {n} crédits',
  'pay.pack.name': 'Packs de crédits',
  'pay.pack.per': '/ 100 crédits',
  'pay.pack.desc': 'Achetez selon vos besoins, payez ce que vous utilisez',
  'pay.pack.f1': 'Les crédits n’expirent jamais',
  'pay.pack.f2': 'Vous confirmez avant tout paiement',
  'pay.pack.f3': '≈ 100 traductions · ou 16 analyses approfondies · ou 12 bilans mensuels',
};
