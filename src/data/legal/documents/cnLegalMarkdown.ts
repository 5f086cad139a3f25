/** The Chinese documents are lists of blocks; there is one version of each. */
export type CnLegalBlock = { kind: 'p' | 'li' | 'h2' | 'h3' | 'h4'; text: string };

export type CnLegalDoc = {
  title: string;
  published: string;
  effective: string;
  blocks: readonly CnLegalBlock[];
};

const blocksOf =
  (kind: CnLegalBlock['kind']) =>
  (...texts: string[]): CnLegalBlock[] =>
    texts.map((text) => ({ kind, text }));

export const p = blocksOf('p');
export const li = blocksOf('li');
export const h2 = blocksOf('h2');
export const h3 = blocksOf('h3');
export const h4 = blocksOf('h4');

const MARKS = { p: '', li: '- ', h2: '## ', h3: '### ', h4: '#### ' };

/**
 * Each block becomes one line, and the join adds one line break. A block that is not a list item
 * following another gets a second break in front, which makes the blank line: p, li, li gives
 * "One\n\n- a\n- b\n". No blocks give a single line break.
 */
export function cnLegalMarkdown({ blocks }: Pick<CnLegalDoc, 'blocks'>): string {
  const lines = blocks.map(({ kind, text }, index) => {
    const before = blocks[index - 1];
    const isSameList = kind === 'li' && before?.kind === 'li';
    return (before && !isSameList ? '\n' : '') + MARKS[kind] + text;
  });
  return `${lines.join('\n')}\n`;
}
