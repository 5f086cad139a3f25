import type { ParamListBase } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

/** Takes away a screen that has already slid off. */
export function popWithoutAnimation(navigation: NativeStackNavigationProp<ParamListBase>): void {
  if (!navigation.canGoBack()) return;
  navigation.setOptions({ animation: 'none' });
  // The stack animates a screen by the options it last drew it with.
  requestAnimationFrame(() => navigation.goBack());
}
