/*
 * Turns the payment event of a shown ad into two reports, one for telemetry and one for Adjust.
 * Callers first pass their coordinates through `normalizeAdCoords`, whose result type `PaidAd`
 * requires. `reportPaidImpression` then reads the untyped payment once and hands the same raw
 * values to both reports, each of which validates them by its own rules.
 */
import { clock } from '@/data/clock';
import { fieldsOf } from '@/data/http/jsonFields';
import { deviceLanguage, regionOfLocaleTag } from '@/data/locale/locale';
import { track } from '@/data/telemetry/telemetry';

import { isCurrency, trackAdjustAdRevenue } from './adRevenue';
import { AD_NETWORK } from './adUnits';

/** Reports what each shown ad paid. */

export const ADS_SDK_VERSION = '16.5.0';

/** Where an impression belongs. What is missing or malformed gets a stand-in. */
export type AdCoords = {
  lane?: string;
  flavor?: string;
  /** What the ad was shown in. */
  session?: string;
  abGroup?: string;
};

const LANE = /^c\d+-[a-z0-9-]+$/;
const FLAVOR = /^(aprime|b|a|a-[a-z0-9-]+)$/;
/**
 * The position is the numeric code, so 3 gives PRECISE; reordering the list would change what is
 * reported. A string such as "3" matches nothing and becomes UNKNOWN.
 */
const PRECISIONS = ['UNKNOWN', 'ESTIMATED', 'PUBLISHER_PROVIDED', 'PRECISE'] as const;

type FullAdCoords = ReturnType<typeof normalizeAdCoords>;

/**
 * An empty session or group counts as missing too. The fallback session comes from the current
 * time, so normalizing again later can give the same ad another one.
 */
export const normalizeAdCoords = ({ lane = '', flavor = '', session, abGroup }: AdCoords) => ({
  lane: LANE.test(lane) ? lane : 'c0-unknown',
  flavor: FLAVOR.test(flavor) ? flavor : 'a',
  session: session || `ads_${clock.now().toString(36)}`,
  abGroup: abGroup || undefined,
});

export type PaidAd = {
  placement: string;
  unitId: string;
  kind: 'rewarded' | 'interstitial';
  coords: FullAdCoords;
};

export function reportPaidImpression(ad: PaidAd, payment: unknown): void {
  const { value, currency, precision } = fieldsOf(payment);
  trackIaaImpression(ad, value, currency, precision);
  trackAdjustAdRevenue({ placement: ad.placement, unitId: ad.unitId, value, currency });
}

function trackIaaImpression(
  { placement, unitId, kind, coords }: PaidAd,
  value: unknown,
  currency: unknown,
  precision: unknown,
): void {
  // An unusable amount counts as 0, so the impression is still tracked. An amount of 0.0025 is
  // sent as 2500 micros, and a negative one as 0.
  const paid = typeof value === 'number' && Number.isFinite(value) ? value : 0;
  track('iaa_impression', {
    lane: coords.lane,
    flavor: coords.flavor,
    session: coords.session,
    placement,
    placement_kind: kind,
    ad_unit_id: unitId,
    network: AD_NETWORK,
    value_micros: Math.max(0, Math.round(paid * 1_000_000)),
    currency: isCurrency(currency) ? currency : 'USD',
    precision: PRECISIONS.find((_, code) => code === precision) ?? 'UNKNOWN',
    country: regionOfLocaleTag(deviceLanguage()) || 'ZZ',
    ts: new Date(clock.now()).toISOString(),
    sdk_version: ADS_SDK_VERSION,
    ab_group: coords.abGroup,
  });
}
