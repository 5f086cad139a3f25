import { clock } from '@/data/clock';
import type { track } from '@/data/telemetry/telemetry';
import type { PropsOf } from '@/data/telemetry/telemetryEvents';

import { armForBucket, bucketOf } from './bucketing';
import {
  forcedArmOf,
  runningOf,
  trackKeysOf,
  validateExperimentsConfig,
  type ExperimentLayer,
  type ExperimentsConfig,
} from './experimentsConfig';
import { readSticky, type StickyAssignments, type StickyLayerAssignment } from './stickyArms';

/**
 * Which arm of each layer this device is in. An arm stays the same across launches, and a fetched
 * file counts from the next launch on, so that nothing changes under a running game.
 */

export const EXP_CONFIG_STORAGE_KEY = 'exp.config.v1';
export const EXP_ASSIGN_STORAGE_KEY = 'exp.assign.v1';

type PortKey = typeof EXP_CONFIG_STORAGE_KEY | typeof EXP_ASSIGN_STORAGE_KEY;

export type ExperimentsPorts = {
  getItem(key: PortKey): string | undefined;
  /** May throw. */
  setItem(key: PortKey, text: string): void;
  /** The device's stable id. */
  uid(): string;
  /** 0 when the platform tells none. */
  appBuild(): number;
  emit: typeof track;
};

export type ArmAssignment = Readonly<{
  armId: string | null;
  expId: string | null;
  source: 'random' | 'forced' | 'fallback';
}>;

type DeferredForcedTrack = { value: string; origin: string };
type InvalidReason = 'not_in_whitelist' | 'config_fetch_failed';
type ConfigError = 'no_cache' | 'invalid_cache' | 'invalid_config' | 'fetch_failed';

const NO_ARM: ArmAssignment = { armId: null, expId: null, source: 'fallback' };

export class ExperimentsStore {
  private config: ExperimentsConfig | null;
  private fetchedConfig: ExperimentsConfig | null = null;
  private pendingCacheError: ConfigError | null = null;
  private pendingFetch = false;
  /** Tracks that wait for a fetch get one chance after it. */
  private replayedOnce = false;
  private readySettled = false;
  private fallbackReads = 0;
  private deferredForced: DeferredForcedTrack[] = [];
  private readonly memo = new Map<string, ArmAssignment>();
  private readonly emittedErrors = new Set<ConfigError>();
  private readonly startedAtMs = clock.now();
  private readonly sticky: StickyAssignments;

  constructor(private readonly ports: ExperimentsPorts) {
    const cached = ports.getItem(EXP_CONFIG_STORAGE_KEY);
    this.config = cached ? validateExperimentsConfig(cached) : null;
    if (!this.config) this.pendingCacheError = cached ? 'invalid_cache' : 'no_cache';
    this.sticky = readSticky(ports.getItem(EXP_ASSIGN_STORAGE_KEY));
  }

  // --- arms

  /** The first answer holds for the process, until a forced track or a first configuration comes. */
  getArm(layerId: string): ArmAssignment {
    const known = this.memo.get(layerId);
    if (known) return known;
    const answer = this.compute(layerId);
    this.memo.set(layerId, answer);
    return answer;
  }

  private compute(layerId: string): ArmAssignment {
    if (!this.config) {
      this.fallbackReads += 1;
      if (this.pendingCacheError === 'invalid_cache') this.reportCacheError();
      return NO_ARM;
    }
    const layer = this.config.layers.find(({ id }) => id === layerId);
    if (!layer) return NO_ARM;
    const running = runningOf(layer);
    if (this.guarded() || !running) return this.defaultOf(layer);

    const sticky = this.stickyOf(layerId);
    if (sticky && running.arms.some(({ id }) => id === sticky.armId)) {
      const { armId, expId, source } = sticky;
      const isCurrent = source === 'forced' || expId === running.id;
      if (isCurrent) return { armId, expId: expId ?? running.id, source };
    }
    const bucket = bucketOf(this.ports.uid(), layer.salt);
    const armId = armForBucket(running, bucket);
    this.assign(layerId, running.id, armId, 'random');
    this.ports.emit('exp_assigned', { layer: layerId, exp: running.id, arm: armId, bucket });
    return { armId, expId: running.id, source: 'random' };
  }

  /** Whether the configuration keeps this build out of every experiment. */
  private guarded(): boolean {
    const { experiments_enabled, min_app_build = 0 } = this.config ?? {};
    return experiments_enabled === false || min_app_build > this.ports.appBuild();
  }

  private defaultOf(layer: ExperimentLayer): ArmAssignment {
    const experiment = runningOf(layer) ?? layer.experiments[0];
    if (!experiment) return NO_ARM;
    return { armId: experiment.default_arm, expId: experiment.id, source: 'fallback' };
  }

  /** Stored before any event tells of it: telemetry asks back for the arms at once. */
  private assign(
    layerId: string,
    expId: string,
    armId: string,
    source: StickyLayerAssignment['source'],
  ): void {
    this.sticky.layers.set(layerId, { layerId, expId, armId, source, ts: clock.now() });
    const { v, layers } = this.sticky;
    try {
      const text = JSON.stringify({ v, layers: Object.fromEntries(layers) });
      this.ports.setItem(EXP_ASSIGN_STORAGE_KEY, text);
    } catch {
      // The arm holds for this process.
    }
  }

  stickyOf = (layerId: string): StickyLayerAssignment | undefined =>
    this.sticky.layers.get(layerId);

  /** The configured layers, then those that only an earlier configuration had. */
  layerIds(): string[] {
    const configured = this.config?.layers.map(({ id }) => id) ?? [];
    return [...new Set([...configured, ...this.sticky.layers.keys()])];
  }

  private configuredArms(): { layerId: string; answer: ArmAssignment }[] {
    const layers = this.config?.layers ?? [];
    return layers.map(({ id }) => ({ layerId: id, answer: this.getArm(id) }));
  }

  /** Every arm that is not a fallback, as in "layer:experiment:arm;layer:experiment:arm". */
  expVector(): string {
    return this.configuredArms()
      .filter(({ answer }) => answer.armId && answer.source !== 'fallback')
      .map(({ layerId, answer }) => `${layerId}:${answer.expId ?? '-'}:${answer.armId}`)
      .join(';');
  }

  expSource(): ArmAssignment['source'] {
    const sources = this.configuredArms().map(({ answer }) => answer.source);
    const strongest = (['forced', 'random'] as const).find((source) => sources.includes(source));
    return strongest ?? 'fallback';
  }

  // --- readiness

  assignAll(): void {
    this.configuredArms();
    if (this.config) this.emitConfigReady('cache');
    else if (!this.pendingFetch) this.settleWithoutConfig();
  }

  private settleWithoutConfig(): void {
    if (this.config) return;
    this.reportCacheError();
    this.emitConfigReady('none');
  }

  private reportCacheError(): void {
    if (this.pendingCacheError) this.emitConfigError(this.pendingCacheError);
    this.pendingCacheError = null;
  }

  private emitConfigError(reason: ConfigError): void {
    if (this.emittedErrors.has(reason)) return;
    this.emittedErrors.add(reason);
    this.ports.emit('exp_config_error', { reason });
  }

  private emitConfigReady(source: 'cache' | 'none' | 'first_fetch'): void {
    if (this.readySettled) return;
    this.readySettled = true;
    this.ports.emit('exp_config_ready', {
      source,
      ready_ms: source === 'cache' ? 0 : Math.max(0, clock.now() - this.startedAtMs),
      fallback_reads: this.fallbackReads,
      ...(this.config && { config_version: this.config.version }),
    });
  }

  // --- arms forced by a campaign

  /** True when at least one layer now holds the arm that the track value stands for. */
  applyForcedTrack(value: string, origin: string): boolean {
    if (!this.config) {
      this.defer(value, origin);
      return false;
    }
    const { version, layers } = this.config;
    let isMapped = false;
    for (const layer of layers) {
      const forced = forcedArmOf(layer, value);
      if (!forced) continue;
      isMapped = true;
      const before = this.stickyOf(layer.id);
      if (before?.source === 'forced' && before.armId === forced.arm) continue;
      this.force(layer.id, forced, {
        track_value: value,
        action: before ? 'override' : 'applied',
        origin,
        config_version: version,
      });
    }
    if (isMapped || this.adoptNewLayerForForced(value, origin)) return true;
    if (this.pendingFetch && !this.replayedOnce) this.defer(value, origin);
    else this.emitForcedInvalid({ value, origin }, 'not_in_whitelist');
    return false;
  }

  private force(
    layerId: string,
    { exp, arm }: { exp: string; arm: string },
    props: PropsOf<'exp_forced'>,
  ): void {
    this.assign(layerId, exp, arm, 'forced');
    this.memo.delete(layerId);
    const reason = 'targeting_match';
    this.ports.emit('exp_forced', { layer: layerId, exp, arm, ...props, reason });
  }

  /** A layer that only the fetched file has can join at once: no one has seen an arm of it yet. */
  private adoptNewLayerForForced(value: string, origin: string): boolean {
    const { config, fetchedConfig } = this;
    if (!config || !fetchedConfig || this.guarded()) return false;
    for (const layer of fetchedConfig.layers) {
      const forced = forcedArmOf(layer, value);
      if (!forced || config.layers.some(({ id }) => id === layer.id)) continue;
      this.config = { ...config, layers: [...config.layers, layer] };
      this.force(layer.id, forced, {
        track_value: value,
        action: 'applied',
        origin,
        config_version: fetchedConfig.version,
      });
      return true;
    }
    return false;
  }

  private defer(value: string, origin: string): void {
    const isKnown = this.deferredForced.some(
      (track) => track.value === value && track.origin === origin,
    );
    if (!isKnown) this.deferredForced.push({ value, origin });
  }

  private emitForcedInvalid({ value, origin }: DeferredForcedTrack, reason: InvalidReason): void {
    this.ports.emit('exp_forced', {
      track_value: value,
      action: 'invalid',
      origin,
      reason,
      ...(this.config && { config_version: this.config.version }),
    });
  }

  private takeDeferred(): DeferredForcedTrack[] {
    const taken = this.deferredForced;
    this.deferredForced = [];
    return taken;
  }

  /** Whether a campaign could still force an arm. */
  hasForcedCandidates(): boolean {
    if (!this.config || this.guarded()) return false;
    return this.config.layers.some((layer) => Object.keys(trackKeysOf(layer)).length > 0);
  }

  // --- the fetched configuration

  noteFetchStarted(): void {
    if (!this.replayedOnce) this.pendingFetch = true;
  }

  noteFetchFailure = (): void => this.endFetchWithoutConfig('fetch_failed');

  /** True when the file was valid and is stored for the next launch. */
  ingestFetchedText(text: string): boolean {
    const config = validateExperimentsConfig(text);
    if (!config) {
      this.endFetchWithoutConfig('invalid_config');
      return false;
    }
    this.fetchedConfig = config;
    this.pendingFetch = false;
    let isStored = true;
    try {
      this.ports.setItem(EXP_CONFIG_STORAGE_KEY, text);
    } catch {
      isStored = false;
    }
    this.adoptOnFirstRun(config);
    this.replayedOnce = true;
    this.replayDeferred();
    return isStored;
  }

  private adoptOnFirstRun(config: ExperimentsConfig): void {
    if (this.config) return;
    this.config = config;
    this.pendingCacheError = null;
    this.memo.clear();
    this.emitConfigReady('first_fetch');
  }

  private replayDeferred(): void {
    for (const { value, origin } of this.takeDeferred()) this.applyForcedTrack(value, origin);
  }

  private endFetchWithoutConfig(error: ConfigError): void {
    this.pendingFetch = false;
    this.emitConfigError(error);
    this.settleWithoutConfig();
    if (this.config) this.replayedOnce = true;
    const reason = this.config ? 'not_in_whitelist' : 'config_fetch_failed';
    for (const track of this.takeDeferred()) this.emitForcedInvalid(track, reason);
  }
}
