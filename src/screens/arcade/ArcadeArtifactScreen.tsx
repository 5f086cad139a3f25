/*
 * Opens a single piece from the id in the route's parameters. The id is checked and turned into an
 * address; without one, the page that says it is gone comes at once. With one, the web view runs
 * until it reports an error, which then decides whether that page also offers another try.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';

import { resolveGatewayOrigin } from '@/data/build/env';
import { withShellChromeDeclaration } from '@/data/games/arcadeGame';
import { useLocale } from '@/data/locale/locale';
import { at } from '@/data/locale/arcadeCatalog';
import type { RootRoutes } from '@/screens/openRoute';
import { Button } from '@/ui/controls/Button';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { InfoCard } from '@/ui/page/InfoCard';
import { useStepBack } from '@/ui/page/stepBack';
import { useArcadeTheme } from '@/ui/theme/arcadeTheme';
import { useNetworkRetry } from '@/ui/useNetworkRetry';

import {
  GameWebView,
  mayComeYet,
  type GameWebViewError,
} from '@/screens/arcade/game/page/GameWebView';

/**
 * Takes anything, since a parameter may hold more than its type says. No slash, dot or question
 * mark gets through, so the id stays one part of the path: "ab_1" passes, "abc" is too short and
 * "a/../b" fails.
 */
export const isArcadeArtifactId = (value: unknown): value is string =>
  typeof value === 'string' && /^[A-Za-z0-9_-]{4,64}$/.test(value);

export const arcadeArtifactUrl = (id: string, gatewayOrigin: string): string =>
  withShellChromeDeclaration(`${gatewayOrigin}/artifacts/${id}`);

/**
 * A wrong id and an origin that can't be resolved both end as null, so the caller has one case to
 * handle instead of an exception while drawing.
 */
function addressOf(artifactId: unknown): string | null {
  if (!isArcadeArtifactId(artifactId)) return null;
  try {
    return arcadeArtifactUrl(artifactId, resolveGatewayOrigin());
  } catch {
    return null;
  }
}

/** One published piece, opened by a link. */
export function ArcadeArtifactScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'ArcadeArtifact'>>();
  const url = addressOf(params.artifactId);
  // Another piece begins anew, also after one that failed.
  return url === null ? <GonePage /> : <Piece key={url} url={url} />;
}

function Piece({ url }: { url: string }) {
  const { c } = useArcadeTheme();
  // Null means that the web view is on screen. Setting an error takes it down, and setting null
  // again mounts a new one, which is what makes the retry load afresh.
  const [failure, setFailure] = useState<GameWebViewError | null>(null);
  const mayRetry = failure !== null && mayComeYet(failure);
  const retry = () => setFailure(null);
  // Must stay above the early return: hooks have to run in the same order whether or not there is
  // a failure.
  useNetworkRetry(mayRetry, retry);
  if (failure) return <GonePage onRetry={mayRetry ? retry : undefined} />;
  return (
    <View testID="arcade-artifact-host" style={{ flex: 1, backgroundColor: c.bg }}>
      <GameWebView url={url} onError={setFailure} />
    </View>
  );
}

/**
 * The callback decides two things together: with it the text speaks of an error and a retry button
 * shows, without it the piece counts as gone.
 */
function GonePage({ onRetry }: { onRetry?: () => void }) {
  useLocale();
  const stepBack = useStepBack();
  return (
    <ArcadeShellPage title={at('arcade.artifact.title')}>
      <InfoCard
        icon="warning"
        title={at('arcade.artifact.goneTitle')}
        body={at(onRetry ? 'gems.purchases.error' : 'arcade.artifact.goneBody')}
      >
        {onRetry && (
          <Button
            testID="arcade-artifact-retry"
            kind="secondary"
            label={at('gems.purchases.retry')}
            onPress={onRetry}
          />
        )}
        <Button
          testID="arcade-artifact-back-to-games"
          label={at('arcade.shell.backToGames')}
          onPress={stepBack}
        />
      </InfoCard>
    </ArcadeShellPage>
  );
}
