/*
 * Compares the catalog that ships with the app to the game table of the local gateway, row by row,
 * and checks that its addresses follow the configured hosts. Each call of shippedFeed loads the
 * catalog anew for one pair of hosts.
 */
import { GENERATED_ENV } from '@/data/build/env';

// The local gateway lies outside src, where no other import may reach.
// eslint-disable-next-line no-restricted-imports
import { GAME_TABLE } from '../../../dev/gateway/gameTable';

const DAY_MS = 86_400_000;

function shippedFeed(gatewayOrigin: string, playHost: string) {
  // The reset makes env and catalog load afresh. The hosts are filled in between the two, so that
  // the catalog finds them when it loads.
  jest.resetModules();
  const env = jest.requireActual<{ GENERATED_ENV: typeof GENERATED_ENV }>('@/data/build/env');
  Object.assign(env.GENERATED_ENV, { gatewayOrigin, playHost });
  return jest.requireActual<typeof import('./shippedCatalog')>('./shippedCatalog').SHIPPED_FEED;
}

test('the shipped games are those of the local gateway, so that a first start needs no rearranging', () => {
  const { generatedAt, plays, landing } = shippedFeed(
    'http://vzk.localhost:8080',
    'play.vzk.localhost:8080',
  );
  expect([plays.length, landing.length]).toEqual([8, 3]);
  // The table gives ages in days, so a game listed 2 days ago is expected at generatedAt minus
  // 172,800,000 ms.
  const expected = Object.entries(GAME_TABLE).map(([slug, game]) => [
    slug,
    {
      slug,
      title: game.title,
      title_i18n: { zh: game.title, en: game.titleEn },
      description: game.desc,
      tagline_i18n: { zh: game.desc, en: game.descEn },
      src_lang: 'zh',
      coverUrl: `http://vzk.localhost:8080/gamehub/thumbs/${slug}.webp`,
      playUrl: `http://play-${slug}.vzk.localhost:8080/`,
      stage: game.stage,
      category: game.category,
      listedAtMs: Date.parse(generatedAt) - game.listedDaysAgo * DAY_MS,
      landingKeys: game.landingKeys,
      hidden: game.hidden || undefined,
    },
  ]);
  // Keyed by slug, the rows are compared whatever their order. A slug listed twice would vanish
  // here, which is why the counts are checked first.
  const shipped = [...plays, ...landing].map((row) => [row.slug, row]);
  expect(Object.fromEntries(shipped)).toEqual(Object.fromEntries(expected));
  expect(landing.every(({ hidden }) => hidden)).toBe(true);
});

test('a release has its own addresses, a build without a gateway no games', () => {
  expect(shippedFeed('https://gw.test', 'play.gw.test').plays[0]).toMatchObject({
    playUrl: 'https://play-comet-stack.gw.test/',
    coverUrl: 'https://gw.test/gamehub/thumbs/comet-stack.webp',
  });
  expect(shippedFeed('', '').plays).toEqual([]);
});
