/*
 * Pins which legal region a gateway address belongs to and which page is named for a document. The
 * region cases share one Chinese domain, put into the build record before the tests run. The page
 * cases ask for the web and direct address together.
 */
import { BUILD_VALUES } from '@/data/build/buildRecord';

import {
  arcadeLegalDirectUrl,
  arcadeLegalRegionOf,
  arcadeLegalUrl,
  arcadeLegalWebUrl,
} from './legalAddresses';

const china = 'maker.cn';
beforeAll(() => void (BUILD_VALUES.chineseWebDomain = china));

// The domain must match at a dot: ".notmaker.cn" does not end with ".maker.cn". A leading space or
// a missing scheme leaves the host empty.
test.each([
  [`https://${china}`, 'cn'],
  [`HTTPS://Play.${china.toUpperCase()}:8443/path`, 'cn'],
  [`https://not${china}`, 'us'],
  [`https://${china}.example.com`, 'us'],
  [` https://${china}`, 'us'],
  [china, 'us'],
  ['', 'us'],
])('the gateway %s is in the region %s', (base, region) => {
  expect(arcadeLegalRegionOf(base)).toBe(region);
});

test('a maker without a Chinese domain has no Chinese gateway', () => {
  // With both host and domain empty, "." would end with ".", so the domain is tested first.
  const setting = jest.replaceProperty(BUILD_VALUES, 'chineseWebDomain', '');
  expect(arcadeLegalRegionOf('no address')).toBe('us');
  setting.restore();
});

test('a brand names its own pages, a path on the gateway, or none', () => {
  const base = ' https://gateway.test:8080/path/?query ';
  const legal = { termsUrl: ' https://brand.test/Terms.html ', privacyUrl: '/privacy' };
  const none = { termsUrl: ' ', privacyUrl: '' };
  const pages = (
    ...[doc, pack, origin = base]: ['terms' | 'privacy', typeof legal | undefined, string?]
  ) => [arcadeLegalWebUrl(doc, origin, pack), arcadeLegalDirectUrl(doc, pack)];

  expect(pages('terms', legal)).toEqual(Array(2).fill('https://brand.test/Terms.html'));
  expect(pages('privacy', legal)).toEqual(['https://gateway.test:8080/privacy', null]);
  expect(pages('privacy', legal, 'gateway.test')).toEqual([null, null]);
  expect(pages('terms', none)).toEqual([null, null]);
  expect(pages('terms', undefined)).toEqual(['https://gateway.test:8080/legal/terms', null]);
  // Without a scheme there is no origin, so the trimmed text itself serves, minus its trailing
  // slashes.
  expect(arcadeLegalUrl('terms', 'gateway.test//')).toBe('gateway.test/legal/terms');
});
