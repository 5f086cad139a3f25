/*
 * Simplified Chinese labels for choosing a brand form and exporting CSV.
 */
import type { Texts } from '../texts';

/**
 * The brand names stay untranslated.
 */
export const brandFormsMessages: Texts = {
  'brand.form.all': '全部形态',
  'brand.form.unknown': '未知',
  'brand.form.dovex': 'Dovex',
  'brand.form.qeb': 'QEB',
  'brand.form.pormik': 'Pormik',
  'brand.form.talvo': 'Velmora',
  'brand.export.csv': '导出 CSV',
};
