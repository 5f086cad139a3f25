import {
  getActionFromState,
  getStateFromPath,
  type LinkingOptions,
} from '@react-navigation/native';

import { BRAND_ID, URL_SCHEME } from '@/data/build/brand.gen';
import { isLocalWorld, knownGatewayOrigin } from '@/data/build/env';
import { landingParamFromUrl } from '@/data/landing/landingLinks';
import { launchAddress, subscribeLinks } from '@/platform/links';
import type { RootRoutes } from '@/screens/openRoute';

export const deepLinkSchemePrefixes = (brand: { brandId: string; urlScheme: string }): string[] =>
  [...new Set([brand.brandId, brand.urlScheme, 'dovex'])].map((scheme) => `${scheme}://`);

/** What links from outside open. Only routes that this build registers can be reached. */
export function deepLinks(routeNames: readonly string[]): LinkingOptions<RootRoutes> {
  const gatewayOrigin = knownGatewayOrigin();
  return {
    prefixes: [
      ...deepLinkSchemePrefixes({ brandId: BRAND_ID, urlScheme: URL_SCHEME }),
      ...(gatewayOrigin ? [gatewayOrigin] : []),
    ],
    config: {
      screens: {
        Arcade: {
          path: 'arcade',
          // In a browser the parameters stand in the address and come back as text.
          stringify: { home: flagText, resultBreak: flagText },
        },
        New: 'new',
        ArcadeArtifact: 'artifacts/:artifactId',
        // Nothing in the arcade leads to these yet, so those who work on them need an address.
        ...(isLocalWorld() && { ArcadeTasks: 'tasks', ArcadeTask: 'tasks/:threadId' }),
      },
    },
    getInitialURL: launchAddress,
    subscribe: subscribeLinks,
    getStateFromPath(path, options) {
      const state = getStateFromPath(path, options);
      // The arcade opens the game that a link names, whatever else the link says.
      if (landingParamFromUrl(path) && state?.routes[0]?.name !== 'Arcade') return ARCADE;
      return state?.routes.every((route) => routeNames.includes(route.name)) ? state : undefined;
    },
    getActionFromState(state, options) {
      const action = getActionFromState(state, options);
      if (action?.type !== 'NAVIGATE') return action;
      // As everywhere in the app, a screen that is already there is gone back to.
      return { ...action, payload: { ...action.payload, pop: true, merge: true } };
    },
  };
}

const ARCADE = { routes: [{ name: 'Arcade' }] };

const flagText = (value: unknown): string => (value === true ? '1' : String(value));
