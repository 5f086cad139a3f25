/*
 * Supplies Spanish brand filter and export labels; brand names stay untranslated, unlike the
 * general entries.
 */
import type { Texts } from '../texts';

export const brandFormsMessages: Texts = {
  'brand.form.all': 'Todas las marcas',
  'brand.form.unknown': 'Desconocido',
  'brand.form.dovex': 'Dovex',
  'brand.form.qeb': 'QEB',
  'brand.form.pormik': 'Pormik',
  'brand.form.talvo': 'Velmora',
  'brand.export.csv': 'Exportar CSV',
};
