import type { Locale } from './locale';

type Messages = Readonly<Partial<Record<string, string>>>;

/** One table of texts per language. English holds every key, the others may lack some. */
export type MessageCatalog<Table extends Messages = Messages> = Readonly<Record<Locale, Table>>;

/** A record whose tables are each made when they are first read. */
export function lazyTables<Tag extends string, Table>(
  makers: Readonly<Record<Tag, () => Table>>,
): Readonly<Record<Tag, Table>> {
  const tables = {} as Record<Tag, Table>;
  for (const tag of Object.keys(makers) as Tag[]) {
    Object.defineProperty(tables, tag, {
      enumerable: true,
      configurable: true,
      get() {
        const value = makers[tag]();
        Object.defineProperty(tables, tag, { enumerable: true, value });
        return value;
      },
    });
  }
  return tables;
}

/** The text in that language, else in English. An empty text is a text too. */
export function findMessage(
  catalog: MessageCatalog,
  locale: string,
  key: string,
): string | undefined {
  const tables: Readonly<Record<string, Messages>> = catalog;
  const own = Object.hasOwn(tables, locale) ? tables[locale] : undefined;
  const table = own && Object.hasOwn(own, key) ? own : catalog.en;
  return Object.hasOwn(table, key) ? table[key] : undefined;
}
