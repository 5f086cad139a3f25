/*
 * Lists the automatic choice and the supported languages as one radio group in a sheet. The parent
 * owns the visibility; a press changes the stored pick through the locale module and then asks the
 * parent to close.
 */
import { View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import {
  deviceLocaleTag,
  endonymOf,
  hasManualLocalePick,
  persistLocalePick,
  resetLocaleToDevice,
  SUPPORTED_LOCALES,
  useLocale,
} from '@/data/locale/locale';
import { ChoiceRow } from '@/ui/controls/ChoiceRow';
import { Sheet } from '@/ui/sheet/Sheet';

type ArcadeLanguageSheetProps = { visible: boolean; onClose: () => void };

/** Chooses a language, or the device's. Every choice closes it. */
export function ArcadeLanguageSheet({ visible, onClose }: ArcadeLanguageSheetProps) {
  const locale = useLocale();
  // Needed besides the locale to keep a single row selected. On a device set to 'en' without a
  // pick, the locale is 'en' too, yet only the automatic row is marked; after picking 'en', only
  // that language's row is.
  const isPicked = hasManualLocalePick();
  // Calling this during render only builds a press handler. The change comes before onClose, so a
  // parent that renders again on closing already reads the new pick.
  const choose = (change: () => void) => () => {
    change();
    onClose();
  };
  return (
    <Sheet
      testID="arcade-language-sheet"
      visible={visible}
      onClose={onClose}
      closeLabel={at('arcade.game.cancel')}
      title={at('arcade.me.languageTitle')}
    >
      <View
        testID="arcade-language-list"
        accessibilityRole="radiogroup"
        accessibilityLabel={at('arcade.me.languageTitle')}
      >
        <ChoiceRow
          testID="arcade-language-auto"
          label={at('arcade.me.languageAuto')}
          hint={at('arcade.me.languageAutoHint', { lang: endonymOf(deviceLocaleTag()) })}
          selected={!isPicked}
          onPress={choose(resetLocaleToDevice)}
        />
        {SUPPORTED_LOCALES.map(({ tag, endonym }) => (
          <ChoiceRow
            key={tag}
            testID={`arcade-language-${tag}`}
            label={endonym}
            selected={isPicked && locale === tag}
            onPress={choose(() => persistLocalePick(tag))}
          />
        ))}
      </View>
    </Sheet>
  );
}
