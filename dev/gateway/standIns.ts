import { fieldsOf, invalidRequest, json } from './http.ts';
import type { Route } from './router.ts';

/**
 * What the browser's stand-ins for the phone's own services do next. A test plans the outcomes, the app
 * asks for them one by one, and the last one stays.
 */
type StandIns = Map<string, string[]>;

type StandInRoute = Route<{ standIns: StandIns }>;

/** The first outcome of each is what happens as long as nobody plans anything. */
const OUTCOMES: Record<string, [string, ...string[]]> = {
  ads: ['earned', 'dismissed', 'no_fill', 'late', 'error_after_reward', 'consent_denied'],
  store: ['bought', 'cancelled', 'pending', 'error', 'late', 'unreported'],
  wechat: ['approved', 'cancelled', 'denied', 'silent', 'absent'],
  apple: ['absent', 'approved', 'cancelled', 'error'],
};

export function createStandIns(): StandIns {
  return new Map();
}

export const standInRoutes = Object.entries(OUTCOMES).flatMap(([name, known]): StandInRoute[] => [
  {
    method: 'PUT',
    path: `/__dev/${name}`,
    answer: (world, request) => {
      const { outcomes } = fieldsOf(request.body);
      if (!Array.isArray(outcomes) || outcomes.length === 0) return invalidRequest();
      if (!outcomes.every((outcome) => known.includes(outcome))) return invalidRequest();
      world.standIns.set(name, [...outcomes]);
      return json(200, { ok: true });
    },
  },
  {
    method: 'GET',
    path: `/dev/${name}/next`,
    answer: (world) => {
      const planned = world.standIns.get(name) ?? [known[0]];
      const outcome = planned.length > 1 ? planned.shift() : planned[0];
      return json(200, { outcome });
    },
  },
]);
