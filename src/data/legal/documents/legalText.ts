/**
 * The English documents are kept as texts that all dated versions share. A plain text stands in every
 * version; `since` and `before` mark the few that don't.
 */
export type LegalText = string | { since?: string; before?: string; text: string };

export const since = (version: string, text: string): LegalText => ({ since: version, text });
export const before = (version: string, text: string): LegalText => ({ before: version, text });

function isIn(version: string, { since: first = '', before: end }: Exclude<LegalText, string>) {
  return version >= first && (end === undefined || version < end);
}

/** In the source a paragraph may break anywhere; a break that stays ends with a backslash. */
const joinLines = (text: string): string =>
  text.replace(/(?<![\n\\])\n(?!\n|- |\d+\. ) */g, ' ').replaceAll('\\\n', '\n');

/** Counts the headings through: "## 5. …", "### 5.1 …", "#### 5.1.1 …". */
function numberHeadings(text: string): string {
  const counts = [0, 0, 0];
  return text.replace(/^(##+) (?!\d)/gm, (_, marks: string) => {
    const level = marks.length - 2;
    counts[level] = (counts[level] ?? 0) + 1;
    counts.fill(0, level + 1);
    const number = counts.slice(0, level + 1).join('.');
    return `${marks} ${number}${level === 0 ? '.' : ''} `;
  });
}

/** The document as this version has it, in markdown. */
export function legalMarkdown(texts: readonly LegalText[], version: string): string {
  const inVersion = texts.flatMap((part) => {
    if (typeof part === 'string') return part.trim();
    return isIn(version, part) ? part.text.trim() : [];
  });
  return numberHeadings(joinLines(inVersion.join('\n\n')));
}
