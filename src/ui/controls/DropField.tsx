import { StyleSheet } from 'react-native';

import { SpringPressable } from '@/ui/motion/SpringPressable';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { fieldBox } from './fieldBox';
import { Text } from './Text';

type DropFieldProps = {
  /** For screen readers: what is chosen here. */
  accessibilityLabel: string;
  text: string;
  /** At the field's end. */
  value?: string;
  isOpen: boolean;
  onPress: () => void;
  testID?: string;
};

/** Shows what is chosen, and opens or closes the list of `ChoiceRow`s that you put beneath it. */
export function DropField({
  accessibilityLabel,
  text,
  value,
  isOpen,
  onPress,
  testID,
}: DropFieldProps) {
  const styles = useArcadeStyles(makeStyles);
  return (
    <SpringPressable
      testID={testID}
      accessibilityLabel={[accessibilityLabel, text, value].filter(Boolean).join(' ')}
      aria-expanded={isOpen}
      onPress={onPress}
      pressedScale={1}
      pressedOpacity={0.7}
      style={styles.box}
    >
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      <Text>{value}</Text>
      <Text tone="secondary">{isOpen ? '▴' : '▾'}</Text>
    </SpringPressable>
  );
}

const makeStyles = (theme: ArcadeTheme) =>
  StyleSheet.create({
    box: {
      ...fieldBox(theme),
      flexDirection: 'row',
      alignItems: 'center',
      gap: theme.m.space2,
    },
    text: { flex: 1 },
  });
