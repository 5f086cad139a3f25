/*
 * Runs the attribution module against a fake SDK and a fake store, with time under the tests'
 * control. Each launch loads the module afresh, since it keeps the known record, the SDK and the
 * started flag in module variables. The tests then report through the fake, move the clock, and
 * look at what readers get and what is stored.
 */
import { NS } from '@/data/storage/kv';
import type * as FakeSdk from '@/platform/fakes/attributionSdk';
import type * as FakeStore from '@/platform/fakes/keyValueStore';

/**
 * Written out and not taken from KV_KEYS, so that a changed key, which would orphan what earlier
 * launches stored, fails here.
 */
const ATTRIBUTION = 'adjustAttribution.v1';
const LINK = 'adjustAttribution.deeplink.v1';
const STORED = JSON.stringify({ v: 1, attribution: { network: 'stored' } });

/** A start of the app, with or without an SDK, that finds these stored entries. */
function launch({ hasSdk = true, stored = {} as Record<string, string> } = {}) {
  // Without this, a second launch would find the SDK already started and the last test's
  // attribution still known.
  jest.resetModules();
  // doMock is not hoisted, so it takes effect here, before the module is loaded below. Without an
  // app token the SDK would never be started.
  jest.doMock('@/data/build/brand.gen', () => ({
    ...jest.requireActual('@/data/build/brand.gen'),
    ADJUST_APP_TOKEN_ANDROID: 'abcdefgh1234',
  }));
  // The fakes are loaded after the reset, from the same registry as the module. A plain import at
  // the top would give other instances, which is why only their types are imported there.
  const store = jest.requireActual<typeof FakeStore>('@/platform/fakes/keyValueStore');
  const entries = store.fakeEntries(NS);
  Object.entries(stored).forEach(([key, value]) => entries.set(key, value));
  const fakes = jest.requireActual<typeof FakeSdk>('@/platform/fakes/attributionSdk');
  const fake = fakes.makeFakeAttributionSdk();
  if (hasSdk) fakes.fakeAttribution.sdk = fake.sdk;
  const app = jest.requireActual<typeof import('./adjustAttribution')>('./adjustAttribution');
  return { ...app, ...fake, entries };
}

/** What the promise has given by now, if anything. */
function outcomeOf<T>(promise: Promise<T>) {
  // Stays an empty object while the promise is pending, which tells "no answer yet" from an answer
  // of null.
  const outcome: { value?: T } = {};
  void promise.then((value) => (outcome.value = value));
  return outcome;
}

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('only whole, usable fields of a report are kept, and a report without any is none', async () => {
  const { entries, readAdjustAttribution, report, adjustPixelEnvelopeFields } = launch();
  const arrival = readAdjustAttribution();
  const outcome = outcomeOf(arrival);
  // Nothing here is usable: 129 characters is one too many, the campaign is blank, the creative is
  // a number and costType is not a known field. The reader goes on waiting.
  report({ network: 'x'.repeat(129), campaign: ' ', creative: 7, costType: 'cpi' });
  await jest.advanceTimersByTimeAsync(0);
  expect(outcome).toEqual({});
  expect(entries.has(ATTRIBUTION)).toBe(false);

  // Exactly the limit. The spaces around it in the report are trimmed before the length is
  // checked, while the campaign of 129 is dropped whole, not cut.
  const network = 'x'.repeat(128);
  report({
    network: ` ${network} `,
    campaign: 'x'.repeat(129),
    clickLabel: 'label',
    costType: 'cpi',
  });
  await expect(arrival).resolves.toEqual({ network, clickLabel: 'label' });
  expect(JSON.parse(entries.get(ATTRIBUTION) ?? '')).toEqual({
    v: 1,
    attribution: { network, clickLabel: 'label' },
  });
  // A later report replaces the record and is not merged into it, so clickLabel is gone from the
  // fields.
  report({ network: 'later' });
  expect(adjustPixelEnvelopeFields()).toEqual({ network_name: 'later' });
  expect(entries.get(ATTRIBUTION)).toContain('later');
});

test.each([
  ['absent, first launch', { hasSdk: false }, 0, null],
  ['absent, later launch', { hasSdk: false, stored: { [ATTRIBUTION]: STORED } }, 0, 'stored'],
  ['silent', {}, 3000, null],
  [
    'silent, record of another version',
    { stored: { [ATTRIBUTION]: '{"v":2,"attribution":{}}' } },
    3000,
    null,
  ],
])('SDK %s', async (_name, world, waitMs, network) => {
  const outcome = outcomeOf(launch(world).readAdjustAttribution());
  // Still pending at 2999 ms and settled at 3000, which pins the wait to the millisecond. In the
  // rows with 0, the advance below only lets the promise callbacks run.
  if (waitMs > 0) {
    await jest.advanceTimersByTimeAsync(waitMs - 1);
    expect(outcome).toEqual({});
  }
  await jest.advanceTimersByTimeAsync(waitMs > 0 ? 1 : 0);
  // A null network expects null itself, and 'stored' expects { network: 'stored' }.
  expect(outcome).toEqual({ value: network && { network } });
});

test('arrival callbacks are called once each, in order, and never within the registering call', () => {
  const { initAdjustAttribution, whenAdjustAttributionArrives, report } = launch();
  const calls: string[] = [];
  initAdjustAttribution();
  whenAdjustAttributionArrives(() => {
    // A callback that throws must keep neither the next one from its turn nor the report from
    // returning.
    calls.push('first');
    throw new Error('broken');
  });
  whenAdjustAttributionArrives(() => calls.push('second'));
  report({ network: 'a' });
  // Both callbacks were used up by the first report. This one only replaces the known record,
  // hence 'late b' below.
  report({ network: 'b' });
  expect(calls).toEqual(['first', 'second']);
  whenAdjustAttributionArrives(({ network }) => calls.push(`late ${network}`));
  // The attribution is already known, yet the callback waits for a timer, so the caller has its
  // call-off function first.
  expect(calls).toHaveLength(2);
  jest.runAllTimers();
  expect(calls).toEqual(['first', 'second', 'late b']);
});

test('a deferred link is stored, cut to 512 characters', () => {
  const { entries, initAdjustAttribution, peekAdjustDeferredDeeplinkRaw, reportLink } = launch();
  initAdjustAttribution();
  // Blank or missing links are dropped before the store is touched, so they can't overwrite a good
  // one.
  reportLink('   ');
  reportLink(undefined);
  expect(entries.has(LINK)).toBe(false);
  // Trimmed first and cut second: the other way round, the leading space would leave room for only
  // 511 letters.
  reportLink(` ${'l'.repeat(600)} `);
  expect(peekAdjustDeferredDeeplinkRaw()).toBe('l'.repeat(512));
});

test('the SDK is started once, also when the start fails or asks back', async () => {
  const { sdk, readAdjustAttribution, initAdjustAttribution } = launch();
  // The start calls back into init. The started flag is set before the SDK is called, so the inner
  // call returns at once instead of recursing.
  sdk.start.mockImplementation(() => {
    initAdjustAttribution();
    throw new Error('broken');
  });
  const outcome = outcomeOf(readAdjustAttribution());
  initAdjustAttribution();
  // The failed start is swallowed, so the reader waits out its full time and gets null, not an
  // error.
  await jest.advanceTimersByTimeAsync(3000);
  expect(outcome).toEqual({ value: null });
  expect(sdk.start).toHaveBeenCalledTimes(1);
});

test('each device id is waited for on its own', async () => {
  const { sdk, readAdjustDeviceIds } = launch();
  // Only this id is answered. The silent one runs into its own timeout and does not cost the
  // caller the first.
  sdk.queryDeviceId.mockImplementation((answer) => answer(' adid '));
  const outcome = outcomeOf(readAdjustDeviceIds());
  await jest.advanceTimersByTimeAsync(3000);
  expect(outcome).toEqual({ value: { adid: 'adid' } });
  // A query that throws rejects inside the promise and counts as no id, as does the null below.
  // With neither id left, the result is null and not an empty object.
  sdk.queryDeviceId.mockImplementation(() => {
    throw new Error('broken');
  });
  sdk.queryGoogleAdId.mockImplementation((answer) => answer(null));
  await expect(readAdjustDeviceIds()).resolves.toBeNull();
});

// The region is trimmed before it is compared, so ' cn ' counts as cn. The ios row holds as long
// as the brand has no iOS token.
test.each([
  ['android', 'us', 'abcdefgh1234'],
  ['android', ' cn ', null],
  ['ios', 'us', null],
  ['web', 'us', null],
])('the app token for %s in %j is %j', (platform, region, token) => {
  expect(launch().adjustAppTokenForBuild(platform, region)).toBe(token);
});
