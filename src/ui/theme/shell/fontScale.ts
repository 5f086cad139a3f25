// Nothing calls this yet: a setting for the text size will.
import { useSyncExternalStore } from 'react';

import { KV_KEYS, kvDelete, kvGet, kvSet } from '@/data/storage/kv';

import { FONT_TIER_FACTORS, MAX_FONT_SCALE, MIN_FONT_SCALE } from './fontTiers';
import { notifyThemeChange, subscribeTheme } from './themeMode';

/** The app's own text size, which counts only while the system's is not followed. */
const LEGACY_UI_SCALES = new Map([
  ['small', 0.9],
  ['standard', 1],
  ['large', 1.15],
  ['xlarge', 1.3],
]);

/**
 * `scale` keeps the user's choice even while `followsSystem` makes it count for nothing.
 */
type FontSettings = { scale: number; followsSystem: boolean };

/**
 * Null until the first read; after that the setters change this same object.
 */
let settings: FontSettings | null = null;

function fontSettings(): FontSettings {
  if (settings) return settings;
  // Must come before the reads below, since it may write the two keys they look at.
  migrateLegacyUiScale();
  settings = { scale: readFontScale(), followsSystem: kvGet(KV_KEYS.fontFollowSystem) !== '0' };
  return settings;
}

function migrateLegacyUiScale(): void {
  const name = kvGet(KV_KEYS.uiScale);
  if (name === undefined) return;
  // An unknown name counts as 1, so it is dropped without setting a size.
  const legacy = LEGACY_UI_SCALES.get(name) ?? 1;
  const untouched =
    kvGet(KV_KEYS.fontScale) === undefined && kvGet(KV_KEYS.fontFollowSystem) === undefined;
  if (legacy !== 1 && untouched) {
    // Picks the closest step: 1.15 becomes 1.16 and 1.3 becomes 1.26. On a tie the earlier step
    // stays.
    const nearest = FONT_TIER_FACTORS.reduce((best, factor) =>
      Math.abs(factor - legacy) < Math.abs(best - legacy) ? factor : best,
    );
    kvSet(KV_KEYS.fontScale, String(nearest));
    kvSet(KV_KEYS.fontFollowSystem, '0');
  }
  // Removed even when nothing was carried over, so the old value is considered only once.
  kvDelete(KV_KEYS.uiScale);
}

function readFontScale(): number {
  const stored = Number(kvGet(KV_KEYS.fontScale));
  // A missing value becomes NaN, which fails both comparisons and gives 1. A stored 1.5 also gives
  // 1 and is not clamped.
  return stored >= MIN_FONT_SCALE && stored <= MAX_FONT_SCALE ? stored : 1;
}

export const currentFontScale = (): number => fontSettings().scale;
export const currentFollowSystemFont = (): boolean => fontSettings().followsSystem;
export const effectiveFontScale = (): number =>
  currentFollowSystemFont() ? 1 : currentFontScale();

export function setFontScale(scale: number): void {
  const next = Math.min(MAX_FONT_SCALE, Math.max(MIN_FONT_SCALE, scale));
  // Compares after clamping, so asking for 2 while at 1.4 neither writes nor notifies.
  if (next === currentFontScale()) return;
  fontSettings().scale = next;
  kvSet(KV_KEYS.fontScale, String(next));
  notifyThemeChange();
}

export function setFollowSystemFont(on: boolean): void {
  if (on === currentFollowSystemFont()) return;
  fontSettings().followsSystem = on;
  kvSet(KV_KEYS.fontFollowSystem, on ? '1' : '0');
  notifyThemeChange();
}

/**
 * The snapshot is a number, so a change that leaves the effective scale alone, such as a new size
 * while the system is followed, causes no render.
 */
export const useFontScale = (): number => useSyncExternalStore(subscribeTheme, effectiveFontScale);
export const useFontTier = (): number => useSyncExternalStore(subscribeTheme, currentFontScale);
export const useFollowSystemFont = (): boolean =>
  useSyncExternalStore(subscribeTheme, currentFollowSystemFont);
