import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { nightColors } from '@/ui/theme/nightColors';

/** Carries home's violet night over a dark surface; the first child of what it lies on. */
export function NightWash() {
  const { scheme } = useArcadeTheme();
  return scheme === 'dark' && <LinearGradient colors={nightColors.wash} style={styles.wash} />;
}

const styles = StyleSheet.create({ wash: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
