import { ageMs, clock } from '@/data/clock';
import { requestGateway, type GatewayAnswer } from '@/data/http/gatewayRequest';
import { fieldsOf, isRecord } from '@/data/http/jsonFields';
import { readSessionToken } from '@/data/session/sessionStore';
import { makeGrowingPause, type GrowingPause } from '@/data/signals/growingPause';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

import type { FlatProps } from './eventDef';
import { newEventId } from './eventIds';

/**
 * Recorded events wait here, also over restarts and sign-outs, until the gateway has accepted them.
 * What is lost on the way is counted, and the counts are reported as events of their own.
 */
export type TelemetryRecord = { name: string; ts: string; event_id: string; props: FlatProps };

export const TELEMETRY_PATH = '/rt/zelk/remote/control/telemetry';

const BUFFER_CAP = 200;
const CHUNK_SIZE = 50;
const FLUSH_AT_ONCE_SIZE = 10;
const FLUSH_DELAY_MS = 5000;
const LONGEST_REST_MS = 300_000;
/** A batch without an answer would hold up all later ones. */
const POST_TIMEOUT_MS = 60_000;
/** An ended session mostly stays ended; but a gateway may also have been wrong. */
const REST_AFTER_401_MS = 1_800_000;

const countOf = (value: unknown): number =>
  typeof value === 'number' && Number.isFinite(value) && value > 0 ? value : 0;

/** One damaged entry would have the gateway refuse its whole chunk, again and again. */
const isTelemetryRecord = (value: unknown): value is TelemetryRecord =>
  isRecord(value) &&
  [value.name, value.ts, value.event_id].every((text) => typeof text === 'string') &&
  isRecord(value.props);

function storedRecords(): TelemetryRecord[] {
  const stored = kvGetJson(KV_KEYS.telemetryBuffer);
  return Array.isArray(stored) ? stored.filter(isTelemetryRecord) : [];
}

function storedMissing(): Record<string, unknown> {
  const stored = kvGetJson(KV_KEYS.telemetryMissingRequired);
  return fieldsOf(stored);
}

let buffer = storedRecords();
let dropped = countOf(kvGetJson(KV_KEYS.telemetryDropped));
/** How often each "event:property" was missing. */
const missing = new Map(
  Object.entries(storedMissing())
    .map(([key, count]): [string, number] => [key, countOf(count)])
    .filter(([, count]) => count > 0),
);

const saveBuffer = () => kvSetJson(KV_KEYS.telemetryBuffer, buffer);
const saveDropped = () => kvSetJson(KV_KEYS.telemetryDropped, dropped);
const saveMissing = () => kvSetJson(KV_KEYS.telemetryMissingRequired, Object.fromEntries(missing));

// --- losses

function addMissing(key: string, count: number): void {
  const total = (missing.get(key) ?? 0) + count;
  if (total > 0) missing.set(key, total);
  else missing.delete(key);
}

export function noteMissing(event: string, properties: readonly string[]): void {
  if (properties.length === 0) return;
  for (const property of properties) addMissing(`${event}:${property}`, 1);
  saveMissing();
}

/** Counts records as lost (1), or takes that back (-1). A lost report gives back the count it carried. */
function countLost(records: readonly TelemetryRecord[], sign: 1 | -1): void {
  if (records.length === 0) return;
  for (const { name, props } of records) {
    if (name === 'telemetry_drop') {
      dropped += sign * countOf(props.dropped);
    } else if (name === 'telemetry_missing_required') {
      addMissing(`${props.missing_event}:${props.missing_key}`, sign * countOf(props.missing));
    } else {
      dropped += sign;
    }
  }
  saveDropped();
  saveMissing();
}

// --- recording

const recordAt = (atMs: number, name: string, props: FlatProps): TelemetryRecord => ({
  name,
  ts: new Date(atMs).toISOString(),
  event_id: newEventId(atMs),
  props,
});

export function enqueueRecord(name: string, props: FlatProps): void {
  buffer.push(recordAt(clock.now(), name, props));
  const excess = buffer.length - BUFFER_CAP;
  if (excess > 0) countLost(buffer.splice(0, excess), 1);
  saveBuffer();
  scheduleFlush(buffer.length >= FLUSH_AT_ONCE_SIZE ? 0 : FLUSH_DELAY_MS);
}

// --- sending

let flushTimer: ReturnType<typeof setTimeout> | undefined;
let flushing = false;

function scheduleFlush(delayMs: number): void {
  // A pending flush may be brought forward, never put off.
  if (flushTimer !== undefined && delayMs > 0) return;
  clearTimeout(flushTimer);
  flushTimer = setTimeout(() => {
    flushTimer = undefined;
    flushTelemetry();
  }, delayMs);
}

/** Since a batch was last accepted. A full queue is heavy, so it isn't sent again with every event. */
type Refusal = { token: string; at: number; restMs: number; pause: GrowingPause };

let refusal: Refusal | undefined;

function noteRefusal(token: string, status?: number): void {
  const pause =
    refusal?.token === token ? refusal.pause : makeGrowingPause(FLUSH_DELAY_MS, LONGEST_REST_MS);
  const restMs = status === 401 ? REST_AFTER_401_MS : pause.nextMs();
  refusal = { token, at: clock.now(), restMs, pause };
}

/** Starts sending what waits, and returns at once. Without a session everything stays. */
export function flushTelemetry(): void {
  const token = readSessionToken();
  if (flushing || buffer.length === 0 || !token) return;
  const restedMs = refusal?.token === token ? ageMs(refusal.at) : Infinity;
  if (refusal && restedMs < refusal.restMs) {
    scheduleFlush(refusal.restMs - restedMs);
    return;
  }
  flushing = true;
  sendAll(token)
    // What was not accepted waits for the next flush.
    .catch(() => noteRefusal(token))
    .finally(() => {
      flushing = false;
    });
}

async function sendAll(token: string): Promise<void> {
  reportLosses();
  while (buffer.length > 0) {
    const chunk = buffer.slice(0, CHUNK_SIZE);
    const answer = await post(chunk, token);
    if (answer.kind !== 'answer' || !answer.ok) {
      noteRefusal(token, answer.kind === 'answer' ? answer.status : undefined);
      return;
    }
    refusal = undefined;
    // The cap may have pushed some of them out meanwhile: those were not lost after all.
    countLost(
      chunk.filter((record) => !buffer.includes(record)),
      -1,
    );
    const accepted = new Set(chunk.map((record) => record.event_id));
    buffer = buffer.filter((record) => !accepted.has(record.event_id));
    saveBuffer();
  }
}

const post = (events: readonly TelemetryRecord[], token: string): Promise<GatewayAnswer> =>
  requestGateway(TELEMETRY_PATH, { bearer: token, body: { events }, timeoutMs: POST_TIMEOUT_MS });

/** Puts the counts of losses at the head of the queue. */
function reportLosses(): void {
  const now = clock.now();
  if (dropped > 0) {
    buffer.unshift(recordAt(now, 'telemetry_drop', { dropped, reason: 'buffer_cap' }));
    dropped = 0;
    saveBuffer();
    saveDropped();
  }
  if (missing.size === 0) return;
  for (const [key, count] of missing) {
    const colon = key.lastIndexOf(':');
    const props = {
      missing_event: key.slice(0, colon),
      missing_key: key.slice(colon + 1),
      missing: count,
    };
    buffer.unshift(recordAt(now, 'telemetry_missing_required', props));
  }
  missing.clear();
  saveBuffer();
  saveMissing();
}
