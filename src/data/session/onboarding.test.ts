/*
 * Checks the device's list of onboarded users and the decision built on it, against the real
 * key-value and session modules. Both keep state between tests, so the list and the identity are
 * reset before each one.
 */
import { KV_KEYS, kvSet } from '@/data/storage/kv';
import {
  markOnboardingComplete,
  readOnboardedUsers,
  shouldEnterOnboarding,
  shouldEnterOnboardingNow,
} from './onboarding';
import { currentSessionIdentity, recordSessionIdentity } from './sessionStore';

beforeEach(() => {
  kvSet(KV_KEYS.qebOnboardedUsers, '[]');
  recordSessionIdentity('');
});

test('the eight latest users are kept, each once, whatever was stored before', () => {
  kvSet(KV_KEYS.qebOnboardedUsers, '["", 7, "u0"]');
  expect(readOnboardedUsers()).toEqual(['u0']);
  // u8 pushes u0 out of the eight places, the second u3 moves to the front instead of appearing
  // twice, and the empty name is ignored.
  for (const user of ['u1', 'u2', 'u3', 'u4', 'u5', 'u6', 'u7', 'u8', 'u3', '']) {
    markOnboardingComplete(user);
  }
  expect(readOnboardedUsers()).toEqual(['u3', 'u8', 'u7', 'u6', 'u5', 'u4', 'u2', 'u1']);
  kvSet(KV_KEYS.qebOnboardedUsers, '{"u1": true}');
  expect(readOnboardedUsers()).toEqual([]);
});

test('onboarding is for users who are neither known to the gateway nor to the device', () => {
  expect(shouldEnterOnboardingNow(true)).toBe(false);
  // No user is set here, so the forced value must be answered before the session is read.
  expect(shouldEnterOnboardingNow(true, true)).toBe(true);
  expect(shouldEnterOnboardingNow(false, true)).toBe(false);
  for (const [isNew, enters] of [
    [true, true],
    [undefined, true],
    [false, false],
  ] as const) {
    recordSessionIdentity('u1', isNew);
    expect(shouldEnterOnboardingNow(true)).toBe(enters);
  }
  recordSessionIdentity('u1', true);
  markOnboardingComplete('u1');
  expect(shouldEnterOnboardingNow(true)).toBe(false);
  const returning = { featureEnabled: true, isNew: false, localOnboarded: true };
  expect(shouldEnterOnboarding({ ...returning, forceNew: true })).toBe(true);
  recordSessionIdentity('');
  expect(currentSessionIdentity()).toEqual({ userId: '' });
});
