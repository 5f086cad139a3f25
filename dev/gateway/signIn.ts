/*
 * Opens and closes the sessions of guests and platform players, and takes an account out of use or
 * back. Signing in finds or adds the user under a provider and a key, then opens a session whose
 * token the client sends from then on. A platform sign-in can also bring along the wallet of a
 * guest. Deleting only marks the user and closes the sessions, so that the token used for it can
 * still cancel the deletion.
 */
import {
  bearerToken,
  closeSessionsOf,
  findOrAddUser,
  findSession,
  isGone,
  isGuest,
  openSession,
  sessionOf,
  userOf,
} from './accounts.ts';
import type { User } from './accounts.ts';
import { mergeWallet } from './gems.ts';
import type { GemWorld } from './gems.ts';
import { fieldsOf, invalidRequest, json, textOf, unauthorized } from './http.ts';
import { forgetPushOf } from './push.ts';
import type { PushWorld } from './push.ts';
import type { Route } from './router.ts';

/** Moves what a guest owns to the account. Only a live guest session proves whose it is. */
export function adoptGuest(world: GemWorld, guestToken: unknown, account: User): void {
  // The token has to belong to a session whose user is a guest; the token of a full account, or
  // one without a session, moves nothing and raises no error, so the sign-in around it goes on.
  const guest = findSession(world.accounts, textOf(guestToken) ?? '')?.user;
  if (guest && isGuest(guest)) mergeWallet(world.gems, guest, account);
}

export const signInRoutes: Route<GemWorld & PushWorld>[] = [
  {
    method: 'POST',
    path: '/dovex/auth/guest',
    answer: (world, request) => {
      const fields = fieldsOf(request.body);
      const deviceId = textOf(fields.deviceId);
      if (deviceId === undefined) return invalidRequest();
      // The device id is the guest's key, so the same device gets the same guest again, with a new
      // session.
      const { user, isNew } = findOrAddUser(world.accounts, 'guest', deviceId);
      return json(200, {
        token: openSession(world.accounts, user, isNew),
        identity: user.id,
        project_ref: textOf(fields.projectRef),
      });
    },
  },
  {
    method: 'POST',
    path: '/dovex/auth/platform',
    answer: (world, request) => {
      const fields = fieldsOf(request.body);
      const authCode = textOf(fieldsOf(fields.payload).serverAuthCode, 4096);
      if (fields.platform !== 'pgs' || authCode === undefined) return invalidRequest();
      // No games platform stands behind this gateway, so the code itself names the player.
      const { user, isNew } = findOrAddUser(world.accounts, 'pgs', authCode);
      // Nobody has asked for the account back: the platform signs in by itself.
      if (user.deletedAt !== undefined) return json(403, { error: 'account_deleted' });
      // A sign-in that brings no name keeps the one already known.
      user.displayName = textOf(fields.displayName)?.trim() ?? user.displayName;
      // Runs only after the check for a deleted account, so a refused sign-in leaves the guest's
      // wallet where it was.
      adoptGuest(world, fields.guestToken, user);
      return json(200, {
        token: openSession(world.accounts, user, isNew),
        identity: user.id,
        display_name: user.displayName,
      });
    },
  },
  {
    method: 'GET',
    path: '/dovex/auth/introspect',
    answer: (world, request) => {
      const session = sessionOf(world, request);
      if (!session) return unauthorized();
      const { user, isNew } = session;
      // The is_new flag comes from the session, not from the user: it tells whether this very
      // sign-in created the user, and a later session of the same user says false.
      return json(200, { user_id: user.id, account_user_id: user.accountId, is_new: isNew });
    },
  },
  {
    method: 'POST',
    path: '/dovex/auth/logout',
    answer: (world, request) => {
      if (!sessionOf(world, request)) return unauthorized();
      const token = bearerToken(request);
      // Push registrations are dropped by the same token, and only this session ends; others of
      // the user stay open.
      forgetPushOf(world.pushDevices, token);
      return json(200, { ok: true, revoked: world.accounts.sessions.delete(token) });
    },
  },
  {
    method: 'POST',
    path: '/dovex/auth/account/delete',
    answer: (world, request) => {
      const user = userOf(world, request);
      if (!user || isGuest(user)) return unauthorized();
      user.deletedAt = Date.now();
      // The token is noted before the sessions close, because afterwards it no longer leads to the
      // user through a session. The cancel route below compares against this field instead.
      user.deletedWith = bearerToken(request);
      closeSessionsOf(world.accounts, user);
      return json(200, { ok: true });
    },
  },
  {
    method: 'POST',
    path: '/dovex/auth/account/delete/cancel',
    answer: (world, request) => {
      const token = bearerToken(request);
      const users = [...world.accounts.users.values()];
      // No session is left to ask, so all users are searched for the one deleted with this token.
      // Testing the token first keeps a request without one from matching a user.
      const user = users.find(({ deletedWith }) => token && deletedWith === token);
      if (!user || isGone(user)) return unauthorized();
      // Lifts the mark but opens no session; the client has to sign in again.
      user.deletedAt = undefined;
      return json(200, { ok: true });
    },
  },
];
