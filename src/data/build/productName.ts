import {
  PRODUCT_NAME,
  PRODUCT_NAME_ZH,
  PROFILE_FALLBACK_NAME,
  PROFILE_FALLBACK_NAME_ZH,
} from './brand.gen';
import { resolveAppDisplayName } from './env';

const isChinese = (locale: string): boolean => locale.toLowerCase().startsWith('zh');

/** What the app calls itself before its users. */
export function displayProductName(locale: string): string {
  const names = resolveAppDisplayName();
  if (names) return isChinese(locale) ? names.zh : names.en;
  return (isChinese(locale) && PRODUCT_NAME_ZH) || PRODUCT_NAME;
}

// --- for brands that set off a word of their name, or have profiles; nothing here asks yet

export type ProductNameParts = { text: string; leading: string; accent: string };

/** Sets the last word apart. */
export function productNameParts(text: string = PRODUCT_NAME): ProductNameParts {
  const blank = text.lastIndexOf(' ');
  if (blank <= 0 || blank === text.length - 1) return { text, leading: text, accent: '' };
  return { text, leading: text.slice(0, blank), accent: text.slice(blank + 1) };
}

/** @uncalled */
export const displayProductNameParts = (locale: string): ProductNameParts =>
  productNameParts(displayProductName(locale) || undefined);

/** For a profile without a name. */
export const profileFallbackDisplayName = (locale: string): string =>
  (isChinese(locale) && PROFILE_FALLBACK_NAME_ZH) ||
  PROFILE_FALLBACK_NAME ||
  displayProductName(locale);
