import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Image } from 'react-native';

import {
  peekAdjustDeferredDeeplinkRaw,
  whenAdjustAttributionArrives,
} from '@/data/attribution/adjustAttribution';
import type { AttributionRecord } from '@/data/attribution/attributionRecord';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { pinLandingArcadeGame } from '@/data/games/arcadeGameByKey';
import { landingCoverUrl } from '@/data/games/catalogClient';
import { landingOnlyGames, liveFeedFresh } from '@/data/games/liveGames';
import {
  claimInitialLandingUrl,
  LANDING_BUDGET_MS,
  landingParamFromUrl,
  logLandingMark,
} from '@/data/landing/landingLinks';
import {
  coverHintOfAttr,
  resolveArcadeLanding,
  resolveLandingParam,
  type LandingMatch,
} from '@/data/landing/landingMatch';
import { markLandingOpen } from '@/data/landing/landingOpen';
import { landingBegin, landingRouteMiss } from '@/data/landing/landingSession';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';
import { launchAddress } from '@/platform/links';

import { noteLandingRoute, prefetchLanding, trackLandingOpen } from './landingGame';

type Games = readonly ArcadeGame[];

/** What has become known about why the app was installed. */
type LandingSignals = {
  slug: string | null;
  attribution: AttributionRecord | null;
  budgetExpired: boolean;
};

const NO_SIGNALS: LandingSignals = { slug: null, attribution: null, budgetExpired: false };

const prefetchPicture = (address: string): void => void Image.prefetch(address).catch(() => {});

type FirstOpenLanding = {
  games: Games;
  /** The game that brought the player is about to open. */
  onLanding: (game: ArcadeGame) => void;
};

/** On the first open of an install, takes the player straight to the game that a link or an ad promised. */
export function useFirstOpenLanding({ games, onLanding }: FirstOpenLanding): void {
  const [isFirstOpen] = useState(() => kvGet(KV_KEYS.arcadeLandingDone) !== '1');
  const isPending = useRef(isFirstOpen);
  const signals = useLandingSignals(isFirstOpen);

  const openLanding = useEffectEvent((match: LandingMatch) => {
    const { game, key, field } = match;
    if (!games.includes(game)) pinLandingArcadeGame(game);
    noteLandingRoute(game, field);
    prefetchLanding(game);
    trackLandingOpen(match, field);
    markLandingOpen(game.key, coverHintOfAttr(signals.attribution) ?? (signals.slug && key));
    logLandingMark('route', `entry=first-open key=${game.key}`);
    onLanding(game);
  });

  useEffect(() => {
    if (!isPending.current) return;
    const match = findLanding(signals, games);
    if (match === 'wait') return;
    isPending.current = false;
    kvSet(KV_KEYS.arcadeLandingDone, '1');
    if (match) openLanding(match);
    else if (signals.slug) landingRouteMiss();
  }, [signals, games]);
}

/** The game to open, or none; "wait" while time is left and more may become known. */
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
  return (
    bySlug ?? resolveArcadeLanding(attribution, games) ?? resolveArcadeLanding(attribution, hidden)
  );
}

function useLandingSignals(isFirstOpen: boolean): LandingSignals {
  const [signals, setSignals] = useState(NO_SIGNALS);
  useEffect(() => {
    if (!isFirstOpen) return;
    let isShown = true;
    const learn = (news: Partial<LandingSignals>) => setSignals((known) => ({ ...known, ...news }));
    const takeLaunch = (address: string | null) => {
      // Whoever shows the arcade now may take the address instead.
      if (!isShown) return;
      const slug = launchSlug(address);
      if (!slug) return;
      logLandingMark('link', `entry=first-open slug=${slug}`);
      landingBegin(slug, 'cold_first');
      prefetchPicture(landingCoverUrl(slug));
      learn({ slug });
    };
    // Asked without a detour: the screen around this one asks right after, and the first answer wins.
    launchAddress().then(takeLaunch, () => takeLaunch(null));
    const callOff = whenAdjustAttributionArrives((attribution) => learn({ attribution }));
    const budget = setTimeout(() => learn({ budgetExpired: true }), LANDING_BUDGET_MS);
    return () => {
      isShown = false;
      callOff();
      clearTimeout(budget);
    };
  }, [isFirstOpen]);
  return signals;
}

function launchSlug(address: string | null): string | null {
  const slug = landingParamFromUrl(address);
  if (slug && claimInitialLandingUrl()) return slug;
  return landingParamFromUrl(peekAdjustDeferredDeeplinkRaw());
}
