/*
 * Decides an install's track once and keeps it in storage. A start looks for a stored decision
 * first; without one it asks the probes, may draw a track at random, stores the result, releases
 * those who wait, and reports it. Either way it then listens for an attribution that arrives late,
 * which can cause a report but never a new decision. The waiting callers and the started flag live
 * in memory, the decision and the mark of a sent report in storage.
 */
import { whenAdjustAttributionArrives } from '@/data/attribution/adjustAttribution';
import { clock } from '@/data/clock';
import { filledText, isRecord } from '@/data/http/jsonFields';
import { KV_KEYS, kvGet, kvGetJson, kvSet, kvSetJson } from '@/data/storage/kv';
import { track } from '@/data/telemetry/telemetry';

import {
  applyRandomFallback,
  BASELINE_TRACK_RULESET,
  decideTrack,
  RANDOM_ASSIGN_RULE,
  RANDOM_FALLBACK_TRACKS,
  type ResolvedTrack,
  type TrackRuleset,
} from './trackRules';
import { attributionSignalOf, defaultProbes, resolveTrackOnce } from './trackSignals';

/** The install's journey track: decided once, then frozen. The app doesn't start this so far. */

export type TrackDecision = {
  v: 1;
  track: string;
  template?: string;
  source: string;
  matchedRule: string;
  rulesetVersion: number;
  decidedAtMs: number;
};

/**
 * Without version 1 or a track name the stored record counts as no decision. Its other fields may
 * be missing: the texts become "default", and a number that can't be read becomes 0.
 */
export function peekFrozenTrack(): TrackDecision | null {
  const stored = kvGetJson(KV_KEYS.trackDecision);
  const name = isRecord(stored) && stored.v === 1 && filledText(stored.track);
  if (!name) return null;
  const template = filledText(stored.template);
  return {
    v: 1,
    track: name,
    ...(template && { template }),
    source: filledText(stored.source) ?? 'default',
    matchedRule: filledText(stored.matchedRule) ?? 'default',
    rulesetVersion: Number(stored.rulesetVersion) || 0,
    decidedAtMs: Number(stored.decidedAtMs) || 0,
  };
}

/**
 * The resolvers of those who asked before the decision; freezing calls and empties them.
 */
let waiters: ((decision: TrackDecision) => void)[] = [];

/** Waits for as long as it takes, which may be for ever: nothing on a screen may depend on it. */
export function whenTrackFrozen(): Promise<TrackDecision> {
  // No await stands between this look and the push, so a decision can't slip in unnoticed.
  const frozen = peekFrozenTrack();
  return frozen ? Promise.resolve(frozen) : new Promise((resolve) => waiters.push(resolve));
}

/**
 * Doesn't look for an earlier decision; that is up to the caller.
 */
export function freezeTrackDecision(outcome: ResolvedTrack, decidedAtMs: number): TrackDecision {
  const { template, source, matchedRule, rulesetVersion } = outcome;
  const decision: TrackDecision = {
    v: 1,
    track: outcome.track,
    ...(template && { template }),
    source,
    matchedRule,
    rulesetVersion,
    decidedAtMs,
  };
  // Stored before the waiters are released, so that whoever peeks afterwards finds it.
  kvSetJson(KV_KEYS.trackDecision, decision);
  waiters.forEach((resolve) => resolve(decision));
  waiters = [];
  return decision;
}

function emitResolved(outcome: ResolvedTrack): void {
  const { matchedRule, unmatched } = outcome;
  const common = { ruleset_version: outcome.rulesetVersion };
  const resolved = { ...common, track: outcome.track, latency_ms: outcome.latencyMs };
  track('track_resolved', {
    ...resolved,
    source: outcome.source,
    matched_rule: matchedRule,
    creative_type: outcome.creativeType,
  });
  // This event and the unmatched one exclude each other, as no track is drawn for an outcome that
  // has `unmatched`.
  if (matchedRule === RANDOM_ASSIGN_RULE) {
    track('track_random_assigned', { ...resolved, pool_size: RANDOM_FALLBACK_TRACKS.length });
  }
  if (unmatched) track('track_unmatched', { ...common, ...unmatched });
}

/** Reports, once per install, that an attribution came too late to decide. The decision itself stays. */
function armLateCorrection(frozen: TrackDecision, ruleset: TrackRuleset): void {
  // Read afresh on each call, because the mark may be set between two attributions.
  const isDone = () => kvGet(KV_KEYS.trackLateCorrected) === '1';
  if (isDone()) return;
  whenAdjustAttributionArrives((record) => {
    const signal = attributionSignalOf(record);
    if (isDone() || !signal) return;
    const outcome = decideTrack(signal, ruleset, 0);
    // A drawn track isn't corrected to the default one. If "ujmgift" was drawn and the campaign
    // "summer" matches no rule, there is nothing better to report.
    const isGuessKept = frozen.matchedRule === RANDOM_ASSIGN_RULE && outcome.source === 'default';
    if (isGuessKept || outcome.track === frozen.track) return;
    // Set only for a real difference, so an attribution that agrees doesn't use up the one report.
    kvSet(KV_KEYS.trackLateCorrected, '1');
    track('track_late_correction', {
      from: frozen.track,
      to: outcome.track,
      reason: 'adjust_late',
      late_ms: Math.max(0, clock.now() - frozen.decidedAtMs),
      ruleset_version: outcome.rulesetVersion,
    });
  });
}

async function resolveAndFreeze(): Promise<TrackDecision> {
  const resolved = await resolveTrackOnce(defaultProbes, BASELINE_TRACK_RULESET);
  const outcome = applyRandomFallback(resolved, clock.random);
  const decision = freezeTrackDecision(outcome, clock.now());
  emitResolved(outcome);
  return decision;
}

let started = false;

export async function initTrackResolution(): Promise<void> {
  if (started) return;
  // Set before the await, so a call during the resolving can't start a second run. Such a call
  // returns before the decision is made; whenTrackFrozen is the way to wait for it.
  started = true;
  armLateCorrection(peekFrozenTrack() ?? (await resolveAndFreeze()), BASELINE_TRACK_RULESET);
}
