/*
 * Pins what the legal screen gets for a document, version and region, and the shape of the texts
 * behind it. The first tests go through the resolver with the catalogue's own look-up, so titles
 * and dates are compared as a reader sees them. The later ones count headings, blocks and lists in
 * the generated markdown, so an edit that drops or adds a section shows up as a changed number.
 */
import { at } from '@/data/locale/arcadeCatalog';

import { formatLegalDate, resolveArcadeLegalBody } from './arcadeLegalBody';
import { cnLegalMarkdown, li, h2, p } from './documents/cnLegalMarkdown';
import { CN_PRIVACY } from './documents/cnPrivacy';
import { CN_TERMS } from './documents/cnTerms';
import { LEGAL_HISTORY_VERSIONS, LEGAL_MARKDOWN } from './documents/legalVersions';

const english = { region: 'us', locale: 'en', lookUp: at } as const;

/**
 * The space after the marks keeps levels apart: "##" does not pick up "### 5.1".
 */
const headings = (markdown: string, marks: string): string[] =>
  markdown
    .split('\n')
    .filter((line) => line.startsWith(`${marks} `))
    .map((line) => line.slice(marks.length + 1));

const numbersOf = (texts: string[]): string[] => texts.map((text) => text.split(' ')[0] ?? '');

// The last row has an id that no version bears: it gets the current document and does not count as
// history. The third row shows that the two dates of a version may differ.
test.each([
  [undefined, 'September 3, 2026', 'September 3, 2026', false],
  ['20260622', 'June 22, 2026', 'June 22, 2026', true],
  ['20260516', 'April 24, 2026', 'May 16, 2026', true],
  ['20200101', 'September 3, 2026', 'September 3, 2026', false],
])('version %s took effect on %s', (versionId, effective, updated, isHistory) => {
  expect(
    resolveArcadeLegalBody({ ...english, doc: 'privacy', versionId, brand: 'Lumbrado Now' }),
  ).toMatchObject({
    title: 'Lumbrado Now Privacy Policy',
    dates: [`Effective: ${effective}`, `Last updated: ${updated}`],
    isHistory,
    hasHistory: !isHistory,
  });
});

// The version id, locale and look-up are passed on purpose: none of them changes the result for
// this region.
test('in China there is one version, in Chinese for everybody', () => {
  const body = resolveArcadeLegalBody({
    ...english,
    doc: 'terms',
    region: 'cn',
    versionId: '20260516',
  });
  expect(body).toMatchObject({
    title: 'Ferrowind Inc. 服务条款（用户协议）',
    dates: ['发布日期：2026年07月24日', '生效日期：2026年07月24日'],
    isHistory: false,
    hasHistory: false,
  });
  expect(body.markdown).toContain('\n\n## 第二条 服务内容\n\n');
});

// The third date fails the pattern for want of leading zeros. The last locale is no valid language
// tag, so Intl throws and the date comes back as written.
test('a date is the same day in every time zone, and stays as written when it is none', () => {
  expect(formatLegalDate('2026-09-03', 'zh-Hant')).toBe('2026年9月3日');
  expect(formatLegalDate('2026-09-03', 'de')).toBe('3. September 2026');
  expect(formatLegalDate('2026-9-3', 'en')).toBe('2026-9-3');
  expect(formatLegalDate('2026-09-03', 'no such language')).toBe('2026-09-03');
});

/**
 * Relies on the history being newest first. The defaults stand in when an entry is absent.
 */
const [june = { markdown: LEGAL_MARKDOWN }, may = june] = LEGAL_HISTORY_VERSIONS;

test('the versions keep their outlines', () => {
  for (const { terms, privacy } of [LEGAL_MARKDOWN, june.markdown, may.markdown]) {
    expect(numbersOf(headings(terms, '##'))).toEqual(
      Array.from({ length: 34 }, (_, i) => `${i + 1}.`),
    );
    expect(headings(privacy, '##')).toHaveLength(24);
    for (const text of [terms, privacy]) {
      // Nothing but headings, paragraphs, lists and bold.
      expect(text).not.toMatch(/\n{3}|https?:|\||^>|`|\\|\$\{|\]\(|^ +\S|<\w/m);
      // Before the first section there must be at least two blocks.
      expect(text.slice(0, text.indexOf('\n\n## ')).split('\n\n').length).toBeGreaterThan(1);
    }
  }
  // The dot after the section keeps others out: for 5, "5.1" counts but "15.1" and "50.1" do not.
  const partsOf = (text: string, section: number) =>
    numbersOf(headings(text, '###')).filter((number) => number.startsWith(`${section}.`)).length;
  const counts = [LEGAL_MARKDOWN, june.markdown, may.markdown].map(({ terms, privacy }) => [
    partsOf(terms, 5),
    partsOf(terms, 10),
    partsOf(terms, 27),
    partsOf(privacy, 3),
    partsOf(privacy, 8),
    numbersOf(headings(privacy, '####')).join(),
  ]);
  // One row for each version, newest first: section 5 of the terms has 3, 2 and 0 parts. "8.2a" is
  // a number written in the text itself, since headings that already start with a digit are not
  // counted through.
  expect(counts).toEqual([
    [3, 2, 7, 10, 6, '8.2.1,8.2.2'],
    [2, 1, 7, 10, 6, '8.2a'],
    [0, 1, 5, 8, 6, ''],
  ]);
  expect(headings(LEGAL_MARKDOWN.terms, '###')).toContain('10.2 EU withdrawal rights');
});

test('the Chinese documents keep their blocks', () => {
  const countKinds = ({ blocks }: typeof CN_TERMS) => {
    const counts: Record<string, number> = {};
    for (const { kind } of blocks) counts[kind] = (counts[kind] ?? 0) + 1;
    return counts;
  };
  // Items of one list are parted by a single line break, so a split at blank lines leaves each
  // list whole. Without the trim, a list at the very end would count one item too many.
  const listsOf = (doc: typeof CN_TERMS) =>
    cnLegalMarkdown(doc)
      .split('\n\n')
      .filter((part) => part.startsWith('- '))
      .map((part) => part.trim().split('\n').length);

  expect(countKinds(CN_TERMS)).toEqual({ p: 44, h2: 14, li: 73 });
  expect(countKinds(CN_PRIVACY)).toEqual({ p: 49, h2: 11, h3: 8, h4: 2, li: 90 });
  expect([listsOf(CN_TERMS).length, Math.max(...listsOf(CN_TERMS))]).toEqual([11, 13]);
  expect([listsOf(CN_PRIVACY).length, Math.max(...listsOf(CN_PRIVACY))]).toEqual([13, 12]);
});

test('list items stand together, all else apart', () => {
  const blocks = [...p('One'), ...li('a', 'b'), ...p('Two'), ...li('c'), ...h2('Three')];
  expect(cnLegalMarkdown({ blocks })).toBe('One\n\n- a\n- b\n\nTwo\n\n- c\n\n## Three\n');
  expect(cnLegalMarkdown({ blocks: [] })).toBe('\n');
});
