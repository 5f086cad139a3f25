/*
 * Draws the divider, a button for each provider it is given, and a note if WeChat is missing. What
 * is offered, busy or disabled is decided by the caller; `ProviderButton` turns those flags into
 * texts and takes colours and mark from `PROVIDER_LOOKS`. The order of the buttons is that of the
 * array.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { PROVIDER_LOOKS } from './art/providerLooks';
import type { Providers } from './useProviders';

/** The other ways in. While one waits for its provider, its button calls it off where that can be done. */
export function ProviderSection({ buttons, isWechatMissing }: Providers) {
  const styles = useArcadeStyles(makeStyles);
  // The note alone is enough to keep the section, so an empty list hides it only when there is no
  // note either.
  if (buttons.length === 0 && !isWechatMissing) return null;
  return (
    <>
      <View testID="arcade-signin-or" style={styles.or}>
        <View style={styles.line} />
        <Text type="caption" tone="secondary">
          {at('arcade.signin.or')}
        </Text>
        <View style={styles.line} />
      </View>
      {buttons.map((button) => (
        <ProviderButton key={button.provider} {...button} />
      ))}
      {isWechatMissing && (
        <Text testID="arcade-signin-wechat-note" tone="secondary" style={styles.note}>
          {at('arcade.signin.errWechatNotInstalled')}
        </Text>
      )}
    </>
  );
}

function ProviderButton({ provider, busy, disabled, press }: Providers['buttons'][number]) {
  const { skin, Mark } = PROVIDER_LOOKS[provider];
  const label = at(busy ? `arcade.signin.${provider}Busy` : `arcade.signin.${provider}`);
  // The caption doubles as the sign that a press will cancel. Google busy and enabled gets the
  // caption and the test ID `arcade-signin-google-cancel`; Apple busy but disabled shows its busy
  // label and spinner alone and keeps `arcade-signin-apple`.
  const caption = busy && !disabled ? at('arcade.signin.googleCancel') : undefined;
  return (
    <Button
      testID={`arcade-signin-${provider}${caption === undefined ? '' : '-cancel'}`}
      label={label}
      caption={caption}
      accessibilityLabel={caption === undefined ? label : `${label} ${caption}`}
      icon={busy ? <ActivityIndicator size="small" color={skin.text} /> : <Mark />}
      skin={skin}
      disabled={disabled}
      onPress={press}
    />
  );
}

const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    or: { flexDirection: 'row', alignItems: 'center', gap: m.space3 },
    line: { flex: 1, height: 1, backgroundColor: c.border },
    note: { textAlign: 'center' },
  });
