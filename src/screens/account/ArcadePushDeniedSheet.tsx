/*
 * Explains in a sheet that notifications are switched off in the system, and offers the way to its
 * settings. The parent decides when it is visible; both buttons end in onClose, one of them after
 * starting to open the settings. The body text is cut around the app's name so that the name alone
 * can be set in bold.
 */
import { StyleSheet, View } from 'react-native';

import { displayProductName } from '@/data/build/productName';
import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { openAppSettings } from '@/platform/links';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { Sheet } from '@/ui/sheet/Sheet';
import { useArcadeStyles, useArcadeTheme, type ArcadeTheme } from '@/ui/theme/arcadeTheme';
import { textColors } from '@/ui/theme/textTone';

type ArcadePushDeniedSheetProps = { visible: boolean; onClose: () => void };

/** The system keeps notifications off; only its settings can change that. */
export function ArcadePushDeniedSheet({ visible, onClose }: ArcadePushDeniedSheetProps) {
  const locale = useLocale();
  const theme = useArcadeTheme();
  const styles = useArcadeStyles(makeStyles);
  // A null character can't occur in a normal translation, so it marks the place of the name. "Find
  // {app} and turn on" becomes "Find " and " and turn on", in whatever order a language needs. The
  // translation should hold the placeholder once, as a third part would be dropped.
  const [beforeName, afterName] = at('arcade.push.denied.body', { app: '\0' }).split('\0');
  // The title is a drawn element with an icon, so the sheet also gets the same words as plain text
  // through name.
  return (
    <Sheet
      testID="arcade-push-denied-sheet"
      scrimTestID="arcade-push-denied-scrim"
      visible={visible}
      onClose={onClose}
      closeLabel={at('arcade.push.denied.later')}
      name={at('arcade.push.denied.title')}
      title={
        <View style={styles.head}>
          <View style={styles.tile}>
            <ArcadeIcon name="bellOff" size={theme.m.iconLg} color={textColors(theme).positive} />
          </View>
          <Text type="titleMd" heading>
            {at('arcade.push.denied.title')}
          </Text>
        </View>
      }
      footer={
        <View style={styles.buttons}>
          <Button
            testID="arcade-push-denied-go-settings"
            label={at('arcade.push.denied.goSettings')}
            onPress={() => {
              // Not awaited: the sheet closes at once, whether or not the settings open. The catch
              // keeps a failure from becoming an unhandled rejection and leaves just a warning in
              // the log.
              openAppSettings().catch(warnUnopened);
              onClose();
            }}
          />
          <Button
            testID="arcade-push-denied-later"
            kind="quiet"
            label={at('arcade.push.denied.later')}
            onPress={onClose}
          />
        </View>
      }
    >
      <Text testID="arcade-push-denied-body" tone="secondary">
        {beforeName}
        <Text type="bodyStrong">{displayProductName(locale)}</Text>
        {afterName}
      </Text>
    </Sheet>
  );
}

const warnUnopened = ({ name, message }: Error): void =>
  console.warn(`[arcade-push-denied] open_settings_failed err_name=${name} err_msg=${message}`);

/**
 * Without alignSelf the tile would stretch across the whole column instead of fitting around its
 * icon.
 */
const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    head: { gap: m.space4 },
    tile: {
      alignSelf: 'flex-start',
      padding: m.space3,
      backgroundColor: c.accentWash,
      borderRadius: m.radiusMd,
    },
    buttons: { gap: m.space1 },
  });
