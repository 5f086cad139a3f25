/*
 * Keeps in memory which devices like which game, and answers with the count and the asking
 * device's own state. Reading and changing share one function, so both check their input alike and
 * reply in the same form.
 */
import type { GameWorld } from './games.ts';
import { fieldsOf, invalidRequest, json, notFound } from './http.ts';
import type { Route } from './router.ts';

/** The devices that like each game, by slug. */
type Likes = Map<string, Set<string>>;

type LikeWorld = GameWorld & { likes: Likes };

export function createLikes(): Likes {
  return new Map();
}

/** Applies the action, when there is one, and tells how the game stands. */
function answerLikes(world: LikeWorld, slug: unknown, device: unknown, action?: 'like' | 'unlike') {
  if (typeof slug !== 'string') return invalidRequest();
  if (typeof device !== 'string' || !/^[\w-]{8,64}$/.test(device)) return invalidRequest();
  if (!world.games.has(slug)) return notFound();
  // A game without likes gets an empty set, which is stored only when an action follows. As it is
  // a set, a device that likes twice counts once.
  const devices = world.likes.get(slug) ?? new Set();
  if (action === 'like') devices.add(device);
  if (action === 'unlike') devices.delete(device);
  if (action) world.likes.set(slug, devices);
  return json(200, { likes: devices.size, likedByMe: devices.has(device) });
}

export const likeRoutes: Route<LikeWorld>[] = [
  {
    method: 'GET',
    path: '/templates/showcase-likes',
    // A missing parameter is null here, which is refused as not being a string.
    answer: (world, { query }) => answerLikes(world, query.get('slug'), query.get('device')),
  },
  {
    method: 'POST',
    path: '/templates/showcase-likes',
    answer: (world, request) => {
      const { slug, device, action } = fieldsOf(request.body);
      if (action !== 'like' && action !== 'unlike') return invalidRequest();
      return answerLikes(world, slug, device, action);
    },
  },
];
