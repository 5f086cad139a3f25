import { useEffect, useEffectEvent, useState, type ComponentType } from 'react';

import { at } from '@/data/locale/arcadeCatalog';
import { useLocale } from '@/data/locale/locale';
import { subscribeNetworkRecovery } from '@/data/signals/networkRecovery';
import { Button } from '@/ui/controls/Button';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { InfoCard } from '@/ui/page/InfoCard';

export type LazyScreen = ComponentType & {
  /** Brings the code ahead of the first opening, which then shows the screen at once. */
  load: () => Promise<void>;
};

/** A screen that few starts lead to. Its code, and the texts that only it shows, come later. */
export function lazyScreen(fetchScreen: () => Promise<ComponentType>): LazyScreen {
  let loaded: ComponentType | null = null;
  const load = async () => {
    loaded ??= await fetchScreen();
  };

  function Screen() {
    const [Loaded, setLoaded] = useState(() => loaded);
    const [phase, setPhase] = useState<'first try' | 'failed' | 'next try'>('first try');
    const isTrying = phase !== 'failed';

    useEffect(() => {
      if (Loaded || !isTrying) return;
      load().then(
        () => setLoaded(() => loaded),
        (error: unknown) => {
          console.warn('[screen] not loaded', error);
          setPhase('failed');
        },
      );
    }, [Loaded, isTrying]);

    if (Loaded) return <Loaded />;
    return (
      <ArcadeShellPage title="">
        {phase !== 'first try' && (
          <MissingScreen isTrying={isTrying} onRetry={() => setPhase('next try')} />
        )}
      </ArcadeShellPage>
    );
  }
  return Object.assign(Screen, { load });
}

/** Time for a tap between two screens. */
const PAUSE_MS = 100;

/** Brings the code of several screens, one after the other. The result calls off what is left. */
export function loadAhead(screens: readonly LazyScreen[]): () => void {
  let timer: ReturnType<typeof setTimeout>;
  let isWanted = true;
  const loadFrom = async (index: number) => {
    // One that doesn't come now is tried again when it is opened.
    await screens[index]?.load().catch(() => {});
    if (isWanted && index + 1 < screens.length) {
      timer = setTimeout(() => void loadFrom(index + 1), PAUSE_MS);
    }
  };
  void loadFrom(0);
  return () => {
    isWanted = false;
    clearTimeout(timer);
  };
}

type MissingScreenProps = { isTrying: boolean; onRetry: () => void };

/** The screen is tried again on a tap, and by itself when the network is back. */
function MissingScreen({ isTrying, onRetry }: MissingScreenProps) {
  useLocale();
  const retry = useEffectEvent(onRetry);
  useEffect(() => subscribeNetworkRecovery(() => retry()), []);
  return (
    <InfoCard icon="warning" title={at('gems.purchases.error')}>
      <Button
        testID="arcade-screen-retry"
        label={at('gems.purchases.retry')}
        busy={isTrying}
        onPress={onRetry}
      />
    </InfoCard>
  );
}
