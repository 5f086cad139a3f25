import { KV_KEYS, NS } from '@/data/storage/kv';

const uuidOf = (n: number) => `00000000-0000-4000-8000-00000000000${n}`;

/** A start of the app that finds these stored entries. */
function launch(before: Iterable<readonly [string, string]>) {
  jest.resetModules();
  const load = <T extends object>(path: string): T => jest.requireActual(path);
  const { fakeEntries } = load<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  );
  const stored = fakeEntries(NS);
  for (const [key, value] of before) stored.set(key, value);
  load<typeof import('@/data/storage/countLaunch')>('@/data/storage/countLaunch').countLaunch(
    KV_KEYS.rvSessions,
  );
  return {
    stored,
    seed: load<typeof import('./rvGateSeed')>('./rvGateSeed'),
    rv: load<typeof import('./rvExperiment')>('./rvExperiment'),
  };
}

test.each([
  [4, 'a1'],
  [6, 'a2'],
  [1, 'b'],
  [2, 'c'],
])('install %i is in arm %s for good', (n, arm) => {
  const { rv, stored } = launch([['nupa.pixel.uuid', uuidOf(n)]]);
  expect([rv.getRvArm('  '), rv.getRvMatchBucket()]).toEqual([arm, 'same_first']);
  const text = stored.get(KV_KEYS.rvAssign) ?? '';
  expect(JSON.parse(text)).toMatchObject({ v: 1, exp: 'rv_exp', armId: arm, idKind: 'device' });
  expect(rv.getRvArm('someone')).toBe(arm);
  expect(stored.get(KV_KEYS.rvAssign)).toBe(text);
});

test.each(['{', '{"v":2,"exp":"rv_exp","armId":"c"}', '{"v":1,"exp":"rv_exp","armId":"d"}'])(
  'the stored arm %s is drawn again',
  (text) => {
    const { rv, stored } = launch([[KV_KEYS.rvAssign, text]]);
    expect(rv.getRvArm(` ${uuidOf(4)} `)).toBe('a1');
    expect(JSON.parse(stored.get(KV_KEYS.rvAssign) ?? '')).toMatchObject({ idKind: 'user' });
  },
);

test('every start of the app is counted once', () => {
  const first = launch([]);
  expect([first.seed.rvPriorSessions(), first.seed.rvPriorSessions()]).toEqual([0, 0]);
  expect(first.stored.get(KV_KEYS.rvSessions)).toBe('1');
  expect(launch(first.stored).seed.rvPriorSessions()).toBe(1);
  expect(launch([[KV_KEYS.rvSessions, '-3']]).seed.rvPriorSessions()).toBe(0);
});

test('a promoted game is new once; a list that cannot be read is left alone', () => {
  const { rv, stored } = launch([]);
  expect([rv.markRvTargetPlayed('a'), rv.markRvTargetPlayed('a')]).toEqual([true, false]);
  stored.set(KV_KEYS.rvPlayed, '{"a":1}');
  expect([rv.markRvTargetPlayed('b'), stored.get(KV_KEYS.rvPlayed)]).toEqual([false, '{"a":1}']);
});

test.each([
  [undefined, false, 50],
  [{ rewardAmount: 60, reviveTouchpoint: 'yes' }, false, 50],
  [{ rewardAmount: 100, reviveTouchpoint: true }, true, 100],
])('the slot configuration %j', (value, reviveTouchpoint, rewardAmount) => {
  expect(launch([]).rv.getRvSlotConfig(value)).toEqual({ reviveTouchpoint, rewardAmount });
});
