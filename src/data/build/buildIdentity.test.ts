/*
 * Checks that blank or absent versions give way to the fallback, and that unknown identity fields
 * are left out instead of being sent empty.
 */
import { installedAppVersion, pickClientVersion } from './installedAppVersion';
import { buildIdentityProps } from './buildIdentity';

test('versions and build identity fall back to what is known', () => {
  expect(installedAppVersion()).toBe('1.3.237');
  expect(pickClientVersion(' 2.0 ', 'x')).toBe('2.0');
  expect(pickClientVersion('  ', 'x')).toBe('x');
  expect(buildIdentityProps(null, '  ')).toEqual({});
  expect(buildIdentityProps(' 7 ', 'u')).toEqual({ build_number: '7', ota_update_id: 'u' });
});
