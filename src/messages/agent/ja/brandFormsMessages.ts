/*
 * Gives Japanese text for the brand picker and its CSV export button, leaving brand names in Latin
 * script.
 */
import type { Texts } from '../texts';

export const brandFormsMessages: Texts = {
  'brand.form.all': 'すべてのブランド',
  'brand.form.unknown': '不明',
  'brand.form.dovex': 'Dovex',
  'brand.form.qeb': 'QEB',
  'brand.form.pormik': 'Pormik',
  'brand.form.talvo': 'Velmora',
  'brand.export.csv': 'CSV エクスポート',
};
