const DEBOUNCE_MS = 300_000;

type Trigger = typeof import('./platformSignInTrigger');

/** A start of the app whose attempts run until `finish` is called. */
function launch(interactive = false) {
  jest.resetModules();
  const trigger = jest.requireActual<Trigger>('./platformSignInTrigger');
  const session = jest.requireActual<typeof import('@/data/session/sessionStore')>(
    '@/data/session/sessionStore',
  );
  void session.enterSession({ token: 'mine' });
  const ran: string[] = [];
  let finishAttempt = () => {};
  const execute = (word: string) => {
    ran.push(word);
    return new Promise<void>((_resolve, reject) => (finishAttempt = () => reject(new Error('no'))));
  };
  const finish = async () => {
    const attempt = trigger.platformAuthAttemptInFlight();
    finishAttempt();
    await attempt;
  };
  const ask = trigger.requestPlatformAuthAttempt;
  const install = () =>
    trigger.installPlatformAuthTrigger(execute, { interactivePromptAvailable: () => interactive });
  return { ...trigger, session, ran, finish, ask, install };
}

test('attempts are spaced by their starts, only "boot" is exempt', async () => {
  const { ask, install, finish, ran, clearPlatformAuthDebounce } = launch();
  expect(ask('boot', 0)).toBe(false);
  install();
  expect(ask('foreground', 1000)).toBe(true);
  expect(ask('surface', 1000 + DEBOUNCE_MS)).toBe(false);
  await finish();
  expect(ask('foreground', 1000 + DEBOUNCE_MS - 1)).toBe(false);
  expect(ask('game-entry', 1000 + DEBOUNCE_MS - 1)).toBe(false);
  expect(ask('foreground', 1000 + DEBOUNCE_MS)).toBe(true);
  await finish();
  expect(ask('boot', 2000 + DEBOUNCE_MS)).toBe(true);
  await finish();
  clearPlatformAuthDebounce();
  expect(ask('surface', 2000 + DEBOUNCE_MS)).toBe(true);
  await finish();
  // The clock has been set back.
  expect(ask('surface', 1000)).toBe(true);
  expect(ran).toEqual(['foreground', 'foreground', 'boot', 'surface', 'surface']);
});

test('nothing spaces them while there is no session that the gateway accepts', async () => {
  const { ask, install, finish, session } = launch();
  install();
  ask('boot', 0);
  await finish();
  expect(ask('surface', 1)).toBe(false);
  session.noteToldOfSession({ rejectedAtMs: 1 });
  // Its owner has to sign in again.
  expect(ask('surface', 1)).toBe(false);
  session.correctIdentity('guest:1');
  expect(ask('surface', 1)).toBe(true);
  await finish();
  void session.clearSessionToken();
  expect(ask('surface', 2)).toBe(true);
});

test('one interactive request waits behind a running attempt, unless a hold comes', async () => {
  const { ask, install, finish, ran, holdPlatformAuthAttempts } = launch(true);
  install();
  ask('boot');
  expect([ask('game-entry'), ask('game-entry'), ask('surface')]).toEqual([true, false, false]);
  await finish();
  expect(ran).toEqual(['boot', 'game-entry']);
  expect(ask('game-entry')).toBe(true);
  const release = holdPlatformAuthAttempts();
  await finish();
  release();
  expect(ran).toHaveLength(2);
});

test('each hold is released once', () => {
  const { ask, install, holdPlatformAuthAttempts } = launch();
  install();
  const [first, second] = [holdPlatformAuthAttempts(), holdPlatformAuthAttempts()];
  first();
  first();
  expect(ask('boot')).toBe(false);
  second();
  expect(ask('boot')).toBe(true);
});

test('an executor that has been replaced can no longer be removed', () => {
  const { ask, install } = launch();
  const removeFirst = install();
  const removeSecond = install();
  removeFirst();
  expect(ask('boot')).toBe(true);
  removeSecond();
  expect(ask('boot')).toBe(false);
});
