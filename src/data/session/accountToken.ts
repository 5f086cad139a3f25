import { useSyncExternalStore } from 'react';

import { readSessionToken, subscribeSessionToken } from './sessionStore';

import { isSignedOutOrGuestSession, subscribeGuestSessionFlag } from '@/data/signIn/guestIdentity';

/** The session token of a signed-in user. Empty for guests, whose sessions open no account. */
const readAccountToken = (): string => (isSignedOutOrGuestSession() ? '' : readSessionToken());

function subscribeAccountToken(listener: () => void): () => void {
  const undos = [subscribeSessionToken(listener), subscribeGuestSessionFlag(listener)];
  return () => undos.forEach((undo) => undo());
}

export const useAccountToken = (): string =>
  useSyncExternalStore(subscribeAccountToken, readAccountToken);
