import { clock } from '@/data/clock';
import { isRecord } from '@/data/http/jsonFields';

import {
  currentSession,
  noteToldOfSession,
  readSessionToken,
  subscribeSession,
} from './sessionStore';

/** Whether the gateway turns the session away: from its first 401 until it answers again. */
export const isSessionRejected = (): boolean => sessionRejectedAtMs() !== 0;

/** 0 while the session is accepted. */
export const sessionRejectedAtMs = (): number => currentSession().rejectedAtMs;

export const subscribeSessionRejected = subscribeSession;

export function resetSessionRejected(): void {
  if (isSessionRejected()) noteToldOfSession({ rejectedAtMs: 0 });
}

/** For refusals that another status than 401 tells of. An answer to an earlier session counts for nothing. */
export function rejectSession(token = readSessionToken()): void {
  if (isSessionRejected() || token !== readSessionToken()) return;
  noteToldOfSession({ rejectedAtMs: clock.now() });
}

/** Takes the status of every answer to a request that was made with the token. */
export function noteDataPlaneStatus(status: number, token = readSessionToken()): void {
  if (status === 401) rejectSession(token);
  else if (status >= 200 && status <= 299 && token === readSessionToken()) resetSessionRejected();
}

export function noteDataPlaneFailure(error: unknown): void {
  if (isRecord(error) && typeof error.status === 'number') noteDataPlaneStatus(error.status);
}
