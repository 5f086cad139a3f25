import type { BrandFeatures } from './brandFeatures';

export type SuggestDomains = { life: boolean; work: boolean; code: boolean };

type ColorTable = Record<string, string>;
type ColorPair = { light: ColorTable; dark: ColorTable };

type BrandTheme = {
  brandAccent?: { light: string; dark: string };
  brandGradient?: { a?: string; b?: string };
  toggleOn?: { trackA: string; trackB: string; knob: string };
} & Partial<
  Record<
    'palette' | 'listShell' | 'conv' | 'profile' | 'plans' | 'new' | 'checkout' | 'logout',
    Partial<ColorPair>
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
