/*
 * Checks how a landing key and an attribution each find their game in one shared list, and which
 * of several possible matches wins.
 */
import { PRODUCT_NAME } from '@/data/build/brand.gen';
import type { ArcadeGame } from '@/data/games/arcadeGame';
import { fakeGame } from '@/data/games/fakeGame';

import { coverHintOfAttr, resolveArcadeLanding, resolveLandingParam } from './landingMatch';

const game = (slug: string, ...landingKeys: string[]): ArcadeGame => ({
  ...fakeGame(slug, { title: PRODUCT_NAME }),
  landingKeys,
});

/**
 * The order counts: crown-run has the alias "maze" and stands before the game with that slug. Two
 * games share the family "sky", so it decides nothing, while "moon" has one.
 */
const GAMES = [
  game('crown-run', 'maze', 'royal', 'summer'),
  game('maze', 'summersale'),
  game('sky-stack', 'constructor'),
  game('sky-hop'),
  game('moon-hop'),
];

test.each([
  // A slug further down goes before an alias.
  ['maze', 'maze'],
  ['royal', 'crown-run'],
  ['moon', 'moon-hop'],
  ['sky', undefined],
  ['', undefined],
])('the landing key "%s" opens %s', (key, slug) => {
  expect(resolveLandingParam(key, GAMES)?.game.playSlug).toBe(slug);
});

// The longest alias wins across all fields: "summersale" in the ad group beats "royal" in the
// campaign. Between fields with the same alias, the ad group goes before the creative. The network
// is not searched.
test.each([
  [{ campaign: 'US_SummerSale_7' }, 'summersale', 'campaign'],
  [{ campaign: 'royal', adgroup: 'SUMMERSALE', creative: 'summersale' }, 'summersale', 'adgroup'],
  [{ network: 'summersale' }, undefined, undefined],
  [null, undefined, undefined],
])('the attribution %j speaks of %s', (attribution, key, field) => {
  const match = resolveArcadeLanding(attribution, GAMES);
  expect([match?.key, match?.field]).toEqual([key, field]);
});

// Unlike the cover hint that is kept for a game, this text keeps its capitals.
test('greets in the words of the campaign', () => {
  expect(coverHintOfAttr({ campaign: 'Summer', creative: 'Sale' })).toBe('Summer Sale');
  expect(coverHintOfAttr({ network: 'x' })).toBeNull();
});
