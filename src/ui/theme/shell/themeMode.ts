/*
 * Keeps the chosen mode in memory, loaded from the store at start, and resolves it to light or
 * dark when asked. Changes of mode, of text size and of the system's scheme go out through one
 * signal, and the hooks then compare their own snapshots.
 */
import { useSyncExternalStore } from 'react';
import { Appearance } from 'react-native';

import { brandFeatures } from '@/data/build/brands';
import { createSignal } from '@/data/signals/signal';
import { KV_KEYS, kvGet, kvSet } from '@/data/storage/kv';

/** The chosen look, and the change feed that it shares with the font scale. */
export type ThemeMode = 'light' | 'dark' | 'auto';
export type ResolvedScheme = 'light' | 'dark';

const themeChange = createSignal();
export const notifyThemeChange = themeChange.emit;
let followsAppearance = false;
let mode = readThemeMode();

function readThemeMode(): ThemeMode {
  const stored = kvGet(KV_KEYS.themeMode);
  if (stored === 'light' || stored === 'dark' || stored === 'auto') return stored;
  return brandFeatures.themeDefaultFollowsSystem ? 'auto' : 'dark';
}

export function subscribeTheme(listener: () => void): () => void {
  // The first subscriber installs the one system listener, which then stays for good.
  if (!followsAppearance) {
    followsAppearance = true;
    Appearance.addChangeListener(notifyThemeChange);
  }
  return themeChange.subscribe(listener);
}

export const currentThemeMode = (): ThemeMode => mode;

export function setThemeMode(next: ThemeMode): void {
  if (next === mode) return;
  // Set before the notice goes out, because listeners read it back at once.
  mode = next;
  kvSet(KV_KEYS.themeMode, next);
  notifyThemeChange();
}

export function resolveTheme(themeMode: ThemeMode = mode): ResolvedScheme {
  if (themeMode !== 'auto') return themeMode;
  // A system that reports no scheme counts as light.
  return Appearance.getColorScheme() === 'dark' ? 'dark' : 'light';
}

/** @uncalled */
export const useThemeMode = (): ThemeMode => useSyncExternalStore(subscribeTheme, currentThemeMode);

/**
 * The snapshot is a plain string, so notices that leave the scheme alone cause no render.
 */
export const useResolvedScheme = (): ResolvedScheme =>
  useSyncExternalStore(subscribeTheme, () => resolveTheme());
