// Most of these texts belong to the agent brands. Only what is loaded by itself imports this file, so
// that the start doesn't carry them.
import { brandCopy } from '@/data/build/brandCopy';
import { lazyTables } from '@/data/lazyTables';
import type { CoreMessages, en } from '@/messages/core/en';

import { fillPlaceholders, type PlaceholderValues } from './fillPlaceholders';
import { currentLocale } from './locale';
import { findMessage, type MessageCatalog } from './messageCatalog';

type CoreTextKey = keyof typeof en;

/** The texts that all brands share. */
const CORE_MESSAGES: MessageCatalog<CoreMessages> = lazyTables({
  en: () => require('@/messages/core/en').en,
  zh: () => require('@/messages/core/zh').zh,
  'zh-Hant': () => require('@/messages/core/zh-Hant').zhHant,
  ja: () => require('@/messages/core/ja').ja,
  ko: () => require('@/messages/core/ko').ko,
  es: () => require('@/messages/core/es').es,
  'pt-BR': () => require('@/messages/core/pt-BR').ptBR,
  fr: () => require('@/messages/core/fr').fr,
  de: () => require('@/messages/core/de').de,
  ru: () => require('@/messages/core/ru').ru,
  id: () => require('@/messages/core/id').id,
  tr: () => require('@/messages/core/tr').tr,
  vi: () => require('@/messages/core/vi').vi,
});

/** The brand's wording, else the core table's in the current language, else its English. */
export const findCoreText = (key: string): string | undefined =>
  brandCopy(currentLocale(), key) ?? findMessage(CORE_MESSAGES, currentLocale(), key);

/** A text that all brands share; a key without a text, as of a rare country, shows itself. */
export function t(key: CoreTextKey | `region.${string}`, values?: PlaceholderValues): string {
  return fillPlaceholders(findCoreText(key) ?? key, values);
}
