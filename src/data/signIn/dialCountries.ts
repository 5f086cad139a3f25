import { requestGateway } from '@/data/http/gatewayRequest';
import { t } from '@/data/locale/coreText';
import { currentLocale, deviceLanguage, regionOfLocaleTag } from '@/data/locale/locale';

/** The countries whose numbers can sign in, and what makes a typed number one that can be called. */
export const CALLING_CODES = {
  CN: '86',
  US: '1',
  HK: '852',
  TW: '886',
  GB: '44',
  JP: '81',
  SG: '65',
  AU: '61',
} as const;

export type DialCountry = keyof typeof CALLING_CODES;

export const SUPPORTED_DIAL_COUNTRIES: readonly DialCountry[] = [
  'CN',
  'US',
  'HK',
  'TW',
  'GB',
  'JP',
  'SG',
  'AU',
];

export const DEFAULT_DIAL_COUNTRY: DialCountry = 'CN';

const isDialCountry = (value: string): value is DialCountry => Object.hasOwn(CALLING_CODES, value);

export type DialCountryOption = {
  country: DialCountry;
  /** With its plus sign. */
  callingCode: string;
  regionLabel: string;
  displayName: string;
};

/** The rows to choose from. Their names are in the language that the app speaks now. */
export const countryDialOptions = (): DialCountryOption[] =>
  SUPPORTED_DIAL_COUNTRIES.map((country) => ({
    country,
    callingCode: countryCallingCode(country),
    regionLabel: country,
    displayName: t(`region.${country}`),
  }));

export function countryCallingCode(country: string): string {
  if (isDialCountry(country)) return `+${CALLING_CODES[country]}`;
  throw new Error(`unsupported dial country ${country}: add it to CALLING_CODES`);
}

// --- numbers

/**
 * Codes go out by text message, so only mobile numbers count: a number of another country, or one with a
 * digit too few, would be a stranger's or nobody's. The 0 that some countries dial before it is optional.
 */
const MOBILE_NUMBERS: Record<DialCountry, { shape: string; example: string }> = {
  CN: { shape: '(1[3-9]\\d{9})', example: '138 0000 0000' },
  US: { shape: '([2-9][0-8]\\d[2-9]\\d{6})', example: '(415) 555-0100' },
  HK: { shape: '([4-9]\\d{7})', example: '9000 0000' },
  TW: { shape: '0?(9\\d{8})', example: '0900 000 000' },
  GB: { shape: '0?(7[1-9]\\d{8})', example: '07700 900000' },
  JP: { shape: '0?([5-9]0\\d{8})', example: '090-0000-0000' },
  SG: { shape: '([89]\\d{7})', example: '8000 0000' },
  AU: { shape: '0?([45]\\d{8})', example: '0400 000 000' },
};

/** A number as the country's people write it. */
export const exampleNumber = (country: DialCountry): string => MOBILE_NUMBERS[country].example;

export const fullPhoneNumber = (country: string, national: string): string =>
  countryCallingCode(country) + national.replace(/[^0-9]/g, '');

/** Zero in the scripts whose keyboards have digits of their own, from Arabic to Mongolian. */
const ZEROS = [
  0x0660, 0x06f0, 0x07c0, 0x0966, 0x09e6, 0x0a66, 0x0ae6, 0x0b66, 0x0be6, 0x0c66, 0x0ce6, 0x0d66,
  0x0e50, 0x0ed0, 0x0f20, 0x1040, 0x17e0, 0x1810,
];

function toPlainDigit(sign: string): string {
  const code = sign.charCodeAt(0);
  const zero = ZEROS.find((one) => code >= one && code < one + 10);
  return zero === undefined ? sign : String(code - zero);
}

/** Digits of every script as 0 to 9. Chinese and Japanese keyboards have signs as wide as a character, too. */
export const toPlainSigns = (text: string): string =>
  text
    .replace(/[\uff01-\uff5e]/g, (wide) => String.fromCharCode(wide.charCodeAt(0) - 0xfee0))
    .replace(/[\u0660-\u1819]/g, toPlainDigit);

/** Blanks, brackets, dots and dashes, with the unseen marks that a number brings along from the address book. */
const BETWEEN_DIGITS = /[\s().\-/\u061c\u2212\u30fc\u200b-\u2015\u202a-\u202e\u2060-\u2069]/g;

const WHOLE_NUMBER = /^\+(7|2[07]|3[0-469]|4[013-9]|5[1-8]|6[0-6]|8[1246]|9[0-58]|[2-9]\d\d)(\d+)$/;

/** Italy, San Marino, the Vatican and some countries of West and Central Africa: a 0 at the front is the number's own. */
const KEEP_ZERO = ['39', '225', '226', '229', '242', '378', '379'];

/** What is dialled before a number within its country, and never from abroad. Everywhere else it is a 0. */
const DOMESTIC_PREFIXES: Partial<Record<string, RegExp>> = {
  7: /^8(?=\d{10}$)/,
  36: /^06?/,
  52: /^01?/,
  370: /^[08](?=\d{8}$)/,
  375: /^8?0/,
};

function withoutDomesticPrefix(number: string): string {
  const [, code = '', own = ''] = WHOLE_NUMBER.exec(number) ?? [];
  if (!code || KEEP_ZERO.includes(code)) return number;
  return `+${code}${own.replace(DOMESTIC_PREFIXES[code] ?? /^0/, '')}`;
}

/** The number as the gateway takes it; undefined for what can't be one. A typed "+" or "00" keeps its own code. */
export function toE164(text: string, country: DialCountry = 'US'): string | undefined {
  const typed = toPlainSigns(text)
    .replace(/\(\s*0\s*\)/, '')
    .replace(BETWEEN_DIGITS, '')
    .replace(/^00/, '+');
  const isWhole = typed.startsWith('+');
  const home = isWhole
    ? SUPPORTED_DIAL_COUNTRIES.find((one) => typed.startsWith(countryCallingCode(one)))
    : country;
  if (!home) {
    const number = withoutDomesticPrefix(typed);
    return /^\+[1-9][0-9]{6,14}$/.test(number) ? number : undefined;
  }
  const code = CALLING_CODES[home];
  const own = isWhole ? typed.slice(1 + code.length) : typed.replace(/[^0-9]/g, '');
  const [, national] = new RegExp(`^(?:${code})?${MOBILE_NUMBERS[home].shape}$`).exec(own) ?? [];
  return national && fullPhoneNumber(home, national);
}

// --- the country to begin with

export function localeDialCountry(locale: string): DialCountry {
  const region = locale.split(/[-_]/)[1]?.toUpperCase() ?? '';
  return isDialCountry(region) ? region : 'US';
}

export function fallbackDialCountry(locale: string, prefersDefault = false): DialCountry {
  if (prefersDefault) return DEFAULT_DIAL_COUNTRY;
  const country = localeDialCountry(locale);
  return country === 'US' && /^zh/i.test(locale) ? 'CN' : country;
}

export const effectiveDialCountry = (
  country: DialCountry | '',
  locale: string,
  prefersDefault = false,
): DialCountry => country || fallbackDialCountry(locale, prefersDefault);

/** Where the phone is at home; if no numbers from there can sign in, what the app's language suggests. */
export function deviceDialCountry(): DialCountry {
  const region = regionOfLocaleTag(deviceLanguage());
  return effectiveDialCountry(isDialCountry(region) ? region : '', currentLocale());
}

// --- for forms that show flags, count digits or ask where the device is; nothing here asks yet

/** @uncalled */
export const resolveDialCountry = (country: DialCountry | '', locale: string): DialCountry =>
  country || localeDialCountry(locale);

export function normalizeDialCountry(value: unknown): DialCountry {
  const country = typeof value === 'string' ? value.toUpperCase() : '';
  return isDialCountry(country) ? country : DEFAULT_DIAL_COUNTRY;
}

/** How many digits a number may have beside its calling code. */
export const maxNationalDigits = (country: DialCountry): number =>
  country === 'CN' ? 11 : Math.max(6, 15 - CALLING_CODES[country].length);

export const looksMainlandMobile = (national: string): boolean => /^1[3-9][0-9]{9}$/.test(national);

export const phoneLooksSendable = (country: DialCountry, national: string): boolean =>
  country === 'CN' ? looksMainlandMobile(national) : national.length >= 6;

const REGIONAL_INDICATOR_A = 0x1f1e6;

/** Takes two capital letters. */
export const countryFlagEmoji = (country: string): string =>
  String.fromCodePoint(
    ...Array.from(country, (letter) => REGIONAL_INDICATOR_A + letter.charCodeAt(0) - 65),
  );

/** iPhones bought in some regions have no flag for Taiwan. */
export function flagEmojiRenderable(country: string, platform: string, locale: string): boolean {
  if (country !== 'TW' || platform !== 'ios') return true;
  const region = regionOfLocaleTag(locale);
  return region ? !['CN', 'HK', 'MO'].includes(region) : !/^zh(?![a-z])/i.test(locale);
}

/** A country that the user has chosen is not changed by where the device is. @uncalled */
export const geoAutoApplyAllowed = (hasChosen: boolean): boolean => !hasChosen;

export async function detectGeoCountry(
  origin: string,
  timeoutMs = 3000,
): Promise<DialCountry | null> {
  const answer = await requestGateway('/dovex/auth/geo', { origin, timeoutMs });
  const country =
    answer.kind === 'answer' && typeof answer.body.country === 'string'
      ? answer.body.country.toUpperCase()
      : '';
  return isDialCountry(country) ? country : null;
}
