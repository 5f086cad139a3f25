/*
 * Checks that deviceUuid replaces an unusable stored identifier, keeps a valid one, and returns
 * the same value on later calls. The module holds its answer in memory, so the restart case runs
 * in its own module registry.
 */
import { NS } from '@/data/storage/kv';
import { fakeEntries } from '@/platform/fakes/keyValueStore';

import { __DEVICE_UUID_KEY, deviceUuid, mintUuidV4 } from './deviceId';
import { buildIdentityProps } from './buildIdentity';
import { installedAppVersion, pickClientVersion } from './buildConstants';

const valid = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

test('an unusable stored identifier is replaced, and then kept', () => {
  const entries = fakeEntries(NS);
  // Upper-case hex letters do not fit the stored pattern, which makes this an unusable value of
  // otherwise correct shape.
  const upper = mintUuidV4().toUpperCase();
  entries.set(__DEVICE_UUID_KEY, upper);
  const id = deviceUuid();
  expect(id).toMatch(valid);
  // A new identifier must be minted; the old one is not repaired by lowering its case.
  expect(id).not.toBe(upper.toLowerCase());
  expect(entries.get(__DEVICE_UUID_KEY)).toBe(id);
  expect(deviceUuid()).toBe(id);
});

test('a valid stored identifier survives a restart', () => {
  const stored = mintUuidV4();
  jest.isolateModules(() => {
    // The fake store is required again here, because the isolated deviceId sees the entries of
    // this registry and not those imported above.
    require('@/platform/fakes/keyValueStore').fakeEntries(NS).set(__DEVICE_UUID_KEY, stored);
    expect(require('./deviceId').deviceUuid()).toBe(stored);
  });
});

test('versions and build identity fall back to what is known', () => {
  expect(installedAppVersion()).toBe('1.3.237');
  expect(pickClientVersion(' 2.0 ', 'x')).toBe('2.0');
  expect(pickClientVersion('  ', 'x')).toBe('x');
  expect(buildIdentityProps(null, '  ')).toEqual({});
  expect(buildIdentityProps(' 7 ', 'u')).toEqual({ build_number: '7', ota_update_id: 'u' });
});
