import { ExperimentsStore } from './ExperimentsStore';

const CONFIG = 'exp.config.v1';
const ASSIGN = 'exp.assign.v1';

type Layer = {
  id: string;
  exp?: string;
  keys?: Record<string, string>;
  weights?: [number, number];
};

/** One running experiment a layer, with the arms "one" and "two". */
const configOf = (layers: Layer[], more: object = {}) =>
  JSON.stringify({
    version: 7,
    ...more,
    layers: layers.map(({ id, exp = 'e1', keys = {}, weights = [10_000, 0] }) => ({
      id,
      salt: id,
      experiments: [
        {
          id: exp,
          status: 'running',
          arms: [
            { id: 'one', weight: weights[0] },
            { id: 'two', weight: weights[1] },
          ],
          default_arm: 'two',
          deeplink_keys: { track: keys },
        },
      ],
    })),
  });

/** A start of the app with what an earlier one has left. */
function start(stored: Map<string, string>) {
  const events: Record<string, unknown>[] = [];
  const store = new ExperimentsStore({
    getItem: (key) => stored.get(key),
    setItem: (key, text) => void stored.set(key, text),
    uid: () => 'device',
    appBuild: () => 5,
    emit: (name, props) => void events.push({ name, ...props }),
  });
  return { store, events, stored };
}

const startWith = (config?: string) => start(new Map(config ? [[CONFIG, config]] : []));

test('an arm is drawn once, outlives new weights, and ends with its experiment', () => {
  const first = startWith(configOf([{ id: 'pace' }]));
  expect(first.store.getArm('pace')).toEqual({ armId: 'one', expId: 'e1', source: 'random' });
  expect(first.events).toEqual([
    { name: 'exp_assigned', layer: 'pace', exp: 'e1', arm: 'one', bucket: expect.any(Number) },
  ]);

  first.stored.set(CONFIG, configOf([{ id: 'pace', weights: [0, 10_000] }]));
  const second = start(first.stored);
  expect(second.store.getArm('pace').armId).toBe('one');
  expect(second.events).toEqual([]);

  first.stored.set(CONFIG, configOf([{ id: 'pace', exp: 'e2', weights: [0, 10_000] }]));
  const third = start(first.stored);
  expect(third.store.getArm('pace')).toMatchObject({ armId: 'two', expId: 'e2' });
  expect(third.events).toHaveLength(1);
});

test('an event that asks back for the arms finds the one it tells of', () => {
  const config = configOf([{ id: 'pace' }, { id: 'tune' }]);
  const told: [unknown, string][] = [];
  const store: ExperimentsStore = new ExperimentsStore({
    getItem: (key) => (key === CONFIG ? config : undefined),
    setItem() {},
    uid: () => 'device',
    appBuild: () => 0,
    emit: (_name, { layer }: Record<string, unknown> = {}) =>
      void told.push([layer, store.expVector()]),
  });
  store.assignAll();
  const both = 'pace:e1:one;tune:e1:one';
  expect(told).toEqual([
    ['tune', both],
    ['pace', both],
    [undefined, both],
  ]);
});

test.each([{ experiments_enabled: false }, { min_app_build: 6 }])(
  '%j gives everyone the default arm',
  (guard) => {
    const { store, events } = startWith(configOf([{ id: 'pace', keys: { king: 'one' } }], guard));
    expect(store.getArm('pace')).toEqual({ armId: 'two', expId: 'e1', source: 'fallback' });
    expect([store.expVector(), store.expSource(), events]).toEqual(['', 'fallback', []]);
    expect(store.hasForcedCandidates()).toBe(false);
  },
);

test('a cached configuration that is damaged is told of once, a missing one when settling', () => {
  const damaged = startWith('{');
  damaged.store.getArm('pace');
  damaged.store.assignAll();
  const missing = startWith();
  missing.store.assignAll();
  const told = [damaged, missing].map(({ events }) => events.map((event) => event.reason));
  expect(told).toEqual([
    ['invalid_cache', undefined],
    ['no_cache', undefined],
  ]);
  expect(damaged.events[1]).toMatchObject({
    name: 'exp_config_ready',
    source: 'none',
    fallback_reads: 1,
  });
});

test('a track forces its arm in every layer that knows it, and is told of once', () => {
  const keys = { king: 'two' };
  const { store, events, stored } = startWith(
    configOf([{ id: 'a', keys }, { id: 'b', keys }, { id: 'c' }]),
  );
  store.getArm('a');
  expect([
    store.applyForcedTrack('king', 'adjust'),
    store.applyForcedTrack('king', 'adjust'),
  ]).toEqual([true, true]);
  const forced = events.filter(({ name }) => name === 'exp_forced');
  expect(forced.map(({ layer, action }) => [layer, action])).toEqual([
    ['a', 'override'],
    ['b', 'applied'],
  ]);
  expect(store.expVector()).toBe('a:e1:two;b:e1:two;c:e1:one');
  expect(start(stored).store.expSource()).toBe('forced');
});

test.each(['constructor', 'other'])('the track "%s" forces nothing', (value) => {
  const { store, events } = startWith(configOf([{ id: 'pace', keys: { king: 'two' } }]));
  expect(store.applyForcedTrack(value, 'deeplink')).toBe(false);
  expect(events).toEqual([
    expect.objectContaining({ action: 'invalid', reason: 'not_in_whitelist', track_value: value }),
  ]);
});

const fetched = configOf([{ id: 'pace', keys: { king: 'two' } }]);

test.each<[string, (store: ExperimentsStore) => void, string | null, string]>([
  [
    'brings a file that knows it',
    (store) => store.ingestFetchedText(fetched),
    'two',
    'targeting_match',
  ],
  [
    'brings another file',
    (store) => store.ingestFetchedText(configOf([{ id: 'pace' }])),
    'one',
    'not_in_whitelist',
  ],
  ['brings an invalid file', (store) => store.ingestFetchedText('{}'), null, 'config_fetch_failed'],
  ['fails', (store) => store.noteFetchFailure(), null, 'config_fetch_failed'],
])('a track that waits for the first file: the fetch %s', (_what, end, armId, reason) => {
  const { store, events } = startWith();
  store.noteFetchStarted();
  expect(store.getArm('pace').armId).toBeNull();
  store.applyForcedTrack('king', 'adjust');
  store.applyForcedTrack('king', 'adjust');
  expect(events).toEqual([]);
  end(store);
  expect(store.getArm('pace').armId).toBe(armId);
  const forced = events.filter(({ name }) => name === 'exp_forced');
  expect(forced.map((event) => event.reason)).toEqual([reason]);
});

test('a fetched file counts from the next launch, except for new layers that a track asks for', () => {
  const { store, events, stored } = startWith(configOf([{ id: 'pace' }]));
  store.noteFetchStarted();
  store.assignAll();
  store.applyForcedTrack('king', 'adjust');
  store.applyForcedTrack('queen', 'adjust');
  const next = configOf([
    { id: 'pace', exp: 'e2', keys: { queen: 'two' } },
    { id: 'fresh', keys: { king: 'two' } },
    { id: 'later' },
  ]);
  expect(store.ingestFetchedText(next)).toBe(true);
  expect(store.expVector()).toBe('pace:e1:one;fresh:e1:two');
  const forced = events.filter(({ name }) => name === 'exp_forced');
  expect(forced.map(({ track_value, reason }) => [track_value, reason])).toEqual([
    ['king', 'targeting_match'],
    ['queen', 'not_in_whitelist'],
  ]);
  expect(start(stored).store.expVector()).toBe('pace:e2:one;fresh:e1:two;later:e1:one');
});

test('stored arms that make no sense are passed over', () => {
  const stored = new Map([
    [CONFIG, configOf([{ id: 'constructor' }])],
    [ASSIGN, '{"v":1,"layers":{"constructor":{"armId":"gone","source":"forced"},"x":null}}'],
  ]);
  const { store } = start(stored);
  expect([store.layerIds(), store.getArm('constructor').armId]).toEqual([['constructor'], 'one']);
});
