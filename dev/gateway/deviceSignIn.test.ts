/** @jest-environment node */
import { DELETION_GRACE_MS } from './accounts.ts';
import { DEVICE_CODE_LIFETIME_MS } from './deviceSignIn.ts';
import { startTestWorld } from './testWorld.ts';
import type { TestWorld } from './testWorld.ts';

const PAGE = '/dovex/auth/oauth/google';
/**
 * Has to match the gateway's own return address exactly, as the page answers 400 to any other.
 */
const RETURN_TO = 'com.ferrowindinc.lumbradonow://login-auth-complete';

let world: TestWorld;
beforeEach(async () => {
  world = await startTestWorld();
});
// The real clock returns before the world closes, since some tests leave `Date.now` fixed in the
// future.
afterEach(async () => {
  jest.restoreAllMocks();
  await world.close();
});

/**
 * Starts one sign-in and hands out its two sides: `poll` is the app with the device code, while
 * `decide` and `page` are the browser with the user code.
 */
async function begin() {
  const { body } = await world.post('/dovex/auth/device/start', {});
  const poll = async (more: object = {}) =>
    (await world.post('/dovex/auth/device/poll', { device_code: body.device_code, ...more })).body;
  // The default address is the same for each flow, so repeated sign-ins reach one account. Its
  // capital letter shows that addresses are stored in lower case.
  const decide = async (approve: boolean, email = 'Ada@example.com') =>
    (await world.post(PAGE, { user_code: body.user_code, email, approve })).status;
  const page = async (returnTo = RETURN_TO) =>
    (
      await world.call(
        `${PAGE}?${new URLSearchParams({ user_code: String(body.user_code), return_to: returnTo }).toString()}`,
      )
    ).status;
  return { poll, decide, page };
}

const balanceOf = async (token: unknown) =>
  (await world.call('/dovex/gems/wallet', { token: String(token) })).body.balance;

test('an approval signs in, and moves a guest only when the app takes it', async () => {
  const guest = await world.signInGuest();
  await world.control('PATCH', `users/${guest.id}`, { gems: 30 });
  const first = await begin();
  expect(await first.poll()).toEqual({ status: 'pending' });
  expect([await first.page(), await first.page('https://example.com/')]).toEqual([200, 400]);
  expect(await first.decide(true)).toBe(200);
  // A decision closes the user code, so neither a second decision nor the page finds it any more.
  expect([await first.decide(true), await first.page()]).toEqual([404, 404]);
  // Approval alone leaves the guest's 30 gems in place. They move only when a poll brings the
  // guest's token.
  expect(await balanceOf(guest.token)).toBe(30);

  // The second answer makes up for one that was lost.
  const { token } = await first.poll({ guestToken: guest.token });
  expect((await first.poll({ guestToken: guest.token })).token).toBe(token);
  // 230 is the guest's 30 on top of the 200 that the new account starts with. Two polls carried
  // the guest's token, yet the 30 were added once.
  expect([await balanceOf(token), await balanceOf(guest.token)]).toEqual([230, 0]);
  const settings = await world.call('/dovex/settings', { token: String(token) });
  expect(settings.body.identity).toMatchObject({ email: 'ada@example.com' });
});

test('a refusal and a late decision sign nobody in', async () => {
  const denied = await begin();
  await denied.decide(false);
  expect(await denied.poll()).toEqual({ status: 'denied' });
  const late = await begin();
  // The argument is worked out while the clock is still real, then time stands still there. The
  // code was started no later than this moment, so its ten minutes are over, and the very last
  // millisecond already counts as expired.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DEVICE_CODE_LIFETIME_MS);
  expect([await late.decide(true), await late.page()]).toEqual([404, 404]);
  expect(await late.poll()).toEqual({ status: 'expired' });
});

test('a deleted account comes back with its user, for thirty days', async () => {
  const signIn = async () => {
    const flow = await begin();
    await flow.decide(true);
    return String((await flow.poll()).token);
  };
  const idOf = async (token: string) =>
    (await world.call('/dovex/auth/introspect', { token })).body.user_id;
  const remove = (token: string) =>
    world.call('/dovex/auth/account/delete', { method: 'POST', token });

  // Two sessions of one account. Deleting through the first ends the other as well, which the two
  // undefined ids below show.
  const [first, other] = [await signIn(), await signIn()];
  const id = await idOf(first);
  expect((await remove(first)).status).toBe(200);
  expect([await idOf(first), await idOf(other)]).toEqual([undefined, undefined]);
  const again = await signIn();
  expect(await idOf(again)).toBe(id);
  await remove(again);
  // The last sign-in starts after the jump, so its code is fresh while the deletion has run out of
  // its grace period. The same address then gets a new user.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DELETION_GRACE_MS);
  expect(await idOf(await signIn())).not.toBe(id);
});

test('a platform brings no deleted account back by itself, only the session that deleted it does', async () => {
  const [player, other] = [await world.signInPlayer(), await world.signInPlayer()];
  const remove = (token: string, cancel = '') =>
    world.call(`/dovex/auth/account/delete${cancel}`, { method: 'POST', token });
  const takeBack = async (token: string) => (await remove(token, '/cancel')).status;
  await remove(player.token);
  // The refused sign-in brings no token, and the helper has turned that into the text `undefined`.
  expect((await world.signInPlayer()).token).toBe('undefined');
  // The other session belongs to the same player but did not delete the account, so it is turned
  // away like a request without a token.
  expect([await takeBack(other.token), await takeBack('')]).toEqual([401, 401]);
  // Taking back twice succeeds twice, so the app may repeat the request when an answer got lost.
  expect([await takeBack(player.token), await takeBack(player.token)]).toEqual([200, 200]);
  const back = await world.signInPlayer();
  expect(back.id).toBe(player.id);

  await remove(back.token);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DELETION_GRACE_MS);
  // Once the grace period is over, even the session that deleted the account can no longer take it
  // back.
  expect(await takeBack(back.token)).toBe(401);
});

test('a logout also ends the notifications of its device', async () => {
  const guest = await world.signInGuest();
  const device = { platform: 'fcm', token: 'push', deviceId: 'device-1' };
  const forget = (token: string) =>
    world.call('/dovex/push/register', { method: 'DELETE', token, body: device });
  const register = (token: string) => world.post('/dovex/push/register', device, token);
  await register(guest.token);
  // Shows that a registered device answers 200 here, which gives the 404 at the end its meaning:
  // after the logout there was nothing left to forget.
  expect((await forget(guest.token)).status).toBe(200);
  await register(guest.token);
  await world.call('/dovex/auth/logout', { method: 'POST', token: guest.token });
  expect((await forget((await world.signInGuest()).token)).status).toBe(404);
});
