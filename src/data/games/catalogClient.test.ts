/*
 * Drives the request for the game list against a mocked fetch and checks its address, headers,
 * cache mode and failures. The build settings and the token reader are shared module state, so
 * both are reset before each test along with the mock. A test that fetches has to queue its answer
 * first.
 */
import { brandFeatures } from '@/data/build/brands';
import { GENERATED_ENV } from '@/data/build/env';

import { isStoreCatalogBuild } from './catalogFlavour';
import {
  fetchGamehubFeed,
  GAMEHUB_FEED_TIMEOUT_MS,
  gamehubFeedUrl,
  installGamehubFeedSession,
} from './catalogClient';

const request = jest.spyOn(globalThis, 'fetch');
const answer = (body: unknown, status = 200) =>
  request.mockResolvedValueOnce(new Response(JSON.stringify(body), { status }));

beforeEach(() => {
  request.mockReset();
  // The origin ends in a slash, which the address builder strips; otherwise the expected addresses
  // would hold two in a row.
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test/', tfInternal: '1' });
  installGamehubFeedSession(() => '');
});

afterAll(() => request.mockRestore());

test('a guest of the internal build asks for the beta games, without any session', async () => {
  // Only a literal true marks an internal viewer, so the text 'true' comes out as false.
  answer({ v: 2, games: [], viewerInternal: 'true' });
  await expect(fetchGamehubFeed()).resolves.toEqual({ rows: [], viewerInternal: false });
  const [url, init] = request.mock.calls[0] ?? [];
  expect(url).toBe('https://gw.test/gamehub/feed.json?stage=beta');
  expect(init?.headers).toEqual({ 'X-Talvo-Internal-Build': '1' });
  expect(init?.cache).toBeUndefined();
});

test('who is signed in asks for their own list, and no cache may keep it', async () => {
  installGamehubFeedSession(() => 'tok');
  // The client checks that games is an array but not what it holds, so the null row is passed on.
  answer({ v: 2, games: [null], viewerInternal: true });
  await expect(fetchGamehubFeed()).resolves.toEqual({ rows: [null], viewerInternal: true });
  const [url, init] = request.mock.calls[0] ?? [];
  expect(url).toBe('https://gw.test/gamehub/feed.json?stage=beta&who=me');
  expect(init).toMatchObject({ headers: { Authorization: 'Bearer tok' }, cache: 'no-store' });
});

test('a store build asks for the games of its day', () => {
  // The 20261012 within the tag becomes the day 2026-10-12 in the query.
  Object.assign(GENERATED_ENV, { tfInternal: '', buildTag: 'r7-20261012.3' });
  const stored = '/gamehub/feed.json?stage=store&frozenAt=2026-10-12';
  expect(gamehubFeedUrl()).toBe(`https://gw.test${stored}`);
  expect(gamehubFeedUrl('https://other.test//', 'tok')).toBe(`https://other.test${stored}&who=me`);
  const brand = jest.replaceProperty(brandFeatures, 'arcadeStoreCatalog', false);
  expect(isStoreCatalogBuild()).toBe(false);
  brand.restore();
});

// The first body is well formed: its status alone refuses it, before the body is read.
test.each([
  [{ v: 2, games: [] }, 503, 'gamehub feed HTTP 503'],
  [{ v: '2', games: [] }, 200, 'gamehub feed: unexpected shape'],
  [{ v: 2, games: {} }, 200, 'gamehub feed: unexpected shape'],
  [null, 200, 'gamehub feed: unexpected shape'],
])('%j with status %d is refused', async (body, status, message) => {
  answer(body, status);
  await expect(fetchGamehubFeed()).rejects.toThrow(message);
});

test('a request without an answer is given up', async () => {
  jest.useFakeTimers();
  request.mockImplementationOnce(
    (_url, init) =>
      new Promise((_resolve, reject) =>
        init?.signal?.addEventListener('abort', () => reject(new Error('aborted'))),
      ),
  );
  // The expectation is attached before the clock moves, so the rejection already has a handler
  // when it comes. Awaiting it at this point would hang, because the faked time stands still until
  // it is advanced.
  const given = expect(fetchGamehubFeed()).rejects.toThrow('aborted');
  jest.advanceTimersByTime(GAMEHUB_FEED_TIMEOUT_MS);
  await given;
  jest.useRealTimers();
});
