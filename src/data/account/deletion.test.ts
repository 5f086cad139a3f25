import type { FakeAnswer } from '@/data/http/fakeGateway';
import { fakePushLaunch } from '@/data/push/fakePushLaunch';
import { fakeAccountLaunch } from '@/data/signIn/fakeAccountLaunch';

import {
  graceDayIndex,
  graceExpired,
  pendingFrom,
  purgeDateLabel,
  remainingDays,
  validatePending,
} from './deletion';

const DELETE = '/dovex/auth/account/delete';
const INTROSPECT = '/dovex/auth/introspect';
const LOGOUT = '/dovex/auth/logout';
const RECORD = 'account.deletion.pending';
const DAY_MS = 86_400_000;

const launch = (token = 'mine') => {
  const app = fakeAccountLaunch({ token });
  return { ...app, ...jest.requireActual<typeof import('./deletion')>('./deletion') };
};

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('an accepted deletion is noted and signs out', async () => {
  const app = launch();
  app.gateway.answer(DELETE, {});
  await expect(app.deleteAccount()).resolves.toBe('accepted');
  const { requestedAtMs, purgeAtMs } = JSON.parse(app.stored.get(RECORD) ?? '{}');
  expect(purgeAtMs - requestedAtMs).toBe(2_592_000_000);
  expect(app.session.readSessionToken()).toBe('');
});

test('an accepted deletion is told also when the stored token can not be removed', async () => {
  const app = launch();
  jest
    .requireActual<typeof import('@/data/session/tokenStorage')>('@/data/session/tokenStorage')
    .setSessionPersistence({
      read: () => Promise.resolve('mine'),
      write: () => Promise.resolve(),
      clear: () => Promise.reject(new Error('locked')),
    });
  app.gateway.answer(DELETE, {});
  await expect(app.deleteAccount()).resolves.toBe('accepted');
  expect(app.session.readSessionToken()).toBe('');
});

test.each<FakeAnswer>([{ status: 500 }, { status: 404 }, 'no network', 'no answer'])(
  'the answer %j changes nothing',
  async (answer) => {
    jest.useFakeTimers();
    const app = launch();
    app.gateway.answer(DELETE, answer);
    const result = app.deleteAccount();
    await jest.advanceTimersByTimeAsync(10_000);
    await expect(result).resolves.toBe('failed');
    expect(app.stored.has(RECORD)).toBe(false);
    expect(app.session.readSessionToken()).toBe('mine');
  },
);

test('an account whose deletion was carried out unheard is no dead end', async () => {
  const app = launch();
  // Only a lost answer can mean that the deletion has arrived.
  app.gateway.answer(INTROSPECT, { status: 401 });
  app.gateway.answer(DELETE, { status: 401 });
  await expect(app.deleteAccount()).resolves.toBe('failed');
  app.gateway.answer(INTROSPECT, 'no network');
  app.gateway.answer(DELETE, 'no network');
  await expect(app.deleteAccount()).resolves.toBe('failed');
  app.gateway.answer(INTROSPECT, { status: 401 });
  app.gateway.answer(DELETE, { status: 401 });
  await expect(app.deleteAccount()).resolves.toBe('noted');
  expect(app.session.readSessionToken()).toBe('');
});

test.each<[string, FakeAnswer, boolean]>([
  ['was heard', { status: 401 }, true],
  ['never arrived', { body: { user_id: 'phone:1' } }, false],
])('a deletion that was cut off by a kill and %s', async (_what, known, isOver) => {
  const killed = launch();
  killed.gateway.answer(DELETE, 'no answer');
  void killed.deleteAccount();
  await new Promise(setImmediate);

  const app = fakeAccountLaunch();
  killed.stored.forEach((text, key) => app.stored.set(key, text));
  app.gateway.answer('/dovex/auth/introspect', known);
  app.gateway.answer('/dovex/auth/guest', { body: { token: 'g', identity: 'guest:1' } });
  const upkeep = jest.requireActual<typeof import('./accountUpkeep')>('./accountUpkeep');
  const deletion = jest.requireActual<typeof import('./deletion')>('./deletion');
  await app.session.persistSessionToken('mine');
  const stop = upkeep.installAccountUpkeep();
  await new Promise(setImmediate);
  expect(deletion.daysToReturn()).toBe(isOver ? 30 : 0);
  expect(app.session.readSessionToken()).toBe(isOver ? 'g' : 'mine');

  // The account is back, or another one is here.
  await app.session.enterSession({ token: 'back', userId: 'phone:1' });
  expect(deletion.daysToReturn()).toBe(0);
  stop();
});

test.each<[string, FakeAnswer, number]>([
  ['never arrived', { body: { user_id: 'phone:1' } }, 0],
  ['was heard', { status: 401 }, 30],
])(
  'who keeps the account, signs out and has no network learns whether the deletion %s',
  async (_what, known, days) => {
    jest.useFakeTimers();
    const app = launch();
    const { arcadeSignOut } = jest.requireActual<typeof import('./signOut')>('./signOut');
    const upkeep = jest.requireActual<typeof import('./accountUpkeep')>('./accountUpkeep');
    const stop = upkeep.installAccountUpkeep();
    for (const path of [DELETE, INTROSPECT, LOGOUT]) app.gateway.answer(path, 'no network');
    await expect(app.deleteAccount()).resolves.toBe('failed');
    await arcadeSignOut();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(app.daysToReturn()).toBe(0);

    // It is asked before its session ends for good, since nobody could tell afterwards.
    app.gateway.answer(INTROSPECT, () => {
      expect(app.gateway.requestsTo(LOGOUT)).toEqual([]);
      return known;
    });
    app.gateway.answer(LOGOUT, { body: { ok: true, revoked: true } });
    await jest.advanceTimersByTimeAsync(600_000);
    expect(app.daysToReturn()).toBe(days);
    expect(app.gateway.requestsTo(LOGOUT)).toMatchObject([
      { headers: { authorization: 'Bearer mine' } },
    ]);
    stop();
  },
);

test.each<[string, FakeAnswer]>([
  ['is still under way', 'no answer'],
  ['has failed too', 'no network'],
])('an answer about an earlier request says nothing of one that %s', async (_what, second) => {
  const app = launch();
  for (const path of [DELETE, INTROSPECT]) app.gateway.answer(path, 'no network');
  await expect(app.deleteAccount()).resolves.toBe('failed');

  let answer = (_known: FakeAnswer): void => {};
  app.gateway.answer(INTROSPECT, () => new Promise((resolve) => (answer = resolve)));
  const asking = app.finishUnheardDeletion();
  await new Promise(setImmediate);
  app.gateway.answer(INTROSPECT, 'no network');
  app.gateway.answer(DELETE, second);
  void app.deleteAccount();
  await new Promise(setImmediate);
  answer({ body: { user_id: 'phone:1' } });
  await expect(asking).resolves.toBe('too early');

  const next = launch();
  app.stored.forEach((text, key) => next.stored.set(key, text));
  next.gateway.answer(INTROSPECT, { status: 401 });
  await expect(next.finishUnheardDeletion()).resolves.toBe(true);
  expect(next.daysToReturn()).toBe(30);
});

test.each(['the app asks', 'the user asks again'])(
  'a session that may have expired leaves the deletion in doubt: %s',
  async (who) => {
    jest.useFakeTimers();
    const app = launch();
    for (const path of [DELETE, INTROSPECT]) app.gateway.answer(path, 'no network');
    await expect(app.deleteAccount()).resolves.toBe('failed');
    jest.setSystemTime(Date.now() + 8 * DAY_MS);
    for (const path of [DELETE, INTROSPECT]) app.gateway.answer(path, { status: 401 });
    await (who === 'the app asks' ? app.finishUnheardDeletion() : app.deleteAccount());
    expect(app.session.readSessionToken()).toBe('');
    expect([app.readDeletionPending()?.isDoubtful, app.daysToReturn()]).toEqual([true, 22]);

    // Signed in again, the user is heard.
    await app.session.enterSession({ token: 'back', userId: 'phone:1' });
    app.gateway.answer(DELETE, {});
    await expect(app.deleteAccount()).resolves.toBe('accepted');
    expect([app.readDeletionPending()?.isDoubtful, app.daysToReturn()]).toEqual([undefined, 30]);
  },
);

describe('a Play Games account', () => {
  const CANCEL = `${DELETE}/cancel`;
  const PLATFORM = '/dovex/auth/platform';

  function launchPlayer() {
    const app = fakeAccountLaunch({ identity: 'pgs:1', token: 'mine' });
    const deletion = jest.requireActual<typeof import('./deletion')>('./deletion');
    jest.spyOn(console, 'info').mockImplementation(() => {});
    jest.requireActual<typeof import('@/platform/fakes/playGames')>(
      '@/platform/fakes/playGames',
    ).fakePlayGames.module = { requestServerAuthCode: async () => 'code' };
    jest
      .requireActual<typeof import('@/data/signIn/silentSession')>('@/data/signIn/silentSession')
      .installArcadePlatformAuth();
    app.gateway.answer(DELETE, {});
    app.gateway.answer('/dovex/auth/guest', { body: { token: 'g', identity: 'guest:1' } });
    app.session.subscribeSessionToken(deletion.forgetDeletionOnReturn);
    return { ...app, ...deletion };
  }

  async function deletePlayer() {
    const app = launchPlayer();
    await expect(app.deleteAccount()).resolves.toBe('accepted');
    await new Promise(setImmediate);
    app.gateway.answer(INTROSPECT, { body: { user_id: 'guest:1' } });
    app.gateway.answer(PLATFORM, { status: 403, body: { error: 'account_deleted' } });
    return app;
  }

  test('comes back with the session that deleted it', async () => {
    const app = await deletePlayer();
    expect([app.daysToReturn(), app.daysToReturn(true)]).toEqual([0, 30]);
    expect(JSON.stringify([...app.stored])).not.toContain('mine');

    app.gateway.answer(CANCEL, { status: 503 });
    await expect(app.keepAccount()).resolves.toBe(false);
    expect(app.daysToReturn(true)).toBe(30);
    app.gateway.answer(CANCEL, ({ headers }) => {
      if (headers.authorization !== 'Bearer mine') return { status: 401 };
      app.gateway.answer(PLATFORM, { body: { token: 'back', identity: 'pgs:1' } });
      return {};
    });
    await expect(app.keepAccount()).resolves.toBe(true);
    expect([app.now(), app.daysToReturn(true)]).toEqual([['pgs:1', 'back'], 0]);
    // What the player has won meanwhile comes along.
    expect(app.gateway.requestsTo(PLATFORM).at(-1)?.body).toMatchObject({ guestToken: 'g' });
  });

  test('waits while somebody else is signed in, and is back with its player', async () => {
    const app = await deletePlayer();
    await app.session.enterSession({ token: 'other', userId: 'phone:1' });
    expect(app.daysToReturn(true)).toBe(30);
    await app.session.enterSession({ token: 'back', identity: 'pgs:1' });
    expect(app.daysToReturn(true)).toBe(0);
  });

  test('keeps its way back when others delete theirs on the same phone', async () => {
    const app = await deletePlayer();
    const cancelled: unknown[] = [];
    app.gateway.answer(CANCEL, ({ headers }) => {
      cancelled.push(headers.authorization);
      return {};
    });
    await app.session.enterSession({ token: 'second', identity: 'pgs:2' });
    await expect(app.deleteAccount()).resolves.toBe('accepted');
    await app.session.enterSession({ token: 'by phone', userId: 'phone:1' });
    await expect(app.deleteAccount()).resolves.toBe('accepted');
    expect([app.daysToReturn(), app.daysToReturn(true)]).toEqual([30, 30]);

    await app.keepAccount();
    await app.keepAccount();
    expect(cancelled).toEqual(['Bearer second', 'Bearer mine']);
    expect([app.daysToReturn(), app.daysToReturn(true)]).toEqual([30, 0]);
  });

  test('comes back also when an earlier version has deleted it', async () => {
    const app = launchPlayer();
    await app.session.clearSessionToken();
    app.stored.set(RECORD, JSON.stringify({ ...pendingFrom(Date.now()), player: 'pgs:1' }));
    jest
      .requireActual<typeof import('@/platform/fakes/secureStore')>('@/platform/fakes/secureStore')
      .fakeSecureEntries.set('account.deletion.token', 'old');
    expect(app.daysToReturn(true)).toBe(30);
    app.gateway.answer(CANCEL, ({ headers }) => ({
      status: headers.authorization === 'Bearer old' ? 200 : 401,
    }));
    await expect(app.keepAccount()).resolves.toBe(true);
    expect(app.daysToReturn(true)).toBe(0);
  });

  test('goes on when its session has only expired', async () => {
    const app = launchPlayer();
    for (const path of [DELETE, INTROSPECT]) app.gateway.answer(path, 'no network');
    await expect(app.deleteAccount()).resolves.toBe('failed');
    app.gateway.answer(INTROSPECT, { status: 401 });
    app.gateway.answer(PLATFORM, { body: { token: 'next', identity: 'pgs:1' } });
    await expect(app.finishUnheardDeletion()).resolves.toBe(true);
    expect([app.now(), app.daysToReturn(true)]).toEqual([['pgs:1', 'next'], 0]);
  });
});

test('the device leaves the list of notifications first, and is back on it when the deletion fails', async () => {
  const { push, session, told, gateway } = fakePushLaunch({
    token: 'mine',
    stored: { 'nupa.push.enabled': '1' },
  });
  push.installPushWiring();
  await new Promise(setImmediate);
  gateway.answer(DELETE, { status: 500 });
  const { deleteAccount } = jest.requireActual<typeof import('./deletion')>('./deletion');
  await expect(deleteAccount()).resolves.toBe('failed');
  await new Promise(setImmediate);
  gateway.answer(DELETE, {});
  await expect(deleteAccount()).resolves.toBe('accepted');
  expect(session.readSessionToken()).toBe('');
  const [on, off] = ['POST mine push-token', 'DELETE mine'];
  expect(told()).toEqual([on, off, on, off]);
});

test('without a session the wish is only noted', async () => {
  const app = launch('');
  await expect(app.deleteAccount()).resolves.toBe('noted');
  expect(app.readDeletionPending()).toBeDefined();
  expect(app.gateway.requestsTo(DELETE)).toHaveLength(0);
});

test('the days of grace', () => {
  const pending = pendingFrom(new Date(2027, 1, 3, 12).getTime());
  const { requestedAtMs, purgeAtMs } = pending;
  const left = [requestedAtMs, purgeAtMs - 1, purgeAtMs, purgeAtMs + DAY_MS];
  expect(left.map((now) => remainingDays(pending, now))).toEqual([30, 1, 0, 0]);
  expect(left.map((now) => graceExpired(pending, now))).toEqual([false, false, true, true]);
  expect(graceDayIndex(pending, requestedAtMs + DAY_MS - 1)).toBe(0);
  expect(graceDayIndex(pending, requestedAtMs + 40 * DAY_MS)).toBe(30);
  expect(purgeDateLabel(pending)).toBe('2027-03-05');
  const broken = [
    null,
    'x',
    { requestedAtMs: 5, purgeAtMs: 5 },
    { ...pending, requestedAtMs: '5' },
  ];
  expect(broken.map(validatePending)).toEqual(broken.map(() => undefined));
  expect(validatePending(pending)).toEqual(pending);
});
