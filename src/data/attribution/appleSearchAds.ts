/*
 * Reads a search-ads payload, keeps its plain short values, and turns them into app-open
 * properties. A settled answer is stored and wins over the payload from then on, also when it says
 * that there was no ad. REPORTED_AS is the one table behind it all: its keys choose what is read,
 * its values name what is reported.
 */
import { filledText, isRecord } from '@/data/http/jsonFields';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

import { plantedValue } from './plantedValue';

/** Which search ad led to the install. No platform facility tells it so far, only automation builds do. */

const REPORTED_AS = {
  orgId: 'asa_org_id',
  campaignId: 'asa_campaign_id',
  adGroupId: 'asa_adgroup_id',
  keywordId: 'asa_keyword_id',
  adId: 'asa_ad_id',
  conversionType: 'asa_conversion_type',
  clickDate: 'asa_click_date',
  countryOrRegion: 'asa_country_or_region',
  claimType: 'asa_claim_type',
} as const;

export const ASA_PAYLOAD_FIELDS = Object.keys(REPORTED_AS);
/** @uncalled */
export const ASA_APP_OPEN_PROP_KEYS = ['asa_attribution', ...Object.values(REPORTED_AS)];

export type AsaAttribution = { fields: Record<string, string> };

const VALUE_MAX_LENGTH = 64;

/**
 * Used for stored fields as well as fresh ones, so a stored record passes the same checks. The
 * number 40 becomes '40'; a text of 65 characters is left out, not cut.
 */
function readFields(payload: Record<string, unknown>): AsaAttribution['fields'] {
  const fields: AsaAttribution['fields'] = {};
  for (const name of ASA_PAYLOAD_FIELDS) {
    const value = payload[name];
    // Objects, arrays and null fall out here, since typeof gives 'object' for them; String would
    // turn them into text such as '[object Object]'.
    const isPlain = ['string', 'number', 'boolean'].includes(typeof value);
    const text = isPlain ? String(value).trim() : '';
    if (text && text.length <= VALUE_MAX_LENGTH) fields[name] = text;
  }
  return fields;
}

/** "none" says that no search ad led here; null is no answer. */
export function parseAsaPayload(payload: unknown): AsaAttribution | 'none' | null {
  if (!isRecord(payload)) return null;
  // Only real booleans count: the text 'true' gives null.
  if (payload.attribution === false) return 'none';
  return payload.attribution === true ? { fields: readFields(payload) } : null;
}

async function read(): Promise<AsaAttribution | null> {
  const stored = kvGetJson(KV_KEYS.appleSearchAds);
  // A record whose fields are null is an answer too: no ad, and nothing more to look up.
  if (isRecord(stored) && stored.v === 1) {
    return isRecord(stored.fields) ? { fields: readFields(stored.fields) } : null;
  }
  const payload = filledText(plantedValue('e2eAsaPayload'));
  // No payload at all counts as 'none', and so is stored.
  const parsed = payload ? parseAsaPayload(JSON.parse(payload)) : 'none';
  // An unclear payload is not stored, so the next call looks again.
  if (!parsed) return null;
  const attribution = parsed === 'none' ? null : parsed;
  kvSetJson(KV_KEYS.appleSearchAds, { v: 1, fields: attribution?.fields ?? null });
  return attribution;
}

/**
 * A payload that is not JSON makes read throw before it stores anything; callers just see null.
 */
export const readAsaAttribution = (): Promise<AsaAttribution | null> => read().catch(() => null);

export function asaAttributionAppOpenProps(
  attribution: AsaAttribution | null,
): Record<string, string> {
  if (!attribution) return {};
  const props: Record<string, string> = { asa_attribution: 'true' };
  for (const [field, name] of Object.entries(REPORTED_AS)) {
    const value = attribution.fields[field];
    if (value) props[name] = value;
  }
  return props;
}
