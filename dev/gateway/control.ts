/*
 * Lets tests steer a running gateway and look into it: they queue faults, read and empty the log,
 * list the SMS codes and change games and balances. The handlers work straight on the shared
 * world, so a change counts for whatever reads that state next. They do not check who is asking,
 * so `isControlPath` and `mayControl` have to be consulted before one of them answers. Input is
 * checked before anything is written, and a refused request leaves the world as it was.
 */
import { walletOf } from './gems.ts';
import { fieldsOf, invalidRequest, isWholeNumber, json, notFound } from './http.ts';
import type { GatewayRequest } from './http.ts';
import { parseFault } from './faults.ts';
import { clearRequestLog } from './requestLog.ts';
import type { Route } from './router.ts';
import type { World } from './state.ts';

/**
 * The closing slash is part of the test, so a path such as `/__development` is not taken for a
 * control path.
 */
export function isControlPath(path: string): boolean {
  return path.startsWith('/__dev/');
}

/**
 * No preflight allows the header, which keeps pages of other origins out. Pages on the gateway's own
 * host need no preflight, but their browser says where a request comes from, which no test tool does.
 */
export function mayControl({ headers }: GatewayRequest): boolean {
  return headers['x-dev-gateway'] === '1' && headers['sec-fetch-site'] === undefined;
}

function isStage(value: unknown): value is 'internal' | 'beta' | 'store' {
  return value === 'internal' || value === 'beta' || value === 'store';
}

/**
 * An empty list passes, so a game's landing keys can be cleared.
 */
function isTextList(value: unknown): value is string[] {
  return Array.isArray(value) && value.every((text) => typeof text === 'string');
}

/** Switches and readable lists for tests. */
export const controlRoutes: Route<World>[] = [
  {
    method: 'POST',
    path: '/__dev/faults',
    // Faults are added to those already waiting, in the order in which they were posted.
    answer: (world, request) => {
      const fault = parseFault(request.body);
      if (!fault) return invalidRequest();
      world.faults.push(fault);
      return json(200, { ok: true });
    },
  },
  {
    method: 'DELETE',
    path: '/__dev/faults',
    answer: (world) => {
      // Empties the array in place, so code that holds on to the same array sees the faults go
      // too.
      world.faults.length = 0;
      return json(200, { ok: true });
    },
  },
  { method: 'GET', path: '/__dev/log', answer: (world) => json(200, world.log) },
  {
    method: 'DELETE',
    path: '/__dev/log',
    answer: (world) => {
      clearRequestLog(world.log);
      return json(200, { ok: true });
    },
  },
  {
    method: 'GET',
    path: '/__dev/sms',
    answer: (world) => json(200, { codes: world.sms.printed }),
  },
  {
    method: 'PATCH',
    path: '/__dev/games/:slug',
    // A field left out keeps its present value: `{ pageStatus: 503 }` changes nothing else. The
    // defaults stand in for `undefined` only, so a `null` stage is refused rather than ignored.
    answer: (world, request, slug) => {
      const game = world.games.get(slug);
      if (!game) return notFound();
      const {
        stage = game.stage,
        hidden = game.hidden,
        landingKeys = game.landingKeys,
        pageStatus = game.pageStatus,
      } = fieldsOf(request.body);
      if (!isStage(stage) || typeof hidden !== 'boolean') return invalidRequest();
      if (!isTextList(landingKeys) || !isWholeNumber(pageStatus, 200, 599)) return invalidRequest();
      // Runs only after all four values have passed, so a patch with one bad field changes none.
      Object.assign(game, { stage, hidden, landingKeys, pageStatus });
      return json(200, game);
    },
  },
  {
    method: 'PATCH',
    path: '/__dev/users/:id',
    answer: (world, request, id) => {
      const user = world.accounts.users.get(id);
      if (!user) return notFound();
      const { gems } = fieldsOf(request.body);
      if (!isWholeNumber(gems, 0, 1_000_000_000)) return invalidRequest();
      // Replaces the balance instead of adding to it: 30 gems means 30 afterwards, whatever was
      // there before.
      walletOf(world.gems, user).balance = gems;
      return json(200, { gems });
    },
  },
];
