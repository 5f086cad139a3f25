import { lazy, Suspense, type ComponentType } from 'react';
import { View } from 'react-native';

import { NightWash } from '@/ui/page/NightWash';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

/** A screen that few starts lead to. Its code, and the texts that only it shows, come when it is opened. */
export function lazyScreen(load: () => Promise<ComponentType>): ComponentType {
  const Screen = lazy(async () => ({ default: await load() }));
  return function LazyScreen() {
    return (
      <Suspense fallback={<EmptyScreen />}>
        <Screen />
      </Suspense>
    );
  };
}

function EmptyScreen() {
  const { c } = useArcadeTheme();
  return (
    <View style={{ flex: 1, backgroundColor: c.bg }}>
      <NightWash />
    </View>
  );
}
