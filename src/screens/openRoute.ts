import { CommonActions, useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useCallback } from 'react';

import type { GemsReturnTarget } from '@/data/gems/gemsReturnTarget';
import type { LegalDocKind } from '@/data/legal/legalAddresses';

/** The parameters of each route. One that comes from a link arrives as text. */
export type RootRoutes = {
  Arcade: { home?: boolean | string; resultBreak?: boolean | string; play?: string } | undefined;
  Favs: undefined;
  Recent: undefined;
  New: undefined;
  ArcadeArtifact: { artifactId: string };
  /** The user's agent tasks, and what was said in one of them. */
  ArcadeTasks: undefined;
  ArcadeTask: { threadId: string; title?: string };
  ArcadeSignIn: undefined;
  Account: undefined;
  ArcadeDeleteAccount: undefined;
  ArcadeGemsStore: { source: 'game' | 'account' | 'pill'; returnTo?: GemsReturnTarget };
  ArcadeGemsPurchaseHistory: undefined;
  ArcadeLegal: { doc: LegalDocKind };
};

export type RouteName = keyof RootRoutes;

export type OpenRoute = <Name extends RouteName>(
  name: Name,
  ...params: undefined extends RootRoutes[Name]
    ? [params?: RootRoutes[Name]]
    : [params: RootRoutes[Name]]
) => boolean;

/**
 * Opens a screen by its route. One that is already there is gone back to, and its parameters are added
 * to. A route that this build doesn't have is left alone: then the answer is false. The function keeps
 * its identity.
 */
export function useOpenRoute(): OpenRoute {
  const navigation = useNavigation<NativeStackNavigationProp<RootRoutes>>();
  return useCallback<OpenRoute>(
    (name, ...[params]) => {
      if (!navigation.getState().routeNames.includes(name)) return false;
      navigation.dispatch(CommonActions.navigate(name, params, { merge: true, pop: true }));
      return true;
    },
    [navigation],
  );
}
