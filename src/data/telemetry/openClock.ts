import { clock } from '@/data/clock';

import { attrSlot, attrSnapshot } from './perfTrace';

/** How long a surface takes to open: marked when it is asked for, taken when it has painted. */
export const STALE_OPEN_MS = 60_000;

const opens = new Map<string, { key: string; atMs: number }>();

/** From one moment to another, when both are known and the span is neither negative nor too long. */
export function spanMs(
  from: number | undefined,
  to: number | undefined,
  limitMs = STALE_OPEN_MS,
): number | undefined {
  const span = Number(to) - Number(from);
  return span >= 0 && span <= limitMs ? span : undefined;
}

export function markOpenStart(surface: string, { atMs = clock.now(), key = '' } = {}): void {
  if (!surface || !(atMs > 0 && atMs < Infinity)) return;
  opens.set(surface, { key, atMs });
  attrSnapshot(attrSlot(surface));
}

/** Removes the mark in any case; gives nothing when it was another key's. */
export function takeOpenMs(
  surface: string,
  { key = '', nowMs = clock.now() } = {},
): number | undefined {
  const open = opens.get(surface);
  opens.delete(surface);
  return open?.key === key ? spanMs(open.atMs, nowMs) : undefined;
}

export function hasOpenStart(surface: string, key?: string): boolean {
  const open = opens.get(surface);
  return open !== undefined && (key === undefined || open.key === key);
}

/** @uncalled */
export const clearOpenStart = (surface: string): void => void opens.delete(surface);
export const resetOpenClock = (): void => opens.clear();

export const shouldMarkScreenOpen = (previous: string | undefined, next: string | undefined) =>
  Boolean(next) && next !== previous;
