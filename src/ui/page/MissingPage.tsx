import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { useBackButton } from '@/platform/backButton';
import { Button } from '@/ui/controls/Button';
import type { Wait } from '@/ui/lateComponent';

import { ArcadeShellPage } from './ArcadeShellPage';
import { InfoCard } from './InfoCard';

type MissingPageProps = {
  wait: Wait;
  /** Where the page lies in no stack, which would know the way back. */
  onBack?: () => void;
};

/** In place of a page whose code is on its way, or did not come. */
export function MissingPage({ wait, onBack }: MissingPageProps) {
  useLocale();
  useBackButton(() => {
    onBack?.();
    return true;
  }, onBack !== undefined);
  return (
    <ArcadeShellPage title="" onBack={onBack}>
      {wait.phase !== 'first try' && (
        <InfoCard icon="warning" title={at('gems.purchases.error')}>
          <Button
            testID="arcade-screen-retry"
            label={at('gems.purchases.retry')}
            busy={wait.phase === 'next try'}
            onPress={wait.retry}
          />
        </InfoCard>
      )}
    </ArcadeShellPage>
  );
}
