import { useEffect, useSyncExternalStore } from 'react';

import { ageMs, clock } from '@/data/clock';
import { isRecord } from '@/data/http/jsonFields';
import { currentLocale, subscribeLocale } from '@/data/locale/locale';
import { isBootstrappingSession } from '@/data/session/sessionStore';
import { signalNetworkRecovered } from '@/data/signals/networkRecovery';
import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';
import { subscribeAppState } from '@/platform/appState';

import type { ArcadeGame } from './arcadeGame';
import { currentGamehubFeedToken, fetchGamehubFeed } from './catalogClient';
import { projectFeedRows } from './catalogRows';
import {
  hiddenLiveGamesFromFeed,
  liveGamesFromFeed,
  liveGamesFromFeedUncurated,
} from './liveGameRecords';
import type { LiveFeedRow } from './liveFeedRow';
import SHIPPED_FEED from './showcaseFeed.json';

/**
 * The arcade's current games: those of the last good fetch, at first the stored or the shipped ones.
 * Nothing polls; whoever shows the list asks for a revalidation.
 */
export const LIVE_FEED_TTL_MS = 60_000;

type Games = readonly ArcadeGame[];
type LiveFeed = { rows: readonly LiveFeedRow[]; viewerInternal: boolean };
type LiveFeedCache = LiveFeed & { fetchedAt: number; token: string };

// --- the catalog

/** Rejects an empty list too: a gateway that has lost its games must not take them from the player. */
export async function fetchLiveFeed(): Promise<LiveFeed> {
  const feed = await fetchGamehubFeed();
  const rows = projectFeedRows(feed.rows);
  if (rows.length === 0) throw new Error('gamehub feed: no game in it');
  return { rows, viewerInternal: feed.viewerInternal };
}

export const fetchLiveFeedRows = async (): Promise<readonly LiveFeedRow[]> =>
  (await fetchLiveFeed()).rows;

export const fetchLiveArcadeGames = async (): Promise<Games> =>
  liveGamesFromFeed(await fetchLiveFeedRows(), currentLocale());

// --- the list at start

/** Rows that were not fetched in this run are stale from the start. */
const cacheOf = (rows: readonly LiveFeedRow[], viewerInternal: boolean): LiveFeedCache => ({
  rows,
  viewerInternal,
  fetchedAt: 0,
  token: '',
});

const shippedCache = (): LiveFeedCache => cacheOf(SHIPPED_FEED.plays, false);

/** The stored list counts only when it holds a game that can be shown. */
function cacheAtStart(): LiveFeedCache {
  const stored = kvGetJson(KV_KEYS.arcadeFeedRows);
  if (!isRecord(stored) || !Array.isArray(stored.rows)) return shippedCache();
  const rows = stored.rows.filter(isRecord);
  return snapshotOf(rows).games.length > 0
    ? cacheOf(rows, stored.viewerInternal === true)
    : shippedCache();
}

let cache: LiveFeedCache | null = null;
const heldFeed = (): LiveFeedCache => (cache ??= cacheAtStart());

// --- the games

type Snapshot = {
  rows: readonly LiveFeedRow[];
  locale: string;
  /** Those that are listed. */
  games: Games;
  /** The hidden ones too: landing links lead to them. */
  byKey: ReadonlyMap<string, ArcadeGame>;
};

let snapshot: Snapshot | null = null;

/** List and registry are made together, and anew only when the catalog or the language has changed. */
function snapshotOf(rows: readonly LiveFeedRow[]): Snapshot {
  const locale = currentLocale();
  if (snapshot?.rows === rows && snapshot.locale === locale) return snapshot;
  const games = liveGamesFromFeed(rows, locale);
  const all = [...games, ...hiddenLiveGamesFromFeed(rows, locale)];
  snapshot = { rows, locale, games, byKey: new Map(all.map((game) => [game.key, game])) };
  return snapshot;
}

export const currentLiveArcadeGames = (): Games => snapshotOf(heldFeed().rows).games;

export const liveGameByKey = (key: string): ArcadeGame | undefined =>
  snapshotOf(heldFeed().rows).byKey.get(key);

export const currentViewerInternal = (): boolean => heldFeed().viewerInternal;

// --- revalidation

type Result = Promise<Games | null>;

let flight: { token: string; result: Result } | null = null;
let followUp: Result | null = null;
/** Whether the last fetch that has ended gave no list. */
let hasFailed = false;
const flightChange = createSignal();
const feedChange = createSignal();

export const subscribeLiveArcadeGames = feedChange.subscribe;

/** Whether the list was fetched within the last minute, for whoever is signed in now. */
export const liveFeedFresh = (): boolean =>
  ageMs(heldFeed().fetchedAt) <= LIVE_FEED_TTL_MS && heldFeed().token === currentGamehubFeedToken();

async function fetchIntoCache(token: string): Result {
  try {
    const feed = await fetchLiveFeed();
    cache = { ...feed, fetchedAt: clock.now(), token };
    hasFailed = false;
    kvSetJson(KV_KEYS.arcadeFeedRows, feed);
    feedChange.emit();
    signalNetworkRecovered();
    return currentLiveArcadeGames();
  } catch {
    hasFailed = true;
    return null;
  }
}

function startFetch(token: string): Result {
  const result = fetchIntoCache(token).finally(() => {
    if (flight?.result === result) flight = null;
    flightChange.emit();
  });
  flight = { token, result };
  flightChange.emit();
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

/** Every game that only landing links reach; the catalog's word counts before the shipped one. */
export function landingOnlyGames(): ArcadeGame[] {
  const locale = currentLocale();
  const games = [
    ...bakedLandingGames(),
    ...hiddenLiveGamesFromFeed(SHIPPED_FEED.plays, locale),
    ...hiddenLiveGamesFromFeed(heldFeed().rows, locale),
  ];
  return [...new Map(games.map((game) => [game.templateKey, game])).values()];
}

// --- screens

function subscribeGames(listener: () => void): () => void {
  const unsubscribes = [subscribeLiveArcadeGames(listener), subscribeLocale(listener)];
  return () => unsubscribes.forEach((unsubscribe) => unsubscribe());
}

export function useLiveArcadeGames(): Games {
  useEffect(() => {
    // The start asks by itself, once it knows who is signed in.
    if (!isBootstrappingSession()) revalidateLiveArcadeGamesIfStale();
    return subscribeAppState((state) => {
      if (state === 'active') revalidateLiveArcadeGamesIfStale();
    });
  }, []);
  return useSyncExternalStore(subscribeGames, currentLiveArcadeGames);
}

type Arrival = 'first try' | 'failed' | 'next try';

const arrivalNow = (): Arrival => {
  if (!hasFailed) return 'first try';
  return flight ? 'next try' : 'failed';
};

/** How the list is coming along, for a screen that has no games to show yet. */
export const useGamesArrival = (): Arrival =>
  useSyncExternalStore(flightChange.subscribe, arrivalNow);

/** The live list, else the given games. */
export function useArcadeCatalogWithLive(fallback: Games): Games {
  const live = useLiveArcadeGames();
  return live.length > 0 ? live : fallback;
}
