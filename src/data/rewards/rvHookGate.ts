/*
 * Judges a request against a gate and folds what came of an offer into the next gate. Asking
 * records nothing and recording checks no limit, so the caller has to ask first, then record the
 * showing and its decline or grant, and keep the gate it gets back. These steps first move the
 * gate to the day of the given time, so one kept overnight needs no reset. A new run can't be told
 * from the time and has to be announced. The limits are not stored in the gate but worked out from
 * the policy at each question.
 */
import { ageMs } from '@/data/clock';
import { localDay } from '@/data/localDay';

import {
  countsTowardDailyTotal,
  effectiveCaps,
  effectiveDailyTotalCap,
  perHook,
  RV_COOLDOWN_MS,
  RV_DECLINE_SILENCE,
  type PerHook,
  type RvHookKind,
  type RvHookPolicy,
} from './rvHookPolicy';

/** Whether a rewarded hook may be offered now. A gate is a value: whoever changes one gets a new one. */
export type RvHookGate = Readonly<{
  /** The local day that the counts belong to. */
  dayKey: string;
  /** When anything was last offered; 0 for never. */
  lastShownAt: number;
  /**
   * Leaves out daily gifts, which have a cap of their own, so it can be less than the sum of
   * perDay.
   */
  shownTodayTotal: number;
  perDay: PerHook<number>;
  /**
   * Cleared by rvHookGateNewRun and not by a change of day.
   */
  perRun: PerHook<number>;
  /** "kind:content id" of what was offered today. */
  contentsToday: readonly string[];
  /**
   * Declines since the last grant of that kind today. A grant sets it back to 0.
   */
  declines: PerHook<number>;
  /**
   * Kept apart from the declines, so that a later grant can't lift the silence. It empties when
   * the day changes.
   */
  silenced: readonly RvHookKind[];
  /** Earlier starts of the app. */
  sessionsDone: number;
  payer: boolean;
}>;

export type RvGateRequest = Readonly<{ kind: RvHookKind; contentId?: string }>;

export type RvGateRefusal =
  | 'first_session_silent'
  | 'hook_disabled'
  | 'silenced_after_declines'
  | 'per_run_cap'
  | 'per_day_cap'
  | 'missing_content_id'
  | 'per_content_cap'
  | 'daily_total_cap'
  | 'cooldown';

export type RvGateVerdict = { allow: true; reason: 'ok' } | { allow: false; reason: RvGateRefusal };

/**
 * Shared by many gates as their starting counts, so it must not be changed in place; raise copies
 * before it counts.
 */
const NONE_YET = perHook(() => 0);

/**
 * The kind is part of the entry, so the same id offered by two hooks counts separately.
 */
const contentEntry = (kind: RvHookKind, contentId: string): string => `${kind}:${contentId}`;

const raise = (counts: PerHook<number>, kind: RvHookKind): PerHook<number> => ({
  ...counts,
  [kind]: counts[kind] + 1,
});

export const rvHookDayKey = localDay;

/**
 * Without options the gate refuses everything, as sessionsDone is 0. A caller has to pass the
 * number of earlier starts.
 */
export const initialRvHookGate = (
  nowMs: number,
  { sessionsDone = 0, payer = false }: { sessionsDone?: number; payer?: boolean } = {},
): RvHookGate => ({
  dayKey: rvHookDayKey(nowMs),
  lastShownAt: 0,
  shownTodayTotal: 0,
  perDay: NONE_YET,
  perRun: NONE_YET,
  contentsToday: [],
  declines: NONE_YET,
  silenced: [],
  sessionsDone,
  payer,
});

/** The day's counts start again; the run and the cooldown go on over midnight. */
function onDayOf(nowMs: number, gate: RvHookGate): RvHookGate {
  // Any other day starts afresh, an earlier one too, as happens when the device's clock is set
  // back.
  if (rvHookDayKey(nowMs) === gate.dayKey) return gate;
  const { perRun, lastShownAt } = gate;
  // The old gate serves as the options, of which just sessionsDone and payer are read. Counts,
  // contents, declines and silenced hooks all start empty.
  return { ...initialRvHookGate(nowMs, gate), perRun, lastShownAt };
}

function refusalOf(
  gate: RvHookGate,
  { kind, contentId }: RvGateRequest,
  policy: RvHookPolicy,
  nowMs: number,
): RvGateRefusal | null {
  // The first reason that applies is the one reported, so the order of these checks is part of the
  // result and the tests rely on it.
  if (gate.sessionsDone <= 0) return 'first_session_silent';
  if (!policy[kind].enabled) return 'hook_disabled';
  if (gate.silenced.includes(kind)) return 'silenced_after_declines';

  const caps = effectiveCaps(policy, kind, gate.payer);
  // A cap of 0 means uncounted. Without the first test, 0 >= 0 would refuse the hook at once.
  if (caps.perRun > 0 && gate.perRun[kind] >= caps.perRun) return 'per_run_cap';
  if (caps.perDay > 0 && gate.perDay[kind] >= caps.perDay) return 'per_day_cap';
  if (caps.perContent > 0) {
    // An empty id counts as missing too.
    if (!contentId) return 'missing_content_id';
    if (gate.contentsToday.includes(contentEntry(kind, contentId))) return 'per_content_cap';
  }

  const isTotalReached = gate.shownTodayTotal >= effectiveDailyTotalCap(gate.payer);
  // A daily gift passes even when the total is used up, but the cooldown below still holds for it.
  if (countsTowardDailyTotal(kind) && isTotalReached) return 'daily_total_cap';
  // A gate that has shown nothing has 0 here and is not cooling. The comparison is strict: 89,999
  // ms after a showing is refused, 90,000 ms is allowed.
  const isCooling = gate.lastShownAt > 0 && ageMs(gate.lastShownAt, nowMs) < RV_COOLDOWN_MS;
  return isCooling ? 'cooldown' : null;
}

export function rvHookGateAllows(
  gate: RvHookGate,
  request: RvGateRequest,
  policy: RvHookPolicy,
  nowMs: number,
): RvGateVerdict {
  // The gate moved to the new day is used for this verdict and then dropped; the caller's own
  // stays as it was.
  const refusal = refusalOf(onDayOf(nowMs, gate), request, policy, nowMs);
  return refusal ? { allow: false, reason: refusal } : { allow: true, reason: 'ok' };
}

export function rvHookGateAfterShow(
  before: RvHookGate,
  { kind, contentId }: RvGateRequest,
  nowMs: number,
): RvHookGate {
  const gate = onDayOf(nowMs, before);
  // An id is noted for whatever kind it comes with, though it is looked up just for hooks with a
  // cap per content.
  const contents = contentId ? [contentEntry(kind, contentId)] : [];
  return {
    ...gate,
    contentsToday: [...new Set([...gate.contentsToday, ...contents])],
    lastShownAt: nowMs,
    shownTodayTotal: gate.shownTodayTotal + (countsTowardDailyTotal(kind) ? 1 : 0),
    perDay: raise(gate.perDay, kind),
    perRun: raise(gate.perRun, kind),
  };
}

export function rvHookGateAfterDecline(
  before: RvHookGate,
  kind: RvHookKind,
  nowMs: number,
): RvHookGate {
  const gate = onDayOf(nowMs, before);
  const declines = raise(gate.declines, kind);
  // The first decline gives 1 and changes nothing more; the second gives 2 and adds the kind.
  // Later ones find it listed, so it is not added twice.
  const isSilenced = declines[kind] >= RV_DECLINE_SILENCE && !gate.silenced.includes(kind);
  return { ...gate, declines, silenced: isSilenced ? [...gate.silenced, kind] : gate.silenced };
}

export function rvHookGateAfterGrant(
  before: RvHookGate,
  kind: RvHookKind,
  nowMs: number,
): RvHookGate {
  const gate = onDayOf(nowMs, before);
  // Just the count is cleared. The showing itself still counts toward the caps.
  return { ...gate, declines: { ...gate.declines, [kind]: 0 } };
}

export const rvHookGateNewRun = (gate: RvHookGate): RvHookGate => ({ ...gate, perRun: NONE_YET });

/** @uncalled */
export const rvHookGateEndSession = (gate: RvHookGate): RvHookGate => ({
  ...gate,
  sessionsDone: gate.sessionsDone + 1,
});

/**
 * Takes effect at the next question, and for offers already counted today: after one showing, a
 * player marked as payer has reached the total.
 */
export const rvHookGateSetPayer = (gate: RvHookGate, payer: boolean): RvHookGate => ({
  ...gate,
  payer,
});
