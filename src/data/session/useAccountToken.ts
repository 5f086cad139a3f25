import { useSyncExternalStore } from 'react';

import { hasAccount, readSessionToken, subscribeSession } from './sessionStore';

/** The session token of a signed-in user. Empty for guests, whose sessions open no account. */
const readAccountToken = (): string => (hasAccount() ? readSessionToken() : '');

export const useAccountToken = (): string =>
  useSyncExternalStore(subscribeSession, readAccountToken);
