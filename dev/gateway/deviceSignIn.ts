/*
 * Runs a sign-in that is split between the app and a browser page. Starting it creates two codes:
 * the app polls with the device code, and the page shows and decides the sign-in by its user code.
 * Both sides meet in `world.deviceSignIns`, where the page stores one decision and the poll reads
 * it. Expired entries are not removed but treated as if they were gone, so each lookup has to
 * compare the time.
 */
import { randomBytes, randomInt } from 'node:crypto';
import { signInUser } from './accounts.ts';
import type { User } from './accounts.ts';
import type { GemWorld } from './gems.ts';
import { googlePage } from './googlePage.ts';
import { fieldsOf, html, invalidRequest, json, notFound, textOf } from './http.ts';
import type { Route } from './router.ts';
import { adoptGuest } from './signIn.ts';

/** A sign-in that the user decides on a page of the gateway, while the app asks how it stands. */
type DeviceSignIn = {
  userCode: string;
  expiresAt: number;
  /**
   * Absent until the user decides, and never changed afterwards. The token is kept with the
   * approval, so an app that lost the answer gets the same one from its next poll.
   */
  decision?: { kind: 'denied' } | { kind: 'approved'; user: User; token: string };
};

/** By device code, which only the app knows. */
type DeviceSignIns = Map<string, DeviceSignIn>;

type DeviceSignInWorld = GemWorld & { deviceSignIns: DeviceSignIns };

/**
 * In milliseconds, 600,000 of them; the app is told 600 seconds.
 */
export const DEVICE_CODE_LIFETIME_MS = 10 * 60 * 1000;
const POLL_INTERVAL_SECS = 2;

/** The one address that the page may lead to. */
const RETURN_ADDRESS = 'com.ferrowindinc.lumbradonow://login-auth-complete';

export const createDeviceSignIns = (): DeviceSignIns => new Map();

/** Letters and digits that nobody mixes up. */
function makeUserCode(): string {
  // There are no vowels, no Y, no 0 and no 1, which leaves 28 characters. `randomInt` excludes its
  // upper bound, so the index runs from 0 to 27.
  const letters = 'BCDFGHJKLMNPQRSTVWXZ23456789';
  return Array.from({ length: 8 }, () => letters[randomInt(letters.length)]).join('');
}

/**
 * The map is keyed by device code, so the user code has to be searched for. Decided and expired
 * sign-ins are passed over, which makes a user code good for a single decision.
 */
function findOpen(world: DeviceSignInWorld, userCode: unknown): DeviceSignIn | undefined {
  const signIns = [...world.deviceSignIns.values()];
  return signIns.find(
    (one) => one.userCode === userCode && one.expiresAt > Date.now() && !one.decision,
  );
}

export const deviceSignInRoutes: Route<DeviceSignInWorld>[] = [
  {
    method: 'POST',
    path: '/dovex/auth/device/start',
    answer: (world) => {
      // 24 random bytes become 32 characters that need no escaping in a URL.
      const deviceCode = randomBytes(24).toString('base64url');
      const userCode = makeUserCode();
      const expiresAt = Date.now() + DEVICE_CODE_LIFETIME_MS;
      world.deviceSignIns.set(deviceCode, { userCode, expiresAt });
      return json(200, {
        device_code: deviceCode,
        user_code: userCode,
        interval_secs: POLL_INTERVAL_SECS,
        expires_in_secs: DEVICE_CODE_LIFETIME_MS / 1000,
      });
    },
  },
  {
    method: 'POST',
    path: '/dovex/auth/device/poll',
    answer: (world, request) => {
      const fields = fieldsOf(request.body);
      const signIn = world.deviceSignIns.get(textOf(fields.device_code) ?? '');
      // Unknown and expired codes get the same answer. An approval that the app has not fetched in
      // time is lost as well.
      if (!signIn || signIn.expiresAt <= Date.now()) return json(400, { status: 'expired' });
      const { decision } = signIn;
      // No decision yet reads as `pending` and a refusal as `denied`, both with status 200, since
      // the poll itself went well.
      if (decision?.kind !== 'approved') return json(200, { status: decision?.kind ?? 'pending' });
      // Only now: a sign-in that the app has called off must not empty its guest.
      adoptGuest(world, fields.guestToken, decision.user);
      return json(200, { status: 'approved', token: decision.token });
    },
  },
  {
    method: 'GET',
    path: '/dovex/auth/oauth/google',
    answer: (world, { query }) => {
      // Compared as a whole, so the page cannot be made to lead to another address.
      if (query.get('return_to') !== RETURN_ADDRESS) return invalidRequest();
      const isOpen = findOpen(world, query.get('user_code')) !== undefined;
      return html(isOpen ? 200 : 404, googlePage(isOpen, RETURN_ADDRESS));
    },
  },
  {
    method: 'POST',
    path: '/dovex/auth/oauth/google',
    answer: (world, request) => {
      const { user_code, email, approve } = fieldsOf(request.body);
      const signIn = findOpen(world, user_code);
      if (!signIn) return notFound();
      // Anything but a real `true` is a refusal, the text "true" included, and it needs no email.
      if (approve !== true) {
        signIn.decision = { kind: 'denied' };
        return json(200, { ok: true });
      }
      const address = textOf(email)?.trim().toLowerCase() ?? '';
      // A bad address leaves the sign-in undecided, so the user can correct it and send the form
      // again.
      if (!/^[^\s@]+@[^\s@]+$/.test(address)) return invalidRequest();
      // The user is signed in at this point, before the app asks; `signInUser` supplies both the
      // user and the token that the poll hands out later.
      signIn.decision = { kind: 'approved', ...signInUser(world.accounts, 'email', address) };
      return json(200, { ok: true });
    },
  },
];
