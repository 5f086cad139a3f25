/*
 * Checks which calls about experiment arms are accepted, and plays a full exchange between a fake
 * page and the handler. In that exchange the page starts with injected arms, posts its calls, and
 * the host's answer runs as a script in the same page. This shows both what the app records and
 * what the page sees afterwards.
 */
import { experimentsArmSnapshot } from '@/data/experiments/experiments';
import { track } from '@/data/telemetry/telemetry';
import { messageOf, openFakePage } from '@/screens/arcade/game/bridge/fakePage';

import { AB_TAG, abSnapshotOf, buildAbInjectJs, handleAbMessage, parseAbCall } from './armsBridge';

jest.mock('@/data/telemetry/telemetry', () => ({ track: jest.fn() }));
jest.mock('@/data/experiments/experiments', () => ({ experimentsArmSnapshot: jest.fn() }));

const call = (fields: object) =>
  messageOf({ tag: AB_TAG, op: 'end', layer: 'shop', id: 'shop-1', ...fields });

// A refresh is valid even with a bad layer, since it carries no fields of its own. An end needs
// two good names: capitals, a dot or 65 characters make it null.
test.each<[object, object | null]>([
  [{}, { op: 'end', layer: 'shop', id: 'shop-1' }],
  [{ op: 'refresh', layer: 'NO' }, { op: 'refresh' }],
  [{ layer: 'Shop' }, null],
  [{ layer: 'a.b' }, null],
  [{ id: 'x'.repeat(65) }, null],
  [{ op: 'start' }, null],
  [{ pad: '-'.repeat(2048) }, null],
])('a call with %j is read as %j', (fields, expected) => {
  expect(parseAbCall(call(fields))).toEqual(expected);
});

test('a page reads its arms, reports an end and gets the whole map anew', () => {
  const { run, posted, events, heard } = openFakePage();
  // The second script brings an empty map, yet the arms of the first still count: installing again
  // must not reset the page.
  run(buildAbInjectJs({ shop: 'cheap', intro: null, old: 'arm' }) + buildAbInjectJs({}));
  // Asking for constructor shows that a name inherited from Object.prototype isn't taken for an
  // arm.
  const arms = `['shop','intro','old','none','constructor'].map(__AB__.variant)`;
  expect(run(arms)).toEqual(['cheap', null, 'arm', null, null]);

  jest.mocked(experimentsArmSnapshot).mockReturnValue({ shop: 'dear' });
  const host = {
    takeReport: () => true,
    gameKey: 'live-a',
    answer: (script: string) => void run(script),
  };
  run(
    `window.__talvoHostAck=hear;__AB__.end('shop','shop-1');__AB__.end('Shop');__AB__.refresh();`,
  );
  // The end for Shop has a capital and no id, so it is dropped. Only the refresh leads to an
  // answer.
  for (const message of posted) handleAbMessage(messageOf(message), host);
  expect(jest.mocked(track).mock.calls).toEqual([
    ['experiment_end', { layer: 'shop', exp: 'shop-1', game: 'live-a' }],
  ]);
  expect(events).toEqual([['talvo:ab:deliver', { layers: { shop: 'dear' } }]]);
  expect(heard).toEqual([{ tag: AB_TAG, op: 'deliver', layers: { shop: 'dear' } }]);
  // The delivered map replaces the old one instead of being merged, so the layer old loses its
  // arm.
  expect(run(arms)).toEqual(['dear', null, null, null, null]);
});

test('a layer on which the store fails has no arm', () => {
  const getArm = (layer: string) => {
    if (layer === 'bad') throw new Error('broken');
    return { armId: 'arm', expId: null, source: 'random' as const };
  };
  // One failing layer becomes null and the good one keeps its arm.
  expect(abSnapshotOf({ getArm }, ['good', 'bad'])).toEqual({ good: 'arm', bad: null });
});
