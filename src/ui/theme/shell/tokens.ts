/**
 * The look that every brand of the shell shares, and the choice between light and dark. The arcade's own
 * look stands on it: screens take theirs from `arcadeTheme`.
 */
export { appDark, authLight } from './frameColors';
export { brand, getPalette, palette } from './pagePalette';
export { statusColors, statusColorsDark, statusColorsLight } from './statusColors';
export {
  fontMono,
  fontSize,
  fontWeight,
  lineHeight,
  lineHeightRatio,
  radius,
  safeAreaFloor,
  size,
  spacing,
} from './scales';
export {
  currentThemeMode,
  resolveTheme,
  setThemeMode,
  subscribeTheme,
  useResolvedScheme,
  useThemeMode,
} from './themeMode';
export {
  FONT_TIERS,
  FONT_TIER_FACTORS,
  FONT_TIER_IDS,
  MAX_FONT_SCALE,
  MIN_FONT_SCALE,
  fontTierLabelKey,
} from './fontTiers';
export {
  currentFollowSystemFont,
  currentFontScale,
  effectiveFontScale,
  setFollowSystemFont,
  setFontScale,
  useFollowSystemFont,
  useFontScale,
  useFontTier,
} from './fontScale';
export {
  scaleFont,
  scaleSpacing,
  scaleTextStyleAt,
  scaleTextTableAt,
  scaledFont,
  scaledSheet,
  scaledSpacing,
  scaledStylesBy,
  useScaledStyles,
} from './scaledStyles';
