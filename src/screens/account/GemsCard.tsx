/*
 * Shows the gem balance in a row that opens the store, and a second row for past purchases. The
 * balance and the sign-in state come from the session, and the translated label is built as a
 * whole and then split, so that the amount can be drawn with its gem sign. Screen readers get the
 * unsplit label in spoken form.
 */
import { StyleSheet, View } from 'react-native';

import { gemsStoreAvailable } from '@/data/gems/gemsStore';
import { readGems } from '@/data/gems/wallet';
import { at } from '@/data/locale/arcadeCatalog';
import { currentLocale } from '@/data/locale/locale';
import { isSignedIn } from '@/data/session/sessionStore';
import { useSession } from '@/data/session/useSession';
import { useOpenRoute } from '@/screens/openRoute';
import { GemPile } from '@/screens/gems/art/GemPile';
import { GEM_SIGN, GemText, spokenGems } from '@/screens/gems/GemText';
import { Text } from '@/ui/controls/Text';
import { Card } from '@/ui/page/Card';
import { CardRow } from '@/ui/page/CardRow';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';

/** The gems of a signed-in user, with the ways to more of them and to past purchases. */
export function GemsCard() {
  const openRoute = useOpenRoute();
  const signedIn = useSession(isSignedIn);
  const gems = useSession(readGems);
  // Only a missing balance or a missing sign-in gives the dash. The test is against null, so a
  // balance of 0 is shown as 0; 12345 becomes 12,345 in English.
  const shown = signedIn && gems !== null ? gems.toLocaleString(currentLocale()) : '—';
  const { type } = useArcadeTheme();
  const label = at('arcade.gems.me.row', { gems: shown });
  // Everything before the sign is the word, what follows is the amount, and the sign itself is put
  // back in front of the amount below. Each translation of the row therefore needs the sign once,
  // after the word.
  const [word, amount] = label.split(GEM_SIGN);
  // Without a store the balance stays visible, but the row gets no press handler. The history row
  // depends on the sign-in alone.
  return (
    <Card testID="arcade-gems-me-card" title={at('arcade.gems.me.title')}>
      <CardRow
        testID="arcade-gems-me-row"
        label={spokenGems(label)}
        onPress={
          gemsStoreAvailable()
            ? () => openRoute('ArcadeGemsStore', { source: 'account' })
            : undefined
        }
      >
        <View style={styles.pile}>
          <GemPile tier={1} />
        </View>
        <View style={styles.texts}>
          <View style={styles.amount}>
            <Text fit type="titleSm" style={styles.word}>
              {word}
            </Text>
            <GemText
              type="titleSm"
              label={`${GEM_SIGN}${amount}`}
              fontSize={type.titleSm.fontSize}
            />
          </View>
          <Text type="label" tone="secondary">
            {at('arcade.gems.me.body')}
          </Text>
        </View>
      </CardRow>
      {signedIn && (
        <CardRow
          testID="arcade-gems-me-history"
          label={at('gems.purchases.entry')}
          onPress={() => openRoute('ArcadeGemsPurchaseHistory')}
        />
      )}
    </Card>
  );
}

/**
 * The word may take the full width at most, and the amount wraps beneath it when both don't fit on
 * one line.
 */
const styles = StyleSheet.create({
  pile: { width: 76 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
  word: { maxWidth: '100%' },
  amount: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 9 },
});
