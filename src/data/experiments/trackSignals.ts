/*
 * Collects signals about an install's origin from its launch link, Adjust and the install
 * referrer, and hands the best one to decideTrack. All three probes start together; their answers
 * meet in one map, where rank counts and not speed. An answer of null clears the way for the next
 * in rank, and when the budget ends the best signal so far is taken. A probe that fails counts as
 * one with nothing to say.
 */
import {
  peekAdjustDeferredDeeplinkRaw,
  readAdjustAttribution,
} from '@/data/attribution/adjustAttribution';
import type { AttributionRecord } from '@/data/attribution/attributionRecord';
import { readInstallAttribution } from '@/data/attribution/installReferrer';
import { clock } from '@/data/clock';
import { decodeOrKeep } from '@/data/decodeOrKeep';
import { launchAddress } from '@/platform/links';

import {
  decideTrack,
  normalizeTrackName,
  type ResolvedTrack,
  type TrackRuleset,
  type TrackSignal,
  type TrackSource,
} from './trackRules';

/** Asks all who may know where the install came from, and takes the best answer within a budget. */
export const TRACK_BUDGET_MS = 2000;

/**
 * From the highest rank to the lowest.
 */
const PRIORITY = ['deeplink', 'adjust', 'referrer'] as const;

// --- links

/** The first parameter of that name decides, even when its value is no track name. */
function linkParam(address: unknown, name: string): string | null {
  const query = typeof address === 'string' ? /\?([^#]*)/.exec(address)?.[1] : undefined;
  // The "=" belongs to the search, so "tracker=x" isn't taken for "track". Decoding comes after
  // the split, which keeps an encoded "&" inside its value.
  const piece = query?.split('&').find((candidate) => candidate.startsWith(`${name}=`));
  return piece ? normalizeTrackName(decodeOrKeep(piece.slice(name.length + 1))) : null;
}

export const trackParamFromDeepLink = (address: unknown): string | null =>
  linkParam(address, 'track');
export const templateParamFromDeepLink = (address: unknown): string | null =>
  linkParam(address, 'template_id');

/**
 * A template alone is no signal; it needs a valid track beside it.
 */
function linkSignal(address: unknown): Pick<TrackSignal, 'track' | 'template'> | null {
  const track = trackParamFromDeepLink(address);
  const template = templateParamFromDeepLink(address);
  return track ? { track, ...(template && { template }) } : null;
}

// --- probes

export type TrackProbes = Record<TrackSource, () => Promise<TrackSignal | null>>;

export function attributionSignalOf(record: AttributionRecord | null): TrackSignal | null {
  const { network, campaign, adgroup, creative } = record ?? {};
  return network || campaign || adgroup || creative
    ? { source: 'adjust', network, campaign, adgroup, creative }
    : null;
}

export const defaultProbes: TrackProbes = {
  async deeplink() {
    const link = linkSignal(await launchAddress());
    return link && { source: 'deeplink', ...link };
  },
  async adjust() {
    const signal = attributionSignalOf(await readAdjustAttribution());
    const link = linkSignal(peekAdjustDeferredDeeplinkRaw());
    // The deferred link adds its track to the attribution's fields: the named track then decides,
    // and the creative is still there for the report.
    return link ? { ...signal, source: 'adjust', ...link } : signal;
  },
  async referrer() {
    const {
      utm_source,
      utm_content,
      track: named,
    } = (await readInstallAttribution())?.params ?? {};
    const track = normalizeTrackName(named) ?? undefined;
    // A utm_source alone is an answer too, although no baseline rule reads it and it leads to the
    // default track.
    return utm_source || utm_content || track
      ? { source: 'referrer', utm_source, utm_content, track }
      : null;
  },
};

/** A signal counts before the budget ends only when everyone ahead of it has nothing to say. */
export function resolveTrackOnce(
  probes: TrackProbes,
  ruleset: TrackRuleset,
  budgetMs = TRACK_BUDGET_MS,
  now = clock.monotonic,
): Promise<ResolvedTrack> {
  const startedMs = now();
  // Three states matter: no entry means still asking, null means nothing to say, and a signal is
  // an answer.
  const answers = new Map<TrackSource, TrackSignal | null>();
  return new Promise((resolve) => {
    // May run again when answers come in later, but a promise settles only once, so the first
    // decision stands.
    function decide(signal: TrackSignal | null): void {
      clearTimeout(timer);
      resolve(decideTrack(signal, ruleset, now() - startedMs));
    }
    const timer = setTimeout(() => {
      // Probes that are still silent and those that said null are both passed over.
      const signals = PRIORITY.map((source) => answers.get(source));
      decide(signals.find(Boolean) ?? null);
    }, budgetMs);

    function note(source: TrackSource, signal: TrackSignal | null): void {
      answers.set(source, signal);
      // Finds the first in rank that hasn't said null, so it either has a signal or is still
      // asking. If the referrer answers after 10 ms while adjust is open, `next` is adjust, `best`
      // is undefined, and nothing is decided yet. Once everyone has said null, `best` is null and
      // the default applies.
      const next = PRIORITY.find((candidate) => answers.get(candidate) !== null);
      const best = next ? answers.get(next) : null;
      if (best !== undefined) decide(best);
    }
    for (const source of PRIORITY) {
      // Starting from a settled promise turns even a probe that throws at once into a rejection,
      // and so into null. The probe is called without its object, so it must not use `this`.
      Promise.resolve()
        .then(probes[source])
        .catch(() => null)
        .then((signal) => note(source, signal));
    }
  });
}
