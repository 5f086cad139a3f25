// Nothing calls this yet: screens that follow the text-size setting will.
import { StyleSheet } from 'react-native';

import { effectiveFontScale, useFontScale } from './fontScale';
import { useResolvedScheme, type ResolvedScheme } from './themeMode';

type TextSizes = { fontSize: number; lineHeight?: unknown };

/** Half points for text, whole points for space. */
export const scaleFont = (size: number, factor: number): number =>
  Math.round(size * factor * 2) / 2;
export const scaleSpacing = (value: number, factor: number): number => Math.round(value * factor);

/**
 * Reads the scale at the moment of the call and subscribes to nothing, so a result kept by the
 * caller goes stale when the setting changes.
 */
export const scaledFont = (size: number): number => scaleFont(size, effectiveFontScale());
export const scaledSpacing = (value: number): number => scaleSpacing(value, effectiveFontScale());

export function scaleTextStyleAt<S extends TextSizes>(style: S, factor: number): S {
  const fontSize = scaleFont(style.fontSize, factor);
  if (typeof style.lineHeight !== 'number') return { ...style, fontSize };
  // Keeps the proportion of line to text: 14 over 20 at 1.26 becomes 17.5, and 17.5 × 20 / 14
  // gives 25.
  const ratio = style.lineHeight / style.fontSize;
  return { ...style, fontSize, lineHeight: Math.round(fontSize * ratio) };
}

const isTextStyle = (entry: unknown): entry is TextSizes =>
  typeof entry === 'object' &&
  entry !== null &&
  'fontSize' in entry &&
  typeof entry.fontSize === 'number';

/**
 * Goes one level deep into a shallow copy: entries without a numeric `fontSize` are passed on as
 * the same objects, and their spacing is not scaled.
 */
export function scaleTextTableAt<T extends object>(table: T, factor: number): T {
  const scaled = { ...table };
  for (const name of Object.keys(table) as (keyof T)[]) {
    const entry = table[name];
    if (isTextStyle(entry)) scaled[name] = scaleTextStyleAt(entry, factor);
  }
  return scaled;
}

/** Scaled once, at the factor of this moment. */
export const scaledSheet = <T extends Parameters<typeof StyleSheet.create>[0]>(
  table: T,
): Readonly<T> => StyleSheet.create(scaleTextTableAt(table, effectiveFontScale()));

/** Builds each key's styles once for every text size. */
export function scaledStylesBy<K, S>(factory: (key: K) => S): (key: K) => S {
  const cache = new Map<K, S>();
  let cachedFactor: number | undefined;
  return (key) => {
    const factor = effectiveFontScale();
    // Holds the styles of one factor at a time, so returning to an earlier size builds them again.
    if (factor !== cachedFactor) cache.clear();
    cachedFactor = factor;
    const cached = cache.get(key);
    // A factory result of undefined is not taken as cached, and is built again at each call.
    if (cached !== undefined) return cached;
    const styles = factory(key);
    cache.set(key, styles);
    return styles;
  };
}

export function useScaledStyles<S>(factory: (scheme: ResolvedScheme) => S): S {
  const scheme = useResolvedScheme();
  // Called for its subscription alone: the render it causes lets a factory that reads the current
  // scale run again. The factory runs at every render, so one from `scaledStylesBy` saves the
  // rebuilding.
  useFontScale();
  return factory(scheme);
}
