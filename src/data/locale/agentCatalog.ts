// The texts of the agent brands, some 5,000 in each language. Only screens that are loaded by
// themselves import this file: the texts come along with it.
import { lazyTables } from '@/data/lazyTables';
import { isRecord } from '@/data/http/jsonFields';
import type { Texts } from '@/messages/agent/texts';

import { fillPlaceholders } from './fillPlaceholders';
import { resolveLocaleTag, type Locale } from './locale';

export const BASE_LOCALE = 'en';

// These nine have the texts of the phone client only.
const FURTHER_LOCALES = {
  'zh-Hant': () => require('@/messages/agent/zh-Hant').zhHant,
  ko: () => require('@/messages/agent/ko').ko,
  'pt-BR': () => require('@/messages/agent/pt-BR').ptBR,
  fr: () => require('@/messages/agent/fr').fr,
  de: () => require('@/messages/agent/de').de,
  ru: () => require('@/messages/agent/ru').ru,
  id: () => require('@/messages/agent/id').id,
  tr: () => require('@/messages/agent/tr').tr,
  vi: () => require('@/messages/agent/vi').vi,
} satisfies Partial<Record<Locale, () => Texts>>;

export const L13_RAW = lazyTables<keyof typeof FURTHER_LOCALES, Texts>(FURTHER_LOCALES);

/** What each language has itself. */
export const RAW_MESSAGES: Readonly<Record<Locale, Texts>> = lazyTables({
  zh: () => require('@/messages/agent/zh').zh,
  en: () => require('@/messages/agent/en').en,
  es: () => require('@/messages/agent/es').es,
  ja: () => require('@/messages/agent/ja').ja,
  ...FURTHER_LOCALES,
});

function overEnglish(locale: Locale): Texts {
  const { en } = RAW_MESSAGES;
  return locale === BASE_LOCALE ? en : { ...en, ...RAW_MESSAGES[locale] };
}

/** A test harness may publish a table that makes untranslated texts stand out. */
function pseudoLocale(): Record<string, () => Texts> {
  try {
    const texts: unknown = Reflect.get(globalThis, '__NUPA_PLOC_CATALOG__');
    return isTexts(texts) ? { 'qps-ploc': () => texts } : {};
  } catch {
    return {};
  }
}

const isTexts = (value: unknown): value is Texts =>
  isRecord(value) && Object.values(value).every((text) => typeof text === 'string');

/** What each language shows: its own texts, laid over the English ones. */
export const MESSAGES: Readonly<Record<string, Texts>> = lazyTables({
  ...Object.fromEntries(
    (Object.keys(RAW_MESSAGES) as Locale[]).map((locale) => [locale, () => overEnglish(locale)]),
  ),
  ...pseudoLocale(),
});

export const localesWithCatalog = (): string[] => Object.keys(MESSAGES);

/** The supported language for any tag; English for none. */
export const resolveLocale = (tag?: string | null): Locale => resolveLocaleTag(tag ?? '');

/** The text of the key in the language of the tag, else in English, else the key. */
export function t(
  locale: string | null | undefined,
  key: string,
  params?: Readonly<Record<string, string | number | null>>,
): string {
  const texts = MESSAGES[resolveLocale(locale)];
  const text = texts && Object.hasOwn(texts, key) ? texts[key] : undefined;
  // Unlike the other catalogs this one prints a null.
  const values = params && Object.entries(params).map(([name, value]) => [name, String(value)]);
  return fillPlaceholders(text ?? key, values && Object.fromEntries(values));
}
