/*
 * Lays the brand's colours over a shared light and a shared dark palette, once, as the module
 * loads. `getPalette` then only picks one of the two merged results, so repeated calls return the
 * same object. The shared palettes themselves stay unchanged.
 */
import { brandOverrides } from '@/data/build/brands';

/** The colours of a page, its surfaces, sheet, inputs and top bar. */
export type AppPalette = Record<keyof typeof dark, string>;

/**
 * Its keys define `AppPalette`, so a colour added here must also be given to `light` before the
 * types agree.
 */
const dark = {
  page: '#0a0d12',
  pageGradTop: '#0d111b',
  pageGradBottom: '#090d13',
  pageGlow: 'rgba(51, 96, 255, 0.14)',
  card: '#0d121a',
  surface2: '#0a0f17',
  surface3: '#111827',
  border: 'rgba(130, 151, 184, 0.16)',
  text: '#eef4ff',
  textTitle: '#eef4ff',
  textMuted: '#596273',
  sheet: '#11151f',
  sheetBorder: 'rgba(93, 111, 143, 0.28)',
  sheetGrab: '#303949',
  input: '#0c0f16',
  inputBorder: '#202838',
  inputText: '#e8ecf4',
  inputPlaceholder: '#8b93a7',
  divider: '#232b3a',
  topbar: 'rgba(9, 12, 18, 0.82)',
  topbarBorder: 'rgba(91, 104, 132, 0.13)',
};

const light: AppPalette = {
  page: '#f3f6fb',
  pageGradTop: '#f6f9fe',
  pageGradBottom: '#eef2f8',
  pageGlow: 'rgba(51, 96, 255, 0.08)',
  card: '#ffffff',
  surface2: '#f7faff',
  surface3: '#edf3ff',
  border: 'rgba(120, 138, 170, 0.2)',
  text: '#1b2435',
  textTitle: '#16203a',
  textMuted: '#66718b',
  sheet: 'rgba(255, 255, 255, 0.98)',
  sheetBorder: 'rgba(168, 184, 214, 0.72)',
  sheetGrab: '#d2dbea',
  input: '#f7faff',
  inputBorder: '#dbe4f3',
  inputText: '#152033',
  inputPlaceholder: '#74839d',
  divider: '#e2e8f3',
  topbar: '#f6f9fe',
  topbarBorder: 'rgba(120, 138, 170, 0.18)',
};

/** The shared colours, before the brand's own are laid over them. @uncalled */
export const palette: { light: AppPalette; dark: AppPalette } = { light, dark };

/**
 * Read once at load: an override set later has no effect on the merged palettes or on `brand`.
 */
const theme = brandOverrides.theme;
/**
 * The brand's fields come last and win one by one; spreading an absent palette adds nothing.
 */
const merged = {
  light: { ...light, ...theme?.palette?.light },
  dark: { ...dark, ...theme?.palette?.dark },
};

/**
 * Any value but 'dark' gives the light palette, even 'auto', so resolve the mode first.
 */
export const getPalette = (scheme: string): AppPalette =>
  scheme === 'dark' ? merged.dark : merged.light;

/** @uncalled */
export const brand = {
  gradA: theme?.brandGradient?.a ?? '#4d76ff',
  gradB: theme?.brandGradient?.b ?? '#37c8b4',
  gradAngleDeg: 95,
  toggleOn: theme?.toggleOn ?? null,
};
