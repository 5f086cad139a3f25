import { useMemo } from 'react';
import { Text, View } from 'react-native';

import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

import { makeArcadeShellStyles } from './shellStyles';

type InfoCardProps = { title: string; body: string };

/** A notice: signed out, nothing here, something failed. */
export function InfoCard({ title, body }: InfoCardProps) {
  const theme = useArcadeTheme();
  const styles = useMemo(() => makeArcadeShellStyles(theme), [theme]);
  return (
    <View style={styles.card}>
      <Text style={styles.cardTitle}>{title}</Text>
      <Text style={styles.cardBody}>{body}</Text>
    </View>
  );
}
