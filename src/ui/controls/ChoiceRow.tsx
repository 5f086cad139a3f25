/*
 * Draws one option of a single choice as a radio row: a round mark, a label with an optional hint,
 * and a value or a tick at the end. It holds no choice itself; selected comes from the caller and
 * onPress goes back to it, so keeping one row selected at a time is the caller's task.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { size } from '@/ui/theme/shell/scales';

import { Text } from './Text';

type ChoiceRowProps = {
  label: string;
  /** A smaller second line. */
  hint?: string;
  /** At the row's end. */
  value?: string;
  /**
   * Shows as a coloured ring with a dot and a bolder label. The tick joins them just when there is
   * no value, as both take the same place.
   */
  selected: boolean;
  /**
   * Also runs for a row that is already selected, so the handler has to bear a repeated choice.
   */
  onPress: () => void;
  testID?: string;
};

/** One of several things of which one is chosen. Put the rows in a view with the role "radiogroup". */
export function ChoiceRow({ label, hint, value, selected, onPress, testID }: ChoiceRowProps) {
  const styles = useArcadeStyles(makeStyles);
  // The spoken name joins label and value, so 'Large' with '20' is read as 'Large 20'. The hint is
  // not part of it, and a missing value leaves no space behind.
  return (
    <Pressable
      testID={testID}
      role="radio"
      aria-label={[label, value].filter(Boolean).join(' ')}
      aria-checked={selected}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      <View style={[styles.mark, selected && styles.markOn]}>
        {selected && <View style={styles.dot} />}
      </View>
      <View style={styles.texts}>
        <Text type={selected ? 'bodyStrong' : 'body'} numberOfLines={1}>
          {label}
        </Text>
        {hint !== undefined && (
          <Text type="caption" tone="secondary" numberOfLines={1}>
            {hint}
          </Text>
        )}
      </View>
      {value !== undefined ? (
        <Text tone="secondary">{value}</Text>
      ) : (
        selected && <Text tone="positive">✓</Text>
      )}
    </Pressable>
  );
}

/**
 * The mark is 20 wide with a border of 2, which leaves 16 inside; the dot of 10 sits in the middle
 * with 3 around it. Change these sizes together, and each radius with its width.
 */
const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: m.space3,
      minHeight: Math.max(size.tapFloor, m.controlLg),
      paddingVertical: m.space1,
      borderTopWidth: StyleSheet.hairlineWidth,
      borderColor: c.border,
    },
    pressed: { opacity: 0.7 },
    mark: {
      alignItems: 'center',
      justifyContent: 'center',
      width: 20,
      height: 20,
      borderWidth: 2,
      borderColor: c.textTertiary,
      borderRadius: 10,
    },
    markOn: { borderColor: c.accent },
    dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: c.accent },
    texts: { flex: 1 },
  });
