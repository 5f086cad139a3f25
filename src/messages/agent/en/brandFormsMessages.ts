/*
 * Maps brand filter keys and the CSV export button to English labels; the Spanish map uses the
 * same keys.
 */
import type { Texts } from '../texts';

export const brandFormsMessages: Texts = {
  'brand.form.all': 'All brands',
  'brand.form.unknown': 'Unknown',
  'brand.form.dovex': 'Dovex',
  'brand.form.qeb': 'QEB',
  'brand.form.pormik': 'Pormik',
  'brand.form.talvo': 'Velmora',
  'brand.export.csv': 'Export CSV',
};
