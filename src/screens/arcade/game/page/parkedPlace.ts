import type { ViewStyle } from 'react-native';

/** Out of sight, yet in full size, so that a page's layout stays as it was. */
export const parkedPlace = ({ width, height }: { width: number; height: number }): ViewStyle => ({
  position: 'absolute',
  left: -100_000,
  top: 0,
  width,
  height,
});
