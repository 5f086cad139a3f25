import type { BrandOverridePack } from '@/brands/BrandOverridePack';
import { BUILD_VALUES } from '@/data/build/buildRecord';
import { resolveGatewayOrigin } from '@/data/build/env';

/** Where the terms and the privacy policy are found on the web, and whose law they follow. */
export type LegalDocKind = 'terms' | 'privacy';
export type LegalRegion = 'us' | 'cn';
type LegalAddresses = BrandOverridePack['legal'];

/** The documents follow the gateway that the build talks to. */
export function arcadeLegalRegionOf(base: string): LegalRegion {
  const host = /^https?:\/\/([^/:?#]*)/i.exec(base)?.[1]?.toLowerCase() ?? '';
  const china = BUILD_VALUES.chineseWebDomain;
  return china && `.${host}`.endsWith(`.${china}`) ? 'cn' : 'us';
}

/** @uncalled */
export const arcadeLegalRegion = (): LegalRegion => arcadeLegalRegionOf(resolveGatewayOrigin());

const originOf = (base: string): string | undefined =>
  /^https?:\/\/[^/?#]+/i.exec(base.trim())?.[0];

/** The gateway's own page. */
export const arcadeLegalUrl = (doc: LegalDocKind, base: string): string =>
  `${(originOf(base) ?? base.trim()).replace(/\/+$/, '')}/legal/${doc}`;

const addressOf = (doc: LegalDocKind, legal: NonNullable<LegalAddresses>): string =>
  (doc === 'terms' ? legal.termsUrl : legal.privacyUrl).trim();

/** The page to name beneath the document; null when it has none. */
export function arcadeLegalWebUrl(
  doc: LegalDocKind,
  base: string,
  legal: LegalAddresses,
): string | null {
  if (!legal) return arcadeLegalUrl(doc, base);
  const address = addressOf(doc, legal);
  if (!address.startsWith('/')) return address || null;
  const origin = originOf(base);
  return origin ? origin + address : null;
}

/** The web page of the brand's own document; null for a brand that names none. */
export function arcadeLegalDirectUrl(doc: LegalDocKind, legal: LegalAddresses): string | null {
  const address = legal ? addressOf(doc, legal) : '';
  return /^https?:\/\//i.test(address) ? address : null;
}
