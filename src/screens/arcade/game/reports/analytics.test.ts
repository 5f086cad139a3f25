/*
 * Checks how analytics texts are parsed, then follows events from a page's track call to the
 * recording function. The table starts from one valid call and overrides or adds fields, so a row
 * shows what a single deviation does. The last test runs the injected script in a fake page and
 * hands what it posted to the handler as JSON.
 */
import {
  ANALYTICS_TAG,
  buildAnalyticsInjectJs,
  handleAnalyticsMessage,
  parseAnalyticsCall,
} from './analytics';
import { openFakePage } from '@/screens/arcade/game/bridge/fakePage';

const call = (fields: object) =>
  JSON.stringify({ tag: ANALYTICS_TAG, op: 'track', evt: 'custom', ...fields });
const numbered = (count: number) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [`p${index}`, index]));

// The last column holds the props that survive; null means that the whole call is rejected.
// Unusable props are dropped one by one, and skipped ones don't count towards the 16.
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
  // An empty object is truthy, so a row with {} still expects a full call, while null stays null.
  expect(parseAnalyticsCall(call(fields))).toEqual(props && { op: 'track', evt: 'custom', props });
});

test('known events are recorded for the game that is open, whatever the page says', () => {
  const { run, posted } = openFakePage();
  // The level is an own field and the mode an inherited one, and both are expected in the record.
  // The nested object is dropped, and the page's own game gives way to live-a.
  run(`${buildAnalyticsInjectJs()}
    function Level(){this.level=3;} Level.prototype={mode:'hard',deep:{}};
    __ANALYTICS__.track('level_start',Object.assign(new Level(),{game:'other'}));
    __ANALYTICS__.track('boss_seen');__ANALYTICS__.track();`);
  // It throws on purpose: the handler must still return true.
  const track = jest.fn(() => {
    throw new Error('broken');
  });
  const handled = posted.map((message) =>
    handleAnalyticsMessage(JSON.stringify(message), 'live-a', track),
  );
  expect(handled).toEqual([true, true, true]);
  // Of three posted messages one is recorded: boss_seen isn't a known event, and the last call
  // names none.
  expect(track.mock.calls).toEqual([
    ['game_level_start', { level: 3, mode: 'hard', game: 'live-a' }],
  ]);
  expect(handleAnalyticsMessage('{"type":"rv_hook"}', 'live-a', track)).toBe(false);
});
