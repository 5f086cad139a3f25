import { StyleSheet, TextInput, View, type TextInputProps } from 'react-native';

import { TIGHT_TEXT_SCALE } from '@/ui/theme/arcadeConstants';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { fieldBox } from './fieldBox';
import { Text } from './Text';

type TextFieldProps = Omit<TextInputProps, 'style' | 'accessibilityLabel'> & { label: string };

/**
 * One line to type in, with its label above it:
 *
 *     <TextField
 *       label={at('arcade.signin.phoneLabel')}
 *       value={phone}
 *       onChangeText={setPhone}
 *       keyboardType="phone-pad"
 *     />
 */
export function TextField({ label, ...input }: TextFieldProps) {
  const { c } = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  return (
    <View style={styles.field}>
      <Text type="label" tone="secondary">
        {label}
      </Text>
      <TextInput
        {...input}
        // A whole number has to fit in.
        maxFontSizeMultiplier={TIGHT_TEXT_SCALE}
        accessibilityLabel={label}
        placeholderTextColor={c.textSecondary}
        selectionColor={c.accent}
        style={styles.input}
      />
    </View>
  );
}

const makeStyles = (theme: ArcadeTheme) =>
  StyleSheet.create({
    field: { gap: theme.m.space1 },
    input: {
      ...fieldBox(theme),
      backgroundColor: theme.c.surfaceSubtle,
      color: theme.c.text,
      // A browser on a phone zooms in on anything smaller.
      fontSize: Math.max(16, theme.type.body.fontSize),
    },
  });
