// Every text that the arcade's own screens show. English stands in for whatever a locale lacks.
import { fillPlaceholders, type PlaceholderValues } from '@/data/locale/fillPlaceholders';
import { currentLocale } from '@/data/locale/locale';
import { findMessage, type MessageCatalog } from '@/data/locale/messageCatalog';
import { de } from '@/messages/arcade/de';
import { en } from '@/messages/arcade/en';
import { es } from '@/messages/arcade/es';
import { fr } from '@/messages/arcade/fr';
import { id } from '@/messages/arcade/id';
import { ja } from '@/messages/arcade/ja';
import { ko } from '@/messages/arcade/ko';
import { ptBR } from '@/messages/arcade/pt-BR';
import { ru } from '@/messages/arcade/ru';
import { tr } from '@/messages/arcade/tr';
import { vi } from '@/messages/arcade/vi';
import { zh } from '@/messages/arcade/zh';
import { zhHant } from '@/messages/arcade/zh-Hant';

type MessageTable = Readonly<Record<string, string>>;

const CATALOG: MessageCatalog = {
  zh,
  en,
  'zh-Hant': zhHant,
  ja,
  ko,
  es,
  'pt-BR': ptBR,
  fr,
  de,
  ru,
  id,
  tr,
  vi,
};

/** The text of the key in the current locale; placeholders are filled only when params is given. */
export function at(key: string, params?: PlaceholderValues): string {
  return fillPlaceholders(atIn(currentLocale(), key), params);
}

/** The text of the key in the given locale, placeholders left as written. */
export function atIn(locale: string, key: string): string {
  return findMessage(CATALOG, locale, key) ?? key;
}

export function arcadeMessagesZh(): MessageTable {
  return zh;
}

export function arcadeMessagesEn(): MessageTable {
  return en;
}

export function arcadeCatalogParity(): { missingInEn: string[]; missingInZh: string[] } {
  return { missingInEn: keysMissingIn(en, zh), missingInZh: keysMissingIn(zh, en) };
}

/** The tables whose keys differ from the Chinese reference table, by locale tag. */
export function arcadeCatalogKeyDrift(): Record<string, { missing: string[]; extra: string[] }> {
  const drift: Record<string, { missing: string[]; extra: string[] }> = {};
  for (const [locale, table] of Object.entries(CATALOG)) {
    const missing = keysMissingIn(table, zh);
    const extra = keysMissingIn(zh, table);
    if (missing.length > 0 || extra.length > 0) drift[locale] = { missing, extra };
  }
  return drift;
}

function keysMissingIn(table: MessageTable, reference: MessageTable): string[] {
  return Object.keys(reference).filter((key) => !Object.hasOwn(table, key));
}
