import type { BrandOverridePack } from '@/brands/BrandOverridePack';

export type LegalDoc = 'terms' | 'privacy';

/** The web page of the brand's own document; null for a brand that names none. */
export function arcadeLegalDirectUrl(
  doc: LegalDoc,
  legal: BrandOverridePack['legal'],
): string | null {
  const address = (doc === 'terms' ? legal?.termsUrl : legal?.privacyUrl)?.trim() ?? '';
  return /^https?:\/\//i.test(address) ? address : null;
}
