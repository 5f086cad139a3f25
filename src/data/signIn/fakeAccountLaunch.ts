import { installFakeGateway } from '@/data/http/fakeGateway';
import { KV_KEYS, NS } from '@/data/storage/kv';

/** For tests: a fresh start of the app with this stored identity string and this session token in force. */
export function fakeAccountLaunch({ identity = '', token = '' } = {}) {
  jest.resetModules();
  const gateway = installFakeGateway();
  const { fakeEntries } = jest.requireActual<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  );
  const stored = fakeEntries(NS);
  if (identity) stored.set(KV_KEYS.guestIdentity, identity);
  const session = jest.requireActual<typeof import('@/data/session/sessionStore')>(
    '@/data/session/sessionStore',
  );
  if (token) void session.persistSessionToken(token);
  const guest = jest.requireActual<typeof import('./guestIdentity')>('./guestIdentity');

  /** What the app takes itself for: the identity string and the token. */
  const now = () => [guest.readIdentityString(), session.readSessionToken()];

  /** The same pair in every turn in which either has changed. */
  const history: ReturnType<typeof now>[] = [];
  session.subscribeSessionToken(() => history.push(now()));
  guest.subscribeGuestSessionFlag(() => history.push(now()));

  return { gateway, stored, session, guest, now, history };
}
