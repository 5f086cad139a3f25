import { gemsStoreAvailable } from '@/data/gems/gemsStore';
import { readGems } from '@/data/gems/wallet';
import { at } from '@/data/locale/arcadeCatalog';
import { currentLocale } from '@/data/locale/locale';
import { isSignedIn } from '@/data/session/sessionStore';
import { useSession } from '@/data/session/useSession';
import { useOpenRoute } from '@/screens/openRoute';
import { Card } from '@/ui/page/Card';
import { CardRow } from '@/ui/page/CardRow';

/** The gems of a signed-in user, with the ways to more of them and to past purchases. */
export function GemsCard() {
  const openRoute = useOpenRoute();
  const signedIn = useSession(isSignedIn);
  const gems = useSession(readGems);
  const shown = signedIn && gems !== null ? gems.toLocaleString(currentLocale()) : '—';
  return (
    <Card testID="arcade-gems-me-card" title={at('arcade.gems.me.title')}>
      <CardRow
        testID="arcade-gems-me-row"
        label={at('arcade.gems.me.row', { gems: shown })}
        hint={at('arcade.gems.me.body')}
        onPress={
          gemsStoreAvailable()
            ? () => openRoute('ArcadeGemsStore', { source: 'account' })
            : undefined
        }
      />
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
