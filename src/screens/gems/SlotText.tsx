import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native';

import { FitText } from '@/platform/fitText';

const WIDE = /[\u1100-\u11ff\u2e80-\ua4cf\uac00-\ud7ff\uf900-\ufaff\ufe30-\ufe4f\uff00-\uff60]/;
const NARROW = /[\sIijl.,:;'’|!()]/;
const BROAD = /[MWmw—@%◆ЖМШЩЮжмшщю]/;
const CYRILLIC = /[\u0400-\u04ff]/;

/** About how wide the text runs, in multiples of its font size. */
function widthInFonts(text: string): number {
  let width = 0;
  for (const letter of text) {
    if (WIDE.test(letter)) width += 1.02;
    else if (NARROW.test(letter)) width += 0.32;
    else if (BROAD.test(letter)) width += 0.95;
    else width += CYRILLIC.test(letter) ? 0.68 : 0.62;
  }
  return width;
}

/** The largest size up to `size` at which the text fits. Every line that wraps leaves some of its room. */
export function shrinkToFit(text: string, width: number, size: number, lines = 1): number {
  const room = width * (lines - 0.25 * (lines - 1));
  return Math.min(size, Math.floor((room / widthInFonts(text)) * 2) / 2);
}

export type SlotTextProps = {
  text: string;
  width: number;
  size: number;
  /** Text that does not fit at this size is cut. */
  min?: number;
  lines?: number;
  style?: StyleProp<TextStyle>;
};

/** Text on a picture: it follows the picture's size, not the system's, and shrinks to fit. */
export function SlotText({ text, width, size, min = 0, lines = 1, style }: SlotTextProps) {
  const fitting = shrinkToFit(text, width, size, lines);
  const fontSize = Math.max(min, fitting);
  const look = [styles.text, { fontSize, lineHeight: Math.round(fontSize * 1.2) }, style];
  if (lines === 1 && fitting >= min) {
    return (
      <FitText allowFontScaling={false} style={look}>
        {text}
      </FitText>
    );
  }
  return (
    <Text
      allowFontScaling={false}
      adjustsFontSizeToFit={fitting >= min}
      numberOfLines={lines}
      style={look}
    >
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
