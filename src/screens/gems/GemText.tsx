import type { ComponentProps } from 'react';
import { StyleSheet, Text as PlainText, View } from 'react-native';

import { Text } from '@/ui/controls/Text';

import { GemPicture } from './art/GemPicture';

/** What texts write where a jewel belongs. */
export const GEM_SIGN = '◆';

/** The same for the ear, which has no use for the sign, nor for the dash of an unknown balance. */
export const spokenGems = (label: string): string =>
  label.replace(GEM_SIGN, '').replace(/—$/, '').replace(/\s+/g, ' ').trim();

type GemTextProps = ComponentProps<typeof Text> & {
  /** Begins with the sign for gems. */
  label: string;
  /** The letters' own. */
  fontSize: number;
};

/** A line about gems. The jewel lies over the text's sign, which keeps the place for it. */
export const GemText = ({ label, fontSize, style, children, ...text }: GemTextProps) => (
  <View style={styles.line}>
    <Text accessibilityLabel={spokenGems(label)} {...text} style={[style, { fontSize }]}>
      <PlainText aria-hidden style={styles.sign}>
        {GEM_SIGN}
      </PlainText>
      {label.replace(GEM_SIGN, '')}
      {children}
    </Text>
    <View style={[styles.jewel, { left: -0.16 * fontSize }]}>
      <GemPicture size={fontSize} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  line: { flexShrink: 1, alignSelf: 'flex-start', maxWidth: '100%' },
  sign: { color: 'transparent' },
  jewel: { position: 'absolute', top: 0, bottom: 0, justifyContent: 'center' },
});
