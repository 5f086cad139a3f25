/*
 * Checks the address a game is opened at, and that the traces of a landing go only to the game
 * that was landed on. The clock stands at 5, which shows up again in the address.
 */
import { GENERATED_ENV } from '@/data/build/env';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { fakeGame } from '@/data/games/fakeGame';
import { landingRouted } from '@/data/landing/landingSession';
import { setLocale } from '@/data/locale/locale';

import { gameHostInjection, stageInjectionJs } from '@/screens/arcade/game/hostInjection';
import { gameHostUrl } from './pageAddress';

const game = (playUrl?: string): ArcadeGame => ({ ...fakeGame('a'), playSlug: '', playUrl });

beforeEach(() => {
  jest.useFakeTimers({ now: 5 });
  jest.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response());
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test' });
});
afterEach(() => {
  setLocale('en');
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// What is added goes before the fragment, and a language already in the address wins over the
// app's. A game without an address gives null.
test.each([
  ['https://a.test/#x', 'en', 'https://a.test/?chrome=shell&lang=en&autostart=0#x'],
  ['https://a.test/?lang=fr', 'zh-Hant', 'https://a.test/?lang=fr&chrome=shell&autostart=0'],
  ['https://a.test/', 'zh-Hant', 'https://a.test/?chrome=shell&lang=zh-Hant&autostart=0'],
  [undefined, 'en', null],
] as const)('the game at %s opens, in %s, at %s', (playUrl, locale, address) => {
  setLocale(locale);
  expect(gameHostUrl(game(playUrl))).toBe(address);
});

test('a landing is told to the page of its game only', () => {
  landingRouted('a', 'live-a', 'param');
  // The id differs from run to run, so only its form is checked; `lt0` is the faked time.
  expect(gameHostUrl(game('https://a.test/'))).toMatch(
    /&autostart=0&lsid=[a-z0-9]+&lt0=5&lst=cold_first$/,
  );
  expect(gameHostInjection('live-a')).toContain('__VZK_LANDING__');
  // Another game gets the plain stage script, with nothing of the landing in it.
  expect(gameHostInjection('live-b')).toBe(stageInjectionJs());
});
