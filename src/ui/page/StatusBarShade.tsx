/*
 * Lays a gradient as high as the top inset along the parent's upper edge, and lets touches through
 * to what lies beneath.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { arcadeLayer } from '@/ui/theme/arcadeConstants';
import { nightColors } from '@/ui/theme/nightColors';

const { bgAt } = nightColors;
/**
 * Without locations the colours spread evenly: with an inset of 40 the middle one lies at 20.
 */
const SHADE = [bgAt(0.8), bgAt(0.55), bgAt(0)] as const;

/** Keeps the phone's clock and signs readable over pictures that scroll beneath them. */
export function StatusBarShade() {
  const { top } = useSafeAreaInsets();
  return <LinearGradient colors={SHADE} style={[styles.shade, { height: top }]} />;
}

const styles = StyleSheet.create({
  shade: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: arcadeLayer.chrome,
    pointerEvents: 'none',
  },
});
