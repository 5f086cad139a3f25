import { PRODUCT_NAME } from '@/data/build/brand.gen';
import { brandFeatures } from '@/data/build/brands';
import { arcadeShareUrl, type ArcadeGame } from '@/data/games/arcadeGame';

/** The game's address, with the score that a friend is challenged to beat. */
export function shareLink(game: ArcadeGame, score?: number): string {
  const link = arcadeShareUrl(game);
  if (score === undefined) return link;
  // Adding zero turns -0 into 0.
  return `${link}${link.includes('?') ? '&' : '?'}c=${Math.trunc(score) + 0}`;
}

/** What stands on the screen in place of the link. */
export const shareLinkText = (link: string): string =>
  brandFeatures.arcadeShareHideDomain ? PRODUCT_NAME : link.replace(/^https?:\/\//, '');
