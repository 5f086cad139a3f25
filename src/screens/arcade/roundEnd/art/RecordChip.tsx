/*
 * Draws a caller's label on a small pill filled with the shared grade gradient, in the ink meant
 * for gold; it keeps no state and sizes itself to its text.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

import { Text } from '@/ui/controls/Text';
import { GRADE_FACE, nightColors } from '@/ui/theme/nightColors';

export const RecordChip = ({ label }: { label: string }) => (
  <LinearGradient colors={GRADE_FACE} style={styles.chip}>
    <Text type="labelStrong" style={styles.text}>
      {label}
    </Text>
  </LinearGradient>
);

const styles = StyleSheet.create({
  chip: { paddingVertical: 6, paddingHorizontal: 14, borderRadius: 12 },
  text: { color: nightColors.inkOnGold },
});
