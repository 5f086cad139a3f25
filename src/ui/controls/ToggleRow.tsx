/*
 * Draws a row with a label, an optional hint and a switch, and hands presses to its caller. It
 * keeps no on/off state of its own: `isOn` sets the track's colour, the knob's place and what
 * screen readers are told, so the switch moves only when the caller passes a new value.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';

import { useIsStill } from '@/ui/motion/ReduceMotion';
import { arcadeDuration } from '@/ui/theme/arcadeConstants';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { size } from '@/ui/theme/shell/scales';

import { Text } from './Text';

type ToggleRowProps = {
  label: string;
  /** What switching it on brings. */
  hint?: string;
  isOn: boolean;
  /** Takes no press while it is being switched. */
  busy?: boolean;
  /**
   * Gets no new value; the caller works out the opposite of `isOn`.
   */
  onPress: () => void;
  testID?: string;
};

/** Something that is on or off. The whole row switches it. */
export function ToggleRow({ label, hint, isOn, busy = false, onPress, testID }: ToggleRowProps) {
  const styles = useArcadeStyles(makeStyles);
  // Without the `glide` style the knob jumps to its new place instead of sliding.
  const glides = !useIsStill();
  return (
    <Pressable
      testID={testID}
      accessibilityRole="switch"
      accessibilityLabel={label}
      accessibilityHint={hint}
      aria-checked={isOn}
      aria-busy={busy}
      disabled={busy}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, busy && styles.busy]}
    >
      <View style={styles.texts}>
        <Text type="bodyStrong">{label}</Text>
        {hint !== undefined && <Text tone="secondary">{hint}</Text>}
      </View>
      <View style={[styles.track, isOn && styles.trackOn]}>
        <Animated.View style={[styles.knob, isOn && styles.knobOn, glides && styles.glide]} />
      </View>
    </Pressable>
  );
}

const KNOB = 24;
/**
 * The knob travels 50 - 24 - 2 * 3 = 20, which leaves the same 3 at either end. The track's height
 * comes from the knob and padding: 24 + 2 * 3 = 30.
 */
const TRACK = { width: 50, padding: 3 };

/**
 * `glide` sits outside `StyleSheet.create` because its transition properties are Reanimated's; `as
 * const` keeps 'transform' a literal type.
 */
const makeStyles = ({ c, m }: ArcadeTheme) => ({
  ...StyleSheet.create({
    row: { flexDirection: 'row', alignItems: 'center', gap: m.space4, minHeight: size.tapFloor },
    pressed: { opacity: 0.7 },
    busy: { opacity: 0.5 },
    texts: { flex: 1, gap: m.space1 },
    track: {
      width: TRACK.width,
      padding: TRACK.padding,
      borderRadius: KNOB,
      backgroundColor: c.surfacePress,
    },
    trackOn: { backgroundColor: c.accent },
    knob: {
      width: KNOB,
      height: KNOB,
      borderRadius: KNOB / 2,
      backgroundColor: c.textOnMedia,
      transform: [{ translateX: 0 }],
    },
    knobOn: { transform: [{ translateX: TRACK.width - KNOB - 2 * TRACK.padding }] },
  }),
  glide: { transitionProperty: 'transform', transitionDuration: arcadeDuration.fast } as const,
});
