/*
 * Checks the environment of a build against a table of forms and gives back only the settings that
 * the table knows. An entry pairs a test with the words that finish the error message; plain
 * values are tested by patterns, files by functions that open them. The faults are gathered first
 * and thrown together as one error. For a release the hosts must be there too, either as a setting
 * or, for two of them, as a field of the build's record.
 */
import { X509Certificate } from 'node:crypto';
import { readFileSync } from 'node:fs';
import path from 'node:path';

import { APP_ID } from '../../src/data/build/brand.gen.ts';
import { dayStartMs } from '../../src/data/dayStartMs.ts';
import { fieldsOf, isRecord, parseJson } from '../../src/data/http/jsonFields.ts';

/**
 * The settings of a build, looked at before they end in an app that shows a white page. An empty one counts
 * as absent.
 */
type Environment = Record<string, string | undefined>;

/** Names that end in ".example" lead nowhere. */
const HOST = String.raw`(?![^/]*\.example(?![^/:]))[a-z\d-]+(\.[a-z\d-]+)+(:\d+)?`;
const address = [new RegExp(`^https://${HOST}(/\\S*)?$`, 'i'), 'a real https address'] as const;
/**
 * A name without a scheme or path, with at least one dot; a port may follow.
 */
const host = [new RegExp(`^${HOST}$`, 'i'), 'the name of a real host'] as const;
/**
 * A slash stands before the last digits of an ad unit, a tilde in the id of an app. This keeps the
 * two from being mixed up.
 */
const adUnit = [/^ca-app-pub-\d{16}\/\d{10}$/, 'like ca-app-pub-…/…'] as const;

/** What stands in this file ships with the app: a private key must never pass. */
function isCodeSigningCertificate(file: string): boolean {
  try {
    return new X509Certificate(readFileSync(file)).keyUsage.includes('1.3.6.1.5.5.7.3.3');
  } catch {
    // A file that cannot be read, or that holds something other than a certificate, ends here and
    // counts as malformed.
    return false;
  }
}

/**
 * Fields must be texts, since they are used in place of environment variables: {"region":1} is
 * refused.
 */
function isBuildRecord(text: string): boolean {
  const record = parseJson(text);
  return isRecord(record) && Object.values(record).every((value) => typeof value === 'string');
}

/**
 * A file that cannot be read or parsed gives an empty object. The checks then find no field and
 * return false, so the fault joins the others instead of ending the check early.
 */
function readJson(file: string): Record<string, unknown> {
  try {
    return fieldsOf(JSON.parse(readFileSync(file, 'utf8')));
  } catch {
    return {};
  }
}

/** The bundler finds no file outside the project. */
const isSnapshot = (file: string): boolean =>
  Array.isArray(readJson(file).plays) && !path.relative('', file).startsWith('..');

/** Google's build step takes it only when it knows the app. */
function isForThisApp(file: string): boolean {
  // One matching client is enough. When client is not a list, it counts as an empty one and the
  // file is refused.
  const { client } = readJson(file);
  return (Array.isArray(client) ? client : []).some((app: unknown) => {
    const info = fieldsOf(fieldsOf(app).client_info);
    return fieldsOf(info.android_client_info).package_name === APP_ID;
  });
}

/**
 * The keys are also the names that readSettings returns and that the Settings type allows, so a
 * new setting needs an entry here to be seen at all. A version code has at most nine digits, which
 * keeps it within a 32-bit integer.
 */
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
  EXPO_PUBLIC_STORE_FREEZE_DATE: [
    { test: (day) => /^\d{4}-\d\d-\d\d$/.test(day) && dayStartMs(day) > 0 },
    'a day like 2026-10-12',
  ],
  EXPO_PUBLIC_UPDATES_URL: address,
  GAMES_SNAPSHOT: [
    { test: isSnapshot },
    'the path of a file in this project that "npm run snapshot" has written',
  ],
  GOOGLE_SERVICES_FILE: [
    { test: isForThisApp },
    `the path of a google-services.json with ${APP_ID} in it`,
  ],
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

/**
 * Only a record that passed its check is parsed again, so JSON.parse cannot throw here. A
 * malformed record counts as empty, and its own fault is already in the list.
 */
function missingFrom(environment: Environment): string[] {
  const text = environment.EXPO_PUBLIC_BUILD_RECORD;
  const record = text && isBuildRecord(text) ? JSON.parse(text) : {};
  return Object.entries(NEEDED).flatMap(([name, recorded]) =>
    environment[name] || record[recorded] ? [] : `${name} is missing.`,
  );
}

export function readSettings(environment: Environment, isRelease: boolean): Settings {
  // An empty value is passed over here; only missingFrom can object to it. The version code "0"
  // gives: ANDROID_VERSION_CODE must be a whole number above 0, not "0".
  const faults = Object.entries(FORMS).flatMap(([name, [form, wanted]]) => {
    const value = environment[name];
    return !value || form.test(value) ? [] : `${name} must be ${wanted}, not "${value}".`;
  });
  if (isRelease) faults.push(...missingFrom(environment));
  if (faults.length > 0) throw new Error(`The settings of this build:\n${faults.join('\n')}`);
  // Built from the names in FORMS, so other variables of the environment do not come along. Empty
  // texts become undefined.
  return Object.fromEntries(
    Object.keys(FORMS).map((name) => [name, environment[name] || undefined]),
  );
}
