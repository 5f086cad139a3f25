import type { GENERATED_ENV } from '@/data/build/env';
import { KV_KEYS, NS } from '@/data/storage/kv';

import { fakeGame } from './fakeGame';

jest.mock('./showcaseFeed.json', () => ({
  plays: [{ slug: 'shipped', title_i18n: { en: 'Shipped' } }],
  landing: [{ slug: 'promised', hidden: true }, { slug: 'tested' }],
}));

const request = jest.spyOn(globalThis, 'fetch');

beforeEach(() => {
  jest.useFakeTimers();
  request.mockReset().mockRejectedValue(new Error('offline'));
});
afterAll(() => {
  jest.useRealTimers();
  request.mockRestore();
});

const feedRow = (key: string, more = {}) => ({
  key,
  stage: 'beta',
  playUrl: `https://play-${key}.gw.test/`,
  ...more,
});

/** The next request stays open until the returned function answers it. */
function holdAnswer() {
  let answer = (_games: unknown[]) => {};
  request.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = (games) => resolve(new Response(JSON.stringify({ v: 2, games })));
    }),
  );
  return (...games: unknown[]) => answer(games);
}

/** A fresh start of the app on a phone that already holds this list. */
function launch(storedRows?: string) {
  jest.resetModules();
  const { GENERATED_ENV: record } = jest.requireActual<{ GENERATED_ENV: typeof GENERATED_ENV }>(
    '@/data/build/env',
  );
  Object.assign(record, { gatewayOrigin: 'https://gw.test', playHost: 'play.gw.test' });
  const { fakeEntries } = jest.requireActual<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/keyValueStore',
  );
  const entries = fakeEntries(NS);
  if (storedRows !== undefined) entries.set(KV_KEYS.arcadeFeedRows, storedRows);
  const live = jest.requireActual<typeof import('./liveGames')>('./liveGames');
  const byKey = jest.requireActual<typeof import('./arcadeGameByKey')>('./arcadeGameByKey');
  const { installGamehubFeedSession } =
    jest.requireActual<typeof import('./catalogClient')>('./catalogClient');
  const session = { token: '' };
  installGamehubFeedSession(() => session.token);
  return {
    ...live,
    ...byKey,
    session,
    slugs: () => live.currentLiveArcadeGames().map(({ templateKey }) => templateKey),
    stored: () => entries.get(KV_KEYS.arcadeFeedRows),
  };
}

test('the first start shows the shipped games; after a good fetch the fetched ones stay', async () => {
  const app = launch();
  await expect(app.revalidateLiveArcadeGames()).resolves.toBeNull();
  expect(app.slugs()).toEqual(['shipped']);
  expect(app.arcadeGameByKey('live-shipped')?.title).toBe('Shipped');
  expect(app.landingOnlyGames()).toMatchObject([
    { templateKey: 'tested' },
    { templateKey: 'promised' },
  ]);

  holdAnswer()(null, feedRow('a'), feedRow('h', { hidden: true }));
  await expect(app.revalidateLiveArcadeGames()).resolves.toMatchObject([{ key: 'live-a' }]);
  expect(app.arcadeGameByKey('live-h')?.live).toBe(true);
  expect(app.landingOnlyGames().at(-1)?.templateKey).toBe('h');
  // A gateway that has lost its games, or sends them in a form that nobody knows.
  for (const games of [[], [null, { key: 'a', stage: 9 }]]) {
    holdAnswer()(...games);
    await expect(app.revalidateLiveArcadeGames()).resolves.toBeNull();
    expect(app.slugs()).toEqual(['a']);
  }

  const offline = launch(app.stored());
  expect(offline.slugs()).toEqual(['a']);
  expect(offline.arcadeGameByKey('live-h')?.live).toBe(true);
  await expect(offline.revalidateLiveArcadeGames()).resolves.toBeNull();
  expect(offline.slugs()).toEqual(['a']);
});

test.each(['x', 'null', '[]', '{"rows":{}}', '{"rows":[]}', '{"rows":[null,7,{"slug":"A"}]}'])(
  'a start with the stored text %s shows the shipped games',
  (stored) => expect(launch(stored).slugs()).toEqual(['shipped']),
);

test('the sources have no games of their own', () => {
  const sources = jest.requireActual<object>('./showcaseFeed.json');
  expect(sources).toMatchObject({ plays: [], landing: [] });
});

test('a pinned game outlives its row, and the feed counts before it', async () => {
  const app = launch();
  app.pinLandingArcadeGame(fakeGame('a', { title: 'Pinned' }));
  for (const [row, title] of [
    [feedRow('b'), 'Pinned'],
    [feedRow('a', { title: 'Listed' }), 'Listed'],
    [feedRow('b'), 'Pinned'],
  ]) {
    holdAnswer()(row);
    await app.revalidateLiveArcadeGames();
    expect(app.arcadeGameByKey('live-a')?.title).toBe(title);
  }
  expect(app.arcadeGameByKey('constructor')).toBeNull();
});

test('a list is fetched once a minute', async () => {
  const app = launch();
  const answer = holdAnswer();
  app.revalidateLiveArcadeGamesIfStale();
  app.revalidateLiveArcadeGamesIfStale();
  answer(feedRow('a'));
  await app.revalidateLiveArcadeGames();
  jest.advanceTimersByTime(60_000);
  app.revalidateLiveArcadeGamesIfStale();
  expect(request).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1);
  app.revalidateLiveArcadeGamesIfStale();
  expect(request).toHaveBeenCalledTimes(2);
});

test('who signs in during a fetch gets one more, after it, with the token of that moment', async () => {
  const app = launch();
  const answerFirst = holdAnswer();
  const answerSecond = holdAnswer();
  app.revalidateLiveArcadeGamesIfStale();
  app.session.token = 'old';
  app.revalidateLiveArcadeGamesIfStale();
  const last = app.revalidateLiveArcadeGames();
  app.session.token = 'new';
  app.revalidateLiveArcadeGamesIfStale();
  expect(request).toHaveBeenCalledTimes(1);
  answerFirst(feedRow('guest'));
  answerSecond(feedRow('member'));
  await expect(last).resolves.toMatchObject([{ key: 'live-member' }]);
  expect(request).toHaveBeenCalledTimes(2);
  expect(request.mock.calls[1]?.[1]?.headers).toMatchObject({ Authorization: 'Bearer new' });
  expect(app.liveFeedFresh()).toBe(true);
});

test('a request that hangs does not stop later ones', async () => {
  const app = launch();
  request.mockImplementationOnce(
    (_url, init) =>
      new Promise((_resolve, reject) =>
        init?.signal?.addEventListener('abort', () => reject(new Error('aborted'))),
      ),
  );
  const hung = app.revalidateLiveArcadeGames();
  jest.advanceTimersByTime(60_000);
  await expect(hung).resolves.toBeNull();
  holdAnswer()(feedRow('a'));
  await expect(app.revalidateLiveArcadeGames()).resolves.toHaveLength(1);
});

test('a listener that fails keeps neither the list nor the others from their news', async () => {
  const app = launch();
  const last = jest.fn();
  app.subscribeLiveArcadeGames(() => {
    throw new Error('broken listener');
  });
  app.subscribeLiveArcadeGames(last);
  holdAnswer()(feedRow('a'));
  await expect(app.revalidateLiveArcadeGames()).resolves.toHaveLength(1);
  expect(last).toHaveBeenCalledTimes(1);
  expect(app.slugs()).toEqual(['a']);
  expect(app.liveFeedFresh()).toBe(true);
});
