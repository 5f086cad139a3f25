/*
 * Checks the attribution bridge in both directions. Inbound, calls are parsed, and events tracked
 * in a fake page go through the handler to a fake SDK. Outbound, delivery scripts run in the page,
 * which listens to one kind before its delivery and to the other after it.
 */
import { fakeAttribution, makeFakeAttributionSdk } from '@/platform/fakes/attributionSdk';
import { messageOf, openFakePage } from '@/screens/arcade/game/bridge/fakePage';

import {
  ATTRIBUTION_TAG,
  attributionPayloadOf,
  buildAttributionDeliverJs,
  buildAttributionInjectJs,
  handleAttributionMessage,
  parseAttributionCall,
} from './attributionBridge';

// Jest hoists this above the imports, so the bridge already sees these tokens when it loads. They
// cover a good entry, a token that is one character too long and an event that isn't passed on.
jest.mock('@/data/build/brand.gen', () => ({
  ...jest.requireActual('@/data/build/brand.gen'),
  ADJUST_APP_TOKEN_ANDROID: 'abcdefghijkl',
  ADJUST_EVENT_TOKENS_ANDROID: 'play_30s=abc123, publish=toolong, level_up=def456',
}));

const call = (fields: object) =>
  messageOf({ tag: ATTRIBUTION_TAG, op: 'track', evt: 'play_30s', ...fields });

// The second column holds the values that remain, or null for a rejected call. Values that aren't
// an object leave the call valid but empty, and a text of 200 characters is kept whole.
test.each<[object, object | null]>([
  [{}, {}],
  [
    { values: { a: 'x'.repeat(200), b: 1, c: true, d: null } },
    { a: 'x'.repeat(200), b: 1, c: true },
  ],
  [{ values: 'text' }, {}],
  [{ evt: 'play-30s' }, null],
  [{ op: 'set' }, null],
  [{ pad: '-'.repeat(2048) }, null],
])('a call with %j holds the values %j', (fields, values) => {
  const expected = values && { op: 'track', evt: 'play_30s', values };
  expect(parseAttributionCall(call(fields))).toEqual(expected);
});

test('the engagement events that have a token reach the attribution SDK', () => {
  const { sdk } = makeFakeAttributionSdk();
  fakeAttribution.sdk = sdk;
  const { run, posted } = openFakePage();
  run(`${buildAttributionInjectJs()}
    ['play_30s','publish','level_up','constructor','No!'].forEach(function(evt){__ATTRIBUTION__.track(evt,{});});`);
  for (const message of posted) {
    handleAttributionMessage(messageOf(message), { takeReport: () => true });
  }
  // Five events are tracked and one arrives: play_30s, by its token and not by its name.
  expect(sdk.trackEvent.mock.calls).toEqual([['abc123']]);
});

test('a page hears where it came from, also when it begins to listen late', () => {
  const { run, heard, events } = openFakePage();
  // The empty campaign and the trackerName are both left out of what the page hears.
  const payload = attributionPayloadOf({ network: 'Net', campaign: '', trackerName: 'x' });
  const link = { status: 'deferred', url: 'vzk://arcade?landing=king' } as const;
  run(`${buildAttributionInjectJs()}__ATTRIBUTION__.onAttribution(hear);`);
  run(buildAttributionDeliverJs('attribution', payload));
  run(buildAttributionDeliverJs('deeplink', link));
  // The unknown kind must leave no trace. The deep link's listener is added after the delivery and
  // still gets the link.
  run(`__ATTRIBUTION__._deliver('other',1);__ATTRIBUTION__.onDeepLink(hear);`);
  expect(heard).toEqual([{ network: 'Net' }, link]);
  // Each delivery fires one event; the late listener doesn't cause another.
  expect(events).toEqual([
    ['talvo:attribution:attribution', { network: 'Net' }],
    ['talvo:attribution:deeplink', link],
  ]);
});
