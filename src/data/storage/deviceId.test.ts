/*
 * Covers both fates of a stored identifier: replaced when its form is wrong, kept when it is
 * right.
 */
import { fakeEntries } from '@/platform/fakes/keyValueStore';

import { deviceUuid, mintUuidV4 } from './deviceId';
import { KV_KEYS, NS } from './kv';

const valid = /^[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}$/;

test('an unusable stored identifier is replaced, and then kept', () => {
  const entries = fakeEntries(NS);
  const upper = mintUuidV4().toUpperCase();
  // The pattern takes lower-case letters only, and the stored text is tested as it is, so this one
  // counts as damaged.
  entries.set(KV_KEYS.pixelDeviceId, upper);
  const id = deviceUuid();
  expect(id).toMatch(valid);
  expect(id).not.toBe(upper.toLowerCase());
  expect(entries.get(KV_KEYS.pixelDeviceId)).toBe(id);
  expect(deviceUuid()).toBe(id);
});

test('a valid stored identifier survives a restart', () => {
  const stored = mintUuidV4();
  // A fresh module registry stands for the restart: the identifier held in memory is gone, so it
  // must come from the store.
  jest.isolateModules(() => {
    require('@/platform/fakes/keyValueStore').fakeEntries(NS).set(KV_KEYS.pixelDeviceId, stored);
    expect(require('./deviceId').deviceUuid()).toBe(stored);
  });
});
