/*
 * Supplies the arcade's colours for a scheme. The dark set is a constant that also defines which
 * colour names exist; the light set is built from it on request, with pages, texts and borders
 * replaced from the shared page palette.
 */
import { getPalette } from '@/ui/theme/shell/pagePalette';

/**
 * The names come from dark, so a colour added there joins the type at once, and the light set
 * shows its dark value until it is overridden too.
 */
export type ArcadeColors = Readonly<Record<keyof typeof dark, string>>;

const dark = {
  bg: '#0A0D0C',
  surface: '#141917',
  surfaceSheet: '#1B211F',
  sheetBand: 'rgba(255,255,255,.04)',
  surfaceSubtle: 'rgba(255,255,255,0.06)',
  surfaceHover: 'rgba(255,255,255,0.09)',
  surfacePress: 'rgba(255,255,255,0.20)',
  panel: '#1B211F',
  panelLine: 'rgba(255,255,255,0.09)',
  panelTrack: 'rgba(255,255,255,0.06)',
  ring: '#11EA91',
  text: '#F2F5F4',
  textSecondary: 'rgba(242,245,244,0.56)',
  textTertiary: 'rgba(242,245,244,0.34)',
  textOnAccent: '#05231B',
  textOnMedia: '#FFFFFF',
  textOnMediaSoft: 'rgba(255,255,255,0.78)',
  border: 'rgba(255,255,255,0.09)',
  borderStrong: 'rgba(255,255,255,0.20)',
  accent: '#11EA91',
  accentAlt: '#13E5B4',
  accentWash: 'rgba(17,234,145,0.10)',
  accentLine: 'rgba(17,234,145,0.28)',
  positive: '#11EA91',
  negative: '#FF6B5E',
  like: '#FF4D67',
  mediaWell: '#07100D',
  mediaStage: '#0E1A18',
  gameCanvas: '#05070C',
  immersiveBg: '#000000',
  glass: 'rgba(10,16,14,0.34)',
  scrim: 'rgba(0,0,0,0.55)',
  mediaVeil: 'rgba(7,12,11,0.50)',
  toastBg: 'rgba(20,25,23,0.94)',
};

/** The arcade's colours. The light set keeps the accents and everything that lies on pictures or games. */
export function getArcade(scheme: string = 'dark'): ArcadeColors {
  // Any scheme but 'dark' gets the light set, 'auto' included. Dark returns the same object each
  // time, light a new one per call, so a caller that compares by identity must keep the result.
  if (scheme === 'dark') return dark;
  const page = getPalette('light');
  return {
    ...dark,
    bg: page.page,
    surface: page.card,
    surfaceSheet: page.sheet,
    sheetBand: 'rgba(12,17,15,0.04)',
    surfaceSubtle: 'rgba(12,17,15,0.05)',
    surfaceHover: 'rgba(12,17,15,0.08)',
    surfacePress: 'rgba(12,17,15,0.16)',
    panel: page.sheet,
    panelLine: page.border,
    panelTrack: 'rgba(12,17,15,0.05)',
    text: page.text,
    textSecondary: page.textMuted,
    textTertiary: page.textMuted,
    border: page.border,
    borderStrong: page.divider,
  };
}

/** The ground of a sheet. Its light colour alone lets a little of the screen shine through. */
export const solidSheet = ({ c, scheme }: { c: ArcadeColors; scheme: string }): string =>
  scheme === 'dark' ? c.surfaceSheet : c.surface;
