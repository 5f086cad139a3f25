/*
 * Turns the launch, the background and foreground signals and the times stored by an earlier
 * process into lifecycle events. Installing sends the launch reports in a fixed order, starts the
 * app-open report without waiting for it, and subscribes to both signals. The session and
 * foreground starts live in memory. Leaving the app stores the session start and the time of
 * leaving; a return reads the latter, the next cold launch both. Either may close a session, and
 * closing empties the two stored times.
 */
import { Appearance } from 'react-native';

import { answerWithin } from '@/data/answerWithin';
import {
  hasAdjustAttributionSnapshot,
  readAdjustAttribution,
  whenAdjustAttributionArrives,
} from '@/data/attribution/adjustAttribution';
import { asaAttributionAppOpenProps, readAsaAttribution } from '@/data/attribution/appleSearchAds';
import {
  attributionAppOpenProps,
  readInstallAttribution,
} from '@/data/attribution/installReferrer';
import { isEmbeddedLaunch } from '@/data/build/buildIdentity';
import { clock } from '@/data/clock';
import { filledText } from '@/data/http/jsonFields';
import { onBackgroundEnter, onForegroundReturn } from '@/data/signals/appLifecycle';
import { backgroundEpoch, noteBackgroundEnter } from '@/data/signals/backgroundEpoch';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';
import { deviceInfo } from '@/platform/deviceInfo';

import {
  COLD_START_PHASES,
  coldStartSegmentProps,
  nativeColdStartRaw,
  nativeColdStartZero,
  reportColdStartPhase,
} from './coldStart';
import { primePixelAdjustFields } from './pixel';
import { noteSessionStartForPixel } from './sessionPixels';
import type { PropsOf } from './telemetryEvents';
import {
  flushTelemetry,
  installFirstSeenMs,
  msSinceProcessStart,
  processStartMs,
  track,
} from './telemetry';

/** Reports how the app is launched, left, come back to and closed. */

const IDLE_CLOSE_MS = 1_800_000;
const SEARCH_ADS_WAIT_MS = 3000;

type Launch = 'cold' | 'warm';

/**
 * Module state lasts as long as the JavaScript process, which is what tells a cold launch from a
 * warm one.
 */
let hasLaunched = false;
let sessionStartMs = 0;
let foregroundStartMs = 0;

/** Also the second launch in one process counts: the root has then been mounted anew. */
export function installTelemetry(): () => void {
  const launch: Launch = hasLaunched ? 'warm' : 'cold';
  hasLaunched = true;
  const now = clock.now();
  sessionStartMs = now;
  foregroundStartMs = now;
  installFirstSeenMs();

  if (launch === 'cold') {
    track('startup_phase', { phase: 'js_bootstrap', duration_ms: msSinceProcessStart(now) });
  }
  reportColdStart(launch);
  if (launch === 'cold') {
    track('client_info', clientFacts());
    // For a cold launch only: in a warm one the stored time of leaving would come from this same
    // process, which has not ended.
    reportKilledSession();
  }
  void reportAppOpen(launch);
  noteSessionStartForPixel();

  const undos = [onBackgroundEnter(noteAppBackground), onForegroundReturn(noteAppForeground)];
  return () => undos.forEach((undo) => undo());
}

// --- the launch

function bundleSource(): 'assets' | 'ota' | 'unknown' {
  const embedded = isEmbeddedLaunch();
  if (embedded === null) return 'unknown';
  return embedded ? 'assets' : 'ota';
}

function reportColdStart(launch: Launch): void {
  const zero = nativeColdStartZero();
  const facts = { zero, backgroundEnters: backgroundEpoch(), warmLaunch: launch === 'warm' };
  const emit = (props: PropsOf<'startup_phase'>) => track('startup_phase', props);
  // The first phase is measured up to the process start taken in JavaScript, the second up to now.
  // A warm launch passes through here too, but is reported as dropped with the reason
  // reported_in_process.
  reportColdStartPhase(emit, {
    ...facts,
    phase: COLD_START_PHASES.nativeToJs,
    nowMs: processStartMs,
    extra: {
      ...coldStartSegmentProps(nativeColdStartRaw(), zero, processStartMs),
      bundle_source: bundleSource(),
    },
  });
  reportColdStartPhase(emit, { ...facts, phase: COLD_START_PHASES.jsReady, nowMs: clock.now() });
}

function clientFacts(): PropsOf<'client_info'> {
  const version = deviceInfo.systemVersion();
  const idiom = deviceInfo.interfaceIdiom();
  const theme = Appearance.getColorScheme();
  // What the device doesn't tell stays undefined: an unknown idiom is not reported as "no tablet",
  // nor an unset colour scheme as light.
  return {
    device_model: filledText(deviceInfo.platformModel()),
    device_brand: filledText(deviceInfo.platformBrand()),
    os_ver: typeof version === 'number' ? String(version) : filledText(version),
    is_tablet: idiom ? idiom === 'pad' : undefined,
    theme: theme === 'light' || theme === 'dark' ? theme : undefined,
  };
}

/** The process before this one ended after it had been in the background. */
function reportKilledSession(): void {
  const background = kvGet(KV_KEYS.telemetryLastBackground);
  // An emptied entry counts like a missing one, which is how closeSession marks a session as
  // already reported.
  if (!background) return;
  const startMs = Number(kvGet(KV_KEYS.telemetrySessionStart));
  // The moment the process died is unknown, so the session ends when the app was last left: a
  // start at 1000 and a leaving at 5000 give 4000. A start that is missing or unreadable fails the
  // comparison and gives 0.
  const durationMs = startMs > 0 ? Number(background) - startMs : 0;
  closeSession('killed', durationMs);
}

function closeSession(reason: 'killed' | 'idle_timeout', durationMs: number): void {
  track('app_close', {
    session_duration_ms: durationMs > 0 && durationMs < Infinity ? durationMs : 0,
    close_reason: reason,
  });
  // So that no later launch reports it once more.
  kvSet(KV_KEYS.telemetryLastBackground, '');
  kvSet(KV_KEYS.telemetrySessionStart, '');
}

/** Waits for whatever is soon known of the install, so that the event and its pixel carry it. */
async function reportAppOpen(launch: Launch): Promise<void> {
  // Only the first two answers are used here. The other two are awaited for their effect, so that
  // the attribution and the device ids are there when the event's pixel is built. One rejected
  // read would keep app_open from being tracked.
  const [referrer, searchAds] = await Promise.all([
    readInstallAttribution(),
    answerWithin(SEARCH_ADS_WAIT_MS, null, readAsaAttribution()),
    readAdjustAttribution(),
    primePixelAdjustFields(),
  ]);
  track('app_open', {
    launch,
    ...attributionAppOpenProps(referrer),
    ...asaAttributionAppOpenProps(searchAds),
  });

  const isBackfilled = () => kvGet(KV_KEYS.telemetryAttributionBackfill) === '1';
  if (hasAdjustAttributionSnapshot() || isBackfilled()) return;
  whenAdjustAttributionArrives(() => {
    // Asked again because the callback can run more than once; the flag is stored before the event
    // is tracked, so a second call stops here.
    if (isBackfilled()) return;
    kvSet(KV_KEYS.telemetryAttributionBackfill, '1');
    track('app_open', { launch: 'attr_backfill' });
  });
}

// --- leaving and coming back

export function noteAppBackground(): void {
  const now = clock.now();
  noteBackgroundEnter();
  kvSet(KV_KEYS.telemetryLastBackground, String(now));
  // The next process can't see this one's memory, so the start must be stored while the app is
  // still running.
  kvSet(KV_KEYS.telemetrySessionStart, String(sessionStartMs));
  track('app_background', { foreground_ms: Math.max(0, now - foregroundStartMs) });
  // At once: timers may stand still while the app is hidden.
  flushTelemetry();
}

function noteAppForeground(): void {
  const now = clock.now();
  const backgroundMs = Number(kvGet(KV_KEYS.telemetryLastBackground));
  // An emptied or missing time becomes 0 or NaN and counts as not having been away; a clock that
  // was set back gives 0 as well.
  const awayMs = backgroundMs > 0 ? Math.max(0, now - backgroundMs) : 0;
  if (awayMs >= IDLE_CLOSE_MS) {
    // Has to come before the new start is assigned, since the old one is needed for the duration.
    // The local backgroundMs stays usable although closeSession empties the stored entry.
    closeSession('idle_timeout', backgroundMs - sessionStartMs);
    sessionStartMs = now;
    noteSessionStartForPixel();
  }
  // Moves at every return, while the session start moves only after half an hour away.
  foregroundStartMs = now;
  track('app_foreground', awayMs > 0 ? { away_ms: awayMs } : {});
  flushTelemetry();
}
