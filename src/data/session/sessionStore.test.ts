import { KV_KEYS, NS } from '@/data/storage/kv';
import { MemoryPersistence } from './sessionPersistence';

const TOKEN = 'nupa.session';
const TOMBSTONE = 'nupa.session.tombstone.v1';
const MARK = 'nupa.session.secure-store-migration.v1';
const FAVOURITES = 'nupa.dovexMobile.favThreads.v1';

const warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
beforeEach(() => warn.mockClear());
afterEach(() => jest.useRealTimers());

type Entries = Record<string, string>;

/** A fresh start of the app on a phone that already holds these entries. */
function launch({ plain = {}, secure = {} }: { plain?: Entries; secure?: Entries } = {}) {
  jest.resetModules();
  const { fakeEntries } = jest.requireActual<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  );
  const { fakeSecureEntries, secureStore } = jest.requireActual<
    typeof import('@/platform/fakes/secureStore')
  >('@/platform/fakes/secureStore');
  if (!secureStore) throw new Error('the fake secure store is missing');
  const plainEntries = fakeEntries(NS);
  Object.entries(plain).forEach(([key, value]) => plainEntries.set(key, value));
  Object.entries(secure).forEach(([key, value]) => fakeSecureEntries.set(key, value));
  const store = jest.requireActual<typeof import('./sessionStore')>('./sessionStore');
  const { setSessionPersistence } =
    jest.requireActual<typeof import('./tokenStorage')>('./tokenStorage');
  const heard: (string | null)[] = [];
  store.subscribeSessionToken((token) => heard.push(token));
  return {
    store,
    setSessionPersistence,
    heard,
    secureStore,
    plainEntries,
    plain: () => Object.fromEntries(plainEntries),
    secure: () => Object.fromEntries(fakeSecureEntries),
  };
}

function launchWithoutSecureStore(plain: Entries = {}) {
  const app = launch({ plain });
  app.secureStore.isAvailableAsync = async () => false;
  return app;
}

test('the same token twice is announced once and written twice, in order', async () => {
  const { store, heard, setSessionPersistence } = launch();
  const storage = new MemoryPersistence();
  const write = jest.spyOn(storage, 'write').mockRejectedValueOnce(new Error('disk full'));
  const first = store.persistSessionToken('a');
  const second = store.persistSessionToken('a');
  const third = store.persistSessionToken('b');
  // Steps look the storage up when they run, and a failed one stops only its own caller.
  setSessionPersistence(storage);
  await expect(first).rejects.toThrow('disk full');
  await Promise.all([second, third]);
  expect(write.mock.calls).toEqual([['a'], ['a'], ['b']]);
  expect(heard).toEqual(['a', 'b']);
});

test('a listener may throw or subscribe others while it is called', async () => {
  const { store, heard } = launch();
  const late = jest.fn();
  store.subscribeSessionToken(() => {
    store.subscribeSessionToken(late);
    throw new Error('broken listener');
  });
  const last = jest.fn();
  const unsubscribe = store.subscribeSessionToken(last);
  await store.persistSessionToken('a');
  unsubscribe();
  await store.clearSessionToken();
  expect(heard).toEqual(['a', null]);
  expect(last.mock.calls).toEqual([['a']]);
  expect(late.mock.calls).toEqual([[null]]);
});

test('signing out while signed out still leaves its marks', async () => {
  const app = launch({ plain: { [FAVOURITES]: '[]' } });
  await app.store.clearSessionToken();
  expect(app.heard).toEqual([]);
  expect(app.plain()).toEqual({});
  expect(app.secure()).toEqual({ [TOMBSTONE]: '1', [MARK]: '1' });
});

describe('without a secure store', () => {
  test('the app goes on with the plain store and says so', async () => {
    const app = launchWithoutSecureStore({ [TOKEN]: 'a' });
    await expect(app.store.bootstrapSessionToken()).resolves.toBe('a');
    expect(warn.mock.calls).toEqual([
      [
        '[session] secure-persistence-fallback',
        { mode: 'kv-fallback', reason: 'SecureStoreUnavailable' },
      ],
    ]);
    await app.store.persistSessionToken('b');
    expect(app.plain()).toEqual({ [TOKEN]: 'b' });
  });

  test('a tombstone beats the token, an empty one does not', async () => {
    const signedOut = launchWithoutSecureStore({ [TOKEN]: 'a', [TOMBSTONE]: '1' });
    await expect(signedOut.store.restoreSessionToken()).resolves.toBe('');
    expect(signedOut.plain()).toEqual({ [TOMBSTONE]: '1' });
    const signedIn = launchWithoutSecureStore({ [TOKEN]: 'a', [TOMBSTONE]: '' });
    await expect(signedIn.store.restoreSessionToken()).resolves.toBe('a');
  });

  test('a sign-out that cannot write its tombstone still deletes the token, and fails', async () => {
    const app = launchWithoutSecureStore({ [TOKEN]: 'a' });
    await app.store.restoreSessionToken();
    app.plainEntries.set = () => {
      throw new Error('disk full');
    };
    const cleared = app.store.clearSessionToken();
    await expect(cleared).rejects.toThrow('disk full');
    expect(app.plain()).toEqual({});
  });

  test.each([
    ['signs out', 'the next healthy start', { [TOMBSTONE]: '1', [MARK]: '1' }, ''],
    ['signs in', 'the next healthy start', { [TOKEN]: 'b', [MARK]: '1' }, 'b'],
  ])('who %s then is so at %s', async (what, _when, secureAfter, tokenAfter) => {
    const fallback = launchWithoutSecureStore();
    await fallback.store.bootstrapSessionToken();
    if (what === 'signs out') await fallback.store.clearSessionToken();
    else await fallback.store.persistSessionToken('b');
    const healthy = launch({ plain: fallback.plain(), secure: { [TOKEN]: 'old', [MARK]: '1' } });
    await expect(healthy.store.bootstrapSessionToken()).resolves.toBe(tokenAfter);
    expect(healthy.plain()).toEqual({});
    expect(healthy.secure()).toEqual(secureAfter);
  });
});

describe('a session that nobody asked for, from a run without the secure store', () => {
  const IDENTITY = 'nupa.dovex.guestIdentity';
  const account = { [TOKEN]: 'account', [MARK]: '1' };

  test.each(['no store', 'a store that cannot be read'])(
    'never replaces a real one: %s',
    async (what) => {
      const fallback = launch({ secure: account });
      if (what === 'no store') fallback.secureStore.isAvailableAsync = async () => false;
      const getItem = fallback.secureStore.getItemAsync;
      fallback.secureStore.getItemAsync = (key) =>
        key === TOKEN ? Promise.reject(new Error('locked')) : getItem(key);
      await expect(fallback.store.bootstrapSessionToken()).resolves.toBe('');
      expect(warn).toHaveBeenCalledTimes(1);
      await fallback.store.enterSession({ token: 'guest', identity: 'guest:1' });
      expect(fallback.secure()).toEqual(account);

      const healthy = launch({ plain: fallback.plain(), secure: account });
      await expect(healthy.store.bootstrapSessionToken()).resolves.toBe('account');
      expect(healthy.store.hasAccount()).toBe(true);
      expect(healthy.secure()).toEqual(account);
      // It waits, also over a restart, until the gateway has had its say.
      expect(healthy.plain()).toMatchObject({ [TOKEN]: 'guest', [IDENTITY]: 'guest:1' });
      expect(healthy.store.readSpareSession()).toEqual({ token: 'guest', identity: 'guest:1' });
      healthy.store.dropSpareSession();
      // What stays names no session.
      expect(Object.keys(healthy.plain())).toEqual([KV_KEYS.namedUser]);
    },
  );

  test('stays where there is no real one, or it was signed out of meanwhile', async () => {
    const cases = [
      { secure: { [MARK]: '1' }, signsOut: false },
      { secure: account, signsOut: true },
    ];
    for (const { secure, signsOut } of cases) {
      const fallback = launchWithoutSecureStore({ [IDENTITY]: 'guest:1' });
      if (signsOut) await fallback.store.clearSessionToken();
      await fallback.store.persistSessionToken('guest');
      const healthy = launch({ plain: fallback.plain(), secure });
      await expect(healthy.store.bootstrapSessionToken()).resolves.toBe('guest');
      expect(healthy.plain()).toEqual({ [IDENTITY]: 'guest:1' });
    }
  });
});

describe('while the secure store is still probed', () => {
  test('nothing is written to plain storage, and a restore sees the real token', async () => {
    const app = launch({ secure: { [TOKEN]: 'a', [MARK]: '1' } });
    const restored = app.store.restoreSessionToken();
    const boot = app.store.bootstrapSessionToken();
    await expect(restored).resolves.toBe('a');
    await boot;
    expect(app.heard).toEqual(['a']);
    await app.store.persistSessionToken('b');
    expect(app.plain()).toEqual({});
  });

  test('a probe that hangs gives way to the plain store, for good', async () => {
    jest.useFakeTimers();
    const app = launch();
    let answer = (_available: boolean) => {};
    app.secureStore.isAvailableAsync = () => new Promise((resolve) => (answer = resolve));
    const written = app.store.persistSessionToken('a');
    await jest.advanceTimersByTimeAsync(60_000);
    await written;
    answer(true);
    await jest.advanceTimersByTimeAsync(60_000);
    await app.store.persistSessionToken('b');
    expect(app.plain()).toEqual({ [TOKEN]: 'b' });
  });
});

test.each([
  ['sign-out', ''],
  ['sign-in', 'new'],
])('a %s during a restore is not undone by it', async (_what, next) => {
  const { store, heard, setSessionPersistence } = launch();
  const storage = new MemoryPersistence();
  let finishRead = (_token: string) => {};
  const readStarted = new Promise<void>((started) => {
    storage.read = () => {
      started();
      return new Promise((resolve) => (finishRead = resolve));
    };
  });
  setSessionPersistence(storage);
  const restored = store.restoreSessionToken();
  await readStarted;
  const changed = next ? store.persistSessionToken(next) : store.clearSessionToken();
  finishRead('old');
  await expect(restored).resolves.toBe(next);
  await changed;
  expect(heard).toEqual(next ? [next] : []);
});

test('a restore that cannot read counts as signed out', async () => {
  const { store, heard, setSessionPersistence } = launch();
  const storage = new MemoryPersistence();
  setSessionPersistence(storage);
  await store.persistSessionToken('a');
  storage.read = () => Promise.reject(new Error('locked'));
  await expect(store.restoreSessionToken()).resolves.toBe('');
  expect(heard).toEqual(['a', null]);
});
