import { StyleSheet, Text, View } from 'react-native';

import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

/** Stands before a page that did not come, in place of the web view's own report with its address. */
export function BrokenPage() {
  useLocale();
  const { c, m, type } = useArcadeTheme();
  return (
    <View
      testID="game-web-view-broken"
      style={[styles.page, { gap: m.space4, padding: m.space10, backgroundColor: c.immersiveBg }]}
    >
      <ArcadeIcon name="warning" size={40} color={c.textOnMediaSoft} />
      <Text style={[type.body, styles.text, { color: c.textOnMedia }]}>
        {at('arcade.play.unavailable')}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: { maxWidth: 280, textAlign: 'center' },
});
