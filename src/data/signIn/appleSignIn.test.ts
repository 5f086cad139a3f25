import type { FakeAnswer } from '@/data/http/fakeGateway';
import type { AppleCredential } from '@/platform/appleSignIn';

import { fakeAccountLaunch } from './fakeAccountLaunch';

const NATIVE = '/dovex/auth/oauth/apple/native';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

const credentialOf = (more: Partial<AppleCredential> = {}): AppleCredential => ({
  user: 'apple-1',
  identityToken: 'proof',
  email: null,
  fullName: null,
  ...more,
});

function launch(
  answer: FakeAnswer = { body: { status: 'ok', token: 'new' } },
  stored?: Parameters<typeof fakeAccountLaunch>[0],
) {
  const { gateway } = fakeAccountLaunch(stored);
  gateway.answer(NATIVE, answer);
  const { appleSignIn: apple } = jest.requireActual<typeof import('@/platform/fakes/appleSignIn')>(
    '@/platform/fakes/appleSignIn',
  );
  apple.isAvailable.mockResolvedValue(true);
  apple.signIn.mockResolvedValue(credentialOf());
  const trigger =
    jest.requireActual<typeof import('./platformSignInTrigger')>('./platformSignInTrigger');
  trigger.installPlatformAuthTrigger(async () => {});
  return {
    gateway,
    apple,
    ...trigger,
    ...jest.requireActual<typeof import('./appleSignIn')>('./appleSignIn'),
    ...jest.requireActual<typeof import('./appleDisplayHint')>('./appleDisplayHint'),
  };
}

test('Apple is given the digest of the nonce, the gateway the nonce itself', async () => {
  const app = launch({ body: { status: 'ok', token: 'new', linked: true, created: 1 } });
  await expect(app.startAppleSsoLogin()).resolves.toEqual({
    ok: true,
    token: 'new',
    created: false,
    linked: true,
    expiresAt: null,
  });
  const body = app.gateway.requestsTo(NATIVE)[0]?.body as { raw_nonce: string };
  expect(body).toEqual({
    identity_token: 'proof',
    raw_nonce: expect.stringMatching(/^[0-9a-f]{64}$/),
  });
  const { createHash } = jest.requireActual<typeof import('node:crypto')>('node:crypto');
  const digest = createHash('sha256').update(body.raw_nonce).digest('hex');
  expect(app.apple.signIn.mock.calls).toEqual([[digest]]);
});

test('a guest shows a live session, to take along what is theirs', async () => {
  const app = launch(undefined, { identity: 'guest:1', token: 'dead' });
  app.gateway.answer('/dovex/auth/introspect', { status: 401 });
  app.gateway.answer('/dovex/auth/guest', 'no network');
  await expect(app.startAppleSsoLogin()).resolves.toEqual({ ok: false, reason: 'unreachable' });
  app.gateway.answer('/dovex/auth/guest', { body: { token: 'live', identity: 'guest:1' } });
  await expect(app.startAppleSsoLogin()).resolves.toMatchObject({ ok: true });
  const proof = { guestDeviceId: expect.any(String), guestToken: 'live' };
  expect(app.gateway.requestsTo(NATIVE)).toMatchObject([{ body: proof }]);
});

test('name and address are sent when known, and kept for the same person only', async () => {
  const app = launch();
  const signIn = async (more: Partial<AppleCredential>) => {
    app.apple.signIn.mockResolvedValue(credentialOf(more));
    await app.startAppleSsoLogin();
    return app.gateway.requestsTo(NATIVE).at(-1)?.body;
  };
  const fullName = { givenName: 'Ada', familyName: '' };
  expect(await signIn({ fullName, email: 'a@b.test' })).toMatchObject({
    user: { full_name: 'Ada', email: 'a@b.test' },
  });
  await signIn({});
  expect(app.appleDisplayHint()).toEqual({ sub: 'apple-1', fullName: 'Ada', email: 'a@b.test' });
  await signIn({ user: 'apple-2', email: 'c@d.test' });
  expect(app.appleDisplayHint()).toEqual({ sub: 'apple-2', email: 'c@d.test' });
});

test('a failing sign-in is tried once more, a cancelled one is not', async () => {
  const app = launch();
  const cancelled = { code: 'ERR_REQUEST_CANCELED' };
  app.apple.signIn.mockRejectedValueOnce(cancelled);
  await expect(app.startAppleSsoLogin()).resolves.toEqual({ ok: false, reason: 'cancelled' });
  expect(app.apple.signIn).toHaveBeenCalledTimes(1);

  const during = async (...errors: unknown[]) => {
    for (const error of errors) app.apple.signIn.mockRejectedValueOnce(error);
    const calls = app.apple.signIn.mock.calls.length;
    const outcome = app.startAppleSsoLogin();
    await pass(699);
    expect(app.apple.signIn).toHaveBeenCalledTimes(calls + 1);
    await pass(1);
    return outcome;
  };
  expect(await during(new Error('busy'))).toMatchObject({ ok: true });
  expect(await during(new Error('busy'), cancelled)).toMatchObject({ reason: 'cancelled' });
  expect(await during(new Error('busy'), { code: 'E1', message: 'x'.repeat(200) })).toEqual({
    ok: false,
    reason: 'system_error',
    detail: `E1:${'x'.repeat(117)}`,
  });
  expect(await during(null, null)).toMatchObject({ detail: 'unknown_native_error' });
});

test('silent sign-ins are held off throughout, and let in again however it ends', async () => {
  const app = launch();
  const isAdmitted = () => app.requestPlatformAuthAttempt('boot');
  let settle = () => {};
  app.installPlatformAuthTrigger(() => new Promise<void>((resolve) => (settle = resolve)));
  expect(isAdmitted()).toBe(true);
  const first = app.startAppleSsoLogin();
  await pass(9999);
  expect(app.apple.signIn).not.toHaveBeenCalled();
  await pass(1);
  await expect(first).resolves.toMatchObject({ ok: true });
  settle();
  await pass(0);

  let answer = (_: AppleCredential) => {};
  app.apple.signIn.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const second = app.startAppleSsoLogin();
  await pass(0);
  expect(isAdmitted()).toBe(false);
  answer(credentialOf({ identityToken: null }));
  await expect(second).resolves.toEqual({
    ok: false,
    reason: 'failed',
    detail: 'missing_identity_token',
  });

  const random = jest.requireActual<typeof import('@/platform/fakes/random')>('@/platform/random');
  jest.spyOn(random, 'secureRandomBytes').mockReturnValue(null);
  await expect(app.startAppleSsoLogin()).resolves.toMatchObject({ reason: 'system_error' });
  expect(isAdmitted()).toBe(true);

  app.apple.isAvailable.mockResolvedValue(false);
  await expect(app.startAppleSsoLogin()).resolves.toEqual({ ok: false, reason: 'unavailable' });
});

test.each<[FakeAnswer, object, object]>([
  ['no network', { reason: 'unreachable' }, {}],
  [{ body: { status: 'ok' } }, { reason: 'unreachable', detail: 'http_200' }, {}],
  [
    { status: 401, body: { error: 'Invalid Token!', detail: 'nonce_mismatch' } },
    { reason: 'token_invalid', detail: 'Invalid Token!' },
    { server_error_code: 'invalid_token', server_detail: 'nonce_mismatch' },
  ],
  [
    { status: 501, body: { error: '!', detail: 'something else' } },
    { reason: 'not_configured', detail: '!' },
    {},
  ],
  [{ status: 409 }, { reason: 'failed', detail: 'http_409' }, {}],
  [
    { status: 500, body: { error: 'x'.repeat(50) } },
    { reason: 'unreachable', detail: 'x'.repeat(40) },
    { server_error_code: 'x'.repeat(40) },
  ],
])('the gateway answers %j', async (answer, outcome, props) => {
  const app = launch(answer);
  const result = await app.startAppleSsoLogin();
  expect(result).toMatchObject({ ok: false, ...outcome });
  expect(app.appleLoginFailServerProps(result)).toEqual(props);
  expect(app.appleDisplayHint()).toBeNull();
});
