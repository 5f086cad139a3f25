/** The measures that screens are built from, in points. @uncalled */
export const fontSize = {
  xxs: 10,
  xxs5: 10.5,
  xs: 11,
  xs5: 11.5,
  sm: 12,
  sm5: 12.5,
  base: 13,
  base5: 13.5,
  md: 14,
  md5: 14.5,
  lg: 15,
  input: 16,
  xl: 18,
  h3: 20,
  h3l: 21,
  h2: 22,
  h2l: 24,
  h2x: 25,
  h1s: 27,
  h1: 34,
  display: 38,
} as const;

/** @uncalled */
export const lineHeightRatio = {
  tightest: 1.05,
  tighter: 1.08,
  tight: 1.1,
  snug: 1.2,
  body: 1.55,
  relaxed: 1.6,
} as const;

/** @uncalled */
export const fontWeight = {
  legal: '600',
  medium: '700',
  semibold: '700',
  bold: '800',
  bolder: '800',
  black: '900',
} as const;

/** @uncalled */
export const radius = {
  xxs: 2,
  xs: 3,
  xs4: 4,
  sm: 6,
  sm7: 7,
  md: 8,
  md9: 9,
  lg: 10,
  lg12: 12,
  lg13: 13,
  xl: 14,
  xl16: 16,
  xl17: 17,
  xl18: 18,
  xxl: 22,
  xxl27: 27,
  xxl28: 28,
  pill: 999,
} as const;

/** @uncalled */
export const spacing = {
  screenTop: 28,
  screenX: 22,
  sheetX: 22,
  sheetBottom: 108,
  sheetPad: 12,
  grabGap: 16,
  previewGap: 16,
  ctaGap: 12,
  ctaPad: 15,
  inputTop: 18,
  inputPadX: 14,
  inputGap: 10,
  dividerTop: 18,
  dividerBottom: 12,
  dividerGap: 12,
  legalTop: 16,
  codeGap: 9,
  codeTop: 22,
  hintTop: 16,
  resultPadY: 34,
  resultPadX: 24,
  resultGap: 15,
  resultTopGap: 104,
  entryTopGap: 28,
  errorTop: 10,
} as const;

/**
 * Fixed measures and limits, which differ in how they may be used. The `Max` widths are caps, not
 * widths to set outright: `noteMaxW` at 382 and `resultCardMaxW` at 330 are both wider than
 * `screenMinWidth` at 320. The menu heights are ordered, with 96 as the minimum, 200 as the
 * comfortable height and 290 as the maximum, and an edit should keep that order. `help` is drawn
 * at 34, under the `tapFloor` of 44. With `as const` each number is also its own type, so code
 * typed by a literal value notices a change.
 */
export const size = {
  screenMaxWidth: 430,
  screenMinWidth: 320,
  brandMark: 34,
  help: 34,
  grabW: 42,
  grabH: 5,
  codeBoxW: 44,
  codeBoxH: 52,
  codeBoxBorder: 1.5,
  ccTriggerMinW: 91,
  ccMenuMaxW: 318,
  ccMenuInsetX: 64,
  ccMenuMaxH: 290,
  ccMenuTopGap: 14,
  ccMenuMinH: 96,
  ccMenuComfortH: 200,
  ccOptionMinH: 38,
  optRegionW: 32,
  optRegionH: 24,
  optCheck: 21,
  tapFloor: 44,
  progressW: 318,
  progressH: 7,
  resultIcon: 68,
  resultCardMaxW: 330,
  headlineMaxW: 326,
  resultCopyMaxW: 312,
  noteMaxW: 382,
  noteInsetX: 24,
  noteBottom: 26,
  dockH: 54,
  dockGap: 14,
} as const;

/** @uncalled */
export const safeAreaFloor = {
  iosTop: 54,
  iosBottom: 34,
  androidTop: 24,
} as const;

/** @uncalled */
export const fontMono = 'monospace';

/** @uncalled */
export const lineHeight = (size: number, ratio: number): number => Math.round(size * ratio);
