/*
 * Runs the identity module inside a faked app and checks what the newest pixel says about the
 * account after sign-ins, sign-outs and restarts. A test signs in with a token, which stands for
 * an entry in the accounts map, and lets the pending work settle. It then compares the pixel's
 * account fields, the stored keys and the number of link pixels with what that account should
 * give. Handing one launch to the next plays a restart.
 */
import { fakeLaunch } from './fakeLaunch';
import { sha256Hex16 } from '@/data/sha256';

beforeEach(() => void jest.useFakeTimers({ now: 1_700_000_000_000 }));
afterEach(() => void jest.useRealTimers());

const PHONE_A = { user_id: 'phone:+1555', account_user_id: 'acc-a' };
const PHONE_B = { user_id: 'phone:+1666', account_user_id: 'acc-b' };

/**
 * The names cross over: the pixel's user_id is the account's own id, while the session's user_id
 * leaves only as the hash in identity_key.
 */
const carried = ({ user_id, account_user_id }: typeof PHONE_A) => ({
  user_id: account_user_id,
  account_id_hash: sha256Hex16(account_user_id),
  identity_key: sha256Hex16(user_id),
  login_method: 'phone',
});
const NOBODY = {};

async function launch(before?: Parameters<typeof fakeLaunch>[0]) {
  const app = fakeLaunch(before);
  // Two tokens lead to the same person, so a changed token can be told from a changed user.
  // 'unreachable' has no entry until a test adds one.
  app.accounts.set('a', PHONE_A).set('a2', PHONE_A).set('b', PHONE_B);
  app.accounts.set('guest', { user_id: 'guest:1' });
  app.accounts.set('player', { user_id: 'pgs:1', account_user_id: 'acc-p' });
  app.identity.installPixelIdentity();
  // Advancing by 0 ms lets promises and due timers run while a retry that waits for later stays
  // pending. Tests settle once before the first sign-in, because token changes are ignored until
  // the stored session has been read.
  const settle = () => jest.advanceTimersByTimeAsync(0);
  return {
    ...app,
    settle,
    async signIn(token: string) {
      void app.session.persistSessionToken(token);
      await settle();
    },
    links: () => app.pixels.filter(({ subId }) => subId === 'identity_link').length,
    /** What a pixel that leaves now says about the account. */
    carries() {
      // Telemetry is installed and uninstalled again at once; the newest pixel is then read.
      app.telemetry.installTelemetry()();
      const fields = Object.entries(app.pixels.at(-1) ?? {});
      // Keeps the four account fields only. A field without a value is missing from the pixel, so
      // an unknown user gives an empty object.
      return Object.fromEntries(fields.filter(([name]) => Object.hasOwn(carried(PHONE_A), name)));
    },
    // The list of linked accounts is not among these keys, as it has to outlast a sign-out.
    storedKeys: () =>
      [...app.entries.keys()].filter((key) =>
        /^nupa\.pixel\.(account|identityKey|login|session)/.test(key),
      ),
  };
}

test('a sign-in reaches the pixels and is linked once; a sign-out leaves nothing', async () => {
  const { signIn, carries, links, session, storedKeys, identity, settle } = await launch();
  const methods: unknown[] = [];
  identity.subscribeLoginMethod((method) => methods.push(method));
  await settle();
  await signIn('a');
  expect(carries()).toEqual(carried(PHONE_A));
  expect(links()).toBe(1);
  expect(storedKeys()).not.toEqual([]);

  // Nothing settles before the next checks: the sign-out has to clear pixels and storage at once.
  void session.clearSessionToken();
  expect(carries()).toEqual(NOBODY);
  expect(storedKeys()).toEqual([]);
  // The first undefined comes from the restore that found no session, 'phone' from the stored
  // identity and the last one from the sign-out.
  expect(methods).toEqual([undefined, 'phone', undefined]);
  await signIn('a');
  expect(links()).toBe(1);
});

test('a second user replaces the first one, also a guest or a player', async () => {
  const { signIn, carries, links, accounts, storedKeys, settle } = await launch();
  await settle();
  await signIn('a');
  await signIn('b');
  expect(carries()).toEqual(carried(PHONE_B));
  expect(links()).toBe(2);
  await signIn('player');
  expect(carries()).toEqual({ user_id: 'acc-p', account_id_hash: sha256Hex16('acc-p') });

  await signIn('a');
  // This answer lacks the account id. Its identity key equals that of the user before, so the id
  // and its hash are taken over from there.
  accounts.set('a2', { user_id: PHONE_A.user_id });
  await signIn('a2');
  expect(carries()).toEqual(carried(PHONE_A));
  await signIn('guest');
  expect(carries()).toEqual(NOBODY);
  expect(storedKeys()).toEqual([]);

  // Some have no account id.
  accounts.set('c', { user_id: 'email:c' });
  // With a login method but no account hash the identity is still stored, and the next token
  // change has to clear that as well.
  await signIn('c');
  expect(carries()).toMatchObject({ login_method: 'email' });
  await signIn('unreachable');
  expect(carries()).toEqual(NOBODY);
});

test('the next launch has the identity at once and asks nobody', async () => {
  const first = await launch();
  await first.settle();
  await first.signIn('a');
  const next = await launch(first);
  // Holds before anything settles, since the installer hands the stored identity to the pixels
  // before it restores the session.
  expect(next.carries()).toEqual(carried(PHONE_A));
  await next.settle();
  expect(next.carries()).toEqual(carried(PHONE_A));
  expect(next.introspected).toEqual([]);

  // Entries of a version that did not store whose they are.
  next.entries.delete('nupa.pixel.sessionHash');
  const third = await launch(next);
  await third.settle();
  expect(third.introspected).toEqual([]);
});

test('while nobody can say who has signed in, pixels speak of nobody, also after a restart', async () => {
  const first = await launch();
  await first.settle();
  await first.signIn('a');
  // The new token alone drops the first user, without waiting for an answer.
  await first.signIn('unreachable');
  expect(first.carries()).toEqual(NOBODY);

  const next = await launch(first);
  expect(next.carries()).toEqual(NOBODY);
  await next.settle();
  next.accounts.set('unreachable', PHONE_B);
  // Long enough for the question to be asked again, now that the account exists.
  await jest.advanceTimersByTimeAsync(5000);
  expect(next.carries()).toEqual(carried(PHONE_B));
});

test('an answer for a token that is gone is dropped', async () => {
  const { session, settle, carries, storedKeys, introspected } = await launch();
  await settle();
  void session.persistSessionToken('a');
  // Follows in the same turn, while the answer for 'a' is still pending; the token is compared
  // again once it arrives.
  void session.clearSessionToken();
  await settle();
  expect(introspected).toEqual(['a']);
  expect(carries()).toEqual(NOBODY);
  expect(storedKeys()).toEqual([]);
});
