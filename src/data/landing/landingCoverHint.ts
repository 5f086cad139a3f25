import { ageMs, clock } from '@/data/clock';

/** What the link or campaign that opened a game said about it, kept just long enough to greet the player. */
export const LANDING_COVER_HINT_MS = 20_000;

let mark: { gameKey: string; text: string; atMs: number } | null = null;

/** Replaces any earlier hint; without a text there is none. */
export function markLandingCoverHint(gameKey: string, hint?: string | null): void {
  mark = hint ? { gameKey, text: hint.toLowerCase(), atMs: clock.now() } : null;
}

export function peekLandingCoverHint(gameKey: string): string | null {
  if (mark?.gameKey !== gameKey) return null;
  if (ageMs(mark.atMs) > LANDING_COVER_HINT_MS) mark = null;
  return mark?.text ?? null;
}
