/*
 * Draws one pressable line: an icon tile, then a body holding the label, with optional nodes under
 * the label and at the end. The body is a wrapping flex row, so a wide end node drops to a line of
 * its own. Colours and spacing come from the arcade theme through makeStyles; the row keeps no
 * state and reports a press through onPress alone.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Text } from '@/ui/controls/Text';
import { ArcadeIcon, type ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

type DrawerRowProps = {
  testID: string;
  icon: ArcadeIconName;
  /**
   * Also the accessibility label of the whole row, so a screen reader announces this and not what
   * stands in below or end.
   */
  label: string;
  onPress: () => void;
  /** Beneath the label, and at the row's end. */
  below?: ReactNode;
  end?: ReactNode;
};

/** One line of the side drawer. */
export function DrawerRow({ testID, icon, label, onPress, below, end }: DrawerRowProps) {
  const { c } = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={styles.tile}>
        <ArcadeIcon name={icon} size={19} color={c.text} />
      </View>
      <View style={styles.body}>
        <View style={styles.texts}>
          <Text type="bodyStrong" numberOfLines={2}>
            {label}
          </Text>
          {below}
        </View>
        {end && <View style={styles.end}>{end}</View>}
      </View>
    </Pressable>
  );
}

/**
 * The texts claim a basis of 110, and the end wraps once 110, the column gap and its own width
 * exceed the body. In a body of 250 with a gap of 8, an end wider than 132 goes below, where its
 * auto margin still holds it to the right.
 */
const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space3,
      minHeight: m.controlXl,
      marginHorizontal: m.space2,
      paddingHorizontal: m.space3,
      paddingVertical: m.space2,
      borderRadius: m.radiusSm,
    },
    pressed: { backgroundColor: c.surfaceHover },
    tile: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 34,
      height: 34,
      borderRadius: 11,
      backgroundColor: c.surfaceHover,
    },
    // A long end goes under the texts.
    body: {
      flex: 1,
      flexDirection: 'row',
      flexWrap: 'wrap',
      alignItems: 'center',
      columnGap: m.space2,
      rowGap: m.space1,
    },
    texts: { flexGrow: 1, flexShrink: 1, flexBasis: 110, gap: 2 },
    end: { marginLeft: 'auto' },
  });
