/*
 * Checks an ad's payment and passes it to the Adjust SDK as revenue for a single impression.
 * `trackAdjustAdRevenue` sends only what `normalizeAdjustAdRevenue` accepts, and a null result
 * ends the call quietly.
 */
import { adjustAppTokenForBuild, adjustSdkForEvents } from '@/data/attribution/adjustAttribution';

/** Lets campaign reports see what ads earned. Unlike telemetry it defaults nothing: what is incomplete is not sent. */

export const ADJUST_AD_REVENUE_SOURCE = 'admob_sdk';
export const ADJUST_AD_REVENUE_NETWORK = 'admob';

type AdRevenueInput = { placement: string; unitId: string; value: unknown; currency: unknown };
export type AdRevenueRecord = {
  placement: string;
  unitId: string;
  revenue: number;
  currency: string;
};

/**
 * Checks the form alone: "usd" fails, while any three capitals pass.
 */
export const isCurrency = (value: unknown): value is string =>
  typeof value === 'string' && /^[A-Z]{3}$/.test(value);

export function normalizeAdjustAdRevenue(input: AdRevenueInput): AdRevenueRecord | null {
  const { placement, unitId, value, currency } = input;
  // Zero is a valid payment; negative, infinite and NaN amounts are not. The amount stays in whole
  // currency units, not micros.
  const isPaid = typeof value === 'number' && Number.isFinite(value) && value >= 0;
  if (!isPaid || !isCurrency(currency) || !placement || !unitId) return null;
  return { placement, unitId, revenue: value, currency };
}

export function trackAdjustAdRevenue(input: AdRevenueInput): void {
  const paid = normalizeAdjustAdRevenue(input);
  if (!paid || adjustAppTokenForBuild('android', 'us') === null) return;
  // Looking up the SDK is inside the `try` as well, so neither that nor the call can throw into
  // the ad flow.
  try {
    adjustSdkForEvents()?.trackAdRevenue({
      source: ADJUST_AD_REVENUE_SOURCE,
      revenue: paid.revenue,
      currency: paid.currency,
      impressions: 1,
      network: ADJUST_AD_REVENUE_NETWORK,
      unit: paid.unitId,
      placement: paid.placement,
    });
  } catch {
    // An ad goes on whether it is counted or not.
  }
}
