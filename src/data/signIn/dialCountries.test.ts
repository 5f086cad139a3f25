import { installFakeGateway } from '@/data/http/fakeGateway';
import { regionOfLocaleTag } from '@/data/locale/locale';

import {
  countryCallingCode,
  countryDialOptions,
  countryFlagEmoji,
  detectGeoCountry,
  effectiveDialCountry,
  flagEmojiRenderable,
  localeDialCountry,
  maxNationalDigits,
  normalizeDialCountry,
  phoneLooksSendable,
  SUPPORTED_DIAL_COUNTRIES,
  toE164,
  type DialCountry,
} from './dialCountries';

test.each<[string, DialCountry, string | undefined]>([
  ['(415) 555-0100', 'US', '+14155550100'],
  ['415.555.0100 ext', 'US', '+14155550100'],
  ['138 0013 8000', 'CN', '+8613800138000'],
  ['+49 171 392-0000', 'US', '+491713920000'],
  ['\u202a+49 171\u2011392\u20110000\u202c', 'US', '+491713920000'],
  ['020 7946 0958', 'GB', '+4402079460958'],
  ['+1 415 555 0100 ext', 'US', undefined],
  ['+0 415 555 0100', 'US', undefined],
  ['12345', 'US', undefined],
  ['1234567890123456', 'US', undefined],
  ['', 'HK', undefined],
])('"%s" typed in %s is called at %s', (text, country, number) =>
  expect(toE164(text, country)).toBe(number),
);

test.each([
  ['zh', 'CN'],
  ['zh-Hant', 'CN'],
  ['zh-HK', 'HK'],
  ['en', 'US'],
  ['pt-BR', 'US'],
  ['en_GB', 'GB'],
])('%s begins with %s', (locale, country) => {
  expect(effectiveDialCountry('', locale)).toBe(country);
  expect(effectiveDialCountry('JP', locale)).toBe('JP');
});

test('the rows to choose from', () => {
  expect(
    countryDialOptions().map((row) => `${row.country} ${row.displayName} ${row.callingCode}`),
  ).toEqual([
    'CN China +86',
    'US United States +1',
    'HK Hong Kong +852',
    'TW Taiwan +886',
    'GB United Kingdom +44',
    'JP Japan +81',
    'SG Singapore +65',
    'AU Australia +61',
  ]);
  expect(SUPPORTED_DIAL_COUNTRIES.map(maxNationalDigits)).toEqual([11, 14, 12, 12, 13, 13, 13, 13]);
  expect(() => countryCallingCode('DE')).toThrow('unsupported dial country DE');
});

test('regions, flags and what looks like a number', () => {
  expect([regionOfLocaleTag('zh-Hant-TW'), localeDialCountry('zh-Hant-TW')]).toEqual(['TW', 'US']);
  expect(['jp', 'DE', 7].map(normalizeDialCountry)).toEqual(['JP', 'CN', 'CN']);
  expect(countryFlagEmoji('JP')).toBe('🇯🇵');
  const shown = ['en-HK', 'zh', 'en', 'en-US'].map((tag) => flagEmojiRenderable('TW', 'ios', tag));
  expect(shown).toEqual([false, false, true, true]);
  expect(phoneLooksSendable('CN', '13800138000')).toBe(true);
  expect(phoneLooksSendable('CN', '12800138000')).toBe(false);
  expect(phoneLooksSendable('US', '12345')).toBe(false);
});

test.each([
  ['jp', 'JP'],
  ['de', null],
  [undefined, null],
])('a device in %s is in %s', async (country, known) => {
  installFakeGateway().answer('/dovex/auth/geo', { body: { country } });
  await expect(detectGeoCountry('https://gateway.test')).resolves.toBe(known);
  jest.restoreAllMocks();
});
