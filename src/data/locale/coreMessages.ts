/*
 * Ties each supported locale to the function that requires its table of shared texts. The key type
 * comes from the English table, so the compiler refuses a key that English lacks. The import here
 * is for types only and loads no texts by itself.
 */
import type { CoreMessages, en } from '@/messages/core/en';

import { lazyTables, type MessageCatalog } from './messageCatalog';

export type CoreTextKey = keyof typeof en;

/** The texts that all brands share. */
export const CORE_MESSAGES: MessageCatalog<CoreMessages> = lazyTables({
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
