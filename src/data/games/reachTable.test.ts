/*
 * Checks how findings about page addresses are recorded, expire, reach the store and are swept.
 * Each test launches a fresh copy of the module, since the table and the time of the last sweep
 * live in module variables. Times are mostly passed in as small numbers, so that both sides of a
 * limit can be tried without waiting. The `heard` mock counts writes of the table, while `stored`
 * shows what was saved; the two differ where a write stays in memory.
 */
import { APP_VERSION } from '@/data/build/appVersion';
import { KV_KEYS, type kvGetJson, type kvSet } from '@/data/storage/kv';

const URL_A = 'https://a.test/?chrome=shell';
const keyOf = (address: string, version = APP_VERSION) => `${version}\u0000${address}`;

/** The module as after a start of the app, with this text in the store. */
function launch(stored?: string) {
  // After the reset, kv and the table must both be required anew, so that the text put into the
  // store here is in the one the table reads.
  jest.resetModules();
  const kv = jest.requireActual<{ kvSet: typeof kvSet; kvGetJson: typeof kvGetJson }>(
    '@/data/storage/kv',
  );
  if (stored !== undefined) kv.kvSet(KV_KEYS.arcadeReach, stored);
  const reach = jest.requireActual<typeof import('./reachTable')>('./reachTable');
  const heard = jest.fn();
  reach.subscribeReach(heard);
  return { ...reach, heard, stored: () => kv.kvGetJson(KV_KEYS.arcadeReach) };
}

test('only clear answers are recorded', () => {
  const app = launch();
  const probe = (status: number) => {
    const address = `https://x/${status}`;
    app.recordProbe(address, { status }, 0);
    return app.reachFor(address, 0);
  };
  expect([404, 410].map(probe)).toEqual(['gone', 'gone']);
  expect([200, 204, 301, 399].map(probe)).toEqual(Array(4).fill('reachable'));
  // NaN fails every comparison and so ends as unknown, like the statuses outside 200 to 399.
  expect([199, 400, 403, 500, NaN].map(probe)).toEqual(Array(5).fill('unknown'));
  app.recordProbe('https://x/404', { status: 403 }, 1);
  app.recordProbe('https://x/404', { failed: true }, 1);
  // An unclear answer doesn't erase the earlier finding. The six writes are the two gone and the
  // four reachable ones.
  expect(app.reachFor('https://x/404', 1)).toBe('gone');
  expect(app.heard).toHaveBeenCalledTimes(6);
});

test('a finding is trusted for its time, to the millisecond', () => {
  const app = launch();
  app.recordProbe(URL_A, { status: 404 }, 5);
  // A finding expires when its age equals the limit: 21,599,999 ms still counts, 21,600,000
  // doesn't.
  expect(app.reachFor(URL_A, 5 + 21_599_999)).toBe('gone');
  expect(app.reachFor(URL_A, 5 + 21_600_000)).toBe('unknown');
  app.recordProbe(URL_A, { status: 200 }, 6);
  expect(app.reachFor(URL_A, 6 + 172_799_999)).toBe('reachable');
  expect(app.reachFor(URL_A, 6 + 172_800_000)).toBe('unknown');
});

test('the same finding counts anew after a minute, and only another one is stored', () => {
  const app = launch();
  app.recordProbe(URL_A, { status: 200 }, 0);
  app.recordProbe(URL_A, { status: 200 }, 59_999);
  expect(app.heard).toHaveBeenCalledTimes(1);
  // At 59,999 the call returns without a write. At 60,000 the time is renewed in memory and
  // listeners are told, but the store keeps 0 because the page was already known as reachable.
  app.recordProbe(URL_A, { status: 200 }, 60_000);
  expect(app.reachFor(URL_A, 60_000 + 172_799_999)).toBe('reachable');
  expect(app.stored()).toEqual({ [keyOf(URL_A)]: { reach: 'reachable', at: 0 } });
  app.recordProbe(URL_A, { status: 404 }, 60_001);
  expect(app.heard).toHaveBeenCalledTimes(3);
  expect(app.stored()).toEqual({ [keyOf(URL_A)]: { reach: 'gone', at: 60_001 } });
});

test('what was found before the clock was set back counts no more', async () => {
  const app = launch();
  const fetchImpl = jest.fn(async () => ({ status: 200 }));
  app.recordProbe(URL_A, { status: 404 }, 9_000_000);
  // This empty sweep sets the time of the last sweep. Once the clock is back at 5,000,000, that
  // time and the finding both lie in the future, and neither may hold up the new probe.
  await app.sweepReach([], { now: 9_000_000, fetchImpl });
  expect(app.reachFor(URL_A, 5_000_000)).toBe('unknown');
  await expect(app.sweepReach([URL_A], { now: 5_000_000, fetchImpl })).resolves.toBe(1);
  expect(app.reachFor(URL_A, 5_000_001)).toBe('reachable');
});

test.each(['not json', 'null', '7', '"x"', '[]', '{"constructor":null}'])(
  'the stored text %s is an empty table',
  (text) => {
    const app = launch(text);
    expect(app.reachFor(URL_A)).toBe('unknown');
    app.recordProbe(URL_A, { status: 404 });
    // The table is stored whole, so the first finding replaces the unusable text.
    expect(Object.keys(Object(app.stored()))).toEqual([keyOf(URL_A)]);
  },
);

test('a broken entry never hides a game', () => {
  const broken = { [keyOf(URL_A)]: { reach: 'gone', at: 'yesterday' } };
  expect(launch(JSON.stringify(broken)).reachFor(URL_A)).toBe('unknown');
});

test('a sweep forgets other versions and what is too old, and asks each unknown address once', async () => {
  const entry = { reach: 'reachable', at: 9_000_000 };
  const app = launch(
    JSON.stringify({ [keyOf('https://old/', '0.0.1')]: entry, [keyOf('https://known/')]: entry }),
  );
  const asked: string[] = [];
  const fetchImpl = async (address: string) => {
    asked.push(address);
    if (address === 'https://lost/') throw new Error('offline');
    return { status: address === 'https://gone/' ? 404 : 500 };
  };
  const addresses = ['https://gone/', 'https://known/', 'https://lost/', 'https://busy/'];
  const now = 9_000_001;
  // Two answered: the 404 and the 500, which counts although it records nothing. The thrown error
  // doesn't count and doesn't stop the other addresses.
  await expect(app.sweepReach(addresses, { now, fetchImpl })).resolves.toBe(2);
  expect(asked).toEqual(['https://gone/', 'https://lost/', 'https://busy/']);
  expect(app.stored()).toEqual({
    [keyOf('https://known/')]: entry,
    [keyOf('https://gone/')]: { reach: 'gone', at: now },
  });

  const writes = app.heard.mock.calls.length;
  // One millisecond short of the interval, the sweep returns before it touches the table or asks
  // for a page.
  await expect(app.sweepReach(addresses, { now: now + 1_799_999, fetchImpl })).resolves.toBe(0);
  expect(app.heard).toHaveBeenCalledTimes(writes);
  // With force only the lost and the busy address are still unknown, and just the busy one
  // answers. Nothing expired and nothing was recorded, so there is no write.
  await expect(app.sweepReach(addresses, { now, force: true, fetchImpl })).resolves.toBe(1);
  expect(app.heard).toHaveBeenCalledTimes(writes);
  // The gone entry is now exactly at its limit and is dropped; the reachable one has a longer
  // limit and stays.
  await app.sweepReach([], { now: now + 21_600_000 });
  expect(app.stored()).toEqual({ [keyOf('https://known/')]: entry });
});
