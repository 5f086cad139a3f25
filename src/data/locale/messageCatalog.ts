import type { Locale } from './locale';

type Messages = Readonly<Record<string, string>>;

/** One table of texts per language. English holds every key, the others may lack some. */
export type MessageCatalog = Readonly<Record<Locale, Messages>>;

/** The text in that language, else in English. An empty text is a text too. */
export function findMessage(
  catalog: MessageCatalog,
  locale: string,
  key: string,
): string | undefined {
  const tables: Readonly<Record<string, Messages>> = catalog;
  const table = Object.hasOwn(tables, locale) ? tables[locale] : undefined;
  return [table, catalog.en].find((messages) => messages && Object.hasOwn(messages, key))?.[key];
}
