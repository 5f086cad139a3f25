import { ageMs, clock } from '@/data/clock';
import type { PrefetchReport } from '@/data/games/gamePreload';
import { withParameters } from '@/data/games/withParameters';
import { randomSymbols } from '@/data/random';
import { onBackgroundEnter, onForegroundReturn } from '@/data/signals/appLifecycle';
import { isAppHidden, isWarmRootMount } from '@/data/signals/backgroundEpoch';
import { nativeColdStartZero } from '@/data/telemetry/coldStart';
import { flushTelemetry, track } from '@/data/telemetry/telemetry';

import {
  trackAbandon,
  trackPlayable,
  trackStage,
  type AbandonReason,
  type LandingSession,
  type LandingState,
  type PlayableVia,
  type Stage,
  type StageProps,
} from './landingReports';

/**
 * Measures how long a landing takes from its link to a game that can be played, stage by stage. There is one
 * landing at a time. Nothing here throws: what is measured matters more than the measuring.
 */
export const LANDING_TIMEOUT_MS = 20_000;
/** How long a landing that has timed out may still come to its end. */
export const LANDING_LATE_MS = 120_000;
/** What the game says itself goes before what its page looks like, for this long. */
export const LANDING_PROBE_CONFIRM_MS = 3000;
export const LANDING_WARM_RETURN_MS = 3000;
export const LANDING_COLD_ZERO_MAX_MS = 120_000;

/** What the game's page is told of its landing. */
export type LandingContext = Readonly<{
  sid: string;
  /** When the link was taken. */
  t0: number;
  state: LandingState;
  slug: string;
}>;

let current: LandingSession | null = null;
let returnedAt: number | null = null;

/** Notes when the app came back: a link that follows soon opens it warm. */
export const installLandingSession = (): (() => void) =>
  onForegroundReturn(() => {
    returnedAt = clock.now();
  });

/** A landing ends when the app is left. */
export const endLandingsInBackground = (): (() => void) =>
  onBackgroundEnter(() => giveUp(running(), 'background'));

/** The landing that still counts: any, or that of the game. */
function running(gameKey?: string): LandingSession | null {
  if (!current || current.done) return null;
  return gameKey === undefined || current.gameKey === gameKey ? current : null;
}

function guarded(where: string, run: () => void): void {
  try {
    run();
  } catch (error) {
    const { name, message } =
      error instanceof Error ? error : { name: 'unknown', message: String(error) };
    track('landing_ttp_drop', {
      where,
      err_name: (name || 'unknown').slice(0, 40),
      err_msg: message.slice(0, 120),
    });
  }
}

// --- stages

function recordStage(
  session: LandingSession | null,
  stage: Stage,
  props: StageProps = {},
  at = clock.now(),
): void {
  if (!session || session.marks.has(stage)) return;
  guarded(`stage_${stage}`, () => {
    const segmentMs = at - session.lastAt;
    session.marks.set(stage, at);
    session.last = stage;
    session.lastAt = at;
    trackStage(session, segmentMs, props);
  });
}

/** The native start of the process that the link launched, else the link itself. */
function zeroOf(state: LandingState, linkAt: number): { t0: number; zeroPoint: string } {
  const isLaunch = state === 'cold_first' || state === 'cold_reopen';
  const zero = isLaunch && !isWarmRootMount() ? nativeColdStartZero() : undefined;
  const sinceStartMs = linkAt - (zero?.startedAtMs ?? Infinity);
  return zero && sinceStartMs >= 0 && sinceStartMs < LANDING_COLD_ZERO_MAX_MS
    ? { t0: zero.startedAtMs, zeroPoint: zero.zeroPoint }
    : { t0: linkAt, zeroPoint: 'link' };
}

const newSessionId = (): string => clock.now().toString(36) + randomSymbols(6);

export function landingBegin(slug: string, state: LandingState, linkAt = clock.now()): void {
  guarded('begin', () => {
    giveUp(running(), 'replaced');
    const { t0, zeroPoint } = zeroOf(state, linkAt);
    const session: LandingSession = {
      sid: newSessionId(),
      state,
      slug,
      linkAt,
      t0,
      zeroPoint,
      marks: new Map(),
      gameKey: null,
      last: null,
      lastAt: t0,
      done: false,
      timedOut: false,
      probe: null,
      timers: [],
    };
    current = session;
    session.timers.push(setTimeout(() => timeOut(session), LANDING_TIMEOUT_MS));
    recordStage(session, 'link', { link_ms: linkAt - t0 }, linkAt);
  });
}

/** How the running app was reached by a link: on its way back to the user, or in the user's hands. */
export function resumeState(at = clock.now()): 'warm' | 'hot' {
  const isBack = returnedAt !== null && ageMs(returnedAt, at) <= LANDING_WARM_RETURN_MS;
  return isAppHidden() || isBack ? 'warm' : 'hot';
}

export function landingRouted(slug: string, gameKey: string, field: string): void {
  if (!running()) landingBegin(slug, 'cold_first');
  const session = running();
  if (session) session.gameKey = gameKey;
  recordStage(session, 'route', { game: gameKey, field });
}

export function landingPrefetchStart(gameKey: string): void {
  // The prefetch may begin before the landing has its game.
  const session = running();
  if (session?.gameKey === null || session?.gameKey === gameKey) {
    recordStage(session, 'prefetch_start');
  }
}

export const landingPrefetchEnd = (gameKey: string, report: PrefetchReport): void =>
  recordStage(running(gameKey), 'prefetch_end', {
    ok: report.ok,
    manifest_hit: report.source === 'manifest',
    urls: report.urls,
    bytes: report.bytes,
  });

export const landingCover = (gameKey: string): void => recordStage(running(gameKey), 'cover');

export const landingWebviewNav = (gameKey: string): void =>
  recordStage(running(gameKey), 'webview_nav');

export function landingFirstFrame(gameKey: string, via: string, at = clock.now()): void {
  const session = running(gameKey);
  if (session) recordStage(session, 'first_frame', { via }, Math.max(at, session.lastAt));
}

// --- the end

/** The page looks playable. That counts unless the game speaks for itself soon. */
export function landingProbePlayable(gameKey: string, criterion: string, at = clock.now()): void {
  const session = running(gameKey);
  if (!session || session.probe) return;
  const seenAt = Math.max(at, session.marks.get('route') ?? session.t0);
  session.probe = { at: seenAt, criterion };
  recordStage(session, 'probe_playable', { criterion }, seenAt);
  session.timers.push(
    setTimeout(() => finish(session, 'probe', criterion, seenAt), LANDING_PROBE_CONFIRM_MS),
  );
}

export const landingGamePlayable = (gameKey: string, criterion: string): void =>
  finish(running(gameKey), 'game', criterion);

export const landingAlreadyPlaying = (): void => finish(running(), 'already_playing', '');
export const landingRouteMiss = (): void => giveUp(running(), 'route_miss');
export const landingExit = (gameKey: string): void => giveUp(running(gameKey), 'exit');

function close(session: LandingSession): void {
  session.done = true;
  session.timers.forEach(clearTimeout);
}

/** The landing no longer counts as one that went well, but its game may still come. */
function timeOut(session: LandingSession): void {
  session.timedOut = true;
  giveUp(session, 'timeout');
  session.timers.push(setTimeout(() => close(session), LANDING_LATE_MS));
}

function finish(
  session: LandingSession | null,
  via: PlayableVia,
  criterion: string,
  at = clock.now(),
): void {
  if (!session) return;
  guarded('playable', () => {
    close(session);
    trackPlayable(session, via, criterion, at);
    flushTelemetry();
  });
}

function giveUp(session: LandingSession | null, reason: AbandonReason): void {
  if (!session) return;
  guarded('abandon', () => {
    if (reason !== 'timeout') close(session);
    // Reported when it timed out.
    if (session.timedOut && reason !== 'timeout') return;
    trackAbandon(session, reason);
    flushTelemetry();
  });
}

// --- for the game's page

export function activeLandingFor(gameKey: string): LandingContext | null {
  const session = running(gameKey);
  return (
    session && { sid: session.sid, t0: session.linkAt, state: session.state, slug: session.slug }
  );
}

export const withLandingParams = (address: string, { sid, t0, state }: LandingContext): string =>
  withParameters(address, `lsid=${sid}&lt0=${t0}&lst=${state}`);
