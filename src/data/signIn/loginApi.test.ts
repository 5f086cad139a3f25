import type { FakeAnswer } from '@/data/http/fakeGateway';

import { fakeAccountLaunch } from './fakeAccountLaunch';

const SEND = '/dovex/auth/sms/send';
const VERIFY = '/dovex/auth/sms/verify';
const INTROSPECT = '/dovex/auth/introspect';
const PROVIDER = 'nupa.dovex.loginProvider.v1';

const code = { phone: '+15550100', code: '123456' };

function launch(stored?: Parameters<typeof fakeAccountLaunch>[0]) {
  const app = fakeAccountLaunch(stored);
  app.gateway.answer(VERIFY, { body: { token: 'new' } });
  app.gateway.answer(INTROSPECT, aboutNew({ body: { user_id: 'phone:1', is_new: true } }));
  return {
    ...app,
    ...app.session,
    ...jest.requireActual<typeof import('./loginApi')>('./loginApi'),
    ...jest.requireActual<typeof import('@/data/session/introspection')>(
      '@/data/session/introspection',
    ),
  };
}

/** What the gateway says about the new session, beside a guest's that is in order. */
const aboutNew =
  (answer: FakeAnswer | (() => Promise<FakeAnswer>)) =>
  ({ headers }: { headers: Record<string, string> }) => {
    if (headers.authorization === 'Bearer old') return { body: { user_id: 'guest:1' } };
    return typeof answer === 'function' ? answer() : answer;
  };

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each<[string, FakeAnswer, object]>([
  ['a code on its way', {}, { kind: 'sent' }],
  [
    'a known refusal',
    { status: 429, body: { code: 'sms_send_rate_limited', error: 'slow down', reason: 'daily' } },
    { kind: 'error', messageKey: 'autherr.smsRate', message: 'slow down', reason: 'daily' },
  ],
  [
    'an unknown refusal',
    { status: 400, body: { code: 'constructor', error: 'no', reason: '' } },
    { kind: 'error', message: 'no' },
  ],
  ['no network', 'no network', { kind: 'error', messageKey: 'login.networkError', message: '' }],
])('asking for a code: %s', async (_name, answer, result) => {
  const { gateway, sendSmsCode } = launch();
  gateway.answer(SEND, answer);
  await expect(sendSmsCode('+15550100')).resolves.toEqual(result);
});

test('no answer in 8 s: a code may be on its way, but nobody is signed in', async () => {
  jest.useFakeTimers();
  const { gateway, sendSmsCode, verifySmsCode } = launch();
  gateway.answer(SEND, 'no answer');
  gateway.answer(VERIFY, 'no answer');
  const results = Promise.all([sendSmsCode('+1'), verifySmsCode(code)]);
  await jest.advanceTimersByTimeAsync(8000);
  await expect(results).resolves.toEqual([
    { kind: 'timeout-optimistic' },
    { ok: false, messageKey: 'login.networkError', message: '' },
  ]);
  expect(gateway.requestsTo(SEND)[0]?.signal?.aborted).toBe(true);
});

test.each([
  ['guest:1', 'old', { guestDeviceId: expect.any(String), guestToken: 'old' }],
  ['pgs:1', 'old', { guestDeviceId: expect.any(String) }],
  ['', 'old', {}],
])('a sign-in from "%s" leaves an account alone', async (identity, token, merge) => {
  const app = launch({ identity, token, provider: 'google' });
  await expect(app.verifySmsCode(code)).resolves.toEqual({ ok: true });
  expect(app.gateway.requestsTo(VERIFY)[0]?.body).toEqual({
    ...code,
    shell_origin: 'vzk',
    ...merge,
  });
  // No listener ever saw the account's token beside the old mark.
  const others = app.history.map(String).filter((pair) => pair !== `${identity},${token}`);
  expect(new Set(others)).toEqual(new Set([',new']));
  expect(app.currentSessionIdentity()).toEqual({ userId: 'phone:1', isNew: true });
  expect(app.readLoginProvider()).toBeUndefined();
});

test('an unreachable introspection does not stop a sign-in', async () => {
  const app = launch({ identity: 'guest:1', token: 'old' });
  app.gateway.answer(INTROSPECT, aboutNew({ status: 500 }));
  await expect(app.verifySmsCode(code)).resolves.toEqual({ ok: true });
  expect(app.now()).toEqual([undefined, 'new']);
  expect(app.currentSessionIdentity()).toEqual({ userId: '' });
});

test.each<[string, FakeAnswer, FakeAnswer, string | undefined]>([
  [
    'a new session of the same guest is the proof',
    { status: 503 },
    { body: { token: 'live' } },
    'live',
  ],
  ['where there is none, the one at hand is', { status: 429 }, { status: 404 }, 'old'],
  ['nor does it wait long for an answer', 'no answer', { status: 404 }, 'old'],
  ['a code is not used up while all is down', { status: 503 }, { status: 503 }, undefined],
  ['nor without a network', 'no network', { body: { token: 'live' } }, undefined],
])('nobody can say whether the guest is live: %s', async (_name, answer, renewal, proof) => {
  jest.useFakeTimers();
  const app = launch({ identity: 'guest:1', token: 'old' });
  app.gateway.answer(INTROSPECT, answer);
  app.gateway.answer('/dovex/auth/guest', renewal);
  const signingIn = app.verifySmsCode(code);
  await jest.advanceTimersByTimeAsync(3000);
  const proofs = app.gateway.requestsTo(VERIFY).map(({ body }) => Object(body).guestToken);
  expect(proofs).toEqual(proof ? [proof] : []);
  await jest.advanceTimersByTimeAsync(8000);
  await expect(signingIn).resolves.toMatchObject({ ok: proof !== undefined });
});

describe('a sign-in that fails leaves the session before it', () => {
  test.each<[string, FakeAnswer, FakeAnswer, object]>([
    [
      'a wrong code',
      { status: 400, body: { code: 'otp_invalid' } },
      {},
      { messageKey: 'autherr.otpInvalid' },
    ],
    ['no token', { body: { token: 7 } }, {}, { message: '' }],
    [
      'a refused token',
      { body: { token: 'new' } },
      { status: 401 },
      { messageKey: 'autherr.codeIncorrect' },
    ],
    ['no network', 'no network', {}, { messageKey: 'login.networkError' }],
  ])('%s', async (_name, verified, introspected, result) => {
    for (const [identity, token] of [
      ['guest:1', 'old'],
      ['pgs:1', ''],
    ]) {
      const app = launch({ identity, token, provider: 'google' });
      app.gateway.answer(VERIFY, verified);
      app.gateway.answer(INTROSPECT, aboutNew(introspected));
      await expect(app.verifySmsCode(code)).resolves.toMatchObject({ ok: false, ...result });
      expect(app.now()).toEqual([identity, token]);
      await expect(app.session.restoreSessionToken()).resolves.toBe(token);
      expect(app.readLoginProvider()).toBe('google');
    }
  });

  test('unless the user has done something else meanwhile', async () => {
    const app = launch({ identity: 'guest:1', token: 'old' });
    app.gateway.answer(
      INTROSPECT,
      aboutNew(async () => {
        await app.session.clearSessionToken();
        return { status: 401 };
      }),
    );
    await expect(app.verifySmsCode(code)).resolves.toEqual({ ok: false, stale: true });
    expect(app.now()).toEqual(['guest:1', '']);
  });
});

test('a session that cannot be stored holds for this run', async () => {
  const app = launch({ identity: 'guest:1', token: 'old' });
  jest
    .requireActual<typeof import('@/data/session/tokenStorage')>('@/data/session/tokenStorage')
    .setSessionPersistence({
      read: () => Promise.resolve('old'),
      write: () => Promise.reject(new Error('disk full')),
      clear: () => Promise.resolve(),
    });
  await expect(app.verifySmsCode(code)).resolves.toEqual({ ok: true });
  expect(app.session.isSignedIn()).toBe(true);
});

test('single sign-on keeps its provider, and is undone when the gateway refuses it', async () => {
  const app = launch({ identity: 'guest:1', token: 'old' });
  await app.adoptSsoSessionToken('sso', 'google');
  expect([...app.now(), app.readLoginProvider()]).toEqual([undefined, 'sso', 'google']);
  expect(app.currentSessionIdentity()).toEqual({ userId: 'phone:1', isNew: true });

  app.gateway.answer(INTROSPECT, { status: 403 });
  await expect(app.adoptSsoSessionToken('bad', 'apple')).rejects.toThrow('not accept');
  expect([...app.now(), app.readLoginProvider()]).toEqual([undefined, 'sso', 'google']);

  app.gateway.answer(INTROSPECT, 'no network');
  await app.adoptSsoSessionToken('sso-2', '');
  expect(app.stored.has(PROVIDER)).toBe(false);
  expect(launch({ provider: 'facebook' }).readLoginProvider()).toBeUndefined();
});

test.each<[string, FakeAnswer, string | undefined, object]>([
  ['is renewed, to take along what is theirs', { body: { token: 'live' } }, 'live', { ok: true }],
  ['has to wait without an answer', 'no network', undefined, { messageKey: 'login.networkError' }],
  [
    'goes on alone where there are no guests any more',
    { status: 403, body: { code: 'guest_auth_disabled' } },
    'dead',
    { ok: true },
  ],
])('a guest whose session has ended %s', async (_name, answer, proof, result) => {
  const app = launch({ identity: 'guest:1', token: 'dead' });
  app.gateway.answer(INTROSPECT, ({ headers }) =>
    headers.authorization === 'Bearer dead' ? { status: 401 } : { body: { user_id: 'phone:1' } },
  );
  app.gateway.answer('/dovex/auth/guest', answer);
  await expect(app.verifySmsCode(code)).resolves.toMatchObject(result);
  expect(app.gateway.requestsTo(VERIFY).map(({ body }) => Object(body).guestToken)).toEqual(
    proof ? [proof] : [],
  );
});

test.each<[string, FakeAnswer, object]>([
  ['401', { status: 401 }, { kind: 'invalid' }],
  ['403', { status: 403 }, { kind: 'invalid' }],
  ['500', { status: 500 }, { kind: 'unreachable' }],
  ['no network', 'no network', { kind: 'unreachable' }],
  ['a page', { body: '<html>' }, { kind: 'invalid' }],
  ['an empty id', { body: { user_id: '', userId: 'x' } }, { kind: 'invalid' }],
  ['the other id', { body: { user_id: 5, userId: 'x' } }, { kind: 'identity', userId: 'x' }],
  [
    'all fields',
    { body: { user_id: 'u', account_user_id: 'a', is_new: false } },
    { kind: 'identity', userId: 'u', accountUserId: 'a', isNew: false },
  ],
  [
    'fields without use',
    { body: { user_id: 'u', account_user_id: '', is_new: 1 } },
    { kind: 'identity', userId: 'u' },
  ],
])('introspection: %s', async (_name, answer, result) => {
  const { gateway, introspectSession } = launch();
  gateway.answer(INTROSPECT, answer);
  await expect(introspectSession('t')).resolves.toEqual(result);
  expect(gateway.requestsTo(INTROSPECT)).toMatchObject([
    { headers: { authorization: 'Bearer t' } },
  ]);
  await expect(introspectSession('')).resolves.toEqual({ kind: 'invalid' });
  expect(gateway.requestsTo(INTROSPECT)).toHaveLength(1);
});

test('only the newest establish has a say, whichever is answered first', async () => {
  const { gateway, establishSession, invalidateEstablish } = launch({ token: 't' });
  const answers: ((answer: FakeAnswer) => void)[] = [];
  gateway.answer(INTROSPECT, () => new Promise((resolve) => answers.push(resolve)));
  const [older, newer] = [establishSession('t'), establishSession('t')];
  await expect(establishSession('')).resolves.toEqual({ kind: 'invalid' });
  for (const answer of answers.reverse()) answer({ body: { user_id: 'u' } });
  await expect(older).resolves.toEqual({ kind: 'stale' });
  await expect(newer).resolves.toEqual({ kind: 'identity', userId: 'u' });

  gateway.answer(INTROSPECT, { body: { user_id: 'u' } });
  const invalidated = establishSession('t');
  invalidateEstablish();
  await expect(invalidated).resolves.toEqual({ kind: 'stale' });
});
