import type { ComponentType } from 'react';

import { ArcadeScreen } from '@/screens/arcade/ArcadeScreen';

/** The parameters of each route. One that comes from a link arrives as text. */
export type RootRoutes = {
  Arcade: { home?: boolean | string; resultBreak?: boolean | string; play?: string } | undefined;
  New: undefined;
  ArcadeArtifact: { artifactId: string };
};

type RouteName = keyof RootRoutes;

export const ROUTES: readonly { name: RouteName; screen: ComponentType }[] = [
  { name: 'Arcade', screen: ArcadeScreen },
];
