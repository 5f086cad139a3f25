/*
 * Sends one sample through the six tracking functions and runs the recorded properties through the
 * real catalog filter. A property that the catalog lacks would vanish there and make the
 * comparison fail.
 */
import { track } from '@/data/telemetry/telemetry';
import { filterProps } from '@/data/telemetry/telemetryEvents';

import * as events from './rvEvents';

// Only the sending is replaced, so the calls keep the properties as they were before filtering.
jest.mock('@/data/telemetry/telemetry', () => ({ track: jest.fn() }));

const offer = {
  group: 'a2',
  hostGame: 'live-a',
  targetGame: 'live-b',
  sessionId: 'rv-1',
  hook: 'revive',
  touchpoint: 'revive',
  rewardAmount: 50,
  matchKind: 'cross',
  matchBucket: 'same_first',
  creativeKind: 'playable',
} as const;

// The catalog drops what it doesn't declare without a word.
test('the catalog keeps all that is told of an offer', () => {
  events.trackRvSlotShown(offer);
  events.trackRvOptIn(offer);
  events.trackRvComplete({
    ...offer,
    watchMs: 1,
    trialMs: 2,
    firstInputMs: 3,
    trialEndState: 'win',
  });
  events.trackRvPlayClick({ ...offer, handoff: 'jump' });
  const play = { playMs: 1, firstPlay: true, preheated: false, firstFrameMs: 2 };
  events.trackRvTargetPlay({ ...offer, ...play });
  events.trackExtAdRevenue({ ...offer, ecpm: 1, network: 'n' });
  // The count guards the loop below, which would pass without checking anything if no call were
  // recorded.
  const calls = jest.mocked(track).mock.calls;
  expect(calls).toHaveLength(6);
  for (const [event, props = {}] of calls) expect(filterProps(event, props)).toEqual(props);
});
