/*
 * Answers the home screen's questions about games: which ones a chip lists, what an empty list
 * says, and which rating and ribbon a card carries. The answers come from the arguments and
 * constant tables, so nothing has to be set up or called in order. The chip keys form the type
 * that the list and the empty text switch on, and one test of a game's category serves both a chip
 * and a ribbon.
 */
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { rankByTheme } from '@/data/games/gameThemes';
import type { LikedMirror } from '@/data/likes/likedMirror';
import type { ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import type { ArcadeIconName } from '@/ui/icons/ArcadeIcon';
import type { RibbonColor } from '@/ui/theme/nightColors';

import { favoriteGames } from '../gameLists';

/** What home lists under each chip, and what it says about a game. */
export const HOME_CHIPS = [
  { key: 'forYou', labelKey: 'arcade.feed.tabForYou' },
  { key: 'new', labelKey: 'arcade.home.chipNew' },
  { key: 'duo', labelKey: 'arcade.home.chipDuo' },
  { key: 'fav', labelKey: 'arcade.home.chipFavorites' },
] as const;

/**
 * Derived from the list above, so a chip added there also needs a case in gamesUnderChip.
 */
export type HomeChip = (typeof HOME_CHIPS)[number]['key'];

type Games = readonly ArcadeGame[];

/**
 * Looks for these pieces anywhere in the category and ignores case: "Board · Cards" passes, "Card"
 * alone does not.
 */
export const isForTwo = ({ category }: ArcadeGame): boolean =>
  /versus|strategy|cards/i.test(category);

/** The catalog has the newest games first. */
export function gamesUnderChip(
  chip: HomeChip,
  games: Games,
  landingTheme: string | null,
  liked: LikedMirror,
): Games {
  switch (chip) {
    case 'forYou':
      return rankByTheme(games, landingTheme);
    case 'new':
      // The catalog's own array, neither sorted nor copied.
      return games;
    case 'duo':
      return games.filter(isForTwo);
    case 'fav':
      return favoriteGames(games, liked);
  }
}

export const homeEmptyState = (
  chip: HomeChip,
  label: string,
): { key: ArcadeTextKey; vars?: { chip: string } } =>
  chip === 'fav'
    ? { key: 'arcade.home.emptyFavorites' }
    : { key: 'arcade.home.emptyCategory', vars: { chip: label } };

// --- ratings

const RATED_KEYS = {
  '4.5': ['lantern', 'lab', 'maze', 'paddle'],
  '4.7': ['stack', 'comet', 'moon', 'duel', 'hop', 'tower'],
  '4.8': ['serpent', 'crown', 'run', 'pins', 'gold'],
  '4.9': ['king', 'escape', 'vault', 'castle'],
};

/**
 * Turns the table around, from stars with keys to a key with its stars: "comet" gives "4.7". A key
 * listed under two ratings would keep the later one.
 */
const RATINGS = new Map(
  Object.entries(RATED_KEYS).flatMap(([stars, keys]) => keys.map((key) => [key, stars])),
);

/** The editors' rating. They have rated the games that an app may ship with, not those of the feed. */
export const starOf = ({ key }: ArcadeGame): string => RATINGS.get(key) ?? '4.6';

// --- badges

export const isInternalStage = ({ stage }: ArcadeGame): boolean => stage === 'internal';

type HomeBadge = { icon?: ArcadeIconName; labelKey: ArcadeTextKey; color: RibbonColor };

/**
 * The index is the position in the grid, counted from 0, so the order of the entries matters.
 */
const BADGE_BY_POSITION: readonly HomeBadge[] = [
  { icon: 'trophy', labelKey: 'arcade.home.weekBest', color: 'gold' },
  { labelKey: 'arcade.home.badgeNew', color: 'green' },
  { icon: 'flame', labelKey: 'arcade.home.badgeHot', color: 'magenta' },
];

/** The ribbon of the card at this position of the grid. */
export function homeBadge(game: ArcadeGame, position: number): HomeBadge | null {
  if (isInternalStage(game)) return { labelKey: 'arcade.home.badgeInternal', color: 'orange' };
  // Position 3 is the fourth card. If its game isn't for two, the table below has no entry 3
  // either and the card gets no ribbon.
  if (position === 3 && isForTwo(game)) {
    return { labelKey: 'arcade.home.badgeDuo', color: 'violet' };
  }
  return BADGE_BY_POSITION[position] ?? null;
}
