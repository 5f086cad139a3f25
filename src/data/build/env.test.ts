/*
 * Checks how env resolves settings from the generated record, the build values and the brand's
 * server address. load replaces these three sources and evaluates env anew for each case, since
 * env binds them at import. gatewayOriginFor works from its arguments alone, so it is imported
 * once and called directly.
 */
import type { BUILD_VALUES, BuildRecord } from './buildRecord';
import { gatewayOriginFor } from './env';

type Given = {
  record?: Partial<BuildRecord>;
  values?: Partial<typeof BUILD_VALUES>;
  serverUrl?: string;
};

function load({ record, values, serverUrl = '' }: Given): typeof import('./env') {
  let env: typeof import('./env') | undefined;
  jest.isolateModules(() => {
    // The actual module supplies what a case does not set, so each case names only the settings it
    // is about.
    const actual = jest.requireActual<typeof import('./buildRecord')>('./buildRecord');
    jest.doMock('./buildRecord', () => ({
      ...actual,
      GENERATED_ENV: { ...actual.GENERATED_ENV, ...record },
      BUILD_VALUES: { ...actual.BUILD_VALUES, ...values },
    }));
    // The mock has SERVER_URL alone, which is all that env takes from the brand constants.
    jest.doMock('./brand.gen', () => ({ SERVER_URL: serverUrl }));
    env = require('./env');
  });
  return env!;
}

describe('gateway origin', () => {
  // Each row gives a title, the sources and the expected origin. The last two rows show that case
  // is ignored in the comparison but kept in the result.
  test.each<[string, Given, string]>([
    ['trailing slashes go', { record: { gatewayOrigin: ' https://x.test// ' } }, 'https://x.test'],
    ['a path stays', { values: { gatewayOrigin: 'https://x.test/a/' } }, 'https://x.test/a'],
    [
      'the record comes first',
      { record: { gatewayOrigin: 'https://r.test' }, values: { gatewayOrigin: 'https://v.test' } },
      'https://r.test',
    ],
    ['the brand face serves alone', { serverUrl: 'https://Face.test/home' }, 'https://Face.test'],
    [
      'the face is compared without case',
      { record: { gatewayOrigin: 'https://FACE.test' }, serverUrl: 'https://face.test' },
      'https://FACE.test',
    ],
  ])('%s', (_, given, origin) => expect(load(given).resolveGatewayOrigin()).toBe(origin));

  test('a foreign host and a missing origin stop the reader', () => {
    const given = { record: { gatewayOrigin: 'https://x.test' }, serverUrl: 'https://face.test' };
    expect(() => load(given).resolveGatewayOrigin()).toThrow(
      'gateway origin https://x.test does not match brand face https://face.test — this build',
    );
    expect(() => load({}).resolveGatewayOrigin()).toThrow('is required in release builds');
    // The third argument skips the comparison, so a foreign host is accepted.
    expect(gatewayOriginFor('https://x.test', 'https://face.test', true)).toBe('https://x.test');
    // The function itself returns an empty text when there is no origin; the error comes from
    // resolveGatewayOrigin.
    expect(gatewayOriginFor('', '', false)).toBe('');
  });

  // Without a gateway both origin and rt fail on their own, while the updates address is still
  // shown.
  test('the wiring line never throws', () => {
    expect(load({ record: { updatesUrl: 'https://u.test/m' } }).describeWiring()).toBe(
      'prod origin=err rt=err ota=https://u.test/m',
    );
    expect(load({ record: { gatewayOrigin: 'https://x.test' } }).resolveRtUrl()).toBe(
      'wss://x.test/rt',
    );
  });
});

// Plain http needs localhost as the whole host or as its last label. The rows with localhost in
// the path, at the front of another host, or as the end of a longer word must all give https, and
// so must a missing gateway.
test.each([
  ['http://vzk.localhost:8080', 'http://'],
  ['http://localhost', 'http://'],
  ['https://vzk.localhost:8080', 'https://'],
  ['http://x.test', 'https://'],
  ['http://evil.test/localhost', 'https://'],
  ['http://localhost.evil.test', 'https://'],
  ['http://notlocalhost', 'https://'],
  ['', 'https://'],
])('pages of the gateway %s begin with %s', (gatewayOrigin, scheme) => {
  const env = load({ record: { gatewayOrigin } });
  expect(env.pageScheme()).toBe(scheme);
  // A matching start is enough; the host need not be the gateway's.
  expect(env.isPageAddress(`${scheme}a.test/`)).toBe(true);
  expect(env.isPageAddress('javascript:alert(1)')).toBe(false);
});

test('choices accept their exact words only', () => {
  expect(load({ record: { loginSso: ' wechat ' } }).resolveLoginSso()).toBe('wechat');
  expect(() => load({ record: { loginSso: 'WeChat' } }).resolveLoginSso()).toThrow(
    "unknown login sso 'WeChat' (expected google|wechat|sms)",
  );
  // An empty build value reaches the required-setting error, whose hint names the field
  // pay.channel.
  expect(() => load({ values: { payChannel: '' } }).resolvePayChannel()).toThrow('pay.channel in');
});

test('display names come as a pair, from one place', () => {
  const values = { appDisplayNameEn: 'E', appDisplayNameZh: 'Z' };
  expect(load({ values }).resolveAppDisplayName()).toEqual({ en: 'E', zh: 'Z' });
  expect(load({}).resolveAppDisplayName()).toBeNull();
  // One name in the record is enough to leave the build values aside, so this pair is incomplete
  // although the values hold both.
  expect(() => load({ values, record: { appDisplayNameZh: 'R' } }).resolveAppDisplayName()).toThrow(
    'must be provided as a pair',
  );
});

// Spaces in the record count as given and trim to no known region, hence null. An empty record
// falls through to the build value, 'us'.
test.each([
  ['cn', 'cn'],
  ['CN', null],
  ['  ', null],
  ['', 'us'],
])('region "%s" reads as %s', (region, expected) =>
  expect(load({ record: { region } }).resolveRegion()).toBe(expected),
);

test('the day at which the catalog is frozen makes a store build', () => {
  const isForTesters = (EXPO_PUBLIC_STORE_FREEZE_DATE: string) => {
    const env = { ...process.env, EXPO_PUBLIC_STORE_FREEZE_DATE };
    const setting = jest.replaceProperty(process, 'env', env);
    // load evaluates buildRecord again, and that is when the variable is read. It therefore has to
    // be replaced before this call and restored after it.
    const { GENERATED_ENV } = load({});
    setting.restore();
    return GENERATED_ENV.tfInternal === '1';
  };
  expect([isForTesters(''), isForTesters('2026-10-12')]).toEqual([true, false]);
});
