/*
 * Checks which cold start samples are reported or dropped, how the native marks are cut into
 * segments, and how the start moment is validated and cached. The module under test remembers
 * reported phases and the marks it has read, so the tests reset that state before relying on it.
 */
import { fakeProcessMarks } from '@/platform/fakes/processMarks';

import {
  COLD_START_PHASES,
  coldStartSegmentProps,
  nativeColdStartZero,
  readColdStartZero,
  reportColdStartPhase,
  resetColdStartWireState,
  resetNativeColdStartCache,
  type ColdStartZero,
} from './coldStart';

const zero: ColdStartZero = { startedAtMs: 1000, zeroPoint: 'process_start' };
const phase = COLD_START_PHASES.jsReady;

/**
 * Collects what reaches the sink. The facts are spread last, so an explicit `zero: undefined`
 * replaces the default; with no changes, 1500.4 - 1000 rounds to 500.
 */
function report(facts: Partial<Parameters<typeof reportColdStartPhase>[1]>): object[] {
  const sent: object[] = [];
  reportColdStartPhase((props) => sent.push(props), { phase, zero, nowMs: 1500.4, ...facts });
  return sent;
}

// Without this, the phase reported by one case would make the next case's first report come out as
// `reported_in_process`.
beforeEach(resetColdStartWireState);

// The limit is inclusive: 121000 - 1000 is exactly 120000 and counts, one millisecond more is
// stale. The cases without a zero show that `post_login` and `warm_launch` take precedence over
// `zero_unavailable`.
test.each([
  [{}, 500],
  [{ nowMs: 121_000 }, 120_000],
  [{ nowMs: 121_001 }, 'zero_stale'],
  [{ nowMs: 999 }, 'not_monotonic'],
  [{ nowMs: NaN }, 'not_monotonic'],
  [{ backgroundEnters: 1 }, 'backgrounded'],
  [{ postLoginPending: true, zero: undefined }, 'post_login'],
  [{ warmLaunch: true, zero: undefined }, 'warm_launch'],
  [{ zero: undefined }, 'zero_unavailable'],
])('a phase with %j gives %j', (facts, outcome) => {
  const [props] = report({ extra: { seg_src: 'none' }, ...facts });
  if (typeof outcome === 'number') {
    const zero_point = 'process_start';
    expect(props).toEqual({ seg_src: 'none', phase, duration_ms: outcome, zero_point });
  } else {
    expect(props).toMatchObject({ phase: `${phase}_dropped`, drop_reason: outcome });
  }
  // A dropped sample uses up the phase just as a reported one does.
  expect(report({})).toMatchObject([{ drop_reason: 'reported_in_process' }]);
});

const marks = {
  appOnCreateStartEpochMs: 1100,
  appOnCreateEndEpochMs: 1300,
  hostLoadStartEpochMs: 1600,
  bundleRunStartEpochMs: 2000,
};
const early = { proc_to_app_ms: 100, app_create_ms: 200, gap_ms: 300 };

// In the last case the creation ends at 1700, after the host load at 1600, so `gap_ms` is left out
// and the source is `partial`.
test.each<[string, object, number, object]>([
  ['all', {}, 2500, { ...early, rn_init_ms: 400, js_exec_ms: 500, seg_src: 'full' }],
  [
    'no bundle mark',
    { bundleRunStartEpochMs: 0 },
    2500,
    { ...early, host_to_js_ms: 900, seg_src: 'no_bundle_marker' },
  ],
  [
    'the end before the bundle ran',
    {},
    1900,
    { ...early, host_to_js_ms: 300, seg_src: 'no_bundle_marker' },
  ],
  [
    'marks out of order',
    { appOnCreateEndEpochMs: 1700 },
    2500,
    {
      proc_to_app_ms: 100,
      app_create_ms: 600,
      rn_init_ms: 400,
      js_exec_ms: 500,
      seg_src: 'partial',
    },
  ],
])('segments with %s', (_name, changes, endMs, expected) => {
  expect(coldStartSegmentProps({ ...marks, ...changes }, zero, endMs)).toEqual(expected);
});

test('only known words and plain error names are copied from the marks', () => {
  // `COLD` fails on its case and `9x` on its leading digit, so the listener's error is the first
  // that fits.
  const record = { startType: 'COLD', startReason: 'push', marksErr: '9x', listenerErr: 'No$uch' };
  expect(coldStartSegmentProps(record, undefined, 1)).toEqual({
    seg_src: 'none',
    start_reason: 'push',
    seg_err: 'listener:No$uch',
  });
});

test('the zero is read once, and must lie in the past', () => {
  const record = { nativeStartEpochMs: 1000, zeroPoint: 'process_start' };
  expect(readColdStartZero(record, 1000)).toEqual(zero);
  expect(readColdStartZero(record, 999)).toBeUndefined();
  expect(readColdStartZero({ ...record, zeroPoint: 'later' })).toBeUndefined();
  resetNativeColdStartCache();
  fakeProcessMarks.current = record;
  expect(nativeColdStartZero()).toEqual(zero);
  // The marks are gone now, but the cached zero still answers.
  fakeProcessMarks.current = null;
  expect(nativeColdStartZero()).toEqual(zero);
});
