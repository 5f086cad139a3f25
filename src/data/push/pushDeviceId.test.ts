import { fakeEntries } from '@/platform/fakes/keyValueStore';
import * as random from '@/platform/fakes/random';
import { NS } from '@/data/storage/kv';

import { pushDeviceId } from './pushDeviceId';

test('the push device id is made once, without secure chance too', () => {
  const made = pushDeviceId();
  expect(made).toMatch(/^[0-9a-f]{8}-/);
  expect(pushDeviceId()).toBe(made);

  fakeEntries(NS).clear();
  jest.spyOn(random, 'secureRandomBytes').mockReturnValue(null);
  expect(pushDeviceId()).toMatch(/^dev-\d+-[0-9a-z]{1,8}$/);
});
