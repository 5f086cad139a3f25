import { fakeAccountLaunch } from './fakeAccountLaunch';

const GUEST = '/dovex/auth/guest';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

function launch(stored?: Parameters<typeof fakeAccountLaunch>[0]) {
  const app = fakeAccountLaunch(stored);
  const load = jest.requireActual;
  const uninstalls = [
    load<typeof import('./silentSession')>('./silentSession').installArcadePlatformAuth(),
    load<typeof import('./sessionUpkeep')>('./sessionUpkeep').installSessionUpkeep(),
  ];
  const { signalNetworkRecovered } = load<typeof import('@/data/signals/networkRecovery')>(
    '@/data/signals/networkRecovery',
  );
  const start = async () => {
    await app.session.bootstrapSessionToken();
    load<typeof import('./platformSignInTrigger')>(
      './platformSignInTrigger',
    ).requestPlatformAuthAttempt('boot');
  };
  return {
    ...app,
    start,
    signalNetworkRecovered,
    stop: () => uninstalls.forEach((undo) => undo()),
  };
}

test('a new player whose first requests fail has a session within seconds', async () => {
  const app = launch();
  const answers = ['no network', { status: 503 }] as const;
  let asked = 0;
  app.gateway.answer(
    GUEST,
    () => answers[asked++] ?? { body: { token: 't', identity: 'guest:1' } },
  );
  await app.start();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(app.now()).toEqual(['guest:1', 't']);
  await jest.advanceTimersByTimeAsync(600_000);
  expect(asked).toBe(3);
  app.stop();
});

test('without a network the tries become rare, and its return makes the next one at once', async () => {
  const app = launch();
  app.gateway.answer(GUEST, 'no network');
  await app.start();
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(app.gateway.requestsTo(GUEST).length).toBeLessThan(25);
  app.gateway.answer(GUEST, { body: { token: 't', identity: 'guest:1' } });
  app.signalNetworkRecovered();
  await jest.advanceTimersByTimeAsync(0);
  expect(app.now()).toEqual(['guest:1', 't']);
  app.stop();
});

test('a guest whose session has ended gets another one', async () => {
  const app = launch({ identity: 'guest:1', token: 'old' });
  app.gateway.answer('/dovex/auth/introspect', { status: 401 });
  app.gateway.answer(GUEST, { body: { token: 'new', identity: 'guest:1' } });
  app.session.noteToldOfSession({ rejectedAtMs: 1 });
  await jest.advanceTimersByTimeAsync(0);
  expect(app.now()).toEqual(['guest:1', 'new']);
  app.stop();
});

test('a network that returns during a try, or is slow to return, is not missed', async () => {
  const app = launch();
  const asked = () => app.gateway.requestsTo(GUEST).length;
  let lose = () => {};
  app.gateway.answer(GUEST, 'no network');
  await app.start();
  await jest.advanceTimersByTimeAsync(3_600_000);
  app.gateway.answer(GUEST, () => new Promise((done) => (lose = () => done('no network'))));
  await jest.advanceTimersByTimeAsync(300_000);
  const before = asked();
  app.signalNetworkRecovered();
  app.gateway.answer(GUEST, 'no network');
  lose();
  await jest.advanceTimersByTimeAsync(0);
  expect(asked()).toBe(before + 1);
  app.gateway.answer(GUEST, { body: { token: 't', identity: 'guest:1' } });
  await jest.advanceTimersByTimeAsync(1000);
  expect(app.now()).toEqual(['guest:1', 't']);
  app.stop();
});

test('a network that seems to return every second does not bring a request every second', async () => {
  const app = launch();
  app.gateway.answer(GUEST, { status: 500 });
  await app.start();
  for (let second = 0; second < 600; second += 1) {
    app.signalNetworkRecovered();
    await jest.advanceTimersByTimeAsync(1000);
  }
  expect(app.gateway.requestsTo(GUEST).length).toBeLessThan(100);
  app.stop();
});

test('a slow start or an open sign-in does not put off the first tries', async () => {
  const app = launch();
  const { holdPlatformAuthAttempts } =
    jest.requireActual<typeof import('./platformSignInTrigger')>('./platformSignInTrigger');
  let asked = 0;
  app.gateway.answer(GUEST, () =>
    ++asked > 3 ? { body: { token: 't', identity: 'guest:1' } } : { status: 500 },
  );
  let install = () => {};
  const start = app.session.bootstrapSessionToken('', {
    install: () => new Promise<void>((done) => (install = done)),
    persist: async () => {},
    restore: async () => '',
    read: () => '',
  });
  app.session.noteToldOfSession({});
  await jest.advanceTimersByTimeAsync(30_000);
  const release = holdPlatformAuthAttempts();
  install();
  await start;
  await jest.advanceTimersByTimeAsync(30_000);
  expect(asked).toBe(0);
  release();
  await jest.advanceTimersByTimeAsync(10_000);
  expect(app.now()).toEqual(['guest:1', 't']);
  app.stop();
});
