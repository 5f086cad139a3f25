import { StackActions, useNavigation, type NavigationProp } from '@react-navigation/native';
import { useCallback } from 'react';

type Navigation = Pick<NavigationProp<object>, 'canGoBack' | 'goBack' | 'dispatch'>;

/** Leaves the page. One that a link opened has nothing beneath it: the games take its place. */
export function stepBack(navigation: Navigation): void {
  if (navigation.canGoBack()) navigation.goBack();
  else navigation.dispatch(StackActions.popTo('Arcade'));
}

export function useStepBack(): () => void {
  const navigation = useNavigation();
  return useCallback(() => stepBack(navigation), [navigation]);
}
