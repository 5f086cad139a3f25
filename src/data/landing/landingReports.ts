/*
 * Turns the state of a landing session into telemetry events for a stage reached, a game that
 * became playable and a landing given up. The functions here read the session and never change it,
 * so the caller has to bring it up to date first. Times are in milliseconds and mostly count from
 * the session's t0.
 */
import { clock } from '@/data/clock';
import type { PropsOf } from '@/data/telemetry/telemetryEvents';
import { track } from '@/data/telemetry/telemetry';

import { ttpBucket } from './ttpBucket';

/** What telemetry is told of a landing. */

export type LandingState = 'cold_first' | 'cold_reopen' | 'warm' | 'hot';

/**
 * The order here is not the order of arrival: a prefetch may start before the route is known.
 */
export type Stage =
  | 'link'
  | 'route'
  | 'prefetch_start'
  | 'prefetch_end'
  | 'cover'
  | 'webview_nav'
  | 'first_frame'
  | 'probe_playable';

export type AbandonReason = 'replaced' | 'background' | 'timeout' | 'route_miss' | 'exit';
export type PlayableVia = 'probe' | 'game' | 'already_playing';

/**
 * The readonly fields identify the landing and fix its clock; the others change as it goes on. The
 * map of marks is filled in place.
 */
export type LandingSession = {
  readonly sid: string;
  readonly state: LandingState;
  readonly slug: string;
  readonly linkAt: number;
  /** The zero of all durations: the link, or the start of the process that it launched. */
  readonly t0: number;
  readonly zeroPoint: string;
  /**
   * When each stage was reached. A stage that is not in here makes its durations -1.
   */
  readonly marks: Map<Stage, number>;
  gameKey: string | null;
  /**
   * Null before the first stage, which is reported as "none".
   */
  last: Stage | null;
  lastAt: number;
  done: boolean;
  /**
   * Does not rule out a later playable report, which then carries late as true.
   */
  timedOut: boolean;
  /**
   * Gives probe_ttp_ms, and the criterion when the caller's is empty.
   */
  probe: { at: number; criterion: string } | null;
  timers: ReturnType<typeof setTimeout>[];
};

const commonProps = ({ sid, slug, state, zeroPoint }: LandingSession) => ({
  landing_session_id: sid,
  slug,
  state,
  zero_point: zeroPoint,
  param1: state,
  param2: sid,
});

export type StageProps = PropsOf<'landing_stage'>;

/** Reports the stage that the session has just reached. */
export function trackStage(session: LandingSession, segmentMs: number, props: StageProps): void {
  // Stage and time come from the session, so last and lastAt must already be those of the new
  // stage.
  const stage = session.last ?? 'none';
  const elapsedMs = session.lastAt - session.t0;
  track('landing_stage', {
    ...commonProps(session),
    stage,
    t_ms: elapsedMs,
    seg_ms: segmentMs,
    ...props,
    param3: stage,
    param5: elapsedMs,
    param7: segmentMs,
    Nums: Math.max(0, segmentMs),
  });
}

export function trackPlayable(
  session: LandingSession,
  via: PlayableVia,
  criterion: string,
  at: number,
): void {
  const { marks, t0, linkAt, probe } = session;
  // Time between two stages, or -1 when either is missing. 0 is a real result: route and cover
  // both at 10 ms give 0.
  const span = (from: Stage, to: Stage) => {
    const [start, end] = [marks.get(from), marks.get(to)];
    return start === undefined || end === undefined ? -1 : end - start;
  };
  const firstFrameAt = marks.get('first_frame');
  const elapsedMs = at - t0;
  const sinceFirstFrameMs = firstFrameAt === undefined ? -1 : at - firstFrameAt;
  // Nums is held at 0 or above, while ttp_ms and param5 keep the sign. With t0 at 0, the link at
  // 400 and playable at 2500, ttp_ms is 2500, ttp_link_ms 2100 and link_ms 400.
  track('landing_playable', {
    ...commonProps(session),
    game: session.gameKey ?? '',
    via,
    criterion: criterion || (probe?.criterion ?? ''),
    ttp_ms: elapsedMs,
    ttp_link_ms: at - linkAt,
    link_ms: linkAt - t0,
    route_ms: span('link', 'route'),
    prefetch_ms: span('prefetch_start', 'prefetch_end'),
    cover_ms: span('route', 'cover'),
    nav_ms: span('cover', 'webview_nav'),
    first_frame_ms: span('webview_nav', 'first_frame'),
    playable_ms: sinceFirstFrameMs,
    late: session.timedOut,
    ...(probe && { probe_ttp_ms: probe.at - t0 }),
    param3: via,
    param4: ttpBucket(elapsedMs),
    param5: elapsedMs,
    Nums: Math.max(0, elapsedMs),
    param7: at - linkAt,
    param8: firstFrameAt === undefined ? -1 : firstFrameAt - t0,
    param9: sinceFirstFrameMs,
  });
}

export function trackAbandon(session: LandingSession, reason: AbandonReason): void {
  const now = clock.now();
  // The last stage reached shows how far the landing got before it ended.
  const stage = session.last ?? 'none';
  const elapsedMs = now - session.t0;
  track('landing_abandon', {
    ...commonProps(session),
    stage,
    reason,
    elapsed_ms: elapsedMs,
    elapsed_link_ms: now - session.linkAt,
    param3: stage,
    param4: reason,
    param5: elapsedMs,
    Nums: elapsedMs,
    param7: now - session.linkAt,
  });
}
