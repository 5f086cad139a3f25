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

describe('a sign-out that the gateway has not heard of', () => {
  beforeEach(() => jest.useFakeTimers());

  /** The next start, with what the last one has stored. */
  async function relaunch(before: ReturnType<typeof launch>) {
    const [plain, secure] = [new Map(before.stored), new Map(secureEntries())];
    const app = launch('');
    plain.forEach((text, key) => app.stored.set(key, text));
    secure.forEach((text, key) => secureEntries().set(key, text));
    await app.session.bootstrapSessionToken();
    const stop = jest
      .requireActual<typeof import('./accountUpkeep')>('./accountUpkeep')
      .installAccountUpkeep();
    return { ...app, stop };
  }

  const secureEntries = () =>
    jest.requireActual<typeof import('@/platform/fakes/secureStore')>(
      '@/platform/fakes/secureStore',
    ).fakeSecureEntries;

  const revoked = (app: ReturnType<typeof launch>) =>
    app.gateway.requestsTo(LOGOUT).map(({ headers }) => headers.authorization);

  test('is told until it is heard, after a restart too', async () => {
    const first = launch();
    await first.session.restoreSessionToken();
    first.gateway.answer(LOGOUT, 'no network');
    await expect(first.arcadeSignOut()).resolves.toBe('local-only');
    expect(JSON.stringify([...first.stored])).not.toContain('mine');

    const next = await relaunch(first);
    next.gateway.answer(LOGOUT, { status: 503 });
    await jest.advanceTimersByTimeAsync(500);
    next.gateway.answer(LOGOUT, { body: { ok: true, revoked: true } });
    await jest.advanceTimersByTimeAsync(600_000);
    expect(revoked(next)).toEqual(['Bearer mine', 'Bearer mine']);
    expect(JSON.stringify([...secureEntries()])).not.toContain('mine');
    next.stop();
  });

  test.each<[FakeAnswer, boolean]>([
    [{ status: 403 }, false],
    [{ status: 404 }, false],
    [{ body: '' }, false],
    [{ body: { ok: true, revoked: true, partial: true } }, false],
    [{ status: 429 }, true],
    [{ status: 500 }, true],
    ['no network', true],
  ])('after the answer %j is told again: %s', async (answer, isRepeated) => {
    const first = launch();
    await first.session.restoreSessionToken();
    first.gateway.answer(LOGOUT, answer);
    await first.arcadeSignOut();
    const next = await relaunch(first);
    await jest.advanceTimersByTimeAsync(1000);
    expect(revoked(next).length > 0).toBe(isRepeated);
    next.stop();
  });

  test('counts as done from its first moment, whenever the app is killed', async () => {
    const first = launch();
    await first.session.restoreSessionToken();
    first.gateway.answer(LOGOUT, 'no answer');
    void first.arcadeSignOut();
    await jest.advanceTimersByTimeAsync(1000);
    expect(first.session.readSessionToken()).toBe('mine');
    const next = await relaunch(first);
    expect(next.session.readSessionToken()).toBe('');
    next.stop();
  });

  test('counts also where the secure store refuses to forget the token', async () => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    const first = launch();
    await first.session.restoreSessionToken();
    const { secureStore } = jest.requireActual<typeof import('@/platform/fakes/secureStore')>(
      '@/platform/fakes/secureStore',
    );
    const refuse = () => Promise.reject(new Error('locked'));
    Object.assign(secureStore ?? {}, { setItemAsync: refuse, deleteItemAsync: refuse });
    await first.arcadeSignOut();
    const next = await relaunch(first);
    expect(next.session.readSessionToken()).toBe('');
    next.stop();
  });
});

test('a guest goes on at once', async () => {
  const app = launch();
  app.gateway.answer('/dovex/auth/guest', { body: { token: 'g', identity: 'guest:1' } });
  await app.arcadeSignOut();
  await new Promise(process.nextTick);
  expect(app.now()).toEqual(['guest:1', 'g']);
});
