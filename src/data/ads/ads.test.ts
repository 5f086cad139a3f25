/*
 * Plays whole ad runs against a fake network: a test launches the ad modules, asks for an ad,
 * feeds in network events with tell and checks the one record that comes back. Fake timers let a
 * load timeout of 30 seconds pass at once, and advancing them also gives waiting promises their
 * turn. What the fakes collect shows which ads were released, shown or reported. The last two
 * tests need no launch: they check the choice of unit ids and the reading of a developer's link.
 */
import { fakeLaunch } from '@/data/telemetry/fakeLaunch';
import { makeFakeGma } from '@/platform/fakes/ads';
import { makeFakeAttributionSdk } from '@/platform/fakes/attributionSdk';
import type { AdEvent } from '@/platform/ads';

import { parseAdsDevUrl } from './adsDevUrl';
import { firstUnitId, interstitialUnitId, rewardedUnitId } from './adUnits';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/** A start of the app beside an ad network; null for a phone without one. */
function launch(gma: ReturnType<typeof makeFakeGma> | null = makeFakeGma()) {
  // The modules are required here, not imported at the top, because initAds keeps the SDK and a
  // successful start in module variables that would otherwise carry over from test to test.
  const { pixels, attribution } = fakeLaunch();
  const load = jest.requireActual;
  const platform = load<typeof import('@/platform/fakes/ads')>('@/platform/fakes/ads');
  // Set before the first ad is asked for: initAds looks the SDK up once and keeps the answer, even
  // when it is null.
  platform.fakeGma.sdk = gma?.sdk ?? null;
  const { sdk: adjust } = makeFakeAttributionSdk();
  attribution.fakeAttribution.sdk = adjust;
  const { showRewarded } = load<typeof import('./rewardedAds')>('./rewardedAds');
  const interstitials = load<typeof import('./interstitials')>('./interstitials');

  async function tell(...events: (AdEvent | AdEvent['type'])[]): Promise<void> {
    for (const event of events) {
      // Lets consent and initialization finish first, so that the ad exists. Without this the
      // event would find an empty list and be dropped by the optional chaining.
      await pass(0);
      gma?.ads.at(-1)?.tell(typeof event === 'string' ? ({ type: event } as AdEvent) : event);
    }
    await pass(0);
  }
  return {
    loadNativeGma: platform.loadNativeGma,
    tell,
    adjust,
    showRewarded,
    ...interstitials,
    impressions: () => pixels.filter(({ eventSubType }) => eventSubType === 'IaaImpression'),
  };
}

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
/**
 * The amount is unknown so that a test can send one of the wrong type.
 */
const earned = (amount: unknown = 10): AdEvent => ({
  type: 'earned',
  reward: { amount, type: 'gems' },
});
const unavailable = (reason: string) => ({ kind: 'unavailable', reason });
const REWARD = { kind: 'earned', amount: 10, type: 'gems' };

// Once earned, a reward outlives a later failure. An amount that isn't a number, such as '10',
// still counts as earned but pays 0.
test.each<[string, (AdEvent | AdEvent['type'])[], object]>([
  ['earned', ['loaded', 'opened', earned(), 'closed'], REWARD],
  ['earned, though the ad broke after it', ['loaded', 'opened', earned(), 'failed'], REWARD],
  ['earned without an amount', ['loaded', earned('10'), 'closed'], { ...REWARD, amount: 0 }],
  ['left early', ['loaded', 'opened', 'closed'], { kind: 'dismissed' }],
  ['no ad', ['failed'], unavailable('no_fill')],
])('a rewarded ad: %s', async (_how, events, result) => {
  const gma = makeFakeGma();
  const { showRewarded, tell } = launch(gma);
  const answer = showRewarded('revive');
  await tell(...events);
  expect(await answer).toEqual(result);
  // Exactly one ad was made and it was let go, however the run ended.
  expect(gma.ads.map(({ isReleased }) => isReleased)).toEqual([true]);
  // A load timer left running would show up here.
  expect(jest.getTimerCount()).toBe(0);
});

test('an ad that takes 30 seconds to load is given up, and not shown later', async () => {
  const gma = makeFakeGma();
  const { showRewarded, tell } = launch(gma);
  const answer = showRewarded('revive');
  await pass(30_000);
  expect(await answer).toEqual(unavailable('load_timeout'));
  // The answer is already out by now, so a late load must not put an ad on the screen.
  await tell('loaded');
  expect(gma.ads[0]?.show).not.toHaveBeenCalled();
});

test('a rewarded ad whose game was left while it loaded is not shown', async () => {
  const gma = makeFakeGma();
  const { showRewarded, tell } = launch(gma);
  // The caller is asked only after loading, so the ad exists and has to be released unshown.
  const answer = showRewarded('revive', {}, { stillWanted: () => false });
  await tell('loaded');
  expect(await answer).toEqual(unavailable('stale'));
  expect(gma.ads).toEqual([expect.objectContaining({ isReleased: true })]);
  expect(gma.ads[0]?.show).not.toHaveBeenCalled();
});

test('an ad that refuses to be made or shown is no failure of the app', async () => {
  const gma = makeFakeGma();
  const { showRewarded, tell } = launch(gma);
  // Throws while the ad is being made, so this first attempt adds nothing to gma.ads, and ads[0]
  // below belongs to the second attempt.
  gma.sdk.createRewarded.mockImplementationOnce(() => {
    throw new Error('no activity');
  });
  expect(await showRewarded('revive')).toEqual(unavailable('load_failed'));
  const answer = showRewarded('revive');
  // The ad must exist before its show can be made to fail.
  await pass(0);
  gma.ads[0]?.show.mockRejectedValueOnce(new Error('no activity'));
  await tell('loaded');
  expect(await answer).toEqual(unavailable('show_failed'));
  // Plain objects inherit a 'constructor' property, so a careless lookup would take this name for
  // a known placement.
  expect(await showRewarded('constructor')).toEqual(unavailable('bad_placement'));
});

test('consent is asked for until it is given, once for all who wait', async () => {
  const gma = makeFakeGma();
  const { showRewarded, tell } = launch(gma);
  const { gatherConsent, storedConsent, initialize } = gma.sdk;

  gatherConsent.mockResolvedValueOnce(false);
  // Two requests in the same turn share one pending start, hence one consent call and the same
  // refusal for both.
  const refused = await Promise.all([showRewarded('revive'), showRewarded('gems_small')]);
  expect(refused).toEqual([unavailable('consent_denied'), unavailable('consent_denied')]);
  expect(gatherConsent).toHaveBeenCalledTimes(1);

  // From here on each consent request fails, and the outcome hangs on the stored choice.
  gatherConsent.mockRejectedValue(new Error('offline'));
  expect(await showRewarded('revive')).toEqual(unavailable('consent_unavailable'));
  storedConsent.mockRejectedValueOnce(new Error('none'));
  expect(await showRewarded('revive')).toEqual(unavailable('consent_unavailable'));
  // Stored consent now carries the start past the failed request, so initialize is reached and can
  // fail.
  storedConsent.mockResolvedValue(true);
  initialize.mockRejectedValueOnce(new Error('broken'));
  expect(await showRewarded('revive')).toEqual(unavailable('init_failed'));

  // The first round starts the network successfully; the second reuses that start.
  for (let n = 0; n < 2; n += 1) {
    const answer = showRewarded('revive');
    await tell('loaded', 'closed');
    expect(await answer).toEqual({ kind: 'dismissed' });
  }
  // One call for the shared refusal, two without usable stored consent, one for the failed
  // initialize and one for the first round of the loop. The second round adds none.
  expect(gatherConsent).toHaveBeenCalledTimes(5);
});

test('a phone without ads is asked once', async () => {
  const { showRewarded, loadNativeGma } = launch(null);
  expect(await showRewarded('revive')).toEqual(unavailable('no_native_module'));
  // A missing SDK is remembered as null, which differs from undefined, so the second request
  // doesn't look for it again.
  expect(await showRewarded('revive')).toEqual(unavailable('no_native_module'));
  expect(loadNativeGma).toHaveBeenCalledTimes(1);
});

test('what an ad paid is recorded; the attribution hears only of complete payments', async () => {
  const { showRewarded, tell, impressions, adjust } = launch();
  const pay = (value: unknown, currency: unknown): AdEvent => ({
    type: 'paid',
    payment: { value, currency, precision: 3 },
  });
  // Not awaited, because the answer comes only after the events below; the lane is malformed on
  // purpose.
  void showRewarded('gems_small', { session: 'live-a:r1', lane: 'C1-x', abGroup: 'control' });
  // These three payments reach the pixels but not the attribution.
  await tell('loaded', pay(0.0004567, 'usd'), pay(-1, 'EUR'), pay(NaN, 'EUR'));
  expect(adjust.trackAdRevenue).not.toHaveBeenCalled();
  // Zero is a complete payment: revenue of 0 is still passed on.
  await tell(pay(0, 'EUR'), 'closed');
  expect(adjust.trackAdRevenue.mock.calls).toEqual([
    [
      {
        source: 'admob_sdk',
        revenue: 0,
        currency: 'EUR',
        impressions: 1,
        network: 'admob',
        unit: rewardedUnitId(),
        placement: 'gems_small',
      },
    ],
  ]);
  // Micros are millionths, rounded: 0.0004567 gives 456.7 and so 457. A negative value or NaN is
  // recorded as 0, and the currency is put in capitals.
  const paid = impressions().map(({ value_micros, currency }) => `${value_micros} ${currency}`);
  expect(paid).toEqual(['457 USD', '0 EUR', '0 EUR', '0 EUR']);
  // The flavor 'a' comes out of the session 'live-a:r1', while the lane 'C1-x' is replaced by the
  // unknown one.
  expect(impressions()[0]).toMatchObject({
    subId: 'gems_small',
    session: 'live-a:r1',
    lane: 'c0-unknown',
    flavor: 'a',
    ab_group: 'control',
    precision: 'PRECISE',
    placement_kind: 'rewarded',
  });
});

// The same 'failed' event means no_fill before the ad opened and show_failed after it.
test.each<[string, (AdEvent | AdEvent['type'])[], object]>([
  ['seen', ['opened', 'closed'], { shown: true }],
  ['never opened', ['closed'], { shown: false, reason: 'not_opened' }],
  ['broken before it opened', ['failed'], { shown: false, reason: 'no_fill' }],
  ['broken after it', ['opened', 'failed'], { shown: false, reason: 'show_failed' }],
])('an interstitial that was loaded ahead: %s', async (_how, events, result) => {
  const { preloadInterstitial, tell } = launch();
  const handle = preloadInterstitial();
  // Asking too early is refused without harm: the handle goes on loading and can still be shown.
  expect(await handle.show()).toEqual({ shown: false, reason: 'not_ready' });
  await tell('loaded');
  expect([handle.loaded, await handle.ready]).toEqual([true, true]);

  const answer = handle.show();
  // The game closes in the same turn, and gives up what it holds.
  handle.dispose();
  // Already false while the ad is on its way to the screen, not just after it has closed.
  expect(handle.loaded).toBe(false);
  await tell(...events);
  expect(await answer).toEqual(result);
  // A spent handle doesn't repeat its first result.
  expect(await handle.show()).toEqual({ shown: false, reason: 'not_ready' });
});

test('an interstitial that nobody wants any more is given up', async () => {
  const gma = makeFakeGma();
  const { preloadInterstitial, showInterstitial, tell } = launch(gma);
  const handle = preloadInterstitial();
  // Gets the ad made before it is disposed of, so that there is something to release.
  await pass(0);
  handle.dispose();
  expect(await handle.ready).toBe(false);
  // An ad that died before it was shown answers with the reason it died.
  expect(await handle.show()).toEqual({ shown: false, reason: 'disposed' });

  const stale = showInterstitial({}, { stillWanted: () => false });
  await tell('loaded');
  expect(await stale).toEqual({ shown: false, reason: 'stale' });
  // A failed load outranks the caller's change of mind: the reason is load_timeout, not stale.
  const late = showInterstitial({}, { stillWanted: () => false });
  await pass(30_000);
  expect(await late).toEqual({ shown: false, reason: 'load_timeout' });
  expect(gma.ads.map(({ isReleased }) => isReleased)).toEqual([true, true, true]);
});

test('only an id of the right form takes the place of the sample', () => {
  const id = 'ca-app-pub-1234567890123456/1234567890';
  expect(firstUnitId([undefined, '', `${id} `, id.replace('1234567890/', '/'), id], 'x')).toBe(id);
  expect(firstUnitId([''], 'x')).toBe('x');
  // Holds as long as neither the build nor the brand supplies a well-formed id for these
  // platforms.
  expect([interstitialUnitId('web'), interstitialUnitId('ios')]).toEqual([
    'ca-app-pub-3940256099942544/1033173712',
    'ca-app-pub-3940256099942544/4411468910',
  ]);
});

// Scheme and path match in any case, %5F is decoded to an underscore, and a digit in the scheme
// rules the link out.
test.each([
  ['VZK://DEV/ADS/REWARDED', 'revive'],
  ['vzk://dev/ads/rewarded?x=1&placement=gems%5Fsmall', 'gems_small'],
  ['vzk://dev/ads/interstitial', undefined],
  ['vzk2://dev/ads/rewarded', undefined],
])('the link %s asks for %s', (url, placement) => {
  expect(parseAdsDevUrl(url)?.placement).toBe(placement);
});
