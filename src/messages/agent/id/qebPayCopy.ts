/*
 * Holds Indonesian subscription and credit-pack wording, with {price} and {n} to be replaced
 * before display. A balance of 40 reads 'Saldo saat ini: 40 kredit'.
 */
import type { Texts } from '../texts';

/**
 * 'pay.plus.buy' appends '/ bln' itself, so pass a bare price. The per-pack equivalents (100
 * translations, 16 analyses or 12 reports) are alternatives, not a sum, and are typed in by hand,
 * so they need editing in both languages if credit costs change.
 */
export const qebPayCopy: Texts = {
  'pay.title': 'Langganan',
  'pay.pageSub':
    'Perawatan gratis cukup untuk hari-hari biasa. Premium merawat hewan peliharaan Anda dengan lebih saksama.',
  'pay.freeStatus': 'Saat ini Free · perawatan dasar sudah cukup',
  'pay.plus.name': 'Upgrade ke Premium untuk perawatan yang lebih cerdas',
  'pay.plus.buy': 'Upgrade ke Premium · {price} / bln',
  'pay.plus.f1': 'Model canggih yang lebih cerdas, analisis lebih tajam',
  'pay.plus.f2': 'Urus semua hewan peliharaan Anda di satu tempat',
  'pay.plus.f3': 'Kuota harian / bulanan / per menit yang lebih besar',
  'pay.topup.buy': 'Beli paket kredit',
  'pay.credits.balance': 'Saldo saat ini: {n} kredit',
  'pay.pack.name': 'Paket kredit',
  'pay.pack.per': '/ 100 kredit',
  'pay.pack.desc': 'Beli saat perlu, bayar sesuai pemakaian',
  'pay.pack.f1': 'Kredit tidak pernah kedaluwarsa',
  'pay.pack.f2': 'Anda mengonfirmasi sebelum kami menagih',
  'pay.pack.f3': '≈ 100 terjemahan · atau 16 analisis mendalam · atau 12 laporan bulanan',
};
