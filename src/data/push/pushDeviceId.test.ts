/*
 * Checks that the push device id is made once, stored, and given again on the next call, even when
 * no secure random bytes can be had.
 */
import { fakeEntries } from '@/platform/fakes/keyValueStore';
import * as random from '@/platform/fakes/random';
import { KV_KEYS, NS } from '@/data/storage/kv';

import { pushDeviceId } from './pushDeviceId';

test('the push device id is made once, without secure chance too', () => {
  // Null sends newDeviceId to its fallback of clock time and random symbols, hence the 'dev-'
  // pattern below.
  jest.spyOn(random, 'secureRandomBytes').mockReturnValue(null);
  const made = pushDeviceId();
  expect(made).toMatch(/^dev-\d+-[0-9a-z]{1,8}$/);
  expect(pushDeviceId()).toBe(made);
  expect(fakeEntries(NS).get(KV_KEYS.pushDeviceId)).toBe(made);
});
