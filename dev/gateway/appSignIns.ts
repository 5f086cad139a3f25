/*
 * Trades the proof of another sign-in for a session token of the gateway, over two POST routes.
 * Both check the proof first, sign the user in under the provider's name, pass the guest's token
 * to adoptGuest and only then reply, so a refused request changes nothing.
 */
import { createHash } from 'node:crypto';
import { signInUser } from './accounts.ts';
import type { GemWorld } from './gems.ts';
import { fieldsOf, invalidRequest, json, parseJson, textOf } from './http.ts';
import type { Route } from './router.ts';
import { adoptGuest } from './signIn.ts';

/** Sign-ins that another app on the phone has vouched for. The proofs come from the browser's stand-ins. */
export const appSignInRoutes: Route<GemWorld>[] = [
  {
    method: 'POST',
    path: '/dovex/auth/wechat/exchange',
    answer: (world, request) => {
      const { code, state, appid, guestToken } = fieldsOf(request.body);
      // Nobody at WeChat can be asked, so the code itself names the user.
      const user = textOf(code);
      if (!user || !textOf(state) || !textOf(appid)) return invalidRequest();
      const signedIn = signInUser(world.accounts, 'wechat', user);
      adoptGuest(world, guestToken, signedIn.user);
      return json(200, { status: 'approved', token: signedIn.token });
    },
  },
  {
    method: 'POST',
    path: '/dovex/auth/oauth/apple/native',
    answer: (world, request) => {
      const { identity_token, raw_nonce, user, guestToken } = fieldsOf(request.body);
      // The identity token is read as plain JSON with sub and nonce; one that yields no sub is
      // refused below.
      const { sub, nonce } = fieldsOf(parseJson(textOf(identity_token, 4096) ?? ''));
      const id = textOf(sub);
      if (!id) return json(401, { error: 'invalid_token', detail: 'invalid_signature' });
      // The app sends the nonce itself, while the token must carry its SHA-256 in lower-case hex.
      const wanted = createHash('sha256')
        .update(textOf(raw_nonce) ?? '')
        .digest('hex');
      if (nonce !== wanted) return json(401, { error: 'invalid_token', detail: 'nonce_mismatch' });
      const signedIn = signInUser(world.accounts, 'apple', id);
      adoptGuest(world, guestToken, signedIn.user);
      const { email, full_name } = fieldsOf(user);
      // Apple gives email and name on the first sign-in only, so what is stored stays when they
      // are absent.
      signedIn.user.email = textOf(email) ?? signedIn.user.email;
      signedIn.user.displayName = textOf(full_name) ?? signedIn.user.displayName;
      return json(200, { status: 'ok', token: signedIn.token, created: signedIn.isNew });
    },
  },
];
