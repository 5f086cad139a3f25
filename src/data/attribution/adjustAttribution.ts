import { answerWithin } from '@/data/answerWithin';
import {
  ADJUST_APP_TOKEN_ANDROID,
  ADJUST_APP_TOKEN_IOS,
  ADJUST_MIR_FB_APP_ID,
} from '@/data/build/brand.gen';
import { resolveRegion } from '@/data/build/env';
import { isRecord } from '@/data/http/jsonFields';
import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvGet, kvGetJson, kvSet, kvSetJson } from '@/data/storage/kv';
import { loadAttributionSdk, type AttributionSdk } from '@/platform/attributionSdk';

import {
  adjustEnvelopeFieldsOf,
  sanitizeAdjustAttribution,
  sanitizeDeviceIds,
  type AdjustDeviceIds,
  type AttributionEnvelope,
  type AttributionRecord,
} from './attributionRecord';
import { plantedValue } from './plantedValue';

/**
 * The app's one door to the attribution SDK. The first reader starts it; what it reports is stored, so that
 * later launches have it at once. A deferred deep link is data only, and is never opened.
 */
const DEFERRED_LINK_MAX_LENGTH = 512;
export const ATTRIBUTION_WAIT_MS = 3000;

// --- what is known

let known: AttributionRecord | null = null;
const attributionArrival = createSignal<[AttributionRecord]>();
const deferredLinkArrival = createSignal();

function knownAttribution(): AttributionRecord | null {
  if (known) return known;
  const stored = kvGetJson(KV_KEYS.adjustAttribution);
  if (isRecord(stored) && stored.v === 1 && isRecord(stored.attribution)) {
    known = sanitizeAdjustAttribution(stored.attribution);
  }
  return known;
}

function keepAttribution(report: unknown): void {
  const attribution = sanitizeAdjustAttribution(report);
  if (Object.keys(attribution).length === 0) return;
  known = attribution;
  kvSetJson(KV_KEYS.adjustAttribution, { v: 1, attribution });
  attributionArrival.emit(attribution);
}

function keepDeferredLink(link: unknown): void {
  const text = typeof link === 'string' ? link.trim() : '';
  if (!text) return;
  kvSet(KV_KEYS.adjustDeferredLink, text.slice(0, DEFERRED_LINK_MAX_LENGTH));
  deferredLinkArrival.emit();
}

export const hasAdjustAttributionSnapshot = (): boolean => knownAttribution() !== null;

export const adjustPixelEnvelopeFields = (): AttributionEnvelope =>
  adjustEnvelopeFieldsOf(knownAttribution());

export const peekAdjustDeferredDeeplinkRaw = (): string | null =>
  kvGet(KV_KEYS.adjustDeferredLink) || null;

/** Tells when the SDK has reported a deferred deep link, for those who looked too early. */
export const subscribeAdjustDeferredDeeplink = deferredLinkArrival.subscribe;

// --- the SDK

let sdk: AttributionSdk | null | undefined;

/** For those who send it events; null where it is absent. */
export function adjustSdkForEvents(): AttributionSdk | null {
  if (sdk === undefined) sdk = loadAttributionSdk();
  return sdk;
}

/** Null where installs are not attributed. */
export function adjustAppTokenForBuild(platform: string, region: string): string | null {
  if (region.trim() === 'cn') return null;
  if (platform === 'android') return ADJUST_APP_TOKEN_ANDROID || null;
  return (platform === 'ios' && ADJUST_APP_TOKEN_IOS) || null;
}

let started = false;

export function initAdjustAttribution(): void {
  if (started) return;
  started = true;
  keepAttribution(plantedValue('e2eAdjustAttribution'));
  keepDeferredLink(plantedValue('e2eAdjustDeeplink'));
  const present = adjustSdkForEvents();
  const appToken = adjustAppTokenForBuild('android', resolveRegion() ?? '');
  if (!present || !appToken) return;
  try {
    present.start({
      appToken,
      metaAppId: ADJUST_MIR_FB_APP_ID,
      onAttribution: keepAttribution,
      onDeferredLink: keepDeferredLink,
    });
    present.queryAttribution(ATTRIBUTION_WAIT_MS, keepAttribution);
  } catch {
    // The next launch tries again.
  }
}

// --- readers

/** Gives what is known, else waits a moment for the SDK's first report. */
export async function readAdjustAttribution(): Promise<AttributionRecord | null> {
  initAdjustAttribution();
  const attribution = knownAttribution();
  if (attribution || !adjustSdkForEvents()) return attribution;
  const arrival = new Promise<AttributionRecord>((resolve) => attributionArrival.once(resolve));
  return answerWithin(ATTRIBUTION_WAIT_MS, null, arrival);
}

/**
 * Calls back once, never before this returns, as soon as there is an attribution. Starts nothing. The
 * result calls it off.
 */
export function whenAdjustAttributionArrives(
  callback: (record: AttributionRecord) => void,
): () => void {
  const callOff = attributionArrival.once(callback);
  const attribution = knownAttribution();
  if (attribution) setTimeout(attributionArrival.emit, 0, attribution);
  return callOff;
}

const idWithinWait = (query: (answer: (id: unknown) => void) => void): Promise<unknown> =>
  answerWithin(ATTRIBUTION_WAIT_MS, undefined, new Promise<unknown>(query)).catch(() => undefined);

export async function readAdjustDeviceIds(): Promise<AdjustDeviceIds | null> {
  const planted = plantedValue('e2eAdjustDeviceIds');
  if (isRecord(planted)) return sanitizeDeviceIds(planted);
  initAdjustAttribution();
  const present = adjustSdkForEvents();
  if (!present) return null;
  const [adid, gpsAdid] = await Promise.all([
    idWithinWait(present.queryDeviceId),
    idWithinWait(present.queryGoogleAdId),
  ]);
  return sanitizeDeviceIds({ gpsAdid, adid });
}

export const readAdjustAdid = async (): Promise<string | undefined> =>
  (await readAdjustDeviceIds())?.adid;
