import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '@/ui/controls/Text';
import { SpringPressable } from '@/ui/motion/SpringPressable';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { size } from '@/ui/theme/shell/scales';

import { makeArcadeShellStyles } from './shellStyles';

type CardRowProps = {
  label: string;
  /** Draws the label otherwise. */
  children?: ReactNode;
  value?: string;
  /** The row leads somewhere, and says so with an arrow. */
  onPress?: () => void;
  /** Told by screen readers after the label, when the value alone doesn't tell enough. */
  accessibilityValue?: string;
  testID?: string;
  valueTestID?: string;
};

/** One line of a `Card`: a fact, a setting, or the way to another page. A long value goes beneath. */
export function CardRow({
  label,
  children,
  value,
  onPress,
  accessibilityValue = value,
  testID,
  valueTestID,
}: CardRowProps) {
  const shell = useArcadeStyles(makeArcadeShellStyles);
  const styles = useArcadeStyles(makeStyles);
  const texts = (
    <>
      {children ?? (
        <Text tone={onPress ? 'plain' : 'secondary'} style={styles.label}>
          {label}
        </Text>
      )}
      {(value !== undefined || onPress) && (
        <Text testID={valueTestID} tone={onPress ? 'secondary' : 'plain'} style={styles.value}>
          {[value, onPress && '›'].filter(Boolean).join(' ')}
        </Text>
      )}
    </>
  );
  if (!onPress) {
    return (
      <View testID={testID} style={[shell.row, styles.row]}>
        {texts}
      </View>
    );
  }
  return (
    <SpringPressable
      testID={testID}
      accessibilityLabel={label}
      accessibilityValue={{ text: accessibilityValue }}
      onPress={onPress}
      pressedScale={1}
      pressedOpacity={0.7}
      style={[shell.row, styles.row, styles.way]}
    >
      {texts}
    </SpringPressable>
  );
}

const makeStyles = ({ m }: ArcadeTheme) =>
  StyleSheet.create({
    row: { flexWrap: 'wrap', columnGap: m.space3 },
    // Its touch area takes up the gaps of the card.
    way: {
      alignContent: 'center',
      minHeight: size.tapFloor,
      marginVertical: -m.space1,
      paddingTop: 0,
    },
    label: { flexShrink: 1 },
    value: { flexShrink: 1, marginLeft: 'auto', textAlign: 'right' },
  });
