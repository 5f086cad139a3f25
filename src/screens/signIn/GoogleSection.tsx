/*
 * Draws a divider with a word in its middle and, below it, one button that both starts and stops a
 * Google sign-in. The section keeps no state: `busy` picks the label, caption, icon and test ID,
 * while `onPress` is passed on unchanged. The caller therefore has to hand in the handler that
 * fits the current `busy`. `disabled` stays separate from `busy`, because a waiting button must
 * remain pressable to be called off.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { GoogleMark, googleSkin } from './art/GoogleMark';

type GoogleSectionProps = { busy: boolean; disabled: boolean; onPress: () => void };

/** The other way in. While it waits for Google, the button calls it off. */
export function GoogleSection({ busy, disabled, onPress }: GoogleSectionProps) {
  const styles = useArcadeStyles(makeStyles);
  return (
    <>
      <View testID="arcade-signin-or" style={styles.or}>
        <View style={styles.line} />
        <Text type="caption" tone="secondary">
          {at('arcade.signin.or')}
        </Text>
        <View style={styles.line} />
      </View>
      <Button
        testID={busy ? 'arcade-signin-google-cancel' : 'arcade-signin-google'}
        label={at(busy ? 'arcade.signin.googleBusy' : 'arcade.signin.google')}
        caption={busy ? at('arcade.signin.googleCancel') : undefined}
        accessibilityLabel={
          busy
            ? `${at('arcade.signin.googleBusy')} ${at('arcade.signin.googleCancel')}`
            : at('arcade.signin.google')
        }
        icon={busy ? <ActivityIndicator size="small" color={googleSkin.text} /> : <GoogleMark />}
        skin={googleSkin}
        disabled={disabled}
        onPress={onPress}
      />
    </>
  );
}

/**
 * Both lines have `flex: 1`, so they share equally the width that the word leaves and keep it
 * centred in any language.
 */
const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    or: { flexDirection: 'row', alignItems: 'center', gap: m.space3 },
    line: { flex: 1, height: 1, backgroundColor: c.border },
  });
