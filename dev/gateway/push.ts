/*
 * Keeps, for each device, the session that registered it last. Every route asks for a session
 * first; registering and removing change the shared map, while preferences are only checked for
 * their form and not kept. A session's devices can also be dropped all at once by its token.
 */
import { bearerToken, sessionOf } from './accounts.ts';
import type { AccountWorld } from './accounts.ts';
import {
  fieldsOf,
  invalidRequest,
  isRecord,
  json,
  notFound,
  textOf,
  unauthorized,
} from './http.ts';
import type { Route } from './router.ts';

/** The session token that each device gets its notifications by. Nothing is ever sent. */
type PushDevices = Map<string, string>;

export type PushWorld = AccountWorld & { pushDevices: PushDevices };

export const createPushDevices = (): PushDevices => new Map();

/**
 * One session may have registered several devices, so the whole map is searched. Deleting the
 * current entry while looping over a Map is allowed.
 */
export function forgetPushOf(devices: PushDevices, token: string): void {
  for (const [device, owner] of devices) if (owner === token) devices.delete(device);
}

const PLATFORMS = ['fcm', 'apns', 'jpush'];

export const pushRoutes: Route<PushWorld>[] = [
  {
    method: 'POST',
    path: '/dovex/push/register',
    answer: (world, request) => {
      if (!sessionOf(world, request)) return unauthorized();
      const fields = fieldsOf(request.body);
      const device = textOf(fields.deviceId);
      const isKnown = PLATFORMS.includes(String(fields.platform));
      if (!device || !isKnown || !textOf(fields.token, 4096)) return invalidRequest();
      // Registering a known device again replaces its session, so it never belongs to two. The
      // notification token in the body is required but not stored.
      world.pushDevices.set(device, bearerToken(request));
      return json(200, { ok: true });
    },
  },
  {
    method: 'DELETE',
    path: '/dovex/push/register',
    answer: (world, request) => {
      if (!sessionOf(world, request)) return unauthorized();
      const device = textOf(fieldsOf(request.body).deviceId) ?? '';
      return world.pushDevices.delete(device) ? json(200, { ok: true }) : notFound();
    },
  },
  {
    method: 'POST',
    path: '/dovex/push/preferences',
    answer: (world, request) => {
      if (!sessionOf(world, request)) return unauthorized();
      const { deviceId, preferences } = fieldsOf(request.body);
      return textOf(deviceId) && isRecord(preferences) ? json(200, { ok: true }) : invalidRequest();
    },
  },
];
