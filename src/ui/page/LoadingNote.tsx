/*
 * Shows a spinner above a short text, both in the theme's colours.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Text } from '@/ui/controls/Text';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

/** In place of a page's content, as long as that is on its way. */
export function LoadingNote({ text, testID }: { text: string; testID?: string }) {
  const { c } = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  return (
    <View testID={testID} style={styles.note}>
      <ActivityIndicator color={c.text} />
      <Text tone="secondary">{text}</Text>
    </View>
  );
}

/**
 * flexGrow centres the note only where the parent has height to spare, as the shell page's scroll
 * content does; elsewhere the vertical padding keeps it off its neighbours.
 */
const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    note: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: m.space3,
      paddingVertical: m.space8,
    },
  });
