/*
 * Sends a game page back to its own address once a session is there. The slug has to name a known
 * game, the target has to lie on that game's host, and then a session is looked for; the first
 * check that fails decides the answer.
 */
import { findSession, userOf } from './accounts.ts';
import { originOf, pageHost } from './hosts.ts';
import { invalidRequest, json, notFound, unauthorized } from './http.ts';
import type { GatewayRequest } from './http.ts';
import type { Route } from './router.ts';
import type { World } from './state.ts';

const SESSION_COOKIE = '__Host-nupa_session';

function cookieToken(request: GatewayRequest): string {
  const cookies = (request.headers.cookie ?? '').split(';').map((cookie) => cookie.trim());
  const prefix = `${SESSION_COOKIE}=`;
  return cookies.find((cookie) => cookie.startsWith(prefix))?.slice(prefix.length) ?? '';
}

/** A game page comes here after a late sign-in and is sent back to itself, never anywhere else. */
export const playAuthorizeRoutes: Route<World>[] = [
  {
    method: 'GET',
    path: '/dovex/play/authorize',
    answer: (world, request) => {
      const slug = request.query.get('slug') ?? '';
      if (!world.games.has(slug)) return notFound();
      const target = URL.parse(request.query.get('redirect_uri') ?? '');
      // Origins are compared whole, with scheme, host and port, so a host that merely starts like
      // the game's is refused. An unreadable address parses to null and fails here too.
      const isOwnPage = target?.origin === originOf(pageHost(world.hosts, slug));
      if (!target || !isOwnPage || target.username || target.password) return invalidRequest();
      if (!userOf(world, request) && !findSession(world.accounts, cookieToken(request))) {
        return unauthorized();
      }
      return json(302, {}, { location: target.href });
    },
  },
];
