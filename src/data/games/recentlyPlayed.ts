/*
 * Keeps the keys of played games in the store and rewrites the whole list each time one is noted.
 */
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

/** The games that were played last, newest first. */
export const RECENT_PLAYED_MAX = 5;

/**
 * Playing c after [a, b, c] gives [c, a, b]; a sixth key drops the oldest.
 */
export const pushRecentPlayed = (keys: readonly string[], key: string): string[] =>
  [key, ...keys.filter((other) => other !== key)].slice(0, RECENT_PLAYED_MAX);

/**
 * Anything but an array counts as empty.
 */
export function recentPlayedKeys(): string[] {
  const stored = kvGetJson(KV_KEYS.recentPlayed);
  return Array.isArray(stored) ? stored.filter((key) => typeof key === 'string') : [];
}

export const noteGamePlayed = (gameKey: string): void =>
  void kvSetJson(KV_KEYS.recentPlayed, pushRecentPlayed(recentPlayedKeys(), gameKey));
