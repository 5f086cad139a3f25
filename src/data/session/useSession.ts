import { useSyncExternalStore } from 'react';

import { hasAccount, readSessionToken, subscribeSession } from './sessionStore';

/**
 * How screens read the record of who plays: `useSession(isSignedIn)`, `useSession(readGems)`. What `read` gives has
 * to be the same value as long as nothing has changed.
 */
export const useSession = <Value>(read: () => Value): Value =>
  useSyncExternalStore(subscribeSession, read);

/** Empty for guests, whose sessions open no account. */
export const readAccountToken = (): string => (hasAccount() ? readSessionToken() : '');
