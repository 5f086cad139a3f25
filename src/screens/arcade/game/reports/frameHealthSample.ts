/*
 * Defines the message that the page script posts, checks it and judges it.
 * `parseFrameHealthMessage` sorts a posted message into foreign, dropped or a typed sample, and
 * `classifyFrameHealth` turns a sample into rates, a verdict and its reasons. Both steps are pure;
 * the nonce comes from the caller, and spotting duplicates by `seq` is left to the caller as well.
 * A change to the wire fields has to be made in the script and in the parser together.
 */
import { ownFields, type PageMessage } from '@/screens/arcade/game/bridge/pageMessage';

/** What the frame-health script measures in a page, how it reports it, and what the figures mean. */
export const FRAME_HEALTH_WIRE_VERSION = 1;
export const FRAME_HEALTH_MARKER = 'talvo-frame-health:v1';
export const FRAME_HEALTH_WIRE_FIELDS = [
  'v',
  'type',
  'nonce',
  'seq',
  'slug',
  'win_ms',
  'frames',
  'mut',
  'loaf_count',
  'loaf_ms',
  'loaf_supported',
  'visible_ratio',
  'probe_err_name',
  'probe_err_msg',
] as const;

/**
 * The lower bounds are inclusive: exactly 40 fps with exactly 0.5 mutations per frame is already
 * thrash, and a visible ratio of exactly 0.9 is enough.
 */
export const FRAME_HEALTH_THRESHOLDS = {
  saturatedFps: 40,
  thrashMutPerFrame: 0.5,
  minVisibleRatio: 0.9,
  minWinMs: 1000,
  loafHeavyRatio: 0.5,
} as const;

/** "mut" counts document mutations, "loaf" stands for long animation frames. */
export type FrameHealthSample = {
  slug: string;
  winMs: number;
  frames: number;
  mut: number;
  loafCount: number;
  loafMs: number;
  loafSupported: boolean;
  visibleRatio: number;
  channel: 'bridge';
  probeErrName?: string;
  probeErrMsg?: string;
};

export type FrameHealthVerdict = Pick<
  FrameHealthSample,
  'slug' | 'loafCount' | 'loafMs' | 'channel' | 'probeErrName' | 'probeErrMsg'
> & {
  fps: number;
  mutPerFrame: number;
  /**
   * False means that the page couldn't observe long frames, so a `loafCount` of 0 then says
   * nothing about them.
   */
  loafObserved: boolean;
  verdict: 'ok' | 'thrash' | 'loaf_heavy' | 'discarded';
  reasons: string[];
};

export type FrameHealthDrop = 'bad_nonce' | 'bad_version' | 'malformed';

type FrameHealthMessage =
  | { kind: 'not_ours' }
  | { kind: 'drop'; reason: FrameHealthDrop }
  | { kind: 'sample'; seq: number; sample: FrameHealthSample };

/**
 * `Number.isInteger` refuses numeric strings, NaN and infinity without converting them, so "3" is
 * no count.
 */
const isCount = (value: unknown): value is number => Number.isInteger(value) && Number(value) >= 0;
const isAmount = (value: unknown): value is number => Number.isFinite(value) && Number(value) >= 0;
const isOptionalText = (value: unknown): value is string | undefined =>
  value === undefined || typeof value === 'string';

export function parseFrameHealthMessage(posted: PageMessage, nonce: string): FrameHealthMessage {
  const message = ownFields(posted, FRAME_HEALTH_MARKER);
  if (!message) return { kind: 'not_ours' };
  // The version is checked before the nonce, so a message that is wrong in both counts as
  // `bad_version`.
  if (message.v !== FRAME_HEALTH_WIRE_VERSION) return { kind: 'drop', reason: 'bad_version' };
  if (message.nonce !== nonce) return { kind: 'drop', reason: 'bad_nonce' };

  const { seq, slug, frames, mut, probe_err_name, probe_err_msg } = message;
  const { win_ms, loaf_count, loaf_ms, loaf_supported, visible_ratio } = message;
  // A window of zero length is malformed, as no rate can be taken from it. Zero frames are let
  // through, and the judgement discards them with a reason of their own.
  if (
    typeof slug !== 'string' ||
    slug === '' ||
    !isAmount(win_ms) ||
    win_ms === 0 ||
    !isCount(seq) ||
    !isCount(frames) ||
    !isCount(mut) ||
    !isCount(loaf_count) ||
    !isAmount(loaf_ms) ||
    typeof loaf_supported !== 'boolean' ||
    !isAmount(visible_ratio) ||
    visible_ratio > 1 ||
    !isOptionalText(probe_err_name) ||
    !isOptionalText(probe_err_msg)
  ) {
    return { kind: 'drop', reason: 'malformed' };
  }
  const sample: FrameHealthSample = {
    slug,
    winMs: win_ms,
    frames,
    mut,
    loafCount: loaf_count,
    loafMs: loaf_ms,
    loafSupported: loaf_supported,
    visibleRatio: visible_ratio,
    channel: 'bridge',
    ...errorFields(probe_err_name, probe_err_msg),
  };
  return { kind: 'sample', seq, sample };
}

/**
 * Leaves an absent field out altogether instead of setting it to undefined.
 */
const errorFields = (name?: string, message?: string) => ({
  ...(name !== undefined && { probeErrName: name }),
  ...(message !== undefined && { probeErrMsg: message }),
});

export const fpsOf = ({ frames, winMs }: FrameHealthSample): number =>
  winMs > 0 ? frames / (winMs / 1000) : 0;

/**
 * Without frames the rate is 0 and not NaN or infinity.
 */
export const mutPerFrameOf = ({ frames, mut }: FrameHealthSample): number =>
  frames > 0 ? mut / frames : 0;

/**
 * `step` is the number of parts to a unit: with 10, 50.33 becomes 503.3, then 503, then 50.3.
 */
const roundTo = (value: number, step: number): number => Math.round(value * step) / step;

/**
 * Rounding affects only the figures shown, as `judge` gets the raw sample. 1199 frames in 30000 ms
 * show as 40 fps, yet stay below the threshold of 40.
 */
export function classifyFrameHealth(sample: FrameHealthSample): FrameHealthVerdict {
  const { slug, loafCount, loafMs, channel, probeErrName, probeErrMsg } = sample;
  return {
    slug,
    fps: roundTo(fpsOf(sample), 10),
    mutPerFrame: roundTo(mutPerFrameOf(sample), 1000),
    loafObserved: sample.loafSupported,
    loafCount,
    loafMs: roundTo(loafMs, 10),
    channel,
    ...errorFields(probeErrName, probeErrMsg),
    ...judge(sample),
  };
}

/**
 * The first match wins: a flawed sample gets no other verdict, and thrash goes before long frames,
 * so it is found even where those can't be observed.
 */
function judge(sample: FrameHealthSample): Pick<FrameHealthVerdict, 'verdict' | 'reasons'> {
  const { saturatedFps, thrashMutPerFrame, loafHeavyRatio } = FRAME_HEALTH_THRESHOLDS;
  const flaws = reasonsToDiscard(sample);
  if (flaws.length > 0) return { verdict: 'discarded', reasons: flaws };
  if (fpsOf(sample) >= saturatedFps && mutPerFrameOf(sample) >= thrashMutPerFrame) {
    return { verdict: 'thrash', reasons: ['saturated_fps', 'high_mut_per_frame'] };
  }
  // Must come before the comparison below, which would otherwise judge a `loafMs` that the page
  // never measured.
  if (!sample.loafSupported) return { verdict: 'ok', reasons: ['loaf_not_observable'] };
  return sample.loafMs >= sample.winMs * loafHeavyRatio
    ? { verdict: 'loaf_heavy', reasons: ['loaf_over_half_window'] }
    : { verdict: 'ok', reasons: [] };
}

/**
 * Collects every flaw and doesn't stop at the first, so one sample can carry up to four reasons.
 */
function reasonsToDiscard(sample: FrameHealthSample): string[] {
  const { minVisibleRatio, minWinMs } = FRAME_HEALTH_THRESHOLDS;
  const reasons: string[] = [];
  if (sample.probeErrName) reasons.push('probe_error');
  if (sample.visibleRatio < minVisibleRatio) reasons.push('window_not_visible');
  if (sample.frames <= 0) reasons.push('no_frames');
  if (sample.winMs < minWinMs) reasons.push('window_too_short');
  return reasons;
}
