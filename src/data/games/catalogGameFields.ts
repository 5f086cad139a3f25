/*
 * Derives the parts of a game that don't depend on its title or texts from a row of the list,
 * replacing unusable values with a fallback or undefined.
 */
import { isPageAddress } from '@/data/build/env';

import type { ArcadeGame } from './arcadeGame';
import { landingKeysOf, playSlugOfPlayUrl, trimmedText } from './catalogRows';
import type { LiveFeedRow } from './liveFeedRow';

/** "neon-serpent" as a title, for a row that brings none. */
export const titleOfKey = (key: string): string =>
  key
    .split(/[-_.]/)
    .filter((word) => word !== '')
    .map((word) => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' ');

type FeedGameFields = Pick<
  ArcadeGame,
  | 'templateKey'
  | 'coverA'
  | 'coverB'
  | 'artifactId'
  | 'playSlug'
  | 'playUrl'
  | 'coverUrl'
  | 'listedAtMs'
  | 'landingKeys'
>;

/** The fields that every game of the catalog gets in the same way. */
export function feedGameFields(templateKey: string, row: LiveFeedRow): FeedGameFields {
  const { playUrl, listedAtMs } = row;
  const coverUrl = trimmedText(row.coverUrl);
  return {
    templateKey,
    coverA: '#1a1d2e',
    coverB: '#0b0d16',
    artifactId: '',
    playSlug: (typeof playUrl === 'string' && playSlugOfPlayUrl(playUrl)) || templateKey,
    playUrl: isPageAddress(playUrl) ? playUrl : undefined,
    coverUrl: isPageAddress(coverUrl) ? coverUrl : undefined,
    listedAtMs:
      typeof listedAtMs === 'number' && Number.isFinite(listedAtMs) ? listedAtMs : undefined,
    landingKeys: landingKeysOf(row.landingKeys, templateKey),
  };
}
