/*
 * Draws a full page with a warning and one button, and leaves it to the caller what a press does:
 * go home, or draw the failed part again.
 */
import { StyleSheet, View } from 'react-native';

import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { Button } from '@/ui/controls/Button';
import { useArcadeStyles, type ArcadeTheme } from '@/ui/theme/arcadeTheme';

import { InfoCard } from './InfoCard';
import { NightWash } from './NightWash';

/** In place of a screen or a game that could not be drawn: a word, and the way home. */
export function BrokenView({ onHome }: { onHome: () => void }) {
  useLocale();
  const styles = useArcadeStyles(makeStyles);
  // Given an icon, InfoCard draws no Card but fills the page and centres its content, with the
  // button beneath the notice.
  return (
    <View testID="arcade-broken" style={styles.page}>
      <NightWash />
      <InfoCard icon="warning" title={at('arcade.play.unavailable')}>
        <Button
          testID="arcade-broken-home"
          label={at('arcade.shell.backToGames')}
          onPress={onHome}
        />
      </InfoCard>
    </View>
  );
}

const makeStyles = ({ c, m }: ArcadeTheme) =>
  StyleSheet.create({
    page: {
      flex: 1,
      padding: m.gutter,
      backgroundColor: c.bg,
    },
  });
