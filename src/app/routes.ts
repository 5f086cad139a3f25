import type { ComponentType } from 'react';

import { brandFeatures } from '@/data/build/brands';
import { ArcadeArtifactScreen } from '@/screens/arcade/ArcadeArtifactScreen';
import { ArcadeFavsScreen } from '@/screens/arcade/ArcadeFavsScreen';
import { ArcadeRecentScreen } from '@/screens/arcade/ArcadeRecentScreen';
import { ArcadeScreen } from '@/screens/arcade/ArcadeScreen';
import type { RouteName } from '@/screens/openRoute';

import { lateScreen, type LateScreen } from './lateScreen';

type Route<Screen = ComponentType> = { name: RouteName; screen: Screen };

/** For brands whose users make games. */
const MAKING: readonly Route<LateScreen>[] = [
  {
    name: 'New',
    screen: lateScreen(
      async () => (await import('@/screens/arcade/ArcadeNewScreen')).ArcadeNewScreen,
    ),
  },
];

/** What a player gets to from the arcade, the likeliest first. */
const NEARBY: readonly Route<LateScreen>[] = [
  {
    name: 'Account',
    screen: lateScreen(
      async () => (await import('@/screens/account/ArcadeAccountScreen')).ArcadeAccountScreen,
    ),
  },
  {
    name: 'ArcadeSignIn',
    screen: lateScreen(
      async () => (await import('@/screens/signIn/ArcadeSignInScreen')).ArcadeSignInScreen,
    ),
  },
  {
    name: 'ArcadeGemsStore',
    screen: lateScreen(
      async () => (await import('@/screens/gems/store/GemsStoreScreen')).GemsStoreScreen,
    ),
  },
  {
    name: 'ArcadeGemsPurchaseHistory',
    screen: lateScreen(
      async () =>
        (await import('@/screens/gems/history/GemsPurchaseHistoryScreen'))
          .GemsPurchaseHistoryScreen,
    ),
  },
  {
    name: 'ArcadeLegal',
    screen: lateScreen(
      async () => (await import('@/screens/legal/ArcadeLegalScreen')).ArcadeLegalScreen,
    ),
  },
  {
    name: 'ArcadeDeleteAccount',
    screen: lateScreen(
      async () =>
        (await import('@/screens/account/ArcadeDeleteAccountScreen')).ArcadeDeleteAccountScreen,
    ),
  },
  ...(brandFeatures.arcadeMakeEntry ? MAKING : []),
];

export const ROUTES: readonly Route[] = [
  { name: 'Arcade', screen: ArcadeScreen },
  { name: 'Favs', screen: ArcadeFavsScreen },
  { name: 'Recent', screen: ArcadeRecentScreen },
  { name: 'ArcadeArtifact', screen: ArcadeArtifactScreen },
  ...NEARBY,
  {
    name: 'ArcadeTasks',
    screen: lateScreen(
      async () => (await import('@/screens/tasks/ArcadeTasksScreen')).ArcadeTasksScreen,
    ),
  },
  {
    name: 'ArcadeTask',
    screen: lateScreen(async () => {
      // Named here, the many texts of the agent are a file of their own, which comes at the same time.
      const [{ ArcadeTaskScreen }] = await Promise.all([
        import('@/screens/tasks/ArcadeTaskScreen'),
        import('@/data/locale/agentCatalog'),
      ]);
      return ArcadeTaskScreen;
    }),
  },
];

export const NEARBY_SCREENS = NEARBY.map(({ screen }) => screen);
