import type { PlayGames } from '@/platform/playGames';

import { fakeAccountLaunch } from './fakeAccountLaunch';

const GUEST = '/dovex/auth/guest';
const PLATFORM = '/dovex/auth/platform';
const INTROSPECT = '/dovex/auth/introspect';

beforeEach(() => {
  jest.useFakeTimers({ now: 1_700_000_000_000 });
  jest.spyOn(console, 'info').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

type Launch = Parameters<typeof fakeAccountLaunch>[0] & { playGames?: PlayGames };

function launch({ playGames, ...stored }: Launch = {}) {
  const app = fakeAccountLaunch(stored);
  jest.requireActual<typeof import('@/platform/fakes/playGames')>(
    '@/platform/fakes/playGames',
  ).fakePlayGames.module = playGames ?? null;
  app.gateway.answer(GUEST, { body: { token: 'guest-token', identity: 'guest:1' } });
  app.gateway.answer(PLATFORM, { body: { token: 'pgs-token', identity: 'pgs:1' } });
  app.gateway.answer(INTROSPECT, () => ({
    body: { user_id: app.now()[0] ?? 'phone:1' },
  }));

  const trigger =
    jest.requireActual<typeof import('./platformSignInTrigger')>('./platformSignInTrigger');
  const events: unknown[] = [];
  jest
    .requireActual<typeof import('./silentSession')>('./silentSession')
    .installArcadePlatformAuth({
      report: (name, props: Record<string, unknown> = {}) =>
        events.push([name, props.outcome ?? props.verdict]),
    });
  const attempt = async (word: 'boot' | 'foreground' | 'surface') => {
    trigger.clearPlatformAuthDebounce();
    trigger.requestPlatformAuthAttempt(word);
    await trigger.platformAuthAttemptInFlight();
  };
  const asked = (path: string) => app.gateway.requestsTo(path).length;
  const downgrade = () =>
    jest
      .requireActual<typeof import('./platformDowngrade')>('./platformDowngrade')
      .readPlatformAuthDowngrade();
  return { ...app, attempt, asked, events, downgrade };
}

/** Signed in to Play Games when `code` is a text; signing in shows the platform's sheet. */
function playGames(code: string | null, signsIn = false) {
  let current = code;
  return {
    requestServerAuthCode: jest.fn(async () => current),
    getPlayerDisplayName: async () => ' Mira ',
    signIn: jest.fn(async () => {
      if (signsIn) current = 'late-code';
      return signsIn;
    }),
  };
}

test('a fresh install becomes a guest, who is kept at the next start', async () => {
  const first = launch();
  await first.attempt('boot');
  expect(first.now()).toEqual(['guest:1', 'guest-token']);
  expect(first.events).toEqual([['silent_session_mint', 'guest']]);

  const next = launch({ identity: 'guest:1', token: 'guest-token' });
  await next.attempt('boot');
  await next.attempt('foreground');
  expect([next.asked(GUEST), next.asked(INTROSPECT)]).toEqual([0, 2]);
  expect(next.now()).toEqual(['guest:1', 'guest-token']);
  expect(next.events).toEqual(Array(2).fill(['identity_backfill', 'identity']));
});

test('a signed-in player needs no guest', async () => {
  const app = launch({ playGames: playGames('code') });
  await app.attempt('boot');
  expect(app.now()).toEqual(['pgs:1', 'pgs-token']);
  expect(app.gateway.requestsTo(PLATFORM)).toMatchObject([
    { body: { platform: 'pgs', payload: { serverAuthCode: 'code' }, displayName: 'Mira' } },
  ]);
  expect(app.events).toEqual([]);
});

describe('the platform shows its own sign-in', () => {
  test('at the start only, and once, even when it is cancelled', async () => {
    const player = playGames(null);
    const app = launch({ playGames: player });
    await app.attempt('boot');
    expect(app.now()).toEqual(['guest:1', 'guest-token']);
    for (const word of ['boot', 'foreground', 'surface'] as const) await app.attempt(word);
    expect(player.signIn).toHaveBeenCalledTimes(1);

    const quiet = playGames(null);
    await launch({ playGames: quiet }).attempt('foreground');
    expect(quiet.signIn).not.toHaveBeenCalled();
  });

  test('to a guest, who takes along what is theirs', async () => {
    const app = launch({
      identity: 'guest:1',
      token: 'guest-token',
      playGames: playGames(null, true),
    });
    await app.attempt('boot');
    expect(app.now()).toEqual(['pgs:1', 'pgs-token']);
    expect(app.gateway.requestsTo(PLATFORM)).toMatchObject([
      { body: { deviceId: expect.any(String), guestToken: 'guest-token' } },
    ]);
  });

  test('not after an error, and again later where it was unavailable', async () => {
    const broken = playGames(null);
    broken.requestServerAuthCode.mockRejectedValue({ code: 'E' });
    await launch({ playGames: broken }).attempt('boot');
    expect(broken.signIn).not.toHaveBeenCalled();

    const { signIn, ...player } = playGames(null);
    const module: PlayGames = player;
    const app = launch({ playGames: module });
    await app.attempt('boot');
    module.signIn = signIn;
    await app.attempt('boot');
    expect(signIn).toHaveBeenCalledTimes(1);
  });
});

test('a refused exchange leaves the guest, and a note until one succeeds', async () => {
  const app = launch({ identity: 'guest:1', token: 'old', playGames: playGames('code') });
  const results: unknown[] = [];
  jest
    .requireActual<typeof import('./playGames')>('./playGames')
    .setPlatformAuthResultReporter(({ outcome, stage, detail }) =>
      results.push([outcome, stage, detail]),
    );
  app.gateway.answer(PLATFORM, () => {
    jest.advanceTimersByTime(40);
    return { status: 500 };
  });
  await app.attempt('foreground');
  app.gateway.answer(PLATFORM, { body: { token: '' } });
  await app.attempt('foreground');
  expect(app.now()).toEqual(['guest:1', 'old']);
  expect(app.downgrade()).toMatchObject({ kind: 'pgs' });

  app.gateway.answer(PLATFORM, { body: { token: 'pgs-token' } });
  await app.attempt('foreground');
  expect(app.now()).toEqual(['pgs:unknown', 'pgs-token']);
  expect(app.downgrade()).toBeUndefined();
  expect(results).toEqual([
    ['fail', 'exchange', 'http:500@40ms'],
    ['fail', 'exchange', 'bad-body@0ms'],
    ['success', undefined, undefined],
  ]);
});

test.each([PLATFORM, INTROSPECT, GUEST])(
  'who signs in while %s is asked stays signed in',
  async (path) => {
    const stored = path === GUEST ? {} : { identity: 'guest:1', token: 'old' };
    const app = launch({ ...stored, playGames: playGames(path === GUEST ? null : 'code') });
    app.gateway.answer(path, async () => {
      await app.session.enterSession({ token: 'account' });
      return { body: { token: 'late', identity: 'late:1', user_id: 'guest:1' } };
    });
    await app.attempt('boot');
    expect(app.now()).toEqual([undefined, 'account']);
    expect(app.downgrade()).toBeUndefined();
  },
);

test('an introspection without an answer is repeated at the next attempt', async () => {
  const app = launch({ token: 'account' });
  app.gateway.answer(INTROSPECT, { status: 500 });
  await app.attempt('boot');
  app.gateway.answer(INTROSPECT, { body: { user_id: 'phone:1' } });
  await app.attempt('foreground');
  await app.attempt('foreground');
  expect(app.asked(INTROSPECT)).toBe(2);
  expect(app.events.map(String)).toEqual([
    'identity_backfill,unreachable',
    'identity_backfill,identity',
  ]);
});

test('the gateway knows best whose session it is', async () => {
  const account = launch({ identity: 'guest:1', token: 't', playGames: playGames('code') });
  account.gateway.answer(INTROSPECT, { body: { user_id: 'phone:1' } });
  await account.attempt('boot');
  expect(account.now()).toEqual([undefined, 't']);

  const guest = launch({ token: 't', playGames: playGames('code') });
  guest.gateway.answer(INTROSPECT, { body: { user_id: 'guest:1' } });
  await guest.attempt('boot');
  expect(guest.now()).toEqual(['pgs:1', 'pgs-token']);
});

describe('a session that the gateway no longer accepts', () => {
  /** The gateway turns away the dead token, and says of any other that it is this user's. */
  function launchDead(stored: Launch, userId = 'guest:1') {
    const app = launch({ token: 'dead', ...stored });
    app.gateway.answer(INTROSPECT, ({ headers }) =>
      headers.authorization === 'Bearer dead' ? { status: 401 } : { body: { user_id: userId } },
    );
    return app;
  }

  test.each(['guest:1', 'pgs:1'])('is renewed for "%s", once that succeeds', async (identity) => {
    const app = launchDead({ identity });
    app.gateway.answer(GUEST, 'no network');
    await app.attempt('boot');
    expect(app.now()).toEqual([identity, 'dead']);
    app.gateway.answer(GUEST, { body: { token: 'fresh', identity: 'guest:1' } });
    await app.attempt('foreground');
    await app.attempt('foreground');
    expect(app.now()).toEqual(['guest:1', 'fresh']);
    expect(app.asked(GUEST)).toBe(2);
  });

  test('may have ended while the app ran', async () => {
    const app = launch({ identity: 'guest:1', token: 'old' });
    await app.attempt('boot');
    app.gateway.answer(INTROSPECT, { status: 401 });
    await app.attempt('foreground');
    expect(app.now()).toEqual(['guest:1', 'guest-token']);
  });

  test('is renewed before the guest becomes a player, who then takes along what is theirs', async () => {
    const app = launchDead({ identity: 'guest:1', playGames: playGames('code') });
    app.gateway.answer(GUEST, 'no network');
    await app.attempt('boot');
    expect([app.asked(PLATFORM), ...app.now()]).toEqual([0, 'guest:1', 'dead']);
    app.gateway.answer(GUEST, { body: { token: 'fresh', identity: 'guest:1' } });
    await app.attempt('foreground');
    expect(app.gateway.requestsTo(PLATFORM)).toMatchObject([{ body: { guestToken: 'fresh' } }]);
    expect(app.now()).toEqual(['pgs:1', 'pgs-token']);
  });

  test('does not make a guest of a player when the exchange fails', async () => {
    const app = launchDead({ identity: 'pgs:1', playGames: playGames('code') }, 'pgs:1');
    app.gateway.answer(PLATFORM, { status: 500 });
    await app.attempt('boot');
    expect([app.asked(GUEST), ...app.now()]).toEqual([0, 'pgs:1', 'dead']);
    app.gateway.answer(PLATFORM, { body: { token: 'pgs-token', identity: 'pgs:1' } });
    await app.attempt('foreground');
    expect(app.now()).toEqual(['pgs:1', 'pgs-token']);
  });

  test('gives way to the one from a start without the secure store', async () => {
    const app = launchDead({ token: '' });
    const { fakeSecureEntries } = jest.requireActual<typeof import('@/platform/fakes/secureStore')>(
      '@/platform/fakes/secureStore',
    );
    fakeSecureEntries.set('nupa.session', 'dead');
    fakeSecureEntries.set('nupa.session.secure-store-migration.v1', '1');
    app.stored.set('nupa.session', 'spare');
    app.stored.set('nupa.dovex.guestIdentity', 'guest:1');
    await app.session.bootstrapSessionToken();
    expect(app.now()).toEqual([undefined, 'dead']);
    await app.attempt('boot');
    expect(app.now()).toEqual(['guest:1', 'spare']);
    expect(fakeSecureEntries.get('nupa.session')).toBe('spare');
    expect(app.stored.has('nupa.session')).toBe(false);
  });

  test('stays for an account, whose owner has to sign in', async () => {
    const app = launch({ token: 'dead', playGames: playGames('code') });
    app.gateway.answer(INTROSPECT, { status: 401 });
    await app.attempt('boot');
    await app.attempt('foreground');
    expect(app.now()).toEqual([undefined, 'dead']);
    expect([app.asked(INTROSPECT), app.asked(PLATFORM), app.asked(GUEST)]).toEqual([1, 0, 0]);
  });
});

test('nobody takes a stored session for none while it is still being read', async () => {
  const app = launch();
  const { fakeSecureEntries } = jest.requireActual<typeof import('@/platform/fakes/secureStore')>(
    '@/platform/fakes/secureStore',
  );
  fakeSecureEntries.set('nupa.session', 'account');
  const restored = app.session.bootstrapSessionToken();
  await app.attempt('surface');
  await restored;
  await app.attempt('boot');
  expect(app.now()).toEqual([undefined, 'account']);
  expect(app.asked(GUEST)).toBe(0);
});
