/*
 * Checks the game list as a screen sees it, with live games from a mocked fetch and findings from
 * the real reach table. A finding recorded through recordProbe makes the hook filter its list
 * again, while a language change gives the games new titles. Time is faked, so a finding can age
 * past its limit within a test. What is known about a page outlasts the single test here, as only
 * the cache of live games is reset.
 */
import { act, renderHook } from '@testing-library/react-native';

import { GENERATED_ENV } from '@/data/build/env';
import { setLocale } from '@/data/locale/locale';
import { setFakeAppState } from '@/platform/fakes/appState';

import type { ArcadeGame } from './arcadeGame';
import { arcadeGameByKey } from './arcadeGameByKey';
import { toLiveArcadeGame } from './liveGameRecords';
import { __resetLiveArcadeCache } from './liveGames';
import { arcadeHasVisibleSurface, arcadeOpenUrl, useArcadeGames } from './reachableGames';
import { recordProbe } from './reachTable';

const request = jest.spyOn(globalThis, 'fetch');
const row = (key: string) => ({
  key,
  stage: 'beta',
  playUrl: `https://play-${key}.gw.test/`,
  title: `${key} 中文`,
  title_en: `${key} English`,
});

beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
  __resetLiveArcadeCache();
  setLocale('en');
  request.mockReset();
  // A body can be read only once, so each call gets a response of its own.
  request.mockImplementation(async () =>
    Response.json({ v: 2, games: [row('a'), row('b')], viewerInternal: true }),
  );
});
afterEach(() => jest.useRealTimers());
afterAll(() => request.mockRestore());

const titlesOf = (games: readonly ArcadeGame[]) => games.map(({ title }) => title);

async function openList() {
  const renders = jest.fn();
  const list = await renderHook(() => {
    renders();
    return useArcadeGames();
  });
  return { renders, titles: () => titlesOf(list.result.current) };
}

test('a language change relabels the list and what is found by key, without a fetch', async () => {
  const { titles } = await openList();
  expect(titles()).toEqual(['a English', 'b English']);
  await act(async () => setLocale('zh'));
  expect(titles()).toEqual(['a 中文', 'b 中文']);
  expect(arcadeGameByKey('live-a')?.title).toBe('a 中文');
  expect(request).toHaveBeenCalledTimes(1);
});

test('a game whose page is gone leaves the list, and is back when that is no longer trusted', async () => {
  const { titles, renders } = await openList();
  const game = arcadeGameByKey('live-a');
  if (!game) throw new Error('the game is missing');
  const address = arcadeOpenUrl(game) ?? '';
  expect(address).toBe('https://play-a.gw.test/?chrome=shell');
  // None of these says that the page is gone, so the game must stay listed.
  for (const result of [{ status: 403 }, { status: 500 }, { failed: true } as const]) {
    await act(async () => recordProbe(address, result));
  }
  expect(titles()).toHaveLength(2);
  await act(async () => recordProbe(address, { status: 404 }));
  expect(titles()).toEqual(['b English']);
  expect(arcadeHasVisibleSurface(game)).toBe(false);
  // With all its addresses gone a game is hidden, yet opening it still gives the last address and
  // not null.
  expect(arcadeOpenUrl(game)).toBe(address);

  // A finding belongs to an address and not to a game, so the same game at another address is
  // visible.
  const elsewhere = { ...game, playUrl: 'https://other.test/' };
  expect(arcadeHasVisibleSurface(elsewhere)).toBe(true);
  expect(arcadeOpenUrl(elsewhere)).toBe('https://other.test/?chrome=shell');

  const before = renders.mock.calls.length;
  // The same finding within a minute returns before the table is written, so no listener is called
  // and nothing renders.
  await act(async () => recordProbe(address, { status: 404 }));
  expect(renders).toHaveBeenCalledTimes(before);

  // Passing time writes no table, so the check made directly sees the change at once, but the hook
  // keeps its memoized list until the app becomes active.
  jest.advanceTimersByTime(21_600_000);
  expect(arcadeHasVisibleSurface(game)).toBe(true);
  await act(async () => setFakeAppState('active'));
  expect(titles()).toHaveLength(2);
});

test('a game without any address is never listed', () => {
  Object.assign(GENERATED_ENV, { playHost: '' });
  // Without a play host and an address of its own the game has no candidates: none is visible, and
  // there is no last one to fall back on.
  const game = toLiveArcadeGame({ slug: 'a' }, 'en')!;
  expect([arcadeHasVisibleSurface(game), arcadeOpenUrl(game)]).toEqual([false, null]);
});
