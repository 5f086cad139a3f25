/*
 * Checks which addresses the app answers to and which route each path leads to. Links are built
 * anew in each case, because the gateway's origin and the local-world check are read while they
 * are built. The tests change that origin in the shared environment object, and it is put back
 * before each test.
 */
import { GENERATED_ENV } from '@/data/build/env';

import { deepLinks, deepLinkSchemePrefixes } from './deepLinks';

const useGateway = (gatewayOrigin: string) => Object.assign(GENERATED_ENV, { gatewayOrigin });
beforeEach(() => useGateway('https://gateway.test'));

test('schemes come first and only once, then the gateway', () => {
  expect(deepLinks([]).prefixes).toEqual([
    'vzk://',
    'com.ferrowindinc.lumbradonow://',
    'dovex://',
    'https://gateway.test',
  ]);
  // Brand and scheme are the same here, so the pair gives one prefix and not two.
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
  ['play?l=stack', { name: 'Arcade' }],
  ['artifacts/abcd?landing=stack', { name: 'Arcade' }],
  ['anything/else', undefined],
])('the path %s opens %j', (path, route) => {
  const links = deepLinks(['Arcade', 'ArcadeArtifact']);
  const state = links.getStateFromPath?.(path, links.config);
  // The state must hold exactly one route, while extra fields on it, such as a key, are let
  // through.
  if (route) expect(state?.routes).toEqual([expect.objectContaining(route)]);
  else expect(state).toBeUndefined();
});

test('only the local world has addresses for the task screens', () => {
  const routeAt = (path: string) => {
    const links = deepLinks(['ArcadeTasks', 'ArcadeTask']);
    return links.getStateFromPath?.(path, links.config)?.routes[0];
  };
  // The origin is not local yet, so the config has no path for tasks, although both names are
  // registered.
  expect(routeAt('tasks/t')).toBeUndefined();
  useGateway('http://vzk.localhost:8080');
  expect(routeAt('tasks')).toMatchObject({ name: 'ArcadeTasks' });
  expect(routeAt('tasks/t')).toMatchObject({ name: 'ArcadeTask', params: { threadId: 't' } });
});
