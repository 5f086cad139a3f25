import { useEffect } from 'react';

import { gemsStoreAvailable } from '@/data/gems/gemsStore';
import { refreshWalletBalance } from '@/data/gems/wallet';
import { at } from '@/data/locale/arcadeCatalog';
import { currentLocale } from '@/data/locale/locale';
import { useGemsBalance } from '@/screens/gems/gemsSession';
import { useOpenRoute } from '@/screens/routes';
import { Card } from '@/ui/page/Card';
import { CardRow } from '@/ui/page/CardRow';

/** The gems of a signed-in user, whose token this is, with the ways to more of them and to past purchases. */
export function GemsCard({ token }: { token: string }) {
  const openRoute = useOpenRoute();
  const gems = useGemsBalance();
  useEffect(() => {
    if (token) void refreshWalletBalance();
  }, [token]);

  const shown = token && gems !== null ? gems.toLocaleString(currentLocale()) : '—';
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
      {token !== '' && (
        <CardRow
          testID="arcade-gems-me-history"
          label={at('gems.purchases.entry')}
          onPress={() => openRoute('ArcadeGemsPurchaseHistory')}
        />
      )}
    </Card>
  );
}
