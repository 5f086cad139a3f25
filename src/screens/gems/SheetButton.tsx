/*
 * Draws a button as a picture with a label on it, at a place given by its parent. Sizing is split
 * in two: the parent calls labelSize for each button of a row, takes the smallest result and hands
 * it back as `size` to all of them.
 */
import { Pressable, StyleSheet } from 'react-native';
import { shadeAt } from '@/ui/theme/nightColors';

import { ButtonFace } from './art/ButtonFace';
import type { Paint } from './art/Shapes';
import { shrinkToFit, SlotText } from './SlotText';
import type { Place } from './spendSheetLayout';

export type SheetButtonProps = {
  testID: string;
  place: Place;
  face: Paint;
  label: string;
  /** Of the letters. Buttons side by side share the smallest that `labelSize` gives. */
  size: number;
  color: string;
  disabled?: boolean;
  onPress?: () => void;
};

/**
 * The upper bound for wide buttons; from about 127 in width it takes over from the share of the
 * width below.
 */
const LABEL_MAX = 19;
/** The part of the face that its label may take. */
const LABEL_WIDTH = 0.75;

/**
 * A button 120 wide allows its label 90 and at most 19 or 18, whichever is smaller, so 18.
 * Measuring and drawing use the same LABEL_WIDTH; if they differed, SlotText could shrink one
 * label below its neighbour's.
 */
export const labelSize = ({ label, place }: Pick<SheetButtonProps, 'label' | 'place'>): number =>
  shrinkToFit(label, place.width * LABEL_WIDTH, Math.min(LABEL_MAX, place.width * 0.15));

export const SheetButton = ({
  testID,
  place,
  face,
  label,
  size,
  color,
  disabled = false,
  onPress,
}: SheetButtonProps) => (
  <Pressable
    testID={testID}
    accessibilityRole="button"
    accessibilityLabel={label}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [
      styles.button,
      place,
      pressed && styles.pressed,
      disabled && styles.disabled,
    ]}
  >
    <ButtonFace width={place.width} height={place.height} paint={face} />
    <SlotText
      text={label}
      width={place.width * LABEL_WIDTH}
      size={size}
      style={[styles.label, { color }]}
    />
  </Pressable>
);

/**
 * The place is merged into an absolutely positioned style, so its numbers count from the parent's
 * corner.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', justifyContent: 'center' },
  pressed: { transform: [{ translateY: 2 }, { scale: 0.98 }] },
  disabled: { opacity: 0.45 },
  // The face's lower edge is its thickness.
  label: {
    alignSelf: 'center',
    maxWidth: `${100 * LABEL_WIDTH}%`,
    marginBottom: '6%',
    fontWeight: '700',
    textShadowColor: shadeAt(0.45),
    textShadowOffset: { width: 0, height: 1 },
    textShadowRadius: 1,
  },
});
