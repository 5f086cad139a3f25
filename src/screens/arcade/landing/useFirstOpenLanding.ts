import { useEffect, useEffectEvent, useState } from 'react';

import { whenAdjustAttributionArrives } from '@/data/attribution/adjustAttribution';
import type { AttributionRecord } from '@/data/attribution/attributionRecord';
import { brandFeatures } from '@/data/build/brands';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { pinLandingArcadeGame } from '@/data/games/arcadeGameByKey';
import { landingCoverUrl } from '@/data/games/catalogClient';
import { themeOf } from '@/data/games/gameThemes';
import { landingOnlyGames, liveFeedFresh } from '@/data/games/liveGames';
import { endFirstOpen, isFirstOpen, isUndecided, noteChoice } from '@/data/landing/firstOpen';
import {
  endLandingLink,
  LANDING_BUDGET_MS,
  logLandingMark,
  useLandingDeepLink,
} from '@/data/landing/landingLinks';
import {
  coverHintOfAttr,
  resolveArcadeLanding,
  resolveLandingParam,
  type LandingMatch,
} from '@/data/landing/landingMatch';
import { markLandingOpen } from '@/data/landing/landingOpen';
import { landingRouteMiss } from '@/data/landing/landingSession';
import { KV_KEYS, kvSet } from '@/data/storage/kv';
import { warmPicture } from '@/ui/covers/warmPictures';

import { noteLandingRoute, prefetchLanding, trackLandingOpen } from './landingGame';

type Games = readonly ArcadeGame[];

/** What has become known about why the app was installed. */
type LandingSignals = {
  slug: string | null;
  attribution: AttributionRecord | null;
  budgetExpired: boolean;
};

type FirstOpenLanding = {
  games: Games;
  /** The player has not gone anywhere yet. */
  atStart: boolean;
  onOpen: (game: ArcadeGame) => void;
};

/** Takes a new player straight to the game that a link or an ad promised. */
export function useFirstOpenLanding({ games, atStart, onOpen }: FirstOpenLanding): void {
  const link = useLandingDeepLink();
  const slug = link?.entry === 'first-open' ? link.slug : null;
  const [attribution, setAttribution] = useState<AttributionRecord | null>(null);
  const [budgetExpired, setBudgetExpired] = useState(false);

  useEffect(() => {
    if (!isFirstOpen()) return;
    const callOff = whenAdjustAttributionArrives(setAttribution);
    const budget = setTimeout(() => setBudgetExpired(true), LANDING_BUDGET_MS);
    return () => {
      callOff();
      clearTimeout(budget);
    };
  }, []);

  useEffect(() => {
    if (slug) void warmPicture(landingCoverUrl(slug));
  }, [slug]);

  const openLanding = useEffectEvent((match: LandingMatch) => {
    const { game, key, field } = match;
    if (!games.includes(game)) pinLandingArcadeGame(game);
    noteLandingRoute(game, field);
    trackLandingOpen(match, field);
    followTheme(game);
    markLandingOpen(game.key, coverHintOfAttr(attribution) ?? (slug && key));
    prefetchLanding(game);
    logLandingMark('route', `entry=first-open key=${game.key}`);
    onOpen(game);
  });

  useEffect(() => {
    if (!isUndecided()) return;
    const campaign = isFirstOpen() ? attribution : null;
    const signals = { slug, attribution: campaign, budgetExpired };
    const match = atStart ? findLanding(signals, games) : null;
    if (budgetExpired || match !== 'wait') endFirstOpen();
    if (match === 'wait') return;
    // The ad's link may still come.
    if (atStart && !slug && !match) return;
    noteChoice();
    if (slug) endLandingLink();
    if (match) openLanding(match);
    else if (slug) landingRouteMiss();
  }, [slug, attribution, budgetExpired, games, atStart]);
}

/** From now on "For you" begins with the line of games that brought the player. */
function followTheme(game: ArcadeGame): void {
  const theme = brandFeatures.arcadeThemeRanking ? themeOf(game) : null;
  if (theme) kvSet(KV_KEYS.arcadeLandingTheme, theme);
}

/** The game to open, or none; "wait" while more may become known. */
function findLanding(
  { slug, attribution, budgetExpired }: LandingSignals,
  games: Games,
): LandingMatch | null | 'wait' {
  const isEmpty = games.length === 0 || (!slug && !attribution);
  if (isEmpty && !budgetExpired) return 'wait';
  const hidden = landingOnlyGames();
  const bySlug = slug
    ? (resolveLandingParam(slug, games) ?? resolveLandingParam(slug, hidden))
    : null;
  if (slug && !bySlug && !budgetExpired && !liveFeedFresh()) return 'wait';
  const match =
    bySlug ?? resolveArcadeLanding(attribution, games) ?? resolveArcadeLanding(attribution, hidden);
  // On a slow line, the list that knows the link's game takes longer than the first moments.
  return match ?? (slug && !liveFeedFresh() ? 'wait' : null);
}
