/*
 * Pops to the first screen of the stack; with nothing to go back to, it navigates to the arcade
 * with a copy of the shared parameters.
 */
import type { NavigationProp } from '@react-navigation/native';

import type { RootRoutes } from '@/screens/openRoute';

export const ARCADE_ROOT_PARAMS = { resultBreak: true, home: true } as const;

type Navigator = Pick<NavigationProp<RootRoutes>, 'canGoBack' | 'navigate'> & { popToTop(): void };

/** Leaves every screen above the arcade. */
export function goBackToGames(navigation: Navigator): void {
  if (navigation.canGoBack()) navigation.popToTop();
  else navigation.navigate('Arcade', { ...ARCADE_ROOT_PARAMS });
}
