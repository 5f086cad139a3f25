import type { Locale } from './locale';

type Messages = Readonly<Partial<Record<string, string>>>;

/** One table of texts per language. English holds every key, the others may lack some. */
export type MessageCatalog<Table extends Messages = Messages> = Readonly<Record<Locale, Table>>;

/** The text in that language, else in English. An empty text is a text too. */
export function findMessage(
  catalog: Readonly<Record<string, Messages>> & { readonly en: Messages },
  locale: string,
  key: string,
): string | undefined {
  const own = Object.hasOwn(catalog, locale) ? catalog[locale] : undefined;
  const table = own && Object.hasOwn(own, key) ? own : catalog.en;
  return Object.hasOwn(table, key) ? table[key] : undefined;
}
