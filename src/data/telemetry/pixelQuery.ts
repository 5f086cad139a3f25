import type { PixelKey } from './eventDef';
import { utf8Bytes } from '@/data/utf8Bytes';

/** The address of one pixel: fixed parameters in a fixed order, then the event's own properties. */

const FIXED_PARAMETERS = [
  'project',
  'server_id',
  'os',
  'channel',
  'region',
  'surface',
  'emitter',
  'release_channel',
  'osName',
  'osVer',
  'eventId',
  'eventTs',
  'version',
  'visitorId',
  'sessionId',
  'uuid',
  'adjustADID',
  'gps_adid',
  'idfa',
  'idfv',
  'adjustTrackerToken',
  'adjustTrackerName',
  'adjustLabel',
  'network_name',
  'campaign_name',
  'adgroup_name',
  'creative_name',
  'deviceModel',
  'language',
  'buildNumber',
  'deviceBrand',
  'isTablet',
  'nativeBuild',
  'otaUpdateId',
  'otaRuntimeVersion',
  'automation',
  'user_id',
  'account_id_hash',
  'identity_key',
  'login_method',
  'gamecenter_id',
  'eventType',
  'eventSubType',
  'eventAction',
  'subId',
] as const;

type FixedParameter = (typeof FIXED_PARAMETERS)[number];
/** Kept in the order, and never sent by the app. */
type Reserved = 'visitorId' | 'sessionId';
type PerEvent = 'eventId' | 'eventTs' | 'version' | keyof PixelKey;

/** What is known about device, build, attribution and account when a pixel leaves. */
export type PixelEnvelope = { server_id?: number; client_version?: string } & {
  [Name in Exclude<FixedParameter, Reserved | PerEvent | 'server_id'>]?: string;
};

export type PixelProps = Readonly<Record<string, string | number | boolean | null | undefined>>;

/** A pair code opens the way to someone's desk, and addresses end up in logs. */
const PAIR_CODE_VALUE = /(pair_code(?:=|%(?:25)*3D))[^&]*/gi;

const withoutPairCode = ([name, value]: [string, unknown]): [string, unknown] => [
  name,
  name === 'referrer' && typeof value === 'string' ? value.replace(PAIR_CODE_VALUE, '$1') : value,
];

export function buildPixelUrl(
  endpoint: string,
  envelope: PixelEnvelope,
  key: PixelKey,
  props: PixelProps,
  eventId: string,
  eventTs: number,
): string {
  const { client_version: version, server_id = 0, ...facts } = envelope;
  const fixed: Partial<Record<FixedParameter, string | number>> = {
    ...facts,
    ...key,
    server_id,
    version,
    eventId,
    eventTs,
  };
  const own = Object.entries(props)
    .filter(([name]) => name !== 'pair_code')
    .map(withoutPairCode);
  const query = [...FIXED_PARAMETERS.map((name): [string, unknown] => [name, fixed[name]]), ...own]
    .map(([name, value]) => [name, String(value ?? '')] as const)
    .filter(([, text]) => text !== '')
    .map(([name, text]) => `${encodeFormText(name)}=${encodeFormText(text)}`);
  return `${endpoint}?${query.join('&')}`;
}

/**
 * Form encoding with a space as "%20". Written out, since `encodeURIComponent` leaves more characters as they
 * are and throws on half a surrogate pair, and React Native's own URLSearchParams is incomplete.
 */
const encodeFormText = (text: string): string =>
  text
    .replace(/[\ud800-\udfff]/gu, '\ufffd')
    .replace(/[^A-Za-z0-9*._-]/gu, (character) => utf8Bytes(character).map(percentByte).join(''));

const percentByte = (byte: number): string =>
  `%${byte.toString(16).toUpperCase().padStart(2, '0')}`;
