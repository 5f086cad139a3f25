import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvDelete, kvGet, kvSet } from '@/data/storage/kv';
import { storedToken } from './sessionPersistence';
import {
  clearStoredToken,
  installSecureSessionPersistence,
  readStoredToken,
  writeStoredToken,
} from './tokenStorage';
import { noteNamedUser } from './namedUser';
import { inheritPaid } from './inheritance';
import { noteSameUser, sessionName } from './sameUser';
import { emptyWallet, readStoredWallet, storeWallet, type Wallet } from './walletRecord';
import { dropWebViewSessionForLogout } from './webviewSessionCookie';

/**
 * The one record of who plays. Its fields change together, so that nobody ever sees a token beside someone
 * else's identity or gems: `enterSession` is the way in, `clearSessionToken` the way out. What is stored is a
 * copy for the next start: what can't be stored holds for this run all the same.
 */
export type Session = Readonly<{
  /** The gateway's proof of who is here; empty without a session. */
  token: string;
  /** "guest:…", "gc:…" or "pgs:…" for a session that the app got by itself. One signed in to has none. */
  identity?: string;
  /** The single sign-on that the user came by. */
  provider?: LoginProvider;
  /** Who the gateway has said the user is, in this run of the app; empty until then. */
  userId: string;
  /** Whether the account was made by this sign-in. */
  isNew?: boolean;
  /** Since when the gateway turns the token away; 0 while it accepts it. */
  rejectedAtMs: number;
  /** Which of the gateway's answers has kept the token from the gems; whatever else it opens says nothing of them. */
  gemsRefusedBy?: 'wallet' | 'verify';
  wallet: Wallet;
}>;

const LOGIN_PROVIDERS = ['apple', 'google', 'wechat'] as const;
export type LoginProvider = (typeof LOGIN_PROVIDERS)[number];

let session: Session | undefined;

/** The token comes later: `bootstrapSessionToken` reads it. */
const storedSession = (): Session => ({
  token: '',
  identity: kvGet(KV_KEYS.guestIdentity) || undefined,
  provider: LOGIN_PROVIDERS.find((provider) => provider === kvGet(KV_KEYS.loginProvider)),
  userId: '',
  rejectedAtMs: 0,
  wallet: emptyWallet(),
});

export const currentSession = (): Session => (session ??= storedSession());

// --- questions

/** Someone is known to the gateway, if only as a guest. */
export const hasSession = (): boolean => currentSession().token !== '';

/** The user is more than a guest: there is an account to show, to sign out of and to buy gems for. */
export const hasAccount = (): boolean =>
  hasSession() && !currentSession().identity?.startsWith('guest:');

/** As far as the gateway has said, it accepts the session. */
export const isSessionLive = (): boolean => hasSession() && currentSession().rejectedAtMs === 0;

/** There is an account, and no new sign-in is needed to use it. */
export const isSignedIn = (): boolean => hasAccount() && isSessionLive();

export const readSessionToken = (): string => currentSession().token;
export const readLoginProvider = (): LoginProvider | undefined => currentSession().provider;

// --- the feed

const changed = createSignal();
const tokenChanged = createSignal<[token: string | null]>();

/** Tells of every change. */
export const subscribeSession = changed.subscribe;

/** Tells only of another token, or of null when it is gone. */
export const subscribeSessionToken = tokenChanged.subscribe;

function put(next: Session): Session {
  const before = currentSession();
  session = next;
  const isNamed = next.token && next.userId;
  if (isNamed && (next.token !== before.token || next.userId !== before.userId)) {
    noteNamedUser(next.token, next.userId);
    if (!next.userId.startsWith('guest:')) noteSameUser(sessionName(next.token), next.userId);
  }
  if (next.token !== before.token) tokenChanged.emit(next.token || null);
  changed.emit();
  return next;
}

// --- changes

/**
 * A guest's or player's session from a run in which the secure store failed, beside the one from before.
 * It waits in plain storage until the gateway has said whether it still accepts the older one.
 */
let spare: Pick<Session, 'token' | 'identity'> | undefined;

// Counts changes of the token, so that a restore can tell that it was overtaken.
let tokenChanges = 0;

function storeText(key: string, text: string | undefined): void {
  if (text) kvSet(key, text);
  else kvDelete(key);
}

function storeMarks({ identity, provider }: Session): void {
  storeText(KV_KEYS.guestIdentity, identity);
  storeText(KV_KEYS.loginProvider, provider);
}

function changeHere(fields: Partial<Session>): Session {
  if (fields.token !== undefined) {
    tokenChanges += 1;
    spare = undefined;
  }
  return put({ ...currentSession(), ...fields });
}

/** Changes these fields here and in storage; the token's own storage is the caller's part. */
function change(fields: Partial<Session>): void {
  storeMarks({ ...currentSession(), ...fields });
  changeHere(fields);
}

/** What the gateway has told of the session in force. */
export function noteToldOfSession(
  told: Partial<Pick<Session, 'wallet' | 'rejectedAtMs' | 'gemsRefusedBy'>>,
): void {
  if (told.wallet) storeWallet(told.wallet);
  put({ ...currentSession(), ...told });
}

/** Nobody's yet. The lane stays: whoever plays there goes on playing. */
function walletOfNext(): Pick<Session, 'wallet' | 'rejectedAtMs' | 'gemsRefusedBy'> {
  const wallet = emptyWallet(currentSession().wallet.lane);
  storeWallet(wallet);
  return { wallet, rejectedAtMs: 0, gemsRefusedBy: undefined };
}

/** Starts a session; what is not given is empty. */
export async function enterSession(next: { token: string } & Partial<Session>): Promise<void> {
  // The gateway names those whom it lets in without a sign-in as it names their user.
  const { identity = '', userId = identity.endsWith(':unknown') ? '' : identity } = next;
  const entered = {
    identity: undefined,
    provider: undefined,
    isNew: undefined,
    ...next,
    userId,
  };
  inheritPaid(currentSession(), entered);
  // An account that is marked as a guest is found out; a guest without the mark would sign in and leave the gems
  // behind. So the mark is stored before the token and removed after it.
  if (next.identity) storeText(KV_KEYS.guestIdentity, next.identity);
  changeHere({ ...walletOfNext(), ...entered });
  await writeStoredToken(next.token).then(
    () => storeMarks(currentSession()),
    () => undefined,
  );
}

/** Another token for the same user. */
export function persistSessionToken(token: string): Promise<void> {
  change({ token, rejectedAtMs: 0, gemsRefusedBy: undefined });
  return writeStoredToken(token);
}

/** Ends the session. The identity string stays, for the next silent sign-in. */
export function clearSessionToken(): Promise<void> {
  change({ token: '', provider: undefined, userId: '', isNew: undefined, ...walletOfNext() });
  kvDelete(KV_KEYS.favThreads);
  void dropWebViewSessionForLogout();
  return clearStoredToken();
}

/** Sets right what kind of session this is; an account signed in to has no identity string. */
export const correctIdentity = (identity?: string): void => change({ identity });

export function recordSessionIdentity(userId: string, isNew?: boolean): void {
  put({ ...currentSession(), userId, isNew });
}
export const currentSessionIdentity = (): Pick<Session, 'userId' | 'isNew'> => {
  const { userId, isNew } = currentSession();
  return { userId, isNew };
};

// --- start

export const readSpareSession = () => spare;

export function dropSpareSession(): void {
  if (!spare) return;
  spare = undefined;
  kvDelete(KV_KEYS.session);
  storeMarks(currentSession());
}

/** Adopts the stored token, unless a sign-in or sign-out came after the call: that one is newer. */
export async function restoreSessionToken(): Promise<string> {
  const changesAtCall = tokenChanges;
  const token = await readStoredToken();
  if (tokenChanges === changesAtCall) {
    const plainToken = storedToken(kvGet(KV_KEYS.session));
    const { identity } = storedSession();
    const hasSpare = token && plainToken && plainToken !== token;
    spare = hasSpare ? { token: plainToken, identity } : undefined;
    put({
      ...currentSession(),
      token,
      identity: hasSpare ? undefined : identity,
      wallet: token && !hasSpare ? readStoredWallet() : emptyWallet(),
    });
  }
  return readSessionToken();
}

type BootSteps = {
  install(): Promise<unknown>;
  persist(token: string): Promise<void>;
  restore(): Promise<string>;
  read(): string;
};

const bootSteps: BootSteps = {
  install: installSecureSessionPersistence,
  persist: persistSessionToken,
  restore: restoreSessionToken,
  read: readSessionToken,
};

let bootstrapping = false;

/** True while start-up still looks for a stored session. */
export const isBootstrappingSession = (): boolean => bootstrapping;

/** Gives the token in force after start-up. */
export async function bootstrapSessionToken(given = '', steps = bootSteps): Promise<string> {
  bootstrapping = true;
  try {
    await steps.install();
    if (given) await steps.persist(given);
    return (await steps.restore()) || steps.read();
  } finally {
    bootstrapping = false;
  }
}
