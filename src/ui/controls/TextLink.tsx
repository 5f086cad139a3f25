import { StyleSheet } from 'react-native';

import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { size } from '@/ui/theme/shell/scales';

import { Text } from './Text';

type TextLinkProps = { label: string; onPress: () => void; testID?: string };

/** A text that leads to a document or a web page, as high as a finger. */
export function TextLink({ label, ...press }: TextLinkProps) {
  const styles = useArcadeStyles(makeStyles);
  return (
    <Text {...press} type="labelStrong" accessibilityRole="link" style={styles.link}>
      {label}
    </Text>
  );
}

const makeStyles = ({ type }: ArcadeTheme) =>
  StyleSheet.create({
    link: {
      paddingVertical: Math.ceil((size.tapFloor - type.labelStrong.lineHeight) / 2),
      textDecorationLine: 'underline',
    },
  });
