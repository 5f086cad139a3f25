import type { ArcadeGame } from './arcadeGame';
import type { LiveFeedRow } from './liveFeedRow';
import { toLiveArcadeGame } from './liveGameRecords';

/** For tests: the game that a row of the catalog becomes. */
export function fakeGame(slug: string, row: LiveFeedRow = {}): ArcadeGame {
  const game = toLiveArcadeGame({ title: slug, ...row, slug }, 'en');
  if (!game) throw new Error(`${slug} is no game`);
  return game;
}
