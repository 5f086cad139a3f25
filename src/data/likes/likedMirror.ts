import { useSyncExternalStore } from 'react';

import { clock } from '@/data/clock';
import { isRecord } from '@/data/http/jsonFields';
import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvGetJson, kvSetJson } from '@/data/storage/kv';

/**
 * What this device likes, as the gateway last told: the slug of each game with the time of its like.
 * Every change makes a new mirror.
 */
export type LikedMirror = ReadonlyMap<string, number>;

function readStored(): LikedMirror {
  const stored = kvGetJson(KV_KEYS.likedGames);
  const entries = isRecord(stored) ? Object.entries(stored) : [];
  return new Map(entries.filter((entry): entry is [string, number] => Number.isFinite(entry[1])));
}

let held: LikedMirror | undefined;
const likedChange = createSignal();
export const subscribeLiked = likedChange.subscribe;

export const likedMirror = (): LikedMirror => (held ??= readStored());
export const isLikedLocally = (slug: string): boolean => likedMirror().has(slug);

/** A game that is liked already keeps the time of its first like. */
export function writeLikedMirror(slug: string, liked: boolean): void {
  if (isLikedLocally(slug) === liked) return;
  const next = new Map(likedMirror());
  if (liked) next.set(slug, clock.now());
  else next.delete(slug);
  held = next;
  kvSetJson(KV_KEYS.likedGames, Object.fromEntries(next));
  likedChange.emit();
}

export const useLikedMirror = (): LikedMirror => useSyncExternalStore(subscribeLiked, likedMirror);
