/*
 * Serves a fixed set of experiments as JSON, for a client to read as its configuration. No arm is
 * chosen here: the answer holds the layers, salts and weights, such as 8000 to 2000 for an 80/20
 * split.
 */
import { json } from './http.ts';
import type { Route } from './router.ts';

/** The weights of an experiment's arms add up to 10000. */
const EXPERIMENTS = {
  version: 1,
  experiments_enabled: true,
  layers: [
    {
      id: 'onboarding',
      salt: 'first-steps',
      experiments: [
        {
          id: 'first_game',
          status: 'running',
          arms: [
            { id: 'control', weight: 5000 },
            { id: 'straight_in', weight: 5000 },
          ],
          default_arm: 'control',
          deeplink_keys: { track: { king: 'straight_in' } },
        },
      ],
    },
    {
      id: 'level_pace',
      salt: 'slow-or-swift',
      experiments: [
        {
          id: 'pace_one',
          status: 'running',
          arms: [
            { id: 'steady', weight: 8000 },
            { id: 'swift', weight: 2000 },
          ],
          default_arm: 'steady',
        },
      ],
    },
  ],
};

/**
 * The answer ignores the request, so every caller gets the same object.
 */
export const experimentRoutes: Route[] = [
  { method: 'GET', path: '/app-config/experiments.json', answer: () => json(200, EXPERIMENTS) },
];
