/*
 * Checks the analytics bridge from the parsing of single messages to its effects on telemetry, ads
 * and the host. The telemetry module is mocked for the whole file, so recorded calls carry over
 * from one test to the next unless cleared. The later tests cover two separate limits: the host's
 * takeReport, which is stubbed here, and the one inside the injected script, which runs against a
 * fake clock.
 */
import { track } from '@/data/telemetry/telemetry';
import { messageOf, openFakePage } from '@/screens/arcade/game/bridge/fakePage';
import { makeGameAds } from '@/screens/arcade/game/rewards/gameAds';

import {
  ANALYTICS_TAG,
  buildAnalyticsInjectJs,
  handleAnalyticsMessage,
  parseAnalyticsCall,
} from './analyticsBridge';

jest.mock('@/data/telemetry/telemetry', () => ({ track: jest.fn() }));

const call = (fields: object) =>
  messageOf({ tag: ANALYTICS_TAG, op: 'track', evt: 'custom', ...fields });
const numbered = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`p${index}`, index]));

// The last column holds the props that remain, or null where the whole call is rejected. A text of
// 128 characters is kept, while one of 129 is skipped without using up one of the 16 places.
test.each<[string, object, object | null]>([
  ['no props', {}, {}],
  ['props as a list', { props: [1] }, {}],
  [
    'mixed props',
    { props: { a: 'x', b: 0, c: false, d: null, e: {}, f: [1] } },
    { a: 'x', b: 0, c: false },
  ],
  ['20 props', { props: numbered(20) }, numbered(16)],
  [
    'skipped props in between',
    { props: { no: null, long: 'x'.repeat(129), ...numbered(16) } },
    numbered(16),
  ],
  ['a text of 128 characters', { props: { a: 'x'.repeat(128) } }, { a: 'x'.repeat(128) }],
  ['an event in capitals', { evt: 'Custom' }, null],
  ['a long event', { evt: 'x'.repeat(49) }, null],
  ['another op', { op: 'flush' }, null],
  ['another tag', { tag: `${ANALYTICS_TAG}1` }, null],
  ['a long text', { pad: '-'.repeat(4096) }, null],
])('%s', (_, fields, props) => {
  expect(parseAnalyticsCall(call(fields))).toEqual(props && { op: 'track', evt: 'custom', props });
});

/**
 * Reports are allowed unless a test passes its own takeReport. The ads object is a real one, so
 * its policy can be inspected afterwards.
 */
const openHost = (takeReport = () => true) => ({
  gameKey: 'live-a',
  ads: makeGameAds('live-a'),
  takeReport,
  onPlayable: jest.fn(),
});

test('known events are recorded for the game that is open, whatever the page says', () => {
  const { run, posted } = openFakePage();
  run(`${buildAnalyticsInjectJs()}
    function Level(){this.level=3;} Level.prototype={mode:'hard',deep:{}};
    __ANALYTICS__.track('level_start',Object.assign(new Level(),{game:'other'}));
    __ANALYTICS__.track('boss_seen');__ANALYTICS__.track();`);
  for (const message of posted) handleAnalyticsMessage(messageOf(message), openHost());
  // All three calls are posted, so it is the handler that leaves out the unknown boss_seen and the
  // call without a name.
  expect(posted).toHaveLength(3);
  expect(jest.mocked(track).mock.calls).toEqual([
    ['game_level_start', { level: 3, mode: 'hard', game: 'live-a' }],
  ]);
});

test('beyond the limit nothing is recorded, but a game that can be played still shows', () => {
  // The test before this one has left a recorded call in the shared mock.
  jest.mocked(track).mockClear();
  const host = openHost(() => false);
  for (const evt of ['custom', 'level_end', 'playable'])
    handleAnalyticsMessage(call({ evt }), host);
  expect(track).not.toHaveBeenCalled();
  // The refusal comes before the ads policy is told, so level_end leaves the observed level at 0.
  expect(host.ads.policy.observedLevel).toBe(0);
  expect(host.onPlayable).toHaveBeenCalledTimes(1);
});

test('a page that reports without end reaches the app only so often', () => {
  // The page reads this variable as its clock, so time passes only when the test says so.
  let now = 1000;
  const { run, posted } = openFakePage({ Date: { now: () => now } });
  run(buildAnalyticsInjectJs());
  const flood = () => run(`for(var i=0;i<1000;i++)__ANALYTICS__.track('custom');`);
  flood();
  // Of 1000 calls at one instant 200 get through. After 100 ms another 1000 add just 30, which
  // makes 230 in total.
  expect(posted).toHaveLength(200);
  now += 100;
  flood();
  expect(posted).toHaveLength(230);
});
