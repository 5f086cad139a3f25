import { useEffect, useMemo, useSyncExternalStore } from 'react';

import { clock } from '@/data/clock';
import { isRecord } from '@/data/http/jsonFields';
import { currentLocale, useLocale } from '@/data/locale/locale';
import { isBootstrappingSession } from '@/data/session/sessionStore';
import { signalNetworkRecovered } from '@/data/signals/networkRecovery';
import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';
import { subscribeAppState } from '@/platform/appState';

import { registerRuntimeArcadeGames, type ArcadeGame } from './arcadeGame';
import { currentGamehubFeedToken, fetchGamehubFeed } from './feedClient';
import { projectFeedRows, type LiveFeedRow } from './feedRows';
import { SHIPPED_FEED } from './feedSnapshot';
import {
  hiddenLiveGamesFromFeed,
  liveGamesFromFeed,
  liveGamesFromFeedUncurated,
} from './liveGameRecords';

/**
 * The arcade's current games: those of the last good fetch, at first the stored or the shipped ones.
 * Nothing polls; whoever shows the list asks for a revalidation.
 */
export const LIVE_FEED_TTL_MS = 60_000;

type Games = readonly ArcadeGame[];
type LiveFeed = { rows: readonly LiveFeedRow[]; viewerInternal: boolean };
type LiveFeedCache = LiveFeed & { fetchedAt: number; token: string };

const NO_GAMES: Games = [];
const NO_ROWS: readonly LiveFeedRow[] = [];

// --- the feed

export async function fetchLiveFeed(): Promise<LiveFeed> {
  const { rows, viewerInternal } = await fetchGamehubFeed();
  return { rows: projectFeedRows(rows), viewerInternal };
}

export const fetchLiveFeedRows = async (): Promise<readonly LiveFeedRow[]> =>
  (await fetchLiveFeed()).rows;

export const fetchLiveArcadeGames = async (): Promise<Games> =>
  liveGamesFromFeed(await fetchLiveFeedRows(), currentLocale());

// --- the list at start

/** Rows that were not fetched in this run are stale from the start. */
function cacheOf(rows: readonly LiveFeedRow[], viewerInternal: boolean): LiveFeedCache | null {
  if (liveGamesFromFeed(rows, currentLocale()).length === 0) return null;
  return { rows, viewerInternal, fetchedAt: 0, token: '' };
}

function storedCache(): LiveFeedCache | null {
  const stored = kvGetJson(KV_KEYS.arcadeFeedRows);
  if (!isRecord(stored) || !Array.isArray(stored.rows)) return null;
  return cacheOf(stored.rows.filter(isRecord), stored.viewerInternal === true);
}

const shippedCache = (): LiveFeedCache | null => cacheOf(SHIPPED_FEED.plays, false);

/** Lets every game of the rows be found by its key, the hidden ones too; gives the visible ones. */
function registerGames(rows: readonly LiveFeedRow[], locale: string): Games {
  const games = liveGamesFromFeed(rows, locale);
  registerRuntimeArcadeGames([...games, ...hiddenLiveGamesFromFeed(rows, locale)]);
  return games;
}

let cache = storedCache() ?? shippedCache();
// Before the first screen: it may ask for a game by its key at once.
if (cache) registerGames(cache.rows, currentLocale());

const cachedRows = (): readonly LiveFeedRow[] => cache?.rows ?? NO_ROWS;

export const currentLiveArcadeGames = (): Games => liveGamesFromFeed(cachedRows(), currentLocale());

export const currentViewerInternal = (): boolean => cache?.viewerInternal ?? false;

// --- revalidation

type Result = Promise<Games | null>;

let flight: { token: string; result: Result } | null = null;
let followUp: Result | null = null;
const feedChange = createSignal();

export const subscribeLiveArcadeGames = feedChange.subscribe;

/** Whether the list was fetched within the last minute, for whoever is signed in now. */
export const liveFeedFresh = (): boolean =>
  cache !== null &&
  clock.now() - cache.fetchedAt <= LIVE_FEED_TTL_MS &&
  cache.token === currentGamehubFeedToken();

async function fetchIntoCache(token: string): Result {
  try {
    const feed = await fetchLiveFeed();
    cache = { ...feed, fetchedAt: clock.now(), token };
    kvSetJson(KV_KEYS.arcadeFeedRows, feed);
    const games = registerGames(feed.rows, currentLocale());
    feedChange.emit();
    signalNetworkRecovered();
    return games;
  } catch {
    return null;
  }
}

function startFetch(token: string): Result {
  const result = fetchIntoCache(token).finally(() => {
    if (flight?.result === result) flight = null;
  });
  flight = { token, result };
  return result;
}

/** One more look after the running fetch. It asks again who is signed in, since that may have changed. */
function followRunningFetch(running: Result): Result {
  if (followUp) return followUp;
  const next = running.then(() => {
    if (followUp === next) followUp = null;
    return liveFeedFresh() ? currentLiveArcadeGames() : revalidateLiveArcadeGames();
  });
  followUp = next;
  return next;
}

/** Fetches even when the list is fresh; null when that failed. */
export function revalidateLiveArcadeGames(): Result {
  const token = currentGamehubFeedToken();
  if (!flight) return startFetch(token);
  return flight.token === token ? flight.result : followRunningFetch(flight.result);
}

export function revalidateLiveArcadeGamesIfStale(): void {
  if (!liveFeedFresh()) void revalidateLiveArcadeGames();
}

/** Back to the shipped list. A running fetch still lands. */
export function __resetLiveArcadeCache(): void {
  cache = shippedCache();
  flight = null;
  followUp = null;
  registerGames(cachedRows(), currentLocale());
}

// --- games for landing links

let bakedGames: Games | null = null;

/** The shipped games for landing links, in the language of the first call. */
export function bakedLandingGames(): Games {
  const { landing } = SHIPPED_FEED;
  const locale = currentLocale();
  bakedGames ??= [
    ...liveGamesFromFeedUncurated(landing, locale),
    ...hiddenLiveGamesFromFeed(landing, locale),
  ];
  return bakedGames;
}

/** Every game that only landing links reach; the feed's word counts before the shipped one. */
export function landingOnlyGames(): ArcadeGame[] {
  const locale = currentLocale();
  const games = [
    ...bakedLandingGames(),
    ...hiddenLiveGamesFromFeed(SHIPPED_FEED.plays, locale),
    ...hiddenLiveGamesFromFeed(cachedRows(), locale),
  ];
  return [...new Map(games.map((game) => [game.templateKey, game])).values()];
}

// --- screens

export function useLiveArcadeGames(): Games {
  const rows = useSyncExternalStore(subscribeLiveArcadeGames, cachedRows);
  const locale = useLocale();
  useEffect(() => {
    // The start asks by itself, once it knows who is signed in.
    if (!isBootstrappingSession()) revalidateLiveArcadeGamesIfStale();
    return subscribeAppState((state) => {
      if (state === 'active') revalidateLiveArcadeGamesIfStale();
    });
  }, []);
  // Screens also find games by key, so the registry takes the new language along with the list.
  return useMemo(() => (rows.length > 0 ? registerGames(rows, locale) : NO_GAMES), [rows, locale]);
}

/** The live list, else the given games. */
export function useArcadeCatalogWithLive(fallback: Games): Games {
  const live = useLiveArcadeGames();
  return live.length > 0 ? live : fallback;
}
