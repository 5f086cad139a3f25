import type { ComponentType } from 'react';

import { brandFeatures } from '@/data/build/brands';
import { ArcadeArtifactScreen } from '@/screens/arcade/ArcadeArtifactScreen';
import { ArcadeFavsScreen } from '@/screens/arcade/ArcadeFavsScreen';
import { ArcadeRecentScreen } from '@/screens/arcade/ArcadeRecentScreen';
import { ArcadeScreen } from '@/screens/arcade/ArcadeScreen';
import type { RouteName } from '@/screens/openRoute';

import { lateScreen } from './lateScreen';

/** The screen of every route, or null where the brand leaves it out. The app starts with the first. */
const SCREENS = {
  Arcade: ArcadeScreen,
  Favs: ArcadeFavsScreen,
  Recent: ArcadeRecentScreen,
  ArcadeArtifact: ArcadeArtifactScreen,
  Account: lateScreen(
    async () => (await import('@/screens/account/ArcadeAccountScreen')).ArcadeAccountScreen,
  ),
  ArcadeSignIn: lateScreen(
    async () => (await import('@/screens/signIn/ArcadeSignInScreen')).ArcadeSignInScreen,
  ),
  ArcadeGemsStore: lateScreen(
    async () => (await import('@/screens/gems/store/GemsStoreScreen')).GemsStoreScreen,
  ),
  ArcadeGemsPurchaseHistory: lateScreen(
    async () =>
      (await import('@/screens/gems/history/GemsPurchaseHistoryScreen')).GemsPurchaseHistoryScreen,
  ),
  ArcadeLegal: lateScreen(
    async () => (await import('@/screens/legal/ArcadeLegalScreen')).ArcadeLegalScreen,
  ),
  ArcadeDeleteAccount: lateScreen(
    async () =>
      (await import('@/screens/account/ArcadeDeleteAccountScreen')).ArcadeDeleteAccountScreen,
  ),
  New: brandFeatures.arcadeMakeEntry
    ? lateScreen(async () => (await import('@/screens/arcade/ArcadeNewScreen')).ArcadeNewScreen)
    : null,
  ArcadeTasks: lateScreen(
    async () => (await import('@/screens/tasks/ArcadeTasksScreen')).ArcadeTasksScreen,
  ),
  ArcadeTask: lateScreen(async () => {
    // Named here, the many texts of the agent are a file of their own, which comes at the same time.
    const [{ ArcadeTaskScreen }] = await Promise.all([
      import('@/screens/tasks/ArcadeTaskScreen'),
      import('@/data/locale/agentCatalog'),
    ]);
    return ArcadeTaskScreen;
  }),
} satisfies Record<RouteName, ComponentType | null>;

const NAMES = Object.keys(SCREENS) as RouteName[];

export const ROUTES = NAMES.flatMap((name) => {
  const screen: ComponentType | null = SCREENS[name];
  return screen ? [{ name, screen }] : [];
});

/** What a player gets to from the arcade, the likeliest first. */
export const NEARBY_SCREENS = [
  SCREENS.Account,
  SCREENS.ArcadeSignIn,
  SCREENS.ArcadeGemsStore,
  SCREENS.ArcadeGemsPurchaseHistory,
  SCREENS.ArcadeLegal,
  SCREENS.ArcadeDeleteAccount,
  SCREENS.New,
].filter((screen) => screen !== null);
