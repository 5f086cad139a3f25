import { StyleSheet, View } from 'react-native';

import type { ReactNode } from 'react';

export type TapFilterProps = {
  /** Asked at each touch, with its place in the window. */
  ignores: (x: number, y: number) => boolean;
  children: ReactNode;
};

/** Keeps touches from whatever it holds, also from what opens in a window of its own. */
export const TapFilter = ({ ignores, children }: TapFilterProps) => (
  <View
    onStartShouldSetResponderCapture={({ nativeEvent }) =>
      ignores(nativeEvent.pageX, nativeEvent.pageY)
    }
    style={styles.fill}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
