/*
 * Starts two retried jobs, one revoking ended sessions and one settling deletions with a lost
 * answer, and starts them again on session changes. The returned function drops the subscriptions
 * first, then stops both jobs.
 */
import { subscribeSession, subscribeSessionToken } from '@/data/session/sessionStore';
import { keepTrying } from '@/data/signals/keepTrying';

import { finishUnheardDeletion, forgetDeletionOnReturn } from './deletion';
import { revokeAllEnded } from './signOut';

/** Sees every sign-out and every deletion through, whatever has interrupted it. */
export function installAccountUpkeep(): () => void {
  const revoking = keepTrying(revokeAllEnded);
  const deleting = keepTrying(finishUnheardDeletion);
  revoking.start();
  deleting.start();
  const undos = [
    subscribeSessionToken(forgetDeletionOnReturn),
    subscribeSessionToken(revoking.start),
    subscribeSession(deleting.start),
    revoking.stop,
    deleting.stop,
  ];
  return () => undos.forEach((undo) => undo());
}
