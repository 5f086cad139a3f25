import type { ViewStyle } from 'react-native';

/** React Native doesn't know it: a browser still scrolls what is merely hidden to whatever takes the focus. */
const clip: object = { overflow: 'clip' };

export const clipped: ViewStyle = clip;
