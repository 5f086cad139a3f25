import type { ComponentType } from 'react';

import { ArcadeArtifactScreen } from '@/screens/arcade/ArcadeArtifactScreen';
import { ArcadeFavsScreen } from '@/screens/arcade/ArcadeFavsScreen';
import { ArcadeRecentScreen } from '@/screens/arcade/ArcadeRecentScreen';
import { ArcadeScreen } from '@/screens/arcade/ArcadeScreen';
import type { RouteName } from '@/screens/routes';

/** A screen that few starts lead to is loaded when it is opened. */
export const ROUTES: readonly { name: RouteName; screen: () => ComponentType }[] = [
  { name: 'Arcade', screen: () => ArcadeScreen },
  { name: 'Favs', screen: () => ArcadeFavsScreen },
  { name: 'Recent', screen: () => ArcadeRecentScreen },
  { name: 'ArcadeArtifact', screen: () => ArcadeArtifactScreen },
  {
    name: 'ArcadeGemsStore',
    screen: () => require('@/screens/gems/store/GemsStoreScreen').GemsStoreScreen,
  },
  {
    name: 'ArcadeGemsPurchaseHistory',
    screen: () =>
      require('@/screens/gems/history/GemsPurchaseHistoryScreen').GemsPurchaseHistoryScreen,
  },
];
