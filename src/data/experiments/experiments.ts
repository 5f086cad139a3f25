import { installedBuildNumber } from '@/data/build/buildIdentity';
import { decodeOrKeep } from '@/data/decodeOrKeep';
import { requestGateway } from '@/data/http/gatewayRequest';
import { deviceUuid } from '@/data/storage/deviceId';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';
import type { FlatProps } from '@/data/telemetry/eventDef';
import { setExpCommonPropsProvider, track } from '@/data/telemetry/telemetry';

import { EXP_TRACK_PARAM } from './experimentsConfig';
import {
  EXP_ASSIGN_STORAGE_KEY,
  EXP_CONFIG_STORAGE_KEY,
  ExperimentsStore,
} from './ExperimentsStore';
import { whenTrackFrozen, type TrackDecision } from './trackResolution';
import { trackParamFromDeepLink } from './trackSignals';

/**
 * The app's experiments. So far the app only hands their arms to game pages: `initExperiments`, which
 * fetches the configuration, is not among the start-up steps.
 */

const CONFIG_PATH = '/app-config/experiments.json';
const FETCH_TIMEOUT_MS = 8000;
const MAX_TRACK_LENGTH = 64;

const STORED_UNDER = {
  [EXP_CONFIG_STORAGE_KEY]: KV_KEYS.expConfig,
  [EXP_ASSIGN_STORAGE_KEY]: KV_KEYS.expAssign,
};

function appBuildNumber(): number {
  const build = parseInt(installedBuildNumber() ?? '', 10);
  return build > 0 ? build : 0;
}

let store: ExperimentsStore | null = null;

export function getExperimentsStore(): ExperimentsStore {
  store ??= new ExperimentsStore({
    getItem: (key) => kvGet(STORED_UNDER[key]),
    setItem: (key, text) => kvSet(STORED_UNDER[key], text),
    uid: deviceUuid,
    appBuild: appBuildNumber,
    emit: track,
  });
  return store;
}

// --- arms

/** By layer id; null for a layer in which this device has no arm. */
export type ExperimentArmSnapshot = Readonly<Record<string, string | null>>;

export function experimentsArmSnapshot(): ExperimentArmSnapshot {
  const experiments = getExperimentsStore();
  return Object.fromEntries(
    experiments.layerIds().map((layerId) => [layerId, experiments.getArm(layerId).armId]),
  );
}

/** A plain read, in spite of its name: it may be called anywhere. */
export const useArm = (layerId: string, fallback = 'control'): string =>
  getExperimentsStore().getArm(layerId).armId ?? fallback;

// --- start

export async function refreshConfig(experiments: ExperimentsStore): Promise<void> {
  experiments.noteFetchStarted();
  const answer = await requestGateway(CONFIG_PATH, { timeoutMs: FETCH_TIMEOUT_MS });
  if (answer.kind === 'answer' && answer.ok) experiments.ingestFetchedText(answer.text);
  else experiments.noteFetchFailure();
}

/** Lets every event tell the arms. Working them out can assign one, whose event asks again. */
function installCommonProps(experiments: ExperimentsStore): void {
  let isRunning = false;
  setExpCommonPropsProvider((): FlatProps => {
    if (isRunning) return {};
    isRunning = true;
    try {
      return { exp_vector: experiments.expVector(), exp_source: experiments.expSource() };
    } finally {
      isRunning = false;
    }
  });
}

let hasStarted = false;

/** @uncalled */
export function initExperiments(): void {
  if (hasStarted) return;
  hasStarted = true;
  const experiments = getExperimentsStore();
  installCommonProps(experiments);
  experiments.noteFetchStarted();
  experiments.assignAll();
  void refreshConfig(experiments);
  whenTrackFrozen()
    .then(consumeFrozenTrack)
    .catch(() => {});
}

// --- arms forced by a campaign

const isForcingTrack = ({ matchedRule, source }: TrackDecision): boolean =>
  matchedRule === 'deeplink_param' && ['deeplink', 'adjust', 'referrer'].includes(source);

/** True when the install's track has forced an arm. */
export const consumeFrozenTrack = (decision: TrackDecision): boolean =>
  isForcingTrack(decision) &&
  getExperimentsStore().applyForcedTrack(decision.track, decision.source);

/** True when the link's track has forced an arm. One that is no track name is tried, but never counts. @uncalled */
export function applyForcedTrackFromUrl(url: string, origin = 'deeplink'): boolean {
  const named = trackParamFromDeepLink(url);
  if (named) return getExperimentsStore().applyForcedTrack(named, origin);
  const written = new RegExp(`[?&]${EXP_TRACK_PARAM}=([^&#]*)`).exec(url)?.[1];
  if (written !== undefined) {
    const value = decodeOrKeep(written).slice(0, MAX_TRACK_LENGTH);
    getExperimentsStore().applyForcedTrack(value, origin);
  }
  return false;
}
