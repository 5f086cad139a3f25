import type { ArcadeGame } from '@/data/games/arcadeGame';
import type { LikeFailureReason } from '@/data/likes/showcaseLikes';
import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { ARCADE_POSTER_RATIO } from '@/ui/theme/arcadeConstants';

import { isForTwo } from '../home/homeGames';

/** What the detail page says about a game, and what it puts beside it. */
export const POSTER_ASPECT = ARCADE_POSTER_RATIO;
const ALSO_PLAY_MAX = 3;

export const heroHeightFor = (width: number): number => Math.round(width / POSTER_ASPECT);

export const detailLikeSlugOf = ({ templateKey }: ArcadeGame): string => templateKey;

export function detailChips(game: ArcadeGame): string[] {
  const chips = [
    game.category,
    at(isForTwo(game) ? 'arcade.detail.tagDuo' : 'arcade.detail.tagSolo'),
    at('arcade.detail.tagInstant'),
  ];
  return game.playSlug ? [...chips, at('arcade.detail.tagLeaderboard')] : chips;
}

/** Other games to play next, those of the same category first. */
export function alsoPlayGames(game: ArcadeGame, games: readonly ArcadeGame[]): ArcadeGame[] {
  const others = games.filter(({ key }) => key !== game.key);
  const isAlike = ({ category }: ArcadeGame) => category === game.category;
  return [...others.filter(isAlike), ...others.filter((other) => !isAlike(other))].slice(
    0,
    ALSO_PLAY_MAX,
  );
}

const FAV_ERROR_KEYS: Record<LikeFailureReason, ArcadeTextKey> = {
  unsupported: 'arcade.detail.favErrUnsupported',
  offline: 'arcade.detail.favErrOffline',
  unavailable: 'arcade.detail.favErrUnavailable',
};

export const favErrorText = (reason: LikeFailureReason): string => at(FAV_ERROR_KEYS[reason]);
