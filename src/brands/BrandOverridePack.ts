import type { BrandFeatures } from './brandFeatures';

export type SuggestDomains = { life: boolean; work: boolean; code: boolean };

type ColorTable = Record<string, string>;
type PerScheme<T> = { light: T; dark: T };

export type BrandTheme = {
  brandAccent?: PerScheme<string>;
  brandGradient?: { a?: string; b?: string };
  toggleOn?: { trackA: string; trackB: string; knob: string };
  profile?: PerScheme<Record<'color' | 'hero' | 'usage', ColorTable>>;
} & Partial<
  Record<
    'palette' | 'listShell' | 'conv' | 'plans' | 'new' | 'checkout' | 'logout',
    Partial<PerScheme<ColorTable>>
  >
>;

/** What one brand changes about the app it shares with the others. */
export type BrandOverridePack = {
  features?: Partial<BrandFeatures>;
  suggestDomains?: Partial<SuggestDomains>;
  /** The brand's wording by locale tag; "*" serves every locale. */
  copy?: Record<string, Record<string, string>>;
  theme?: BrandTheme;
  legal?: { termsUrl: string; privacyUrl: string };
  legalEntity?: string;
};
