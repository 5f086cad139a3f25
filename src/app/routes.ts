import type { ComponentType } from 'react';

import { brandFeatures } from '@/data/build/brands';
import { ArcadeArtifactScreen } from '@/screens/arcade/ArcadeArtifactScreen';
import { ArcadeFavsScreen } from '@/screens/arcade/ArcadeFavsScreen';
import { ArcadeRecentScreen } from '@/screens/arcade/ArcadeRecentScreen';
import { ArcadeScreen } from '@/screens/arcade/ArcadeScreen';
import type { RouteName } from '@/screens/routes';

import { lazyScreen } from './lazyScreen';

type Route = { name: RouteName; screen: ComponentType };

/** For brands whose users make games. */
const MAKING: readonly Route[] = [
  {
    name: 'New',
    screen: lazyScreen(
      async () => (await import('@/screens/account/ArcadeNewScreen')).ArcadeNewScreen,
    ),
  },
];

export const ROUTES: readonly Route[] = [
  { name: 'Arcade', screen: ArcadeScreen },
  { name: 'Favs', screen: ArcadeFavsScreen },
  { name: 'Recent', screen: ArcadeRecentScreen },
  { name: 'ArcadeArtifact', screen: ArcadeArtifactScreen },
  {
    name: 'ArcadeSignIn',
    screen: lazyScreen(
      async () => (await import('@/screens/signIn/ArcadeSignInScreen')).ArcadeSignInScreen,
    ),
  },
  {
    name: 'Account',
    screen: lazyScreen(
      async () => (await import('@/screens/account/ArcadeAccountScreen')).ArcadeAccountScreen,
    ),
  },
  {
    name: 'ArcadeDeleteAccount',
    screen: lazyScreen(
      async () =>
        (await import('@/screens/account/ArcadeDeleteAccountScreen')).ArcadeDeleteAccountScreen,
    ),
  },
  {
    name: 'ArcadeGemsStore',
    screen: lazyScreen(
      async () => (await import('@/screens/gems/store/GemsStoreScreen')).GemsStoreScreen,
    ),
  },
  {
    name: 'ArcadeGemsPurchaseHistory',
    screen: lazyScreen(
      async () =>
        (await import('@/screens/gems/history/GemsPurchaseHistoryScreen'))
          .GemsPurchaseHistoryScreen,
    ),
  },
  {
    name: 'ArcadeTasks',
    screen: lazyScreen(
      async () => (await import('@/screens/tasks/ArcadeTasksScreen')).ArcadeTasksScreen,
    ),
  },
  {
    name: 'ArcadeTask',
    screen: lazyScreen(async () => {
      // Named here, the many texts of the agent are a file of their own, which comes at the same time.
      const texts = import('@/data/locale/agentCatalog');
      const { ArcadeTaskScreen } = await import('@/screens/tasks/ArcadeTaskScreen');
      await texts;
      return ArcadeTaskScreen;
    }),
  },
  {
    name: 'ArcadeLegal',
    screen: lazyScreen(
      async () => (await import('@/screens/legal/ArcadeLegalScreen')).ArcadeLegalScreen,
    ),
  },
  ...(brandFeatures.arcadeMakeEntry ? MAKING : []),
];
