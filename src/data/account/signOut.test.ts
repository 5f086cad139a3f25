import type { FakeAnswer } from '@/data/http/fakeGateway';
import { fakeAccountLaunch } from '@/data/signIn/fakeAccountLaunch';

const LOGOUT = '/dovex/auth/logout';
const PUSH = '/dovex/push/register';

const launch = (token = 'mine') => {
  const app = fakeAccountLaunch({ token, provider: 'google' });
  return { ...app, ...jest.requireActual<typeof import('./signOut')>('./signOut') };
};

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each<[FakeAnswer, object, string]>([
  [{ body: { ok: true, revoked: false } }, { kind: 'ok', revoked: false }, 'revoked'],
  [
    { body: { ok: true, revoked: true, partial: true } },
    { kind: 'failed', reason: 'partial', status: 200 },
    'local-only',
  ],
  ...[
    '',
    'null',
    { ok: true, revoked: 'yes' },
    { revoked: true },
    { ok: true, revoked: true, partial: null },
  ].map((body): [FakeAnswer, object, string] => [
    { body },
    { kind: 'failed', reason: 'invalid_response', status: 200 },
    'local-only',
  ]),
  [{ status: 500 }, { kind: 'failed', reason: 'http', status: 500 }, 'local-only'],
  ['no network', { kind: 'failed', reason: 'network' }, 'local-only'],
])('the answer %j', async (answer, result, outcome) => {
  const app = launch();
  app.gateway.answer(LOGOUT, answer);
  await expect(app.requestSessionRevoke('mine')).resolves.toEqual(result);
  await expect(app.arcadeSignOut()).resolves.toBe(outcome);
  expect(app.session.currentSession()).toMatchObject({ token: '', userId: '' });
  expect(app.session.readLoginProvider()).toBeUndefined();
  await expect(app.session.restoreSessionToken()).resolves.toBe('');
});

test('a stored token that can not be removed fails no sign-out', async () => {
  const app = launch();
  jest
    .requireActual<typeof import('@/data/session/tokenStorage')>('@/data/session/tokenStorage')
    .setSessionPersistence({
      read: () => Promise.resolve('mine'),
      write: () => Promise.resolve(),
      clear: () => Promise.reject(new Error('locked')),
    });
  app.gateway.answer(LOGOUT, { body: { ok: true, revoked: true } });
  await expect(app.arcadeSignOut()).resolves.toBe('revoked');
  expect(app.session.readSessionToken()).toBe('');
});

test('a silent gateway holds nobody back for longer than 12 s', async () => {
  jest.useFakeTimers();
  const app = launch();
  app.stored.set('nupa.push.enabled', '1');
  jest
    .requireActual<typeof import('@/data/push/pushWiring')>('@/data/push/pushWiring')
    .installPushWiring({ provider: null, addTokenRefreshListener: () => () => {} });
  app.gateway.answer(PUSH, 'no answer');
  app.gateway.answer(LOGOUT, 'no answer');
  const left = app.arcadeSignOut();
  await jest.advanceTimersByTimeAsync(11_999);
  expect(app.session.readSessionToken()).toBe('mine');
  await jest.advanceTimersByTimeAsync(1);
  await expect(left).resolves.toBe('local-only');
  expect(app.session.readSessionToken()).toBe('');
  // Asked once while the session still counts, and again as it is over.
  expect(app.gateway.requestsTo(PUSH).map(({ method }) => method)).toEqual(['DELETE', 'DELETE']);
});

test('a caller that gives up is told apart from a gateway that is late', async () => {
  const app = launch();
  const caller = new AbortController();
  app.gateway.answer(LOGOUT, () => {
    setTimeout(() => caller.abort());
    return 'no answer';
  });
  await expect(app.requestSessionRevoke('mine', { signal: caller.signal })).resolves.toEqual({
    kind: 'failed',
    reason: 'aborted',
  });
});

test('without a session nobody is asked, and a new one is left alone', async () => {
  const alone = launch('');
  await expect(alone.arcadeSignOut()).resolves.toBe('local-only');
  expect(alone.gateway.requestsTo(LOGOUT)).toHaveLength(0);

  const app = launch();
  app.gateway.answer(LOGOUT, async () => {
    await app.session.enterSession({ token: 'next' });
    return { body: { ok: true, revoked: true } };
  });
  await app.arcadeSignOut();
  expect(app.session.readSessionToken()).toBe('next');
});
