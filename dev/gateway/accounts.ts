import { randomBytes, randomUUID } from 'node:crypto';
import type { GatewayRequest } from './http.ts';

export type User = {
  /** Begins with the way in: "guest:", "pgs:", "phone:" … */
  id: string;
  /** Guests have none. */
  accountId?: string;
  displayName?: string;
  phone?: string;
  email?: string;
  /** When its deletion was asked for. It can be taken back until `DELETION_GRACE_MS` later. */
  deletedAt?: number;
  /** The session that asked for it. It has ended, and can do nothing but take the deletion back. */
  deletedWith?: string;
  prefs: Record<string, string>;
};

export type Session = { user: User; isNew: boolean; expiresAt: number };

export type Accounts = {
  users: Map<string, User>;
  sessions: Map<string, Session>;
  /** Who an outside proof (a device id, a platform's code, a phone number) belongs to: the user's kind, then the proof. */
  owners: Map<string, User>;
};

export type AccountWorld = { accounts: Accounts };

const DAY_MS = 24 * 60 * 60 * 1000;
export const SESSION_LIFETIME_MS = 7 * DAY_MS;
export const DELETION_GRACE_MS = 30 * DAY_MS;

export function createAccounts(): Accounts {
  return { users: new Map(), sessions: new Map(), owners: new Map() };
}

export function isGuest(user: User): boolean {
  return user.accountId === undefined;
}

type UserKind = 'guest' | 'pgs' | 'phone' | 'email' | 'wechat' | 'apple';

export const isGone = ({ deletedAt }: User): boolean =>
  deletedAt !== undefined && deletedAt + DELETION_GRACE_MS <= Date.now();

/** The user who holds this proof, made on first sight and after a deletion that is final. */
export function findOrAddUser(accounts: Accounts, kind: UserKind, proof: string) {
  const known = accounts.owners.get(`${kind}:${proof}`);
  if (known && !isGone(known)) return { user: known, isNew: false };
  const user: User = { id: `${kind}:${randomBytes(8).toString('hex')}`, prefs: {} };
  if (kind !== 'guest') user.accountId = randomUUID();
  accounts.users.set(user.id, user);
  accounts.owners.set(`${kind}:${proof}`, user);
  return { user, isNew: true };
}

/** Starts a session and gives its token. The prefix lets the request log recognise tokens anywhere. */
export function openSession(accounts: Accounts, user: User, isNew: boolean): string {
  const token = `vzs_${randomBytes(32).toString('base64url')}`;
  accounts.sessions.set(token, { user, isNew, expiresAt: Date.now() + SESSION_LIFETIME_MS });
  return token;
}

/** For sign-ins that somebody does by hand: they also bring back an account that is being deleted. */
export function signInUser(
  accounts: Accounts,
  kind: 'phone' | 'email' | 'wechat' | 'apple',
  proof: string,
) {
  const found = findOrAddUser(accounts, kind, proof);
  if (kind === 'phone' || kind === 'email') found.user[kind] = proof;
  found.user.deletedAt = undefined;
  return { ...found, token: openSession(accounts, found.user, found.isNew) };
}

export function closeSessionsOf(accounts: Accounts, user: User): void {
  for (const [token, session] of accounts.sessions) {
    if (session.user === user) accounts.sessions.delete(token);
  }
}

export function findSession(accounts: Accounts, token: string): Session | undefined {
  const session = accounts.sessions.get(token);
  if (session && session.expiresAt <= Date.now()) {
    accounts.sessions.delete(token);
    return undefined;
  }
  return session;
}

export function bearerToken(request: GatewayRequest): string {
  return /^Bearer ([\w.-]+)$/i.exec(request.headers.authorization ?? '')?.[1] ?? '';
}

export function sessionOf(world: AccountWorld, request: GatewayRequest): Session | undefined {
  return findSession(world.accounts, bearerToken(request));
}

export function userOf(world: AccountWorld, request: GatewayRequest): User | undefined {
  return sessionOf(world, request)?.user;
}
