import type { FakeAnswer } from '@/data/http/fakeGateway';

import { fakeAccountLaunch } from './fakeAccountLaunch';

const EXCHANGE = '/exchange';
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

test.each([400, 403, 422])('a proof that is refused with %d is left out', async (status) => {
  const app = launch();
  app.gateway.answer(EXCHANGE, strict({ status }));
  await expect(app.ask()).resolves.toMatchObject({ ok: true });
  await app.ask();
  const without = { code: 'c' };
  expect(app.asked()).toEqual([{ ...without, ...PROOF }, without, without]);
});

test.each<[string, FakeAnswer, number]>([
  ['a gateway that is busy', { status: 429 }, 1],
  ['a gateway that is down', { status: 503 }, 1],
  ['no answer', 'no network', 1],
  ['a sign-in that is still waited for', { status: 400, body: { status: 'pending' } }, 1],
  ['a refusal of the sign-in itself', { status: 400, body: { status: 'denied' } }, 2],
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

test('what a guest had to leave behind goes to nobody else', async () => {
  const signInWith = async (answer: Parameters<typeof app.gateway.answer>[1]) => {
    app.gateway.answer(EXCHANGE, answer);
    const guest = app.guest.readGuestDeviceId();
    await app.ask();
    expect(app.guest.readGuestDeviceId()).toBe(guest);
    await app.adoptSsoSessionToken('account', 'wechat');
    return guest === app.guest.readGuestDeviceId();
  };
  let app = launch();
  app.gateway.answer('/dovex/auth/introspect', { body: { user_id: 'wechat:1' } });
  await expect(signInWith({})).resolves.toBe(true);
  app = launch();
  app.gateway.answer('/dovex/auth/introspect', { body: { user_id: 'wechat:1' } });
  await expect(signInWith(strict({ status: 422 }))).resolves.toBe(false);
});
