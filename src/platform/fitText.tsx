import { Text, type TextProps } from 'react-native';

export type FitTextProps = Omit<TextProps, 'numberOfLines' | 'adjustsFontSizeToFit'>;

/** One line that grows smaller where it would be cut off. */
export const FitText = (props: FitTextProps) => (
  <Text numberOfLines={1} adjustsFontSizeToFit {...props} />
);
