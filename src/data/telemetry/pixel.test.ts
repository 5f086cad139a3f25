import { NS } from '@/data/storage/kv';
import type * as FakeSdk from '@/platform/fakes/attributionSdk';
import { fakeDevice } from '@/platform/fakes/deviceInfo';
import type * as FakeStore from '@/platform/fakes/keyValueStore';

import { buildPixelUrl } from './pixelQuery';
import { pixelKeyFor } from './telemetryEvents';

const key = { eventType: 'Game', eventSubType: 'Level', eventAction: 'Start' };
const queryOf = (url: string) => url.slice(url.indexOf('?') + 1);

function load(pixelEndpoint = 'https://pixel.test/p') {
  jest.resetModules();
  const record = jest.requireActual<typeof import('@/data/build/buildRecord')>(
    '@/data/build/buildRecord',
  );
  jest.doMock('@/data/build/buildRecord', () => ({
    ...record,
    GENERATED_ENV: { ...record.GENERATED_ENV, pixelEndpoint },
    BUILD_VALUES: { ...record.BUILD_VALUES, pixelEndpoint: 'https://default.test/pixel.jpg' },
  }));
  const sent: URL[] = [];
  globalThis.fetch = jest.fn(async (url: string) => {
    sent.push(new URL(url));
    throw new Error('offline');
  }) as typeof fetch;
  const device = jest.requireActual<{ fakeDevice: typeof fakeDevice }>('@/platform/deviceInfo');
  const pixel = jest.requireActual<typeof import('./pixel')>('./pixel');
  const store = jest.requireActual<typeof FakeStore>('@/platform/fakes/keyValueStore');
  return {
    ...pixel,
    sent,
    device: device.fakeDevice,
    attribution: jest.requireActual<typeof FakeSdk>('@/platform/fakes/attributionSdk'),
    entries: store.fakeEntries(NS),
    last: () => sent.at(-1)?.searchParams,
  };
}

test('the parameters stand in their fixed order, then the event’s own', () => {
  const props = { session_duration_ms: 61000, close_reason: 'killed' };
  const envelope = { login_method: 'phone', uuid: 'u', client_version: '1.2', project: 'vzk' };
  const url = buildPixelUrl(
    'https://p.test/x',
    envelope,
    pixelKeyFor('app_close', props),
    props,
    'ID',
    5,
  );
  expect(url).toBe(
    'https://p.test/x?project=vzk&server_id=0&eventId=ID&eventTs=5&version=1.2&uuid=u&login_method=phone' +
      '&eventType=Lifecycle&eventSubType=CloseApp&eventAction=Close&subId=killed' +
      '&session_duration_ms=61000&close_reason=killed',
  );
});

test.each([
  ['a b+c', 'a%20b%2Bc'],
  ["!'()~*-._", '%21%27%28%29%7E*-._'],
  ['é€😀', '%C3%A9%E2%82%AC%F0%9F%98%80'],
  ['x\ud800y', 'x%EF%BF%BDy'],
  [false, 'false'],
  [0, '0'],
])('%p is written as %s', (value, text) => {
  const query = queryOf(buildPixelUrl('e', {}, key, { empty: '', none: null, value }, 'I', 1));
  expect(query.endsWith(`&eventAction=Start&value=${text}`)).toBe(true);
});

test.each([
  ['pair_code=AB12', 'pair_code='],
  ['a=1&pair_code=A%26B\n2&b=2', 'a=1&pair_code=&b=2'],
  ['pair_code%3DAB12%26b%3D2', 'pair_code%3D'],
])('the pair code in the referrer %j is blanked', (referrer, kept) => {
  const url = buildPixelUrl('https://p.test', {}, key, { referrer, pair_code: 'AB12' }, 'I', 1);
  const query = new URL(url).searchParams;
  expect(query.get('referrer')).toBe(kept);
  expect(query.has('pair_code')).toBe(false);
});

test('a blank endpoint setting means the default one', () => {
  const { sendPixel, sent } = load('  ');
  sendPixel(key);
  expect(sent[0]?.href).toMatch(/^https:\/\/default\.test\/pixel\.jpg\?project=vzk&server_id=0&/);
});

test('a source that fails costs its own field only', () => {
  const { sendPixel, setPixelIdentity, device, last } = load();
  device.platformModel = ' ';
  device.modelName = ' Tab 9 ';
  device.formFactor = 'tablet';
  Object.defineProperty(device, 'systemVersion', {
    get: () => {
      throw new Error('broken');
    },
  });
  setPixelIdentity({ userId: 'u1', accountIdHash: '', loginMethod: 'carrier pigeon' });
  sendPixel(key);
  expect(Object.fromEntries(last() ?? [])).toMatchObject({
    deviceModel: 'Tab 9',
    isTablet: 'true',
    user_id: 'u1',
    eventAction: 'Start',
  });
  for (const name of ['osVer', 'account_id_hash', 'login_method']) {
    expect(last()?.has(name)).toBe(false);
  }
  setPixelIdentity();
  sendPixel(key);
  expect(last()?.has('user_id')).toBe(false);
});

test('the device ids are read once, and again only while none has come', async () => {
  const { primePixelAdjustFields, sendPixel, attribution, last } = load();
  const { sdk } = attribution.makeFakeAttributionSdk();
  attribution.fakeAttribution.sdk = sdk;
  sdk.queryGoogleAdId.mockImplementation((answer) => answer('G'));
  sdk.queryDeviceId
    .mockImplementationOnce((answer) => answer(null))
    .mockImplementation((answer) => answer('A'));
  sendPixel(key);
  sendPixel(key);
  expect(sdk.queryDeviceId).toHaveBeenCalledTimes(1);
  expect(last()?.has('gps_adid')).toBe(false);
  await primePixelAdjustFields();
  await primePixelAdjustFields();
  sendPixel(key);
  await primePixelAdjustFields();
  expect(sdk.queryDeviceId).toHaveBeenCalledTimes(2);
  expect(Object.fromEntries(last() ?? [])).toMatchObject({ adjustADID: 'A', gps_adid: 'G' });
});

test('the stored attribution is on the very first pixel', () => {
  const { sendPixel, entries, last } = load();
  entries.set('adjustAttribution.v1', '{"v":1,"attribution":{"network":"n"}}');
  sendPixel(key);
  expect(last()?.get('network_name')).toBe('n');
});

test('pixels of the start wait for the first screen and keep the time of their event', () => {
  jest.useFakeTimers({ now: 1000 });
  const { sendPixel, sent, last } = load();
  const screen = jest.requireActual<typeof import('@/data/signals/firstScreen')>(
    '@/data/signals/firstScreen',
  );
  screen.awaitFirstScreen();
  sendPixel(key);
  jest.setSystemTime(1500);
  expect(sent).toEqual([]);
  screen.noteFirstScreen();
  expect(last()?.get('eventTs')).toBe('1000');
  sendPixel(key);
  expect(last()?.get('eventTs')).toBe('1500');
});
