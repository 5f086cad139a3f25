/*
 * Puts together what the legal screen shows for a document. The region decides first: China has
 * its own record, with title and dates ready made. Elsewhere the version id picks an earlier
 * version or falls back to the current one, and that choice drives the dates, the text and both
 * history flags together. Dates go through the formatter before they are filled into translated
 * lines.
 */
import type { ArcadeTextKey } from '@/data/locale/arcadeCatalog';
import type { PlaceholderValues } from '@/data/locale/fillPlaceholders';

import { cnLegalMarkdown } from './documents/cnLegalMarkdown';
import { CN_PRIVACY } from './documents/cnPrivacy';
import { CN_TERMS } from './documents/cnTerms';
import {
  findLegalHistoryVersion,
  LEGAL_CURRENT_VERSION,
  LEGAL_HISTORY_VERSIONS,
  LEGAL_MARKDOWN,
} from './documents/legalVersions';
import type { LegalDocKind, LegalRegion } from './legalAddresses';

export const DEFAULT_LEGAL_BRAND = 'Talvo';

export const LEGAL_TITLE_KEY = {
  terms: 'arcade.legal.termsTitle',
  privacy: 'arcade.legal.privacyTitle',
} as const satisfies Record<LegalDocKind, ArcadeTextKey>;

export const LEGAL_HISTORY_LINK_KEY = {
  terms: 'arcade.legal.historyLinkTerms',
  privacy: 'arcade.legal.historyLinkPrivacy',
} as const satisfies Record<LegalDocKind, ArcadeTextKey>;

/** The document that the legal screen shows. Its title and dates are translated, its text never is. */
export type ArcadeLegalBody = {
  title: string;
  dates: [string, string];
  markdown: string;
  isHistory: boolean;
  /** Earlier versions may be offered. */
  hasHistory: boolean;
};

type Wanted = {
  doc: LegalDocKind;
  region: LegalRegion;
  /** An earlier version; the current one without it. */
  versionId?: string;
  locale: string;
  lookUp: (key: ArcadeTextKey, values: PlaceholderValues) => string;
  brand?: string;
};

export function resolveArcadeLegalBody(wanted: Wanted): ArcadeLegalBody {
  const { doc, region, versionId, locale, lookUp, brand = DEFAULT_LEGAL_BRAND } = wanted;
  // Returns before version, locale and brand are used, so a link with an old version id still
  // opens the one Chinese text.
  if (region === 'cn') {
    const record = { terms: CN_TERMS, privacy: CN_PRIVACY }[doc];
    return {
      title: record.title,
      dates: [record.published, record.effective],
      markdown: cnLegalMarkdown(record),
      isHistory: false,
      hasHistory: false,
    };
  }
  // An empty or unknown id leaves this undefined, which means the current version below, not an
  // error.
  const earlier = versionId ? findLegalHistoryVersion(versionId) : undefined;
  const { effectiveISO, updatedISO } = earlier ?? LEGAL_CURRENT_VERSION;
  return {
    title: lookUp(LEGAL_TITLE_KEY[doc], { brand }),
    dates: [
      lookUp('arcade.legal.effective', { date: formatLegalDate(effectiveISO, locale) }),
      lookUp('arcade.legal.updated', { date: formatLegalDate(updatedISO, locale) }),
    ],
    markdown: (earlier?.markdown ?? LEGAL_MARKDOWN)[doc],
    isHistory: earlier !== undefined,
    hasHistory: !earlier && LEGAL_HISTORY_VERSIONS.length > 0,
  };
}

/**
 * Locales not listed here go to Intl unchanged.
 */
const FORMATTER_TAGS: Partial<Record<string, string>> = { zh: 'zh-CN', 'zh-Hant': 'zh-TW' };

/** The day as it is written, wherever the device is. What is no date stays as it was. */
export function formatLegalDate(date: string, locale: string): string {
  // Checks the shape alone: "2026-13-01" passes, becomes an invalid date and makes format throw,
  // which the catch below turns into the text as given.
  if (!/^\d{4}-\d{2}-\d{2}$/.test(date)) return date;
  try {
    // The date is read as midnight UTC and must be formatted in UTC too; in a zone west of it,
    // September 3 would otherwise show as September 2.
    return new Intl.DateTimeFormat(FORMATTER_TAGS[locale] ?? locale, {
      year: 'numeric',
      month: 'long',
      day: 'numeric',
      timeZone: 'UTC',
    }).format(new Date(`${date}T00:00:00Z`));
  } catch {
    return date;
  }
}
