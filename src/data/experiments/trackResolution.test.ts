/*
 * Follows an install's track from a link or an attribution to the frozen decision: parsing, rules,
 * the random draw, the race of the probes, and one full run. The pure functions are called
 * directly, while the last test runs the default probes over platform fakes, with telemetry and
 * Adjust mocked. Timers are faked, which makes the latencies exact. The module starts only once
 * per load, so a second test couldn't run initTrackResolution again.
 */
import {
  readAdjustAttribution,
  whenAdjustAttributionArrives,
} from '@/data/attribution/adjustAttribution';
import type { AttributionRecord } from '@/data/attribution/attributionRecord';
import { NS } from '@/data/storage/kv';
import { track } from '@/data/telemetry/telemetry';
import { fakeInstallReferrer } from '@/platform/fakes/installReferrer';
import { fakeEntries } from '@/platform/fakes/keyValueStore';
import { fakeLinks } from '@/platform/fakes/links';

import { initTrackResolution, peekFrozenTrack, whenTrackFrozen } from './trackResolution';
import {
  applyRandomFallback,
  BASELINE_TRACK_RULESET,
  decideTrack,
  parseNamingTrack,
  type TrackSignal,
} from './trackRules';
import { resolveTrackOnce, trackParamFromDeepLink, type TrackProbes } from './trackSignals';

jest.mock('@/data/telemetry/telemetry', () => ({ track: jest.fn() }));
jest.mock('@/data/attribution/adjustAttribution', () => ({
  readAdjustAttribution: jest.fn(async () => null),
  // No deferred link ever exists here, so the adjust probe rests on the attribution alone.
  peekAdjustDeferredDeeplinkRaw: () => null,
  whenAdjustAttributionArrives: jest.fn(),
}));

beforeEach(() => {
  jest.useFakeTimers({ now: 1_700_000_000_000 });
  // Drops the recorded calls but keeps the implementations, so readAdjustAttribution goes on
  // answering null.
  jest.clearAllMocks();
  fakeEntries(NS).clear();
  fakeLinks.launchAddress = null;
  fakeInstallReferrer.read = null;
});
afterEach(() => void jest.useRealTimers());

// The fragment doesn't count, a bad first value isn't replaced by a good second one, and 33
// letters are one more than a name may have.
test.each([
  ['app://x?a=1&track=UJMArcade#track=b', 'ujmarcade'],
  ['app://x?track=1st&track=second', null],
  ['app://x?track=a+b', null],
  ['app://x?track=%20gift%20', 'gift'],
  [`app://x?track=${'a'.repeat(33)}`, null],
  ['app://x', null],
  [undefined, null],
])('the link %s names the track %j', (address, name) => {
  expect(trackParamFromDeepLink(address)).toBe(name);
});

/**
 * The elapsed 1.6 ms are rounded, hence the latency of 2 in the last row.
 */
const baseline = (signal: Omit<TrackSignal, 'source'> | null) =>
  decideTrack(signal && { source: 'adjust', ...signal }, BASELINE_TRACK_RULESET, 1.6);

// Rules go by field first, so a network beats a campaign. Within one field the order of UJM_TRACKS
// decides: "ujmgallery" wins although the text names "ujmarcade" first.
test.each<[Omit<TrackSignal, 'source'> | null, object]>([
  [
    { track: 'Mine', template: 'T1', network: 'ujmremix' },
    { track: 'mine', template: 't1', source: 'adjust', matchedRule: 'deeplink_param' },
  ],
  [
    { network: 'x UJMRemix', campaign: 'ujmgift' },
    { track: 'ujmremix', matchedRule: 'rule:network contains ujmremix' },
  ],
  [{ campaign: 'ujmarcade ujmgallery' }, { track: 'ujmgallery' }],
  [
    { campaign: 'summer', network: 'n' },
    { track: 'default', unmatched: { campaign: 'summer', network: 'n', source: 'adjust' } },
  ],
  [
    { utm_content: 'ujmgift' },
    { track: 'default', unmatched: { campaign: 'ujmgift', source: 'adjust' } },
  ],
  [{ creative: 'c'.repeat(130) }, { source: 'default', creativeType: 'c'.repeat(128) }],
  [null, { track: 'default', matchedRule: 'default', latencyMs: 2, rulesetVersion: 4 }],
])('%j is decided as %j', (signal, outcome) => {
  expect(baseline(signal)).toMatchObject(outcome);
});

test('a campaign name is read by its pattern', () => {
  // The baseline's naming isn't final, so decideTrack would pass over this pattern; the parser is
  // therefore called directly.
  const { pattern } = BASELINE_TRACK_RULESET.naming;
  expect(parseNamingTrack('VESK_Gift_us_c1_v1_more', pattern)).toBe('gift');
  expect(parseNamingTrack('other_gift_us_c1_v1', pattern)).toBeNull();
  expect(parseNamingTrack('vesk_gift_us', pattern)).toBeNull();
  // A pattern without a <track> place has nothing to read, even when the text fits it.
  expect(parseNamingTrack('vesk_gift', 'vesk_<geo>')).toBeNull();
});

test('a track is drawn only for installs that nothing is known of', () => {
  const unknown = baseline(null);
  // 0.999999 * 6 rounds down to 5, the index of the last track.
  expect(applyRandomFallback(unknown, () => 0.999999)).toMatchObject({
    track: 'ujmgift',
    source: 'default',
    matchedRule: 'random_assign',
  });
  // toBe asks for the very same object: an outcome that isn't drawn for comes back untouched.
  expect(applyRandomFallback(unknown, () => 0, 'ios')).toBe(unknown);
  const unmatched = baseline({ campaign: 'summer' });
  expect(applyRandomFallback(unmatched, () => 0)).toBe(unmatched);
});

const after =
  (delayMs: number, signal: TrackSignal | null): TrackProbes['adjust'] =>
  () =>
    new Promise((resolve) => setTimeout(() => resolve(signal), delayMs));
const referrer: TrackSignal = { source: 'referrer', track: 'late' };
const campaign: TrackSignal = { source: 'adjust', campaign: 'ujmgift' };
/**
 * Throws at once instead of rejecting, which has to count as an answer of null too.
 */
const fails = () => {
  throw new Error('broken');
};

// The last column is the expected latency. In the first row the referrer answers after 10 ms but
// has to wait until adjust gives up at 1500; in the second, adjust would need 2500 and the budget
// ends at 2000.
test.each<[string, TrackProbes, string, number]>([
  [
    'all ahead have nothing',
    { deeplink: fails, adjust: after(1500, null), referrer: after(10, referrer) },
    'late',
    1500,
  ],
  [
    'the budget ends',
    { deeplink: after(0, null), adjust: after(2500, campaign), referrer: after(10, referrer) },
    'late',
    2000,
  ],
  [
    'the best one answers',
    { deeplink: after(5, null), adjust: after(30, campaign), referrer: after(10, referrer) },
    'ujmgift',
    30,
  ],
  [
    'nobody answers in time',
    { deeplink: after(9000, null), adjust: after(9000, null), referrer: after(9000, null) },
    'default',
    2000,
  ],
])('a lower signal waits until %s', async (_name, probes, name, latencyMs) => {
  // Date.now moves along with the fake timers; the undefined keeps the default budget.
  const outcome = resolveTrackOnce(probes, BASELINE_TRACK_RULESET, undefined, Date.now);
  // Runs past the slowest probe at 9000 ms, so answers that come after the decision are played as
  // well.
  await jest.advanceTimersByTimeAsync(10_000);
  await expect(outcome).resolves.toMatchObject({ track: name, latencyMs });
});

test('a decision is frozen, and a late attribution is reported once without changing it', async () => {
  fakeLinks.launchAddress = 'app://x?track=ujmremix';
  // Asked for before there is a decision, so this promise is settled by the freezing and not from
  // storage.
  const frozen = whenTrackFrozen();
  await initTrackResolution();
  // The second call must neither read the attribution nor report again.
  await initTrackResolution();
  await expect(frozen).resolves.toMatchObject({ track: 'ujmremix', source: 'deeplink' });
  expect(readAdjustAttribution).toHaveBeenCalledTimes(1);
  expect(jest.mocked(track).mock.calls).toEqual([
    ['track_resolved', expect.objectContaining({ track: 'ujmremix', ruleset_version: 4 })],
  ]);

  jest.advanceTimersByTime(5000);
  const late = jest.mocked(whenAdjustAttributionArrives).mock.calls[0]?.[0];
  // Four attributions in turn: one that names no placement, one that agrees with the frozen track,
  // one that differs and is reported, and one that differs after the report was made.
  const report = (record: AttributionRecord) => late?.(record);
  report({ trackerName: 'organic' });
  report({ campaign: 'ujmremix' });
  report({ campaign: 'ujmgift' });
  report({ campaign: 'ujmmusic' });
  expect(jest.mocked(track).mock.calls.slice(1)).toEqual([
    [
      'track_late_correction',
      { from: 'ujmremix', to: 'ujmgift', reason: 'adjust_late', late_ms: 5000, ruleset_version: 4 },
    ],
  ]);
  expect(peekFrozenTrack()?.track).toBe('ujmremix');
});
