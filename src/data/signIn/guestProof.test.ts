/*
 * Counts how often `requestWithGuest` shows a guest's proof, when it asks without it, and when
 * adopting the won account gives up the guest's device id. The tests launch an app on a fake
 * gateway and compare the request bodies that arrived. The expected lists count on a launch that
 * starts with no doubted request: one left over from an earlier case would save the second
 * showing.
 */
import type { FakeAnswer } from '@/data/http/fakeGateway';

import { fakeAccountLaunch } from './fakeAccountLaunch';

const EXCHANGE = '/exchange';
const WON = { body: { token: 'account' } };
const PROOF = { guestDeviceId: expect.any(String), guestToken: 'mine' };

function launch(stored = { identity: 'guest:1', token: 'mine' }) {
  const app = fakeAccountLaunch(stored);
  const proof = jest.requireActual<typeof import('./guestProof')>('./guestProof');
  return {
    ...app,
    ...jest.requireActual<typeof import('./loginApi')>('./loginApi'),
    ask: () => proof.requestWithGuest(EXCHANGE, { code: 'c' }),
    asked: () => app.gateway.requestsTo(EXCHANGE).map(({ body }) => body),
  };
}

afterEach(() => void jest.restoreAllMocks());

/** Takes nothing that it does not know. */
const strict =
  (refusal: FakeAnswer, otherwise: FakeAnswer = {}) =>
  ({ body }: { body: unknown }) =>
    'guestToken' in Object(body) ? refusal : otherwise;

// The first ask shows the proof twice and then goes without. The second finds the same path and
// body in `doubted` and shows it once: 3 + 2 = 5 requests.
test.each([400, 403, 422])('a proof that is refused with %d is left out', async (status) => {
  const app = launch();
  app.gateway.answer(EXCHANGE, strict({ status }));
  await expect(app.ask()).resolves.toMatchObject({ ok: true });
  await app.ask();
  const without = { code: 'c' };
  const proven = { ...without, ...PROOF };
  expect(app.asked()).toEqual([proven, proven, without, proven, without]);
});

test('one stray refusal does not cost a guest what is theirs, whichever request it meets', async () => {
  const app = launch();
  // The 404 and the 409 each meet a first try, and the repeat succeeds. Success empties `doubted`,
  // so the third poll may repeat too: 2 + 1 + 2 = 5 requests.
  const answers = [{ status: 404 }, {}, {}, { status: 409 }, {}];
  app.gateway.answer(EXCHANGE, () => answers.shift() ?? {});
  for (let poll = 0; poll < 3; poll += 1) await app.ask();
  expect(app.asked()).toEqual(Array(5).fill({ code: 'c', ...PROOF }));
});

// The number is the requests for one ask. "denied" takes three: the plain one is refused as well,
// so the proof was not to blame.
test.each<[string, FakeAnswer, number]>([
  ['a gateway that is busy', { status: 429 }, 1],
  ['a gateway that is down', { status: 503 }, 1],
  ['no answer', 'no network', 1],
  ['a sign-in that is still waited for', { status: 400, body: { status: 'pending' } }, 1],
  ['a refusal of the sign-in itself', { status: 400, body: { status: 'denied' } }, 3],
])('%s does not cost a guest what is theirs', async (_what, answer, requests) => {
  const app = launch();
  app.gateway.answer(EXCHANGE, answer);
  await app.ask();
  expect(app.asked()).toHaveLength(requests);
  app.gateway.answer(EXCHANGE, {});
  await app.ask();
  expect(app.asked().at(-1)).toMatchObject(PROOF);
});

test('only a guest has something to prove', async () => {
  const player = launch({ identity: 'pgs:1', token: 'mine' });
  await player.ask();
  expect(player.asked()).toEqual([{ code: 'c' }]);
});

test.each<[string, Parameters<ReturnType<typeof launch>['gateway']['answer']>[1], string, boolean]>(
  [
    ['nobody', WON, 'account', true],
    ['an account that could not take it', strict({ status: 422 }, WON), 'account', false],
    ['nobody when another sign-in showed it', strict({ status: 422 }, WON), 'another', true],
  ],
)("what is a guest's is given up for %s", async (_what, answer, account, isKept) => {
  const app = launch();
  app.gateway.answer('/dovex/auth/introspect', { body: { user_id: 'wechat:1' } });
  app.gateway.answer(EXCHANGE, answer);
  const guest = app.guest.readGuestDeviceId();
  await app.ask();
  // Winning a token only marks it as unproven. The device id changes no sooner than that very
  // token is adopted, which is why "another" keeps it.
  expect(app.guest.readGuestDeviceId()).toBe(guest);
  await app.adoptSsoSessionToken(account, 'wechat');
  expect(app.guest.readGuestDeviceId() === guest).toBe(isKept);
});
