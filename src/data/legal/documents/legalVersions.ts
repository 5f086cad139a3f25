/*
 * Builds the English documents of each dated version from one shared set of texts. A version's id
 * is handed to the markdown builder, which compares it as a string with the dates on the texts, so
 * ids need eight digits to sort by date.
 */
import { lazyTables } from '@/data/lazyTables';

import type { LegalDocKind } from '../legalAddresses';
import { legalMarkdown } from './legalText';
import { PRIVACY_OF_RIGHTS } from './privacyOfRights';
import { PRIVACY_OF_USE } from './privacyOfUse';
import { TERMS_OF_BUSINESS } from './termsOfBusiness';
import { TERMS_OF_DISPUTE } from './termsOfDispute';
import { TERMS_OF_USE } from './termsOfUse';

/** The dated versions of the English documents. */
export type LegalVersion = {
  /** Its date, as eight digits. */
  id: string;
  effectiveISO: string;
  updatedISO: string;
};

export type LegalMarkdownSet = Readonly<Record<LegalDocKind, string>>;

/**
 * The order of the parts is the order of the sections, and the headings are numbered from it;
 * moving a part renumbers those after it.
 */
const TERMS = [...TERMS_OF_USE, ...TERMS_OF_BUSINESS, ...TERMS_OF_DISPUTE];
const PRIVACY = [...PRIVACY_OF_USE, ...PRIVACY_OF_RIGHTS];

/**
 * Nothing is built when the module loads: the terms and the privacy policy of a version are each
 * made at first read, then kept.
 */
const markdownOf = (version: string): LegalMarkdownSet =>
  lazyTables({
    terms: () => legalMarkdown(TERMS, version),
    privacy: () => legalMarkdown(PRIVACY, version),
  });

export const LEGAL_CURRENT_VERSION: LegalVersion = {
  id: '20260903',
  effectiveISO: '2026-09-03',
  updatedISO: '2026-09-03',
};
export const LEGAL_MARKDOWN = markdownOf(LEGAL_CURRENT_VERSION.id);

/** Newest first. */
export const LEGAL_HISTORY_VERSIONS: readonly (LegalVersion & { markdown: LegalMarkdownSet })[] = [
  {
    id: '20260622',
    effectiveISO: '2026-06-22',
    updatedISO: '2026-06-22',
    markdown: markdownOf('20260622'),
  },
  {
    id: '20260516',
    effectiveISO: '2026-04-24',
    updatedISO: '2026-05-16',
    markdown: markdownOf('20260516'),
  },
];

/**
 * Searches the earlier versions alone, so the current id gives undefined too.
 */
export const findLegalHistoryVersion = (id: string) =>
  LEGAL_HISTORY_VERSIONS.find((version) => version.id === id);
