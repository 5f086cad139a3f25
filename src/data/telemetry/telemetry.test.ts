import { NS } from '@/data/storage/kv';

import type { TelemetryRecord } from './telemetryQueue';

const BUFFER = 'telemetry.buffer.v1';
const GATEWAY = 'https://gateway.test/rt/zelk/remote/control/telemetry';

type Entries = ReadonlyMap<string, string>;
type Upload = { events: TelemetryRecord[]; token: string };

const NONE = 0;

/** A start of the app with these stored entries, and a gateway that gives these answers, then 200. */
function launch({ token = 'tok', stored = new Map() as Entries, answers = [] as number[] } = {}) {
  jest.clearAllTimers();
  jest.resetModules();
  const record = jest.requireActual<typeof import('@/data/build/buildRecord')>(
    '@/data/build/buildRecord',
  );
  jest.doMock('@/data/build/buildRecord', () => ({
    ...record,
    GENERATED_ENV: {
      ...record.GENERATED_ENV,
      gatewayOrigin: 'https://gateway.test',
      pixelEndpoint: 'https://pixel.test/pixel.jpg',
    },
  }));
  const { fakeEntries } = jest.requireActual<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  );
  const entries = fakeEntries(NS);
  stored.forEach((value, key) => entries.set(key, value));

  const uploads: Upload[] = [];
  const pixels: URLSearchParams[] = [];
  const app = {
    ...jest.requireActual<typeof import('./telemetry')>('./telemetry'),
    entries,
    uploads,
    pixels,
    /** Runs while a batch is under way. */
    duringUpload: () => {},
    storedNames: () =>
      (JSON.parse(entries.get(BUFFER) ?? '[]') as TelemetryRecord[]).map(({ name }) => name),
  };
  globalThis.fetch = jest.fn(async (url: string, init?: RequestInit) => {
    if (url !== GATEWAY) {
      pixels.push(new URL(url).searchParams);
      return new Response();
    }
    const { authorization } = init?.headers as Record<string, string>;
    uploads.push({ ...JSON.parse(String(init?.body)), token: authorization });
    app.duringUpload();
    const status = answers.shift() ?? 200;
    if (status !== NONE) return new Response(null, { status });
    return new Promise((_, reject) => init?.signal?.addEventListener('abort', reject));
  }) as typeof fetch;
  const session = jest.requireActual<typeof import('@/data/session/sessionStore')>(
    '@/data/session/sessionStore',
  );
  const signIn = (next: string) => void session.persistSessionToken(next);
  if (token) signIn(token);
  return { app, signIn };
}

type App = ReturnType<typeof launch>['app'];

function trackMany(app: App, count: number, from = 0): void {
  for (let index = 0; index < count; index += 1)
    app.track('app_foreground', { away_ms: from + index });
}
const awayOf = (events: readonly TelemetryRecord[]) => events.map(({ props }) => props.away_ms);
const numbers = (from: number, to: number) =>
  Array.from({ length: to - from }, (_, index) => from + index);

beforeEach(() => void jest.useFakeTimers({ now: 1_700_000_000_000 }));
afterEach(() => void jest.useRealTimers());

test('nine events leave together 5 s after the first, the tenth sends at once', async () => {
  const { app } = launch();
  trackMany(app, 1);
  await jest.advanceTimersByTimeAsync(4000);
  trackMany(app, 8, 1);
  await jest.advanceTimersByTimeAsync(999);
  expect(app.uploads).toHaveLength(0);
  await jest.advanceTimersByTimeAsync(1);
  expect(app.uploads.map(({ events }) => awayOf(events))).toEqual([numbers(0, 9)]);
  expect(app.uploads[0]?.token).toBe('Bearer tok');

  trackMany(app, 10);
  await jest.advanceTimersByTimeAsync(0);
  expect(app.uploads[1]?.events).toHaveLength(10);
  expect(app.storedNames()).toEqual([]);
});

test('a refused chunk stays, with all behind it, until the next trigger', async () => {
  const { app, signIn } = launch({ token: '', answers: [200, 500] });
  trackMany(app, 120);
  await jest.advanceTimersByTimeAsync(0);
  signIn('tok');
  app.flushTelemetry();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(app.uploads.map(({ events }) => events.length)).toEqual([50, 50]);
  expect(app.storedNames()).toHaveLength(70);

  app.flushTelemetry();
  await jest.advanceTimersByTimeAsync(0);
  expect(app.uploads.slice(2).flatMap(({ events }) => awayOf(events))).toEqual(numbers(50, 120));
});

test('a chunk without an answer holds up no later one', async () => {
  const { app } = launch({ answers: [NONE] });
  trackMany(app, 10);
  await jest.advanceTimersByTimeAsync(120_000);
  trackMany(app, 1, 10);
  await jest.advanceTimersByTimeAsync(5000);
  expect(app.uploads.map(({ events }) => events.length)).toEqual([10, 11]);
  expect(app.storedNames()).toEqual([]);
});

test('after each refusal the queue rests longer, up to some minutes', async () => {
  jest.spyOn(Math, 'random').mockReturnValue(0);
  const { app } = launch({ answers: Array<number>(8).fill(503) });
  const sentAt: number[] = [];
  app.duringUpload = () => sentAt.push((Date.now() - 1_700_000_000_000) / 1000);
  // An event every second, and the app's own flushes at that.
  for (let second = 0; second < 1200; second += 1) {
    trackMany(app, 1, second);
    app.flushTelemetry();
    await jest.advanceTimersByTimeAsync(1000);
  }
  const rests = sentAt.slice(1, 9).map((at, index) => at - (sentAt[index] ?? 0));
  expect(rests).toEqual([5, 10, 20, 40, 80, 160, 300, 300]);
  expect(app.storedNames().length).toBeLessThan(5);
});

test('an ended session is tried again after a long rest, another one at once', async () => {
  const { app, signIn } = launch({ answers: [401, 401] });
  trackMany(app, 10);
  await jest.advanceTimersByTimeAsync(600_000);
  trackMany(app, 10, 10);
  await jest.advanceTimersByTimeAsync(600_000);
  expect(app.uploads).toHaveLength(1);
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(app.uploads).toHaveLength(2);

  signIn('next');
  app.flushTelemetry();
  await jest.advanceTimersByTimeAsync(0);
  expect(app.uploads[2]).toMatchObject({ token: 'Bearer next' });
  expect(app.storedNames()).toEqual([]);
});

test('without a session events wait, over a restart too', async () => {
  const before = launch({ token: '' }).app;
  trackMany(before, 3);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(before.uploads).toHaveLength(0);

  const damaged = JSON.stringify([null, ...JSON.parse(before.entries.get(BUFFER) ?? '')]);
  const { app, signIn } = launch({ token: '', stored: new Map([[BUFFER, damaged]]) });
  signIn('later');
  await jest.advanceTimersByTimeAsync(60_000);
  expect(app.uploads).toHaveLength(0);
  trackMany(app, 1, 3);
  await jest.advanceTimersByTimeAsync(5000);
  expect(app.uploads.map(({ events }) => awayOf(events))).toEqual([numbers(0, 4)]);
});

test('what the cap drops is reported first, and a dropped report gives its count back', async () => {
  const { app, signIn } = launch({ token: '', answers: [500, 503] });
  app.track('exp_forced', { track_value: 'a', action: 'b', origin: 'c', reason: ' Unknown ' });
  trackMany(app, 200);
  signIn('tok');
  app.flushTelemetry();
  await jest.advanceTimersByTimeAsync(0);
  const reports = (upload?: Upload) =>
    upload?.events.filter(({ name }) => name.startsWith('telemetry_')).map(({ props }) => props);
  const missing = { missing_event: 'exp_forced', missing_key: 'reason', missing: 1 };
  expect(reports(app.uploads[0])).toEqual([missing, { dropped: 1, reason: 'buffer_cap' }]);

  // The next event pushes out both reports and one more event.
  trackMany(app, 1, 200);
  const { app: next } = launch({ stored: app.entries });
  next.flushTelemetry();
  await jest.advanceTimersByTimeAsync(0);
  expect(reports(next.uploads[0])).toEqual([missing, { dropped: 2, reason: 'buffer_cap' }]);
  expect(awayOf(next.uploads.flatMap(({ events }) => events)).slice(2)).toEqual(numbers(1, 201));
});

test('events recorded during an upload leave with it, also when the cap cuts into the chunk', async () => {
  const { app, signIn } = launch({ token: '' });
  trackMany(app, 200);
  await jest.advanceTimersByTimeAsync(0);
  signIn('tok');
  app.duringUpload = () => {
    app.duringUpload = () => {};
    trackMany(app, 30, 200);
    app.flushTelemetry();
  };
  app.flushTelemetry();
  await jest.advanceTimersByTimeAsync(0);
  expect(app.uploads.flatMap(({ events }) => awayOf(events))).toEqual(numbers(0, 230));

  // What was pushed out had arrived, so nothing is reported as lost.
  trackMany(app, 1);
  app.flushTelemetry();
  await jest.advanceTimersByTimeAsync(0);
  expect(app.uploads.at(-1)?.events.map(({ name }) => name)).toEqual(['app_foreground']);
});

test('a record and its pixel carry only what the catalog declares', async () => {
  const { app } = launch();
  for (const unknown of ['nope', 'constructor']) {
    // @ts-expect-error: game pages name events too
    app.track(unknown, { a: 1 });
  }
  app.setExpCommonPropsProvider(() => {
    throw new Error('not ready');
  });
  // @ts-expect-error: a property that the catalog doesn't know
  app.track('gems_store_view', { channel: 'store', source: 'home', extra: 1 });
  app.setExpCommonPropsProvider(() => ({ exp_vector: 'v' }));
  app.track('app_open', {
    launch: 'cold',
    // @ts-expect-error: no plain value
    from: { nested: true },
    pair_code: 'AB12',
    referrer: 'utm_source=x&pair_code=AB12&from=y',
  });
  app.flushTelemetry();
  await jest.advanceTimersByTimeAsync(0);
  const [store, open] = app.uploads[0]?.events ?? [];
  const always = { os: 'android', app_version: expect.any(String) };
  expect(app.uploads[0]?.events).toHaveLength(2);
  expect(store).toMatchObject({ ts: '2023-11-14T22:13:20.000Z' });
  expect(store?.props).toEqual({ ...always, source: 'home', channel: 'store' });
  expect(open?.props).toEqual({
    ...always,
    exp_vector: 'v',
    launch: 'cold',
    referrer: 'utm_source=x&pair_code=AB12&from=y',
    pair_code: 'AB12',
  });

  expect(app.pixels).toHaveLength(2);
  expect(app.pixels[0]?.getAll('channel')).toEqual(['google_play', 'store']);
  expect(app.pixels[0]?.has('extra')).toBe(false);
  expect(app.pixels[0]?.get('eventId')).not.toBe(store?.event_id);
  expect(app.pixels[1]?.get('referrer')).toBe('utm_source=x&pair_code=&from=y');
  expect(app.pixels[1]?.toString()).not.toContain('AB12');
});
