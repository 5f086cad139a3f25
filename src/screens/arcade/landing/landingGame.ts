import type { ArcadeGame } from '@/data/games/arcadeGame';
import { prefetchLandingGame } from '@/data/games/gamePreload';
import type { LandingMatch } from '@/data/landing/landingMatch';
import {
  landingPrefetchEnd,
  landingPrefetchStart,
  landingRouted,
} from '@/data/landing/landingSession';
import { track } from '@/data/telemetry/telemetry';

import { gameHostUrl } from '../game/page/pageAddress';

/** How a landing came to its game: by the launch or a later link, or by the campaign's words. */
type LandingField = LandingMatch['field'] | 'param_reopen' | 'param_resume';

const slugOf = ({ playSlug, key }: ArcadeGame): string => playSlug || key;

export const noteLandingRoute = (game: ArcadeGame, field: LandingField): void =>
  landingRouted(slugOf(game), game.key, field);

export function trackLandingOpen({ game, key }: LandingMatch, field: LandingField): void {
  track('arcade_landing_open', { slug: slugOf(game), field, key });
}

/** Loads what the game's page will need. Its landing is marked by now: that is part of the address. */
export function prefetchLanding(game: ArcadeGame): void {
  const { key } = game;
  const url = gameHostUrl(game);
  if (url === null) return;
  landingPrefetchStart(key);
  void prefetchLandingGame({ key, url }, (report) => landingPrefetchEnd(key, report));
}
