import { isRecord } from '@/data/http/jsonFields';

/** What the attribution SDK says of an install, with unusable fields left out. */

const ENVELOPE_NAMES = {
  network: 'network_name',
  campaign: 'campaign_name',
  adgroup: 'adgroup_name',
  creative: 'creative_name',
  trackerToken: 'adjustTrackerToken',
  trackerName: 'adjustTrackerName',
  clickLabel: 'adjustLabel',
} as const;

type Field = keyof typeof ENVELOPE_NAMES;
export type AttributionRecord = { [Name in Field]?: string };
/** The same facts under the names that pixels give them. */
export type AttributionEnvelope = { [Name in (typeof ENVELOPE_NAMES)[Field]]?: string };

/** The names are part of what the gateway is sent. */
export type AdjustDeviceIds = { gpsAdid?: string; idfa?: string; idfv?: string; adid?: string };

const MAX_LENGTH = 128;

function pickShortTexts(source: unknown, names: readonly string[]): Record<string, string> {
  const picked: Record<string, string> = {};
  if (!isRecord(source)) return picked;
  for (const name of names) {
    const value = source[name];
    const text = typeof value === 'string' ? value.trim() : '';
    // Half a name would point to another campaign, so a long one is left out whole.
    if (text && text.length <= MAX_LENGTH) picked[name] = text;
  }
  return picked;
}

export const sanitizeAdjustAttribution = (report: unknown): AttributionRecord =>
  pickShortTexts(report, Object.keys(ENVELOPE_NAMES));

export function sanitizeDeviceIds(ids: unknown): AdjustDeviceIds | null {
  const picked = pickShortTexts(ids, ['gpsAdid', 'idfa', 'idfv', 'adid']);
  return Object.keys(picked).length > 0 ? picked : null;
}

export function adjustEnvelopeFieldsOf(record: AttributionRecord | null): AttributionEnvelope {
  const fields: Record<string, string | undefined> = record ?? {};
  const named = Object.entries(ENVELOPE_NAMES).map(([field, name]) => [name, fields[field]]);
  return Object.fromEntries(named.filter(([, value]) => value));
}
