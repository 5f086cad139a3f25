/**
 * The English documents are kept as texts that all dated versions share. A plain text stands in every
 * version; the few others say since which one, and up to which one that no longer has it.
 */
export type LegalText = string | { first: string; end?: string; text: string };

export const since = (first: string, text: string, end?: string): LegalText => ({
  first,
  end,
  text,
});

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
    const { first, end, text } = part;
    return version >= first && (!end || version < end) ? text.trim() : [];
  });
  return numberHeadings(joinLines(inVersion.join('\n\n')));
}
