import { currentSession, hasSession, isSessionLive, readSessionToken } from './sessionStore';

/** What kind of session the device holds, as its identity string tells. */
export type IdentityTier = 'guest' | 'platform' | 'signed' | 'none';

export function classifyIdentityTier(identity: string | undefined, token: string): IdentityTier {
  if (identity?.startsWith('guest:')) return 'guest';
  if (identity?.startsWith('gc:') || identity?.startsWith('pgs:')) return 'platform';
  return token ? 'signed' : 'none';
}

export const readIdentityTier = (): IdentityTier =>
  classifyIdentityTier(currentSession().identity, readSessionToken());

export const signOutEntryVisible = (tier: IdentityTier): boolean => tier === 'signed';

export const isGuestSession = (): boolean => readIdentityTier() === 'guest';

/** The app got this session by itself: nobody has signed in. */
export const hasPreAccountIdentity = (): boolean => currentSession().identity !== undefined;

/** There is no session, or one that has ended and that the app can renew by itself. */
export const lacksSession = (): boolean =>
  !hasSession() || (hasPreAccountIdentity() && !isSessionLive());

/** The identity of a Game Center or Play Games session, such as "pgs:…". */
export const readPlatformIdentity = (): string | undefined =>
  readIdentityTier() === 'platform' ? currentSession().identity : undefined;
