/*
 * Takes in events and pixel calls and keeps both in the world's request log, where nothing here
 * reads them back. Events need a signed-in user and a well-formed batch, while the pixel is given
 * to anyone who asks.
 */
import { userOf } from './accounts.ts';
import { fieldsOf, invalidRequest, isRecord, json, unauthorized } from './http.ts';
import { keepEvents, keepPixel } from './requestLog.ts';
import type { Route } from './router.ts';
import type { World } from './state.ts';

/** The smallest JPEG a browser accepts: one grey point. */
const PIXEL = Buffer.from(
  '/9j/2wBDAAEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQEBAQH/wAALCAABAAEBAREA/8QAFAABAAAAAAAAAAAAAAAAAAAAAP/EABQQAQAAAAAAAAAAAAAAAAAAAAD/2gAIAQEAAD8AP//Z',
  'base64',
);

function isEvent(value: unknown): boolean {
  const { name, ts, event_id: id, props } = fieldsOf(value);
  return (
    typeof name === 'string' &&
    typeof ts === 'string' &&
    typeof id === 'string' &&
    id.length === 26 &&
    isRecord(props)
  );
}

export const telemetryRoutes: Route<World>[] = [
  {
    method: 'POST',
    path: '/rt/zelk/remote/control/telemetry',
    answer: (world, request) => {
      if (!userOf(world, request)) return unauthorized();
      const { events } = fieldsOf(request.body);
      const isBatch = Array.isArray(events) && events.length >= 1 && events.length <= 50;
      // One malformed event refuses the whole batch, and nothing of it is kept. Empty lists and
      // those of 51 or more are refused too.
      if (!isBatch || !events.every(isEvent)) return invalidRequest();
      keepEvents(world.log, events);
      return json(200, { ok: true });
    },
  },
  {
    method: 'GET',
    path: '/pixel.jpg',
    answer: (world, request) => {
      // Spread into pairs of name and value, so a name that is repeated keeps all its values.
      keepPixel(world.log, [...request.query]);
      return { status: 200, headers: { 'content-type': 'image/jpeg' }, body: PIXEL };
    },
  },
];
