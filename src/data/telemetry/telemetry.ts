import { installedAppVersion } from '@/data/build/installedAppVersion';
import {
  buildIdentityProps,
  currentUpdateId,
  installedBuildNumber,
} from '@/data/build/buildIdentity';
import { clock } from '@/data/clock';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

import type { FlatProps } from './eventDef';
import { newEventId } from './eventIds';
import { forwardSample, PERF_TRACE_ENABLED } from './perfTrace';
import { sendPixel } from './pixel';
import {
  filterProps,
  isTelemetryEvent,
  missingRequired,
  pixelKeyFor,
  type PropsOf,
  type TelemetryEventName,
} from './telemetryEvents';
import { enqueueRecord, noteMissing } from './telemetryQueue';

export { flushTelemetry, TELEMETRY_PATH } from './telemetryQueue';
export { msSinceProcessStart, processStartMs } from './processStart';

/** The one entry point for product events: each leaves at once as a pixel, and later in a batch. */

let readCommonProps: () => FlatProps = () => ({});

/** Replaces what every record carries besides its own properties. */
export function setExpCommonPropsProvider(provider: () => FlatProps): void {
  readCommonProps = provider;
}

function commonProps(): FlatProps {
  try {
    return readCommonProps();
  } catch {
    return {};
  }
}

/** Records one event of the catalog with those properties that the catalog declares. Never throws. */
export function track<Event extends TelemetryEventName>(
  event: Event,
  props: PropsOf<Event> = {},
): void {
  try {
    if (PERF_TRACE_ENABLED) forwardSample({ ...props, event, at_ms: clock.now() });
    if (!isTelemetryEvent(event)) return;
    const own = filterProps(event, props);
    noteMissing(event, missingRequired(event, own));
    const merged = { ...commonProps(), ...own };
    sendPixel(pixelKeyFor(event, merged), merged);
    enqueueRecord(event, {
      ...buildIdentityProps(installedBuildNumber(), currentUpdateId()),
      os: 'android',
      app_version: installedAppVersion(),
      ...merged,
    });
  } catch {
    // An event is never worth a failure of what it tells about.
  }
}

/** Records the event the first time only, counted per install. */
export function trackOnce<Event extends TelemetryEventName>(
  event: Event,
  props?: PropsOf<Event>,
): void {
  const key = `${KV_KEYS.telemetryOncePrefix}.${event}.v1`;
  if (kvGet(key) === '1') return;
  kvSet(key, '1');
  track(event, props);
}

export const newFlowId = (): string => newEventId();

// --- the age of the install

/** When the app first asked for this; asking writes it. */
export function installFirstSeenMs(): number {
  const stored = Number(kvGet(KV_KEYS.telemetryFirstSeen));
  if (stored > 0) return stored;
  const now = clock.now();
  kvSet(KV_KEYS.telemetryFirstSeen, String(now));
  return now;
}

export const msSinceInstall = (): number => {
  const firstSeen = installFirstSeenMs();
  return Math.max(0, clock.now() - firstSeen);
};
