/*
 * Turns the native start marks into properties for `startup_phase` records. The marks and the zero
 * taken from them are read once and held; callers pass the zero to `reportColdStartPhase`, which
 * decides whether the sample counts and hands the sink either a duration or a drop record. A set
 * of phases already handled limits each phase to one decision until it is reset.
 * `coldStartSegmentProps` works apart from that path, and its result fits the `extra` properties
 * of a report.
 */
import { clock } from '@/data/clock';
import { fieldsOf, isRecord } from '@/data/http/jsonFields';
import { readProcessMarks } from '@/platform/processMarks';

import { spanMs } from './openClock';
import type { PropsOf } from './telemetryEvents';

type PhaseProps = PropsOf<'startup_phase'>;

/** How long the app takes to start, from the moment its process began, and which samples are worth reporting. */

export const COLD_START_ZERO_POINTS = [
  'process_start_requested',
  'process_start',
  'process_exec',
] as const;
export type ColdStartZero = {
  startedAtMs: number;
  zeroPoint: (typeof COLD_START_ZERO_POINTS)[number];
};

export const COLD_START_PHASES = {
  nativeToJs: 'cold_start_native_to_js',
  jsReady: 'cold_start_js_ready',
  listPaint: 'cold_start_list_paint',
  homePaint: 'cold_start_home_paint',
} as const;
/** Measured from the start of the script. @uncalled */
export const JS_ZERO_PHASES: readonly string[] = ['js_bootstrap', 'list_first_paint'];

/**
 * A span of exactly this length still counts. The limit applies to the whole elapsed time and to
 * each single segment.
 */
export const COLD_START_STALE_MS = 120_000;

// --- the zero

const timeOf = (value: unknown): number | undefined =>
  typeof value === 'number' && value > 0 && value < Infinity ? value : undefined;

export function readColdStartZero(
  marks: unknown,
  momentMs = clock.now(),
): ColdStartZero | undefined {
  if (!isRecord(marks)) return undefined;
  const startedAtMs = timeOf(marks.nativeStartEpochMs);
  const zeroPoint = COLD_START_ZERO_POINTS.find((name) => name === marks.zeroPoint);
  // No age limit applies here, so an old but valid zero survives and its sample is later dropped
  // as `zero_stale` rather than `zero_unavailable`.
  const isPast = startedAtMs !== undefined && spanMs(startedAtMs, momentMs, Infinity) !== undefined;
  return isPast && zeroPoint ? { startedAtMs, zeroPoint } : undefined;
}

/**
 * Null means not read yet. A read that found no valid zero is held too, so it is not tried again
 * until the cache is reset.
 */
let held: { marks: unknown; zero?: ColdStartZero } | null = null;

function heldMarks() {
  if (!held) {
    const marks = readProcessMarks();
    held = { marks, zero: readColdStartZero(marks) };
  }
  return held;
}

export const nativeColdStartZero = (): ColdStartZero | undefined => heldMarks().zero;
export const nativeColdStartRaw = (): unknown => heldMarks().marks;
export const resetNativeColdStartCache = (): void => void (held = null);

export const coldStartElapsedMs = (
  zero: ColdStartZero | undefined,
  momentMs = clock.now(),
): number | undefined => spanMs(zero?.startedAtMs, momentMs, COLD_START_STALE_MS);

// --- what a sample carries

export function coldStartPhaseProps(
  phase: string,
  zero: ColdStartZero | undefined,
  momentMs = clock.now(),
  extra: PhaseProps = {},
): PhaseProps | undefined {
  const elapsedMs = coldStartElapsedMs(zero, momentMs);
  if (!zero || elapsedMs === undefined) return undefined;
  // `extra` comes first so that it cannot overwrite the phase, the duration or the zero point.
  return { ...extra, phase, duration_ms: Math.round(elapsedMs), zero_point: zero.zeroPoint };
}

const START_TYPES: readonly unknown[] = ['cold', 'warm', 'hot'];
const START_REASONS: readonly unknown[] = [
  'alarm',
  'backup',
  'boot_complete',
  'broadcast',
  'content_provider',
  'job',
  'launcher',
  'launcher_recents',
  'other',
  'push',
  'service',
  'start_activity',
];

/**
 * Gives undefined, not a negative number, when an end is missing or the marks are out of order.
 */
const segment = (from?: number, to?: number): number | undefined => {
  const span = spanMs(from, to, COLD_START_STALE_MS);
  return span === undefined ? undefined : Math.round(span);
};

/** The start in pieces, as far as the native marks tell them. */
export function coldStartSegmentProps(
  record: unknown,
  zero: ColdStartZero | undefined,
  endMs: number,
): PhaseProps {
  const marks = fieldsOf(record);
  const createStart = timeOf(marks.appOnCreateStartEpochMs);
  const createEnd = timeOf(marks.appOnCreateEndEpochMs);
  const hostLoad = timeOf(marks.hostLoadStartEpochMs);
  const bundleRun = timeOf(marks.bundleRunStartEpochMs);

  const early = {
    proc_to_app_ms: segment(zero?.startedAtMs, createStart),
    app_create_ms: segment(createStart, createEnd),
    gap_ms: segment(createEnd, hostLoad),
  };
  const pair = { rn_init_ms: segment(hostLoad, bundleRun), js_exec_ms: segment(bundleRun, endMs) };
  const isWhole = (spans: object) => !Object.values(spans).includes(undefined);
  // The two late pieces are used only together; otherwise one span covers both. With the host load
  // at 1600, the bundle run at 2000 and an end of 1900, `js_exec_ms` has no value, so
  // `host_to_js_ms` becomes 300.
  const late = isWhole(pair) ? pair : { host_to_js_ms: segment(hostLoad, endMs) };

  let source = 'partial';
  // `none` depends on the marks themselves, not on the spans: a single usable mark already gives
  // at least `partial`.
  if (!createStart && !createEnd && !hostLoad && !bundleRun) source = 'none';
  else if (isWhole({ ...early, ...late })) source = isWhole(pair) ? 'full' : 'no_bundle_marker';

  const props = {
    ...early,
    ...late,
    seg_src: source,
    start_type: START_TYPES.find((type) => type === marks.startType),
    start_reason: START_REASONS.find((reason) => reason === marks.startReason),
    seg_err: firstError(marks),
  };
  // Leaves out the undefined values, while a span of 0 stays.
  return Object.fromEntries(
    Object.entries(props).flatMap(([name, value]) =>
      typeof value === 'number' || typeof value === 'string' ? [[name, value]] : [],
    ),
  );
}

function firstError(marks: Record<string, unknown>): string | undefined {
  for (const source of ['marks', 'listener', 'startInfo']) {
    const name = marks[`${source}Err`];
    // Admits only a name-like word of at most 64 characters, so free text such as a message with
    // blanks is never copied. The first source that fits wins.
    if (typeof name === 'string' && /^[A-Za-z][\w$]{0,63}$/.test(name)) return `${source}:${name}`;
  }
  return undefined;
}

// --- which samples count

type DropReason =
  | 'reported_in_process'
  | 'warm_launch'
  | 'post_login'
  | 'zero_unavailable'
  | 'not_monotonic'
  | 'zero_stale'
  | 'backgrounded';
export type ColdStartDecision =
  { report: true; durationMs: number } | { report: false; reason: DropReason };

type SampleFacts = {
  zero: ColdStartZero | undefined;
  /** When the phase ended. */
  nowMs: number;
  backgroundEnters?: number;
  warmLaunch?: boolean;
  postLoginPending?: boolean;
  source?: string;
};

/**
 * The order of the checks decides which reason is given when several apply; a warm launch without
 * a zero is dropped as `warm_launch`.
 */
export function decideColdStartSample(
  facts: SampleFacts & { reportedInProcess?: boolean },
): ColdStartDecision {
  const { zero, nowMs, backgroundEnters = 0 } = facts;
  const drop = (reason: DropReason): ColdStartDecision => ({ report: false, reason });
  if (facts.reportedInProcess) return drop('reported_in_process');
  if (facts.warmLaunch) return drop('warm_launch');
  if (facts.postLoginPending) return drop('post_login');
  if (!zero) return drop('zero_unavailable');
  // Written as a negation so that NaN fails as well. With this passed, an undefined elapsed time
  // below means that the zero is too old.
  if (!(nowMs >= zero.startedAtMs && nowMs < Infinity)) return drop('not_monotonic');
  const elapsedMs = coldStartElapsedMs(zero, nowMs);
  if (elapsedMs === undefined) return drop('zero_stale');
  if (backgroundEnters > 0) return drop('backgrounded');
  return { report: true, durationMs: Math.round(elapsedMs) };
}

export const coldStartDropProps = (
  phase: string,
  reason: DropReason,
  { source, zeroPoint }: { source?: string; zeroPoint?: string } = {},
): PhaseProps => ({
  phase: `${phase}_dropped`,
  drop_reason: reason,
  ...(source && { source }),
  ...(zeroPoint && { zero_point: zeroPoint }),
});

/**
 * Holds the phases that have had their one decision, whether reported or dropped.
 */
const decided = new Set<string>();

/** @uncalled */
export const coldStartReportedInProcess = (phase: string): boolean => decided.has(phase);
export const resetColdStartWireState = (): void => decided.clear();

/** Hands one record to the sink: the phase with its duration, or why it does not count. */
export function reportColdStartPhase(
  sink: (props: PhaseProps) => void,
  facts: SampleFacts & { phase: string; extra?: PhaseProps },
): ColdStartDecision {
  const { phase, zero, nowMs, source, extra } = facts;
  // The set must be read before the phase is added, or every first sample would be dropped as
  // `reported_in_process`.
  const decision = decideColdStartSample({ ...facts, reportedInProcess: decided.has(phase) });
  decided.add(phase);
  // The drop record carries the zero point if there is one, but not `extra`.
  const props = decision.report
    ? coldStartPhaseProps(phase, zero, nowMs, { ...extra, ...(source && { source }) })
    : coldStartDropProps(phase, decision.reason, { source, zeroPoint: zero?.zeroPoint });
  if (props) sink(props);
  return decision;
}
