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
  const webView = {
    /** The games whose hints were shown. */
    shown: [] as string[],
    isSlow: false,
  };
  preload.subscribePreload(() => {
    const { html, baseUrl, seq } = preload.preloadSnapshot();
    if (!html) return;
    webView.shown.push(baseUrl.replace(/^https:..play-|[.].*$/g, ''));
    if (!webView.isSlow) void Promise.resolve().then(() => preload.notePreloaded(seq));
  });
  return { gateway, preload, recent, webView };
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
  const { preload, webView } = launch('["c","a","x"]');
  preload.scheduleGamePrefetch(targets('a', 'b', 'c', 'd'));
  await jest.advanceTimersByTimeAsync(1499);
  expect(preload.preloadSnapshot().seq).toBe(0);
  await jest.advanceTimersByTimeAsync(1);
  expect(webView.shown).toEqual(['c', 'a', 'b']);
  expect(preload.preloadSnapshot().html).toBeNull();
  preload.scheduleGamePrefetch(targets('a', 'b', 'c', 'd'));
  expect(jest.getTimerCount()).toBe(0);
});

test('on a slow network one game is finished before the next, whatever the list does', async () => {
  const { preload, webView } = launch();
  webView.isSlow = true;
  preload.scheduleGamePrefetch(targets('a', 'b'));
  await jest.advanceTimersByTimeAsync(1500);
  preload.scheduleGamePrefetch(targets('c', 'a', 'b'));
  await jest.advanceTimersByTimeAsync(60_000);
  expect(webView.shown).toEqual(['a']);
  preload.notePreloaded(preload.preloadSnapshot().seq);
  await jest.advanceTimersByTimeAsync(0);
  expect(webView.shown).toEqual(['a', 'c']);

  // What a game cut short is begun again after it, and what was finished isn't.
  preload.pauseGamePreload();
  preload.resumeGamePreload();
  preload.scheduleGamePrefetch(targets('c', 'a', 'b'));
  webView.isSlow = false;
  await jest.advanceTimersByTimeAsync(1500);
  expect(webView.shown).toEqual(['a', 'c', 'c', 'b']);
});

test('an open game stops the prefetch; a game that cannot be reached does not', async () => {
  const { preload, webView, gateway } = launch('{"not":"a list"}');
  preload.scheduleGamePrefetch(targets('a'));
  preload.pauseGamePreload();
  await jest.advanceTimersByTimeAsync(2000);
  expect(gateway.requestsTo('/downloads')).toEqual([]);

  preload.resumeGamePreload();
  gateway.answer(page('a'), 'no network');
  preload.scheduleGamePrefetch(targets('a', 'b'));
  await jest.advanceTimersByTimeAsync(1500);
  expect(webView.shown).toEqual(['b']);

  gateway.answer(page('a'), {});
  preload.scheduleGamePrefetch(targets('a', 'b'));
  await jest.advanceTimersByTimeAsync(1500);
  expect(webView.shown).toEqual(['b', 'a']);
});

test('a landing goes ahead of all else and reports what it found', async () => {
  const { preload, webView, gateway } = launch();
  const onReport = jest.fn(() => {
    throw new Error('the listener fails');
  });
  const [a = { key: '', url: '' }] = targets('a');
  webView.isSlow = true;
  preload.scheduleGamePrefetch(targets('b'));
  await jest.advanceTimersByTimeAsync(1500);
  webView.isSlow = false;
  await preload.prefetchLandingGame(a, onReport);
  await jest.advanceTimersByTimeAsync(1500);
  expect(webView.shown).toEqual(['b', 'a']);
  expect(onReport).toHaveBeenLastCalledWith({ ok: true, source: 'legacy', urls: 1, bytes: -1 });

  preload.pauseGamePreload();
  const late = preload.prefetchLandingGame(a, onReport);
  preload.pauseGamePreload();
  await late;
  expect([onReport.mock.calls.length, webView.shown.length]).toEqual([2, 2]);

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
