import { clock } from '@/data/clock';
import { callListeners } from '@/data/signals/callListeners';

/** Remembers that a signed-in player was left with a lesser session, because the gateway did not take the proof. */
export type PlatformAuthDowngrade = { kind: string; atMs: number };

const listeners = new Set<() => void>();

let downgrade: PlatformAuthDowngrade | undefined;

export const readPlatformAuthDowngrade = (): PlatformAuthDowngrade | undefined => downgrade;

export function subscribePlatformAuthDowngrade(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

export function notePlatformAuthDowngrade(kind: string, atMs = clock.now()): void {
  downgrade = { kind, atMs };
  callListeners(new Set(listeners));
}

export function clearPlatformAuthDowngrade(): void {
  if (!downgrade) return;
  downgrade = undefined;
  callListeners(new Set(listeners));
}
