/*
 * Finds the wording for update messages in the current language and fills its placeholders. The
 * brand's copy and the core table are asked before the update tables here, and a key that none of
 * them holds is shown itself.
 */
import { lazyTables } from '@/data/lazyTables';
import type { en, UpdateMessages } from '@/messages/updates/en';

import { findCoreText } from './coreText';
import { fillPlaceholders, type PlaceholderValues } from './fillPlaceholders';
import { currentLocale } from './locale';
import { findMessage, type MessageCatalog } from './messageCatalog';

const HOT_UPDATE_MESSAGES: MessageCatalog<UpdateMessages> = lazyTables({
  en: () => require('@/messages/updates/en').en,
  zh: () => require('@/messages/updates/zh').zh,
  'zh-Hant': () => require('@/messages/updates/zh-Hant').zhHant,
  ja: () => require('@/messages/updates/ja').ja,
  ko: () => require('@/messages/updates/ko').ko,
  es: () => require('@/messages/updates/es').es,
  'pt-BR': () => require('@/messages/updates/pt-BR').ptBR,
  fr: () => require('@/messages/updates/fr').fr,
  de: () => require('@/messages/updates/de').de,
  ru: () => require('@/messages/updates/ru').ru,
  id: () => require('@/messages/updates/id').id,
  tr: () => require('@/messages/updates/tr').tr,
  vi: () => require('@/messages/updates/vi').vi,
});

/** A text about updates. The brand and the core table may word it; else this catalog does. */
export function updateText(key: keyof typeof en, values?: PlaceholderValues): string {
  // The core lookup already falls back to its own English, so a key in the core table wins even
  // over a translation in this catalog. An empty text also ends the search, since ?? passes on
  // only undefined and null.
  const text = findCoreText(key) ?? findMessage(HOT_UPDATE_MESSAGES, currentLocale(), key) ?? key;
  return fillPlaceholders(text, values);
}
