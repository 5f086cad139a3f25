/*
 * Runs SecureStorePersistence on two in-memory maps, one for the plain keys and one for the secure
 * store, and compares both maps in full after each operation. That shows which token wins and also
 * that no older copy is left to come back later. The installer is then tested with mocked hooks,
 * for its single probe and for the reason it reports when it falls back.
 */
import type { SecureKeyStore } from '@/platform/secureStore';
import {
  createSecureSessionPersistenceInstaller,
  SecureStorePersistence,
  SESSION_SECURE_MIGRATION_KEY as MARK,
} from './securePersistence';
import { SESSION_KEY as TOKEN, SESSION_TOMBSTONE_KEY as TOMBSTONE } from './sessionPersistence';

type Entries = Record<string, string>;

function createStorage(plain: Entries, secure: Entries) {
  const legacy = new Map(Object.entries(plain));
  const entries = new Map(Object.entries(secure));
  // There is no isAvailableAsync here: the probe then gets undefined, and only an explicit false
  // counts as unavailable.
  const store: SecureKeyStore = {
    getItemAsync: async (key) => entries.get(key) ?? null,
    setItemAsync: async (key, value) => void entries.set(key, value),
    deleteItemAsync: async (key) => void entries.delete(key),
  };
  const persistence = new SecureStorePersistence(store, {
    get: (key) => legacy.get(key),
    delete: (key) => void legacy.delete(key),
  });
  // Plain entries first, secure ones second; each call takes a fresh copy.
  const state = () => [Object.fromEntries(legacy), Object.fromEntries(entries)];
  return { store, persistence, state };
}

/**
 * The mark belongs to both end states, because write and clear each finish the migration.
 */
const signedOut = { [TOMBSTONE]: '1', [MARK]: '1' };
const holding = (token: string) => ({ [TOKEN]: token, [MARK]: '1' });

// The columns are the plain entries, the secure entries, the token that read returns and the
// secure entries afterwards. Whether the mark is set decides who wins: without it the secure token
// beats the plain one, with it the plain one counts as newer. For example, plain 'a' against
// secure 's' gives 's' before the move and 'a' after it. No row has a guest identity, so the rule
// that keeps a plain session as a spare stays out of play.
test.each<[string, Entries, Entries, string | null, Entries]>([
  ['a plain token moves', { [TOKEN]: 'a' }, {}, 'a', holding('a')],
  ['a plain sign-out wins', { [TOKEN]: 'a', [TOMBSTONE]: '1' }, {}, null, signedOut],
  ['a plain sign-out wins over both', { [TOMBSTONE]: '1' }, { [TOKEN]: 's' }, null, signedOut],
  ['a secure sign-out wins', { [TOKEN]: 'a' }, { [TOMBSTONE]: '1' }, null, signedOut],
  ['the secure token wins before the move', { [TOKEN]: 'a' }, { [TOKEN]: 's' }, 's', holding('s')],
  ['the plain token wins after it', { [TOKEN]: 'a' }, holding('s'), 'a', holding('a')],
  ['also over a sign-out', { [TOKEN]: 'a' }, signedOut, 'a', holding('a')],
  ['a plain sign-out counts after it', { [TOMBSTONE]: '1' }, holding('s'), null, signedOut],
  ['a damaged secure token is none', { [TOKEN]: 'a' }, { [TOKEN]: 's\n' }, 'a', holding('a')],
  [
    'an interrupted write is no session',
    {},
    { ...holding('s'), [TOMBSTONE]: '1' },
    null,
    signedOut,
  ],
])('first read: %s', async (_name, plain, secure, token, secureAfter) => {
  const { persistence, state } = createStorage(plain, secure);
  expect((await persistence.read()) ?? null).toBe(token);
  // The plain side ends up empty in every row, whichever token won.
  expect(state()).toEqual([{}, secureAfter]);
});

test('a write or clear before any read leaves no older plain session behind', async () => {
  // Both states matter, since finishing the migration returns early once the mark is set; the
  // plain keys must be gone before that point.
  const marks: Entries[] = [{}, { [MARK]: '1' }];
  for (const mark of marks) {
    // The secure tombstone must go too, or the next read would take the new token for an
    // interrupted write.
    const written = createStorage({ [TOKEN]: 'old' }, { ...mark, [TOMBSTONE]: '1' });
    await written.persistence.write('new');
    expect(written.state()).toEqual([{}, holding('new')]);
    const cleared = createStorage({ [TOKEN]: 'old' }, { ...mark, [TOKEN]: 's' });
    await cleared.persistence.clear();
    expect(cleared.state()).toEqual([{}, signedOut]);
  }
});

test('a clear without its tombstone deletes every token, then fails', async () => {
  const { store, persistence, state } = createStorage({ [TOKEN]: 'a' }, { [TOKEN]: 's' });
  // The persistence holds this same store object, so the replaced method takes effect. The
  // tombstone step fails first, the two deletions still run, and the error is thrown before any
  // mark is written.
  store.setItemAsync = () => Promise.reject(new Error('keystore locked'));
  await expect(persistence.clear()).rejects.toThrow('keystore locked');
  expect(state()).toEqual([{}, {}]);
});

describe('the installer', () => {
  function createInstaller(store: SecureKeyStore | null, platform = 'android') {
    const installPersistence = jest.fn();
    const reportFallback = jest.fn();
    const loadStore = jest.fn(() => store);
    const install = createSecureSessionPersistenceInstaller({
      platform,
      loadStore,
      installPersistence,
      reportFallback,
    });
    return { install, installPersistence, reportFallback, loadStore };
  }

  test('probes once for all callers and leaves nothing behind', async () => {
    const { store, state } = createStorage({}, {});
    const { install, installPersistence, loadStore } = createInstaller(store);
    // Two calls overlap and a third comes after the result is settled, so both a pending and a
    // finished probe must be shared.
    const results = [...(await Promise.all([install(), install()])), await install()];
    expect(new Set(results)).toEqual(new Set(['secure-store']));
    expect(loadStore).toHaveBeenCalledTimes(1);
    expect(installPersistence).toHaveBeenCalledTimes(1);
    // The probe writes a key of its own and must delete it again; installing alone does not
    // migrate anything.
    expect(state()).toEqual([{}, {}]);
  });

  test('installs nothing in a browser, and does not look for a store', async () => {
    // The store is null on purpose: if the platform were not checked first, this would end as a
    // reported fallback.
    const { install, installPersistence, loadStore, reportFallback } = createInstaller(null, 'web');
    await expect(install()).resolves.toBe('web-localstorage');
    for (const call of [installPersistence, loadStore, reportFallback]) {
      expect(call).not.toHaveBeenCalled();
    }
  });

  // The stores below are copies with one method replaced. The copied methods still work because
  // they close over the map and do not use this.
  const { store: working } = createStorage({}, {});
  test.each<[string, SecureKeyStore | null]>([
    ['SecureStoreUnavailable', null],
    ['SecureStoreMismatch', { ...working, getItemAsync: async () => 'other' }],
    ['TypeError', { ...working, setItemAsync: () => Promise.reject(new TypeError('no')) }],
    ['unknown', { ...working, setItemAsync: () => Promise.reject('no') }],
  ])('falls back with the reason %s', async (reason, store) => {
    // The reason is the error's name, and a rejection that is no Error, such as the string 'no',
    // is reported as unknown.
    const { install, installPersistence, reportFallback } = createInstaller(store);
    await expect(install()).resolves.toBe('kv-fallback');
    expect(reportFallback.mock.calls).toEqual([[{ mode: 'kv-fallback', reason }]]);
    expect(installPersistence).not.toHaveBeenCalled();
  });
});
