/*
 * Turns one design, drawn at a single width, into the sizes, text styles and colours for the
 * present window. The window's width gives a clamped scale, which the type and metrics builders
 * apply to their design tables; the scheme picks the colours. The finished theme is held in one
 * module-wide slot, so callers with the same width and scheme share one object. The style cache
 * uses that object's identity as its key, which is why a theme must be replaced, not altered in
 * place.
 */
import type { BlurViewProps } from 'expo-blur';
import { useWindowDimensions } from 'react-native';

import { useResolvedScheme } from '@/ui/theme/shell/themeMode';

import { getArcade, type ArcadeColors } from './arcadeColors';

/** The arcade's look at the current window width: everything is drawn for 450 points and scaled. */
export const ARCADE_DESIGN_WIDTH = 450;

/** Letter spacing per point of font size. */
const TRACKING = { tight: -0.022, normal: 0, wide: 0.09 };

/**
 * `size` is in design points, while `line` and `tracking` are factors of the font size, so they
 * need no scaling of their own.
 */
const typeDesign = {
  display: { size: 31, line: 1.15, weight: '800', tracking: TRACKING.tight },
  titleLg: { size: 26, line: 1.15, weight: '800', tracking: TRACKING.tight },
  titleMd: { size: 22, line: 1.3, weight: '700', tracking: TRACKING.tight },
  titleSm: { size: 19, line: 1.3, weight: '600', tracking: TRACKING.tight },
  bodyStrong: { size: 17, line: 1.3, weight: '600', tracking: TRACKING.normal },
  body: { size: 17, line: 1.5, weight: '400', tracking: TRACKING.normal },
  label: { size: 15, line: 1.3, weight: '500', tracking: TRACKING.normal },
  labelStrong: { size: 15, line: 1.3, weight: '600', tracking: TRACKING.normal },
  caption: { size: 13, line: 1.3, weight: '400', tracking: TRACKING.normal },
  captionStrong: { size: 13, line: 1.3, weight: '600', tracking: TRACKING.normal },
  overline: { size: 12, line: 1.15, weight: '700', tracking: TRACKING.wide },
  button: { size: 17, line: 1, weight: '700', tracking: TRACKING.normal },
} as const;

const metricsDesign = {
  space1: 4,
  space2: 8,
  space3: 12,
  space4: 16,
  space5: 20,
  space6: 24,
  space7: 32,
  space8: 40,
  space9: 48,
  space10: 64,
  gutter: 20,
  radius2xs: 4,
  radiusXs: 8,
  radiusSm: 12,
  radiusMd: 16,
  radiusLg: 20,
  radiusXl: 28,
  controlXs: 28,
  controlSm: 36,
  controlMd: 40,
  controlLg: 48,
  controlXl: 56,
  cardW: 128,
  cardH: 160,
  posterSmW: 52,
  posterSmH: 65,
  posterHeroW: 104,
  posterHeroH: 130,
  mediaScrimH: 210,
  navbarH: 52,
  iconSm: 16,
  iconMd: 20,
  iconLg: 24,
  iconXl: 28,
};

type ArcadeTextStyle = {
  fontSize: number;
  lineHeight: number;
  /**
   * Takes the literal weights from the table, so a weight added there is allowed here without a
   * second edit.
   */
  fontWeight: (typeof typeDesign)[keyof typeof typeDesign]['weight'];
  letterSpacing: number;
};
export type ArcadeTypeRamp = Record<keyof typeof typeDesign, ArcadeTextStyle>;
/** `tapMin` is the least size of anything that is touched. */
export type ArcadeMetrics = Record<keyof typeof metricsDesign | 'tapMin', number>;

export type ArcadeTheme = {
  c: ArcadeColors;
  m: ArcadeMetrics;
  type: ArcadeTypeRamp;
  scale: number;
  width: number;
  scheme: 'light' | 'dark';
};

// Math.round takes halves up, toward positive infinity, which letter spacing relies on.
const toHalfPoint = (length: number): number => Math.round(length * 2) / 2;

/**
 * Object.entries and Object.fromEntries lose the exact key names, so the cast puts them back. It
 * holds because each entry keeps its name and only the value changes.
 */
export function mapRecord<K extends string, A, B>(
  record: Readonly<Record<K, A>>,
  change: (value: A) => B,
): Record<K, B> {
  const entries = Object.entries<A>(record).map(([name, value]) => [name, change(value)]);
  return Object.fromEntries(entries) as Record<K, B>;
}

/**
 * The clamp takes hold below 351 points and above 472.5. A width of 375 gives about 0.833, and 600
 * gives 1.05.
 */
export const arcadeScale = (width: number): number =>
  Math.min(1.05, Math.max(0.78, width / ARCADE_DESIGN_WIDTH));

export const arcadePt = (value: number, scale: number): number => toHalfPoint(value * scale);

/** Snaps a length to the 4-point grid. */
export const arcadeGrid = (length: number): number => Math.round(length / 4) * 4;

export const makeArcadeType = (scale: number): ArcadeTypeRamp =>
  mapRecord(typeDesign, ({ size, line, weight, tracking }): ArcadeTextStyle => {
    // Line height and letter spacing come from the rounded size, so they fit the text as drawn. At
    // a width of 375, `body` goes from 17 to 14.17, rounds to 14, and gets a line height of 21.
    const fontSize = arcadePt(size, scale);
    return {
      fontSize,
      lineHeight: toHalfPoint(fontSize * line),
      fontWeight: weight,
      letterSpacing: Math.round(fontSize * tracking * 100) / 100,
    };
  });

export function makeArcadeMetrics(scale: number): ArcadeMetrics {
  const scaled = mapRecord(metricsDesign, (value) => arcadePt(value, scale));
  // Copies the scaled control height: at a width of 375 both are 33.5.
  return { ...scaled, tapMin: scaled.controlMd };
}

export function arcadeBlurMethod(platform: string, apiLevel: number): BlurViewProps['blurMethod'] {
  if (platform !== 'android') return 'none';
  return apiLevel >= 31 ? 'dimezisBlurViewSdk31Plus' : 'dimezisBlurView';
}

/**
 * Holds one theme only, so going back to an earlier width builds a new object, and its styles are
 * made anew.
 */
let latest: ArcadeTheme | undefined;

/** The same record until the width or the scheme changes, for all who ask: styles are kept by it. */
export function useArcadeTheme(): ArcadeTheme {
  const { width } = useWindowDimensions();
  const scheme = useResolvedScheme();
  return themeFor(width, scheme);
}

function themeFor(width: number, scheme: ArcadeTheme['scheme']): ArcadeTheme {
  if (latest?.width === width && latest.scheme === scheme) return latest;
  const scale = arcadeScale(width);
  latest = {
    c: getArcade(scheme),
    m: makeArcadeMetrics(scale),
    type: makeArcadeType(scale),
    scale,
    width,
    scheme,
  };
  return latest;
}

/**
 * Held weakly, so the styles of a replaced theme can be collected along with it.
 */
const madeStyles = new WeakMap<ArcadeTheme, Map<unknown, unknown>>();

/** The styles that a component makes from the theme, made once for all its copies on the screen. */
export function useArcadeStyles<S>(make: (theme: ArcadeTheme) => S): S {
  const theme = useArcadeTheme();
  const made = madeStyles.get(theme) ?? new Map<unknown, unknown>();
  madeStyles.set(theme, made);
  // `make` is the key by identity, so it should be defined outside the component: an inline
  // function would miss the cache and add an entry at each render. `has` lets even an undefined
  // result count as made.
  if (!made.has(make)) made.set(make, make(theme));
  return made.get(make) as S;
}
