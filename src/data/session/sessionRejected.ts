import { clock } from '@/data/clock';
import { isRecord } from '@/data/http/jsonFields';
import { createSignal } from '@/data/signals/signal';

/** Whether the gateway turns the session away: from the first 401 of a data read until one succeeds. */
const changed = createSignal();

let rejectedAtMs = 0;

export const isSessionRejected = (): boolean => rejectedAtMs !== 0;

/** 0 while the session is accepted. */
export const sessionRejectedAtMs = (): number => rejectedAtMs;

export const subscribeSessionRejected = changed.subscribe;

function setRejectedAt(atMs: number): void {
  rejectedAtMs = atMs;
  changed.emit();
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
