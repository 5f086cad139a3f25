/*
 * Follows rows of the game list from raw input to finished games: which rows survive, how aliases
 * and play slugs are read, and which rows a reader's language hides. The play host is set before
 * each test because both the slug parser and the address check depend on the environment. The last
 * test runs the direct path from gateway rows to games.
 */
import { GENERATED_ENV } from '@/data/build/env';

import {
  filterByDeviceLang,
  landingKeysOf,
  playSlugOfPlayUrl,
  projectFeedRows,
} from './catalogRows';
import type { LiveFeedRow } from './liveFeedRow';
import { gamesFromGamehubFeed } from './gamehubGames';

beforeEach(() =>
  Object.assign(GENERATED_ENV, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' }),
);

const row = {
  key: 'a',
  stage: 'beta',
  playUrl: 'https://play-a.gw.test/',
  title: '甲',
  desc: '乙',
};

test('only usable rows are kept, whatever the list holds', () => {
  // Each entry breaks one condition: not a record, a bad or absent key, an unknown stage, or an
  // http address in an https world.
  const unusable = [
    null,
    7,
    { ...row, key: 'A' },
    { ...row, key: '-a' },
    { ...row, key: undefined },
    { ...row, stage: 'Beta' },
    { ...row, playUrl: 'http://play-a.gw.test/' },
  ];
  // The key is trimmed for the check only, so the row keeps ' b ' as its slug.
  const dated = { ...row, key: ' b ', since: '2026-02-28', title_en: 'B', hidden: true };
  const [plain, full, wrongDay, ...rest] = projectFeedRows([
    ...unusable,
    row,
    dated,
    { ...row, since: '2026-02-30', hidden: 'true' },
  ]);
  expect(rest).toEqual([]);
  expect(plain).toMatchObject({
    slug: 'a',
    title_i18n: { zh: '甲', en: '甲' },
    tagline_i18n: { zh: '乙', en: '乙' },
    src_lang: 'zh',
  });
  expect(plain?.listedAtMs).toBeUndefined();
  expect(full).toMatchObject({
    slug: ' b ',
    title_i18n: { zh: '甲', en: 'B' },
    listedAtMs: Date.UTC(2026, 1, 28),
    hidden: true,
  });
  // February 30 doesn't roll over into March: it gives NaN, while a row without a date has
  // undefined.
  expect(wrongDay).toMatchObject({ listedAtMs: NaN, hidden: undefined });
});

// Aliases are trimmed, lowercased and merged, so ' Promo-7 ' and 'promo-7' count once; 'ab' is
// under three characters. Without a valid alias the template key steps in, unless it exceeds
// twenty characters itself. Of nine keys, the first eight stay.
test.each([
  [[' Promo-7 ', 'ab', 7, 'a b c', 'promo-7', null], 'tpl', ['promo-7']],
  [[], 'Moon', ['moon']],
  ['moon', 'constructor', ['constructor']],
  [undefined, 'a-template-key-that-is-long', []],
  [[...'123456789'].map((n) => `key${n}`), 'tpl', [...'12345678'].map((n) => `key${n}`)],
])('landing keys of %j for %s', (value, templateKey, keys) =>
  expect(landingKeysOf(value, templateKey)).toEqual(keys),
);

test.each([
  ['https://play-sky-stack.gw.test/x', 'sky-stack'],
  ['https://PLAY-a.gw.test/', 'a'],
  ['https://play-a.gw.test:444/', null],
  ['https://play-a.evil.test/', null],
  ['https://play-a.b.gw.test/', null],
  ['https://play-.gw.test/', null],
  ['https://play.gw.test/', null],
  ['not an address', null],
])('the play slug of %s is %s', (address, slug) => expect(playSlugOfPlayUrl(address)).toBe(slug));

test('rows in Chinese only are for readers of Chinese', () => {
  const log = jest.spyOn(console, 'log').mockImplementation(() => {});
  const rows: (LiveFeedRow | null)[] = [
    { slug: 'a', lang: 'zh' },
    null,
    { lang: 'zh' },
    { slug: 'b' },
  ];
  // With nothing to drop, the very same array comes back, not a copy.
  expect(filterByDeviceLang(rows, 'zh-Hant')).toBe(rows);
  expect(filterByDeviceLang(rows, 'en')).toEqual([null, { slug: 'b' }]);
  expect(log.mock.calls).toEqual([
    ['[showcase-lang-filter] device=en dropped=2 slugs=a,<no-slug>'],
  ]);
  log.mockRestore();
});

test('gateway rows become games directly, each template once', () => {
  const games = gamesFromGamehubFeed(
    [
      { ...row, key: 'sky_stack.v2', title: ' ', desc_en: 'B', theme: ' Brovane ' },
      { ...row, key: 'sky_stack.v2' },
      { ...row, key: 'c', hidden: true },
      { ...row, key: 'd', playUrl: 'javascript:alert(1)' },
      { ...row, listedAt: '2026-10-12' },
    ],
    'en',
  );
  expect(games).toMatchObject([
    { key: 'gh-sky_stack.v2', title: 'Sky Stack V2', blurb: 'B', theme: 'brovane', playSlug: 'a' },
    { key: 'gh-a', title: '甲', category: 'other', listedAtMs: Date.UTC(2026, 9, 12) },
  ]);
});
