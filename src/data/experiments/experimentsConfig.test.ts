/*
 * Pins the bucketing hash, the way arms divide the buckets, and the validator's verdicts. One
 * valid config is built at the top, and the small helpers spread changes over it, so a case made
 * with them shows just what it alters. Accepted values go through the validator twice, as text and
 * as an object, while refused ones must give null.
 */
import { armForBucket, bucketOf, fnv1a32 } from './bucketing';
import { validateExperimentsConfig } from './experimentsConfig';

/**
 * The arm without weight stands between two others on purpose: it has to take no bucket, so "c"
 * begins at 5000, right where "b" ends.
 */
const arms = [
  { id: 'a', weight: 2500 },
  { id: 'b', weight: 2500 },
  { id: 'none', weight: 0 },
  { id: 'c', weight: 5000 },
];
const experiment = { id: 'exp', status: 'running', arms, default_arm: 'a' };
const layer = { id: 'layer', salt: 's', experiments: [experiment] };
const config = { version: 1, layers: [layer] };

/**
 * The copies are shallow: a change replaces a whole field, so a list has to be given in full.
 */
const withLayer = (changes: object) => ({ ...config, layers: [{ ...layer, ...changes }] });
const withExperiment = (changes: object) =>
  withLayer({ experiments: [{ ...experiment, ...changes }] });
/**
 * The first three arms hold 5000 together, so 4999 makes a total of 9999 and 5001 one of 10001.
 */
const withLastWeight = (weight: number) =>
  withExperiment({ arms: [...arms.slice(0, 3), { id: 'c', weight }] });

// The numbers are fixed because another hash would move devices to other buckets. The Chinese
// character is one UTF-16 unit but three bytes in UTF-8, so hashing by bytes would fail here.
test('the hash goes by whole UTF-16 units, and an id keeps its bucket', () => {
  expect(['', 'abc', '\u4e2d'].map(fnv1a32)).toEqual([2166136261, 440920331, 677484088]);
  expect(bucketOf('abc', 'x')).toBe(4497);
});

test('arms share the buckets in their order', () => {
  // The first and the last bucket of each arm that has weight.
  const buckets = [0, 2499, 2500, 4999, 5000, 9999];
  const chosen = buckets.map((bucket) => armForBucket(experiment, bucket));
  expect(chosen).toEqual(['a', 'a', 'b', 'b', 'c', 'c']);
});

test.each<[string, unknown]>([
  ['plain', config],
  ['with every field', { ...config, experiments_enabled: false, min_app_build: 0 }],
  ['a layer without experiments', withLayer({ experiments: [] })],
  ['an experiment that is paused', withExperiment({ status: 'paused' })],
  ['fields of later versions', withExperiment({ note: 'kept' })],
  ['campaign keys', withExperiment({ deeplink_keys: { track: { king: 'c' } } })],
])('valid: %s', (_what, value) => {
  expect(validateExperimentsConfig(JSON.stringify(value))).toEqual(value);
  // The unknown top-level key is dropped, since the validator builds that object anew. Layers are
  // handed on as they came, which is why the "note" of an experiment survives.
  expect(validateExperimentsConfig({ ...Object(value), other: 1 })).toEqual(value);
});

test.each<[string, unknown]>([
  ['no JSON', '{'],
  ['null', 'null'],
  ['a list', []],
  ['version 0', { ...config, version: 0 }],
  ['a version as text', { ...config, version: '1' }],
  ['enabled as text', { ...config, experiments_enabled: 'true' }],
  ['enabled null', { ...config, experiments_enabled: null }],
  ['a build of null', { ...config, min_app_build: null }],
  ['a build below 0', { ...config, min_app_build: -1 }],
  ['two layers of one id', { ...config, layers: [layer, layer] }],
  ['no salt', withLayer({ salt: '' })],
  ['an id of 65 characters', withLayer({ id: 'a'.repeat(65) })],
  ['an upper-case id', withLayer({ id: 'Layer' })],
  ['an id that begins with a digit', withLayer({ id: '1st' })],
  ['two running', withLayer({ experiments: [experiment, { ...experiment, id: 'other' }] })],
  [
    'two experiments of one id',
    withLayer({ experiments: [{ ...experiment, status: 'paused' }, experiment] }),
  ],
  ['weights of 9999', withLastWeight(4999)],
  ['weights of 10001', withLastWeight(5001)],
  [
    'a broken weight',
    withExperiment({
      arms: [
        { id: 'a', weight: 2500.5 },
        { id: 'b', weight: 7499.5 },
      ],
    }),
  ],
  [
    'two arms of one id',
    withExperiment({
      arms: [
        { id: 'a', weight: 5000 },
        { id: 'a', weight: 5000 },
      ],
    }),
  ],
  ['a default that is no arm', withExperiment({ default_arm: 'd' })],
  ['campaign keys of null', withExperiment({ deeplink_keys: null })],
  ['a campaign key without its arm', withExperiment({ deeplink_keys: { track: { king: 'd' } } })],
])('refused: %s', (_what, value) => {
  expect(validateExperimentsConfig(value)).toBeNull();
});
