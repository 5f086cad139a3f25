import { useSyncExternalStore } from 'react';

import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvDelete, kvGet, kvSet } from '@/data/storage/kv';
import { systemLocaleIdentifier } from '@/platform/systemLocale';

/** Which language the app speaks: the user's pick, else the device's. */
export const SUPPORTED_LOCALES = [
  { tag: 'en', endonym: 'English' },
  { tag: 'zh', endonym: '简体中文' },
  { tag: 'zh-Hant', endonym: '繁體中文' },
  { tag: 'ja', endonym: '日本語' },
  { tag: 'ko', endonym: '한국어' },
  { tag: 'es', endonym: 'Español' },
  { tag: 'pt-BR', endonym: 'Português (Brasil)' },
  { tag: 'fr', endonym: 'Français' },
  { tag: 'de', endonym: 'Deutsch' },
  { tag: 'ru', endonym: 'Русский' },
  { tag: 'id', endonym: 'Bahasa Indonesia' },
  { tag: 'tr', endonym: 'Türkçe' },
  { tag: 'vi', endonym: 'Tiếng Việt' },
] as const;

export type Locale = (typeof SUPPORTED_LOCALES)[number]['tag'];

const supportedTags = new Set<unknown>(SUPPORTED_LOCALES.map(({ tag }) => tag));

export const isLocale = (value: unknown): value is Locale => supportedTags.has(value);

export function resolveLocaleTag(tag: string): Locale {
  const subtags = tag.trim().replaceAll('_', '-').toLowerCase().split('-');
  const primary = subtags[0];
  if (primary === 'zh') {
    const traditional = subtags.some((subtag) => ['hant', 'tw', 'hk', 'mo'].includes(subtag));
    return traditional ? 'zh-Hant' : 'zh';
  }
  if (primary === 'pt') return 'pt-BR';
  if (primary === 'in') return 'id'; // what older Androids call Indonesian
  return isLocale(primary) ? primary : 'en';
}

const formatterLocale = (): unknown => new Intl.DateTimeFormat().resolvedOptions().locale;

/** The device's language as the system writes it, region included: "en-US". */
export function deviceLanguage(): string {
  try {
    for (const read of [systemLocaleIdentifier, formatterLocale]) {
      const identifier = read();
      if (typeof identifier === 'string' && identifier) return identifier.replaceAll('_', '-');
    }
  } catch {
    // English, as for a device that names no language
  }
  return 'en';
}

/** The country that a language tag names, in capital letters; empty when it names none. */
export const regionOfLocaleTag = (tag: string): string =>
  tag
    .split(/[-_]/)
    .slice(1)
    .find((part) => /^[a-z]{2}$/i.test(part))
    ?.toUpperCase() ?? '';

/** What the app speaks on this device by itself. */
export const deviceLocaleTag = (): Locale => resolveLocaleTag(deviceLanguage());

/** The language's name in itself. */
export const endonymOf = (tag: string): string =>
  SUPPORTED_LOCALES.find((locale) => locale.tag === tag)?.endonym ?? tag;

function storedPick(): Locale | null {
  const pick = kvGet(KV_KEYS.localePick);
  return isLocale(pick) ? pick : null;
}

let current = storedPick() ?? deviceLocaleTag();
const { subscribe, emit: broadcastLocale } = createSignal();
export const subscribeLocale = subscribe;

export function currentLocale(): Locale {
  return current;
}

export const hasManualLocalePick = (): boolean => storedPick() !== null;

/** Changes the language of this run only. */
export function setLocale(tag: Locale): void {
  if (tag === current) return;
  current = tag;
  broadcastLocale();
}

export function persistLocalePick(tag: Locale): void {
  current = tag;
  kvSet(KV_KEYS.localePick, tag);
  broadcastLocale();
}

/** Follows the device again from the next start on. */
export function clearLocalePick(): void {
  kvDelete(KV_KEYS.localePick);
}

/** Follows the device again from now on. */
export function resetLocaleToDevice(): Locale {
  clearLocalePick();
  current = deviceLocaleTag();
  broadcastLocale();
  return current;
}

export const useLocale = (): Locale => useSyncExternalStore(subscribeLocale, currentLocale);
