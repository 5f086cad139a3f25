import { clock } from '@/data/clock';
import { isRecord } from '@/data/http/jsonFields';
import { callListeners } from '@/data/signals/callListeners';

/** Whether the gateway turns the session away: from the first 401 of a data read until one succeeds. */
const listeners = new Set<() => void>();

let rejectedAtMs = 0;

export const isSessionRejected = (): boolean => rejectedAtMs !== 0;

/** 0 while the session is accepted. */
export const sessionRejectedAtMs = (): number => rejectedAtMs;

export function subscribeSessionRejected(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function setRejectedAt(atMs: number): void {
  rejectedAtMs = atMs;
  callListeners(new Set(listeners));
}

export function resetSessionRejected(): void {
  if (isSessionRejected()) setRejectedAt(0);
}

export function noteDataPlaneStatus(status: number): void {
  if (status === 401 && !isSessionRejected()) setRejectedAt(clock.now());
  else if (status >= 200 && status <= 299) resetSessionRejected();
}

export function noteDataPlaneFailure(error: unknown): void {
  if (isRecord(error) && typeof error.status === 'number') noteDataPlaneStatus(error.status);
}
