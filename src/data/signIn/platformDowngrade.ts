import { clock } from '@/data/clock';
import { createSignal } from '@/data/signals/signal';

/** Remembers that a signed-in player was left with a lesser session, because the gateway did not take the proof. */
export type PlatformAuthDowngrade = { kind: string; atMs: number };

const changed = createSignal();

let downgrade: PlatformAuthDowngrade | undefined;

export const readPlatformAuthDowngrade = (): PlatformAuthDowngrade | undefined => downgrade;

export const subscribePlatformAuthDowngrade = changed.subscribe;

export function notePlatformAuthDowngrade(kind: string, atMs = clock.now()): void {
  downgrade = { kind, atMs };
  changed.emit();
}

export function clearPlatformAuthDowngrade(): void {
  if (!downgrade) return;
  downgrade = undefined;
  changed.emit();
}
