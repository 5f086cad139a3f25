import { X509Certificate } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import path from 'node:path';

import { isRecord } from '../../src/data/http/jsonFields.ts';

/**
 * The settings of a build, looked at before they end in an app that shows a white page. An empty one counts
 * as absent.
 */
type Environment = Record<string, string | undefined>;

/** Names that end in ".example" lead nowhere. */
const HOST = String.raw`(?![^/]*\.example(?![^/:]))[a-z\d-]+(\.[a-z\d-]+)+(:\d+)?`;
const address = [new RegExp(`^https://${HOST}(/\\S*)?$`, 'i'), 'a real https address'] as const;
const host = [new RegExp(`^${HOST}$`, 'i'), 'the name of a real host'] as const;
const adUnit = [/^ca-app-pub-\d{16}\/\d{10}$/, 'like ca-app-pub-…/…'] as const;

/** What stands in this file ships with the app: a private key must never pass. */
function isCodeSigningCertificate(file: string): boolean {
  try {
    return new X509Certificate(readFileSync(file)).keyUsage.includes('1.3.6.1.5.5.7.3.3');
  } catch {
    return false;
  }
}

function isBuildRecord(text: string): boolean {
  try {
    const record: unknown = JSON.parse(text);
    return isRecord(record) && Object.values(record).every((value) => typeof value === 'string');
  } catch {
    return false;
  }
}

/** The bundler finds no file outside the project. */
function isSnapshot(file: string): boolean {
  try {
    const snapshot: unknown = JSON.parse(readFileSync(file, 'utf8'));
    const isList = isRecord(snapshot) && Array.isArray(snapshot.plays);
    return isList && !path.relative('', file).startsWith('..');
  } catch {
    return false;
  }
}

const FORMS = {
  ADMOB_ANDROID_APP_ID: [/^ca-app-pub-\d{16}~\d{10}$/, 'like ca-app-pub-…~…'],
  ANDROID_VERSION_CODE: [/^[1-9]\d{0,8}$/, 'a whole number above 0'],
  EXPO_PUBLIC_ADJUST_APP_TOKEN_ANDROID: [/^[a-z\d]{12}$/, 'twelve lower-case letters and digits'],
  EXPO_PUBLIC_ADJUST_EVENT_TOKENS_ANDROID: [
    /^\s*\w+=[a-z\d]{6}\s*(,\s*\w+=[a-z\d]{6}\s*)*$/,
    'like play_start=abc123,publish=def456',
  ],
  EXPO_PUBLIC_ADMOB_INTERSTITIAL_UNIT: adUnit,
  EXPO_PUBLIC_ADMOB_REWARDED_UNIT: adUnit,
  EXPO_PUBLIC_BRAND_ID: [/^(vzk|qeb|dovex|talvo|pormik)$/, 'the key of a brand'],
  EXPO_PUBLIC_BUILD_RECORD: [{ test: isBuildRecord }, 'a JSON object of texts'],
  EXPO_PUBLIC_CHINESE_WEB_DOMAIN: host,
  EXPO_PUBLIC_CONNECTORS: [/^(hub|none)$/, '"hub" or "none"'],
  EXPO_PUBLIC_GATEWAY_ORIGIN: address,
  EXPO_PUBLIC_LOGIN_SSO: [/^(google|wechat|sms)$/, '"google", "wechat" or "sms"'],
  EXPO_PUBLIC_MAKER_WEB_HOST: host,
  EXPO_PUBLIC_PAY_CHANNEL: [/^(store|wechat|alipay)$/, '"store", "wechat" or "alipay"'],
  EXPO_PUBLIC_PGS_SERVER_CLIENT_ID: [
    /^\d+-[a-z\d]+\.apps\.googleusercontent\.com$/,
    'the client id of a web server, like 123-….apps.googleusercontent.com',
  ],
  EXPO_PUBLIC_PIXEL_ENDPOINT: address,
  EXPO_PUBLIC_PLAY_HOST: [new RegExp(`^play\\.${HOST}$`), 'a real host that begins with "play."'],
  EXPO_PUBLIC_REGION: [/^(us|cn)$/, '"us" or "cn"'],
  EXPO_PUBLIC_STORE_FREEZE_DATE: [/^\d{4}-\d\d-\d\d$/, 'a day like 2026-10-12'],
  EXPO_PUBLIC_UPDATES_URL: address,
  GAMES_SNAPSHOT: [
    { test: isSnapshot },
    'the path of a file in this project that "npm run snapshot" has written',
  ],
  GOOGLE_SERVICES_FILE: [{ test: existsSync }, 'the path of a file'],
  PLAY_GAMES_APP_ID: [/^\d+$/, 'a number'],
  UPDATES_CERTIFICATE: [
    { test: isCodeSigningCertificate },
    'the path of a certificate for signing code',
  ],
} satisfies Record<string, readonly [{ test(value: string): boolean }, string]>;

type Settings = { [Name in keyof typeof FORMS]?: string };

/** No app can do without these. The local world names the first two in the build's record. */
const NEEDED = {
  EXPO_PUBLIC_GATEWAY_ORIGIN: 'gatewayOrigin',
  EXPO_PUBLIC_PLAY_HOST: 'playHost',
  EXPO_PUBLIC_MAKER_WEB_HOST: '',
};

function missingFrom(environment: Environment): string[] {
  const text = environment.EXPO_PUBLIC_BUILD_RECORD;
  const record = text && isBuildRecord(text) ? JSON.parse(text) : {};
  return Object.entries(NEEDED).flatMap(([name, recorded]) =>
    environment[name] || record[recorded] ? [] : `${name} is missing.`,
  );
}

export function readSettings(environment: Environment, isRelease: boolean): Settings {
  const faults = Object.entries(FORMS).flatMap(([name, [form, wanted]]) => {
    const value = environment[name];
    return !value || form.test(value) ? [] : `${name} must be ${wanted}, not "${value}".`;
  });
  if (isRelease) faults.push(...missingFrom(environment));
  if (faults.length > 0) throw new Error(`The settings of this build:\n${faults.join('\n')}`);
  return Object.fromEntries(
    Object.keys(FORMS).map((name) => [name, environment[name] || undefined]),
  );
}
