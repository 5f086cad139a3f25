/*
 * Gives signed-in users, guests or not, a fixed list of models with prices, tiers and exchange
 * rates.
 */
import { userOf } from './accounts.ts';
import type { AccountWorld } from './accounts.ts';
import { json, unauthorized } from './http.ts';
import type { Route } from './router.ts';

/**
 * Amounts are millionths of a dollar, so 200_000 is 0.20 USD. Cached input costs a tenth of that,
 * 20_000.
 */
const priced = (input: number, output: number) => ({
  currency: 'USD',
  input_micros_per_million: input,
  cached_input_micros_per_million: input / 10,
  output_micros_per_million: output,
});

const MODELS = [
  {
    id: 'swift',
    display_name: 'Swift',
    required_tier: 0,
    cost: 'low',
    pricing: priced(200_000, 800_000),
  },
  {
    id: 'steady',
    display_name: 'Steady',
    required_tier: 1,
    cost: 'mid',
    pricing: priced(2e6, 8e6),
  },
  { id: 'deep', display_name: 'Deep', required_tier: 2, cost: 'high', pricing: priced(1e7, 4e7) },
];

export const modelRoutes: Route<AccountWorld>[] = [
  {
    method: 'GET',
    path: '/dovex/models',
    // The user's tier is 0 for everyone, yet the list also holds the models that require a higher
    // one.
    answer: (world, request) =>
      userOf(world, request)
        ? json(200, {
            user_tier_num: 0,
            default_model: 'swift',
            fx_rates: { USD: 1, CNY: 7.1 },
            models: MODELS,
          })
        : unauthorized(),
  },
];
