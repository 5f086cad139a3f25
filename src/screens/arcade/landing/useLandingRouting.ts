/*
 * Turns a waiting landing link into an opened game. The first effect looks up the link's slug
 * whenever the link or the game list changes, and ends the link once there is a match or a fresh
 * feed proves that there is none. The second gives the link up as soon as some game is being
 * played. Both work through effect events, which read the current props without making the effects
 * run again.
 */
import { useEffect, useEffectEvent } from 'react';

import type { ArcadeGame } from '@/data/games/arcadeGame';
import { pinLandingArcadeGame } from '@/data/games/arcadeGameByKey';
import { landingOnlyGames, liveFeedFresh } from '@/data/games/liveGames';
import {
  endLandingLink,
  logLandingMark,
  useLandingDeepLink,
  type LandingLink,
} from '@/data/landing/landingLinks';
import { resolveLandingParam, type LandingMatch } from '@/data/landing/landingMatch';
import { markLandingOpen } from '@/data/landing/landingOpen';
import { landingAlreadyPlaying, landingRouteMiss } from '@/data/landing/landingSession';
import { gameHostInjection } from '@/screens/arcade/game/hostInjection';
import { reuseAllowed, slotPrewarm } from '@/screens/arcade/game/page/slotState';
import { gameHostUrl } from '@/screens/arcade/game/page/pageAddress';

import { isPlaying, type RootState } from '../rootState';
import { noteLandingRoute, prefetchLanding, trackLandingOpen } from './landingGame';

type LandingRouting = {
  games: readonly ArcadeGame[];
  state: RootState;
  /** Also called for the game that is being played: the player wants to see it. */
  onOpen: (game: ArcadeGame) => void;
};

/** Opens the game that a landing link names, as soon as the game is known. */
export function useLandingRouting({ games, state, onOpen }: LandingRouting): void {
  const link = useLandingDeepLink();

  const route = useEffectEvent(({ slug, entry }: LandingLink, match: LandingMatch | null) => {
    if (!match) {
      logLandingMark('miss', `entry=${entry} slug=${slug}`);
      landingRouteMiss();
      return;
    }
    const { game } = match;
    // First opens are turned away in the effect below, so whatever is not a resume counts as a
    // reopen.
    const field = entry === 'resume' ? 'param_resume' : 'param_reopen';
    const mark = `entry=${entry} key=${game.key}`;
    trackLandingOpen(match, field);
    noteLandingRoute(game, field);
    // A game already on screen needs no prefetch or prewarmed page, but onOpen still runs for it.
    if (isPlaying(state, game.key)) {
      logLandingMark('route', `${mark} same=1`);
      landingAlreadyPlaying();
    } else {
      markLandingOpen(game.key, slug);
      prefetchLanding(game);
      logLandingMark('route', `${mark} from=${state.view}:${state.playing?.key ?? '-'}`);
      prewarmPage(game);
    }
    onOpen(game);
  });

  useEffect(() => {
    // The first open has more to go by than the link.
    if (!link || link.entry === 'first-open' || games.length === 0) return;
    const match = findGame(link.slug, games);
    // Without a match and with a stale feed the link stays, and the next change of games tries
    // again.
    if (!match && !liveFeedFresh()) return;
    // The link ends before route runs, because onOpen may set a playing game, and the effect below
    // would count a link still held then as a miss.
    endLandingLink();
    route(link, match);
  }, [link, games]);

  const dropWaiting = useEffectEvent(() => {
    if (!link) return;
    endLandingLink();
    landingRouteMiss();
  });
  const playingKey = state.playing?.key;
  useEffect(() => {
    // A game that the player has chosen since goes before a link that still waits for its own.
    if (playingKey) dropWaiting();
  }, [playingKey]);
}

function prewarmPage(game: ArcadeGame): void {
  const address = reuseAllowed(game.key) ? gameHostUrl(game) : null;
  if (address) slotPrewarm(game.key, address, gameHostInjection(game.key));
}

/**
 * The visible list goes first; only a match among the landing-only games is pinned.
 */
function findGame(slug: string, games: readonly ArcadeGame[]): LandingMatch | null {
  const listed = resolveLandingParam(slug, games);
  if (listed) return listed;
  const hidden = resolveLandingParam(slug, landingOnlyGames());
  if (hidden) pinLandingArcadeGame(hidden.game);
  return hidden;
}
