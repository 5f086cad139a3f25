import { Pressable, StyleSheet } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeIcon } from '@/ui/icons/ArcadeIcon';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

/** Stands before a page that did not come, in place of the web view's own report with its address. */
export function BrokenPage({ onRetry }: { onRetry?: () => void }) {
  useLocale();
  const { c, m } = useArcadeTheme();
  return (
    <Pressable
      testID="game-web-view-broken"
      // For a screen reader, the button below is enough.
      accessible={false}
      onPress={onRetry}
      style={[styles.page, { gap: m.space6, padding: m.space10, backgroundColor: c.immersiveBg }]}
    >
      <ArcadeIcon name="warning" size={40} color={c.textOnMediaSoft} />
      <Text tone="onMedia" style={styles.text}>
        {at('arcade.play.unavailable')}
      </Text>
      {onRetry && (
        <Button label={at('gems.purchases.retry')} onPress={onRetry} testID="game-web-view-retry" />
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: { maxWidth: 280, textAlign: 'center' },
});
