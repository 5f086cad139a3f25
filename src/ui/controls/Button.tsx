import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type ColorValue,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { SpringPressable } from '@/ui/motion/SpringPressable';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { nightColors } from '@/ui/theme/nightColors';
import { PLATE_GO, PLATE_OFF } from '@/ui/theme/plateLooks';
import { textColors } from '@/ui/theme/textTone';
import { size } from '@/ui/theme/shell/scales';

import { Plate } from './Plate';
import { Text } from './Text';

export type ButtonKind = 'primary' | 'secondary' | 'quiet' | 'danger';
/** Colours of somebody else's: a sign-in provider's, or the gems shop's. */
export type ButtonSkin = {
  background: ColorValue;
  text: ColorValue;
  border?: ColorValue;
  captionOpacity?: number;
  /** How much of it is seen while it takes no press. */
  offOpacity?: number;
};

const OFF_OPACITY = 0.6;

type ButtonProps = {
  label: string;
  /** Without it the button is disabled. */
  onPress?: () => void;
  /** `primary` leads on, once a screen; `quiet` is a text without a box; `danger` can't be undone. */
  kind?: ButtonKind;
  disabled?: boolean;
  /** Turns a wheel and takes no press; the label tells what it waits for. */
  busy?: boolean;
  /** Ahead of the label, and a smaller word behind it. */
  icon?: ReactNode;
  caption?: string;
  /** For a narrow place: the label stays on one line and grows smaller. */
  fit?: boolean;
  skin?: ButtonSkin;
  /** When the label alone doesn't tell enough. */
  accessibilityLabel?: string;
  /** For its place among others, not for its looks. */
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/**
 * Every button of the arcade that is a word or two:
 *
 *     <Button label={at('arcade.me.signIn')} onPress={signIn} testID="arcade-me-signin" />
 *     <Button kind="quiet" label={at('arcade.terms.close')} onPress={onClose} />
 *
 * It takes the width of its place; a long label wraps and the button grows. Side by side:
 * `style={{ flex: 1 }}` each.
 */
export function Button({
  label,
  onPress,
  kind = 'primary',
  disabled = onPress === undefined,
  busy = false,
  icon,
  caption,
  fit,
  skin,
  accessibilityLabel,
  style,
  testID,
}: ButtonProps) {
  const theme = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  const isOff = disabled || busy;
  const isGold = kind === 'primary' && !skin;
  const isSteel = isGold && isOff && !busy;
  const color = skin?.text ?? (isSteel ? nightColors.inkSoft : labelColor(theme, kind));
  return (
    <SpringPressable
      testID={testID}
      accessibilityLabel={accessibilityLabel ?? label}
      aria-busy={busy}
      disabled={isOff}
      onPress={onPress}
      pressedOpacity={kind === 'quiet' ? 0.6 : 0.85}
      style={style}
    >
      <View
        style={[
          styles.box,
          styles[kind],
          skin && skinBox(skin),
          fit && styles.narrow,
          isOff && !isSteel && { opacity: skin?.offOpacity ?? OFF_OPACITY },
        ]}
      >
        {isGold && <Plate look={isSteel ? PLATE_OFF : PLATE_GO} />}
        {busy ? <ActivityIndicator size="small" color={color} /> : icon}
        <Text
          fit={fit}
          type={kind === 'quiet' ? 'bodyStrong' : 'button'}
          style={[styles.label, { color }]}
        >
          {label}
        </Text>
        {caption !== undefined && (
          <Text type="caption" style={{ color, opacity: skin?.captionOpacity }}>
            {caption}
          </Text>
        )}
      </View>
    </SpringPressable>
  );
}

function labelColor(theme: ArcadeTheme, kind: ButtonKind): ColorValue {
  const { plain, secondary, onAccent } = textColors(theme);
  if (kind === 'primary') return nightColors.inkOnGold;
  if (kind === 'secondary') return plain;
  return kind === 'quiet' ? secondary : onAccent;
}

const skinBox = ({ background, border }: ButtonSkin): ViewStyle => ({
  backgroundColor: background,
  borderColor: border,
  borderWidth: border === undefined ? 0 : 1,
});

const makeStyles = ({ c, m, type }: ArcadeTheme) =>
  StyleSheet.create({
    box: {
      flexGrow: 1,
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      gap: m.space2,
      minHeight: Math.max(size.tapFloor, m.controlLg),
      paddingHorizontal: m.space4,
      paddingVertical: m.space2,
      borderRadius: PLATE_GO.radius,
    },
    primary: {},
    secondary: { backgroundColor: c.surfaceHover },
    quiet: {},
    danger: { backgroundColor: c.negative },
    narrow: { paddingHorizontal: m.space2 },
    label: { flexShrink: 1, lineHeight: type.bodyStrong.lineHeight, textAlign: 'center' },
  });
