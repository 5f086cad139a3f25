import { resolveGatewayOrigin } from '@/data/build/env';
import { cancelAfter } from '@/data/http/cancelAfter';
import { fetchWithoutCookies } from '@/data/http/fetchWithoutCookies';
import { isRecord } from '@/data/http/jsonFields';

import { arcadeStage, internalBuildHeaders, storeFrozenAt } from './catalogFlavour';

/** Asks the gateway for the list of games, as the person who is signed in. */
export const GAMEHUB_FEED_PATH = '/gamehub/feed.json';
export const GAMEHUB_FEED_TIMEOUT_MS = 60_000;

let readToken = (): string => '';

/** Tells the catalog who is signed in; the reader gives an empty text for nobody. */
export function installGamehubFeedSession(reader: () => string): void {
  readToken = reader;
}

export const currentGamehubFeedToken = (): string => readToken();

export function gamehubFeedUrl(
  origin = resolveGatewayOrigin(),
  token = currentGamehubFeedToken(),
): string {
  const frozenAt = storeFrozenAt();
  const query = [
    `stage=${arcadeStage()}`,
    ...(frozenAt ? [`frozenAt=${encodeURIComponent(frozenAt)}`] : []),
    ...(token ? ['who=me'] : []),
  ];
  return `${origin.replace(/\/+$/, '')}${GAMEHUB_FEED_PATH}?${query.join('&')}`;
}

export const gamehubFeedHeaders = (token = currentGamehubFeedToken()): Record<string, string> => ({
  ...internalBuildHeaders(),
  ...(token ? { Authorization: `Bearer ${token}` } : null),
});

type GamehubFeed = { rows: unknown[]; viewerInternal: boolean };

/** Rejects on every failure. */
export function fetchGamehubFeed(): Promise<GamehubFeed> {
  const token = currentGamehubFeedToken();
  return cancelAfter(GAMEHUB_FEED_TIMEOUT_MS, async (signal) => {
    const response = await fetchWithoutCookies(gamehubFeedUrl(undefined, token), {
      headers: gamehubFeedHeaders(token),
      signal,
      ...(token ? { cache: 'no-store' } : null),
    });
    if (!response.ok) throw new Error(`gamehub feed HTTP ${response.status}`);
    const body: unknown = await response.json();
    if (!isRecord(body) || body.v !== 2 || !Array.isArray(body.games)) {
      throw new Error('gamehub feed: unexpected shape');
    }
    return { rows: body.games, viewerInternal: body.viewerInternal === true };
  });
}

export const fetchGamehubFeedRows = async (): Promise<unknown[]> => (await fetchGamehubFeed()).rows;

/** The cover of a game that the list may not know yet. */
export const landingCoverUrl = (key: string, origin = resolveGatewayOrigin()): string =>
  `${origin.replace(/\/+$/, '')}/gamehub/thumbs/${encodeURIComponent(key)}.webp`;
