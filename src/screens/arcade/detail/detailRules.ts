import type { ArcadeGame } from '@/data/games/arcadeGame';
import type { LikeFailureReason } from '@/data/likes/showcaseLikes';
import { at, type ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import { ARCADE_POSTER_RATIO, CONTENT_MAX_WIDTH } from '@/ui/theme/arcadeConstants';

import { isForTwo } from '../home/homeGames';

/** What the detail page says about a game, and what it puts beside it. */
export const POSTER_ASPECT = ARCADE_POSTER_RATIO;
const ALSO_PLAY_MAX = 3;

/** The part of a low window that its cover may take: the name has to be seen, too. */
const HERO_MAX = 0.55;
const BESIDE_MAX_H = 300;

export const heroHeightFor = (width: number, windowHeight = Infinity): number =>
  Math.round(Math.min(width / POSTER_ASPECT, windowHeight * HERO_MAX));

/** In a wide window the whole poster stands beside the facts. */
export function heroFor(window: { width: number; height: number }) {
  if (window.width <= CONTENT_MAX_WIDTH) {
    const height = heroHeightFor(window.width, window.height);
    return {
      isBeside: false,
      top: 0,
      width: window.width,
      height,
      cut: { radius: 0, cutAbove: 0.1 },
    };
  }
  const height = Math.min(BESIDE_MAX_H, Math.round(window.height * HERO_MAX));
  const width = Math.round(height * POSTER_ASPECT);
  const top = Math.round(window.height * 0.05);
  return { isBeside: true, top, width, height, cut: { radius: 20, cutAbove: 0 } };
}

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
