/*
 * Turns the raw texts of the generated record and the build values into checked settings. Most
 * resolvers go through settingOf, and choice adds a list of allowed words. The gateway origin is
 * also compared with the brand's server address, and the realtime addresses and the page scheme
 * are derived from it. Resolvers run when called, so a bad setting throws at its first use and not
 * at import, while knownGatewayOrigin and describeWiring catch such errors.
 */
import { SERVER_URL } from './brand.gen.ts';
import { BUILD_VALUES, GENERATED_ENV, type BuildRecord } from './buildRecord.ts';

export { E2E_INJECTION_ENABLED, GENERATED_ENV } from './buildRecord.ts';

/** One resolver per build setting: the generated record first, then the build value, then a default or an error. */

export const PUSH_ANDROID_CHANNEL_FCM_VALUE = 'push-android=fcm';
export const PUSH_ANDROID_CHANNEL_NONE_VALUE = 'push-android=none';

/**
 * Only names present in both sources qualify. buildTag and rtUrl, for example, each exist in one
 * and are read directly.
 */
type Setting = keyof BuildRecord & keyof typeof BUILD_VALUES;

/**
 * Trimming comes before ||, so a record entry of only spaces falls through to the build value.
 */
const settingOf = (name: Setting): string =>
  GENERATED_ENV[name].trim() || BUILD_VALUES[name].trim();
const cutSlashes = (text: string): string => text.trim().replace(/\/+$/, '');
const originPart = (text: string): string => /^https?:\/\/[^/?#]+/i.exec(text)?.[0] ?? '';

const required = (variable: string, hint: string) =>
  new Error(`${variable} is required in release builds (${hint})`);
const regionHint = (field: string) =>
  `${field} in regions/dovex/*.json; rendered via scripts/release/dovex-region-env.sh`;

// --- gateway

export function gatewayOriginFor(
  configured: string,
  serverUrl: string,
  skipCheck: boolean,
): string {
  const origin = cutSlashes(configured);
  const face = originPart(serverUrl.trim());
  // With nothing configured the brand's own host serves, and this is empty too if the brand has
  // none.
  if (!origin) return face;
  // Only scheme, host and port are compared, so a configured path is allowed, and the returned
  // origin keeps its path and case.
  const matches = originPart(origin).toLowerCase() === face.toLowerCase();
  if (skipCheck || !face || matches) return origin;
  throw new Error(
    `gateway origin ${origin} does not match brand face ${face} — ` +
      "this build inlined another product face's gateway (misbuilt env); " +
      'rebuild without cross-face EXPO_PUBLIC_GATEWAY_ORIGIN (issue #9232)',
  );
}

export function resolveGatewayOrigin(): string {
  // An entry of only slashes or spaces counts as unset here. The build value is cleaned later, in
  // gatewayOriginFor.
  const configured = cutSlashes(GENERATED_ENV.gatewayOrigin) || BUILD_VALUES.gatewayOrigin;
  const origin = gatewayOriginFor(configured, SERVER_URL, false);
  if (!origin) throw required('EXPO_PUBLIC_GATEWAY_ORIGIN', 'no fixture fallback is compiled in');
  return origin;
}

/** Null where the build has none. */
export function knownGatewayOrigin(): string | null {
  try {
    return resolveGatewayOrigin();
  } catch {
    return null;
  }
}

export const resolveRtHttpBase = (): string =>
  BUILD_VALUES.rtHttpBase.trim() || `${resolveGatewayOrigin()}/rt`;

export const resolveRtUrl = (): string =>
  BUILD_VALUES.rtUrl.trim() || `${resolveGatewayOrigin().replace(/^http/i, 'ws')}/rt`;

// --- page addresses

const LOCAL_GATEWAY = /^http:\/\/([^/?#@]+\.)?localhost(:\d+)?$/i;

/** Never true in a shipped build: only the local world has a gateway with plain http on a localhost name. */
export const isLocalWorld = (): boolean => LOCAL_GATEWAY.test(knownGatewayOrigin() ?? '');

/** How page, cover and play addresses begin. */
export const pageScheme = (): 'https://' | 'http://' => (isLocalWorld() ? 'http://' : 'https://');

/**
 * The match is exact and case-sensitive. In the local world an https address is therefore refused,
 * and elsewhere an http one.
 */
export const isPageAddress = (value: unknown): value is string =>
  typeof value === 'string' && value.startsWith(pageScheme());

// --- choices

function choice<T extends string>(
  name: Setting,
  variable: string,
  label: string,
  field: string,
  allowed: readonly T[],
): T {
  const value = settingOf(name);
  if (!value) throw required(variable, regionHint(field));
  // Comparing by find gives the value the type T without a cast. 'WeChat' does not match 'wechat'
  // and ends in the error below.
  const match = allowed.find((candidate) => candidate === value);
  if (match) return match;
  throw new Error(`${variable}: unknown ${label} '${value}' (expected ${allowed.join('|')})`);
}

export const resolveLoginSso = () =>
  choice('loginSso', 'EXPO_PUBLIC_LOGIN_SSO', 'login sso', 'login.sso', [
    'google',
    'wechat',
    'sms',
  ]);

export const resolvePayChannel = () =>
  choice('payChannel', 'EXPO_PUBLIC_PAY_CHANNEL', 'pay channel', 'pay.channel', [
    'store',
    'wechat',
    'alipay',
  ]);

export const resolveConnectorsMode = () =>
  choice('connectors', 'EXPO_PUBLIC_CONNECTORS', 'connectors mode', 'connectors.mode', [
    'hub',
    'none',
  ]);

// --- names

/** Both names or none; the record and the build values are never mixed. */
export function resolveAppDisplayName(): { en: string; zh: string } | null {
  let en = GENERATED_ENV.appDisplayNameEn.trim();
  let zh = GENERATED_ENV.appDisplayNameZh.trim();
  // The build values are asked only if the record has neither name. A single name in the record
  // stays and leads to the pair error.
  if (!en && !zh) {
    en = BUILD_VALUES.appDisplayNameEn.trim();
    zh = BUILD_VALUES.appDisplayNameZh.trim();
  }
  if (!en && !zh) return null;
  if (en && zh) return { en, zh };
  throw new Error(
    'EXPO_PUBLIC_APP_DISPLAY_NAME_EN/_ZH must be provided as a pair (release.app_display_name in regions/dovex/*.json)',
  );
}

// --- optional settings

export const resolveUpdatesUrl = (): string => settingOf('updatesUrl');
export const resolveWechatAppId = (): string => settingOf('wechatAppId');
export const resolveWechatUniversalLink = (): string => settingOf('wechatUniversalLink');
/**
 * From here on an unset optional setting is null, whereas the three resolvers above return an
 * empty text.
 */
export const resolvePlayHost = (): string | null => settingOf('playHost') || null;
export const resolveLegalEntity = (): string | null => settingOf('legalEntity') || null;
export const resolveIcpFiling = (): string | null => settingOf('icpFiling') || null;
export const resolveIcpLicense = (): string | null => settingOf('icpLicense') || null;
export const resolveBeianLink = (): string | null => settingOf('beianLink') || null;

export function resolveRegion(): 'us' | 'cn' | null {
  // The record counts as soon as it holds anything, even only spaces.
  const region = (GENERATED_ENV.region || BUILD_VALUES.region).trim();
  // Any other text gives null instead of an error, so callers must handle an unknown region.
  return region === 'us' || region === 'cn' ? region : null;
}

/** The last listing day that a store build shows: the fixed one, else the day in its build tag. */
export function resolveStoreFreezeDay(): string | null {
  const fixed = BUILD_VALUES.storeFreezeDate;
  // The fixed day must have the exact form of digits and dashes, or the build tag is tried
  // instead.
  if (/^\d{4}-\d{2}-\d{2}$/.test(fixed)) return fixed;
  // The first run of eight digits in the tag is split, so 'r-20261012' gives 2026-10-12. Without a
  // match the empty array leaves year undefined and the result is null.
  const [, year, month, day] = /(\d{4})(\d\d)(\d\d)/.exec(GENERATED_ENV.buildTag) ?? [];
  return year ? [year, month, day].join('-') : null;
}

export const resolveThreadStartCwd = (): string => BUILD_VALUES.threadStartCwd.trim() || '/root';

/**
 * Only the exact fcm text turns push on; anything else, including a misspelling, reads as 'none'.
 */
export const resolvePushAndroidChannel = (): 'fcm' | 'none' =>
  BUILD_VALUES.pushAndroidChannel.trim() === PUSH_ANDROID_CHANNEL_FCM_VALUE ? 'fcm' : 'none';

// --- diagnostics

export const gatewayLane = (): 'prod' => 'prod';

/** One line that tells how this build is wired; never throws. */
export function describeWiring(): string {
  // Each part has its own try, so one failing setting does not hide the others. The name is
  // printed only on failure, and the rt and ota readers add their own prefix.
  const segment = (name: string, read: () => string) => {
    try {
      return read();
    } catch {
      return `${name}=err`;
    }
  };
  return [
    segment('lane', gatewayLane),
    segment('origin', resolveGatewayOrigin),
    segment('rt', () => `rt=${resolveRtUrl()}`),
    segment('ota', () => `ota=${resolveUpdatesUrl()}`),
  ].join(' ');
}
