/*
 * Checks how feed rows become games in the reader's language, and which of them a list shows.
 * Single rows go through pickI18n and toLiveArcadeGame, whole lists through liveGamesFromFeed and
 * hiddenLiveGamesFromFeed. The helper keysOf reduces a list to its template keys, so both
 * membership and order are compared.
 */
import type { LiveFeedRow } from './liveFeedRow';
import {
  hiddenLiveGamesFromFeed,
  liveGamesFromFeed,
  pickI18n,
  toLiveArcadeGame,
} from './liveGameRecords';

const texts = { zh: '国王', en: ' King ' };

// Tags must match whole, so zh-Hant skips the zh text and gets English. With source and reader
// both ja, the row's own text comes before English is tried.
test.each([
  [texts, 'zh', 'zh', '国王'],
  [texts, 'zh', 'en', 'King'],
  [texts, 'zh', 'ja', 'King'],
  [texts, 'zh', 'zh-Hant', 'King'],
  [texts, 'ja', 'ja', 'own'],
  [{ zh: '国王', en: ' ' }, 'zh', 'ja', 'own'],
  [texts, 'zh', 'constructor', 'King'],
  [['x'], 'zh', 'en', 'own'],
  [undefined, 'zh', 'en', 'own'],
])('of %j, written in %s, a reader of %s sees %s', (map, sourceLang, locale, text) =>
  expect(pickI18n(map, sourceLang, 'own', locale)).toBe(text),
);

test('a row may hold anything: what is unusable is left out of the game', () => {
  expect(
    toLiveArcadeGame(
      { slug: ' moon-hop ', title: 7, playUrl: 7, coverUrl: 'x', listedAtMs: null, stage: {} },
      'en',
    ),
  ).toEqual({
    live: true,
    key: 'live-moon-hop',
    templateKey: 'moon-hop',
    title: 'Moon Hop',
    category: 'New · Live',
    blurb: '',
    coverA: '#1a1d2e',
    coverB: '#0b0d16',
    artifactId: '',
    playSlug: 'moon-hop',
    landingKeys: ['moon-hop'],
  });
  // An uppercase slug is refused rather than lowered, so the row makes no game.
  expect(toLiveArcadeGame({ slug: 'Moon' }, 'en')).toBeNull();
});

describe('a list', () => {
  const row = (slug: string, more?: LiveFeedRow): LiveFeedRow => ({ slug, ...more });
  const keysOf = (...rows: LiveFeedRow[]) =>
    liveGamesFromFeed(rows, 'en').map(({ templateKey }) => templateKey);

  test('begins with the newest games and ends with the undated ones', () => {
    // Undated rows sort as 0, and new stays ahead of new2 because the sort is stable.
    const rows = [row('u'), row('old', { listedAtMs: 1 }), row('new', { listedAtMs: 2 })];
    expect(keysOf(...rows, row('new2', { listedAtMs: 2 }))).toEqual(['new', 'new2', 'old', 'u']);
  });

  test('drops games without a cover once one game has one', () => {
    const covered = row('c', { coverUrl: 'https://x/c.webp' });
    expect(keysOf(row('a'), row('b'))).toEqual(['a', 'b']);
    expect(keysOf(row('a'), covered, row('b', { coverUrl: null }))).toEqual(['c']);
    // The hidden row is removed before covers are counted, so its cover does not push out a.
    expect(keysOf(row('a'), { ...covered, hidden: true })).toEqual(['a']);
  });

  test('keeps two rows of one slug, and leaves hidden games to landing links', () => {
    const rows = [row('a'), row('a'), row('h', { hidden: true }), row('A')];
    expect(keysOf(...rows)).toEqual(['a', 'a']);
    expect(hiddenLiveGamesFromFeed(rows, 'en')).toMatchObject([{ key: 'live-h' }]);
  });
});
