/*
 * Drives the ads bridge through full round trips: the injected script runs in a fake page, the
 * message it posts goes to handleAdsMessage, and the answer script runs in that same page. Only
 * the ads and the telemetry are mocked; the AdsPolicy is real, so its cap, level gate and cooldown
 * decide as they do in the app. Requests within one test share that policy, so their order
 * matters. The parser also has a table of its own.
 */
import { AdsPolicy, INTERSTITIAL_MIN_LEVEL } from '@/data/ads/adsPolicy';
import { messageOf, openFakePage } from '@/screens/arcade/game/bridge/fakePage';

import {
  ADS_TAG,
  buildAdsInject,
  handleAdsMessage,
  parseAdsRequest,
  type AdsBridgeContext,
} from './adsBridge';

/**
 * The defaults form a valid rewarded request, and the spread comes last, so a case names only the
 * field that it changes.
 */
const request = (fields: object) =>
  messageOf({ tag: ADS_TAG, op: 'requestRewarded', placement: 'revive', reqId: 'r1', ...fields });
const rewarded = { op: 'requestRewarded', placement: 'revive', reqId: 'r1' };

// 'level_end' is no placement for a reward, but an interstitial ignores the field and leaves it
// out of the result. An id of 65 characters is one too long. The padding alone fills 2048
// characters, so the other fields push that message over the limit.
test.each<[object, object | null]>([
  [{}, rewarded],
  [{ placement: 'double_reward' }, { ...rewarded, placement: 'double_reward' }],
  [{ placement: 'level_end' }, null],
  [
    { op: 'requestInterstitial', placement: 'level_end', reqId: 'a_-9' },
    { op: 'requestInterstitial', reqId: 'a_-9' },
  ],
  [{ op: 'requestBanner' }, null],
  [{ reqId: 'a b' }, null],
  [{ reqId: '' }, null],
  [{ reqId: 'x'.repeat(65) }, null],
  [{ reqId: 7 }, null],
  [{ tag: `${ADS_TAG}.x` }, null],
  [{ pad: '-'.repeat(2048) }, null],
])('a request with %j is read as %j', (fields, expected) => {
  expect(parseAdsRequest(request(fields))).toEqual(expected);
});

/**
 * The changes replace a mock only in the context: the returned mocks are still the defaults, so a
 * test that passes its own showRewarded can't count calls on the returned one.
 */
function openGame(changes: Partial<AdsBridgeContext> = {}) {
  const page = openFakePage();
  // Each game gets a fresh map, so nothing that the policy stores reaches the next test.
  const stored = new Map<string, string>();
  const store = {
    get: (key: string) => stored.get(key),
    set: (key: string, text: string) => void stored.set(key, text),
  };
  // Both ads succeed by default, so a refusal comes from the policy or from what a test changed.
  const mocks = {
    showRewarded: jest.fn<ReturnType<AdsBridgeContext['showRewarded']>, unknown[]>(async () => ({
      kind: 'earned',
      amount: 10,
      type: 'gems',
    })),
    showInterstitial: jest.fn<ReturnType<AdsBridgeContext['showInterstitial']>, unknown[]>(
      async () => ({ shown: true }),
    ),
    track: jest.fn(),
  };
  const policy = new AdsPolicy(store, 'treatment', () => 1_000_000_000, 'live-a');
  const context: AdsBridgeContext = {
    hidden: false,
    takeRequest: () => true,
    gameKey: 'live-a',
    os: 'android',
    policy,
    interstitialEnabled: true,
    inject: (script) => void page.run(script),
    ...mocks,
    ...changes,
  };
  page.run(`${buildAdsInject()}window.__talvoHostAck=function(r){hear(r.op+' '+r.reqId);};`);
  /** Lets the page ask, and gives what its callback hears. */
  async function ask(js: string) {
    // With both lists emptied, index 0 belongs to this request. The events keep growing, which is
    // why the last one is read below.
    page.posted.length = page.heard.length = 0;
    const reqId = page.run(js);
    handleAdsMessage(messageOf(page.posted[0]), context);
    // handleAdsMessage returns before its promises settle; advancing by zero lets them finish
    // before the answer is read.
    await jest.advanceTimersByTimeAsync(0);
    // The callback hears the answer first and the acknowledgement follows; anything after these
    // two would be a second answer.
    const [answer, acknowledgement, ...more] = page.heard;
    expect(acknowledgement).toBe(`result ${reqId}`);
    expect(more).toEqual([]);
    expect(page.events.at(-1)).toEqual(['talvo:ads:result', answer]);
    return answer;
  }
  return { ...mocks, policy, ask };
}

const REWARDED = `__ADS__.requestRewarded('revive',hear)`;
const INTERSTITIAL = `__ADS__.requestInterstitial('mine_1',hear)`;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('five rewards a day; a dismissed ad is not one of them', async () => {
  const { ask, showRewarded } = openGame();
  const answer = { reqId: expect.any(String), placement: 'revive' };
  showRewarded.mockResolvedValueOnce({ kind: 'dismissed' });
  expect(await ask(REWARDED)).toEqual({ ...answer, earned: false, amount: 0, reason: 'dismissed' });
  // If the dismissed ad above had counted, the fifth turn would already meet the cap.
  for (let i = 0; i < 5; i += 1) {
    expect(await ask(REWARDED)).toEqual({ ...answer, earned: true, amount: 10 });
  }
  expect(await ask(REWARDED)).toEqual({ ...answer, earned: false, amount: 0, reason: 'daily_cap' });
  // One dismissed and five earned make six; the capped request never got as far as an ad.
  expect(showRewarded).toHaveBeenCalledTimes(6);
});

// The first two are refused before an ad is asked for, the third passes on the reason of the ad
// itself, and the last shows a rejected promise becoming an answer.
test.each<[string, Partial<AdsBridgeContext>]>([
  ['ads_offline', { hidden: true }],
  ['unavailable', { os: 'web' }],
  ['no_fill', { showRewarded: async () => ({ kind: 'unavailable', reason: 'no_fill' }) }],
  ['show_failed', { showRewarded: () => Promise.reject(new Error('broken')) }],
])('a reward that cannot be had is answered with %s', async (reason, changes) => {
  const { ask } = openGame(changes);
  expect(await ask(REWARDED)).toMatchObject({ earned: false, amount: 0, reason });
});

test('a page that asks too often still gets its answers, but no ad and no report', async () => {
  const { ask, showRewarded, track } = openGame({ takeRequest: () => false });
  const reason = 'unavailable';
  expect(await ask(REWARDED)).toMatchObject({ earned: false, amount: 0, reason });
  expect(await ask(INTERSTITIAL)).toEqual({ reqId: 'mine_1', shown: false, reason });
  expect(showRewarded).not.toHaveBeenCalled();
  expect(track).not.toHaveBeenCalled();
});

test('an interstitial that the brand does not show is answered and counted once', async () => {
  const { ask, track, showInterstitial } = openGame({ interstitialEnabled: false });
  const answer = { shown: false, reason: 'brand_off' };
  expect(await ask(INTERSTITIAL)).toEqual({ reqId: 'mine_1', ...answer });
  // Comparing the whole list of calls proves that there was just one. The level is 0 because no
  // game event was observed.
  expect(track.mock.calls).toEqual([
    ['ads_interstitial_decision', { game: 'live-a', ab_group: 'treatment', level: 0, ...answer }],
  ]);
  expect(showInterstitial).not.toHaveBeenCalled();
});

test('where the brand shows interstitials, the pacing and the ad decide', async () => {
  const { ask, policy, showInterstitial } = openGame();
  expect(await ask(INTERSTITIAL)).toMatchObject({ reason: 'level_gate' });
  for (let i = 0; i < INTERSTITIAL_MIN_LEVEL; i += 1) policy.observeGameEvent('level_end');
  // The failed ad must not start the cooldown, or the next request would not be shown. The one
  // that is shown does start it, as the last request finds.
  showInterstitial.mockRejectedValueOnce(new Error('broken'));
  expect(await ask(INTERSTITIAL)).toMatchObject({ shown: false, reason: 'show_failed' });
  expect(await ask('__ADS__.requestInterstitial(hear)')).toMatchObject({
    shown: true,
    reason: 'shown',
  });
  expect(await ask(INTERSTITIAL)).toMatchObject({ shown: false, reason: 'cooldown' });
});

test('an interface of the page itself stays', () => {
  const { run } = openFakePage();
  run(`window.__ADS__={mine:true};${buildAdsInject()}`);
  expect(run('__ADS__')).toEqual({ mine: true });
});
