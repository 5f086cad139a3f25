/*
 * Turns the untyped body of a models response into a `ModelCatalog`. `readModelCatalog` throws
 * when there is no list of models; anything else that is odd costs no more than the part it is in.
 * Each entry goes through `readModel`, which drops it when its id or tier is unusable, and its
 * prices go through `readPricing`.
 */
import { isRecord } from '@/data/http/jsonFields';

/** The models that an agent can run on, as the gateway offers them to one user. */

type ModelPricing = {
  currency: 'USD' | 'CNY';
  input_micros_per_million: number;
  cached_input_micros_per_million: number;
  output_micros_per_million: number;
};

export type ModelEntry = {
  id: string;
  required_tier: number;
  display_name?: string;
  cost?: 'low' | 'mid' | 'high';
  pricing?: ModelPricing;
};

export type ModelCatalog = {
  user_tier_num: number | null;
  default_model: string | null;
  models: ModelEntry[];
  fx_rates?: Record<string, unknown>;
};

/**
 * Zero is a valid price; NaN, Infinity, negative numbers and numeric text are not.
 */
const isPrice = (value: unknown): value is number => Number.isFinite(value) && Number(value) >= 0;

/**
 * All or nothing: one bad price or another currency loses the whole pricing, while the model
 * itself stays.
 */
function readPricing(value: unknown): ModelPricing | undefined {
  if (!isRecord(value)) return undefined;
  const {
    currency,
    input_micros_per_million: input,
    cached_input_micros_per_million: cachedInput,
    output_micros_per_million: output,
  } = value;
  if (currency !== 'USD' && currency !== 'CNY') return undefined;
  if (!isPrice(input) || !isPrice(cachedInput) || !isPrice(output)) return undefined;
  return {
    currency,
    input_micros_per_million: input,
    cached_input_micros_per_million: cachedInput,
    output_micros_per_million: output,
  };
}

/**
 * Gives a list of one or none, so that `flatMap` drops what cannot be read: of { id: 'a',
 * required_tier: 1 } and { id: 'b' } the first remains.
 */
function readModel(value: unknown): ModelEntry[] {
  if (!isRecord(value)) return [];
  const { id, required_tier: tier, display_name: name, cost } = value;
  if (typeof id !== 'string' || typeof tier !== 'number') return [];
  const pricing = readPricing(value.pricing);
  // Optional fields that do not fit are left out and not set to undefined. A name of blanks counts
  // as absent; any other name keeps its blanks.
  return [
    {
      id,
      required_tier: tier,
      ...(typeof name === 'string' && name.trim() ? { display_name: name } : null),
      ...(cost === 'low' || cost === 'mid' || cost === 'high' ? { cost } : null),
      ...(pricing ? { pricing } : null),
    },
  ];
}

export function readModelCatalog(body: unknown): ModelCatalog {
  if (!isRecord(body) || !Array.isArray(body.models)) {
    throw new Error('models response missing models');
  }
  const { user_tier_num: tier, default_model: defaultModel, fx_rates: rates } = body;
  return {
    user_tier_num: typeof tier === 'number' ? tier : null,
    default_model: typeof defaultModel === 'string' ? defaultModel : null,
    models: body.models.flatMap(readModel),
    ...(isRecord(rates) ? { fx_rates: rates } : null),
  };
}
