// Every text that the arcade's own screens show. English stands in for whatever a locale lacks.
import { lazyTables } from '@/data/lazyTables';
import type { ArcadeMessages, en } from '@/messages/arcade/en';

import { countWords } from './countWords';
import { fillPlaceholders, type PlaceholderValues } from './fillPlaceholders';
import { currentLocale } from './locale';
import { findMessage, type MessageCatalog } from './messageCatalog';

export type ArcadeTextKey = keyof typeof en;

const CATALOG: MessageCatalog<ArcadeMessages> = lazyTables({
  zh: () => require('@/messages/arcade/zh').zh,
  en: () => require('@/messages/arcade/en').en,
  'zh-Hant': () => require('@/messages/arcade/zh-Hant').zhHant,
  ja: () => require('@/messages/arcade/ja').ja,
  ko: () => require('@/messages/arcade/ko').ko,
  es: () => require('@/messages/arcade/es').es,
  'pt-BR': () => require('@/messages/arcade/pt-BR').ptBR,
  fr: () => require('@/messages/arcade/fr').fr,
  de: () => require('@/messages/arcade/de').de,
  ru: () => require('@/messages/arcade/ru').ru,
  id: () => require('@/messages/arcade/id').id,
  tr: () => require('@/messages/arcade/tr').tr,
  vi: () => require('@/messages/arcade/vi').vi,
});

/** The text of the key in the current locale; placeholders are filled only when params is given. */
export function at(key: ArcadeTextKey, params?: PlaceholderValues): string {
  const locale = currentLocale();
  const text = atIn(locale, key);
  return params ? fillPlaceholders(countWords(locale, text, params), params) : text;
}

/** The text of the key in the given locale, placeholders left as written. */
export function atIn(locale: string, key: ArcadeTextKey): string {
  return findMessage(CATALOG, locale, key) ?? key;
}

export function arcadeMessagesZh(): ArcadeMessages {
  return CATALOG.zh;
}

export function arcadeMessagesEn(): ArcadeMessages {
  return CATALOG.en;
}

export function arcadeCatalogParity(): { missingInEn: string[]; missingInZh: string[] } {
  const { en, zh } = CATALOG;
  return { missingInEn: keysMissingIn(en, zh), missingInZh: keysMissingIn(zh, en) };
}

/** The tables whose keys differ from the Chinese reference table, by locale tag. */
export function arcadeCatalogKeyDrift(): Record<string, { missing: string[]; extra: string[] }> {
  const drift: Record<string, { missing: string[]; extra: string[] }> = {};
  for (const [locale, table] of Object.entries(CATALOG)) {
    const missing = keysMissingIn(table, CATALOG.zh);
    const extra = keysMissingIn(CATALOG.zh, table);
    if (missing.length > 0 || extra.length > 0) drift[locale] = { missing, extra };
  }
  return drift;
}

function keysMissingIn(table: ArcadeMessages, reference: ArcadeMessages): string[] {
  return Object.keys(reference).filter((key) => !Object.hasOwn(table, key));
}
