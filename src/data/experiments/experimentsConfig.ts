import { filledText, isRecord, parseJson } from '@/data/http/jsonFields';

/** The file that describes the experiments. It comes from the gateway, and counts as a whole or not at all. */

/** The number of buckets; the weights of an experiment's arms add up to it. */
export const WEIGHT_TOTAL = 10_000;

export type ExperimentArm = Readonly<{ id: string; weight: number }>;

export type ExperimentDef = Readonly<{
  id: string;
  /** Only the running one assigns arms. */
  status: 'running' | 'paused';
  arms: readonly ExperimentArm[];
  /** For devices outside of the experiment. */
  default_arm: string;
  /** Campaign parameters that name an arm: by family, then by value. */
  deeplink_keys?: Readonly<Record<string, Readonly<Record<string, string>>>>;
}>;

/** Layers are independent of each other. Each runs one experiment at a time. */
export type ExperimentLayer = Readonly<{
  id: string;
  salt: string;
  experiments: readonly ExperimentDef[];
}>;

export type ExperimentsConfig = Readonly<{
  version: number;
  experiments_enabled?: boolean;
  /** Older builds stay outside of every experiment. */
  min_app_build?: number;
  layers: readonly ExperimentLayer[];
}>;

const isIdentifier = (value: unknown): value is string =>
  typeof value === 'string' && /^[a-z][a-z0-9_-]{0,63}$/.test(value);

const isWholeFrom = (least: number, value: unknown): value is number =>
  typeof value === 'number' && Number.isInteger(value) && value >= least;

const haveOwnIds = (items: readonly { id: string }[]): boolean =>
  new Set(items.map(({ id }) => id)).size === items.length;

const isArm = (value: unknown): value is ExperimentArm =>
  isRecord(value) &&
  isIdentifier(value.id) &&
  isWholeFrom(0, value.weight) &&
  value.weight <= WEIGHT_TOTAL;

function isExperiment(value: unknown): value is ExperimentDef {
  if (!isRecord(value)) return false;
  const { id, status, arms, default_arm, deeplink_keys } = value;
  if (!isIdentifier(id) || (status !== 'running' && status !== 'paused')) return false;
  if (!Array.isArray(arms) || !arms.every(isArm) || !haveOwnIds(arms)) return false;
  if (arms.reduce((total, { weight }) => total + weight, 0) !== WEIGHT_TOTAL) return false;
  const isArmId = (name: unknown) => arms.some((arm) => arm.id === name);
  const namesArms = (family: unknown) => isRecord(family) && Object.values(family).every(isArmId);
  return (
    isArmId(default_arm) &&
    (deeplink_keys === undefined ||
      (isRecord(deeplink_keys) && Object.values(deeplink_keys).every(namesArms)))
  );
}

function isLayer(value: unknown): value is ExperimentLayer {
  if (!isRecord(value)) return false;
  const { id, salt, experiments } = value;
  return (
    isIdentifier(id) &&
    filledText(salt) !== undefined &&
    Array.isArray(experiments) &&
    experiments.every(isExperiment) &&
    haveOwnIds(experiments) &&
    experiments.filter(({ status }) => status === 'running').length <= 1
  );
}

/** Takes the file's text or its parsed value. Null when any rule is broken. */
export function validateExperimentsConfig(input: unknown): ExperimentsConfig | null {
  const value = typeof input === 'string' ? parseJson(input) : input;
  if (!isRecord(value)) return null;
  const { version, experiments_enabled, min_app_build, layers } = value;
  if (!isWholeFrom(1, version)) return null;
  if (experiments_enabled !== undefined && typeof experiments_enabled !== 'boolean') return null;
  if (min_app_build !== undefined && !isWholeFrom(0, min_app_build)) return null;
  if (!Array.isArray(layers) || !layers.every(isLayer) || !haveOwnIds(layers)) return null;
  return {
    version,
    ...(experiments_enabled !== undefined && { experiments_enabled }),
    ...(min_app_build !== undefined && { min_app_build }),
    layers,
  };
}

// --- reading it

/** The family of campaign parameters that can force an arm. */
export const EXP_TRACK_PARAM = 'track';

export const runningOf = (layer: ExperimentLayer): ExperimentDef | undefined =>
  layer.experiments.find(({ status }) => status === 'running');

export const trackKeysOf = (layer: ExperimentLayer): Readonly<Record<string, string>> =>
  runningOf(layer)?.deeplink_keys?.[EXP_TRACK_PARAM] ?? {};

/** The experiment and its arm that the track value stands for in this layer. */
export function forcedArmOf(
  layer: ExperimentLayer,
  value: string,
): { exp: string; arm: string } | null {
  const exp = runningOf(layer)?.id;
  const keys = trackKeysOf(layer);
  const arm = Object.hasOwn(keys, value) ? keys[value] : undefined;
  return exp && arm ? { exp, arm } : null;
}
