import { StyleSheet, View } from 'react-native';

import type { ReactNode } from 'react';

export type TapFilterProps = {
  /** Asked at each touch, with its place in the window. */
  ignores: (x: number, y: number) => boolean;
  children: ReactNode;
};

/**
 * Keeps presses from whatever it holds, also from what opens in a window of its own. It has no view on the
 * phone: one that takes a touch takes it from all lists and web pages within, which then neither scroll nor hear.
 */
export const TapFilter = ({ ignores, children }: TapFilterProps) => (
  <View
    onStartShouldSetResponderCapture={({ nativeEvent }) =>
      ignores(nativeEvent.pageX, nativeEvent.pageY)
    }
    style={styles.viewless}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({ viewless: { display: 'contents' } });
