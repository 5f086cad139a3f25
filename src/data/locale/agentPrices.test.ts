/*
 * Checks prices as text: the exact tag zh keeps the yuan number as given, while other tags get
 * dollars from a fixed price point or from a converted amount.
 */
import { formatPrice, formatPriceUsd, formatUsdDirect } from './agentPrices';

// 500 yuan make 7386.5 cents, rounded up to $73.87. For -0.01 the cents round to 0, which is
// returned without a sign, so no "-$0.00" appears.
it.each([
  ['zh', 29, '¥29'],
  ['zh', 9.9, '¥9.9'],
  ['zh-Hant', 29, '$4.99'],
  ['ZH', 9, '$0.99'],
  ['en', 9.9, '$9.99'],
  ['en', 0, '$0.00'],
  ['en', -0.01, '$0.00'],
  ['en', 1, '$0.15'],
  ['en', -9, '-$1.33'],
  ['en', 199, '$29.40'],
  ['en', 500, '$73.87'],
  ['en', 10000, '$1,477.30'],
])('shows in %s for %d yuan %s', (locale, yuan, text) => {
  expect(formatPrice(locale, yuan)).toBe(text);
});

it('converts for every language, and leaves dollars as they are', () => {
  expect(formatPriceUsd(29)).toBe('$4.99');
  expect(formatUsdDirect(4.5)).toBe('$4.50');
});
