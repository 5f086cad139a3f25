/*
 * Supplies the German texts of a subscription page that offers a Premium upgrade and credit packs,
 * with {price} and {n} left open for values filled in at display time.
 */
import type { Texts } from '../texts';

/**
 * 'pay.pack.per' starts with a slash because it follows a price. The equivalents in 'pay.pack.f3'
 * are fixed text: 100 credits for 16 deep analyses is about 6 each, and for 12 monthly reports
 * about 8, so a change in rates needs an edit here.
 */
export const qebPayCopy: Texts = {
  'pay.title': 'Abo',
  'pay.pageSub':
    'Für die meisten Tage genügt die kostenlose Betreuung. Premium kümmert sich noch genauer um dein Tier.',
  'pay.freeStatus': 'Aktuell Free · die Grundbetreuung genügt',
  'pay.plus.name': 'Upgrade auf Premium für schlauere Betreuung',
  'pay.plus.buy': 'Upgrade auf Premium · {price}/Mon.',
  'pay.plus.f1': 'Schlaueres Spitzenmodell, genauere Analysen',
  'pay.plus.f2': 'Alle deine Tiere an einem Ort',
  'pay.plus.f3': 'Mehr Kontingent pro Tag / Monat / Minute',
  'pay.topup.buy': 'Credit-Paket kaufen',
  'pay.credits.balance': 'Aktuelles Guthaben: {n} Credits',
  'pay.pack.name': 'Credit-Pakete',
  'pay.pack.per': '/ 100 Credits',
  'pay.pack.desc': 'Kaufen, wenn du sie brauchst, zahlen, was du nutzt',
  'pay.pack.f1': 'Credits verfallen nie',
  'pay.pack.f2': 'Abgebucht wird erst, wenn du bestätigst',
  'pay.pack.f3': '≈ 100 Übersetzungen · oder 16 Tiefenanalysen · oder 12 Monatsberichte',
};
