import type { GatewayRequest, Reply } from './http.ts';
import { json, notFound } from './http.ts';

/**
 * One endpoint of the gateway, and what it must know of the world. A path segment that begins with ":"
 * takes any text and hands it over.
 */
export type Route<World = unknown> = {
  method: 'GET' | 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  path: string;
  answer: (world: World, request: GatewayRequest, segment: string) => Reply | Promise<Reply>;
};

/** The text under the path's ":" segment ("" without one); undefined when the path differs. */
function matchPath(pattern: string, path: string): string | undefined {
  const wanted = pattern.split('/');
  const given = path.split('/');
  if (wanted.length !== given.length) return undefined;
  let segment = '';
  for (const [index, text] of given.entries()) {
    if (wanted[index]?.startsWith(':')) segment = text;
    else if (wanted[index] !== text) return undefined;
  }
  return segment;
}

export async function answerByRoute<World>(
  routes: Route<World>[],
  world: World,
  request: GatewayRequest,
): Promise<Reply> {
  const method = request.method === 'HEAD' ? 'GET' : request.method;
  let isKnownPath = false;
  for (const route of routes) {
    const segment = matchPath(route.path, request.path);
    if (segment === undefined) continue;
    if (route.method === method) return route.answer(world, request, segment);
    isKnownPath = true;
  }
  return isKnownPath ? json(405, { error: 'method_not_allowed' }) : notFound();
}
