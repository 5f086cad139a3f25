import { StyleSheet, Text as PlainText, type TextProps as PlainTextProps } from 'react-native';

import { FitText } from '@/platform/fitText';
import { TIGHT_TEXT_SCALE } from '@/ui/theme/arcadeConstants';
import {
  mapRecord,
  useArcadeStyles,
  type ArcadeTheme,
  type ArcadeTypeRamp,
} from '@/ui/theme/arcadeTheme';
import { textColors, type TextTone } from '@/ui/theme/textTone';

type TextProps = PlainTextProps & {
  type?: keyof ArcadeTypeRamp;
  tone?: TextTone;
  /** Screen readers jump from heading to heading. */
  heading?: boolean;
  /** One line that grows smaller where it would be cut off. */
  fit?: boolean;
  /** For a bar or a picture: grows only a little with the system's text size. */
  tight?: boolean;
};

/**
 * Every text of the arcade:
 *
 *     <Text type="titleMd" heading>{at('arcade.me.accountTitle')}</Text>
 *     <Text tone="secondary">{at('arcade.me.accountGuestBody')}</Text>
 *
 * A text within a text names its own type and tone again. It wraps, and grows with the system's text size; give it room instead of a height.
 */
export function Text({
  type = 'body',
  tone = 'plain',
  heading,
  fit,
  tight,
  style,
  ...text
}: TextProps) {
  const styles = useArcadeStyles(makeStyles);
  const Drawn = fit ? FitText : PlainText;
  return (
    <Drawn
      accessibilityRole={heading ? 'header' : undefined}
      maxFontSizeMultiplier={tight ? TIGHT_TEXT_SCALE : undefined}
      {...text}
      style={[styles.types[type], styles.tones[tone], style]}
    />
  );
}

const makeStyles = (theme: ArcadeTheme) => ({
  types: StyleSheet.create(theme.type),
  tones: StyleSheet.create(mapRecord(textColors(theme), (color) => ({ color }))),
});
