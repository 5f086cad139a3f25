import { installFakeGateway } from '@/data/http/fakeGateway';
import { KV_KEYS, NS } from '@/data/storage/kv';

type Stored = { identity?: string; token?: string; provider?: string };

/** For tests: a fresh start of the app with this identity string, provider and session token in force. */
export function fakeAccountLaunch({ identity = '', token = '', provider = '' }: Stored = {}) {
  jest.resetModules();
  const gateway = installFakeGateway();
  const { fakeEntries } = jest.requireActual<typeof import('@/platform/fakes/keyValueStore')>(
    '@/platform/fakes/keyValueStore',
  );
  const stored = fakeEntries(NS);
  if (identity) stored.set(KV_KEYS.guestIdentity, identity);
  if (provider) stored.set(KV_KEYS.loginProvider, provider);
  const session = jest.requireActual<typeof import('@/data/session/sessionStore')>(
    '@/data/session/sessionStore',
  );
  if (token) void session.persistSessionToken(token);
  const guest = {
    ...jest.requireActual<typeof import('./guestSignIn')>('./guestSignIn'),
    ...jest.requireActual<typeof import('@/data/session/sessionKind')>(
      '@/data/session/sessionKind',
    ),
  };

  /** What the app takes itself for: the identity string and the token. */
  const now = () => [session.currentSession().identity, session.readSessionToken()];

  /** The same pair after every change. */
  const history: ReturnType<typeof now>[] = [];
  session.subscribeSession(() => history.push(now()));

  return { gateway, stored, session, guest, now, history };
}
