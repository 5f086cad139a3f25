/*
 * Holds the Turkish texts of the subscription and credit-pack screen, where {price} and {n} are
 * placeholders that have to survive any rewording.
 */
import type { Texts } from '../texts';

/**
 * With {price} as $5, the buy label reads "Premium'a yükselt · $5 / ay". Read against the
 * 100-credit unit, the last pack line implies about 1 credit per translation, 6 per deep analysis
 * (100/16) and 8 per monthly report (100/12), so it goes stale if those costs change.
 */
export const qebPayCopy: Texts = {
  'pay.title': 'Abonelik',
  'pay.pageSub':
    'Çoğu gün için ücretsiz bakım yeter. Premium, evcil hayvanınızla daha yakından ilgilenir.',
  'pay.freeStatus': 'Şu anda Ücretsiz · temel bakım yeterli',
  'pay.plus.name': "Daha akıllı bakım için Premium'a yükseltin",
  'pay.plus.buy': "Premium'a yükselt · {price} / ay",
  'pay.plus.f1': 'Daha akıllı, gelişmiş model ve daha isabetli analiz',
  'pay.plus.f2': 'Tüm evcil hayvanlarınızı tek yerden yönetin',
  'pay.plus.f3': 'Günlük / aylık / dakikalık kullanım hakkı daha geniş',
  'pay.topup.buy': 'Kredi paketi al',
  'pay.credits.balance': 'Mevcut bakiye: {n} kredi',
  'pay.pack.name': 'Kredi paketleri',
  'pay.pack.per': '/ 100 kredi',
  'pay.pack.desc': 'İhtiyaç duydukça alın, kullandığınız kadar ödeyin',
  'pay.pack.f1': 'Kredilerin süresi dolmaz',
  'pay.pack.f2': 'Ücret almadan önce onayınızı isteriz',
  'pay.pack.f3': '≈ 100 çeviri · veya 16 derin analiz · veya 12 aylık rapor',
};
