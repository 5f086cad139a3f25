/** @jest-environment node */
import { SESSION_LIFETIME_MS } from './accounts.ts';
import { startTestWorld } from './testWorld.ts';
import type { TestWorld } from './testWorld.ts';

let world: TestWorld;
// Each test gets a world of its own, so users and sessions from one can't change what another
// finds.
beforeEach(async () => {
  world = await startTestWorld();
});
// Gives back the real Date.now, which the session test replaces, before the world closes.
afterEach(async () => {
  jest.restoreAllMocks();
  await world.close();
});

const introspect = (token: string) => world.call('/dovex/auth/introspect', { token });

test('a device keeps its guest, who is no account', async () => {
  const first = await world.signInGuest();
  const again = await world.signInGuest();
  expect(again.id).toBe(first.id);
  expect(again.token).not.toBe(first.token);
  expect((await world.signInGuest('device-2')).id).not.toBe(first.id);

  // Whether a user is new is kept with the session, not the user: the first token still says true
  // after the second sign-in has said false.
  expect((await introspect(first.token)).body).toEqual({ user_id: first.id, is_new: true });
  expect((await introspect(again.token)).body).toEqual({ user_id: first.id, is_new: false });
  expect((await world.call('/dovex/settings', { token: first.token })).status).toBe(401);
});

test('a platform player has an account with settings', async () => {
  const { token, id } = await world.signInPlayer('code-1', { displayName: 'Mira' });
  expect(id).toMatch(/^pgs:/);
  expect((await introspect(token)).body.account_user_id).toEqual(expect.any(String));
  // The chosen name goes to prefs and leaves the platform's name in identity as it was.
  // approvalMode is sent along to show that the answer's prefs leave it out.
  const body = { prefs: { displayName: 'Captain', approvalMode: 'never' } };
  const saved = await world.call('/dovex/settings', { method: 'PUT', token, body });
  expect(saved.body).toMatchObject({ identity: { displayName: 'Mira', provider: 'pgs' } });
  expect(saved.body.prefs).toEqual({ displayName: 'Captain' });
});

test('a session ends at logout and by its age', async () => {
  const [left, aged] = [await world.signInGuest(), await world.signInGuest()];
  const logout = () => world.call('/dovex/auth/logout', { method: 'POST', token: left.token });
  expect((await logout()).body).toEqual({ ok: true, revoked: true });
  // The first logout removed the session, so the same token no longer signs in even for a second
  // logout.
  expect((await logout()).status).toBe(401);
  expect((await introspect(left.token)).status).toBe(401);
  expect((await introspect(aged.token)).status).toBe(200);

  // This is at or just past the moment the session expires, and findSession counts that exact
  // moment as over. The token was accepted a line earlier, so only its age can explain the 401.
  const later = Date.now() + SESSION_LIFETIME_MS;
  jest.spyOn(Date, 'now').mockReturnValue(later);
  expect((await introspect(aged.token)).status).toBe(401);
});

test('play authorisation sends a signed-in page back to itself only', async () => {
  const { token } = await world.signInGuest();
  const own = `http://play-sky-stack.vzk.localhost:${world.port}/?lang=en`;
  // The session cookie stands behind another one, so it has to be picked out of the header.
  // Passing undefined for the cookie keeps this default while the slug changes.
  const authorize = (
    target: string,
    cookie = `a=b; __Host-nupa_session=${token}`,
    slug = 'sky-stack',
  ) =>
    world.call(
      `/dovex/play/authorize?${new URLSearchParams({ slug, redirect_uri: target }).toString()}`,
      { headers: { cookie } },
    );

  const sentBack = await authorize(own);
  expect([sentBack.status, sentBack.headers.location]).toEqual([302, own]);
  expect((await authorize(own, 'a=b')).status).toBe(401);
  // Every plain object inherits a property called constructor; a game looked up by bare property
  // access would seem to exist.
  expect((await authorize(own, undefined, 'constructor')).status).toBe(404);
  // Most of these change one part of the good address: the game, the scheme, user info before the
  // host, or a host that merely begins with the right name and port. A check by prefix alone would
  // let the last of those through.
  for (const foreign of [
    'https://example.com/',
    own.replace('sky-stack', 'paddle-duel'),
    own.replace('http:', 'https:'),
    own.replace('http://', 'http://user@'),
    own.replace(`:${world.port}`, `:${world.port}.example.com`),
    '//example.com',
    '',
  ]) {
    // The address is compared along with the status so that a failure shows which one was let
    // through.
    expect([foreign, (await authorize(foreign)).status]).toEqual([foreign, 400]);
  }
});
