import { installFakeGateway } from '@/data/http/fakeGateway';
import { regionOfLocaleTag } from '@/data/locale/locale';
import { fakeSystemLocale } from '@/platform/fakes/systemLocale';

import {
  countryCallingCode,
  countryDialOptions,
  countryFlagEmoji,
  detectGeoCountry,
  deviceDialCountry,
  effectiveDialCountry,
  exampleNumber,
  flagEmojiRenderable,
  localeDialCountry,
  maxNationalDigits,
  normalizeDialCountry,
  phoneLooksSendable,
  SUPPORTED_DIAL_COUNTRIES,
  toE164,
  type DialCountry,
} from './dialCountries';

/** Each number as the country's people write it, at home and for a friend abroad. */
const WRITTEN: Record<DialCountry, [number: string, ...written: string[]]> = {
  CN: [
    '+8613800138000',
    '138 0013 8000',
    '138-0013-8000',
    '１３８００１３８０００',
    '86 138 0013 8000',
  ],
  US: ['+14155550100', '(415) 555-0100', '415.555.0100 ext', '1 415 555 0100', '1-415-555-0100'],
  HK: ['+85291234567', '9123 4567', '91234567', '852 9123 4567', '(852) 9123-4567'],
  TW: ['+886912345678', '0912 345 678', '0912-345-678', '912345678', '886-912-345-678'],
  GB: ['+447911123456', '07911 123456', '(07911) 123456', '7911 123456', '(0)7911 123 456'],
  JP: [
    '+819012345678',
    '090-1234-5678',
    '０９０－１２３４－５６７８',
    '０９０ー１２３４ー５６７８',
    '90 1234 5678',
  ],
  SG: ['+6581234567', '8123 4567', '65 8123 4567', '(65) 8123-4567', '81234567'],
  AU: ['+61412345678', '0412 345 678', '0412-345-678', '412 345 678', '61 412 345 678'],
};

test.each(SUPPORTED_DIAL_COUNTRIES)('numbers as they are written in %s', (country) => {
  const [number, ...written] = WRITTEN[country];
  const code = countryCallingCode(country);
  const national = String(written[0]);
  const whole = [`${code} ${national}`, `${code} (0)${national}`, `00${code.slice(1)} ${national}`];
  for (const text of written) expect([text, toE164(text, country)]).toEqual([text, number]);
  // With its code, a number is the same whichever country is chosen.
  for (const chosen of SUPPORTED_DIAL_COUNTRIES) {
    for (const text of [number, `＋${number.slice(1)}`, ...whole]) {
      expect([text, chosen, toE164(text, chosen)]).toEqual([text, chosen, number]);
    }
  }
  expect(toE164(exampleNumber(country), country)).toBeDefined();
  expect(toE164(number.slice(0, -1), country)).toBeUndefined();
  expect(toE164(`${number}0`, country)).toBeUndefined();
});

test("another country's number is not sent to a stranger", () => {
  const strangers = Object.values(WRITTEN).map(([, national]) => String(national));
  const taken = SUPPORTED_DIAL_COUNTRIES.flatMap((country, index) =>
    [...strangers, '0171 3920000', '020 7946 0958', '06 39 98 00 00']
      .filter((text, place) => place !== index && toE164(text, country) !== undefined)
      .map((text) => `${text} in ${country}`),
  );
  // Both have eight digits.
  expect(taken).toEqual(['8123 4567 in HK', '9123 4567 in SG']);
});

test.each<[string, string | undefined]>([
  ['+49 171 392-0000', '+491713920000'],
  ['+49 (0)171 3920000', '+491713920000'],
  ['0049 0171/3920000', '+491713920000'],
  ['+39 06 6982 0000', '+390669820000'],
  ['+420 601 000 000', '+420601000000'],
  ['+7 900 000-00-00', '+79000000000'],
  ['+7 8 912 345-67-89', '+79123456789'],
  ['+7 812 345-67-89', '+78123456789'],
  ['+36 06 20 123 4567', '+36201234567'],
  ['+36 62 123 456', '+3662123456'],
  ['+375 80 29 123-45-67', '+375291234567'],
  ...['971 501234567', '234 8012345678', '380 501234567', '966 501234567', '972 501234567']
    .concat('353 851234567', '254 712345678', '880 1712345678', '212 612345678', '995 555123456')
    .map((number): [string, string] => [
      `+${number.replace(' ', ' 0')}`,
      `+${number.replace(' ', '')}`,
    ]),
  ['+225 07 07 12 34 56', '+2250707123456'],
  ['+242 06 123 4567', '+242061234567'],
  ['+378 0549 882 914', '+3780549882914'],
  [
    '\u0660\u0660\u0669\u0667\u0661 \u0665\u0660 \u0661\u0662\u0663 \u0664\u0665\u0666\u0667',
    '+971501234567',
  ],
  [
    '+\u06f9\u06f8 \u06f0\u06f9\u06f1\u06f2 \u06f3\u06f4\u06f5 \u06f6\u06f7\u06f8\u06f9',
    '+989123456789',
  ],
  ['(४१५) ५५५-०१००', '+14155550100'],
  ['\u202a+49 171\u2011392\u20110000\u202c', '+491713920000'],
  ['+1 415 555 0100 ext', undefined],
  ['+0 415 555 0100', undefined],
  ['+852 12345', undefined],
  ['12345', undefined],
  ['+1234567890123456', undefined],
  ['', undefined],
])('"%s" is called at %s', (text, number) => expect(toE164(text, 'US')).toBe(number));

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

test.each([
  ['ja-JP', 'JP'],
  ['zh-Hant-TW', 'TW'],
  ['en-GB', 'GB'],
  ['zh-CN', 'CN'],
  ['de-DE', 'US'],
])('a phone set to %s begins with %s', (identifier, country) => {
  fakeSystemLocale.identifier = identifier;
  expect(deviceDialCountry()).toBe(country);
  fakeSystemLocale.identifier = 'en-US';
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
