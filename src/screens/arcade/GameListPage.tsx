/*
 * Shows either a grid of games or, for an empty list, a card with an explanation and a button that
 * steps back. The list name picks the texts, the icon and the test IDs, so 'favs' and 'recent'
 * share one layout.
 */
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { InfoCard } from '@/ui/page/InfoCard';
import { useStepBack } from '@/ui/page/stepBack';

import { GameGrid } from './GameGrid';

type GameListPageProps = { list: 'favs' | 'recent'; games: readonly ArcadeGame[] };

/** A page of the player's own games, or a word on how they come here. */
export function GameListPage({ list, games }: GameListPageProps) {
  // Drives both the body and the shell's isList flag, so the shell is told of a list just when the
  // grid is its child.
  const isEmpty = games.length === 0;
  return (
    <ArcadeShellPage title={at(`arcade.${list}.title`)} isList={!isEmpty}>
      {isEmpty ? (
        <InfoCard
          icon={list === 'favs' ? 'heart' : 'clock'}
          title={at(`arcade.${list}.emptyTitle`)}
          body={at(`arcade.${list}.emptyBody`)}
        >
          <BackToGames testID={`arcade-${list}-back-to-games`} />
        </InfoCard>
      ) : (
        <GameGrid games={games} testIDPrefix={`arcade-${list}`} />
      )}
    </ArcadeShellPage>
  );
}

function BackToGames({ testID }: { testID: string }) {
  const stepBack = useStepBack();
  return <Button testID={testID} label={at('arcade.shell.backToGames')} onPress={stepBack} />;
}
