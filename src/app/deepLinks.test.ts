import { deepLinks, deepLinkSchemePrefixes } from './deepLinks';

jest.mock('@/data/build/env', () => ({ resolveGatewayOrigin: () => 'https://gateway.test' }));

test('schemes come first and only once, then the gateway', () => {
  expect(deepLinks([]).prefixes).toEqual([
    'vzk://',
    'com.ferrowindinc.lumbradonow://',
    'dovex://',
    'https://gateway.test',
  ]);
  expect(deepLinkSchemePrefixes({ brandId: 'vzk', urlScheme: 'vzk' })).toEqual([
    'vzk://',
    'dovex://',
  ]);
});

test.each([
  ['artifacts/abcd', { name: 'ArcadeArtifact', params: { artifactId: 'abcd' } }],
  ['arcade?play=live-x', { name: 'Arcade', params: { play: 'live-x' } }],
  ['arcade?home=1', { name: 'Arcade', params: { home: '1' } }],
  ['new', undefined],
  ['anything/else', undefined],
])('the path %s opens %j', (path, route) => {
  const links = deepLinks(['Arcade', 'ArcadeArtifact']);
  const state = links.getStateFromPath?.(path, links.config);
  if (route) expect(state?.routes).toEqual([expect.objectContaining(route)]);
  else expect(state).toBeUndefined();
});
