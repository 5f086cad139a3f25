// Nothing calls these yet: the agent screens that show plans and credit packs will.

const USD_PER_YUAN = 0.14773;
/** These yuan prices have a dollar price of their own. */
const USD_PRICE_POINTS = new Map([
  [0.9, 0.99],
  [9, 0.99],
  [9.9, 9.99],
  [29, 4.99],
]);

/** A price in yuan as people read it: yuan in simplified Chinese, dollars everywhere else. */
export const formatPrice = (locale: string, yuan: number): string =>
  locale === 'zh' ? `¥${yuan}` : formatPriceUsd(yuan);

export const formatPriceUsd = (yuan: number): string =>
  formatUsdDirect(USD_PRICE_POINTS.get(yuan) ?? convertToUsd(yuan));

export const formatUsdDirect = (usd: number): string =>
  usd.toLocaleString('en-US', { style: 'currency', currency: 'USD' });

/** Whole cents, halves away from zero. */
function convertToUsd(yuan: number): number {
  // Six decimals drop what floating point adds: 500 yuan are 7386.5 cents, not 7386.499….
  const cents = Math.round(Number((Math.abs(yuan) * USD_PER_YUAN * 100).toFixed(6)));
  return cents === 0 ? 0 : (Math.sign(yuan) * cents) / 100;
}
