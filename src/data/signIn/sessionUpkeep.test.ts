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
