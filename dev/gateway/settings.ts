/*
 * Serves the signed-in user's settings, to read and to change. Both answers look up the user of
 * the request, refuse when there is none or only a guest, and end in the same settingsOf view, so
 * a change is answered with the full new state.
 */
import { isGuest, userOf } from './accounts.ts';
import type { AccountWorld, User } from './accounts.ts';
import { fieldsOf, invalidRequest, isRecord, json, unauthorized } from './http.ts';
import type { Route } from './router.ts';

function settingsOf(user: User) {
  // The provider is the part of the user id before its first colon: an id that starts with
  // "phone:" gives "phone".
  return {
    identity: {
      phone: user.phone,
      email: user.email,
      displayName: user.displayName,
      provider: user.id.slice(0, user.id.indexOf(':')),
      tier: 'free',
    },
    prefs: user.prefs,
  };
}

/** Guests are refused here: the app takes an answer as proof of a signed-in account. */
export const settingsRoutes: Route<AccountWorld>[] = [
  {
    method: 'GET',
    path: '/dovex/settings',
    answer: (world, request) => {
      const user = userOf(world, request);
      return user && !isGuest(user) ? json(200, settingsOf(user)) : unauthorized();
    },
  },
  {
    method: 'PUT',
    path: '/dovex/settings',
    answer: (world, request) => {
      const user = userOf(world, request);
      if (!user || isGuest(user)) return unauthorized();
      const prefs = fieldsOf(request.body).prefs;
      if (!isRecord(prefs)) return invalidRequest();
      const { displayName, companyName, approvalMode } = prefs;
      // Each preference is taken only when its value fits; an absent or unfit one keeps its old
      // value and the answer is still 200. The name set here is the one under prefs, while the
      // identity keeps showing user.displayName.
      if (typeof displayName === 'string') user.prefs.displayName = displayName;
      if (typeof companyName === 'string') user.prefs.companyName = companyName;
      if (approvalMode === 'ask' || approvalMode === 'full') user.prefs.approvalMode = approvalMode;
      return json(200, settingsOf(user));
    },
  },
];
