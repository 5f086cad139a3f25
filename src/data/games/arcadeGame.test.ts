/*
 * Checks how a game's page addresses, pictures and hashtags follow from its fields and from the
 * build's environment. The tests share one sample game and spread it with changes, so the sample
 * itself stays as it is. The environment is one shared object that build() overwrites in place,
 * which is why the https world is put back before each test.
 */
import { GENERATED_ENV } from '@/data/build/env';

import {
  arcadeCoverOf,
  arcadeHashtags,
  arcadeShareUrl,
  arcadeStillOf,
  arcadeSurfaceCandidates,
  withShellChromeDeclaration,
  type ArcadeGame,
} from './arcadeGame';

const game: ArcadeGame = {
  key: 'live-a',
  templateKey: 'a',
  title: 'Sky \n Stack',
  category: 'New · Live',
  blurb: '',
  coverA: '#1a1d2e',
  coverB: '#0b0d16',
  artifactId: '',
  playSlug: 'a',
  playUrl: 'https://other.test/a',
  landingKeys: [],
};

const build = (gatewayOrigin: string, playHost: string) =>
  Object.assign(GENERATED_ENV, { gatewayOrigin, playHost });

beforeEach(() => build('https://gw.test', 'play.gw.test'));

// The declaration goes in before the fragment, and only once. The value must match whole, so
// shellx doesn't count as declared, and neither does the same text after the #.
test.each([
  ['https://x/#a', 'https://x/?chrome=shell#a'],
  ['https://x/?a=1#b', 'https://x/?a=1&chrome=shell#b'],
  ['https://x/?chrome=shell&a=1#b', 'https://x/?chrome=shell&a=1#b'],
  ['https://x/?a=1&chrome=shell#b', 'https://x/?a=1&chrome=shell#b'],
  ['https://x/?chrome=shellx', 'https://x/?chrome=shellx&chrome=shell'],
  ['https://x/#?chrome=shell', 'https://x/?chrome=shell#?chrome=shell'],
])('%s is opened as %s', (address, declared) =>
  expect(withShellChromeDeclaration(address)).toBe(declared),
);

test('a page is opened on the play host first, then on the gateway, then where the feed says', () => {
  expect(arcadeSurfaceCandidates({ ...game, artifactId: 'abcd' })).toEqual([
    'https://play-a.gw.test/?chrome=shell',
    'https://gw.test/artifacts/abcd?chrome=shell',
    'https://other.test/a?chrome=shell',
  ]);
  expect(arcadeShareUrl(game)).toBe('https://play-a.gw.test/');
  // A host without the "play." prefix yields no play domain, so the play host's address drops out
  // of both the candidates and the share address.
  build('https://gw.test', 'gw.test');
  expect(arcadeSurfaceCandidates(game)).toEqual(['https://other.test/a?chrome=shell']);
  expect(arcadeShareUrl({ ...game, artifactId: 'abcd' })).toBe('https://gw.test/artifacts/abcd');
  expect(arcadeShareUrl(game)).toBe('https://gw.test/arcade/games/game-live-a.html');
});

test('plain http pages and covers count in the local world only', () => {
  const local = { ...game, playUrl: 'http://x/', coverUrl: 'http://x/a.webp' };
  // The one candidate left is the play host's; the http playUrl is refused in the https world.
  expect(arcadeSurfaceCandidates(local)).toHaveLength(1);
  expect(arcadeCoverOf(local)).toBe('https://gw.test/arcade/game-posters/live-a.webp');
  expect(arcadeStillOf(local)).toBe('https://gw.test/arcade/game-shots/live-a.webp');
  build('http://vzk.localhost:8080', 'play.vzk.localhost:8080');
  expect(arcadeSurfaceCandidates(local)).toEqual([
    'http://play-a.vzk.localhost:8080/?chrome=shell',
    'http://x/?chrome=shell',
  ]);
  expect(arcadeCoverOf(local)).toBe('http://x/a.webp');
});

test('hashtags hold no spaces', () => expect(arcadeHashtags(game)).toEqual(['#SkyStack', '#New']));
