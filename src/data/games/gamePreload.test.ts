import { KV_KEYS, NS } from '@/data/storage/kv';

const page = (key: string) => `https://play-${key}.gw.test/`;
const targets = (...keys: string[]) => keys.map((key) => ({ key, url: page(key) }));

function launch(recentlyPlayed?: string) {
  jest.resetModules();
  const load = <T extends object>(path: string): T => jest.requireActual(path);
  const { installFakeGateway } =
    load<typeof import('@/data/http/fakeGateway')>('@/data/http/fakeGateway');
  const stored = load<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  ).fakeEntries(NS);
  const recent = load<typeof import('./recentlyPlayed')>('./recentlyPlayed');
  if (recentlyPlayed) stored.set(KV_KEYS.recentPlayed, recentlyPlayed);
  const gateway = installFakeGateway();
  const preload = load<typeof import('./gamePreload')>('./gamePreload');
  /** The games in the page of hints. */
  const prefetched = () =>
    [...(preload.preloadSnapshot().html ?? '').matchAll(/prefetch"[^>]*play-(\w+)/g)].map(
      ([, key]) => key,
    );
  return { gateway, preload, recent, prefetched };
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('the games played last are prefetched first, each once in the process', async () => {
  const { preload, prefetched } = launch('["c","a","x"]');
  preload.scheduleGamePrefetch(targets('a', 'b', 'c', 'd'));
  preload.scheduleGamePrefetch(targets('d'));
  await jest.advanceTimersByTimeAsync(1499);
  expect(preload.preloadSnapshot()).toEqual({ html: null, seq: 0 });
  await jest.advanceTimersByTimeAsync(1);
  expect(prefetched()).toEqual(['c', 'a', 'b']);
  preload.scheduleGamePrefetch(targets('a', 'b', 'c', 'd'));
  expect(jest.getTimerCount()).toBe(0);
});

test('an open game stops the prefetch; a game that cannot be reached does not', async () => {
  const { preload, prefetched, gateway } = launch('{"not":"a list"}');
  preload.scheduleGamePrefetch(targets('a'));
  preload.pauseGamePreload();
  await jest.advanceTimersByTimeAsync(2000);
  expect(gateway.requestsTo('/downloads')).toEqual([]);

  preload.resumeGamePreload();
  gateway.answer(page('a'), 'no network');
  preload.scheduleGamePrefetch(targets('a', 'b'));
  await jest.advanceTimersByTimeAsync(1500);
  expect(prefetched()).toEqual(['b']);
  preload.pauseGamePreload();
  expect(preload.preloadSnapshot().html).toBeNull();
});

test('a landing goes ahead of a pause and reports what it found', async () => {
  const { preload, prefetched, gateway } = launch();
  const onReport = jest.fn(() => {
    throw new Error('the listener fails');
  });
  const [a = { key: '', url: '' }] = targets('a');
  preload.pauseGamePreload();
  await preload.prefetchLandingGame(a, onReport);
  expect(prefetched()).toEqual(['a']);
  expect(onReport).toHaveBeenLastCalledWith({ ok: true, source: 'legacy', urls: 1, bytes: -1 });

  const late = preload.prefetchLandingGame(a, onReport);
  preload.pauseGamePreload();
  await late;
  expect([onReport.mock.calls.length, prefetched()]).toEqual([2, []]);

  gateway.answer(page('a'), 'no network');
  await preload.prefetchLandingGame(a, onReport);
  expect(onReport).toHaveBeenLastCalledWith({ ok: false, source: 'error', urls: 0, bytes: -1 });
});

test('connections are opened once, and markup keeps addresses whole', () => {
  const { preload } = launch();
  const listener = jest.fn();
  preload.subscribePreload(listener);
  preload.warmGameWebView(['https://gw.test/?a=1&b="<', 'http://gw.test']);
  preload.warmGameWebView(['https://other.test']);
  expect(listener).toHaveBeenCalledTimes(1);
  expect(preload.preloadSnapshot().html?.match(/<link[^>]*>/g)).toEqual([
    '<link rel="preconnect" crossorigin href="https://gw.test/?a=1&amp;b=&quot;&lt;">',
  ]);
});

test('the list of played games holds each of the last five once', () => {
  const { recent } = launch('["b",7]');
  for (const key of ['a', 'b', 'c', 'd', 'a', 'e', 'f']) recent.noteGamePlayed(key);
  expect(recent.recentPlayedKeys()).toEqual(['f', 'e', 'a', 'd', 'c']);
});
