/*
 * Turns the mark set when a surface was asked for into a duration and sends it as a startup_phase
 * event. Reporting a paint takes the mark away, so each mark yields one report at most, and a
 * paint without a usable mark sends nothing.
 */
import { takeOpenMs } from './openClock';
import { attrSlot, attrTake, segTake } from './perfTrace';
import { track } from './telemetry';

/** Reports how long an opened surface took until it had painted. */

export const SCREEN_OPEN_SURFACE = 'screen';
/** @uncalled */
export const LIGHTBOX_OPEN_SURFACE = 'lightbox';
/** @uncalled */
export const ARTIFACT_OPEN_SURFACE = 'artifact';
/** @uncalled */
export const SEARCH_OPEN_SURFACE = 'search';
/** @uncalled */
export const POST_LOGIN_SURFACE = 'post_login';

export const OPEN_PHASES = {
  screenOpenPaint: 'screen_open_paint',
  historyPagePaint: 'history_page_paint',
  foregroundResumePaint: 'foreground_resume_paint',
  postLoginPaint: 'session_ready_paint',
  imageViewPaint: 'image_view_paint',
  artifactOpenPaint: 'artifact_open_paint',
  searchResultPaint: 'search_result_paint',
} as const;

type Paint = { phase: string; source?: string; entry?: string };

/** False when there is no usable duration. */
export function trackOpenPaint({
  phase,
  durationMs,
  source,
  entry,
  extra,
}: Paint & { durationMs: number; extra?: Readonly<Record<string, unknown>> }): boolean {
  // Written as a negated range so that NaN is turned away too, since each comparison with it is
  // false.
  if (!(durationMs >= 0 && durationMs < Infinity)) return false;
  track('startup_phase', {
    phase,
    duration_ms: Math.round(durationMs),
    ...(source && { source }),
    ...(entry && { entry }),
    ...extra,
  });
  return true;
}

export function reportOpenPaint({
  surface,
  key,
  nowMs,
  ...paint
}: Paint & { surface: string; key?: string; nowMs?: number }): boolean {
  // The mark is gone after this line even when the key differs or the span is over the limit, so a
  // repeated call returns false.
  const durationMs = takeOpenMs(surface, { key, nowMs });
  if (durationMs === undefined) return false;
  const slot = attrSlot(surface);
  const report = {
    ...paint,
    durationMs,
    extra: { ...attrTake(slot, durationMs), ...segTake(slot) },
  };
  trackOpenPaint(report);
  // The same moment under the name that older reports know it by.
  if (paint.phase === OPEN_PHASES.postLoginPaint) {
    // The spread reuses the measured duration, because taking the mark a second time would find
    // nothing.
    trackOpenPaint({ ...report, phase: 'post_login_paint' });
  }
  return true;
}
