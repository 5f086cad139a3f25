/*
 * Holds the pet-care wording as one function per locale tag, handed to lazyTables. The requires
 * sit inside these functions, so importing this module does not itself load the texts. brandCopy
 * looks in the table of the exact locale first and then in '*', so a key absent from a language
 * can still be answered by the shared table.
 */
import { lazyTables } from '@/data/lazyTables';
import type { Texts } from '@/messages/agent/texts';

/** The pet-care brand's wording by locale tag; "*" serves every language. */
export const PET_CARE_COPY: Readonly<Record<string, Texts>> = lazyTables({
  '*': () => require('@/messages/agent/en/qebAnyCopy').qebAnyCopy,
  // Later spreads win: a key in qebCopy replaces the same key from the pay texts, and those
  // replace the usage texts. The order of the three lines matters wherever they share a key.
  zh: () => ({
    ...require('@/messages/agent/zh/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/zh/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/zh/qebCopy').qebCopy,
  }),
  // The paths are written out in full because the bundler resolves a require from its literal
  // text; a path built from the tag would not be found.
  en: () => ({
    ...require('@/messages/agent/en/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/en/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/en/qebCopy').qebCopy,
  }),
  'zh-Hant': () => ({
    ...require('@/messages/agent/zh-Hant/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/zh-Hant/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/zh-Hant/qebCopy').qebCopy,
  }),
  // Tags are matched whole. A locale such as 'ja-JP' would not reach this table and would get only
  // the shared wording.
  ja: () => ({
    ...require('@/messages/agent/ja/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/ja/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/ja/qebCopy').qebCopy,
  }),
  ko: () => ({
    ...require('@/messages/agent/ko/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/ko/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/ko/qebCopy').qebCopy,
  }),
  es: () => ({
    ...require('@/messages/agent/es/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/es/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/es/qebCopy').qebCopy,
  }),
  'pt-BR': () => ({
    ...require('@/messages/agent/pt-BR/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/pt-BR/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/pt-BR/qebCopy').qebCopy,
  }),
  fr: () => ({
    ...require('@/messages/agent/fr/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/fr/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/fr/qebCopy').qebCopy,
  }),
  de: () => ({
    ...require('@/messages/agent/de/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/de/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/de/qebCopy').qebCopy,
  }),
  ru: () => ({
    ...require('@/messages/agent/ru/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/ru/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/ru/qebCopy').qebCopy,
  }),
  id: () => ({
    ...require('@/messages/agent/id/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/id/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/id/qebCopy').qebCopy,
  }),
  tr: () => ({
    ...require('@/messages/agent/tr/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/tr/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/tr/qebCopy').qebCopy,
  }),
  // A further language needs its own entry like this one, under the exact tag that callers pass to
  // brandCopy.
  vi: () => ({
    ...require('@/messages/agent/vi/qebUsageLegacyCopy').qebUsageLegacyCopy,
    ...require('@/messages/agent/vi/qebPayCopy').qebPayCopy,
    ...require('@/messages/agent/vi/qebCopy').qebCopy,
  }),
});
