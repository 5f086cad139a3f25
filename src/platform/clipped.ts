import type { ViewStyle } from 'react-native';

/** For a view that fills the screen: shows nothing past its edges and never scrolls. */
export const clipped: ViewStyle = { overflow: 'hidden' };
